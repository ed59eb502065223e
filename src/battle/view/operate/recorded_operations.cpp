#include "battle/view/operate/recorded_operations.h"

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/util/system_text.h"
#include "game/ui/ui_host.h"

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
bool AutoTestBattleMgr::Operate(ShownBattle& battle, Operation operation) {
    auto& rules = battle.GetBattle();
    if (operation.Type == OperationType::TURNEND) operation = EndOfTurn(rules.BattlePlayer->IsSelfTurn);
    // Records may name more than the card asks for: targets of later reactions stand at the end.
    auto const named = operation.Selected;
    while (!IsLegal(rules, operation) && !operation.Selected.empty()) operation.Selected.pop_back();
    if (operation.Selected.empty() && !IsLegal(rules, operation)) operation.Selected = named;
    if (auto shown = battle.OperateMgr->Perform(operation)) {
        battle.VfxMgr->RegisterSequentialVfx(std::move(*shown));
        return true;
    }
    engine::LogError("A recorded operation is impossible: " + operation.ToString());
    auto* ui = quivel::UiHost::Find();
    if (ui && !ui->Dialogs().isOpenDialog()) {
        auto const text = [](std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); };
        ui->OpenDialog({.title = text("Common_0021"), .text = text("Battle_RecoveryFailed")});
    }
    return false;
}
}  // namespace battle
