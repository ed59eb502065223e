// A confirmation that shows the rewards of an exchange, with a few lines of text above them.
#pragma once
#include <string>

#include "game/panels/reward_base.h"

namespace quivel {
struct RewardConfirmTexts {
    std::string mainFirst, mainSecond, sub;
};
void FillWithRewards(DialogBase&, const RewardConfirmTexts&, const std::vector<RewardBase::Reward>&);
}  // namespace quivel
