// The exchange of first cards in an online battle: the server deals, and says what both hands are afterwards.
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
    Vfx MulliganStartDraw() override;  // asks for the cards; they come by a message
    Vfx Submit() override;

private:
    void Deal(const Hand& own, const Hand& others);
    void StartTimeout();  // no answer: the player is told that the line is slow
    void StopTimeout();

    void GoOnAfterBreak();  // who had chosen already has chosen the same
    static constexpr float MULLIGAN_LIMIT_TIME = 5;
    NetworkStandardBattleMgr& online_;
    Vfx theirs_;  // shown when both are ready
    engine::RunningRoutine timeout_;
    engine::Event<void(const Hand&, const Hand&)>::Token deal_;
    engine::Event<void(const Hand&)>::Token own_, others_;
    engine::Event<void()>::Token end_;
};
}  // namespace battle
