/*
 * Plays the start or the end of a turn on a simulated field, in place. A situation with another
 * action type is only logged and leaves the field as it was. Otherwise the tags of living cards
 * come first. Then the situation's skill processes and the field's TagPreprocessContainer run, in
 * opposite orders at start and end.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"

namespace battle::ai {
void TurnStart(AISituationInfo& situation, AIVirtualField& field) {
    if (situation.ActionType != AIOperationType::TURNSTART) {
        LogError("AIVirtualTurnStartSimulator:TurnStart() error!! situation is not [TURNSTART] ActionType!!!!!");
        return;
    }
    bool const isAlly = situation.Actor->IsAlly;
    field.ReverseAllCardIsSelfTurn();
    int& total = isAlly ? field.AllyPpTotal : field.EnemyPpTotal;
    // The total rises before any tag is looked at, so the tags already meet the new value. At
    // MAX_PP it stays as it is.
    total = std::min(total + 1, BattlePlayerBase::MAX_PP);
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::WhenChangeInplay))
        if (!holder.IsDead) ChangeInplayTagsAtTurnStart(holder, situation);
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::TurnStart))
        if (!holder.IsDead)
            RegisterTurnStartTags(
                holder, situation,
                holder.IsAlly == isAlly ? AIScriptTokenArgType::ALLY : AIScriptTokenArgType::OPPONENT);
    field.TagPreprocessContainer.SimulateAllTurnStartInfo(isAlly, situation);
    situation.ExecuteAllSkillProcess();
}

void TurnEnd(AISituationInfo& situation, AIVirtualField& field) {
    if (situation.ActionType != AIOperationType::TURNEND) {
        LogError("AIVirtualTurnEndSimulator:TurnEnd() error!! situation is not [TURNEND] ActionType!!!!!");
        return;
    }
    // The cards are collected first, because their effects may change the field's lists. Death is
    // checked again in the second loop, since one card's effect may kill a later one.
    AICardList concerned;
    for (auto& card : field.CardListSet.BothClassAndInplayCards)
        if (!card.IsDead && !card.Tags.IsEmpty()) concerned.Add(card);
    for (auto& card : concerned)
        if (!card.IsDead) card.CallOnAfterBattleSimulation(situation);
    situation.ExecuteAllSkillProcess();
    field.TagPreprocessContainer.SimulateAllTurnEndInfo(situation.Actor->IsAlly, situation);
}
}  // namespace battle::ai
