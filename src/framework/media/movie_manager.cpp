/*
 * Shows films with a movie component and a camera on a child object, which the first load creates
 * and later loads reuse until Unload destroys it. MovieManager checks names and states and passes
 * calls on to MoviePlayer, whose Update watches the status of the movie and raises the start and
 * end callbacks. The callbacks are stored in the player, so they can be added only while one
 * exists. Load raises CallbackReady before it returns, so that callback needs CreateMoviePlayer
 * and SetCallbackReady before Load.
 */
#include "framework/media/movie_manager.h"

#include "engine/core/game_object.h"
#include "engine/core/log.h"
#include "engine/render/camera.h"
#include "framework/assets/asset_handle.h"
#include "framework/custom_preference.h"
#include "framework/toolbox.h"

namespace quivel {
using namespace engine;

// Takes the handlers out before it calls them. A handler that adds to the same event therefore
// adds to the fresh one and is called the next time.
static void CallOnce(Event<void()>& event) { std::exchange(event, Event<void()>())(); }

void MoviePlayer::Awake() {
    _movieController = gameObject().NeedComponent<Movie>();
    _camera = gameObject().NeedComponent<Camera>();
    _camera->SetEnabled(false);
}

void MoviePlayer::Update() {
    if (IsFinished()) {
        // Must come before the callback: a handler may start the next film, and a later Stop would
        // end that one.
        Stop();
        CallOnce(CallbackEnd);
    } else if (IsError()) {
        _camera->SetEnabled(false);
        // While the error lasts, this branch runs in every frame, but from the second time on the
        // event is empty.
        CallOnce(CallbackEnd);
    } else if (Status() == Movie::Status::Playing) {
        CallOnce(CallbackStart);
    }
}

void MoviePlayer::Load(std::string filePath) {
    // Turns a file URL into a plain path.
    if (filePath.starts_with(CustomPreference::fileScheme)) filePath.erase(0, CustomPreference::fileScheme.size());
    _movieController->maxFrameDrop = 10;
    _movieController->Stop();
    _movieController->SetFile(filePath);
    _movieController->Prepare();
    CallOnce(CallbackReady);
}
void MoviePlayer::Play() {
    _camera->SetEnabled(true);
    // A paused film continues where it was instead of being started anew.
    if (IsPaused())
        _movieController->Pause(false);
    else
        _movieController->Play();
}
void MoviePlayer::Stop() {
    _camera->SetEnabled(false);
    _movieController->Stop();
}
void MoviePlayer::Pause() { _movieController->Pause(!IsPaused()); }

int MoviePlayer::GetDuration() const {
    auto const& info = _movieController->GetInfo();
    // framerateN is frames per second times 1000. With 30000 and 100 frames, 100 / 30 gives 3
    // whole seconds, so 3000. Below 1000 the divisor would be 0.
    return info.framerateN < 1000 ? -1 : info.totalFrames / (info.framerateN / 1000) * 1000;
}
void MoviePlayer::SeekTo(int seek) {
    // 2500 ms at a framerateN of 30000 give 2500 * 30 / 1000 = frame 75. The product is taken in
    // 64 bits because it could overflow an int in a long film.
    int const frame = int(std::int64_t(seek) * (_movieController->GetInfo().framerateN / 1000) / 1000);
    _movieController->Stop();
    _movieController->SetSeekPosition(frame);
    _movieController->Play();
}

// ---- the manager

static std::function<std::unique_ptr<IMovieSubtitles>()>& SubtitlesMaker() {
    // Created at the first call, so SetMaker also works during the static initialisation of
    // another file.
    static std::function<std::unique_ptr<IMovieSubtitles>()> maker;
    return maker;
}
void IMovieSubtitles::SetMaker(std::function<std::unique_ptr<IMovieSubtitles>()> maker) {
    SubtitlesMaker() = std::move(maker);
}

void MovieManager::Start() { Toolbox::MovieManager = this; }

void MovieManager::Load(const std::string& filename) {
    if (!IsSafeAssetName(filename)) {  // story tables contain names of films, so check them
        LogError("not the name of a film: " + filename);
        return Unload();  // then the caller sees an error
    }
    // Callbacks that an earlier film hasn't raised stay in the reused player and apply to the next
    // film.
    if (!_player) CreateMoviePlayer();
    _player->Load(AppFolders::persistentData + "/" + filename);
}
void MovieManager::CreateMoviePlayer() {
    _player = GameObject::Create("MoviePlayer", &gameObject()).AddComponent<MoviePlayer>();
    _player->SetVolume(_volume);
}
void MovieManager::Unload() {
    if (_player) _player->gameObject().DestroyNow();
}
void MovieManager::Play() {
    // These are all false without a player, so no other check for null is needed. A call while the
    // film is still being prepared does nothing.
    if (IsReady() || IsPaused() || IsStopped()) _player->Play();
}
void MovieManager::PlayWithSubtitles(std::string subtitlesCSV) {
    if (_player && SubtitlesMaker()) {
        _movieSubtitles = SubtitlesMaker()();
        // The subtitles begin when Update first sees the film playing. The weak pointer makes the
        // handler do nothing if Stop has released them before that.
        _player->CallbackStart.Add([weak = std::weak_ptr(_movieSubtitles), csv = std::move(subtitlesCSV)] {
            if (auto const subtitles = weak.lock()) subtitles->PlaySubtitles(csv);
        });
    }
    Play();
}
void MovieManager::Pause() {
    if (IsPlaying()) _player->Pause();
}
void MovieManager::Stop() {
    // Done in every state of the film, even if it has already ended. The member is emptied first,
    // so a second Stop doesn't finish them twice.
    if (auto const subtitles = std::exchange(_movieSubtitles, nullptr)) subtitles->Finish();
    if (IsPlaying() || IsPaused()) _player->Stop();
}
void MovieManager::SetVolume(float volume) {
    _volume = volume;
    if (_player) _player->SetVolume(volume);
}
void MovieManager::SetCallbackReady(std::function<void()> callback) {
    if (_player) _player->CallbackReady.Add(std::move(callback));
}
void MovieManager::SetCallbackStart(std::function<void()> callback) {
    if (_player) _player->CallbackStart.Add(std::move(callback));
}
void MovieManager::SetCallbackEnd(std::function<void()> callback) {
    if (_player) _player->CallbackEnd.Add(std::move(callback));
}
}  // namespace quivel
