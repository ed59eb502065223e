// The owner drafts a deck, and who looks on at his room follows it step by step. What is offered and chosen stands in
// Data::RoomTwoPickInfo, as of an own draft.
#pragma once
#include "net/rooms/room_messages.h"
#include "net/rooms/room_player.h"

namespace quivel::RoomMatch {
class TwoPickWatchData {
public:
    void Follow(ROOM_URI, const engine::Json&, Player& owner);
    void Reset(Player& owner);  // it was given up, or its deck has been played
    int Step = 0;               // another one: leaders are offered, one was chosen, or nothing is left of it
    static int Picks();         // of cards, so far
    bool IsLeft(int pick) const { return pick >= int(areLeft_.size()) || areLeft_[std::size_t(pick)]; }

private:
    void TakeCards(const engine::Json&);
    std::vector<bool> areLeft_;  // by pick
};
}  // namespace quivel::RoomMatch
