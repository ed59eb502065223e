#include "battle/rules.h"

namespace battle {
Vfx StartTurnControl(BattlePlayerBase&) { NotBuilt("StartTurnControl"); }
Vfx TurnEvolveControl(BattlePlayerBase&) { NotBuilt("TurnEvolveControl"); }
Vfx TurnStart(BattlePlayerBase&) { NotBuilt("TurnStart"); }
Vfx TurnEnd(BattlePlayerBase&) { NotBuilt("TurnEnd"); }
void DecreasesExtraTurnCount(BattlePlayerBase&) { NotBuilt("DecreasesExtraTurnCount"); }
Vfx AddPpTotal(BattlePlayerBase&, int, bool, SkillProcessor*, BattleCardBase*, bool) { NotBuilt("AddPpTotal"); }
Vfx SetPpTotal(BattlePlayerBase&, int, bool, SkillProcessor*) { NotBuilt("SetPpTotal"); }
Vfx UsePp(BattlePlayerBase&, int) { NotBuilt("UsePp"); }
bool UseEpCount(BattlePlayerBase&, int) { NotBuilt("UseEpCount"); }
void EvolveProcess(BattlePlayerBase&, BattleCardBase&, bool) { NotBuilt("EvolveProcess"); }
Vfx UpdateHandCardsCost(BattlePlayerBase&) { NotBuilt("UpdateHandCardsCost"); }
void UpdateHandCardsPlayability(BattlePlayerBase&) { NotBuilt("UpdateHandCardsPlayability"); }
void AddCurrentTrunPlayCount(BattlePlayerBase&, int) { NotBuilt("AddCurrentTrunPlayCount"); }
void AddCurrentEvolvePlayCount(BattlePlayerBase&, int) { NotBuilt("AddCurrentEvolvePlayCount"); }
void BeforePlayCard(BattlePlayerBase&, BattleCardBase&) { NotBuilt("BeforePlayCard"); }
}  // namespace battle
