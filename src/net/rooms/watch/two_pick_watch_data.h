// Follows the owner's draft for a spectator, step by step. Offered and chosen cards are in Data::RoomTwoPickInfo, as in
// a draft of one's own.
#pragma once
#include "net/rooms/room_messages.h"
#include "net/rooms/room_player.h"

namespace quivel::RoomMatch {
class TwoPickWatchData {
public:
    void Follow(ROOM_URI, const engine::Json&, Player& owner);
    void Reset(Player& owner);  // the draft was given up, or its deck was played
    int Step = 0;               // changes when leaders are offered, when one is chosen, and after a reset
    static int Picks();         // number of picks so far
    bool IsLeft(int pick) const { return pick >= int(areLeft_.size()) || areLeft_[std::size_t(pick)]; }

private:
    void TakeCards(const engine::Json&);
    std::vector<bool> areLeft_;  // index: pick
};
}  // namespace quivel::RoomMatch
