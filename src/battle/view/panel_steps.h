// How parts of panels come and go.
#pragma once
#include "engine/core/component.h"
#include "engine/tween/tween.h"

namespace battle {
inline void FadePart(engine::Component& part, float to, float time) {
    engine::tween::AlphaTo(part.gameObject(), {.to = to, .time = time, .ease = engine::Ease::Linear});
}
inline void ScalePartTo(engine::Component& part, float to, float time, engine::Ease ease) {
    engine::tween::ScaleTo(part.gameObject(), {.vector = engine::Vec3(to), .time = time, .ease = ease});
}
inline void ScalePart(engine::Component& part, float from, float to, float time, engine::Ease ease) {
    part.gameObject().SetLocalScale(engine::Vec3(from));
    ScalePartTo(part, to, time, ease);
}
}  // namespace battle
