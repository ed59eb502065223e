// What a watcher hears of a room: how it stands, and what its players have said since he last asked. Both change the two
// players, whose events tell the screen.
#pragma once
#include <array>

#include "net/rooms/room_messages.h"
#include "net/rooms/room_player.h"
#include "net/rooms/watch/two_pick_watch_data.h"

namespace engine {
class Json;
}
namespace quivel::RoomMatch {
class RoomConnectController;

class RoomWatchEventDispatch {
public:
    enum STATE { INIT = -1, PREPARATION = 200, READY = 201, LOAD = 202, LOADEND = 310, BATTLE = 400 };
    explicit RoomWatchEventDispatch(RoomConnectController& room) : room_(room) {}
    void ReceivedInitWatch(const engine::Json&);
    void ReceivedWatch(const engine::Json&);
    bool IsClosed(const engine::Json&) const;                     // the owner has ended the room
    void OnBattleWatched() { TotalWatchBattleNum = battleNum_; }  // he isn't taken there again
    void OnBattleLeft();
    int SeqenceNo = 0;  // up to here he has heard what was said
    TwoPickWatchData TwoPickData;

private:
    void FollowPeople(const engine::Json&);
    static int StateOf(const Player&, const engine::Json&);  // INIT: he isn't named
    void FollowState(Player&, int& before, const engine::Json&);
    bool HasLeft(const engine::Json&, std::size_t seat);
    void OnLeaveOwner();
    void OnLeaveGuest();
    void ParsePlayListRoom(const engine::Json& list);
    void Apply(ROOM_URI, const engine::Json&, Player& sender);
    void ReceiveDeckList(const engine::Json& byPlayer);
    void ReceiveBanDeckDecide(const engine::Json& byPlayer);
    void ReceiveDraftDeck(const engine::Json&);
    void OnRematch(const Player& sender);
    RoomConnectController& room_;
    int ownerState_ = INIT, visitorState_ = INIT;
    int battleNum_ = 0, TotalWatchBattleNum = 0;
    std::array<int, 2> leaveCounts_{};  // how often the owner and the visitor have gone
};
}  // namespace quivel::RoomMatch
