/*
 * Defines FollowForSkills with an empty body, so calling it changes nothing.
 */
#include "battle/online/hooks/hooks.h"

#include "battle/online/online_battle.h"

namespace battle {
void FollowForSkills(OnlineBattle&) {}
}  // namespace battle
