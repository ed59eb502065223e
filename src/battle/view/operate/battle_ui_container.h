// The root of the interface above the table. It decides when the menu can be opened, shows the forecast of the turn's
// end while its button is held, and handles the back key.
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

    // ---- the menu's button
    void EnableMenu();  // does nothing while a card of the player is being played, or after ForceDisableMenu
    // In replays, watched and restored battles it does nothing, unless isForceDisable is set.
    void DisableMenu(bool isForceDisable = false);
    void ForceDisableMenu();  // until ForceEnableMenu is called
    void ForceEnableMenu();
    void RequestEnableMenuWhenTouchable() { _enableMenuRequest = true; }
    bool IsEnableMenu() const;

    // Counters and buttons fade while this object exists and is shown, so that an interrupted effect can't hide them for
    // good. None: they return now.
    void HideBehind(engine::GameObject* great) { great_ = great; }

    void AddAndroidBackKeyEvent();
    void RemoveAndroidBackKeyEvent();
    bool AndroidBackKeyEvent();  // true: the battle has handled the key

    engine::Ref<BattleButtonControl> ButtonControl;
    engine::Ref<engine::Button> BattleMenuBtn;
    engine::Ref<battle::TurnEndButtonUI> TurnEndBtn;
    engine::Ref<engine::GameObject> Battery;  // none: the battery isn't shown
    bool PlayerCardPlaying = false;
    std::function<void(bool)> ShowPrediction;
    std::function<void()> OnSubmit;  // if set, the button that ends the turn calls this instead

private:
    void TryEnableMenu();
    void EndPrediction();
    void FadeSigns();
    void FadeHandsAndPiles() const;
    ShownBattle* battle_ = nullptr;
    engine::Ref<engine::GameObject> great_;
    float signs_ = 1;                           // how visible counters and buttons are, without the shade of a fight
    float shownSigns_ = 1;                      // and with it
    std::optional<double> _predictionWaitTime;  // when the player began to press the button that ends the turn
    bool _enableMenuRequest = false, _forceDisableMenu = false;
    std::shared_ptr<engine::Event<bool()>::Token> backKey_;  // shared, because prefabs are copied
};
}  // namespace battle
