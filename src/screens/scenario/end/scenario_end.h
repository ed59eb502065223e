// What happens after a scene: the server is told, rewards are shown, and the player continues to the battle, to the
// second half, or back to the chapters. The screens of scenes only report how they ended. The rest runs here, and
// outlives those screens.
#pragma once
#include <functional>
#include <optional>
#include <string>

#include "game/sound/se_type.h"

namespace quivel {
struct ScenarioEndInfo {
    bool IsFailed = false;                             // the player left, or made a wrong choice
    bool IsRetired = false;                            // the player left
    bool IsGoBadEnd = false;                           // the player made a wrong choice
    std::optional<std::string> ChosenUnlockChapterId;  // the branch that the player has chosen
    SeType SceneChangeSeType = SeType::SYS_BTN_DECIDE_TRANS;
    bool IsSucceeded() const { return !IsFailed; }
};
// What the ending screen must still do. Each function may be empty.
struct ScenarioScreenEnd {
    std::function<void()> StopVoices, StopSounds;  // these fade out
    std::function<void()> PlayAgain;               // plays the second half on the same screen
};
void EndScenario(ScenarioEndInfo, ScenarioScreenEnd = {});
}  // namespace quivel
