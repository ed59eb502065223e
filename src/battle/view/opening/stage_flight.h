// How the player sees a stage for the first time: from far behind his seat, over the whole table; then he rises and
// looks down at it. It is the same for all stages, whatever way the battle's camera takes meanwhile.
#pragma once
#include "engine/render/camera.h"

namespace battle {
// From now on `stage` is shown so, until the flight ends where `camera` rests. Whatever has the tag "Page" turns with
// the eye on the way, so that it never leans. What has the tag "Aloft" would hang in the air: it is seen from the end on.
void BeginStageFlight(engine::GameObject& stage, const engine::Camera& camera, engine::Vec3 restPosition,
                      engine::Vec3 restAngles);
}  // namespace battle
