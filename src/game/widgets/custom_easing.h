// A number that changes from one value to another. Its owner updates it:
//     CustomEasing way(CustomEasing::outQuad, now, target, 0.3f);
//     Place(way.GetCurVal(deltaTime));  // in each frame, until !way.IsMoving
#pragma once

namespace quivel {
class CustomEasing {
public:
    // clang-format off
    enum eType {
        linear, inQuad, outQuad, inOutQuad, inCubic, outCubic, inOutCubic, inQuart, outQuart, inOutQuart, inSine, outSine,
        inOutSine, inExpo, outExpo, inOutExpo, inCirc, outCirc, inOutCirc, inElastic, outElastic, inOutElastic, inBack,
        outBack, inOutBack, inBounce, outBounce, inOutBounce
    };
    // clang-format on
    CustomEasing(eType type, float beginValue, float endValue, float durationTime)
        : beginVal(beginValue),
          endVal(endValue),
          changeVal(endValue - beginValue),
          duration(durationTime),
          type_(type) {}

    // canOver: follows the curve beyond the end and never stops by itself.
    float GetCurVal(float deltaTime, bool canOver = false);
    bool IsMoving = true;

    float Offset(float t) const;  // difference to the first value at this time
    // For a change of 1 in a time of 1.
    static float Shape(eType, float t);

private:
    float beginVal, endVal, changeVal, duration, curTime = 0;
    eType type_;
};
}  // namespace quivel
