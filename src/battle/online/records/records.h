// Records what happens in a battle for the other device: moves, new and changed cards, players' values.
#pragma once

namespace battle {
class OnlineBattle;

// Follows the battle's events (battle_events.h) from now on, and adds to OnlineBattle::RegisterActions and Unapproved.
void FollowForRecords(OnlineBattle&);
}  // namespace battle
