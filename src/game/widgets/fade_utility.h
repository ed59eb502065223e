// Parts of the interface fade in or out: 0.3 seconds each, and one fade at a time on an object.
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

    // What still fades there ends first, with its action. An object that isn't active doesn't fade and calls nothing.
    static void FadeInGameObject(engine::GameObject&, Action onFinish = {});
    static void FadeOutGameObject(engine::GameObject&, Action onFinish = {});
    static void FadeOutObjectAndNonActive(engine::GameObject&);
    static void ShowSoon(engine::GameObject&);  // at once, and active

    static void FadeFinish(engine::GameObject&);  // it stops where it is; its action comes within this call
    static void RemoveFadeObject(engine::GameObject&);

    // With a tween of the caller's own. None: nothing happens.
    static void FadeInObject(engine::AlphaTween*, Action onFinish = {});
    static void FadeOutObject(engine::AlphaTween*, Action onFinish = {});
};
}  // namespace quivel
