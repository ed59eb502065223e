// Starts the game anew without ending the program: from the title's point of view the only way out of what cannot be
// repaired.
#pragma once
#include <functional>
#include <string>

#include "engine/core/component.h"

namespace quivel {
// What other parts do when the game starts anew, in this order. The first ones run at once, those from DataStore on a
// second later, when the music has faded and the screen is dark.
// clang-format off
enum class ResetStep {
    BattleRecoveryFlag, Music, Sounds, ScreenFade, VideoRecording, RoomMatch, OfflineConvention, SealedMode, SettingsCache,
    Battle, BattleObjects, DataStore, Billing, GameObjects, MusicManager, GameFont, LoadFlags, Count
};
// clang-format on

struct SoftwareReset {
    static constexpr float BGM_FADE_OUT_TIME = 1;  // seconds
    // Once; further calls until the new start change nothing.
    static void exec(const std::string& sceneName = {}, bool isFromUserDelete = false);
    static bool IsComing();  // asked for: what still runs has a second left, and nothing should begin
    static void On(ResetStep, std::function<void()>);  // after what the step does already
    static void ForgetSteps();                         // before another run of the program
};

struct SoftwareResetBase {
    static bool IsSoftwareReset() { return isSoftwareReset; }  // the old objects are going, the new ones aren't there
    // The framework's half, without fading.
    static void SoftwareReset(const std::string& sceneName);

private:
    friend class SoftwareResetScene;
    static inline bool isSoftwareReset = false;
};

class SoftwareResetScene : public engine::Component {
public:
    void Start() override;
};
}  // namespace quivel
