#include "battle/view/watch/watched_battle.h"

#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/table/battle_control.h"
#include "battle/view/table/s_battle_load.h"
#include "battle/view/touch/touch_control.h"

namespace battle {
namespace {
struct WatchTouchControl final : TouchControl {
    using TouchControl::TouchControl;
    bool IsFeasibleAttack() const override { return false; }
    bool IsFeasiblePlayCard() const override { return false; }
    bool IsFeasibleEmote() const override { return false; }
    bool IsFeasibleEvol() const override { return false; }
    TouchProcessorRef CreateEmotionTouchProcessor() override { return nullptr; }
    TouchProcessorRef CreateAttackTargetProcessor(BattleCardBase&) override { return nullptr; }
};
}  // namespace
std::unique_ptr<TouchControl> MakeWatchTouchControl(ShownBattle& battle) {
    return std::make_unique<WatchTouchControl>(battle);
}

void LeaveWatchedBattle(ShownBattle& battle) {
    if (battle.IsDisposed() || !battle.Loader || !battle.Loader->BattleControl) return;
    if (battle.BattleUIContainer) battle.BattleUIContainer->RemoveAndroidBackKeyEvent();
    auto const back = battle.SetUp().Back;
    battle.Loader->BattleControl->BattleEnd(back ? back->Scene : quivel::ViewScene::MyPage, {}, {},
                                            [back](quivel::ChangeViewSceneParam& change) {
                                                if (!back) return;
                                                auto how = back->How;  // taking the battle apart must come first
                                                how.OnBeforeChange = std::move(change.OnBeforeChange);
                                                how.OnChange = std::move(change.OnChange);
                                                change = std::move(how);
                                            });
}
}  // namespace battle
