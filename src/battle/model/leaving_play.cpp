/*
 * Each function for cards that leave a zone passes its own name to NotBuilt and does nothing else.
 * No zone, flag or queue is touched, and since the parameters are unnamed, none can be read.
 * Functions that return Vfx or VfxWithLoading have no return statement and depend on NotBuilt not
 * coming back; the void ones need that less, but make the same call.
 */
#include "battle/rules.h"

namespace battle {
Vfx DestroyInPlay(BattleCardBase&, SkillProcessor&) { NotBuilt("DestroyInPlay"); }
Vfx DestroyInHand(BattleCardBase&, SkillProcessor&) { NotBuilt("DestroyInHand"); }
VfxWithLoading BanishInHand(BattleCardBase&, SkillProcessor&) { NotBuilt("BanishInHand"); }
Vfx BanishInDeck(BattleCardBase&, SkillProcessor&) { NotBuilt("BanishInDeck"); }
Vfx GetOn(BattleCardBase&, BattleCardBase&, SkillProcessor&) { NotBuilt("GetOn"); }
Vfx UniteInPlay(BattleCardBase&, SkillProcessor&, SkillBase*) { NotBuilt("UniteInPlay"); }
VfxWithLoading FusionMaterialized(BattleCardBase&, SkillProcessor&, BattleCardBase&) { NotBuilt("FusionMaterialized"); }
Vfx Metamorphose(BattleCardBase&, SkillProcessor&) { NotBuilt("Metamorphose"); }
Vfx RemoveFromInPlayAfter(BattleCardBase&, SkillProcessor*, bool) { NotBuilt("RemoveFromInPlayAfter"); }
void SetDestroyedBySkillList(BattleCardBase&, SkillBase*) { NotBuilt("SetDestroyedBySkillList"); }
void SetBanishedInfo(BattleCardBase&, BanishPlace) { NotBuilt("SetBanishedInfo"); }
void FlagCardAsDestroyedByKiller(BattleCardBase&) { NotBuilt("FlagCardAsDestroyedByKiller"); }
void ResetFlagCardAsDestroyed(BattleCardBase&) { NotBuilt("ResetFlagCardAsDestroyed"); }
}  // namespace battle
