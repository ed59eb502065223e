/*
 * Turns sound requests into work for the audio manager, the asset groups and the Se, Bgm and Voice
 * players that SoundMgr owns. Work that runs later, such as a delayed removal or a volume tween,
 * looks the managers up again when it runs, because they may be gone by then. Loading and
 * unloading both get their paths from FilesOf, so that they name the same files.
 */
#include "sound_mgr.h"

#include <stdexcept>

#include "engine/tween/tween.h"
#include "framework/media/audio_manager.h"
#include "framework/media/movie_manager.h"
#include "framework/toolbox.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"

namespace quivel {
// Can return null, so callers test the result.
static AudioManager* Sounds() { return Toolbox::AudioManager.Get(); }

// The member defaults are already set here, so the movie volume becomes 0 or 1.
SoundMgr::SoundMgr() { MovieMute(PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::SOUND_MUTE)); }

void SoundMgr::SetCueInfo() {
    std::string const name(PREINSTALL_CUESHEET);
    // A missing audio manager counts as a failure too.
    if (!Sounds() || !Sounds()->AddCueSheet(name, name + ".acb", "", name + ".awb"))
        throw std::runtime_error(
            "the sound cannot be set up: preinstall.acb and preinstall.awb must lie in the application's folder");
}

// ---- environment sounds

void SoundMgr::PlayEnvSound(std::string_view cue, float fadeInTime, std::int64_t startTime) {
    std::string const name(cue);
    // Counts even without an audio manager. Example: start (1), stop with a fade of 2 seconds
    // (remembers 1), start again (2). When the delay ends, 2 differs from 1 and the sheet stays.
    ++envStarts_[name];
    if (auto* sounds = Sounds()) {
        sounds->RemoveCueSheet(name);  // the code that loaded its files may not have added the second one
        sounds->AddCueSheet(name, name + ".acb", "s/", name + ".awb");
    }
    PlaySeByStr(cue, fadeInTime, startTime);
}
void SoundMgr::StopEnvSound(std::string_view cue, float fadeoutTime) {
    StopSe(cue, fadeoutTime);
    auto* sounds = Sounds();
    if (!sounds) return;
    // The sheet has to outlast the fade. Name and count are captured by value, because the view in
    // `cue` may not live that long.
    sounds->StartCoroutine_DelayMethod(fadeoutTime, [name = std::string(cue), start = envStarts_[std::string(cue)]] {
        auto* game = GameMgr::GetIns();
        if (game && game->GetSoundMgr().envStarts_[name] == start && Sounds()) Sounds()->RemoveCueSheet(name);
    });
}

void SoundMgr::SetUseDownloadVoice(bool isUse) {
    if (auto* sounds = Sounds()) sounds->isDownloadVoiceUse = isUse;
}

// ---- music

void SoundMgr::Stop_Play_BGM(BgmType type, Done onPlay, float fadeoutTime) {
    // If other music plays, the new one starts once the stop reports back, and onPlay follows. If
    // this one already plays, only onPlay is called, after BGM_SAME_WAIT_TIME.
    if (!IsPlayBGM(type))
        return StopBGM(
            [type, onPlay] {
                if (auto* game = GameMgr::GetIns()) game->GetSoundMgr().PlayBGM(type, 0);
                if (onPlay) onPlay();
            },
            fadeoutTime);
    if (!onPlay) return;
    if (auto* sounds = Sounds())
        sounds->StartCoroutine_DelayMethod(BGM_SAME_WAIT_TIME, std::move(onPlay));
    else
        onPlay();
}

void SoundMgr::FadeBgmVolume(float to, float time) {
    auto* sounds = Sounds();
    if (!sounds) return SetBgmVolume(to);
    // Ends an earlier fade first, or both tweens would write the volume.
    engine::tween::Stop(sounds->gameObject(), "BgmVolume");
    engine::tween::ValueTo(
        sounds->gameObject(),
        {.from = GetBgmVolume(), .to = to, .time = time, .name = "BgmVolume", .onUpdate = [](float volume) {
             if (auto* game = GameMgr::GetIns()) game->GetSoundMgr().SetBgmVolume(volume);
         }});
}

// ---- files

static SoundMgr::Paths FilesOf(SoundMgr::LoadType type, const std::string& sheet) {
    // The .acb path comes first, because SoundMgr::First hands that one to callers.
    switch (type) {
        case SoundMgr::LoadType::Se:
            return {"s/" + sheet + ".acb"};
        case SoundMgr::LoadType::Bgm:
            return {"b/" + sheet + ".acb", "b/" + sheet + ".awb"};
        case SoundMgr::LoadType::Voice:
            return {"v/" + sheet + ".acb"};
        case SoundMgr::LoadType::TemporaryVoice:
            return {"v/t/" + sheet + ".acb"};
        case SoundMgr::LoadType::EnvSound:
            return {"s/" + sheet + ".acb", "s/" + sheet + ".awb"};
    }
    return {};
}

SoundMgr::Paths SoundMgr::Load(LoadType type, std::string_view cueSheet, Done onLoaded) {
    // The built-in sheet has no files to request, so it gives no paths and calls onLoaded at once.
    Paths const paths = cueSheet == PREINSTALL_CUESHEET ? Paths() : FilesOf(type, std::string(cueSheet));
    if (!paths.empty())
        GameAssets::LoadGroup(paths, std::move(onLoaded));
    else if (onLoaded)
        onLoaded();
    return paths;
}
void SoundMgr::Unload(LoadType type, std::string_view cueSheet) {
    if (cueSheet != PREINSTALL_CUESHEET) GameAssets::RemoveGroup(FilesOf(type, std::string(cueSheet)));
}

SoundMgr::Paths SoundMgr::LoadBGM(std::string_view sheet, Done onLoaded) {
    if (!sheet.empty() && Bgm::PreInstalled(sheet) == BgmType::NONE)
        return Load(LoadType::Bgm, sheet, std::move(onLoaded));
    if (onLoaded) onLoaded();
    return {};
}
void SoundMgr::UnloadBGM(std::string_view sheet) {
    // Must use the same test as LoadBGM, so that only requested files are released.
    if (!sheet.empty() && Bgm::PreInstalled(sheet) == BgmType::NONE) Unload(LoadType::Bgm, sheet);
}

// ---- volumes

void SoundMgr::AllMute(bool isMute) { BgmMute(isMute), SeMute(isMute), VoiceMute(isMute), MovieMute(isMute); }
void SoundMgr::SetMovieVolume(float volume) {
    movieVolume_ = volume;
    // Applies the new volume through the mute flag: while muted the movies stay at 0, and unmuting
    // brings up the stored volume.
    MovieMute(isMovieMute_);
}
void SoundMgr::MovieMute(bool isMute) {
    isMovieMute_ = isMute;
    if (auto* movies = Toolbox::MovieManager.Get()) movies->SetVolume(isMute ? 0 : movieVolume_);
}
}  // namespace quivel
