#include "movie.h"

#include "engine/assets/container.h"
#include "engine/assets/loader.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/data/json.h"
#include "film_pictures.h"

namespace engine {
Movie::Movie() = default;
Movie::~Movie() = default;

void Movie::SetFile(const std::string& path) {
    Stop();
    file_ = path;
    info_ = {};
    pictures_ = nullptr, frame_ = nullptr, sound_ = nullptr;
}

void Movie::Prepare() {
    if (status_ == Status::Stop || status_ == Status::PlayEnd || status_ == Status::Error)
        status_ = Status::DecodingHeader;
}

void Movie::Play() {
    if (status_ == Status::Playing) return;
    playWhenReady_ = true;
    Prepare();
    if (status_ == Status::Ready) Update();
}

void Movie::Stop() {
    playing_.Stop();
    playing_ = {};
    status_ = Status::Stop;
    paused_ = playWhenReady_ = false;
    seek_ = 0;
    at_ = 0;
}

void Movie::Pause(bool paused) {
    paused_ = paused;
    playing_.Pause(IsHeld());
}
void Movie::OnApplicationPause(bool) { playing_.Pause(IsHeld()); }
bool Movie::IsHeld() const { return paused_ || World::Get().IsPaused(); }
void Movie::SetVolume(float volume) {
    volume_ = volume;
    playing_.SetVolume(volume);
}
std::int64_t Movie::GetTime() const { return std::int64_t(at_ * 1'000'000); }
Ref<Texture> Movie::Frame() const { return frame_ ? Ref<Texture>(*frame_) : Ref<Texture>(); }

void Movie::Fail(const std::string& why) {
    LogError("film " + file_ + ": " + why);
    Stop();
    status_ = Status::Error;
}

void Movie::Read() {
    Container const container(file_);
    auto const* entry = container.Find("movie");
    if (!entry) throw ContainerError("no film in it");
    auto const json = Json::Parse(container.Read(*entry));
    info_ = {json["framerateN"].ToInt(), json["totalFrames"].ToInt()};
    if (info_.framerateN <= 0 || info_.totalFrames < 0) throw ContainerError("a film without a length");
    if (auto const* sound = container.Find("sound"))
        sound_ = std::make_shared<const std::string>(container.Read(*sound));
    if (auto const* pictures = container.Find("pictures"); pictures && arePicturesSeen)
        pictures_ = std::make_unique<FilmPictures>(container.Read(*pictures));
}

void Movie::Begin() {
    playWhenReady_ = false;
    at_ = seek_ * 1000.0 / info_.framerateN;
    seek_ = 0;
    status_ = Status::Playing;
    if (sound_)
        playing_ =
            Audio::Get().Play(sound_, info_.totalFrames * 1000.0 / info_.framerateN, {.volume = volume_, .start = at_});
    playing_.Pause(IsHeld());
    ShowPictureOf(at_);
}

void Movie::ShowPictureOf(double seconds) {
    if (!pictures_) return;
    int const former = pictures_->At();
    pictures_->GoTo(int(seconds * info_.framerateN / 1000), maxFrameDrop + 1);
    if (pictures_->At() == former || pictures_->At() < 0) return;
    if (!frame_) {
        frame_ = std::make_unique<Texture>(file_, pictures_->Width(), pictures_->Height());
        frame_->isOnlySeen = true;
    }
    frame_->pixels = pictures_->Pixels();
    ++frame_->version;
}

void Movie::Update() try {
    if (status_ == Status::DecodingHeader) {
        if (!info_.framerateN) Read();
        status_ = Status::Preparing;
        return;
    }
    if (status_ == Status::Preparing) status_ = Status::Ready;
    if (status_ == Status::Ready && playWhenReady_) return Begin();
    if (status_ != Status::Playing || IsHeld()) return;
    auto const sound = playing_.Status();
    if (sound == PlayStatus::Playing)
        at_ = std::max(at_, playing_.Seconds());
    else if (sound != PlayStatus::Preparing)
        at_ += double(World::Get().clock().unscaledDeltaTime);
    double const length = info_.totalFrames * 1000.0 / info_.framerateN;
    if (at_ >= length) {
        at_ = length;
        status_ = Status::PlayEnd;
    }
    ShowPictureOf(std::min(at_, length));
} catch (const std::exception& e) { Fail(e.what()); }
}  // namespace engine
