// The way back into a battle over the net that was broken off: its line, both players, and the battle itself, which then
// comes back behind the loading view. Bodies: recovery_controller.cpp.
#pragma once
#include <functional>

#include "engine/core/component.h"
#include "net/matching/interval_actions.h"
#include "net/realtime/links.h"

namespace battle {
class RecoveryController : public engine::Component, public quivel::MatchingLink {
public:
    // Of Data::BattleRecoveryInfo. Calls back once the battle is there for the next screen. What fails leads to the
    // title, with a word about it.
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
