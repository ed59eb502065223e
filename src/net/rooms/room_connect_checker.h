// While two people sit in a room: whose line is silent, and what comes of it. The screen shows it as a mark. Who hears
// nothing of the server for long leaves; who has stayed away for good is sent away by the owner, and an owner who has
// gone leaves no room behind.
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
    void Update();  // once a frame; begins anew for each opponent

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
