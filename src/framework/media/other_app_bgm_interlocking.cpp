/*
 * Either pauses the game's music category while other audio plays, or takes the audio focus for
 * the game, depending on enableInterlocking. One instance survives scene loads and subscribes to
 * the audio server's pause events once the boot system and the server exist. On return to the
 * game, the event before the server's own processing notes whether other audio plays, and the
 * event after it applies the result.
 */
#include "framework/media/other_app_bgm_interlocking.h"

#include "engine/core/game_object.h"
#include "engine/device/device.h"
#include "framework/toolbox.h"

namespace quivel {
using namespace engine;

void OtherAppBgmInterlocking::Awake() {
    if (instance) return gameObject().Destroy();
    instance = this;
    gameObject().SurviveSceneLoads();
    isPauseRequestMyselfAudio = IsOtherAudioPlaying();
}
void OtherAppBgmInterlocking::Start() {
    // Keeps a duplicate, which Awake has told to go, from subscribing as well.
    if (instance == Ref<OtherAppBgmInterlocking>(this)) StartRoutine(Begin(this));
}

// Static with a Ref by value, so the coroutine's frame keeps its own reference during the waits.
Routine OtherAppBgmInterlocking::Begin(Ref<OtherAppBgmInterlocking> self) {
    while (!Toolbox::BootSystem) co_await NextFrame();
    AudioServer* server = nullptr;
    while (!(server = FindComponent<AudioServer>())) co_await NextFrame();
    self->before_ =
        server->onApplicationPausePreProcess.Follow([self](bool pause) { self->OnApplicationPausePreProcess(pause); });
    self->after_ = server->onApplicationPausePostProcess.Follow(
        [self](bool pause) { self->OnApplicationPausePostProcess(pause); });
    // Applies the state noted in Awake, without waiting for the first pause event.
    self->InterlockingOnStarted();
}

void OtherAppBgmInterlocking::SetEnableOtherAppBgmInterlock(bool enable) {
    bool const wasEnabled = std::exchange(enableInterlocking, enable);
    InterlockingOnStarted();
    // InterlockingOnStarted only takes the focus in this case, so music that was paused for
    // another application must be resumed here.
    if (wasEnabled && !enable) PauseMyselfAudio(false);
}
void OtherAppBgmInterlocking::InterlockingOnStarted() {
    if (enableInterlocking)
        PauseMyselfAudio(isPauseRequestMyselfAudio);
    else
        FocusMyselfAudio(true);
}
void OtherAppBgmInterlocking::PauseMyselfAudio(bool isPauseMyselfAudio) {
    Audio::Get().PauseCategory(CATEGORY_NAME, isPauseMyselfAudio);
}
void OtherAppBgmInterlocking::FocusMyselfAudio(bool isFocusMyselfAudio) {
    Device::Get().SetAudioFocus(isFocusMyselfAudio);
}
bool OtherAppBgmInterlocking::IsOtherAudioPlaying() const { return Device::Get().IsOtherAudioPlaying(); }

void OtherAppBgmInterlocking::OnApplicationPausePreProcess(bool pause) {
    double const now = Device::Get().UpTime();
    // The time is stored at every call, also when the game pauses. After a pause at 10.0, a return
    // at 10.3 keeps the earlier result, while a return at 12.0 asks the device again.
    bool const isLater = now - std::exchange(lastBgmCheckSec, now) > double(PAUSE_WAIT_TIME);
    if (isLater && enableInterlocking && !pause) isPauseRequestMyselfAudio = IsOtherAudioPlaying();
}
void OtherAppBgmInterlocking::OnApplicationPausePostProcess(bool pause) {
    // Without interlocking, the focus is given up while the game is paused and taken back on
    // return.
    if (!enableInterlocking)
        FocusMyselfAudio(!pause);
    else if (!pause)
        PauseMyselfAudio(isPauseRequestMyselfAudio);
}
}  // namespace quivel
