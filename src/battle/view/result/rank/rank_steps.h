// What the result of a ranked battle shows besides, in this order.
#pragma once
#include "battle/view/result/result_parts.h"

namespace battle {
extern const ResultStep WinnerRewardStep;  // the box that was at stake opens
extern const ResultStep RankAreaStep;      // the player's place comes in, below his class
extern const ResultStep RankStep;          // and what has become of it
}  // namespace battle
