/*
 * Chooses the next attack or evolution of the AI and turns it into an operation for the real
 * battle. Several entry points each answer one question: a win now, an attack before the hand is
 * played, the main search, or a last attack. They search on copies of the current field, take only
 * the first usable step of the plan found and attach the plan's value and text. An empty answer
 * means that this entry point has nothing to do. Cards of a copy are matched with real ones by
 * CardIndex or IsSameCard.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/moves/ai_skill_targets.h"
#include "battle/ai/player/ai_mind.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
// Only indexes and sides are kept, so the action's cards may belong to a copy of the field. The
// target is taken to be on the other side.
PlannedOperation EnemyAI::Mind::Attack(const AIVirtualActionInfo& attack) const {
    PlannedOperation operation;
    operation.Type = AIOperationType::ATTACK;
    operation.Card = {isPlayerSide, attack.Actor->CardIndex};
    operation.Target = {!isPlayerSide, attack.AttackTarget->CardIndex};
    return operation;
}
PlannedOperation EnemyAI::Mind::Evolve(AIVirtualCard& card) { return WithTargets(AIOperationType::EVOLVE, card); }

// When targets are tried, the other planned plays count, too, unless a tag says that this move spoils them.
PlannedOperation EnemyAI::Mind::WithTargets(AIOperationType type, AIVirtualCard& card,
                                            const AISelectedTargetInfoSet* decided) {
    auto& now = **field;
    PlannedOperation operation;
    operation.Type = type;
    operation.Card = {isPlayerSide, card.CardIndex};
    // The plan is lent to the current field only while targets are chosen, and is cleared again
    // before the return. Both the selection and the fallback must therefore stay between these two
    // points.
    now.BestPlayPtn = BestPlayPtn();
    if (HasDestroyPlayPtnTag(FindRealActor(card, ai.BestPlayPtnRecord), type)) {
        // The other plays no longer count. For a play the plan shrinks to this card alone, so the
        // third card in hand gives {2}. For an evolution it stays empty.
        now.BestPlayPtn = {};
        for (int i = 0; i < now.AllyHandCards.Count(); ++i)
            if (type == AIOperationType::PLAY && &now.AllyHandCards[i] == &card) now.BestPlayPtn = {i};
    }
    // The record has to belong to the plan on the field. If the plan was changed above, the record
    // of the best plan no longer fits and the matching one is looked up.
    auto* const record = now.BestPlayPtn == BestPlayPtn()
                             ? ai.BestPlayPtnRecord
                             : ai.PlayPtnRecorder->FindMatchedPlayPtnRecord(now.BestPlayPtn, now);
    // A played card may act as another one, so the action gets both the real actor and the card in
    // hand. An evolving card is its own actor.
    auto action = AIVirtualActionInfo::Of(
        type, type == AIOperationType::PLAY ? FindRealActor(card, ai.BestPlayPtnRecord) : card, &card);
    if (decided) action.PlannedTargets = std::make_shared<AISelectedTargetInfoSet>(*decided);
    auto const targets = SelectTargets(ai, *field, action, record);
    if (targets) {
        action.PlannedTargets = std::make_shared<AISelectedTargetInfoSet>(*targets);
        operation = WithPlannedTargets(ai, action);
    }
    if (!targets || !IsLegal(ai.ALLY->GetBattle(), operation)) {  // its tags name too few targets, so ask the rules
        // The rejected choice is wiped first, so that its targets don't mix with the new ones. It
        // still goes along as a hint, and without it `decided` does.
        operation.Selected.clear();
        operation.ChoiceIds.clear();
        DecideSkillTargets(ai, operation, targets ? &*targets : decided);
    }
    now.BestPlayPtn = {};
    return operation;
}
// Converts an action from a search, whose field is a copy of the current one.
PlannedOperation EnemyAI::Mind::ToOperation(const AIVirtualActionInfo& action) {
    if (action.IsAttack()) return Attack(action);
    auto const operation = WithPlannedTargets(ai, action);
    if (IsLegal(ai.ALLY->GetBattle(), operation)) return operation;
    // The planned targets don't fit the real battle, so they are chosen again. The action's card
    // belongs to a copy, so its counterpart is found by index, first in hand and then on the
    // board. The old targets go along as a suggestion.
    auto& now = **field;
    for (auto* cards : {&now.AllyHandCards, &now.AllyInplayCards})
        for (auto& card : *cards)
            if (card.CardIndex == action.OriginalCard->CardIndex)
                return WithTargets(action.ActionType, card, action.PlannedTargets.get());
    return operation;
}
static PlannedOperation WithPlan(PlannedOperation operation, const IBattleSimulationAI& search) {
    operation.Value = search.Result.MaxFieldValue;
    operation.Plan = Describe(search.Result.ActionSequence);
    return operation;
}
AIFieldState EnemyAI::Mind::FieldForPlan() {
    // The plan is set on the copy before InitializeBothDefValue, and the current field keeps its
    // own plan.
    AIFieldState planned(*field);
    planned->BestPlayPtn = BestPlayPtn();
    planned->InitializeBothDefValue();
    return planned;
}

// Is there a win with the cards on the board?
AIAnswer EnemyAI::Mind::ImmediateAttack() {
    auto& now = **field;
    constexpr int WinsAtTurnEnd = 129441020;
    bool const mayWinAtTurnEnd = GetAttachedTagCount(ai, WinsAtTurnEnd) > 0;
    if (mayWinAtTurnEnd) {
        // The end of the turn is played on a copy. If that already wins, no attack is needed, and
        // ending the turn is the whole answer.
        AIFieldState const copy(*field);
        ProcessAllyTurnEndToOpponentTurnStart(*copy);
        if (copy->IsSuccess()) {
            IsTurnEndLethal = true;
            return PlannedOperation{EndOfTurn(isPlayerSide)};
        }
    }
    int guards = 0, attackers = 0;
    bool ignoresGuard = false;
    for (auto& card : now.EnemyInplayCards) guards += card.IsGuard;
    for (auto& card : now.AllyInplayCards) {
        attackers += card.IsAttackable(EmptyPlayPtn);
        ignoresGuard = ignoresGuard || card.IsIgnoreGuard;
    }
    // A quick way out before the costly search. With 2 guards and 2 attackers it stops here, since
    // each attacker is counted against one guard. With 3 attackers, or with one that ignores
    // guards, it searches.
    if (!mayWinAtTurnEnd && guards >= attackers && !ignoresGuard) return {};
    // The search is kept in a member, because UseHighSimu later hands it to its own search.
    SimulationResultWithEmptyPlayPtn = MakeBestInPlayMoveAI(ai);
    SimulationResultWithEmptyPlayPtn->Simulate(*field, true, {}, nullptr);
    // If time ran out, the unfinished result is replaced by that of the simulator for this case,
    // which runs on the same field.
    if (ai.IsTimeUp()) {
        SimulationResultWithEmptyPlayPtn = MakeTimeOverAttackSimulator(ai);
        SimulationResultWithEmptyPlayPtn->Simulate(*field, true, {}, nullptr);
    }
    auto const& search = *SimulationResultWithEmptyPlayPtn;
    // A high value isn't enough here: the final field of the plan must be a win.
    if (!search.FirstAction || !(*search.Result.BestResultField)->IsSuccess()) return {};
    IsWinning = true;
    auto const& first = *search.FirstAction;
    if (first.ActionType == AIOperationType::EVOLVE && !first.Actor->IsEvolution)
        return WithPlan(Evolve(*first.Actor), search);
    if (first.IsAttack() && first.AttackTarget) return WithPlan(Attack(first), search);
    return {};
}

// Attacks of followers whose tags say that they attack before the hand is played.
AIAnswer EnemyAI::Mind::TurnStartAttack() {
    // Without a planned play there is nothing to wait for, so the limit falls to 0 and any
    // priority from 0 up is enough. With a plan, a limit that has reached the default ends this
    // step.
    if (BestPlayPtn().Empty())
        TurnStartAttackLimit = 0;
    else if (TurnStartAttackLimit >= DEFAULT_TURN_START_ATTACK_LIMIT)
        return {};
    for (auto& card : AICardList((*field)->AllyInplayCards)) {
        float priority = 0;
        // The order matters: IsTurnStartAttack fills in `priority`, which the last comparison then
        // reads.
        if (!card.IsAttackable(EmptyPlayPtn) || !IsTurnStartAttack(card, BestPlayPtn(), priority) ||
            priority < TurnStartAttackLimit)
            continue;
        auto const planned = FieldForPlan();
        auto search = MakeBestInPlayMoveAI(ai);
        if (!ai.IsTimeUp()) search->Simulate(planned, false, {}, nullptr);
        // This is asked again after the search, so it covers both time that was up before and time
        // that ran out during it.
        if (ai.IsTimeUp()) {
            search = MakeTimeOverAttackSimulator(ai);
            search->Simulate(planned, false, {}, nullptr);
        }
        if (!search->Result.BestResultField || search->Result.MaxFieldValue < 0 || card.IsIgnoreGuard) continue;
        // The card may go ahead of its place in the plan, but not past an attack on a guard. In "A
        // on a follower, B on the leader", B attacks at once. If A's target is a guard, the loop
        // stops there and B has to wait.
        for (auto const& action : search->Result.ActionSequence) {
            if (!action.IsAttack() || !action.AttackTarget) continue;
            if (action.Actor->IsSameCard(card)) return WithPlan(Attack(action), *search);
            if (action.AttackTarget->IsGuard) break;
        }
    }
    return {};
}

// A tag may ask to wait with the hand, but to consider the next card in this search.
SimulationAdditionalActionInfoSet EnemyAI::Mind::ActionsBesideAttacks() const {
    SimulationAdditionalActionInfoSet set;
    auto* const record = set.PlayPtnRecord = ai.BestPlayPtnRecord;
    bool const isNextPlayAsked = std::ranges::any_of(ai.PlaySkipInfo, [](auto const& skip) {
        return skip->TagType == AIPlayTagType::PlaySkipWithAction && skip->Action == AIScriptTokenArgType::NEXT_PLAY;
    });
    if (isNextPlayAsked && record && !record->PlayedCardList.empty()) {
        auto& next = *record->PlayedCardList.front().Card;
        // The action holds the real actor from the record next to the card in hand, as the front
        // card may be played as something else.
        set.ExtraActionBaseList.push_back(
            AIVirtualActionInfo::Of(AIOperationType::PLAY, record->FindRealActor(next), &next));
    }
    return set;
}
// Searches leave out evolutions that need targets. This tries them one by one, and returns the best one or null.
AIVirtualCard* EnemyAI::Mind::BestEvolutionWithTargets(SimulationResult& best) {
    AIVirtualCard* evolver = nullptr;
    for (auto& card : AICardList((*field)->AllyInplayCards)) {
        if (!card.IsAbleEvolution()) continue;
        AISituationInfo evolve(AIVirtualActionInfo::Of(AIOperationType::EVOLVE, card));
        SimulationResult result;
        // Evolutions without a selection are skipped, since the main search covers them.
        if (CreateAIVirtualSelectInfo(card, **field, evolve).empty() ||
            !SimulateTargetSelect(ai, *field, card, ai.BestPlayPtnRecord, result) || !result.BestResultField)
            continue;
        auto* const used = (*result.BestResultField)->EvoUsedCard.Get();
        // The result counts only if this very card evolved in it. The comparison is strict, so of
        // two equal results the earlier card's stays.
        if (used && used->IsSameCard(card) && result.MaxFieldValue > best.MaxFieldValue)
            best = std::move(result), evolver = &card;
    }
    return evolver;
}
// The main search for attacks and evolutions.
AIAnswer EnemyAI::Mind::UseHighSimu() {
    auto const set = ActionsBesideAttacks();
    // If HasPlaySkipInfo is set and the list is empty, nothing permits an evolution, because
    // any_of is false for an empty list. Without the flag it is permitted.
    bool const isEvolutionPermitted = !ai.HasPlaySkipInfo || std::ranges::any_of(ai.PlaySkipInfo, [](auto const& skip) {
        return skip->IsEvolutionPermittedTag();
    });
    bool const doesUseEvo = ai.IsEvoPermissionOnSimu && isEvolutionPermitted && !IsBreakBeforePlay;
    SimulationResult withTargets;
    auto* const evolverWithTargets = doesUseEvo ? BestEvolutionWithTargets(withTargets) : nullptr;
    auto const planned = FieldForPlan();
    auto const search = LaunchSimulation(ai, planned, doesUseEvo, {}, &set, SimulationResultWithEmptyPlayPtn);
    auto const& best = search->Result.BestResultField;
    // In this mode a plan is followed only if its final field has IsBreakBeforePlayKilled set.
    // Otherwise the AI makes no move here.
    if (IsBreakBeforePlay && best && !(*best)->IsBreakBeforePlayKilled) return {};
    // On a tie the evolution with targets wins. An empty action sequence means that the evolution
    // is the whole plan. Otherwise the first action is carried over to the current field, because
    // its cards belong to the searched copy.
    if (evolverWithTargets && search->Result.MaxFieldValue <= withTargets.MaxFieldValue) {
        search->Result = std::move(withTargets);
        search->FirstAction = search->Result.ActionSequence.empty()
                                  ? AIVirtualActionInfo::Of(AIOperationType::EVOLVE, *evolverWithTargets)
                                  : OnCopy(search->Result.ActionSequence.front(), **field);
    }
    // `best` is a reference into the search's result, so after the exchange above it already shows
    // the field of the evolution with targets.
    auto* const evolved = best ? (*best)->EvoUsedCard.Get() : nullptr;
    // Unlike the check before the search, this one lets an empty list pass. Otherwise one entry
    // must accept the evolved card, which is null if the plan has no evolution.
    bool const isPermitted = ai.PlaySkipInfo.empty() || std::ranges::any_of(ai.PlaySkipInfo, [&](auto const& skip) {
                                 return skip->IsEvoCardLegal(evolved);
                             });
    return search->FirstAction && isPermitted ? FirstMoveOf(*search, evolved) : AIAnswer();
}
// `evolved` is the card that evolves in the search's plan.
AIAnswer EnemyAI::Mind::FirstMoveOf(const IBattleSimulationAI& search, const AIVirtualCard* evolved) {
    auto const& first = *search.FirstAction;
    switch (first.ActionType) {
        case AIOperationType::EVOLVE:
            ai.CurrentBattleBeforeSimEvoEvolCount = ai.ALLY->CurrentEpCount;
            if (evolved) CurrentBattleSimEvoCard = evolved->Name();
            // Targets that the search has chosen are kept. If it has none, Evolve chooses them
            // now.
            return WithPlan(first.PlannedTargets && first.PlannedTargets->IsAnyTargetExists() ? ToOperation(first)
                                                                                              : Evolve(*first.Actor),
                            search);
        case AIOperationType::ATTACK:
            return first.AttackTarget ? AIAnswer(WithPlan(Attack(first), search)) : AIAnswer();
        case AIOperationType::PLAY:
            // WithTargets gets the card in hand, not the actor, because it looks up the real actor
            // itself.
            return WithPlan(WithTargets(AIOperationType::PLAY, *first.OriginalCard), search);
        default:
            return {};
    }
}

// Makes one last attack if it improves the board.
AIAnswer EnemyAI::Mind::TurnEndAttack() {
    auto const planned = FieldForPlan();
    AIFieldState copy(planned);
    auto const valueAfter = [&] {
        OnAfterExecuteAttackCommon(*copy, false);
        return copy->EvaluateField();
    };
    // Doing nothing sets the mark to beat. Only a strictly higher value replaces it, so an attack
    // that merely keeps the board's value isn't made.
    float most = valueAfter();
    AIAnswer best;
    AICardList targets{planned->EnemyClass.Get()};
    for (auto& card : planned->EnemyInplayCards)
        if (card.IsUnit) targets.Add(card);
    for (auto& attacker : planned->AllyInplayCards)
        for (auto& target : targets) {
            if (!attacker.IsUnit || !IsAttackPossible(*planned, attacker, target)) continue;
            // Each pair starts from the planned field again, because both the attack and the
            // evaluation change the copy.
            copy.Assign(planned);
            auto const action = AIVirtualActionInfo::AttackOn(attacker, target);
            // The pair was picked on `planned`, so the action is moved to the copy's own cards
            // before it runs.
            AISituationInfo situation(OnCopy(action, *copy));
            battle::ai::Attack(situation, *copy);
            if (float const value = valueAfter(); value > most) {
                most = value;
                best = Attack(action);
                best->Value = value;
                best->Plan = Describe({&action, 1});
            }
        }
    return best;
}
}  // namespace battle::ai
