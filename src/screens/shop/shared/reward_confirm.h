// The rewards that an exchange brings, with a few lines above them, in a dialog that asks about it.
#pragma once
#include <string>

#include "game/panels/reward_base.h"

namespace quivel {
struct RewardConfirmTexts {
    std::string mainFirst, mainSecond, sub;
};
void FillWithRewards(DialogBase&, const RewardConfirmTexts&, const std::vector<RewardBase::Reward>&);
}  // namespace quivel
