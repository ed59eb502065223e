// The root of what lies above the table, with its buttons: the turn's end and the menu. Bodies: battle_ui_container.cpp.
#pragma once
#include <memory>

#include "engine/ui/controls.h"

namespace battle {
class ShownBattle;
class TurnEndButtonUI;

class BattleUIContainer : public engine::Component {  // "Prefab/Container/BtlUIContainer"
public:
    void Fields(engine::Binder&) override;
    void SetUp(ShownBattle&);
    void EnableMenu();
    void DisableMenu();
    bool IsEnableMenu() const;
    void AddAndroidBackKeyEvent();
    void RemoveAndroidBackKeyEvent();
    void OnPressTurnEnd();
    void OnPressRetire();

    engine::Ref<engine::Button> BattleMenuBtn;
    engine::Ref<battle::TurnEndButtonUI> TurnEndBtn;
    engine::Ref<engine::GameObject> Battery;  // none: it shows none
    bool PlayerCardPlaying = false;
    std::function<void()> OnSubmit;  // while it is set, the turn's end button says yes to something else

private:
    ShownBattle* battle_ = nullptr;
    std::shared_ptr<engine::Event<bool()>::Token> backKey_;  // shared: an original has none
};
}  // namespace battle
