#include "battle/ai/moves/ai_skill_targets.h"

#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_target_choice.h"
#include "battle/ai/moves/ai_trial.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
namespace {
bool IsBetter(const SimulationResult& one, const SimulationResult& other) {
    return IsSameValue(one.MaxFieldValue, other.MaxFieldValue)
               ? one.MaxFieldValueAtSelfTurnEnd > other.MaxFieldValueAtSelfTurnEnd
               : one.MaxFieldValue > other.MaxFieldValue;
}

class TargetDecider {
public:
    TargetDecider(AIContext& ai, Operation& move, BattleCardBase& card, CardList decided)
        : ai_(ai),
          move_(move),
          card_(card),
          asked_(GetSelectablesList(card, move.Type)),
          infos_(asked_),
          decided_(std::move(decided)) {}

    void Decide() {
        if (infos_.empty()) return;
        FillDefaults(0);
        for (std::size_t at = 0; at < infos_.size(); ++at) {
            auto const info = infos_[at];  // a copy, because a choice may replace the list
            if (IsDecided(info))
                for (int i = 0; i < info.Count; ++i, ++cursor_) Put(decided_[cursor_]);
            else if (!info.IsChoice)
                for (int i = 0; i < info.Count && cursor_ < int(move_.Selected.size()); ++i, ++cursor_) {
                    if (auto* target = Best(info)) Put(*target);
                }
            else {
                bool const isChanged = DecideChoice(info);
                chosen_ += info.Count;
                if (isChanged) FillDefaults(at + 1);
            }
        }
    }

private:
    void Put(const BattleCardBase& target) { move_.Selected[std::size_t(cursor_)] = NameOf(target); }
    bool IsDecided(const SelectableInfo& info) const {
        if (info.IsChoice || cursor_ + info.Count > std::min(decided_.Count(), int(move_.Selected.size())))
            return false;
        for (int i = 0; i < info.Count; ++i)
            if (!info.Cards.Has(decided_[cursor_ + i])) return false;
        return true;
    }
    // Fills everything from here on with the first options, so that each trial has a complete selection. Which choices
    // follow depends on the form chosen.
    void FillDefaults(std::size_t from) {
        move_.ChoiceIds.resize(std::size_t(chosen_));
        move_.Selected.resize(std::size_t(cursor_));
        auto const followChoice = [&](std::size_t at) {
            if (!infos_[at].IsChoice || move_.ChoiceIds.empty() || at >= asked_.size()) return;
            auto const own = GetSelectablesOfForm(card_, move_.Type, move_.ChoiceIds.back());
            infos_.resize(at + 1);
            if (own)
                infos_.insert(infos_.end(), own->begin(), own->end());
            else
                infos_.insert(infos_.end(), asked_.begin() + std::ptrdiff_t(at) + 1, asked_.end());
        };
        if (from > 0) followChoice(from - 1);
        for (std::size_t at = from; at < infos_.size(); ++at) {
            auto const& info = infos_[at];
            int missing = info.Count;
            for (auto& card : info.Cards) {
                if (missing == 0) break;
                if (info.IsChoice)
                    move_.ChoiceIds.push_back(card.CardId());
                else if (IsTaken(card, -1))
                    continue;
                else
                    move_.Selected.push_back(NameOf(card));
                --missing;
            }
            followChoice(at);
        }
    }
    bool IsTaken(const BattleCardBase& card, int exceptSlot) const {
        auto const name = NameOf(card);
        for (int i = 0; i < int(move_.Selected.size()); ++i)
            if (i != exceptSlot && move_.Selected[std::size_t(i)] == name) return true;
        return false;
    }
    AIVirtualField& Field() const { return *ai_.CurrentVirtualField; }
    AIVirtualCard* Virtual(const BattleCardBase& card) const {
        return Field().SearchVirtualCard(card, {.IsOutputCannotFindError = false});
    }

    // Returns false if no tag has a preference. Then the first options stay.
    bool DecideChoice(const SelectableInfo& info) {
        auto* const actor = Virtual(card_);
        auto const wanted = actor ? GetCondChoiceTargets(*actor, Field(), Field().BestPlayPtn, info.Cards) : CardList();
        if (wanted.Empty()) return false;
        for (int i = 0; i < std::min(info.Count, wanted.Count()); ++i)
            move_.ChoiceIds.at(std::size_t(chosen_ + i)) = wanted[i].CardId();
        return true;
    }

    BattleCardBase* Best(const SelectableInfo& info) {
        CardList candidates = info.Cards;
        candidates.Keep([&](const BattleCardBase& card) { return !IsTaken(card, cursor_); });
        if (candidates.Empty()) return nullptr;
        if (auto* actor = Virtual(card_)) {
            auto const kept = ExecuteTargetFilteringTagToRealCardList(*actor, candidates, Field(), Field().BestPlayPtn);
            if (!kept.Empty())
                candidates.Keep([&](const BattleCardBase& card) {
                    auto* const twin = Virtual(card);
                    return twin && kept.Has(*twin);
                });
        }
        if (candidates.Count() < 2) return candidates.Empty() ? &info.Cards[0] : &candidates[0];
        if (auto* byRule = info.IsBurial ? ToBury(candidates) : ByRule(*info.Skill, candidates)) return byRule;
        auto* const best = BySimulation(info, candidates);
        return best ? best : &candidates[0];
    }
    BattleCardBase* ToBury(const CardList& candidates) const {
        auto* const actor = Virtual(card_);
        if (!actor || !actor->Tags.HasTag(AIPlayTagType::BurialRite)) return nullptr;
        AICardList cards;
        for (auto const& card : candidates)
            if (auto* const twin = Virtual(card)) cards.Add(*twin);
        AISituationInfo situation(AIVirtualActionInfo::Of(move_.Type, *actor));
        auto* const best = GetBestBurialRiteTarget(*actor, Field(), Field().BestPlayPtn, situation, cards);
        return best ? best->BaseCard : nullptr;
    }
    BattleCardBase* ByRule(const SkillBase& skill, CardList candidates) const {
        if (IsKind(skill, SkillKeyword::cant_attack)) {  // the strongest enemy
            auto const threat = [&](const BattleCardBase& card) {
                return ai_.IsAllyCard(card) ? -card.Atk() : card.Atk();
            };
            candidates.Sort([&](const BattleCardBase& a, const BattleCardBase& b) { return threat(a) > threat(b); });
            return &candidates[0];
        }
        bool const healsLeader = IsKind(skill, SkillKeyword::heal) && candidates.Has(ai_.ALLY->Class()) &&
                                 ai_.ParamQuery.CalcAllyUnitTotalDamage() <= 0;
        return healsLeader ? &ai_.ALLY->Class() : nullptr;
    }

    BattleCardBase* BySimulation(const SelectableInfo& info, const CardList& candidates) {
        auto& slot = move_.Selected[std::size_t(cursor_)];
        auto const before = slot;
        SimulationResult best;
        BattleCardBase* chosen = nullptr;
        std::vector<std::uint64_t> tried;  // equal cards are only tried once
        for (auto& target : candidates) {
            if (ai_.IsBattleEnd() || (chosen && ai_.IsTimeUp())) break;
            auto* const twin = Virtual(target);
            if (twin) {
                auto const hash = twin->GetHash() * 2 + twin->IsAlly;
                if (std::find(tried.begin(), tried.end(), hash) != tried.end()) continue;
                tried.push_back(hash);
            }
            slot = NameOf(target);
            auto result = Try(move_.Selected.size() < 2);
            if (result.MaxFieldValue >= PLAYOUT_VALUE) {
                chosen = &target;
                break;
            }
            if (twin) result.MaxFieldValue += Correction(*info.Skill, *twin);
            bool const isTie = IsSameValue(result.MaxFieldValue, best.MaxFieldValue);
            if (!chosen || (isTie ? result.MaxFieldValueFirstSkill > best.MaxFieldValueFirstSkill ||
                                        result.MaxFieldValueAtSelfTurnEnd > best.MaxFieldValueAtSelfTurnEnd
                                  : result.MaxFieldValue > best.MaxFieldValue))
                best = result, chosen = &target;
        }
        slot = before;
        return chosen;
    }
    // The part of a removal's value that the trial's board doesn't show.
    float Correction(const SkillBase& skill, AIVirtualCard& target) const {
        float const sign = target.IsAlly ? -1 : 1;
        auto const& plan = Field().BestPlayPtn;
        if (IsKind(skill, SkillKeyword::return_card))
            return -sign * (GetBounceBonus(target) + EvaluateLeaveValue(target, plan, true, nullptr));
        if (IsKind(skill, SkillKeyword::banish))
            return sign * (EvaluateBreakValue(target, plan, true) - GetAllBanishBonus(target, plan, true) -
                           EvaluateLeaveValue(target, plan, true, nullptr));
        if (IsKind(skill, SkillKeyword::metamorphose))
            return sign * (EvaluateBreakValue(target, plan, true) + GetAllBanishBonus(target, plan, true));
        return 0;
    }

    SimulationResult Try(bool looksAhead) {
        SimulationResult result;
        AITrial trial(ai_, *ai_.SeenState, move_);
        if (trial.HasWon()) {
            result.MaxFieldValue = PLAYOUT_VALUE;
            return result;
        }
        if (trial.HasLost()) return result;
        bool const isEvolution = move_.Type == AIOperationType::EVOLVE;
        auto const rest = isEvolution ? Field().BestPlayPtn : trial.RestOf(Field().BestPlayPtn);
        SimulationResult ahead;
        if (looksAhead && !ai_.IsTimeUp()) ahead = TryNextPlay(trial, rest, !isEvolution);
        if (ahead.MaxFieldValue >= PLAYOUT_VALUE) return ahead;
        trial.Search(result, move_, rest, !isEvolution);
        if (IsBetter(ahead, result)) {
            result.MaxFieldValue = ahead.MaxFieldValue;
            result.MaxFieldValueAtSelfTurnEnd = ahead.MaxFieldValueAtSelfTurnEnd;
        }
        return result;
    }
    // Tries the next card of the plan with each of its targets. Only for cards with a single target, and if the board
    // isn't full.
    SimulationResult TryNextPlay(AITrial& before, const PlayPtn& rest, bool doesUseEvo) {
        SimulationResult best;
        auto& self = before.State()->GetBattlePlayer(ai_.ALLY->IsPlayer);
        if (rest.Empty() || ai_.ALLY->InPlayCards().CountOf([](auto& card) { return card.IsUnit(); }) > 3) return best;
        auto& next = self.HandCardList[rest[0]];
        if (!next.Movable()) return best;
        auto const infos = GetSelectablesList(next, AIOperationType::PLAY);
        if (infos.size() != 1 || infos[0].Count != 1 || infos[0].IsChoice) return best;
        Operation play;
        play.Type = AIOperationType::PLAY;
        play.Card = NameOf(next);
        for (auto const& target : infos[0].Cards) {
            if (ai_.IsTimeUp() || ai_.IsBattleEnd()) break;
            play.Selected = {NameOf(target)};
            AITrial trial(ai_, before.State(), play);
            SimulationResult result;
            if (trial.HasWon()) {
                result.IsLethalPlan = true;
                result.MaxFieldValue = PLAYOUT_VALUE;
                return result;
            }
            if (trial.HasLost()) continue;
            trial.Search(result, play, trial.RestOf(rest), doesUseEvo);
            if (IsBetter(result, best)) best = result;
        }
        return best;
    }

    AIContext& ai_;
    Operation& move_;
    BattleCardBase& card_;
    std::vector<SelectableInfo> asked_, infos_;  // the choices of the card itself; with the form chosen now
    CardList decided_;
    int cursor_ = 0, chosen_ = 0;
};
}  // namespace

void DecideSkillTargets(AIContext& ai, Operation& move, const AISelectedTargetInfoSet* decided) {
    auto* const card = ai.ALLY->Find(move.Card.Index);
    if (!card) return;
    CardList decidedCards;
    for (int slot = 0; decided && slot < AISelectedTargetInfoSet::LENGTH; ++slot)
        if (auto const* info = decided->Get(slot))
            for (auto& target : info->Targets)
                if (target.BaseCard) decidedCards.Add(*target.BaseCard);
    TargetDecider(ai, move, *card, std::move(decidedCards)).Decide();
}

PlannedOperation WithPlannedTargets(const AIContext& ai, const AIVirtualActionInfo& action) {
    PlannedOperation operation;
    operation.Type = action.ActionType;
    operation.Card = {ai.ALLY->IsPlayer, action.OriginalCard->CardIndex};
    auto const add = [&](const AISelectedTargetInfo* info) {
        for (auto const& target : info ? info->Targets : AICardList())
            if (info->Type == TargetSelectType::Choice)
                operation.ChoiceIds.push_back(target.BaseCard ? target.BaseCard->CardId() : target.BaseId());
            else
                operation.Selected.push_back({target.IsAlly == ai.ALLY->IsPlayer, target.CardIndex});
    };
    auto const* targets = action.PlannedTargets.get();
    if (!targets) return operation;
    if (targets->PreprocessTarget) add(&*targets->PreprocessTarget);
    if (targets->ChoiceTarget) add(&*targets->ChoiceTarget);
    for (int slot = 0; slot < AISelectedTargetInfoSet::LENGTH; ++slot) add(targets->Get(slot));
    return operation;
}
}  // namespace battle::ai
