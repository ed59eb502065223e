// Curves, angles and helpers for objects, for everything that moves on the screen.
#pragma once
#include <functional>
#include <span>
#include <vector>

#include "engine/core/values.h"

namespace engine {
class GameObject;
class ParticleSystem;
}  // namespace engine

namespace quivel {
struct MotionUtils {
    using Vec2 = engine::Vec2;
    using Vec3 = engine::Vec3;
    // clang-format off
    enum EaseType {
        linear, easeInSine, easeInQuad, easeInCubic, easeInQuart, easeInQuint, easeInExpo, easeInBack, easeInBounce,
        easeInElastic, easeOutSine, easeOutQuad, easeOutCubic, easeOutQuart, easeOutQuint, easeOutExpo, easeOutBack,
        easeOutBounce, easeOutElastic, easeInOutSine, easeInOutQuad, easeInOutCubic, easeInOutQuart, easeInOutQuint,
        easeInOutExpo, easeInOutBack, easeInOutBounce, easeInOutElastic
    };
    // clang-format on
    static float GetEase(float t, EaseType e);  // t isn't limited to 0 to 1

    // Returns points on a curve, including both ends.
    static std::vector<Vec3> GetBezierQuad(Vec3 p0, Vec3 p1, Vec3 p2, int div);
    static std::vector<Vec3> GetBezierCubic(Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3, int div);
    // The curve goes through all points, with div points from one to the next. It is empty if there are none.
    static std::vector<Vec3> GetCatmullRomSpline(std::span<const Vec3> p, int div, bool closed);

    static void SetLayerAll(engine::GameObject& obj, int layer);
    static void SetActiveAll(engine::GameObject& obj, bool flg);
    // Changes all active particle systems below the object, including existing particles.
    static void ChangeParticleSystemColor(
        engine::GameObject& particleSystemRootObject, engine::Color newColor,
        const std::function<void(engine::ParticleSystem&)>& actionOnChildrenParticleSytems = {});

    static float GetAim(Vec2 p0, Vec2 p1);  // rotation about z, in degrees, that points "up" from p0 to p1
    static engine::Quat GetAimRotation(Vec3 p0, Vec3 p1);
    static engine::Quat Turn(Vec3 from, Vec3 to);  // the shortest rotation from one direction to the other
    static Vec2 GetPositionByAngle(float rot);
    // Use the result in every frame: current += (target - current) * result.
    static float CalculateFrameRateIndependantDampingConstant(float smoothingAmount, float decayMultiplier);
    static int GetDigit(int value);
};
}  // namespace quivel
