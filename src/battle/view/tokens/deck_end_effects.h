// The last card of a pile stands for the deck's end: it comes forward when its side has nothing left to draw, and looks
// different once that will win. Bodies: deck_end_effects.cpp.
#pragma once
#include "battle/model/vfx.h"

namespace battle {
class ShownBattle;

Vfx DeckOutVfx(ShownBattle&, bool isPlayer);                                   // this side has lost
Vfx DeckOutWinVfx(ShownBattle&, bool isPlayer);                                // it has won
Vfx SetShortageDeckWinVfx(ShownBattle&, bool isPlayer);                        // it will win so
void SetShortageDeckWin(ShownBattle&, bool isPlayer, bool isShortageDeckWin);  // will it? At once, after a jump
}  // namespace battle
