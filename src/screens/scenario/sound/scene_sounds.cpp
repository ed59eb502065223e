#include "scene_sounds.h"

#include <algorithm>

#include "engine/audio/audio.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"

namespace quivel::scenario {
static SoundMgr& Sound() { return GameMgr::GetIns()->GetSoundMgr(); }
static std::int64_t Milliseconds(float seconds) { return std::int64_t(double(std::clamp(seconds, 0.f, 1e6f)) * 1000); }

// ---- music

BgmManager::BgmManager(const SoundDefaults& defaults) : defaults_(defaults) {}
void BgmManager::SetVolume(float volume) { engine::Audio::Get().SetCategoryVolume(CATEGORY_NAME, volume); }
void BgmManager::Play(const std::string& id, float startTime, FadeTime fadeInTime) {
    float const usual = startTime == 0 ? defaults_.BgmFadeInTimeWhenPlayTop : defaults_.BgmFadeInTimeWhenPlayMiddle;
    Sound().PlayBGM(id, fadeInTime.value_or(usual), Milliseconds(startTime));
}
void BgmManager::Stop(FadeTime fadeOutTime) { Sound().StopBGM({}, fadeOutTime.value_or(defaults_.BgmFadeOutTime)); }
void BgmManager::CrossFade(const std::string& id, float startTime, FadeTime fadeOutTime, FadeTime fadeInTime) {
    Sound().PlayCrossFadeBGM(id, fadeOutTime.value_or(defaults_.BgmCrossFadeOutTime),
                             fadeInTime.value_or(defaults_.BgmCrossFadeInTime), Milliseconds(startTime));
}

// ---- effects, and the sounds of a place

static void Forget(std::vector<std::string>& ids, const std::string& id) {
    if (auto const found = std::ranges::find(ids, id); found != ids.end()) ids.erase(found);
}

void SeManager::Play(const std::string& id, float startTime, FadeTime fadeInTime) {
    Sound().PlaySeByStr(id, fadeInTime.value_or(0), Milliseconds(startTime));
    _notStopIds.push_back(id);
}
void SeManager::Stop(const std::string& id, FadeTime fadeOutTime) {
    Sound().StopSe(std::string_view(id), fadeOutTime.value_or(_defaultFadeOutTime));
    Forget(_notStopIds, id);
}
void SeManager::StopAll(FadeTime fadeOutTime) {
    while (!_notStopIds.empty()) Stop(std::string(_notStopIds[0]), fadeOutTime);
}

EnvironmentSoundManager::EnvironmentSoundManager(float defaultFadeInTime, float defaultFadeOutTime)
    : _defaultFadeInTime(defaultFadeInTime), _defaultFadeOutTime(defaultFadeOutTime) {}
void EnvironmentSoundManager::SetVolume(float volume) { engine::Audio::Get().SetCategoryVolume(CATEGORY_NAME, volume); }
void EnvironmentSoundManager::Play(const std::string& id, float startTime, FadeTime fadeInTime) {
    Sound().PlayEnvSound(id, fadeInTime.value_or(_defaultFadeInTime), Milliseconds(startTime));
    _notStopIds.push_back(id);
}
void EnvironmentSoundManager::Stop(const std::string& id, FadeTime fadeOutTime) {
    Sound().StopEnvSound(id, fadeOutTime.value_or(_defaultFadeOutTime));
    Forget(_notStopIds, id);
}
void EnvironmentSoundManager::StopAll(FadeTime fadeOutTime) {
    while (!_notStopIds.empty()) Stop(std::string(_notStopIds[0]), fadeOutTime);
}

// ---- voices

void VoiceManager::PlayVoice(const std::string& id) {
    if (canPlayVoice_) Sound().PlayVoiceScenario(id, _defaultFadeOutTime);
    isPlayingVoice_ = isTalking_ = true;
}
void VoiceManager::StopVoice(FadeTime fadeOutTime) {
    if (!isPlayingVoice_) return;
    if (canPlayVoice_) Sound().StopVoiceAll(fadeOutTime.value_or(_defaultFadeOutTime));
    End();
}
void VoiceManager::End() {
    isPlayingVoice_ = isTalking_ = false;
    OnEndVoice();
}
void VoiceManager::PlayLogVoice(const std::string& id) {
    if (canPlayVoice_) Sound().PlayVoiceScenario(id, _defaultFadeOutTime);
    _isPlayingLogVoice = true;
}
void VoiceManager::StopLogVoice(FadeTime fadeOutTime) {
    if (!std::exchange(_isPlayingLogVoice, false)) return;
    if (canPlayVoice_) Sound().StopVoiceAll(fadeOutTime.value_or(_defaultFadeOutTime));
}
void VoiceManager::Update() {
    if (!isPlayingVoice_ || !canPlayVoice_) return;
    if (!Sound().IsVoicePlaying()) return End();
    float const volume = Sound().IsVoiceMuted() ? 0 : Sound().GetVoiceVolume();
    if (volume >= LIPSYNC_MIN_VOLUME)  // else there is nothing to measure
        isTalking_ = engine::Audio::Get().PeakLevel(BUS_NAME) >= volume * TALKING_MIN_PEAKLEVEL;
}

// ---- all of them

void SceneSounds::Init(const SoundDefaults& d, bool canPlayVoice) {
    Bgm = BgmManager(d);
    Se = SeManager(d.SeFadeOutTime);
    Environment = EnvironmentSoundManager(d.EnvSoundFadeInTime, d.EnvSoundFadeOutTime);
    Voice.Init(d.VoiceFadeOutTime, canPlayVoice);
    Bgm.SetVolume(d.BgmVolume);
    Environment.SetVolume(d.EnvSoundVolume);
    Sound().SetMovieVolume(d.MovieVolume);
}
void SceneSounds::StopAll(float fadeOutTime) {
    Bgm.Stop(fadeOutTime);
    Environment.StopAll(fadeOutTime);
    Se.StopAll(fadeOutTime);
    Voice.StopAll(fadeOutTime);
}
}  // namespace quivel::scenario
