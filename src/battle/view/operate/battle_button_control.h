// What the buttons of the battle's screen do: end the turn, open the menu, and what that leads to. While the menu or
// one of its dialogs is open no card can be touched; a dialog that closes opens the menu again. Bodies:
// battle_button_control.cpp.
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

class BattleButtonControl : public engine::Component {  // beside BattleUIContainer
public:
    void SetUp(ShownBattle&);
    void OnPressTurnEnd();  // what a finger has begun is broken off first; else the turn ends, perhaps after a question
    void TurnEndConfirm();
    void OnPressMenuBtn();
    void HideBattleMenu(bool isWithoutSE);
    void HideAllMenu(bool isWithoutSE);  // whatever is open for the player
    bool IsRetire = false;               // he has given up: no menu any more
    bool _isBattleMenuOptionsButtonPressable = true;
    bool IsRetireMenuOpen() const { return open_ == Opened::Retire; }
    bool IsSettingMenuOpen() const { return open_ == Opened::Setting; }

private:
    enum class Opened : std::uint8_t { Nothing, Retire, Setting, QuestMission };  // of the menu's dialogs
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
