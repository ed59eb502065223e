#include "battle/ai/effects/effects.h"

namespace battle::ai {
float GetAllyPlayBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return 0; }
float GetEnemyPlayBonus(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return 0; }
float GetOtherBattleBonus(AIVirtualCard&, const PlayPtn&) { return 0; }
float GetOtherBattleBonusRate(AIVirtualCard&, const PlayPtn&, bool, AISituationInfo*) { return 1; }
float GetAllOtherEvoBonus(AISituationInfo&, const PlayPtn&) { return 0; }
float GetOtherBreakBonus(AIVirtualCard&, const PlayPtn&, bool) { return 0; }
float GetOtherBanishBonus(AIVirtualCard&, const PlayPtn&, bool) { return 0; }
float GetOtherLeaveBonus(AIVirtualCard&, const PlayPtn&, bool) { return 0; }
int GetOtherPlayoutDamageBonus(AIVirtualCard&, const PlayPtn&) { return 0; }
float GetAllPlayPtnBonus(AIVirtualField&, const PlayPtn&) { return 0; }
int GetAllPlayPlusCount(AIVirtualField&, const PlayPtn&) { return 0; }
int GetTotalRecoverPp(AIVirtualCard&, const PlayPtn&, AISituationInfo*) { return 0; }
float GetAllMoveFirstBonus(AIVirtualField&, const AIVirtualActionInfo&) { return 0; }
}  // namespace battle::ai
