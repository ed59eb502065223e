#include "dialog_actions.h"

#include "engine/device/device.h"
#include "framework/boot/software_reset.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui_host.h"

namespace quivel {
DialogActions& DialogActions::Get() {
    static DialogActions actions;
    return actions;
}

void GoHome() {
    auto* const host = UiHost::Find();
    if (!host) return;
    if (host->GetCurrentScene() == ViewScene::Title)
        SoftwareReset::exec();
    else
        host->ChangeViewScene(ViewScene::MyPage);
}

static engine::Routine Leave(std::function<void()> leave) {
    constexpr float fade = 0.3f, fadeBack = 0.5f;
    static int leaving = 0;
    static float volume = 0;  // that comes back in the end
    // Whatever happens on the way, the indicator goes and the music comes back.
    struct Way {
        Way() {
            UiHost::Get().LoadingViews().CreateInSceneCenter(false, false, false, {});
            auto* game = GameMgr::GetIns();
            if (leaving++ == 0 && game) volume = game->GetSoundMgr().GetBgmVolume();
            if (game) game->GetSoundMgr().FadeBgmVolume(0, fade);
        }
        ~Way() {
            --leaving;
            if (auto* host = UiHost::Find()) host->LoadingViews().CloseInSceneCenter(false, false);
            if (auto* game = GameMgr::GetIns(); game && leaving == 0)
                game->GetSoundMgr().FadeBgmVolume(volume, fadeBack);
        }
    } const way;
    co_await engine::Seconds(fade);
    leave();
}
void PrepareOpenUrl(std::function<void()> leave) {
    if (auto* host = UiHost::Find()) host->Run(Leave(std::move(leave)));
}
void OpenUrl(const std::string& url) {
    PrepareOpenUrl([url] { engine::Device::Get().OpenAddress(url); });
}
}  // namespace quivel
