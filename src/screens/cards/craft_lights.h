// The lights that fly between a card and its cost when the card is made, broken up or converted.
#pragma once
#include "engine/core/game_object.h"

namespace quivel {
struct CraftLights {
    const engine::GameObject &card, &from, &to;  // must be on the same layer
    int number = 1;                              // number of lights; more lights make a larger splash at the end
    engine::Color color = {1, 64 / 255.f, 64 / 255.f, 1};
};
// Seconds until the lights arrive, for both effects.
inline constexpr float CraftFlightTime = 0.5f;
engine::Routine PlayCardCreateEffect(CraftLights);
engine::Routine PlayCardLiquefyEffect(CraftLights);
}  // namespace quivel
