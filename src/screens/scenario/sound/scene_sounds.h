// What a scene lets be heard: music, effects, the sounds of its place, and one voice at a time. Whoever plays the scene
// adds a SceneSounds to his screen and gives it the rows of the scene's table.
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
using FadeTime = std::optional<float>;  // seconds; none: as all scenes do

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

// Knows what it has started, so that all of it can be stopped.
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

// Where the player hears no voices, one counts as playing until it is stopped: mouths and automatic reading then follow
// the text.
class VoiceManager {
public:
    static constexpr float LIPSYNC_MIN_VOLUME = 0.3f, TALKING_MIN_PEAKLEVEL = 0.03f;
    static constexpr std::string_view BUS_NAME = "BUS3";
    void Init(float defaultVoiceFadeOutTime, bool canPlayVoice) {
        _defaultFadeOutTime = defaultVoiceFadeOutTime, canPlayVoice_ = canPlayVoice;
    }
    void PlayVoice(const std::string& id);
    void StopVoice(FadeTime fadeOutTime = {});
    void PlayLogVoice(const std::string& id);  // from the log of what was said
    void StopLogVoice(FadeTime fadeOutTime = {});
    void StopAll(float fadeOutTime) { StopVoice(fadeOutTime), StopLogVoice(fadeOutTime); }
    void Update();
    bool CanPlayVoice() const { return canPlayVoice_; }
    bool IsPlayingVoice() const { return isPlayingVoice_; }
    bool IsTalking() const { return isTalking_; }  // mouths move
    engine::Event<void()> OnEndVoice;              // by itself, or stopped

private:
    void End();
    float _defaultFadeOutTime = 0;
    bool canPlayVoice_ = true, isPlayingVoice_ = false, isTalking_ = false, _isPlayingLogVoice = false;
};

class SceneSounds : public engine::Component {
public:
    void Init(const CommonParam&, bool canPlayVoice);  // for each scene anew
    BgmManager Bgm{{}};
    SeManager Se{0};
    EnvironmentSoundManager Environment{0, 0};
    VoiceManager Voice;

    // Plays a row that is about sounds, or a film's volume; false: it is about something else. While the player skips,
    // music and places go on as if he had heard all, effects and voices don't.
    bool Do(const SceneCommand&, const SceneScript&, bool isSkip);
    void StopBeforeSkip(const SceneRules&);  // effects
    void StopAll();                          // at the end of the scene; voices have gone by then

    void Update() override { Voice.Update(); }
};
}  // namespace quivel::scenario
