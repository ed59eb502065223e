// The start of a battle on the table, from the end of its loading to the moment in which both sides are ready.
// Bodies: opening_vfx.cpp.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class ShownBattle;

Vfx BattleLoadingEndVfx(ShownBattle&);     // ends when the table is uncovered
Vfx DefaultOpeningVfx(ShownBattle&);       // stage, leaders, who begins. Making it hides the decks and begins loading.
Vfx PuzzleOpeningVfx(ShownBattle&);        // only the leaders, behind the loading view
Vfx FirstNumbersVfx(ShownBattle&);         // defense and play points of the leaders: some begin with more
Vfx MidBattleOpeningVfx(ShownBattle&);     // the same without the view over the stage
Vfx PlayerAndEnemyReadyVfx(ShownBattle&);  // points and counts come in
}  // namespace battle
