#include "battle/view/operate/recorded_operations.h"

#include "battle/rule_types.h"
#include "engine/core/log.h"
#include "engine/data/json.h"

namespace battle {
std::vector<int> AutoTestBattleMgr::CreateDeckIds(const engine::Json& player) {
    std::vector<int> ids;
    if (auto const* deck = player.Find("deck"))
        for (auto const& card : deck->Items()) ids.push_back(card.Get("id", 0));
    return ids;
}
std::vector<Operation> AutoTestBattleMgr::CreateOperationCommands(const engine::Json& actions) {
    std::vector<Operation> operations;
    for (auto const& action : actions.Items())
        if (auto operation = Operation::FromJson(action))
            operations.push_back(std::move(*operation));
        else if (auto const ope = action["ope"].ToText(); ope != "change_ai")
            engine::LogError("Auto test \"" + ope + "\" is not supported.");
    return operations;
}
bool AutoTestBattleMgr::Operate(Battle& battle, Operation operation) {
    if (operation.Type == OperationType::TURNEND) operation = EndOfTurn(battle.BattlePlayer->IsSelfTurn);
    // Records may list more targets than the card asks for: those of later reactions come last.
    auto const named = operation.Selected;
    while (!IsLegal(battle, operation) && !operation.Selected.empty()) operation.Selected.pop_back();
    if (operation.Selected.empty() && !IsLegal(battle, operation)) operation.Selected = named;
    if (RunOperation(battle, operation)) return true;
    engine::LogError("A recorded operation is impossible: " + operation.ToString(&battle));
    return false;
}
}  // namespace battle
