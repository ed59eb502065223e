// What the buttons of the battle's screen do: end the turn, retire. The menu, its settings and missions, and the words of
// a card's text come behind the same names. Bodies: battle_button_control.cpp.
#pragma once
#include "engine/core/component.h"

namespace battle {
class ShownBattle;

class BattleButtonControl : public engine::Component {  // beside BattleUIContainer
public:
    void SetUp(ShownBattle&);
    void OnPressTurnEnd();   // what a finger has begun is broken off first; else the turn ends, perhaps after a question
    void TurnEndConfirm();
    void OnPressMenuBtn();
    void HideAllMenu(bool isWithoutSE);  // whatever is open for the player
    bool IsRetire = false;               // he has given up: no menu any more

private:
    void Retire();
    ShownBattle* _battleMgr = nullptr;
};
}  // namespace battle
