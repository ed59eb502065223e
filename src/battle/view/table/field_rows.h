// What stages differ in: the names of their parts, their effects, and how the camera comes flying at the opening. Poses
// are local positions and angles in degrees.
#pragma once
#include <span>
#include <string_view>

#include "engine/core/values.h"
#include "engine/tween/tween.h"
#include "game/effects/effect_type.h"

namespace battle {
struct FieldFlight {
    engine::Vec3 Start, StartRot;
    std::span<const engine::Vec3> Curve;  // after the start: one point, or the two and the end of a curve
    engine::Vec3 EndRot;
    float Time = 2, TurnDelay = 0;
    engine::Ease Easing = engine::Ease::InOutQuad;
    bool HasZoomOutSe = false;  // when it goes on to the table
};

struct FieldRow {
    std::string_view Name;
    int FieldId, FieldEffectId;
    std::string_view Model, Particles;  // "": it has none
    struct Part { std::string_view Key, Path; };
    std::span<const Part> Objects;                       // below the model
    std::span<const std::string_view> ParticleSystems;   // below the particles
    std::string_view OpeningParticles;
    quivel::EffectType Set, Tap[2];  // the taps of both areas
    FieldFlight Opening;
};

const FieldRow& FieldRowOf(int fieldId);  // an unknown one is logged, and the simple stage stands in
}  // namespace battle
