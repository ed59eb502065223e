// Records what happens in a battle for the opponent's client: moved, new and changed cards, and values of players.
#pragma once

namespace battle {
class OnlineBattle;

// Follows the battle's events from now on, and fills OnlineBattle::RegisterActions and Unapproved.
void FollowForRecords(OnlineBattle&);
}  // namespace battle
