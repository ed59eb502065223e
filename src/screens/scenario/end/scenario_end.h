// How a scene has ended, and what comes after it: the server is told, rewards are shown, and the player goes on to the
// battle, the second half, or back to the chapters. Players of scenes only report; all else happens here, and outlives
// their screen.
#pragma once
#include <functional>
#include <optional>
#include <string>

#include "game/sound/se_type.h"

namespace quivel {
struct ScenarioEndInfo {
    bool IsFailed = false;                             // given up, or a wrong choice
    bool IsRetired = false;                            // given up
    bool IsGoBadEnd = false;                           // a wrong choice
    std::optional<std::string> ChosenUnlockChapterId;  // the way that the player has chosen
    SeType SceneChangeSeType = SeType::SYS_BTN_DECIDE_TRANS;
    bool IsSucceeded() const { return !IsFailed; }
};
// What the screen that ends must still do; each may be none.
struct ScenarioScreenEnd {
    std::function<void()> StopVoices, StopSounds;  // they fade out
    std::function<void()> PlayAgain;               // the second half, on the same screen
};
void EndScenario(ScenarioEndInfo, ScenarioScreenEnd = {});
}  // namespace quivel
