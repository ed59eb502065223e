// Steps that several kinds of battle show. Who builds one gives it its routine here.
#include "battle/view/result/result_parts.h"

namespace battle {
const ResultStep LotteryStep{ResultMoment::BeforeRewards}, TreasureBoxStep{ResultMoment::AfterRewards},
    BattlePassStep{ResultMoment::BeforeWaysOn};
}  // namespace battle
