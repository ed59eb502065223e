// Shows the stage when a battle begins: the camera starts far behind the player, flies over the table and rises. All
// stages use the same flight. Movements of the battle's camera aren't visible meanwhile.
#pragma once
#include "engine/render/camera.h"

namespace battle {
// Starts the flight. It ends at the resting position of `camera`. Objects with the tag "Page" always face the camera.
// Objects with the tag "Aloft" are hidden until the end, because they would seem to float.
void BeginStageFlight(engine::GameObject& stage, const engine::Camera& camera, engine::Vec3 restPosition,
                      engine::Vec3 restAngles);
}  // namespace battle
