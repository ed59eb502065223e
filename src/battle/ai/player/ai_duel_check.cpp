/*
 * Lets two AI players fight and compares each operation's simulated outcome with the real one.
 * Before an operation, Checker simulates it on a copy of the battle and keeps the result as text.
 * Afterwards it describes the real battle in the same form. Equal texts count as agreement, and
 * differences are grouped by the cards involved. Before and After must come in pairs, as they
 * share the stored text and the list of skills that ran.
 */
#include "battle/ai/player/ai_duel_check.h"

#include <set>

#include "battle/ai/effects/effects.h"
#include "battle/ai/player/ai_duel_player.h"
#include "battle/ai/player/ai_player.h"
#include "battle/ai/search/ai_simulation.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "masterdata/cards/card_parameter.h"

namespace battle::ai {
namespace {
// Describes a field for the comparison: "leaders 20 17, points 3, ep 1 | Name 2/3, ... | Name 1/1".
std::string Table(AIVirtualField& field) {
    // Only what appears in this text is compared. Hands and decks are left out, so a difference
    // there goes unnoticed.
    std::string text = "leaders " + std::to_string(field.AllyClass->Life()) + " " +
                       std::to_string(field.EnemyClass->Life()) + ", points " + std::to_string(field.AllyPp);
    for (bool const isAlly : {true, false}) {
        text += " |";
        for (auto& card : field.InplayCards(isAlly))
            if (!card.IsDead) {
                text += " " + std::string(card.CardName());
                if (card.IsUnit) text += " " + std::to_string(card.Attack()) + "/" + std::to_string(card.Life());
            }
    }
    return text;
}

// It is both the context of the real fights, whose skill events fill `ran`, and the watcher that
// is called around each operation.
struct Checker : IBattleContext, IAIOperationWatcher {
    struct Ran {
        int CardId;
        bool IsPlayer;
        auto operator<=>(const Ran&) const = default;
    };
    Checker(AICheckReport& filled, const ICardSource& source) : report(filled), cards(source) {
        events.skill.OnSkillStart.On([this](SkillBase& skill, const CardList&, SkillConditionCheckerOption&) {
            auto const& declaration = skill.Declaration();
            if (declaration.Keyword == SkillKeyword::none) return;
            ran.insert({skill.OwnerCard->CardId(), skill.OwnerCard->IsPlayer()});
            auto const& select = declaration.ApplyFilterCollection.ApplySelectFilter;
            // One random selection marks the whole operation. Draws don't count, and the compared
            // text doesn't show the hand anyway.
            isByChance = isByChance || (declaration.Keyword != SkillKeyword::draw && select && select->IsRandom());
        });
    }

    void Before(EnemyAI& ai, const Operation& operation, BattleState& battle) override {
        ran.clear();
        isByChance = false;
        // The copy is made with the silent context, not with this one, whose events are being
        // recorded. It is a member, so it outlives the changed view of the AI.
        before = std::make_unique<BattleState>(battle, silent);
        AISeesOther const looks(ai, *before);
        AIFieldState field(ai, EmptyPlayPtn, ai.CurrentVirtualField);
        // The simulation needs its own field as the current one. The old pointer must be back
        // before `field` is destroyed.
        auto* const current = std::exchange(ai.CurrentVirtualField, &*field);
        Simulate(operation, *field);
        simulated = Table(*field);
        done = operation.ToString(&*battle);
        ai.CurrentVirtualField = current;
    }
    void After(EnemyAI& ai, const Operation& operation, BattleState& battle) override {
        // An operation that ends the battle isn't compared and doesn't count.
        if (battle->IsBattleEnd()) return;
        ++report.Operations;
        auto const after = std::make_unique<BattleState>(battle, silent);
        std::string real;
        {
            // The inner block ends this view before Reason is called, which needs the AI's former
            // battle again.
            AISeesOther const looks(ai, *after);
            AIFieldState const field(ai, EmptyPlayPtn, ai.CurrentVirtualField);
            real = Table(*field);
        }
        if (real == simulated) {
            ++report.Agreeing;
            return;
        }
        // Operations is the sum of Agreeing and all counts in the two maps. Only the first case of
        // each reason is kept as an example.
        auto& difference = (isByChance ? report.AfterChance : report.Differences)[Reason(ai, operation)];
        if (++difference.Count == 1)
            difference.Example = done + "\n   simulated " + simulated + "\n        real " + real;
    }

private:
    static AIVirtualCard* FindByIndex(const AICardList& cards, int index) {
        for (auto& card : cards)
            if (card.CardIndex == index) return &card;
        return nullptr;
    }
    static AIVirtualCard* FindTarget(AIVirtualField& field, const Operation& operation, const NamedCard& name) {
        auto& lists = field.CardListSet;
        // Sides are relative to the card that moves. Its own hand is searched last, the other
        // side's hand not at all.
        bool const isOwn = name.IsPlayer == operation.Card.IsPlayer;
        auto* const found =
            FindByIndex(isOwn ? lists.AllyClassAndInplayCards : lists.EnemyClassAndInplayCards, name.Index);
        return found || !isOwn ? found : FindByIndex(field.AllyHandCards, name.Index);
    }
    static void Simulate(const Operation& operation, AIVirtualField& field) {
        if (operation.Type == AIOperationType::TURNEND) return ProcessAllyTurnEndToOpponentTurnStart(field);
        auto* const card =
            FindByIndex(operation.Type == AIOperationType::PLAY ? field.AllyHandCards : field.AllyInplayCards,
                        operation.Card.Index);
        if (!card) return;
        if (operation.Type == AIOperationType::ATTACK) {
            if (auto* const attacked = FindTarget(field, operation, operation.Target)) {
                AISituationInfo attack(AIVirtualActionInfo::AttackOn(*card, *attacked));
                Attack(attack, field);
            }
            return;
        }
        AISituationInfo move(AIVirtualActionInfo::Of(operation.Type, *card));
        if (operation.Type == AIOperationType::PLAY) {
            PlaySimulationType type = PlaySimulationType::Normal;
            // Cost and type are settled first, because the real actor depends on them. The actor
            // must in turn be set before TakeChoices, which asks for its selections.
            int const cost = card->GetUseCost(field.AllyPp, EmptyPlayPtn, &move, type);
            SetRealActorToPlaySituation(move, field, cost, type);
        }
        TakeChoices(operation, field, move);
        if (operation.Type == AIOperationType::EVOLVE)
            ManualEvolve(move, field);
        else if (auto const info = CreatePlaySimulationInfo(*move.Actor, &move, field))
            PlayCard(move, field, info);
    }
    // The operation lists its targets in one row, while the simulation wants them by selection.
    // With three targets and two selections of one each, the first two go to these and the third
    // becomes a selection of its own at the end.
    static void TakeChoices(const Operation& operation, AIVirtualField& field, AISituationInfo& move) {
        std::size_t next = 0;
        int slot = 0;
        auto const take = [&](std::size_t count, TargetSelectType type, AIRemovalType removal) {
            AISelectedTargetInfo info({}, type, removal);
            // A target that isn't found is still used up, so the later ones keep their places.
            for (; count > 0 && next < operation.Selected.size(); --count)
                if (auto* const found = FindTarget(field, operation, operation.Selected[next++])) info.AddTarget(found);
            // Targets of this type are stored apart and take no slot. An empty selection takes
            // none either, so slots are numbered without gaps.
            if (type == TargetSelectType::BurialRite)
                move.SelectedTargets.PreprocessTarget = std::move(info);
            else if (info.HasTarget())
                move.SelectedTargets.Set(std::move(info), slot++);
        };
        // The question is asked with a separate situation, so `move` itself is changed only by the
        // answers.
        AISituationInfo asked(static_cast<const AIVirtualActionInfo&>(move));
        for (auto const& select : CreateAIVirtualSelectInfo(*move.Actor, field, asked))
            if (select.Type != TargetSelectType::Choice)
                take(std::size_t(select.Count), select.Type, select.RemovalType);
            else {
                // Choices come from the operation's ids and take nothing from its list of targets.
                AICardList chosen;
                for (auto& option : select.Candidates)
                    if (std::ranges::count(operation.ChoiceIds, option.BaseId())) chosen.Add(option);
                move.SetChoicedMultipleTargetInInfo(chosen);
            }
        if (next < operation.Selected.size())
            take(operation.Selected.size(), TargetSelectType::Default, AIRemovalType::None);
    }

    // Names the cards whose skills ran and the tags that the AI knows for them. One of these must be wrong.
    std::string Reason(EnemyAI& ai, const Operation& operation) const {
        static constexpr const char* Names[] = {"attack", "evolution", "play", "fusion", "end of turn"};
        // Types from 4 up share the last name.
        std::string text = Names[std::min(int(operation.Type), 4)];
        auto asked = ran;
        // If no skill ran, the moved card itself is named. If it can't be found or is a leader,
        // the text is only the kind of move.
        if (auto const* card = ai.ALLY->Find(operation.Card.Index); card && !card->IsClass() && asked.empty())
            asked.insert({card->CardId(), card->IsPlayer()});
        for (auto const& [id, isPlayer] : asked) {
            auto const* card = cards.GetCardParameterFromId(id);
            auto const* data = ai.ParamQuery.deck.SearchCardData(card->BaseCardId, isPlayer == ai.ALLY->IsPlayer);
            text += "; " + std::string(card->CardName());
            if (!data || data->TagList.empty()) {
                text += ": no tag";
                continue;
            }
            text += ": rule of";
            for (auto const* tag : data->TagList) text += " " + std::string(ToString(tag->Type));
        }
        return text;
    }

    AICheckReport& report;
    const ICardSource& cards;
    IBattleContext silent;
    std::unique_ptr<BattleState> before;
    std::set<Ran> ran;
    std::string simulated, done;
    bool isByChance = false;  // targets were drawn at random
};
}  // namespace

AICheckReport CheckSimulation(const ICardSource& cards, const std::vector<SampleDeck>& decks,
                              std::shared_ptr<const AIDataLibrary> library, int operations, int seed,
                              long movesPerThought) {
    AICheckReport report;
    Checker checker(report, cards);
    auto const player = MakeAIPlayer(library, AI_LOGIC_LV::STRONG, movesPerThought, &checker);
    // Each seed lets every deck fight every deck, itself included, so 3 decks give 9 fights. There
    // must be at least one deck, since only fights raise the count.
    for (; report.Operations < operations; ++seed)
        for (auto const& mine : decks)
            for (auto const& theirs : decks) {
                // This is asked only between fights. A fight that has begun goes on to its end, so
                // the report may hold more operations than requested.
                if (report.Operations >= operations) break;
                Duel fight(cards, checker, mine, theirs, seed, player, player);
                while (fight.GoesOn()) fight.Turn();
            }
    return report;
}
}  // namespace battle::ai
