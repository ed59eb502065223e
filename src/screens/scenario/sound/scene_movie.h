// A film that covers the scene, with subtitles and a skip button.
#pragma once
#include <functional>
#include <optional>
#include <string>

#include "engine/core/component.h"
#include "engine/device/device.h"
#include "framework/assets/resources_manager.h"

namespace quivel::scenario {
class MovieUi;

class MovieManager : public engine::Component {
public:
    // onEnd is called once, in a later frame, whether the film has ended, was skipped or couldn't be played. It isn't
    // called if this component is destroyed first.
    void Play(const std::string& id, std::function<void()> onEnd);
    void Stop();  // same as the skip button
    bool IsPlaying() const { return state_ != State::None; }
    void SetVolume(float volume);

    void Update() override;
    void OnDestroy() override;

private:
    enum class State { None, Loading, Preparing, Playing, Ended };
    void Begin(const std::string& id);
    void Close();
    State state_ = State::None;
    std::function<void()> onEnd_;
    std::string subtitles_;
    AssetGroup files_;
    engine::Ref<MovieUi> page_;
    std::optional<engine::StayAwake> awake_;
};
}  // namespace quivel::scenario
