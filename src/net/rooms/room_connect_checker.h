// Watches both connections while two players are in a room. The screen marks a lost connection. If the local player's
// connection is lost for too long, they leave the room. If the opponent's is, the owner's client removes the visitor,
// and the visitor's client closes the room.
#pragma once
#include <memory>
#include <vector>

#include "engine/core/event.h"

namespace engine {
class Json;
}
namespace quivel::RoomMatch {
class Player;
class RoomConnectController;

class RoomConnectChecker {
public:
    static constexpr int OFFLINE_TIME = 16, DISCONNECT_TIME_DEFAULT = 180;  // seconds
    explicit RoomConnectChecker(RoomConnectController& room) : room_(room) {}
    void Update();  // call it once a frame; starts again for each new opponent

private:
    void StartAlive();
    void StopAlive() { following_.clear(), answers_ = {}; }
    void UpdateSelfAliveTimer();
    void CheckSelfDisconnect();
    void OpponentAliveCallback();
    void OpponentDisconnectCallback();
    void OpponentTimeOutCallback();
    RoomConnectController& room_;
    std::weak_ptr<Player> opponent_;
    std::vector<engine::Event<void()>::Token> following_;
    engine::Event<void(const engine::Json*)>::Token answers_;
    double _emitSelfAliveTimer = 0;
};
}  // namespace quivel::RoomMatch
