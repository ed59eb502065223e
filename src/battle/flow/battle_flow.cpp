#include "battle/rules.h"

namespace battle {
void SetupInitialGameState(Battle&, const SideSetup&, const SideSetup&, bool, bool, int, int) {
    NotBuilt("SetupInitialGameState");
}
void SetupInitialGameState(Battle&, const SideState&, const SideState&, bool, bool, int) {
    NotBuilt("SetupInitialGameState");
}
Vfx DealFirstHands(Battle&, int) { NotBuilt("DealFirstHands"); }
Vfx StartBattle(Battle&) { NotBuilt("StartBattle"); }
Vfx EndTurn(Battle&) { NotBuilt("EndTurn"); }
Vfx TurnEnd(Battle&, bool) { NotBuilt("TurnEnd"); }
Vfx ControlTurnStart(Battle&, BattlePlayerBase&) { NotBuilt("ControlTurnStart"); }
Vfx DeadClass(Battle&, bool, FINISH_TYPE) { NotBuilt("DeadClass"); }
bool IsBothClassDead(const Battle&) { NotBuilt("IsBothClassDead"); }
}  // namespace battle
