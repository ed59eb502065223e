// Plays music, sound effects and voices, each with a fixed number of sources, and knows the folders of the sound files.
#pragma once
#include <array>
#include <span>

#include "engine/audio/audio_source.h"

namespace quivel {
struct SoundData {
    std::string _acbName, _cueName;
    int _cueId = 0;
};

class AudioManager : public engine::Component {
public:
    static constexpr int BGM_FADEOUT_TIME = 500;  // in milliseconds
    static constexpr std::string_view ACB_EXTENSION = ".acb", AWB_EXTENSION = ".awb", STR_SUBFOLDER_BGM = "b/",
                                      STR_SUBFOLDER_SE = "s/", STR_SUBFOLDER_VOICE = "v/";
    static constexpr std::array<std::string_view, 1> STR_PREINSTALL_FILENAME{"preinstall"};  // part of the application

    void Start() override;
    void Fields(engine::Binder&) override;
    engine::Ref<engine::GameObject> _bgmParent, _seParent, _voiceParent;  // each contains its sources as children
    bool isDownloadVoiceUse = true;  // false: voices aren't downloaded with their groups

    // ---- cue sheets
    bool IsAvailableCueSheet(std::string_view cueName) const;
    bool AddCueSheet(std::string_view name, std::string_view acbFile, std::string_view subFolderPath,
                     std::string_view awbname);
    bool AddCueSheetFromFileName(std::string_view name, const std::string& acbFile, const std::string& awbname);
    void RemoveCueSheet(std::string_view name);
    void RemoveCueSheet(std::span<const std::string> nameList);
    std::int64_t GetMusicLength(std::string_view acbName) const;  // length of its first cue in milliseconds; -1: none

    // ---- music. Times are in seconds, except startTime and OffsetTime, which are in milliseconds.
    // returns 0 if it starts; -1 if it already plays or can't be found
    int PlayBgmFromName(std::string_view cueSheet, std::string_view cueName, std::string_view acbName,
                        std::string_view awbName, int bgmId, bool loop, float FadeInfime, float OffsetTime,
                        std::int64_t startTime);
    void StopBgm(int bgmId);
    void StopFadeBgm(int bgmId, float time);
    void PauseBgm(bool isPause, int bgmId);
    void PauseAllBgm(bool pauseStatus);
    bool IsPlayBgm(int bgmId) const { return Bgm(bgmId).IsPlaying(); }
    engine::AudioSource& GetBgmSource(int bgmId) const { return Bgm(bgmId); }
    int GetBgmMaxCount() const { return int(_bgm.size()); }
    void Volume_Bgm(float level, bool mute = false, int bgmId = -1);
    void VolumeUpdate_Bgm(int level, bool mute = false, int bgmId = -1) {
        Volume_Bgm(float(level) * 0.1f, mute, bgmId);
    }
    void SetBgmVolume(float level) { Volume_Bgm(level); }

    // ---- sound effects. They return the number of the source, or -1 if nothing plays.
    int PlaySeFromName(std::string_view acbName, std::string_view seName, bool loop, float fadeInfime = 0,
                       std::int64_t startTime = 0);
    int PlaySeFromId(const SoundData& seData, bool loop);
    int PlaySeFromId(std::string_view cueSheet, int cueId, bool loop);
    int PlaySe(std::string_view cueSheet, int cueId, bool loop) { return PlaySeFromId(cueSheet, cueId, loop); }
    void StopSe(int index, float fadeout);
    void StopSe(std::string_view cuename, float fadeout);
    void StopSeAll(float fadeout);
    void PauseSe(int index);
    void ResumeSe(int index);
    void ResetSe();
    bool IsPlaySe(int index) const { return _se.at(std::size_t(index))->IsPlaying(); }
    void SetAisac(std::string_view cuename, std::string_view param, float num);
    void Volume_Se(float level, bool mute = false);
    void VolumeUpdate_Se(int level, bool mute = false) { Volume_Se(float(level) * 0.1f, mute); }

    // ---- voices
    void PlayVoice(int voiceId, std::string_view acbFile, std::string_view cueSheet, std::string_view cueName);
    void PlayVoice(int voiceId, std::string_view cueName);
    void StopVoice(int voiceId, float fadetout);
    bool IsPlayVoice(int index) const { return _voice.at(std::size_t(index))->IsPlaying(); }
    int GetVoiceSourceCount() const { return int(_voice.size()); }
    void Volume_Voice(float level, bool mute = false, int voiceId = -1);
    void VolumeUpdate_Voice(int level, bool mute = false, int voiceId = -1) {
        Volume_Voice(float(level) * 0.1f, mute, voiceId);
    }

    void StartCoroutine_DelayMethod(float waitTime, std::function<void()> process);

private:
    using Sources = std::vector<engine::Ref<engine::AudioSource>>;
    engine::AudioSource& Bgm(int bgmId) const { return *_bgm.at(std::size_t(bgmId)); }
    int TakeFreeSe();
    Sources _bgm, _se, _voice;
    bool _bgmPlaySuspend = false;
    std::string _bgmName;
};
}  // namespace quivel
