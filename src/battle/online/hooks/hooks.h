// What must be known of each skill in an online battle: whether the server answers for it, and what it records.
#pragma once

namespace battle {
class OnlineBattle;

// From now on each skill is set up before it is asked for the first time, whoever gave it to its card.
void FollowForSkills(OnlineBattle&);
}  // namespace battle
