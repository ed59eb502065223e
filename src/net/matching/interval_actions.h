// What a search does after a while: it asks again, gives up, connects. Seconds are whole ones of the device's clock.
#pragma once
#include <functional>
#include <memory>
#include <string>

#include "framework/toolbox.h"

namespace quivel {
struct MatchingLink;

class MatchingIntervalAction {  // once
public:
    void Start(int seconds, std::function<void()> then);  // from now on, whatever was started before
    void Stop() { then_ = {}; }
    void Update();

private:
    double _startTimer = 0;
    int seconds_ = 0;
    std::function<void()> then_;
};

// Opens the line to the battle server and introduces the player. Rooms and battles that go on use it, too; each
// connection has a fresh one.
class MatchingNetworkConnectChecker {
public:
    static constexpr int CONNECT_TRY_COUNT = 4, INIT_NETWORK_EMIT_INTERVAL = 3, MAX_INIT_NETWORK_EMIT_NUM = 5,
                         INIT_NETWORK_ERROR_NUM_TO_IPV_DIALOG_OPEN = 2;
    struct Wanted {
        std::string battleId;  // or that of a room
        std::function<void()> OnConnected, OnConnectError, OnTimeoutInitNetwork;
        bool IsConnectOnly = false, IsBeforeBattleStartRetry = false, IsAgainstComputer = false;
    };
    void Start(MatchingLink&, Wanted);
    void Stop() { _phase = Phase::None; }
    void Update();
    // The line has failed again and again, and the player may choose how it is opened.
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
    static inline int InitNetworkErrorNum = 0;  // since the program began
};
}  // namespace quivel
