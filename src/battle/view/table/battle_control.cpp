/*
 * Leads a battle from the end of loading to its opening, and later takes it apart. Init queues the
 * loading of the opponent's objects as an effect, and a routine waits for it before the opening
 * starts. Every way out calls DisposeBattleGameObj first and DeleteBattle second. Except in
 * BattleRelease, time passes between the two, so that objects that are going away can still reach
 * the battle.
 */
#include "battle/view/table/battle_control.h"

#include "battle/view/manager/shown_battle.h"
#include "battle/view/table/s_battle_load.h"
#include "engine/tween/tween.h"
#include "framework/util/local_log.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/ui/ui_manager.h"

namespace battle {
using quivel::GameMgr;
using quivel::UIManager;

void BattleControl::Init() {
    GameMgr::GetIns()->GetInputMgr().SetLayerMask(quivel::InputMgr::LAYER_TYPE::GAME);
    quivel::LocalLog::AccumulateLastTraceLog("StartBattleCoroutine ");
    auto& battle = *ShownBattle::GetIns();
    // Shared by the effect's callback and the waiting routine, since either may outlive the other.
    auto const isLoaded = std::make_shared<bool>(false);
    battle.VfxMgr->RegisterSequentialVfx(
        battle.Loader->NetworkBattleStartToLoadOpponentObjects([isLoaded] { *isLoaded = true; }));
    StartRoutine(WaitLoadOpponentObjectToBattleStart(isLoaded));
}
engine::Routine BattleControl::WaitLoadOpponentObjectToBattleStart(std::shared_ptr<bool> isLoaded) {
    // An effect that fails is dropped and never sets isLoaded, so an empty queue ends the wait, too.
    auto const isOver = engine::Until([isLoaded] {
        // Looked up at each test, because the battle may be deleted during the wait and a kept
        // pointer would dangle.
        auto const* battle = ShownBattle::GetIns();
        return *isLoaded || !battle || battle->VfxMgr->IsEnd();
    });
    co_await isOver;
    auto* battle = ShownBattle::GetIns();
    if (!battle || battle->IsDisposed()) co_return;
    // Must come before StartOpening, which shows the opponent.
    battle->DelayLoadCompleteOpponentResources();
    quivel::LocalLog::AccumulateLastTraceLog("DecideFirstUser End ");
    battle->StartOpening(FirstAttack);
}

static void DeleteBattle() {
    auto& game = *GameMgr::GetIns();
    game.DestroyBattleManagements();
    // Undoes the restriction to the GAME layer that Init has set.
    game.GetInputMgr().InitLayerMask();
}
void BattleControl::BattleEnd(quivel::ViewScene MoveTo, std::function<void()> callback, std::any sceneParam,
                              const Customize& paramCustomize) {
    auto* ui = UIManager::GetInstance();
    // The order matters: without a UIManager the flag stays unset, so a later call can still end
    // the battle.
    if (!ui || std::exchange(isEnding_, true)) return;
    quivel::ChangeViewSceneParam change;
    change.OnBeforeChange = [] {
        if (auto* battle = ShownBattle::GetIns()) battle->DisposeBattleGameObj();
    };
    change.OnChange = [callback = std::move(callback)] {
        // The battle is gone when the callback runs, so the callback can't use it.
        DeleteBattle();
        if (callback) callback();
    };
    // Runs after both hooks are set and may replace them. A caller that replaces OnChange takes
    // over deleting the battle.
    if (paramCustomize) paramCustomize(change);
    ShownBattle::Effects().ClearLastCacheEffect();
    ui->ChangeViewScene(MoveTo, std::move(change), std::move(sceneParam));
}
engine::Routine BattleControl::BattleEnd(std::function<void()> callback) {
    if (auto* battle = ShownBattle::GetIns()) battle->DisposeBattleGameObj();
    co_await engine::NextFrame();  // the battle's objects are deleted at the end of this frame and may still use it
    // Disposes the same battle a second time before deleting it, so DisposeBattleGameObj has to
    // bear repeated calls.
    BattleRelease();
    if (callback) callback();
}
static engine::Routine DeleteNextFrame() {
    co_await engine::NextFrame();  // the battle's objects are deleted at the end of this frame and may still use it
    auto const* battle = ShownBattle::GetIns();  // the next one may have begun meanwhile
    // A battle that isn't disposed is a new one and must stay.
    if (battle && battle->IsDisposed()) DeleteBattle();
}
void BattleControl::EndWithScreen() {
    auto* battle = ShownBattle::GetIns();
    auto* ui = UIManager::GetInstance();
    // After a normal BattleEnd the battle may be deleted already, and nothing is left to do.
    if (!battle || !ui) return;
    battle->DisposeBattleGameObj();
    ui->LoadingViews().CloseInSceneBattle();
    // Runs on the UIManager, because the closing screen can't be relied on to live until the next
    // frame.
    ui->StartRoutine(DeleteNextFrame());
}
void BattleControl::BattleRelease() {
    if (auto* battle = ShownBattle::GetIns()) battle->DisposeBattleGameObj();
    DeleteBattle();
    ShownBattle::Effects().ClearLastCacheEffect();
    // Only this way out stops the tweens; BattleEnd with a view leaves them running.
    engine::tween::StopAll();
}
}  // namespace battle
