// Handles what a spectator receives about a room: its state, and the players' messages since the last request. Both
// change the two players, whose events update the screen.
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
    bool IsClosed(const engine::Json&) const;  // the owner has closed the room
    // so that the spectator isn't sent to the same battle again
    void OnBattleWatched() { TotalWatchBattleNum = battleNum_; }
    void OnBattleLeft();
    int SeqenceNo = 0;  // number of the last message that was handled
    TwoPickWatchData TwoPickData;

private:
    void FollowPeople(const engine::Json&);
    static int StateOf(const Player&, const engine::Json&);  // INIT: the player isn't listed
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
    std::array<int, 2> leaveCounts_{};  // how often owner and visitor have left
};
}  // namespace quivel::RoomMatch
