// The parameters to open the screen of the format with two classes. SceneTransition::Find("crossover") leads there.
#pragma once
#include <optional>

namespace quivel {
struct CrossoverPortalParam {
    static constexpr int IS_SKIP_FIRST_TIPS_STATUS = 1;
    static CrossoverPortalParam CreateParam(std::optional<int> status) { return {status == IS_SKIP_FIRST_TIPS_STATUS}; }
    bool IsSkipFirstTips = false;  // set if the player has already seen the tips elsewhere
};
}  // namespace quivel
