// Plays all sounds of screens, dialogs, battles and stories.
#pragma once
#include <map>
#include <span>

#include "engine/core/event.h"
#include "players.h"

namespace quivel {
// Forwards most calls to one of three players. Its own state is the movie volume and mute, the
// flag that rejects new sounds, and the start counts of environment sounds.
class SoundMgr {
public:
    static constexpr float BGM_DEFAULT_FADEOUT_TIME = 2, BGM_SAME_WAIT_TIME = 1;
    // Chooses the folder and the file endings in FilesOf. Bgm and EnvSound have an .awb file
    // beside the .acb, the others have the .acb alone.
    enum class LoadType { Se, Bgm, Voice, TemporaryVoice, EnvSound };
    using Done = std::function<void()>;
    using Paths = std::vector<std::string>;
    SoundMgr();
    void SetCueInfo();  // throws if the built-in sounds are missing

    // ---- sound effects
    void PlaySe(SeType type) { se_.Play(type); }
    // Use this overload when the cue lies in a sheet of another name.
    void PlaySeByStr(std::string_view cue, std::string_view AcbName, float fadeInTime = 0, std::int64_t startTime = 0) {
        se_.PlayByStr(cue, AcbName, fadeInTime, startTime);
    }
    // Takes the cue's name as the sheet's name as well: PlaySeByStr("a", 0.5f) plays cue "a" of
    // sheet "a" with a fade-in of 0.5.
    void PlaySeByStr(std::string_view cue, float fadeInTime = 0, std::int64_t startTime = 0) {
        se_.PlayByStr(cue, cue, fadeInTime, startTime);
    }
    void PlayLoopSe(SeType type) { se_.PlayLoop(type); }
    void PlayLoopSeByStr(std::string_view cue, float fadeInTime = 0, std::int64_t startTime = 0) {
        se_.PlayLoopByStr(cue, fadeInTime, startTime);
    }
    template <class Sound>
    void SetCueControl(Sound sound, std::string_view param, float num) {
        se_.SetCueControl(sound, param, num);
    }
    // Sound can be whatever Se::Stop accepts. StopEnvSound passes a name.
    template <class Sound>
    void StopSe(Sound sound, float fadeOutTime = 0) {
        se_.Stop(sound, fadeOutTime);
    }
    void StopSeAll(float fadeOutTime = 0) { se_.StopAll(fadeOutTime); }
    void PlayToggleSe(bool isOn) { PlaySe(isOn ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF); }

    // ---- environment sounds
    void PlayEnvSound(std::string_view cue, float fadeInTime = 0, std::int64_t startTime = 0);
    // The fade time is also the delay before the cue sheet is removed, unless the sound has been
    // started again by then.
    void StopEnvSound(std::string_view cue, float fadeoutTime = 0);

    // ---- voices
    void PlayVoice(Voice::EmotionType type, int skinId, Voice::PathList pathList = {}, std::string_view voiceId = {},
                   bool isEvolved = false) {
        voice_.Play(type, skinId, std::move(pathList), voiceId, isEvolved);
    }
    void PlayVoiceByKey(std::string_view quenameid, bool forcePlay = false) { voice_.PlayByKey(quenameid, forcePlay); }
    void PlayVoiceScenario(std::string_view cuename, float fadeout = 0) { voice_.PlayScenario(cuename, fadeout); }
    // Returns the fade time it was given, so that a caller can wait that long. Nothing is
    // measured.
    float StopVoice(float fadeout = 0) { return voice_.StopVoice(fadeout), fadeout; }
    float StopVoiceAll(float fadeout = 0) { return voice_.StopAll(fadeout), fadeout; }
    bool IsVoicePlaying() const { return voice_.IsPlaying(); }
    void SetUseDownloadVoice(bool isUse);

    // ---- music. The stage's own music can't be played by type; such a call does nothing.
    void PlayBGM(BgmType type, float fadetime = 0) {
        if (type != BgmType::BATTLE) bgm_.Play(type, fadetime);
    }
    void PlayBGM(std::string_view cuename, float fadeInTime = 0, std::int64_t startTime = 0) {
        bgm_.Play(cuename, fadeInTime, startTime);
    }
    void PlayCrossFadeBGM(BgmType type, float fadeOutTime, float fadeInTime, std::int64_t startTime = 0) {
        if (type != BgmType::BATTLE) bgm_.PlayCrossFade(type, fadeOutTime, fadeInTime, startTime);
    }
    void PlayCrossFadeBGM(std::string_view cuename, float fadeOutTime, float fadeInTime, std::int64_t startTime = 0) {
        bgm_.PlayCrossFade(cuename, fadeOutTime, fadeInTime, startTime);
    }
    void PlayFadeOutBGM(BgmType type, float fadeouttime, float fadeintime) {
        bgm_.PlayFadeOut(type, fadeouttime, fadeintime);
    }
    void PauseBGM() { bgm_.Pause(); }
    // The callback comes first here but last in Bgm::Stop. Without a time the fade is 0, not
    // BGM_DEFAULT_FADEOUT_TIME.
    void StopBGM(Done OnStopped = {}, float fadetime = 0) { bgm_.Stop(fadetime, std::move(OnStopped)); }
    void StopAllBGM(float fadetime = 0) { bgm_.StopAll(fadetime); }
    bool IsPlayBGM(BgmType type) const { return bgm_.IsPlayBGM(type); }
    // When the music already plays, onPlay still runs, after a wait. Otherwise the current music
    // fades out first.
    void Stop_Play_BGM(BgmType, Done onPlay = {}, float fadeoutTime = 0.5f);  // does nothing if it already plays
    // Starts from the current volume. Without an audio manager the volume jumps to `to` at once.
    void FadeBgmVolume(float to, float time);

    // ---- loading the files of cue sheets. onLoaded is always called, possibly before the function returns. The
    // functions return the requested files.
    Paths Load(LoadType, std::string_view cueSheet, Done onLoaded);
    void Unload(LoadType, std::string_view cueSheet);
    // Expects sheet names, although the type is Paths. Each name goes through FilesOf again, so a
    // path returned by Load would become "s/s/a.acb.acb" instead of "s/a.acb".
    void Unload(LoadType type, const Paths& cueSheets) {
        for (auto& sheet : cueSheets) Unload(type, sheet);
    }
    // Returns only the .acb path, or an empty string for the built-in sheet.
    std::string LoadSe(std::string_view sheet, Done onLoaded = {}) {
        return First(Load(LoadType::Se, sheet, std::move(onLoaded)));
    }
    // Takes one name or a list of names; the argument picks the overload of Unload.
    template <class Sheets>
    void UnloadSe(const Sheets& sheets) {
        Unload(LoadType::Se, sheets);
    }
    // Returns both paths, the .acb and the .awb, so it gives the whole list and not just the
    // first.
    Paths LoadEnvSound(std::string_view sheet, Done onLoaded = {}) {
        return Load(LoadType::EnvSound, sheet, std::move(onLoaded));
    }
    std::string LoadVoice(std::string_view sheet, Done onLoaded = {}) {
        return First(Load(LoadType::Voice, sheet, std::move(onLoaded)));
    }
    template <class Sheets>
    void UnloadVoice(const Sheets& sheets) {
        Unload(LoadType::Voice, sheets);
    }
    std::string LoadTemporaryVoice(std::string_view sheet, Done onLoaded = {}) {
        return First(Load(LoadType::TemporaryVoice, sheet, std::move(onLoaded)));
    }
    template <class Sheets>
    void UnloadTemporaryVoice(const Sheets& sheets) {
        Unload(LoadType::TemporaryVoice, sheets);
    }
    // Builds the same path as FilesOf does for Voice, so change both together. It requests nothing
    // and makes no exception for the built-in sheet.
    static std::string GetVoiceLoadPath(std::string_view sheet) { return "v/" + std::string(sheet) + ".acb"; }
    Paths LoadBGM(BgmType type, Done onLoaded = {}) {
        // The enumerator is the index into bgmRows, so both must keep the same order.
        return LoadBGM(bgmRows[int(type)].CueSheet, std::move(onLoaded));
    }
    Paths LoadBGM(std::string_view sheet, Done onLoaded = {});
    void UnloadBGM(BgmType type) { UnloadBGM(bgmRows[int(type)].CueSheet); }
    void UnloadBGM(std::string_view sheet);
    // Takes sheet names, not paths. Empty names and built-in music are skipped.
    void UnloadBGM(const Paths& sheets) {
        for (auto& sheet : sheets) UnloadBGM(sheet);
    }

    // ---- volumes, 0 to 1. To keep a change, the caller must store it.
    void SetBgmVolume(float prm) { bgm_.SetVolume(prm); }
    void SetSeVolume(float prm) { se_.SetVolume(prm); }
    void SetVoiceVolume(float prm) { voice_.SetVolume(prm); }
    float GetBgmVolume() const { return bgm_.GetVolume(); }
    float GetSeVolume() const { return se_.GetVolume(); }
    float GetVoiceVolume() const { return voice_.GetVolume(); }
    void BgmMute(bool isMute) { bgm_.Mute(isMute); }
    void SeMute(bool isMute) { se_.Mute(isMute); }
    void VoiceMute(bool isMute) { voice_.Mute(isMute); }
    bool IsBgmMuted() const { return bgm_.IsMuted(); }
    bool IsSeMuted() const { return se_.IsMuted(); }
    bool IsVoiceMuted() const { return voice_.IsMuted(); }
    // Sets all four mutes. The movie volume is kept, so unmuting restores it.
    void AllMute(bool isMute);
    void SetMovieVolume(float volume);
    void MovieMute(bool isMute);
    float GetMovieVolume() const { return movieVolume_; }
    bool IsMovieMuted() const { return isMovieMute_; }

    // true while a battle is fast-forwarded. Effects and voices check it before they load sounds.
    void SetRejectNewSound(bool isMute) { rejectNewSound_ = isMute; }
    bool IsRejectNewSound() const { return rejectNewSound_; }

private:
    // The list is empty when nothing had to be requested, so paths[0] needs the test.
    static std::string First(const Paths& paths) { return paths.empty() ? "" : paths[0]; }
    Se se_;
    Bgm bgm_;
    Voice voice_;
    // Kept apart from the mute, so that it can change while movies are silent.
    float movieVolume_ = 1;
    bool isMovieMute_ = false, rejectNewSound_ = false;
    // counts the starts of each sound, so that an earlier stop doesn't end a later start
    std::map<std::string, int, std::less<>> envStarts_;
};
}  // namespace quivel
