// A hit figure bends around the weapon that touches it, and is lifted off the ground.
#pragma once
#include <optional>
#include <vector>

#include "engine/core/game_object.h"
#include "engine/ui/widget.h"

namespace battle {
class BattleCardView;

// weapon: where it is on the table. isPushedRight: away from the attacker. hidden: the numbers on its stand, until the
// blow is over
void BendAround(engine::Picture& figure, engine::Vec3 weapon, bool isPushedRight,
                std::vector<engine::Ref<engine::GameObject>> hidden);
// Where the damage is written while a figure is bent by a blow, on the table.
std::optional<engine::Vec3> PlaceOfNumberOn(const BattleCardView& hit);
}  // namespace battle
