#include "battle/view/table/battle_control.h"

#include "battle/view/manager/shown_battle.h"
#include "engine/tween/tween.h"
#include "framework/util/local_log.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
using quivel::GameMgr;
using quivel::UIManager;

void BattleControl::Init() {
    GameMgr::GetIns()->GetInputMgr().SetLayerMask(quivel::InputMgr::LAYER_TYPE::GAME);
    quivel::LocalLog::AccumulateLastTraceLog("StartBattleCoroutine ");
    auto& battle = *ShownBattle::GetIns();
    battle.DelayLoadCompleteOpponentResources();
    quivel::LocalLog::AccumulateLastTraceLog("DecideFirstUser End ");
    battle.StartOpening(FirstAttack);
}

static void Forget() {
    auto& game = *GameMgr::GetIns();
    game.GetDataMgr().ResetEnemyData();
    game.DestroyBattleManagements();
    game.GetInputMgr().InitLayerMask();
}
void BattleControl::BattleEnd(quivel::ViewScene MoveTo, std::function<void()> callback, std::any sceneParam) {
    auto* ui = UIManager::GetInstance();
    if (!ui || std::exchange(isEnding_, true)) return;
    quivel::ChangeViewSceneParam change;
    change.OnBeforeChange = [] {
        if (auto* battle = ShownBattle::GetIns()) battle->DisposeBattleGameObj();
    };
    change.OnChange = [callback = std::move(callback)] {
        Forget();
        if (callback) callback();
    };
    ui->ChangeViewScene(MoveTo, std::move(change), std::move(sceneParam));
}
void BattleControl::BattleRelease() {
    if (auto* battle = ShownBattle::GetIns()) battle->DisposeBattleGameObj();
    Forget();
    engine::tween::StopAll();
}
}  // namespace battle
