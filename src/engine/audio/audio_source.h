// Plays sounds one after the other.
#pragma once
#include <string>
#include <string_view>

#include "audio.h"
#include "engine/core/component.h"
#include "engine/core/event.h"

namespace engine {
class AudioSource : public Component {
public:
    std::string cueSheet, cueName;
    bool loop = false;
    float volume = 1;  // for the next sound; UpdatePlayback applies it to the current one

    // Milliseconds. With a fade-out, the old sound fades while the next one begins.
    int fadeInTime = 0, fadeInStartOffset = 0, fadeOutTime = 0;
    std::int64_t startTime = 0;
    void ResetFader() { fadeInTime = fadeInStartOffset = fadeOutTime = 0, startTime = 0; }

    Playback Play() { return Play(cueName); }
    Playback Play(std::string_view cue);
    Playback Play(int cueId);
    void Stop() {
        playback_.Stop(float(fadeOutTime) / 1000);
        playback_ = {};
    }
    void Pause(bool paused);  // until it is resumed, or another sound is played
    bool IsPaused() const { return paused_; }
    PlayStatus Status() const { return playback_.Status(); }
    bool IsPlaying() const { return Status() == PlayStatus::Preparing || Status() == PlayStatus::Playing; }
    double Seconds() const { return playback_.Seconds(); }
    void SetAisacControl(std::string_view name, float value);
    void UpdatePlayback() const { playback_.SetVolume(volume); }

    void OnDisable() override {
        playback_.Stop();
        playback_ = {};
    }
    void Fields(Binder&) override;

private:
    template <class Name>
    Playback Begin(Name cue);
    Playback playback_;
    std::map<std::string, float, std::less<>> controls_;
    bool paused_ = false;
};

// Mutes all sounds while the program is in the background, and raises an event before and after.
class AudioServer : public Component {
public:
    Event<void(bool paused)> onApplicationPausePreProcess, onApplicationPausePostProcess;
    void OnApplicationPause(bool paused) override;
};
}  // namespace engine
