// Applies changed settings to a running battle. The battle screen sets these functions; without a battle, nothing
// happens.
#pragma once
#include <functional>

namespace quivel {
struct RunningBattleSettings {
    // takes effect after the effects that are still waiting
    static inline std::function<void(bool isEnabled)> SetLeaderAnimation;
    static inline std::function<void()> ApplyFixedUseCostInfo, UpdateStatusPanels;
};
}  // namespace quivel
