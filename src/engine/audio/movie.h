// Plays a film: its pictures as a texture that changes, its sound, its states. The sound keeps the time.
#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "audio.h"
#include "engine/core/component.h"

namespace engine {
class FilmPictures;
class Texture;

class Movie : public Component {
public:
    enum class Status { Stop, DecodingHeader, WaitingForPreparation, Preparing, Ready, Playing, PlayEnd, Error };
    struct Info {
        int framerateN = 0, totalFrames = 0;
    };  // frames in 1000 seconds

    Movie();
    ~Movie() override;
    void SetFile(const std::string& path);
    void Prepare();  // ready within two frames, or an error
    void Play();     // from the seek position; prepares by itself if need be
    void Stop();
    void Pause(bool paused);
    bool IsPaused() const { return paused_; }
    void SetSeekPosition(int frame) { seek_ = frame < 0 ? 0 : frame; }
    std::int64_t GetTime() const;                 // microseconds
    Status GetStatus() const { return status_; }  // a film that breaks off has an error, too
    const Info& GetInfo() const { return info_; }
    Ref<Texture> Frame() const;  // none: the film has no pictures, or nobody sees them
    void SetVolume(float volume);

    int maxFrameDrop = 0;  // pictures that are left out at once when time runs ahead

    void Update() override;
    void OnDisable() override { Stop(); }

private:
    void Read();
    void Begin();
    void ShowPictureOf(double seconds);
    void Fail(const std::string& why);
    std::string file_;
    Info info_;
    Status status_ = Status::Stop;
    bool paused_ = false, playWhenReady_ = false;
    int seek_ = 0;
    double at_ = 0;  // seconds
    float volume_ = 1;
    std::unique_ptr<FilmPictures> pictures_;
    std::unique_ptr<Texture> frame_;
    std::shared_ptr<const std::string> sound_;
    Playback playing_;
};
}  // namespace engine
