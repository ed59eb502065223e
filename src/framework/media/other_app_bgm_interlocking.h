// Decides between the game's music and that of another application, by the player's setting.
#pragma once
#include "engine/audio/audio_source.h"

namespace quivel {
class OtherAppBgmInterlocking : public engine::Component {
public:
    static inline engine::Ref<OtherAppBgmInterlocking> instance;
    static constexpr std::string_view CATEGORY_NAME = "BGM";
    static constexpr float PAUSE_WAIT_TIME = 0.5f;  // in seconds

    void Awake() override;
    void Start() override;
    // true: the game's music pauses for other music; false: it stops other music
    void SetEnableOtherAppBgmInterlock(bool enable);
    void InterlockingOnStarted();
    void PauseMyselfAudio(bool isPauseMyselfAudio);
    void FocusMyselfAudio(bool isFocusMyselfAudio);
    bool IsOtherAudioPlaying() const;
    void OnApplicationPausePreProcess(bool pause);
    void OnApplicationPausePostProcess(bool pause);

private:
    static engine::Routine Begin(engine::Ref<OtherAppBgmInterlocking>);
    bool enableInterlocking = true, isPauseRequestMyselfAudio = false;
    double lastBgmCheckSec = 0;
    engine::Event<void(bool)>::Token before_, after_;
};
}  // namespace quivel
