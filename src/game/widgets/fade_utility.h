// Fades parts of the interface in or out, in 0.3 seconds. An object has only one fade at a time.
#pragma once
#include <functional>

#include "engine/core/game_object.h"

namespace engine {
class AlphaTween;
}

namespace quivel {
struct FadeUtility {
    using Action = std::function<void()>;
    static constexpr float FADE_DURATION = 0.3f;

    // A running fade ends first and calls its action. Inactive objects don't fade and call nothing.
    static void FadeInGameObject(engine::GameObject&, Action onFinish = {});
    static void FadeOutGameObject(engine::GameObject&, Action onFinish = {});
    static void FadeOutObjectAndNonActive(engine::GameObject&);
    static void ShowSoon(engine::GameObject&);  // at once; also activates the object

    static void FadeFinish(engine::GameObject&);  // stops the fade where it is, and calls its action before returning
    static void RemoveFadeObject(engine::GameObject&);

    // With the caller's own tween. Null does nothing.
    static void FadeInObject(engine::AlphaTween*, Action onFinish = {});
    static void FadeOutObject(engine::AlphaTween*, Action onFinish = {});
};
}  // namespace quivel
