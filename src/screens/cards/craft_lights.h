// The lights that fly when a card is made, broken up or converted: from what it costs to the card, or back.
#pragma once
#include "engine/core/game_object.h"

namespace quivel {
struct CraftLights {
    const engine::GameObject &card, &from, &to;  // on one layer
    int number = 1;                              // of lights; the more, the larger the splash at the end
    engine::Color color = {1, 64 / 255.f, 64 / 255.f, 1};
};
// Each takes FlightTime until the lights arrive.
inline constexpr float CraftFlightTime = 0.5f;
engine::Routine PlayCardCreateEffect(CraftLights);
engine::Routine PlayCardLiquefyEffect(CraftLights);
}  // namespace quivel
