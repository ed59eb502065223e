// The mulligan of an online battle: the server deals the cards and decides what both hands are afterwards.
#pragma once
#include "battle/online/online_battle.h"
#include "battle/view/mulligan/mulligan_mgr.h"
#include "engine/core/routine.h"

namespace battle {
class NetworkStandardBattleMgr;

class NetworkMulliganMgr final : public MulliganMgr {
public:
    explicit NetworkMulliganMgr(ShownBattle&);
    ~NetworkMulliganMgr() override;
    Vfx MulliganStartDraw() override;  // asks the server for the cards, which arrive in a message
    Vfx Submit() override;

private:
    void Deal(const Hand& own, const Hand& others);
    void StartTimeout();  // without an answer, the player is told that the connection is slow
    void StopTimeout();

    void GoOnAfterBreak();  // after a reconnect: submits the choice that the player had made
    static constexpr float MULLIGAN_LIMIT_TIME = 5;
    NetworkStandardBattleMgr& online_;
    Vfx theirs_;  // shown when both players are ready
    engine::RunningRoutine timeout_;
    engine::Event<void(const Hand&, const Hand&)>::Token deal_;
    engine::Event<void(const Hand&)>::Token own_, others_;
    engine::Event<void()>::Token end_;
};
}  // namespace battle
