// Timers of matchmaking: asking again, giving up, connecting. Times are whole seconds of the host's clock.
#pragma once
#include <functional>
#include <memory>
#include <string>

#include "framework/toolbox.h"

namespace quivel {
struct MatchingLink;

class MatchingIntervalAction {  // calls a function once
public:
    void Start(int seconds, std::function<void()> then);  // replaces what was started before
    void Stop() { then_ = {}; }
    void Update();

private:
    double _startTimer = 0;
    int seconds_ = 0;
    std::function<void()> then_;
};

// Connects to the battle server and introduces the player. Rooms and resumed battles use it, too. Each connection needs
// a new one.
class MatchingNetworkConnectChecker {
public:
    static constexpr int CONNECT_TRY_COUNT = 4, INIT_NETWORK_EMIT_INTERVAL = 3, MAX_INIT_NETWORK_EMIT_NUM = 5,
                         INIT_NETWORK_ERROR_NUM_TO_IPV_DIALOG_OPEN = 2;
    struct Wanted {
        std::string battleId;  // or the id of a room
        std::function<void()> OnConnected, OnConnectError, OnTimeoutInitNetwork;
        bool IsConnectOnly = false, IsBeforeBattleStartRetry = false, IsAgainstComputer = false;
    };
    void Start(MatchingLink&, Wanted);
    void Stop() { _phase = Phase::None; }
    void Update();
    // True if connecting has failed so often that the player may choose whether IPv6 is used.
    static bool IsOpenIpv6Dialog();
    static engine::Ref<RealTimeNetworkAgent>& Agent() { return ToolboxGame::RealTimeNetworkAgent; }

private:
    enum class Phase { None, WaitOpen, SendInitNetwork } _phase = Phase::None;
    void EmitInitNetwork();
    void End(std::function<void()> Wanted::*how);
    Wanted wanted_;
    int _initNetworkSendNum = 0;
    double _initNetworkTimer = 0;
    std::shared_ptr<int> _connectFailCount;
    static inline int InitNetworkErrorNum = 0;  // since the program was started
};
}  // namespace quivel
