// Movements over time. They are components of the object that moves, several at once; time is scaled.
#pragma once
#include <functional>
#include <string_view>

#include "engine/core/component.h"

namespace engine {
enum class Ease {
    Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart, OutQuart,
    InOutQuart, InQuint, OutQuint, InOutQuint, InExpo, OutExpo, InOutExpo, InCirc, OutCirc, InOutCirc, InBack, OutBack,
    InOutBack, InBounce, OutBounce, InOutBounce, InElastic, OutElastic, InOutElastic, Spring
};
float Evaluate(Ease, float t);

enum class LoopType { None, Loop, PingPong };

// What a tween is told. A time of 0 jumps after its delay.
struct TweenArgs {
    Vec3 vector{0};               // position, angles in degrees, or scale
    Color color;
    float from = 0, to = 0;       // of a value or an alpha
    float time = 1, delay = 0;
    Ease ease = Ease::OutExpo;
    LoopType loop = LoopType::None;
    bool isLocal = false;
    bool ignoreTimeScale = false;
    std::vector<Vec3> path;       // through these points instead of straight
    std::string name;             // for Stop by name
    std::function<void()> onStart, onComplete;
    std::function<void(float)> onUpdate;  // of a value: its present one; else how far it has come, 0 to 1
};

enum class TweenKind { Move, Rotate, Scale, Color, Alpha, Value, Shake };
namespace tween {
void MoveTo(GameObject&, TweenArgs);
void MoveFrom(GameObject&, TweenArgs);  // starts there and ends where the object stood
void MoveBy(GameObject&, TweenArgs);
void RotateTo(GameObject&, TweenArgs);
void RotateBy(GameObject&, TweenArgs);
void ScaleTo(GameObject&, TweenArgs);
void ScaleFrom(GameObject&, TweenArgs);
void ColorTo(GameObject&, TweenArgs);
void AlphaTo(GameObject&, TweenArgs);   // of all widgets below
void ValueTo(GameObject&, TweenArgs);
void ShakePosition(GameObject&, TweenArgs);

void Stop(GameObject&, bool withChildren = false);
void Stop(GameObject&, TweenKind);
void Stop(GameObject&, std::string_view name);
void StopAll();
int Count(const GameObject&, bool plainLoopsToo = true);
}  // namespace tween
}  // namespace engine
