/*
 * Carries actions from one field to another, lists the moves the full search may try, and holds
 * the rules for which result is kept. OnCopy shifts an action by memory offset and suits copies
 * with the same layout, while CreateActionInfoOnField looks cards up by identity on a field that
 * has moved on. GetAllMovesForFullSimulation gathers the single next moves of a field;
 * GetActionInfoSequence lays out one whole sequence from given attackers instead.
 * SimulationResult::Keep stores a winner together with actions that point into its own field.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/search/ai_simulation.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
// ---- actions on other fields
static AIVirtualCard* SamePlace(AIVirtualCard* card, AIVirtualField& copy) {
    // A card keeps its offset across copies, so one that lies 4096 bytes into its arena is found
    // 4096 bytes into the other. An offset at or past the used part means that the copy has no
    // such card, and the result is null.
    if (!card || Arena::Offset(card) >= Arena::Of(&copy).used) return nullptr;
    return reinterpret_cast<AIVirtualCard*>(Arena::Start(&copy) + Arena::Offset(card));
}
// Works only between fields with the same layout. Actor, OriginalCard and AttackTarget become null
// if the copy has no card at that place.
AIVirtualActionInfo OnCopy(const AIVirtualActionInfo& action, AIVirtualField& copy) {
    AIVirtualActionInfo same = action;
    same.Actor = SamePlace(action.Actor, copy);
    same.OriginalCard = SamePlace(action.OriginalCard, copy);
    same.AttackTarget = SamePlace(action.AttackTarget, copy);
    if (!action.PlannedTargets) return same;
    // The target set is shared between actions, so it is cloned before its cards are replaced.
    auto targets = std::make_shared<AISelectedTargetInfoSet>(*action.PlannedTargets);
    auto const move = [&](AITargetSlot& slot) {
        if (!slot) return;
        AICardList there;
        // Targets without a counterpart are dropped, so a slot can end up with fewer cards than
        // before.
        for (auto& card : slot->Targets)
            if (auto* twin = SamePlace(&card, copy)) there.Add(*twin);
        slot->Targets = std::move(there);
    };
    for (auto& slot : targets->_set) move(slot);
    move(targets->PreprocessTarget);
    move(targets->ChoiceTarget);
    same.PlannedTargets = std::move(targets);
    return same;
}
template <class Cards>
static AIVirtualCard* SameCardIn(const Cards& cards, const AIVirtualCard* wanted) {
    if (wanted)
        for (auto& card : cards)
            if (card.IsSameCard(*wanted)) return &card;
    return nullptr;
}
// Rebuilds an action for a field where cards may have moved or gone. The result is empty if a card
// it needs is missing, if the card to evolve has already evolved, or if the action is of another
// kind, such as the turn end.
std::optional<AIVirtualActionInfo> CreateActionInfoOnField(AIVirtualField& field, const AIVirtualActionInfo& action) {
    if (!action.Actor) return {};
    auto const targets = [&]() -> std::shared_ptr<const AISelectedTargetInfoSet> {
        return action.PlannedTargets
                   ? std::make_shared<AISelectedTargetInfoSet>(action.PlannedTargets->GetSimilarTargetInfoSet(field))
                   : nullptr;
    };
    switch (action.ActionType) {
        case AIOperationType::PLAY: {
            auto* const hand = SameCardIn(field.AllyHandCards, action.OriginalCard);
            if (!hand) return {};
            // If the card is played as a different one, that actor is copied into this field,
            // while the hand card is still passed along as the original.
            auto& actor = hand->IsSameCard(*action.Actor) ? *hand : field.CopyCard(*action.Actor);
            return AIVirtualActionInfo::Of(AIOperationType::PLAY, actor, hand);  // its targets are chosen later
        }
        case AIOperationType::EVOLVE: {
            auto* const card = SameCardIn(field.AllyInplayCards, action.Actor);
            if (!card || card->IsEvolution) return {};
            // This marks the card on the field itself, even if the returned action is never
            // carried out.
            card->IsUseEvo = true;
            return AIVirtualActionInfo::Of(AIOperationType::EVOLVE, *card, nullptr, targets());
        }
        case AIOperationType::ATTACK: {
            auto* const attacker = SameCardIn(field.AllyInplayCards, action.Actor);
            // The list includes the enemy leader, so attacks on the leader are found as well.
            auto* const target = SameCardIn(field.CardListSet.EnemyClassAndInplayCards, action.AttackTarget);
            if (!attacker || !target) return {};
            return AIVirtualActionInfo::AttackOn(*attacker, *target);
        }
        default:
            return {};
    }
}

// ---- possible moves
static void AddEvolutions(AIVirtualField& field, AIActions& moves) {
    if (field.EvoUsedCard) return;
    for (auto& card : field.AllyInplayCards) {
        if (card.IsDead || !card.IsAbleEvolution()) continue;
        auto const evolve = AIVirtualActionInfo::Of(AIOperationType::EVOLVE, card);
        AISituationInfo asked(evolve);
        // Evolutions that ask for targets are left out. They can enter the list only through
        // ForceEvoAction.
        if (CreateAIVirtualSelectInfo(card, field, asked).empty()) moves.push_back(evolve);
    }
}
static void AddAttacks(AIVirtualField& field, AIActions& moves) {
    auto const add = [&](AIVirtualCard& attacker, AIVirtualCard& target) {
        if (!attacker.IsDead && !target.IsDead && IsAttackPossible(field, attacker, target))
            moves.push_back(AIVirtualActionInfo::AttackOn(attacker, target));
    };
    // Attacks on followers come before those on the leader. The full search keeps the earlier of
    // two equal results, so this order can settle ties.
    for (auto& attacker : field.AllyInplayCards)
        for (auto& target : field.EnemyInplayCards) add(attacker, target);
    for (auto& attacker : field.AllyInplayCards) add(attacker, *field.EnemyClass);
}
static void AddExtraActions(AIVirtualField& field, const SimulationAdditionalActionInfoSet& set, AIActions& moves) {
    auto const addIfPlayable = [&](const AIVirtualActionInfo& play) {
        AISituationInfo situation(play);
        // An extra play needs a free place in play, whatever the card is.
        if (field.AllyInplayCards.Count() < MaxInplayCards && IsAbleToPlayCard(situation, field, EmptyPlayPtn))
            moves.push_back(play);
    };
    for (auto const& base : set.ExtraActionBaseList) {
        if (base.ActionType != AIOperationType::PLAY) continue;
        auto const play = CreateActionInfoOnField(field, base);
        if (!play) continue;
        AISituationInfo situation(*play);
        auto const selects = CreateAIVirtualSelectInfo(*play->Actor, field, situation);
        if (selects.empty()) {
            addIfPlayable(*play);
            continue;
        }
        // Each target pattern becomes a move of its own, so a card with three patterns adds up to
        // three moves and counts that much towards the move limit in Step.
        for (auto& targets : GetAllTargetSelectSimulationPattern(selects, situation, field, set.PlayPtnRecord))
            addIfPlayable(AIVirtualActionInfo::Of(AIOperationType::PLAY, *play->Actor, play->OriginalCard,
                                                  std::make_shared<AISelectedTargetInfoSet>(std::move(targets))));
    }
}
AIActions GetAllMovesForFullSimulation(AIVirtualField& field, bool doesUseEvo,
                                       const SimulationAdditionalActionInfoSet* set) {
    AIActions moves;
    moves.reserve(FULL_SIMULATION_MOVE_COUNT_TURESHOLD + 2);
    if (doesUseEvo) AddEvolutions(field, moves);
    AddAttacks(field, moves);
    // The forced evolution is added only when free evolutions are off. It keeps its planned
    // targets, matched to this field.
    if (!doesUseEvo && set && set->ForceEvoAction)
        if (auto const forced = CreateActionInfoOnField(field, *set->ForceEvoAction)) moves.push_back(*forced);
    if (set) AddExtraActions(field, *set, moves);
    // The turn end is added without a condition, so the list is never empty and a path can stop
    // after any number of actions.
    moves.push_back(AIVirtualActionInfo::Of(AIOperationType::TURNEND, *field.AllyClass));
    return moves;
}

// ---- fixed sequences
AIActions GetActionInfoSequence(AIVirtualField& field, std::span<const int> attackers,
                                std::span<const bool> isAttackFollower, int evoIndex) {
    AIActions actions;
    actions.reserve(attackers.size() + 2);
    // The loop stops at the first position outside the ally cards, which also drops the attackers
    // after it.
    for (std::size_t i = 0; i < attackers.size() && attackers[i] < field.AllyInplayCards.Count(); ++i) {
        auto& card = field.AllyInplayCards[attackers[i]];
        // The evolution is added only if its card is among the attackers. With attackers {0, 2, 1}
        // and evoIndex 1 the result is attack 0, attack 2, evolve 1, attack 1. If IsFirstEvo holds
        // for one of the holders, the evolution moves to the front: evolve 1, attack 0, attack 2,
        // attack 1.
        if (evoIndex == attackers[i] && !card.IsEvolution) {
            card.IsUseEvo = true;
            bool isFirst = false;
            for (auto& holder : field.CardListSet.AllyClassAndInplayCards)
                isFirst = isFirst || IsFirstEvo(holder, card, field.BestPlayPtn);
            actions.insert(isFirst ? actions.begin() : actions.end(),
                           AIVirtualActionInfo::Of(AIOperationType::EVOLVE, card));
        }
        actions.push_back(AIVirtualActionInfo::AttackLater(card, isAttackFollower[i]));
    }
    field.ActionLength = 0;
    return actions;
}

// ---- which result is better
int CountLivingInplay(AIVirtualField& field, bool isAlly) {
    return AICardList(field.InplayCards(isAlly)).CountOf([](const AIVirtualCard& card) { return !card.IsDead; });
}
// Build this before the first move, since the hashes and InplayCount describe the field as it is
// now. Patterns is a span, so the caller's list must outlive this object.
AIPlansAfter::AIPlansAfter(std::span<const PlayPtnWithToken> patterns, AIVirtualField& field)
    : Patterns(patterns),
      DefaultHashes(CalculatePlayptnWithTokenHashs(field, patterns)),
      InplayCount(CountLivingInplay(field, true)) {}
// Gives the places freed since the start: going from 4 living cards to 3 gives 1, and from 3 to 4
// gives -1.
int AIPlansAfter::OpenCount(AIVirtualField& field) const { return InplayCount - CountLivingInplay(field, true); }
// With the enemy leader dead, fewer actions win and the value only splits equal lengths. Otherwise
// the value decides, and a tie goes to the higher value at the end of the own turn.
bool IsBestRecord(AIVirtualField& field, float value, float valueAtSelfTurnEnd, const SimulationResult& best) {
    if (field.EnemyClass->IsDead)
        return field.ActionLength < best.MinActionLengthOfLethal ||
               (field.ActionLength == best.MinActionLengthOfLethal && IsLargerThan(value, best.MaxFieldValue));
    return IsLargerThan(value, best.MaxFieldValue) ||
           (IsSameValue(value, best.MaxFieldValue) &&
            IsLargerThan(valueAtSelfTurnEnd, best.MaxFieldValueAtSelfTurnEnd));
}
void SimulationResult::Keep(const AIFieldState& field, std::span<const AIVirtualActionInfo> actions, float value,
                            float valueAtSelfTurnEnd) {
    // Assign reuses the stored object, so whoever shares this pointer sees the new state too.
    if (BestResultField)
        BestResultField->Assign(field);
    else
        BestResultField = std::make_shared<AIFieldState>(field);
    ActionSequence.clear();
    // The field has to be stored before this step, because the actions are tied to the stored copy
    // and not to the field passed in, which a search may overwrite.
    for (auto const& action : actions) ActionSequence.push_back(OnCopy(action, **BestResultField));
    MaxFieldValue = value;
    MaxFieldValueAtSelfTurnEnd = valueAtSelfTurnEnd;
    IsLethalPlan = field->EnemyClass->IsDead;
    // The length changes only with a win, so a result without one leaves the last winning length
    // in place.
    if (IsLethalPlan) MinActionLengthOfLethal = field->ActionLength;
}
// Only the actor of the first move is asked for a bonus, though it sees the whole list. An empty
// list or a missing actor gives 0.
float CalculateMoveFirstBonusValue(std::span<const AIVirtualActionInfo> moves) {
    if (moves.empty() || !moves[0].Actor) return 0;
    return moves[0].Actor->AI().StyleQuery.GetFirstMoveBonus(*moves[0].Actor, moves);
}
// Rewards a first attack in which attacker and target both died. The full search counts the turn
// end as a move, so a single trade followed by it is enough. There the 0.002 makes up for two
// units of ActionLength.
float CalculateOneOnOneBothDeadBonus(std::span<const AIVirtualActionInfo> moves) {
    return moves.size() > 1 && moves[0].IsAttack() && moves[0].Actor->IsDead && moves[0].IsBreakTarget ? 0.002f : 0;
}
}  // namespace battle::ai
