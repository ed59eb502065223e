// What the settings change in a battle that goes on. The battle's screen fills it in; without one nothing happens.
#pragma once
#include <functional>

namespace quivel {
struct RunningBattleSettings {
    static inline std::function<void(bool isEnabled)> SetLeaderAnimation;  // after the effects that wait
    static inline std::function<void()> ApplyFixedUseCostInfo, UpdateStatusPanels;
};
}  // namespace quivel
