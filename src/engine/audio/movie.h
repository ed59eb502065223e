// Plays a film: its states, its clock and its length.
#pragma once
#include <cstdint>
#include <string>

#include "engine/core/component.h"

namespace engine {
class Movie : public Component {
public:
    enum class Status { Stop, DecodingHeader, WaitingForPreparation, Preparing, Ready, Playing, PlayEnd, Error };
    struct Info {
        int framerateN = 0, totalFrames = 0;
    };  // frames in 1000 seconds

    void SetFile(const std::string& path);
    void Prepare();  // ready within two frames, or an error
    void Play();     // from the seek position; prepares by itself if need be
    void Stop();
    void Pause(bool paused) { paused_ = paused; }
    bool IsPaused() const { return paused_; }
    void SetSeekPosition(int frame) { seek_ = frame < 0 ? 0 : frame; }
    std::int64_t GetTime() const;  // microseconds
    Status GetStatus() const { return status_; }
    const Info& GetInfo() const { return info_; }

    float volume = 1;
    int maxFrameDrop = 0;

    void Update() override;

private:
    std::string file_;
    Info info_;
    Status status_ = Status::Stop;
    bool paused_ = false, playWhenReady_ = false;
    int seek_ = 0;
    double at_ = 0;  // seconds
};
}  // namespace engine
