// Sets up each skill in an online battle: whether the server decides its result, and what it records.
#pragma once

namespace battle {
class OnlineBattle;

// From now on, sets up each skill before its first check, including skills that cards get later.
void FollowForSkills(OnlineBattle&);
}  // namespace battle
