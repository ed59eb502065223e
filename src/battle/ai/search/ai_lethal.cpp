// Can the AI destroy the enemy leader this turn with the cards of a plan? It plays them in order, each with the targets
// that leave the leader the least life. Then it tries every evolution, and all followers that can attack the leader do
// so.
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/search/ai_simulation.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
namespace {
// Backtracking relies on copies: Run plays cards into the field it is given, and each later choice
// gets its own copy of the field and of the plan. After a failure the plan may hold leftover
// actions, so callers throw it away.
class LethalSimulator {
public:
    explicit LethalSimulator(AIContext& ai) : ai_(ai) {}
    // Plays the cards of the record, then everything that can follow. Returns true if `plan` wins.
    bool Run(const std::shared_ptr<AIFieldState>& field, AISinglePlayptnRecord record, AILethalPlan& plan, int depth) {
        // The actions hold plain pointers to cards, so the plan shares ownership of the fields
        // they point into.
        plan.Fields.push_back(field);
        AIVirtualCard* skipped = nullptr;
        std::vector<std::shared_ptr<PlaySkipInformation>> skips;
        std::vector<AICardName> cards;
        // The names are collected before the loop because record is replaced after each play.
        for (auto const& info : record.PlayedCardList) cards.push_back(info.Card->Name());
        for (auto const& name : cards) {
            auto* const card = FindHandCard(**field, name);
            if (!card) return Fails("AILethalSimulation error!! cannot find virtualPlayCard!!!!!");
            auto const action = PlayOf(*card, record, **field);
            AISituationInfo play(action);
            if (!IsAbleToPlayCard(play, **field, PlayPtn::None()))
                return Fails("AILethalSimulation error!! cannot play card " + std::string(card->CardName()));
            GetPlaySkipInformation(*card, (*field)->BestPlayPtn, &play, skips);
            // A card with skip information has to wait. The loop stops here, and TryEvolution
            // plays the card after the attacks on the leader.
            if (!skips.empty()) {
                skipped = card;
                break;
            }
            Perform(*field, action, &record, plan);
            if ((*field)->IsSuccess()) return true;
            if ((*field)->AllyClass->IsDead) return false;
            auto const* rest =
                ai_.PlayPtnRecorder->CreateRecordForNextPlayTargetSelectSimulation(play, record, **field);
            // Without a record for the remaining plays the attempt is given up.
            if (!rest) return false;
            record = AISinglePlayptnRecord(*rest);
        }
        return TryEvolutions(*field, record, skipped, skips, plan, depth);
    }

private:
    static bool Fails(const std::string& why) {
        LogError(why);
        return false;
    }
    // Cards with equal names are interchangeable here: the first match in the hand is taken, and
    // null means there is none.
    static AIVirtualCard* FindHandCard(AIVirtualField& field, const AICardName& name) {
        for (auto& card : field.AllyHandCards)
            if (card.Name() == name) return &card;
        return nullptr;
    }
    static AIVirtualActionInfo PlayOf(AIVirtualCard& card, AISinglePlayptnRecord& record, AIVirtualField& field) {
        auto play = AIVirtualActionInfo::Of(AIOperationType::PLAY, card);
        // The card that acts may differ from the one in the hand. It is then copied into this
        // field, so that the action points at cards of the field it is played on.
        if (auto& actor = record.FindRealActor(card); !actor.IsSameCard(card)) play.Actor = &field.CopyCard(actor);
        return play;
    }
    bool TryEvolutions(const AIFieldState& field, AISinglePlayptnRecord& record, AIVirtualCard* skipped,
                       const std::vector<std::shared_ptr<PlaySkipInformation>>& skips, AILethalPlan& plan, int depth) {
        std::vector<AIVirtualCard*> evolvers{nullptr};  // first without an evolution
        // While a card waits, an ally may evolve only if at least one skip entry accepts it. The
        // null entry is tried regardless.
        for (auto& card : field->AllyInplayCards)
            if (card.IsUnit && card.IsAbleEvolution() &&
                (skips.empty() || std::any_of(skips.begin(), skips.end(),
                                              [&](auto const& skip) { return skip->IsEvoCardLegal(&card); })))
                evolvers.push_back(&card);
        for (auto* evolver : evolvers) {
            if (ai_.IsTimeUp() || ai_.IsBattleEnd()) return false;
            // Plan and field are copied afresh for each evolver, or a failed evolution would leave
            // its actions and damage behind for the next one. Twin finds the evolver's counterpart
            // in the new field.
            AILethalPlan attempt = plan;
            auto const copy = std::make_shared<AIFieldState>(field);
            attempt.Fields.push_back(copy);
            if (!TryEvolution(copy, evolver ? &copy->Twin(*evolver) : nullptr, record, skipped, attempt, depth))
                continue;
            plan = std::move(attempt);
            return true;
        }
        return false;
    }
    // The order is fixed: evolution, attacks on the leader, the skipped card with the plays after
    // it, and last the turn change. Success is checked after each stage, so the plan ends at the
    // first action that wins.
    bool TryEvolution(const std::shared_ptr<AIFieldState>& state, AIVirtualCard* evolver, AISinglePlayptnRecord& record,
                      AIVirtualCard* skipped, AILethalPlan& plan, int depth) {
        auto& field = **state;
        if (evolver) {
            Perform(*state, AIVirtualActionInfo::Of(AIOperationType::EVOLVE, *evolver), &record, plan);
            if (field.IsSuccess()) return true;
            if (field.AllyClass->IsDead) return false;
        }
        if (AttackLeader(field, record, plan)) return true;
        if (field.AllyClass->IsDead) return false;
        if (skipped && depth < PlayPtn::MAX) {  // now play the skipped card
            auto& card = state->Twin(*skipped);
            AISituationInfo play(PlayOf(card, record, field));
            // BestPlayPtn refers to cards by their position in the hand. A skipped card that
            // cannot be played is struck from the pattern, so that the record lookup below asks
            // for the remaining cards only.
            int const at = field.AllyHandCards.IndexOf(card);
            if (IsAbleToPlayCard(play, field, PlayPtn::None()))
                Perform(*state, play, &record, plan);
            else if (int const place = field.BestPlayPtn.IndexOf(at); place >= 0)
                field.BestPlayPtn.RemoveAt(place);
            if (field.IsSuccess()) return true;
            if (auto const* rest = ai_.PlayPtnRecorder->FindMatchedPlayPtnRecord(field.BestPlayPtn, field)) {
                // The rest runs on copies of the field and the plan, so if it fails, the turn
                // change below still starts from this state. depth grows with each skipped card
                // and ends the recursion at PlayPtn::MAX.
                AILethalPlan further = plan;
                if (Run(std::make_shared<AIFieldState>(*state), *rest, further, depth + 1)) {
                    plan = std::move(further);
                    return true;
                }
            }
        }
        // The turn change can still bring the win without a further action, so success is checked
        // once more after it.
        ProcessAllyTurnEndToOpponentTurnStart(field);
        return field.IsSuccess();
    }
    static bool AttackLeader(AIVirtualField& field, AISinglePlayptnRecord& record, AILethalPlan& plan) {
        constexpr int MaxAttacks = 50;  // some effects allow attacks again and again
        for (int attacks = 0; attacks < MaxAttacks && !field.AllyClass->IsDead; ++attacks) {
            std::optional<AIVirtualActionInfo> found;
            // The scan starts again from the first card after each attack, so a follower that can
            // still attack is chosen again and changes made by the last attack are taken into
            // account.
            for (auto& card : field.AllyInplayCards) {
                if (!IsAttackPossible(field, card, *field.EnemyClass)) continue;
                AISituationInfo attack(AIVirtualActionInfo::AttackOn(card, *field.EnemyClass));
                if (WillTargetDestroyByAttackTags(attack, field, record.PlayPtn, card)) continue;
                found = attack;
                break;
            }
            if (!found) break;
            AISituationInfo attack(*found);
            Attack(attack, field);
            plan.Actions.push_back(*found);
            if (field.IsSuccess()) return true;
            // An attack that did not succeed could be found again in the next round, so the loop
            // ends here.
            if (!attack.IsAttackSuccessed) break;
        }
        return false;
    }

    // ---- a play or an evolution with its best targets
    // Lower is better: the leader's remaining life, then that of its Wards.
    static std::pair<int, int> Defense(AIVirtualField& field) {
        // Pairs compare by their first number, then by the second: {5, 3} beats {6, 0}, and {5, 2}
        // beats {5, 3}. Dead Wards add nothing.
        int wards = 0;
        for (auto& card : field.EnemyInplayCards)
            if (card.IsGuard && !card.IsDead) wards += card.Life();
        return {field.EnemyClass->Life(), wards};
    }
    // Returns false if no play information could be made. Perform then leaves the action out of
    // the plan.
    static bool Do(AISituationInfo& situation, AIVirtualField& field) {
        if (situation.ActionType == AIOperationType::EVOLVE) {
            ManualEvolve(situation, field);
            return true;
        }
        auto const info = CreatePlaySimulationInfo(*situation.Actor, &situation, field);
        if (info) PlayCard(situation, field, info);
        return bool(info);
    }
    // Chooses targets by trial: each pattern is played on a fresh copy of the field, and the one
    // with the lowest Defense is kept. On a tie the earlier pattern stays. Only the trial action
    // is moved by OnCopy, so the chosen targets still point into the real field, where the action
    // is finally carried out. With nothing to select it is carried out at once.
    void Perform(const AIFieldState& field, AIVirtualActionInfo action, AISinglePlayptnRecord* record,
                 AILethalPlan& plan) {
        AISituationInfo asked(action);
        auto const selects = CreateAIVirtualSelectInfo(*action.Actor, *field, asked);
        if (!selects.empty()) {
            std::optional<std::pair<int, int>> least;
            for (auto& targets : GetAllTargetSelectSimulationPattern(selects, asked, *field, record)) {
                auto tried = action;
                tried.PlannedTargets = std::make_shared<AISelectedTargetInfoSet>(targets);
                AIFieldState const copy(field);
                AISituationInfo situation(OnCopy(tried, *copy));
                Do(situation, *copy);
                auto const left = Defense(*copy);
                if (least && left >= *least) continue;
                least = left;
                action.PlannedTargets = tried.PlannedTargets;
            }
        }
        AISituationInfo situation(action);
        if (Do(situation, *field)) plan.Actions.push_back(action);
    }

    AIContext& ai_;
};
}  // namespace

// Works on a copy, so the caller's field keeps its state. BestPlayPtn must be set before Run,
// which reads it from the field to find skipped cards. On failure an empty plan is returned, so
// leftover actions do not reach the caller.
AILethalPlan SimulateLethal(AIContext& ai, const AIFieldState& field, AISinglePlayptnRecord& record) {
    auto const copy = std::make_shared<AIFieldState>(field);
    (*copy)->BestPlayPtn = record.PlayPtn;
    AILethalPlan plan;
    if (!LethalSimulator(ai).Run(copy, record, plan, 0)) return {};
    return plan;
}
}  // namespace battle::ai
