// What must be known of each skill in an online battle: whether the server answers for it, and what it records.
#pragma once

namespace battle {
class OnlineBattle;

// From now on each card that enters the battle is set up, and each skill that one is given.
void FollowForSkills(OnlineBattle&);
}  // namespace battle
