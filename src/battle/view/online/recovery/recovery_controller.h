// Returns to an interrupted online battle: it restores the connection, the players' data, and then the battle, behind
// the loading view.
#pragma once
#include <functional>

#include "engine/core/component.h"
#include "net/matching/interval_actions.h"
#include "net/realtime/links.h"

namespace battle {
class RecoveryController : public engine::Component, public quivel::MatchingLink {
public:
    // Uses Data::BattleRecoveryInfo. Calls back when the next screen can start the battle. If anything fails, the
    // player gets a message and returns to the title.
    static void Begin(std::function<void()> onBattle);
    void UpdateMatching() override { connectChecker_.Update(); }
    void StopMatchingAction() override { connectChecker_.Stop(); }
    void Update() override;
    void OnDestroy() override;

private:
    void ConnectNode();
    void SetupRecoveryData();
    quivel::MatchingNetworkConnectChecker connectChecker_;
    std::function<void()> onBattle_;
    bool isAgainstComputer_ = false;
};
}  // namespace battle
