// What the day's first visit brings: cards of rewards with a stamp on one of them, and rewards by themselves.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "framework/util/time_util.h"
#include "net/requests/account/user_info_base.h"

namespace quivel {
struct LoginBonus {
    struct Card {
        std::string Title, BgImageName;
        std::vector<Reward> RewardList;
        std::size_t ThisTimeRewardIndex = 0;  // always one of them
        bool IsExistNextTimeReward = true, IsExistNextLap = false;
        struct Period {
            DateTime begin, end;
        };
        std::optional<Period> period;  // only special ones have one
        const Reward& Today() const { return RewardList[ThisTimeRewardIndex]; }
        const Reward* Next() const;  // none: there is no next time
    };
    std::vector<Card> cards;         // the usual one, then special ones
    std::vector<Reward> continuous;  // told after the first card
};
// Out of the last load answer. What is damaged is logged and left out.
LoginBonus ReadLoginBonus();
}  // namespace quivel
