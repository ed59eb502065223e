#include "audio_source.h"

namespace engine {
template <class Name>
Playback AudioSource::Begin(Name cue) {
    Stop();
    paused_ = false;
    return playback_ = Audio::Get().Play(
               cueSheet, cue,
               {loop, volume, double(startTime) / 1000, fadeInStartOffset / 1000.0, fadeInTime / 1000.0, controls_});
}
Playback AudioSource::Play(std::string_view cue) { return Begin(cue); }
Playback AudioSource::Play(int cueId) { return Begin(cueId); }

void AudioSource::Pause(bool paused) {
    paused_ = paused;
    playback_.Pause(paused);
}

void AudioSource::SetAisacControl(std::string_view name, float value) {
    controls_.insert_or_assign(std::string(name), value);
    playback_.SetControl(name, value);
}

void AudioSource::Fields(Binder& b) {
    b("cueSheet", cueSheet);
    b("cueName", cueName);
    b("loop", loop);
    b("volume", volume);
}

void AudioServer::OnApplicationPause(bool paused) {
    onApplicationPausePreProcess(paused);
    Audio::Get().PauseAll(paused);
    onApplicationPausePostProcess(paused);
}
}  // namespace engine
