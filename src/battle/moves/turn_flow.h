// A side's turn, its play points and its evolution points.
#pragma once
#include "battle/model/side/battle_player_base.h"
#include "battle/model/vfx.h"

namespace battle {
Vfx StartTurnControl(BattlePlayerBase&);  // counts the turn and starts it
Vfx TurnEvolveControl(BattlePlayerBase&);
Vfx TurnStart(BattlePlayerBase&);
Vfx TurnEnd(BattlePlayerBase&);
void DecreasesExtraTurnCount(BattlePlayerBase&);

Vfx AddPpTotal(BattlePlayerBase&, int count, bool isUpdatePp, SkillProcessor*, BattleCardBase* ownerCard = nullptr,
               bool bySkill = false);
Vfx SetPpTotal(BattlePlayerBase&, int pp, bool isUpdatePp, SkillProcessor*);
Vfx UsePp(BattlePlayerBase&, int pp);
bool UseEpCount(BattlePlayerBase&, int count);
void EvolveProcess(BattlePlayerBase&, BattleCardBase&, bool isSkill);  // pays for an evolution
Vfx UpdateHandCardsCost(BattlePlayerBase&);
void UpdateHandCardsPlayability(BattlePlayerBase&);
void AddCurrentTrunPlayCount(BattlePlayerBase&, int count);
void AddCurrentEvolvePlayCount(BattlePlayerBase&, int count);
void BeforePlayCard(BattlePlayerBase&, BattleCardBase&);  // the histories of a play
}  // namespace battle
