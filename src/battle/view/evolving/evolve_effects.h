// Effects of an evolution that the rules have already done. The follower is shown in close-up, changes into its evolved
// form and returns to its row, while its leader reacts. No card can be touched meanwhile. Evolutions by skills are in
// skill_evolve_effects.cpp.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardBase;
class BattleCardView;
class ShownBattle;

Vfx EvolveVfx(BattleCardView&, bool isNotConsumeEp);  // some leaders of the player change how it looks
Vfx RecoveryEvolveVfx(BattleCardView&);               // while a battle is restored
Vfx SkillEvolveVfx(BattleCardView&);                  // short, because several followers may evolve at once

// ---- shared parts
Vfx EvolveImageChangeVfx(BattleCardView&);  // shows the evolved picture on the card in close-up
Vfx EvolvedFaceVfx(BattleCardView&);        // the same, with the evolved values
Vfx EvolveNameChangeVfx(BattleCardView&);   // for a follower that has evolved into a chosen form
Vfx RefreshAttackAndHealthAfterEvolve(BattleCardView&);

// Disable the menu and the button that ends the turn while the player evolves a card. Every way out must call
// FreeTurnControls.
void HoldTurnControls(ShownBattle&);
void FreeTurnControls(ShownBattle&);  // does nothing after the player's turn
}  // namespace battle
