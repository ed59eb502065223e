/*
 * Turns the sound commands of a scene into calls to the shared sound manager and audio engine.
 * SceneSounds::Do picks the part that a command belongs to and passes on its file or id, start
 * time and fade, where a missing fade usually means that part's default. Effects and ambient
 * sounds list the ids they have started, and their StopAll works through that list. Voices keep
 * flags instead, which Update refreshes in each frame to move mouths and to notice the end. Init
 * has to come before a scene's commands, as it supplies the defaults.
 */
#include "scene_sounds.h"

#include <algorithm>

#include "engine/audio/audio.h"
#include "engine/core/log.h"
#include "game/game_mgr.h"
#include "game/scenario/scene_script.h"
#include "game/sound/sound_mgr.h"

namespace quivel::scenario {
static SoundMgr& Sound() { return GameMgr::GetIns()->GetSoundMgr(); }
// Limits the time to between 0 and a million seconds, so a negative one starts at the top and a
// huge one can't overflow the integer. 1.5 gives 1500.
static std::int64_t Milliseconds(float seconds) { return std::int64_t(double(std::clamp(seconds, 0.f, 1e6f)) * 1000); }

// ---- music

BgmManager::BgmManager(const CommonParam& defaults) : defaults_(defaults) {}
void BgmManager::SetVolume(float volume) { engine::Audio::Get().SetCategoryVolume(CATEGORY_NAME, volume); }
void BgmManager::Play(const std::string& id, float startTime, FadeTime fadeInTime) {
    // Only a start at exactly 0 takes the fade for the top; a start at 12.5 takes the other one. A
    // fade from the caller, even 0, replaces both.
    float const usual =
        startTime == 0 ? defaults_.DefaultBgmFadeInTimeWhenPlayTop : defaults_.DefaultBgmFadeInTimeWhenPlayMiddle;
    Sound().PlayBGM(id, fadeInTime.value_or(usual), Milliseconds(startTime));
}
void BgmManager::Stop(FadeTime fadeOutTime) {
    Sound().StopBGM({}, fadeOutTime.value_or(defaults_.DefaultBgmFadeOutTime));
}
void BgmManager::CrossFade(const std::string& id, float startTime, FadeTime fadeOutTime, FadeTime fadeInTime) {
    Sound().PlayCrossFadeBGM(id, fadeOutTime.value_or(defaults_.DefaultBgmCrossFadeOutTime),
                             fadeInTime.value_or(defaults_.DefaultBgmCrossFadeInTime), Milliseconds(startTime));
}

// ---- effects and ambient sounds

static void Forget(std::vector<std::string>& ids, const std::string& id) {
    // Removes one match only, because an id is listed once for each time it was played.
    if (auto const found = std::ranges::find(ids, id); found != ids.end()) ids.erase(found);
}

void SeManager::Play(const std::string& id, float startTime, FadeTime fadeInTime) {
    // Effects have no default for fading in, so a missing time means 0.
    Sound().PlaySeByStr(id, fadeInTime.value_or(0), Milliseconds(startTime));
    // The id stays listed when the sound ends by itself, so StopAll may also ask for the stop of
    // sounds that are already over.
    _notStopIds.push_back(id);
}
void SeManager::Stop(const std::string& id, FadeTime fadeOutTime) {
    Sound().StopSe(std::string_view(id), fadeOutTime.value_or(_defaultFadeOutTime));
    Forget(_notStopIds, id);
}
// Each Stop takes an id off the list, which ends the loop. The id is copied because Stop erases
// the list entry that a reference would point to.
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
    // Mouths start to move at once. With voices on, Update soon corrects isTalking_ from the
    // measured level.
    isPlayingVoice_ = isTalking_ = true;
}
void VoiceManager::StopVoice(FadeTime fadeOutTime) {
    if (!isPlayingVoice_) return;
    if (canPlayVoice_) Sound().StopVoiceAll(fadeOutTime.value_or(_defaultFadeOutTime));
    // Called now and not after the fade, so OnEndVoice can arrive while the voice is still fading
    // out.
    End();
}
void VoiceManager::End() {
    // The flags are cleared before the event, so that a handler can start the next voice without
    // having its flags overwritten.
    isPlayingVoice_ = isTalking_ = false;
    OnEndVoice();
}
void VoiceManager::PlayLogVoice(const std::string& id) {
    if (canPlayVoice_) Sound().PlayVoiceScenario(id, _defaultFadeOutTime);
    // A voice from the log has its own flag and leaves the scene's flags alone, so StopLogVoice
    // raises no OnEndVoice.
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
    // The threshold shrinks with the volume: at 0.5 a peak of 0.015 is enough to count as talking.
    // Below 0.3, and when muted, isTalking_ keeps its last value until the voice ends.
    if (volume >= LIPSYNC_MIN_VOLUME)  // otherwise the level is too low to measure
        isTalking_ = engine::Audio::Get().PeakLevel(BUS_NAME) >= volume * TALKING_MIN_PEAKLEVEL;
}

// ---- all sounds

void SceneSounds::Init(const CommonParam& all, bool canPlayVoice) {
    // The new managers start with empty lists, so sounds of an earlier scene have to be stopped
    // before this. Voice is only given new settings and keeps its event handlers.
    Bgm = BgmManager(all);
    Se = SeManager(all.DefaultSeFadeOutTime);
    Environment = EnvironmentSoundManager(all.DefaultEnvSoundFadeInTime, all.DefaultEnvSoundFadeOutTime);
    Voice.Init(all.DefaultVoiceFadeOutTime, canPlayVoice);
    Bgm.SetVolume(all.DefaultBgmVolume);
    Environment.SetVolume(all.DefaultEnvSoundVolume);
    Sound().SetMovieVolume(all.DefaultMovieVolume);
}
void SceneSounds::StopBeforeSkip(const SceneRules& rules) {
    // A negative fade in the rules selects the default for effects, while 0 cuts them off at once.
    Se.StopAll(rules.SkippedEffectsFade < 0 ? FadeTime() : rules.SkippedEffectsFade);
}
void SceneSounds::StopAll() {
    constexpr float BGM_FADEOUT_TIME = 2, SE_FADEOUT_TIME = 1;
    Bgm.Stop(BGM_FADEOUT_TIME);
    Environment.StopAll(SE_FADEOUT_TIME);
    Se.StopAll(SE_FADEOUT_TIME);
}

// Keeps a missing time apart from a zero one: without the key the default applies, and a negative
// number becomes 0.
static FadeTime TimeIn(const SceneCommand& command, int key) {
    if (!command.Find(key)) return {};
    return std::max(0.f, command.Number(key, 0));
}
// Returns the file for the command's id. If it's unknown, it logs a warning and returns "".
static std::string FileOf(const std::map<std::string, std::string>& files, const SceneCommand& command) {
    auto const found = files.find(command.Text(0));
    if (found != files.end()) return found->second;
    engine::LogWarning("a scene has no sound " + command.Text(0));
    return {};
}

// The result says whether the command belongs here, not whether anything was heard. It is true
// even if the sound is unknown or dropped because of a skip.
bool SceneSounds::Do(const SceneCommand& c, const SceneScript& scene, bool isSkip) {
    switch (c.type) {
        case SceneCommand::BgmVolume:
            return Bgm.SetVolume(c.Number(0, 0)), true;
        case SceneCommand::BgmPlay:
            if (auto const file = FileOf(scene.bgms, c); !file.empty()) Bgm.Play(file, c.Number(1, 0), TimeIn(c, 2));
            return true;
        case SceneCommand::BgmStop:
            return Bgm.Stop(TimeIn(c, 0)), true;
        case SceneCommand::BgmCrossFade:
            if (auto const file = FileOf(scene.bgms, c); !file.empty())
                Bgm.CrossFade(file, c.Number(1, 0), TimeIn(c, 2), TimeIn(c, 3));
            return true;
        case SceneCommand::EnvironmentSoundVolume:
            return Environment.SetVolume(c.Number(0, 0)), true;
        case SceneCommand::EnvironmentSoundPlay:
            if (auto const file = FileOf(scene.environmentSounds, c); !file.empty())
                Environment.Play(file, c.Number(1, 0), TimeIn(c, 2));
            return true;
        case SceneCommand::EnvironmentSoundStop:
            if (auto const file = FileOf(scene.environmentSounds, c); !file.empty())
                Environment.Stop(file, TimeIn(c, 1));
            return true;
        case SceneCommand::VoicePlay:
            if (!isSkip && c.Find(0)) Voice.PlayVoice(c.Text(0));
            return true;
        case SceneCommand::SePlay:
            if (!isSkip) Se.Play(c.Text(0), c.Number(1, 0), TimeIn(c, 2));
            return true;
        case SceneCommand::SeStop:
            // A stop without a time cuts the effect off, unless the scene's rules have
            // StoppedEffectsFade set. Then TimeIn returns nullopt and the default fade applies.
            if (!isSkip) Se.Stop(c.Text(0), c.Find(1) || scene.Rules().StoppedEffectsFade ? TimeIn(c, 1) : FadeTime(0));
            return true;
        case SceneCommand::MovieVolume:
            return Sound().SetMovieVolume(std::clamp(c.Number(0, 0), 0.f, 1.f)), true;
        default:
            return false;
    }
}
}  // namespace quivel::scenario
