// Moves and changes objects over time. Several tweens can run on an object. Scaled time applies unless ignoreTimeScale
// is set.
#pragma once
#include <functional>
#include <limits>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/component.h"

namespace engine {
// Evaluate calculates with this order: In, Out and InOut for each family. Tweener::Fields lists the names.
// clang-format off
enum class Ease {
    Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart, OutQuart,
    InOutQuart, InQuint, OutQuint, InOutQuint, InExpo, OutExpo, InOutExpo, InCirc, OutCirc, InOutCirc, InBack, OutBack,
    InOutBack, InBounce, OutBounce, InOutBounce, InElastic, OutElastic, InOutElastic, Spring
};
// clang-format on
float Evaluate(Ease, float t);

enum class LoopType { None, Loop, PingPong };

// In a vector: don't change this axis.
inline constexpr float Keep = std::numeric_limits<float>::quiet_NaN();

// Options of a tween. If the time is 0, it jumps to the end, after the delay if there is one.
struct TweenArgs {
    Vec3 vector{0};  // a position, angles in degrees, or a scale
    Color color;
    float from = 0, to = 0;  // for ValueTo; AlphaTo only uses `to`
    float time = 1, delay = 0;
    Ease ease = Ease::OutExpo;
    LoopType loop = LoopType::None;
    bool isLocal = false;
    bool ignoreTimeScale = false;
    std::vector<Vec3> path;                     // moves through these points instead of in a straight line
    std::string name;                           // for Stop and IsRunning
    std::function<void()> onStart, onComplete;  // a loop calls onComplete after every round
    std::function<void(float)> onUpdate;        // gets the current value in ValueTo, otherwise the progress from 0 to 1
};

enum class TweenKind { Move, Rotate, Scale, Color, Alpha, Value, Shake };
namespace tween {
void MoveTo(GameObject&, TweenArgs);
void MoveFrom(GameObject&, TweenArgs);  // jumps to the vector, then moves back to the current position
void MoveBy(GameObject&, TweenArgs);    // along its own axes; isLocal: along its parent's axes. Adds to other moves.
void RotateTo(GameObject&, TweenArgs);  // takes the shorter way
void RotateFrom(GameObject&, TweenArgs);
void RotateBy(GameObject&, TweenArgs);  // about its own axes, also for several turns
void ScaleTo(GameObject&, TweenArgs);
void ScaleFrom(GameObject&, TweenArgs);
void ColorTo(GameObject&, TweenArgs);  // for everything visible in this object and below
void AlphaTo(GameObject&, TweenArgs);  // changes the object's panel or widget, which also affects everything below
void ValueTo(GameObject&, TweenArgs);
void ShakePosition(GameObject&, TweenArgs);  // at most by the vector, and less and less. Adds to other moves.

// Call these every frame. They approach a goal, which may itself move, in about this time.
void MoveToward(GameObject&, Vec3 position, float time, bool isLocal = false);
void RotateToward(GameObject&, Vec3 degrees, float time, bool isLocal = false);

void Stop(GameObject&, bool withChildren = false);
void Stop(GameObject&, TweenKind);
void Stop(GameObject&, std::string_view name);
// without this, a text would convert to bool
inline void Stop(GameObject& o, const char* name) { Stop(o, std::string_view(name)); }
void StopAll();
bool IsRunning(const GameObject&, std::string_view name);
// Counts tweens that wait or run. plainLoopsToo: includes endless loops; ping-pong always counts.
int Count(const GameObject&, bool plainLoopsToo = true, bool withChildren = false);
}  // namespace tween
}  // namespace engine
