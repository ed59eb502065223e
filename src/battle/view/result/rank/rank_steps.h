// Additional steps in the result of a ranked battle, in this order.
#pragma once
#include "battle/view/result/result_parts.h"

namespace battle {
extern const ResultStep WinnerRewardStep;  // opens the winner's box
extern const ResultStep RankAreaStep;      // the rank panel slides in below the class panel
extern const ResultStep RankStep;          // shows the changes
}  // namespace battle
