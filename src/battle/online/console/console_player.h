// Plays one online battle without a screen, with random legal moves.
#pragma once
#include <memory>
#include <optional>
#include <string>

#include "battle/duel/random_player.h"
#include "battle/online/online_context.h"
#include "battle/online/user_info.h"
#include "engine/core/component.h"
#include "net/realtime/real_time_network_agent.h"

namespace battle {
struct OnlineSeat {  // a player as the server knows them, and their battle
    std::string battleId, udid, sessionId;
    int viewerId = 0;
};

class ConsolePlayer final : public IOnlineTable {
public:
    struct Host : quivel::RealTimeHost {
        std::string address;
        OnlineSeat seat;
        double speed = 1;
        std::string ServerAddress() override { return "ws://" + address; }
        std::string Udid() override { return seat.udid; }
        std::string SessionId() override { return seat.sessionId; }
        std::string System() override { return "console"; }
        double Now() override { return RealTimeHost::Now() * speed; }
        double RealNow() override { return RealTimeHost::Now(); }
    };
    ConsolePlayer(Host&, const ICardSource&, int seed);  // the connection needs the host for one more frame
    ~ConsolePlayer() override;
    void Update();  // once per frame, after the world's step
    std::optional<RESULT_CODE> Result;
    const BattleState* State() const { return state_ ? &*state_ : nullptr; }
    std::function<void(const Battle&)> OnTurnEnd;

private:
    void React(NetworkBattleURI);
    void Load();
    void Begin();
    void Act();
    void Show(Vfx vfx) override { PlayToEnd(std::move(vfx)); }
    void OnJudged() override { Result = context_.online->Judge.JudgeResultReceiveCode; }
    void OnLost(bool /*isError*/) override { Result = RESULT_CODE::Error; }

    const ICardSource& cards_;
    Chance chance_;
    NetworkUserInfoData info_;
    engine::Ref<quivel::RealTimeNetworkAgent> agent_;
    OnlineContext<IBattleContext> context_;
    std::optional<BattleState> state_;
};
}  // namespace battle
