// Steps of the start-up whose features are still to be built: they have nothing to do yet, and are done at once.
#pragma once
#include "game_setup.h"

namespace quivel {
struct StepToCome : ITitleProc {
    void Start() override { isFinished = true; }
};
struct TOSAgreement : StepToCome {};  // consent to the terms of service
struct PrivacyPolicyAgreement : StepToCome {};
struct AndroidAlarmNotifyAgree : StepToCome {};  // may the device remind the player?
struct VideoHostingTitleProc : StepToCome {};    // tells that a recording was stopped
}  // namespace quivel
