#include "movie.h"

#include "engine/assets/container.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "engine/data/json.h"

namespace engine {
void Movie::SetFile(const std::string& path) {
    Stop();
    file_ = path;
    info_ = {};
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
    status_ = Status::Stop;
    paused_ = playWhenReady_ = false;
    seek_ = 0;
    at_ = 0;
}

std::int64_t Movie::GetTime() const { return std::int64_t(at_ * 1'000'000); }

void Movie::Update() {
    if (status_ == Status::DecodingHeader) {
        try {
            Container const container(file_);
            auto const* entry = container.Find("movie");
            if (!entry) throw ContainerError(file_ + ": no film in it");
            auto const json = Json::Parse(container.Read(*entry));
            info_ = {json["framerateN"].ToInt(), json["totalFrames"].ToInt()};
            if (info_.framerateN <= 0 || info_.totalFrames < 0)
                throw ContainerError(file_ + ": a film without a length");
            status_ = Status::Preparing;
        } catch (const std::exception& e) {
            LogError(std::string("film: ") + e.what());
            status_ = Status::Error;
        }
        return;
    }
    if (status_ == Status::Preparing) status_ = Status::Ready;
    if (status_ == Status::Ready && playWhenReady_) {
        playWhenReady_ = false;
        at_ = seek_ * 1000.0 / info_.framerateN;
        seek_ = 0;
        status_ = Status::Playing;
        return;
    }
    if (status_ != Status::Playing || paused_) return;
    at_ += double(World::Get().clock().unscaledDeltaTime);
    if (at_ < info_.totalFrames * 1000.0 / info_.framerateN) return;
    at_ = info_.totalFrames * 1000.0 / info_.framerateN;
    status_ = Status::PlayEnd;
}
}  // namespace engine
