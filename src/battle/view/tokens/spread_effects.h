// New cards that a skill creates: they rise from a stack in the middle of the table, fan out, and move to the hand or
// deck. Positions are those of the table.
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
// One transform for each card. isVisible: the player sees the faces.
std::vector<SortTransform> GetSortTransforms(int count, bool isVisible, float cameraRotX);
float GetSparkAlpha(int count);  // transparency of each card's sparks; lower for many cards

// All cards belong to one side. The last one is shown first. Cards that don't fit into the hand are destroyed.
VfxWithLoading DrawTokenVfx(ShownBattle&, const CardList& drawList, bool isVisible);
// The last card of the first list turns into the last one of the second.
VfxWithLoading DrawSpecialTokenVfx(ShownBattle&, const CardList& beforeTransform, const CardList& afterTransform);
VfxWithLoading AddTokenDeckVfx(ShownBattle&, const CardList& drawList, bool isVisible);
// Moves cards onto the pile of that side's deck.
Vfx MoveToDeckVfx(ShownBattle&, const CardList& addCards, bool isPlayer);
}  // namespace battle
