// Plays a film, with its pictures in a texture that changes. The sound sets the time.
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
    };  // framerateN: frames in 1000 seconds

    Movie();
    ~Movie() override;
    void SetFile(const std::string& path);
    void Prepare();  // ready within two frames, or it fails
    void Play();     // from the seek position; prepares the film if necessary
    void Stop();
    void Pause(bool paused);
    bool IsPaused() const { return paused_; }
    void SetSeekPosition(int frame) { seek_ = frame < 0 ? 0 : frame; }
    std::int64_t GetTime() const;                 // microseconds
    Status GetStatus() const { return status_; }  // Error also if the film is cut off
    const Info& GetInfo() const { return info_; }
    Ref<Texture> Frame() const;  // none if the film has no pictures or nobody can see them
    void SetVolume(float volume);

    int maxFrameDrop = 0;  // how many pictures it may skip at once if it is late

    void Update() override;
    void OnApplicationPause(bool paused) override;
    void OnDisable() override { Stop(); }

private:
    void Read();
    void Begin();
    void ShowPictureOf(double seconds);
    void Fail(const std::string& why);
    bool IsHeld() const;  // also while the program is in the background
    std::string file_;
    Info info_;
    Status status_ = Status::Stop;
    bool paused_ = false, playWhenReady_ = false;
    int seek_ = 0;
    double at_ = 0;  // position in seconds
    float volume_ = 1;
    std::unique_ptr<FilmPictures> pictures_;
    std::unique_ptr<Texture> frame_;
    std::shared_ptr<const std::string> sound_;
    Playback playing_;
};
}  // namespace engine
