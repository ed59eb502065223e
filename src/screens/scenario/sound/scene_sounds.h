// The sounds of a scene: music, effects, ambient sounds, and one voice at a time. A screen that plays scenes adds a
// SceneSounds and passes it the commands.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/core/component.h"
#include "engine/core/event.h"
#include "game/scenario/common_param.h"

namespace quivel {
struct SceneCommand;
struct SceneRules;
struct SceneScript;
}  // namespace quivel

namespace quivel::scenario {
using FadeTime = std::optional<float>;  // seconds; nullopt uses the default of all scenes

class BgmManager {
public:
    static constexpr std::string_view CATEGORY_NAME = "Sub_bgm";
    explicit BgmManager(const CommonParam&);
    void SetVolume(float volume);
    void Play(const std::string& id, float startTime = 0, FadeTime fadeInTime = {});
    void Stop(FadeTime fadeOutTime = {});
    void CrossFade(const std::string& id, float startTime = 0, FadeTime fadeOutTime = {}, FadeTime fadeInTime = {});

private:
    CommonParam defaults_;
};

// Remembers what it has started, so that it can stop everything.
class SeManager {
public:
    explicit SeManager(float defaultFadeOutTime) : _defaultFadeOutTime(defaultFadeOutTime) {}
    void Play(const std::string& id, float startTime = 0, FadeTime fadeInTime = {});
    void Stop(const std::string& id, FadeTime fadeOutTime = {});
    void StopAll(FadeTime fadeOutTime = {});

private:
    float _defaultFadeOutTime;
    std::vector<std::string> _notStopIds;
};

class EnvironmentSoundManager {
public:
    static constexpr std::string_view CATEGORY_NAME = "Sub_se";
    EnvironmentSoundManager(float defaultFadeInTime, float defaultFadeOutTime);
    void SetVolume(float volume);
    void Play(const std::string& id, float startTime = 0, FadeTime fadeInTime = {});
    void Stop(const std::string& id, FadeTime fadeOutTime = {});
    void StopAll(FadeTime fadeOutTime = {});

private:
    float _defaultFadeInTime, _defaultFadeOutTime;
    std::vector<std::string> _notStopIds;
};

// If voices are off, a voice counts as playing until it is stopped. So mouths and auto-play follow the text.
class VoiceManager {
public:
    static constexpr float LIPSYNC_MIN_VOLUME = 0.3f, TALKING_MIN_PEAKLEVEL = 0.03f;
    static constexpr std::string_view BUS_NAME = "BUS3";
    void Init(float defaultVoiceFadeOutTime, bool canPlayVoice) {
        _defaultFadeOutTime = defaultVoiceFadeOutTime, canPlayVoice_ = canPlayVoice;
    }
    void PlayVoice(const std::string& id);
    void StopVoice(FadeTime fadeOutTime = {});
    void PlayLogVoice(const std::string& id);  // played from the log
    void StopLogVoice(FadeTime fadeOutTime = {});
    void StopAll(float fadeOutTime) { StopVoice(fadeOutTime), StopLogVoice(fadeOutTime); }
    void Update();
    bool CanPlayVoice() const { return canPlayVoice_; }
    bool IsPlayingVoice() const { return isPlayingVoice_; }
    bool IsTalking() const { return isTalking_; }  // whether mouths should move
    engine::Event<void()> OnEndVoice;              // called when a voice has ended or was stopped

private:
    void End();
    float _defaultFadeOutTime = 0;
    bool canPlayVoice_ = true, isPlayingVoice_ = false, isTalking_ = false, _isPlayingLogVoice = false;
};

class SceneSounds : public engine::Component {
public:
    void Init(const CommonParam&, bool canPlayVoice);  // call this for each scene
    BgmManager Bgm{{}};
    SeManager Se{0};
    EnvironmentSoundManager Environment{0, 0};
    VoiceManager Voice;

    // Runs a command if it is about sounds or a film's volume. Returns false for other commands. While the player
    // skips, music and ambient sounds change as usual, but effects and voices aren't played.
    bool Do(const SceneCommand&, const SceneScript&, bool isSkip);
    void StopBeforeSkip(const SceneRules&);  // stops effects
    void StopAll();                          // call this at the end of the scene; voices have already stopped by then

    void Update() override { Voice.Update(); }
};
}  // namespace quivel::scenario
