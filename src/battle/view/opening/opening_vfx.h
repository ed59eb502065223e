// Effects from the end of loading until both sides are ready.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class ShownBattle;

Vfx BattleLoadingEndVfx(ShownBattle&);  // ends when the table is visible
// shows stage, leaders and who begins; the call itself hides the decks and starts loading
Vfx DefaultOpeningVfx(ShownBattle&);
Vfx PuzzleOpeningVfx(ShownBattle&);        // shows only the leaders, behind the loading view
Vfx FirstNumbersVfx(ShownBattle&);         // life and play points of the leaders, because some start with more
Vfx MidBattleOpeningVfx(ShownBattle&);     // like DefaultOpeningVfx, without the flight over the stage
Vfx PlayerAndEnemyReadyVfx(ShownBattle&);  // shows points and counts
}  // namespace battle
