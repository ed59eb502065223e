// Plays one film at a time on the whole screen.
#pragma once
#include <functional>

#include "engine/audio/movie.h"
#include "engine/core/event.h"

namespace engine {
class Camera;
}

namespace quivel {
// Awake must run before any other method, since they use _movieController without a check.
class MoviePlayer : public engine::Component {
public:
    void Awake() override;
    void Update() override;
    void Load(std::string filePath);
    void Play();
    void Stop();
    void Pause();  // pauses or resumes
    void SetVolume(float volume) { _movieController->SetVolume(volume); }
    // GetTime() counts in microseconds: 2500000 becomes 2500.
    int GetSeekPosition() const { return int(_movieController->GetTime() / 1000); }  // in milliseconds
    int GetDuration() const;  // in milliseconds, rounded to seconds; -1: unknown
    // Takes milliseconds and restarts the film at that position. The camera stays as it is.
    void SeekTo(int seek);
    bool IsReady() const { return Status() == engine::Movie::Status::Ready; }
    // The status alone doesn't tell a paused film from a running one, so both are asked. IsPlaying
    // and IsPaused are never true together.
    bool IsPlaying() const { return Status() == engine::Movie::Status::Playing && !IsPaused(); }
    bool IsPaused() const { return _movieController->IsPaused(); }
    bool IsStopped() const { return Status() == engine::Movie::Status::Stop; }
    bool IsFinished() const { return Status() == engine::Movie::Status::PlayEnd; }
    bool IsError() const { return Status() == engine::Movie::Status::Error; }

    engine::Ref<engine::Texture> Frame() const { return _movieController->Frame(); }

    // Each is raised once. CallbackEnd also comes if the film is cut off.
    engine::Event<void()> CallbackReady, CallbackStart, CallbackEnd;

private:
    engine::Movie::Status Status() const { return _movieController->GetStatus(); }
    engine::Ref<engine::Movie> _movieController;
    // Enabled by Play; disabled by Stop, at the end of the film and on an error.
    engine::Ref<engine::Camera> _camera;
};

// Subtitles, timed by the position of the film.
class IMovieSubtitles {
public:
    // Needed because the objects are deleted through this interface.
    virtual ~IMovieSubtitles() = default;
    virtual void PlaySubtitles(const std::string& csv) = 0;
    virtual void Finish() = 0;
    // The maker is called for each PlayWithSubtitles that finds a player. If none is set, the film
    // plays without subtitles.
    static void SetMaker(std::function<std::unique_ptr<IMovieSubtitles>()>);
};

// Can be used without a player: positions and durations are then 0, the other queries are false
// except IsError, and SetVolume keeps its value for later.
class MovieManager : public engine::Component {
public:
    void Start() override;
    void Load(const std::string& filename);  // for example "m/opening.usm"
    // Call it before Load to add a ready callback in time. It doesn't look for an existing player;
    // Load does that itself.
    void CreateMoviePlayer();
    void Unload();
    void Play();
    void PlayWithSubtitles(std::string subtitlesCSV);
    void Pause();
    void Stop();
    void SetVolume(float volume);
    void SeekTo(int seek) {
        if (_player) _player->SeekTo(seek);
    }
    int GetSeekPosition() const { return _player ? _player->GetSeekPosition() : 0; }
    // 0 means that there is no player, -1 that the frame rate isn't known.
    int GetDuration() const { return _player ? _player->GetDuration() : 0; }
    // The current picture, or null.
    engine::Ref<engine::Texture> Frame() const { return _player ? _player->Frame() : engine::Ref<engine::Texture>(); }
    bool IsReady() const { return _player && _player->IsReady(); }
    bool IsPlaying() const { return _player && _player->IsPlaying(); }
    bool IsPaused() const { return _player && _player->IsPaused(); }
    bool IsStopped() const { return _player && _player->IsStopped(); }
    bool IsFinished() const { return _player && _player->IsFinished(); }
    // A missing player counts as an error, so this is also true before the first Load and after
    // Unload.
    bool IsError() const { return !_player || _player->IsError(); }
    void SetCallbackReady(std::function<void()> callback);
    void SetCallbackStart(std::function<void()> callback);
    void SetCallbackEnd(std::function<void()> callback);

private:
    engine::Ref<MoviePlayer> _player;
    // Shared so that the start handler can hold a weak reference to it.
    std::shared_ptr<IMovieSubtitles> _movieSubtitles;
    // Kept here because the player may not exist yet; CreateMoviePlayer passes it on.
    float _volume = 1;
};
}  // namespace quivel
