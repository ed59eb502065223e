// Restarts the game without ending the program, for example after errors that can't be repaired.
#pragma once
#include <functional>
#include <string>

#include "engine/core/component.h"

namespace quivel {
// Steps of a restart, in this order. Other code can add actions. Steps before DataStore run at once. The others run one
// second later, when the music has faded out and the screen is dark.
// clang-format off
enum class ResetStep {
    BattleRecoveryFlag, Music, Sounds, ScreenFade, VideoRecording, RoomMatch, OfflineConvention, SealedMode, SettingsCache,
    Battle, BattleObjects, DataStore, Billing, GameObjects, MusicManager, GameFont, LoadFlags, Count
};
// clang-format on

struct SoftwareReset {
    static constexpr float BGM_FADE_OUT_TIME = 1;  // in seconds
    // Restarts the game. Further calls do nothing until it has restarted.
    static void exec(const std::string& sceneName = {}, bool isFromUserDelete = false);
    static bool IsComing();  // a restart was requested: running code has one second left, and nothing new should start
    static void On(ResetStep, std::function<void()>);  // runs after the actions that the step already has
    static void ForgetSteps();                         // for another run of the program, in tests
};

struct SoftwareResetBase {
    // true from the moment when the old objects are destroyed until the first scene loads again
    static bool IsSoftwareReset() { return isSoftwareReset; }
    // The framework's part, without fading.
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
