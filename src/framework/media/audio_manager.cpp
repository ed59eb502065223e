/*
 * Plays music, effects and voices through three fixed groups of audio sources, which Start
 * collects from the objects built with the scene. A sound needs its cue sheet first: the music and
 * voice functions add it themselves, while effects are refused if it isn't loaded. Music and
 * voices use the source the caller names, whereas effects take a free one and return its index for
 * later calls. _bgmName holds the current music for all music sources together.
 */
#include "framework/media/audio_manager.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "framework/assets/asset_handle.h"
#include "framework/toolbox.h"

namespace quivel {
using namespace engine;

// Cuts off fractions of a millisecond: 0.25 gives 250.
static int MilliSeconds(float seconds) { return int(seconds * 1000); }

// Removes the parts wherever they occur, not just at the end, and starts again from the front
// after each removal. A part must not be empty, or the loop would never end.
static std::string Without(std::string text, std::initializer_list<std::string_view> parts) {
    for (auto const part : parts)
        for (std::size_t at; (at = text.find(part)) != text.npos;) text.erase(at, part.size());
    return text;
}

void AudioManager::Fields(Binder& b) {
    b("_bgmParent", _bgmParent);
    b("_seParent", _seParent);
    b("_voiceParent", _voiceParent);
}

// The order of the children becomes the index of each source. A missing parent gives an empty
// group. The manager is published in Toolbox last, when the groups are ready.
void AudioManager::Start() {
    auto const collect = [](auto& parent) {
        Sources sources;
        if (parent)
            for (auto* source : parent->template GetComponentsInChildren<AudioSource>(true)) {
                source->ResetFader();
                sources.emplace_back(source);
            }
        return sources;
    };
    _bgm = collect(_bgmParent), _se = collect(_seParent), _voice = collect(_voiceParent);
    for (auto& source : _bgm) source->fadeOutTime = BGM_FADEOUT_TIME;
    Toolbox::AudioManager = this;
}

// ---- cue sheets

bool AudioManager::IsAvailableCueSheet(std::string_view cueName) const {
    return Audio::Get().FindCueSheet(cueName) != nullptr;
}

// Returns true at once if the sheet is loaded under its own name or the name of its file, so
// repeated calls are cheap.
bool AudioManager::AddCueSheet(std::string_view name, std::string_view acbFile, std::string_view subFolderPath,
                               std::string_view awbname) {
    std::string const sheet = Without(std::string(name), {ACB_EXTENSION});
    if (IsAvailableCueSheet(sheet) || IsAvailableCueSheet(acbFile)) return true;
    bool const isBuiltIn = std::find(STR_PREINSTALL_FILENAME.begin(), STR_PREINSTALL_FILENAME.end(), sheet) !=
                           STR_PREINSTALL_FILENAME.end();
    // tables from outside can contain such names
    if (!isBuiltIn && !IsSafeAssetName(std::string(subFolderPath).append(acbFile))) return false;
    // Built-in sheets keep a relative path, while downloaded ones lie below the folder for stored
    // data.
    std::string const folder = (isBuiltIn ? "" : AppFolders::persistentData + "/") + std::string(subFolderPath);
    // An empty awbname must stay empty. With the folder in front it would look like a real file.
    return Audio::Get().AddCueSheet(sheet, folder + std::string(acbFile),
                                    awbname.empty() ? "" : folder + std::string(awbname));
}
// Here acbFile and awbname are passed on as they are, with no folder added, so the caller gives
// the complete path.
bool AudioManager::AddCueSheetFromFileName(std::string_view name, const std::string& acbFile,
                                           const std::string& awbname) {
    std::string const sheet = Without(std::string(name), {ACB_EXTENSION});
    return IsAvailableCueSheet(sheet) || Audio::Get().AddCueSheet(sheet, acbFile, awbname);
}
// Callers may pass a file name with subfolder and ending. Both are removed, because sheets are
// registered under the bare name.
void AudioManager::RemoveCueSheet(std::string_view name) {
    Audio::Get().RemoveCueSheet(
        Without(std::string(name), {AWB_EXTENSION, ACB_EXTENSION, STR_SUBFOLDER_SE, STR_SUBFOLDER_BGM}));
}
void AudioManager::RemoveCueSheet(std::span<const std::string> nameList) {
    for (auto& name : nameList) RemoveCueSheet(name);
}
// Returns milliseconds, rounded: 1.2346 seconds gives 1235. The result is -1 if the sheet or its
// cue is missing.
std::int64_t AudioManager::GetMusicLength(std::string_view acbName) const {
    auto* const sheet = Audio::Get().FindCueSheet(acbName);
    auto* const cue = sheet ? sheet->Find(0) : nullptr;
    return cue ? std::int64_t(cue->length * 1000 + 0.5) : -1;
}

// ---- music

int AudioManager::PlayBgmFromName(std::string_view cueSheet, std::string_view cueName, std::string_view acbName,
                                  std::string_view awbName, int bgmId, bool loop, float FadeInfime, float OffsetTime,
                                  std::int64_t startTime) {
    // The same music goes on without a restart. So -1 means that nothing new was started, not
    // always a failure. The name is shared, so this also applies if another bgmId plays the cue.
    if (_bgmName == cueName) return -1;
    auto const file = [](std::string_view name, std::string_view ending) {
        return name.empty() ? std::string() : std::string(name).append(ending);
    };
    // The sheet is added before the old music stops. If that fails, the old music plays on.
    if (!AddCueSheet(cueSheet, file(acbName, ACB_EXTENSION), STR_SUBFOLDER_BGM, file(awbName, AWB_EXTENSION)))
        return -1;
    StopBgm(bgmId);
    auto& source = Bgm(bgmId);
    source.cueSheet = cueSheet, source.cueName = cueName;
    // The reset comes before the new fade values, so it can't undo them.
    source.ResetFader();
    source.startTime = startTime;
    // FadeInfime is in seconds and gets converted; OffsetTime is passed on without conversion.
    source.fadeInTime = MilliSeconds(FadeInfime);
    source.fadeInStartOffset = int(OffsetTime);
    source.loop = loop;
    source.Play();
    // Must follow StopBgm, which clears the name.
    _bgmName = cueName;
    return 0;
}
// Clearing the name lets PlayBgmFromName start the same cue again.
void AudioManager::StopBgm(int bgmId) {
    _bgmName.clear();
    Bgm(bgmId).Stop();
}
void AudioManager::StopFadeBgm(int bgmId, float time) {
    // Must be set before the stop that uses it. The value stays on the source for later stops too.
    Bgm(bgmId).fadeOutTime = MilliSeconds(time);
    StopBgm(bgmId);
}
void AudioManager::PauseBgm(bool isPause, int bgmId) { Bgm(bgmId).Pause(isPause); }
// _bgmPlaySuspend records whether the last pause found any music playing. If not, a later resume
// does nothing. A resume that goes ahead lifts the pause of every music source.
void AudioManager::PauseAllBgm(bool pauseStatus) {
    if (!pauseStatus && !_bgmPlaySuspend) return;
    if (pauseStatus) _bgmPlaySuspend = false;
    for (auto& source : _bgm) {
        if (!pauseStatus) {
            source->Pause(false);
        } else if (source->IsPlaying()) {
            source->Pause(true);
            _bgmPlaySuspend = true;
        }
    }
}
// A negative bgmId means all music sources; an id beyond the last one changes nothing.
void AudioManager::Volume_Bgm(float level, bool mute, int bgmId) {
    for (int i = 0; i < GetBgmMaxCount(); ++i) {
        if (bgmId >= 0 && bgmId != i) continue;
        Bgm(i).volume = mute ? 0 : level;
        Bgm(i).UpdatePlayback();
    }
}

// ---- sound effects

int AudioManager::TakeFreeSe() {
    for (std::size_t i = 0; i < _se.size(); ++i) {
        // A source whose sound has ended is not yet free. It is stopped first, and its status is
        // then read again.
        if (_se[i]->Status() == PlayStatus::PlayEnd) _se[i]->Stop();
        // Returns the lowest free index but doesn't reserve it. The caller must start the sound
        // before anyone asks again, or both get the same source.
        if (_se[i]->Status() == PlayStatus::Stopped) return int(i);
    }
    return -1;
}
// The returned index is valid for StopSe, PauseSe and ResumeSe while the effect plays. Afterwards
// another effect can take the same source, so don't keep it longer.
int AudioManager::PlaySeFromName(std::string_view acbName, std::string_view seName, bool loop, float fadeInfime,
                                 std::int64_t startTime) {
    int const index = IsAvailableCueSheet(acbName) ? TakeFreeSe() : -1;
    if (index < 0) return -1;
    auto& source = *_se[std::size_t(index)];
    source.cueSheet = acbName, source.cueName = seName;
    source.loop = loop;
    source.ResetFader();
    source.startTime = startTime;
    source.fadeInTime = MilliSeconds(fadeInfime);
    source.Play(seName);
    return index;
}
int AudioManager::PlaySeFromId(const SoundData& seData, bool loop) {
    // A missing sheet is logged, but a lack of free sources just returns -1, since that can happen
    // in normal play.
    if (!IsAvailableCueSheet(seData._acbName)) {
        LogError("No Include Acb!!!:" + seData._acbName + "," + seData._cueName);
        return -1;
    }
    int const index = TakeFreeSe();
    if (index < 0) return -1;
    auto& source = *_se[std::size_t(index)];
    source.cueSheet = seData._acbName, source.cueName = seData._cueName;
    source.loop = loop;
    source.ResetFader();
    source.Play(seData._cueName);
    return index;
}
// Starts the cue by number and stores no cueName, so stop it by the returned index, not by name.
int AudioManager::PlaySeFromId(std::string_view cueSheet, int cueId, bool loop) {
    int const index = IsAvailableCueSheet(cueSheet) ? TakeFreeSe() : -1;
    if (index < 0) return -1;
    auto& source = *_se[std::size_t(index)];
    source.cueSheet = cueSheet;
    source.loop = loop;
    source.Play(cueId);
    return index;
}
void AudioManager::StopSe(int index, float fadeout) {
    if (index < 0 || index >= int(_se.size())) return;
    // A pause is lifted first, so the stop and its fade don't begin on a paused source.
    ResumeSe(index);
    _se[std::size_t(index)]->fadeOutTime = MilliSeconds(fadeout);
    _se[std::size_t(index)]->Stop();
}
// Several sources can play the same cue, and this stops all of them.
void AudioManager::StopSe(std::string_view cuename, float fadeout) {
    for (int i = 0; i < int(_se.size()); ++i)
        if (_se[std::size_t(i)]->cueName == cuename) StopSe(i, fadeout);
}
void AudioManager::StopSeAll(float fadeout) {
    for (int i = 0; i < int(_se.size()); ++i) StopSe(i, fadeout);
}
void AudioManager::PauseSe(int index) {
    // The range is tested before IsPlaySe, so the -1 of a failed start can be passed here.
    if (index >= 0 && index < int(_se.size()) && IsPlaySe(index)) _se[std::size_t(index)]->Pause(true);
}
void AudioManager::ResumeSe(int index) {
    if (index >= 0 && index < int(_se.size()) && IsPlaySe(index)) _se[std::size_t(index)]->Pause(false);
}
void AudioManager::ResetSe() {
    for (auto& source : _se) {
        source->Stop();
        // Unlike ResumeSe, this doesn't ask whether the source is playing, so no pause is left for
        // the next effect.
        source->Pause(false);
    }
}
void AudioManager::SetAisac(std::string_view cuename, std::string_view param, float num) {
    for (auto& source : _se)
        if (source->cueName == cuename) source->SetAisacControl(param, num);
}
void AudioManager::Volume_Se(float level, bool mute) {
    for (auto& source : _se) source->volume = mute ? 0 : level;
}

// ---- voices

void AudioManager::PlayVoice(int voiceId, std::string_view acbFile, std::string_view cueSheet,
                             std::string_view cueName) {
    // The result isn't needed, because the choice of the sheet below checks what is available.
    AddCueSheet(cueSheet, acbFile, STR_SUBFOLDER_VOICE, "");
    // An invalid voiceId throws here, because of at(), while StopVoice ignores it.
    auto& source = *_voice.at(std::size_t(voiceId));
    // If the file was downloaded, its sheet has the name of the file.
    std::string const sheet = Without(std::string(cueSheet), {ACB_EXTENSION}),
                      file = Without(std::string(acbFile), {ACB_EXTENSION});
    // The sheet's own name comes first. The file's name is used only if that one alone is loaded;
    // if neither is, the sheet's name stays.
    source.cueSheet = IsAvailableCueSheet(sheet) || !IsAvailableCueSheet(file) ? sheet : file;
    source.Play(cueName);
}
void AudioManager::PlayVoice(int voiceId, std::string_view cueName) {
    auto& source = *_voice.at(std::size_t(voiceId));
    source.cueSheet.clear();  // don't use the sheet of the previous voice
    source.Play(cueName);
}
void AudioManager::StopVoice(int voiceId, float fadetout) {
    if (voiceId < 0 || voiceId >= GetVoiceSourceCount()) return;
    _voice[std::size_t(voiceId)]->fadeOutTime = MilliSeconds(fadetout);
    _voice[std::size_t(voiceId)]->Stop();
}
void AudioManager::Volume_Voice(float level, bool mute, int voiceId) {
    for (int i = 0; i < GetVoiceSourceCount(); ++i)
        if (voiceId < 0 || voiceId == i) _voice[std::size_t(i)]->volume = mute ? 0 : level;
}

// The parameters are taken by value because they must survive the wait: a reference could point to
// a function that no longer exists when the routine continues.
static Routine Delay(float waitTime, std::function<void()> process) {
    co_await Seconds(waitTime);
    if (process) process();
}
// Returns at once; `process` runs after waitTime seconds and may be empty.
void AudioManager::StartCoroutine_DelayMethod(float waitTime, std::function<void()> process) {
    StartRoutine(Delay(waitTime, std::move(process)));
}
}  // namespace quivel
