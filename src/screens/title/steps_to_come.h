// Steps of the start-up whose features are still to be built: they have nothing to do yet, and are done at once.
#pragma once
#include "game/player/battle_recovery.h"
#include "game_setup.h"

namespace quivel {
struct StepToCome : ITitleProc {
    void Start() override { isFinished = true; }
};
struct TOSAgreement : StepToCome {};  // consent to the terms of service
struct PrivacyPolicyAgreement : StepToCome {};
struct AndroidAlarmNotifyAgree : StepToCome {};  // may the device remind the player?
struct VideoHostingTitleProc : StepToCome {};    // tells that a recording was stopped
struct RoomRecovery : StepToCome {};             // offers to go back to a broken room

// Offers to go on with a broken battle. Where the player wants that, UIManager::isBattleRecovery is set, and for a
// battle on this device the following steps find here how.
struct BattleRecovery : StepToCome {
    std::shared_ptr<ISingleBattleRecovery> SingleBattleRecoveryContentsCreator;
};

// The achievements of the device's games service.
struct AchievementImpl {
    static void SignIn() {}
};
}  // namespace quivel
