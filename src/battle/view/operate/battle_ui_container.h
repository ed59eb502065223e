// The root of what lies above the table. It decides when the menu can be opened, shows the forecast of the turn's end
// while its button is held, and answers the back key. Bodies: battle_ui_container.cpp.
#pragma once
#include <memory>
#include <optional>

#include "battle/view/operate/battle_button_control.h"
#include "engine/ui/controls.h"

namespace battle {
class ShownBattle;
class TurnEndButtonUI;

class BattleUIContainer : public engine::Component {  // "Prefab/Container/BtlUIContainer"
public:
    static constexpr float LONG_PRESS_TIME = 0.2f;
    void Fields(engine::Binder&) override;
    void SetUp(ShownBattle&);
    void Update() override;
    void OnDestroy() override { RemoveAndroidBackKeyEvent(); }

    // ---- the menu. It stays shut while a card of the player is being played, or somebody has forced it off.
    void EnableMenu();
    void DisableMenu(bool isForceDisable = false);  // not forced: only where he plays himself
    void ForceEnableMenu();
    void ForceDisableMenu();
    void RequestEnableMenuWhenTouchable() { _enableMenuRequest = true; }
    bool IsEnableMenu() const;

    void AddAndroidBackKeyEvent();
    void RemoveAndroidBackKeyEvent();
    bool AndroidBackKeyEvent();  // true: the key was for the battle

    engine::Ref<BattleButtonControl> ButtonControl;
    engine::Ref<engine::Button> BattleMenuBtn;
    engine::Ref<battle::TurnEndButtonUI> TurnEndBtn;
    engine::Ref<engine::GameObject> Battery;  // none: it shows none
    bool PlayerCardPlaying = false;
    std::function<void(bool)> ShowPrediction;
    std::function<void()> OnSubmit;  // while it is set, the turn's end button says yes to something else

private:
    void TryEnableMenu();
    void EndPrediction();
    ShownBattle* battle_ = nullptr;
    std::optional<double> _predictionWaitTime;  // since when the turn's end is pressed
    bool _enableMenuRequest = false, _forceDisableMenu = false;
    std::shared_ptr<engine::Event<bool()>::Token> backKey_;  // shared: an original has none
};
}  // namespace battle
