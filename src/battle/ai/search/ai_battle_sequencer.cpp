/*
 * Plays a prepared list of actions through on a virtual field and can carry the turn on to the
 * opponent's next turn start. ExecSimulation repeatedly takes the first unused action,
 * ExecuteVirtualAction carries it out, and FindAttackTarget picks whom an attack hits, passing
 * over wasteful ones. The outcome is written back into the actions, from which GetFirstActionInfo
 * picks one that still fits a given field. OnAfterExecuteAttackCommon handles the remaining plays,
 * fresh attackers and the turn change.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/search/ai_simulation.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
// ---- the targets of attacks in a fixed sequence
// Is this attack a waste, because the target will die anyway, or would it destroy the AI's other attackers?
static bool IsSkipAttack(AIVirtualField& field, AISituationInfo& attack, AIVirtualCard& nextTarget,
                         const AIVirtualActionInfo* evolution, bool isHandRemovalValid) {
    auto& target = *attack.AttackTarget;
    auto const& playPtn = field.BestPlayPtn;
    // A guard is exempt from the tests up to and including the next-target check; only the two in
    // the final return can skip an attack on it.
    if (!target.IsGuard && WillDieBySkillPrediction(target, playPtn, attack, isHandRemovalValid)) return true;
    // This evolution is still pending, so a target that its tags will destroy needs no attack now.
    if (evolution && !target.IsGuard && !target.IsIndependent && !target.IsIndestructible) {
        AISituationInfo evolve(*evolution);
        if (field.CheckDestroyByEvoTags(evolve, target)) return true;
    }
    if (!target.IsGuard && !target.IsIndependent) {  // would attacking the next target destroy this one, too?
        // The check reads the target from attack, so it is swapped for the moment and must be put
        // back before returning; the caller and the tests below rely on it.
        attack.AttackTarget = &nextTarget;
        bool const isBroken = WillTargetDestroyByAttackTags(attack, field, playPtn, target);
        attack.AttackTarget = &target;
        if (isBroken) return true;
    }
    return WillTargetDestroyByAttackTags(attack, field, playPtn, target) ||
           WillAnyOtherAttackerDestroyed(attack, field, playPtn);
}
// The order of targets is the order of preference: the first follower that can be attacked without
// waste wins, then the leader, for whom no waste test is made. The choice is left in
// attack.AttackTarget, which is null when the result is false.
static bool FindAttackTarget(AIVirtualField& field, AISituationInfo& attack, const AICardList& targets,
                             const AIVirtualActionInfo* evolution, const SimulationSetting& setting) {
    auto& attacker = *attack.Actor;
    if (attack.IsAttackFollower)
        for (int i = 0; i < targets.Count(); ++i) {
            attack.AttackTarget = &targets[i];
            if (!IsAttackPossible(field, attacker, targets[i])) continue;
            auto& next = i + 1 < targets.Count() ? targets[i + 1] : *field.EnemyClass;
            if (setting.NoSkipAttack || !IsSkipAttack(field, attack, next, evolution, setting.IsHandRemovalValid))
                return true;
        }
    attack.AttackTarget = field.EnemyClass.Get();
    if (IsAttackPossible(field, attacker, *attack.AttackTarget)) return true;
    attack.AttackTarget = nullptr;
    return false;
}

// Returns true for a completed evolution or a successful attack. Other action types also return
// true but nothing is done for them here, and ExecSimulation marks them as used.
bool ExecuteVirtualAction(AIVirtualField& field, AIVirtualActionInfo& action, const AIVirtualActionInfo* evolution,
                          const AICardList& enemyTargets, const SimulationSetting& setting) {
    if (action.IsAlreadyUsed) return false;
    if (action.Actor->IsDead) {
        action.IsAlreadyUsed = true;
        return false;
    }
    AISituationInfo situation(action);
    if (action.ActionType == AIOperationType::EVOLVE) {
        // Marked before the checks, so an evolution that cannot take place is not tried again.
        action.IsAlreadyUsed = true;
        if (action.Actor->IsEvolution || !action.Actor->IsUseEvo) return false;
        ManualEvolve(situation, field);
        field.EvoUsedCard = action.Actor;
        return true;
    }
    if (!action.IsAttack()) return true;
    bool const isFirstHit = !action.AttackTarget;
    bool isUsedUp = true;
    situation.IsAttackSuccessed = situation.IsBreakTarget = false;
    if (FindAttackTarget(field, situation, enemyTargets, evolution, setting)) {
        isUsedUp = false;
        SimulateAttackIfValuable(situation, field, setting.UseLeaderAttackPreCheck, isUsedUp);
        situation.IsBreakTarget = situation.AttackTarget->IsDead;
    }
    // An action not used up is executed again in the next step, so a card with two attacks needs
    // one entry for both.
    action.IsAlreadyUsed = isUsedUp;
    if (isFirstHit) {  // only the first attack is recorded
        action.AttackTarget = situation.AttackTarget;
        action.IsAttackSuccessed = situation.IsAttackSuccessed;
        action.IsBreakTarget = situation.IsBreakTarget;
    }
    return situation.IsAttackSuccessed;
}

// ---- the sequence
static void AddNewAttackers(AIVirtualField& field, AIActions& actions, std::size_t after) {
    for (auto& card : field.AllyInplayCards) {
        if (!card.IsAttackable(field.BestPlayPtn)) continue;
        bool const hasAction = std::any_of(actions.begin(), actions.end(), [&](const AIVirtualActionInfo& action) {
            return action.Actor->CardIndex == card.CardIndex;
        });
        if (hasAction) continue;
        auto attack = AIVirtualActionInfo::AttackLater(card, true);
        attack.IsFollowUp = true;
        // Goes right behind the current action, so the newest entry comes first: with after 1 and
        // new cards A and B, B ends at index 2 and A at 3.
        actions.insert(actions.begin() + std::ptrdiff_t(after) + 1, attack);
    }
}
// Could the enemy's cards in play destroy the AI's leader?
static bool IsToBeKilled(AIVirtualField& field) {
    // Adds just the largest gain from evolving, as for one evolved card: attacks of 7 with gains
    // of 2 and 3 make 10, enough for a leader with 10 life.
    int sum = field.GetInplayAttackSumToLeader(false), gain = 0;
    if (field.AI->OPPONENT->IsEvolve())
        for (auto& card : field.EnemyInplayCards) gain = std::max(gain, card.EvolutionAttack() - card.Attack());
    return sum + gain >= field.AllyClass->Life();
}
static void FollowReplacedCards(AIVirtualField& field, AICardList& enemyTargets) {
    for (auto const& replaced : field.EnemyTokenQueue) {
        int at = 0;
        while (at < enemyTargets.Count() && &enemyTargets[at] != replaced.Card.Get()) ++at;
        if (at == enemyTargets.Count()) continue;
        // Inserting behind the old card keeps its index valid for the removal below. A
        // metamorphosed card thus hands its place to the replacement; otherwise the old card stays
        // and the new one follows it.
        if (replaced.Replacement->IsGuard || IsToBeKilled(field)) enemyTargets.InsertAt(at + 1, *replaced.Replacement);
        if (replaced.Card->IsMetamorphosed) enemyTargets.RemoveAt(at);
    }
}
// The caller finds the results in actions, while enemyTargets is a private copy that follows cards
// replaced on the way. When a leader dies, or the first action fails under
// CheckFirstActionFailure, the closing CallAfterLeaderAttackSimulation is left out.
void ExecSimulation(AIVirtualField& field, AIActions& actions, AICardList enemyTargets,
                    const SimulationSetting& setting) {
    constexpr int MaxSteps = 100;  // some effects allow attacks again and again
    auto const isEvolution = [](const AIVirtualActionInfo& action) {
        return action.ActionType == AIOperationType::EVOLVE;
    };
    std::optional<AIVirtualActionInfo> pending;
    if (auto const first = std::find_if(actions.begin(), actions.end(), isEvolution); first != actions.end())
        pending = *first;
    bool isFirst = true;
    for (int step = 0; step < MaxSteps; ++step) {
        field.EnemyTokenQueue.Clear();
        // The search starts over in each step, so an attacker with hits left goes on before the
        // next action.
        std::size_t at = 0;
        while (at < actions.size() && actions[at].IsAlreadyUsed) ++at;
        if (at == actions.size()) break;
        if (isEvolution(actions[at])) pending = {};
        bool const isDone =
            ExecuteVirtualAction(field, actions[at], pending ? &*pending : nullptr, enemyTargets, setting);
        if (at == 0 && !isDone && setting.CheckFirstActionFailure) return;
        if (isFirst) ApplyMoveFirstBonus(field, actions[at]);
        isFirst = false;
        if (field.EnemyClass->IsDead || field.AllyClass->IsDead) return;
        // Without this, an action of another type would be picked again until MaxSteps runs out.
        if (!actions[at].IsAttack() && !isEvolution(actions[at])) actions[at].IsAlreadyUsed = true;
        // A copy, since AddNewAttackers inserts into actions and may move its elements.
        auto const done = actions[at];
        AddNewAttackers(field, actions, at);
        if (!field.EnemyTokenQueue.Empty()) FollowReplacedCards(field, enemyTargets);
        if (done.IsAttackSuccessed && done.Actor->Tags.HasTag(AIPlayTagType::PuppetAttack) &&
            CountLivingInplay(field, true) < MaxInplayCards) {
            AISituationInfo attack(done);
            ExecutePuppetAttack(attack, field, actions, int(at));
        }
    }
    AISituationInfo after(AIVirtualActionInfo::Of(AIOperationType::UNKNOWN, *field.AllyClass));
    field.CallAfterLeaderAttackSimulation(after);
}

// ---- the rest of the turn
static void AttackToLeaderByNewInplayCards(AIVirtualField& field, int before) {
    int const lengthBefore = field.ActionLength;
    // A copy, as attacks can change the cards in play during the loop. Entries from index before
    // onwards are taken as the new ones.
    AICardList const cards = field.AllyInplayCards;
    for (int i = before; i < cards.Count() && !field.EnemyClass->IsDead; ++i) {
        if (!IsAttackPossible(field, cards[i], *field.EnemyClass)) continue;
        AISituationInfo attack(AIVirtualActionInfo::AttackOn(cards[i], *field.EnemyClass));
        bool isUsedUp = false;
        SimulateAttackIfValuable(attack, field, false, isUsedUp);
        // Leaves just the actions counted since this call: 5 before and 7 at the kill give 2. The
        // loop ends with the leader's death, so this happens at most once.
        if (field.EnemyClass->IsDead) field.ActionLength -= lengthBefore;
    }
}
void ProcessAllyTurnEndToOpponentTurnStart(AIVirtualField& field) {
    AISituationInfo end(AIVirtualActionInfo::Of(AIOperationType::TURNEND, *field.AllyClass));
    TurnEnd(end, field);
    AISituationInfo start(AIVirtualActionInfo::Of(AIOperationType::TURNSTART, *field.EnemyClass));
    TurnStart(start, field);
    field.DrawCard(false, 1, EmptyPlayPtn, &start);
}
void OnAfterExecuteAttackCommon(AIVirtualField& field, bool isAttackToLeaderAgain) {
    // Counted before the remaining plays, so that the cards they add can be told from the old
    // ones.
    int const before = field.AllyInplayCards.Count();
    ExecuteRestPlayPtnAfterAttack(field);
    if (isAttackToLeaderAgain) AttackToLeaderByNewInplayCards(field, before);
    ProcessAllyTurnEndToOpponentTurnStart(field);
}

// The result points into actions and lives no longer than they do; null means that nothing fits.
// An evolution whose card is in play is returned at once, even over a fallback found earlier.
const AIVirtualActionInfo* GetFirstActionInfo(std::span<const AIVirtualActionInfo> actions, AIVirtualField& field,
                                              const PlayPtn& playPtn) {
    auto const isThere = [](const auto& cards, const AIVirtualCard& card) {
        for (auto& other : cards)
            if (other.CardIndex == card.CardIndex) return true;
        return false;
    };
    const AIVirtualActionInfo* fallback = nullptr;
    for (auto const& action : actions) {
        if (action.IsFollowUp || !action.Actor || !isThere(field.InplayCards(action.Actor->IsAlly), *action.Actor))
            continue;
        if (action.ActionType == AIOperationType::EVOLVE) return &action;
        auto* const target = action.AttackTarget;
        if (!action.IsAttack() || !target || !action.IsAttackSuccessed) continue;
        // A target for which IsBreakLast holds is put off: the first such action is returned only
        // when no other one qualifies.
        if (!target->IsLeader && !target->IsGuard && IsBreakLast(*target, playPtn)) {
            if (!fallback) fallback = &action;
            continue;
        }
        if (isThere(
                target->IsAlly ? field.CardListSet.AllyClassAndInplayCards : field.CardListSet.EnemyClassAndInplayCards,
                *target))
            return &action;
    }
    return fallback;
}
}  // namespace battle::ai
