// What the buttons in a battle do: end the turn, open the menu and its dialogs. No card can be touched while the menu
// or one of its dialogs is open. Closing a dialog opens the menu again.
#pragma once
#include <optional>

#include "battle/show/vfx_mgr.h"
#include "engine/core/component.h"

namespace quivel {
class DialogBase;
}

namespace battle {
class BattleMenuMgr;
class ShownBattle;

class BattleButtonControl : public engine::Component {  // on the same object as BattleUIContainer
public:
    void SetUp(ShownBattle&);
    void OnPressTurnEnd();  // cancels a touch that is in progress; otherwise ends the turn, perhaps after a question
    void TurnEndConfirm();
    void OnPressMenuBtn();
    void HideBattleMenu(bool isWithoutSE);
    void HideAllMenu(bool isWithoutSE);  // the menu and every dialog opened from it
    bool IsRetire = false;               // the player has given up, so the menu stays closed
    bool _isBattleMenuOptionsButtonPressable = true;
    bool IsMenuShown() const { return bool(_battleMenu); }
    bool IsRetireMenuOpen() const { return open_ == Opened::Retire; }
    bool IsSettingMenuOpen() const { return open_ == Opened::Setting; }

private:
    enum class Opened : std::uint8_t { Nothing, Retire, Setting, QuestMission };  // which dialog of the menu is open
    static void FollowSettings();
    void ShowBattleMenu();
    void OnMenuClosed();
    void Retire();
    void Setting();
    void ShowQuestMissionDialog();
    void OpenFromMenu(Opened, quivel::DialogBase*);
    ShownBattle* _battleMgr = nullptr;
    engine::Ref<BattleMenuMgr> _battleMenu;
    engine::Ref<quivel::DialogBase> dialog_;
    std::optional<TouchLock> _canNotTouchCardVfx;
    Opened open_ = Opened::Nothing;
};
}  // namespace battle
