// The result screen takes over; without one the way home is all there is.
#include "battle/view/manager/phases.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/table/battle_control.h"
#include "battle/view/table/s_battle_load.h"

namespace battle {
void ResultPhase::StartUI() {
    if (auto* result = _battleMgr.Scene.BattleResult.Get())
        result->NeedComponent<BattleResultUIController>().StartUI(_winnerIsPlayer);
    else if (_battleMgr.Loader && _battleMgr.Loader->BattleControl)
        _battleMgr.Loader->BattleControl->BattleEnd(quivel::ViewScene::MyPage);
}
}  // namespace battle
