// The row of buttons below a result. Kinds with other ways on derive from it.
#pragma once
#include "battle/view/result/battle_result_ui_controller.h"
#include "game/ui/view_scene.h"

namespace battle {
struct RowOfButtons : INextSceneSelector {
    RowOfButtons(BattleResultUIController& result, quivel::ViewScene home) : result_(result), home_(home) {}
    void Show() override;  // from below
    bool AndroidBackKeyEvent() override;

protected:
    void MoveHome() { MoveTo(home_, quivel::SeType::SYS_BTN_CANCEL_TRANS); }
    void MoveTo(quivel::ViewScene, quivel::SeType);
    void ShowHome();  // and the missions; where both sides have told the end differently, a way to report it
    void ShowMissions();
    void Ask(const ResultActions::Action&);  // one at a time
    BattleResultUIController& result_;

private:
    quivel::ViewScene home_;
    std::shared_ptr<bool> isAsking_ = std::make_shared<bool>(false);
};
void EndBattle(quivel::ViewScene);  // the one that runs

template <class T>
std::unique_ptr<INextSceneSelector> MakeWaysOn(BattleResultUIController& result) {
    return std::make_unique<T>(result);
}
}  // namespace battle
