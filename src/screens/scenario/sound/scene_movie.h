// A film over the whole scene, with its subtitles and a button to skip it.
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
    // onEnd comes once, in a later frame, whatever happens: the film has ended, was skipped, is broken or missing. It
    // doesn't come if this component goes first.
    void Play(const std::string& id, std::function<void()> onEnd);
    void Stop();  // as the skip button does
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
