// A side's turn, its play points and its evolution points.
#pragma once
#include "battle/model/side/battle_player_base.h"
#include "battle/model/vfx.h"

namespace battle {
Vfx StartTurnControl(BattlePlayerBase&);  // counts and starts the turn
Vfx TurnEvolveControl(BattlePlayerBase&);
Vfx TurnStart(BattlePlayerBase&);
Vfx TurnEnd(BattlePlayerBase&);
void DecreasesExtraTurnCount(BattlePlayerBase&);

struct PpTotalOptions {
    bool isUpdatePp = false;          // also refills the points
    SkillProcessor* queue = nullptr;  // for skills that react; null: none react
    BattleCardBase* ownerCard = nullptr;
    bool bySkill = false;
};
Vfx AddPpTotal(BattlePlayerBase&, int count, const PpTotalOptions& = {});
Vfx SetPpTotal(BattlePlayerBase&, int pp, const PpTotalOptions& = {});
Vfx UsePp(BattlePlayerBase&, int pp);
bool UseEpCount(BattlePlayerBase&, int count);
void EvolveProcess(BattlePlayerBase&, BattleCardBase&, bool isSkill);  // pays for the evolution
Vfx UpdateHandCardsCost(BattlePlayerBase&);
void UpdateHandCardsPlayability(BattlePlayerBase&);
// Adds the count to the record of the same turn, or adds a new record.
void AddToTurn(Vec<TurnAndIntValue>& records, const TurnAndIntValue& count);
void AddCurrentTrunPlayCount(BattlePlayerBase&, int count);
void AddCurrentEvolvePlayCount(BattlePlayerBase&, int count);
void BeforePlayCard(BattlePlayerBase&, BattleCardBase&);  // updates the histories
}  // namespace battle
