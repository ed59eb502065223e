// Sound effects, music and voices, each with its own volume and mute.
#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "bgm_type.h"
#include "game/decks/class_chara_prm.h"
#include "se_type.h"

namespace quivel {
class SoundPlayer {
public:
    SoundPlayer(std::string_view category, float volume, bool isMuted);
    void SetVolume(float);
    void Mute(bool);
    float GetVolume() const { return volume_; }
    bool IsMuted() const { return isMuted_; }

private:
    std::string_view category_;
    float volume_ = 1;
    bool isMuted_ = false;
};

// Times are in seconds, but startTime is a position in milliseconds. These functions never throw.
class Se : public SoundPlayer {
public:
    using TYPE = SeType;
    static constexpr std::string_view CUESHEETNAME_LOGINBONUS = "se_login";
    static constexpr double BTL_SMN_SE_DUPLICATE_CHECK_SECONDS = 0.18;
    Se();
    static std::string_view SheetOf(TYPE);
    void Play(TYPE type) {
        if (type != TYPE::NONE) PlayLoop(type);
    }
    void PlayLoop(TYPE);  // the same: the cue itself says whether it repeats until it is stopped
    // Sounds of cards and summons ("btl", "smn") aren't repeated immediately.
    void PlayByStr(std::string_view SeStr, std::string_view AcbName, float fadeInTime = 0, std::int64_t startTime = 0);
    void PlayLoopByStr(std::string_view SeStr, float fadeInTime = 0, std::int64_t startTime = 0);
    void SetCueControl(std::string_view cuename, std::string_view param, float num);
    void SetCueControl(TYPE type, std::string_view param, float num) {
        SetCueControl(seRows[int(type)].cue, param, num);
    }
    void Stop(std::string_view cuename, float fadeOutTime);
    void Stop(TYPE type, float fadetime) { Stop(seRows[int(type)].cue, fadetime); }
    void StopAll(float fadeOutTime);

private:
    std::string lastName_;
    double lastTime_ = -1;
};

class Bgm : public SoundPlayer {
public:
    using BGM_TYPE = BgmType;
    Bgm();
    static BgmType PreInstalled(std::string_view cuename);  // NONE: it must be downloaded
    bool IsPlayBGM(BgmType) const;                          // NONE: any music
    void Play(BgmType, float FadeTime, std::int64_t startTime = 0);
    void Play(std::string_view cuename, float fadeInTime, std::int64_t startTime = 0);
    void PlayCrossFade(BgmType, float fadeOutTime, float fadeInTime, std::int64_t startTime = 0);
    void PlayCrossFade(std::string_view cuename, float fadeOutTime, float fadeInTime, std::int64_t startTime = 0);
    void PlayFadeOut(BgmType, float FadeOutTime, float FadeInTime);  // fades out first, then fades in
    void Pause();
    void Stop(float FadeTime, std::function<void()> onStopped = {});
    void StopAll(float FadeTime);

private:
    void Start(std::string_view sheet, std::string_view cue, float fadeIn, float after, std::int64_t startTime);
    void NextSource(float fadeOutTime);  // lets the old and the new music overlap
    std::string playing_;
    int source_ = 0;
};

class Voice : public SoundPlayer {
public:
    using EmotionType = ClassCharaPrm::EmotionType;
    // receives the loaded files; the caller must release them
    using PathList = std::shared_ptr<std::vector<std::string>>;
    Voice();
    void Play(EmotionType, int skinId, PathList pathList = {}, std::string_view voiceId = {}, bool isEvolved = false);
    static std::string GetEmotionCueName(EmotionType, int skinId, bool isEvolved);  // "": the leader has no such line
    static std::string GetEmotionCueSheet(EmotionType, int skinId);
    void PlayByKey(std::string_view quenameid, bool forcePlay);
    void PlayScenario(std::string_view cuename, float fadeout);
    void StopScenario(float fadeout);
    void StopVoice(float fadeout);
    void StopAll(float fadeout);
    bool IsPlaying() const;

private:
    int scenarioSource_ = 0;
};
}  // namespace quivel
