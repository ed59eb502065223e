/*
 * Update compares the player on the opponent's seat with the one it last followed and, on a
 * change, subscribes again to the agent's events. Those events drive the callbacks: signs of life
 * reset a timer and the flags in RoomConnectController, while losses set the flags. The player's
 * own loss has no event here, so Update measures the silence itself.
 */
#include "net/rooms/room_connect_checker.h"

#include "net/realtime/real_time_network_agent.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel::RoomMatch {
void RoomConnectChecker::Update() {
    bool const hasOpponent = room_.Screen && room_.Screen->IsExistOppo() && !room_.IsWatch() && room_.NetworkAgent;
    if (!hasOpponent) {
        opponent_.reset();
        return StopAlive();
    }
    bool const isStopped = following_.empty() && !room_.IsOpponentTimeout;  // and the opponent wasn't removed
    // InitializeOpponentPlayer puts a new Player object on the seat, so comparing the pointers
    // finds a new opponent.
    if (isStopped || opponent_.lock() != room_.OppoCtrl->Target) StartAlive();
    if (!following_.empty()) CheckSelfDisconnect();
}
void RoomConnectChecker::StartAlive() {
    opponent_ = room_.OppoCtrl->Target;
    room_.IsDispOpponentDisconnect = room_.IsSelfDisconnect = room_.IsOpponentTimeout = false;
    following_.clear();
    auto const follow = [this](engine::Event<void()>& event, void (RoomConnectChecker::*hear)()) {
        following_.push_back(event.Follow([this, hear] { (this->*hear)(); }));
    };
    auto& agent = *room_.NetworkAgent;
    follow(agent.PlayerNetworkStatus.OnAlive, &RoomConnectChecker::UpdateSelfAliveTimer);
    answers_ = agent.OnAck.Follow([this](auto*) { UpdateSelfAliveTimer(); });
    auto& other = agent.OpponentNetworkStatus;
    follow(other.OnAlive, &RoomConnectChecker::OpponentAliveCallback);
    follow(other.OnDisconnect, &RoomConnectChecker::OpponentDisconnectCallback);
    follow(other.OnOffLine, &RoomConnectChecker::OpponentDisconnectCallback);
    follow(other.OnTimeOut, &RoomConnectChecker::OpponentTimeOutCallback);
    // Starts the count at now; otherwise the first check would measure from 0 or from the previous
    // opponent's time.
    UpdateSelfAliveTimer();
}

// ---- the player's connection

void RoomConnectChecker::UpdateSelfAliveTimer() {
    _emitSelfAliveTimer = RealTimeHost::Current().Now();
    room_.IsSelfDisconnect = false;
    if (room_.Screen) room_.Screen->SetPlayerAliveCheckDisp(false);
}
void RoomConnectChecker::CheckSelfDisconnect() {
    // Up to 16 seconds of silence change nothing, 17 show the mark, and 180 end the stay as soon
    // as no API request is running.
    int const silent = NetworkUtility::GetTimeSpanSecond(_emitSelfAliveTimer, RealTimeHost::Current().Now());
    if (silent >= DISCONNECT_TIME_DEFAULT) {
        if (room_.OwnCtrl->IsConnectingAPI()) return;
        // Comes first because leaving may destroy this object.
        StopAlive();
        return room_.Screen->DisconnectForceExitRoom();
    }
    if (silent <= OFFLINE_TIME) return;
    room_.IsDispOpponentDisconnect = false;
    if (!std::exchange(room_.IsSelfDisconnect, true)) room_.Screen->SetPlayerAliveCheckDisp(true);
}

// ---- the opponent's connection

void RoomConnectChecker::OpponentAliveCallback() {
    room_.IsDispOpponentDisconnect = room_.IsOpponentTimeout = false;
    if (!room_.Screen) return;
    room_.Screen->SetOpponentAliveCheckDisp(false);
    room_.OwnCtrl->OnReceiveAlive();
}
void RoomConnectChecker::OpponentDisconnectCallback() {
    room_.IsDispOpponentDisconnect = true;
    if (room_.Screen) room_.Screen->SetOpponentAliveCheckDisp(true);
}
void RoomConnectChecker::OpponentTimeOutCallback() {
    // Acts once per loss: a further timeout is ignored until OpponentAliveCallback or StartAlive
    // resets the flag. After a kick the flag stays set, which keeps Update from following the
    // removed player again.
    if (std::exchange(room_.IsOpponentTimeout, true)) return;
    OpponentDisconnectCallback();
    if (!room_.IsTournament() && !room_.IsOwner()) return room_.OwnCtrl->ForceCloseRoom();
    room_.OwnCtrl->ForceKickRoom();
    StopAlive();
}
}  // namespace quivel::RoomMatch
