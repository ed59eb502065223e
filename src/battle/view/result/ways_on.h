// The row of buttons below a result. Kinds of battle with other buttons derive from it.
#pragma once
#include "battle/view/result/battle_result_ui_controller.h"
#include "game/ui/view_scene.h"

namespace battle {
struct RowOfButtons : INextSceneSelector {
    RowOfButtons(BattleResultUIController& result, quivel::ViewScene home) : result_(result), home_(home) {}
    void Show() override;  // slides them in from below
    bool AndroidBackKeyEvent() override;

protected:
    void MoveHome() { MoveTo(home_, quivel::SeType::SYS_BTN_CANCEL_TRANS); }
    void MoveTo(quivel::ViewScene, quivel::SeType);
    void ShowHome();  // also shows missions, and the report button if both devices have reported different results
    void ShowMissions();
    void Ask(const ResultActions::Action&);  // ignored while another action is running
    BattleResultUIController& result_;

private:
    quivel::ViewScene home_;
    std::shared_ptr<bool> isAsking_ = std::make_shared<bool>(false);
};
void EndBattle(quivel::ViewScene);  // ends the running battle and opens this screen

template <class T>
std::unique_ptr<INextSceneSelector> MakeWaysOn(BattleResultUIController& result) {
    return std::make_unique<T>(result);
}
}  // namespace battle
