// The last card of a pile marks the end of the deck. It comes forward when its side can't draw, and looks different if
// that side wins by it.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class ShownBattle;

Vfx DeckOutVfx(ShownBattle&, bool isPlayer);             // this side has lost
Vfx DeckOutWinVfx(ShownBattle&, bool isPlayer);          // this side has won
Vfx SetShortageDeckWinVfx(ShownBattle&, bool isPlayer);  // this side will win when it can't draw
// the same at once, in both directions, after a jump in a replay
void SetShortageDeckWin(ShownBattle&, bool isPlayer, bool isShortageDeckWin);
}  // namespace battle
