// What is seen of a follower that evolves: the rules have changed it already. It comes before everybody's eyes, turns
// into its evolved form and falls back into its row, while its leader reacts and no card can be touched. Bodies:
// evolve_effects.cpp, by skills in skill_evolve_effects.cpp.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class BattleCardBase;
class BattleCardView;
class ShownBattle;

Vfx EvolveVfx(BattleCardView&, bool isNotConsumeEp);  // in the way of the side's leader
Vfx RecoveryEvolveVfx(BattleCardView&);               // while a battle is restored
Vfx SkillEvolveVfx(BattleCardView&);                  // short: several may do it side by side

// ---- parts that all of them share
Vfx EvolveImageChangeVfx(BattleCardView&);  // the form before everybody's eyes shows its evolved picture
Vfx EvolvedFaceVfx(BattleCardView&);        // the same, with the evolved values
Vfx EvolveNameChangeVfx(BattleCardView&);   // of one that has evolved into a form that was chosen
Vfx RefreshAttackAndHealthAfterEvolve(BattleCardView&);

// Menu and turn's end button: off while the player evolves a card. Every way out gives them back.
void HoldTurnControls(ShownBattle&);
void FreeTurnControls(ShownBattle&);  // if it is still his turn
}  // namespace battle
