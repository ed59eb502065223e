#include "battle/online/records/records.h"

#include "battle/online/online_battle.h"

namespace battle {
void FollowForRecords(OnlineBattle&) {}
}  // namespace battle
