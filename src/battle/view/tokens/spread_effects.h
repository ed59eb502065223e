// New cards that a skill makes: they rise out of a stack in the middle of the table, fan out so that each can be seen,
// and go where they belong. Positions are those of the table. Bodies: spread_effects.cpp.
#pragma once
#include <vector>

#include "battle/memory/card_list.h"
#include "battle/model/vfx.h"
#include "engine/core/values.h"

namespace battle {
class ShownBattle;

struct SortTransform {
    engine::Vec3 sortPosition, sortRotation;  // degrees
};
// One for each card, in their order. isVisible: their faces look at the player.
std::vector<SortTransform> GetSortTransforms(int count, bool isVisible, float cameraRotX);
float GetSparkAlpha(int count);  // many cards sparkle less, each of them

// All cards are of one side; the last one turns up first. What doesn't fit into the hand is destroyed there.
VfxWithLoading DrawTokenVfx(ShownBattle&, const CardList& drawList, bool isVisible);
VfxWithLoading DrawSpecialTokenVfx(ShownBattle&, const CardList& beforeTransform, const CardList& afterTransform);
VfxWithLoading AddTokenDeckVfx(ShownBattle&, const CardList& drawList, bool isVisible);
// Onto the pile of that side's deck.
Vfx MoveToDeckVfx(ShownBattle&, const CardList& addCards, bool isPlayer);
}  // namespace battle
