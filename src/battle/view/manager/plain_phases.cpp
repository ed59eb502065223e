// The plain form of the result. Its own takes the place of this.
#include "battle/view/manager/phases.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/table/battle_control.h"
#include "battle/view/table/s_battle_load.h"
#include "framework/util/system_text.h"
#include "game/ui/ui_manager.h"

namespace battle {
static std::string ShownText(std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); }

// Who has won, and the way home.
void ResultPhase::StartUI() {
    auto* ui = quivel::UIManager::GetInstance();
    auto const goHome = [loader = _battleMgr.Loader] {
        if (loader && loader->BattleControl) loader->BattleControl->BattleEnd(quivel::ViewScene::MyPage);
    };
    auto* dialog = ui ? ui->OpenDialog({.title = ShownText("Common_0021"),
                                        .text = ShownText(_winnerIsPlayer ? "Battle_Result_Win" : "Battle_Result_Lose"),
                                        .layout = quivel::DialogButtonLayout::OkBtn,
                                        .onClose = goHome})
                      : nullptr;
    if (!dialog) goHome();
}
}  // namespace battle
