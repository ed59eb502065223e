// The bonus for the first visit of a day: cards with rewards, one of them stamped, and extra rewards.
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
        std::size_t ThisTimeRewardIndex = 0;  // always a valid index
        bool IsExistNextTimeReward = true, IsExistNextLap = false;
        struct Period {
            DateTime begin, end;
        };
        std::optional<Period> period;  // only for special cards
        const Reward& Today() const { return RewardList[ThisTimeRewardIndex]; }
        const Reward* Next() const;  // null: there is no next reward
    };
    std::vector<Card> cards;         // the regular card, then special ones
    std::vector<Reward> continuous;  // shown after the first card
};
// From the last load answer. Damaged cards are logged and skipped.
LoginBonus ReadLoginBonus();
}  // namespace quivel
