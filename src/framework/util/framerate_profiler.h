// Measures frames per second over periods of five seconds in real time.
#pragma once
#include <optional>

#include "engine/core/world.h"

namespace quivel {
class FramerateProfiler {
public:
    void Init() {  // starts a new period; until its end, 30 replaces the last result
        Begin();
        if (fps_) fps_ = 30;
    }
    void Update() {
        auto const& clock = engine::World::Get().clock();
        double const passed = clock.unscaledTime - lastTime_;
        if (passed < 5) return;
        fps_ = float((clock.frameCount - lastFrame_) / passed);
        Begin();
    }
    std::optional<float> Fps() const { return fps_; }  // none before the end of the first period

private:
    void Begin() {
        auto const& clock = engine::World::Get().clock();
        lastTime_ = clock.unscaledTime;
        lastFrame_ = clock.frameCount;
    }
    double lastTime_ = 0;
    int lastFrame_ = 0;
    std::optional<float> fps_;
};
}  // namespace quivel
