#include "dialog_actions.h"

#include "engine/device/device.h"
#include "framework/boot/software_reset.h"
#include "framework/custom_preference.h"
#include "framework/util/system_text.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"

namespace quivel {
DialogActions& DialogActions::Get() {
    static DialogActions actions;
    return actions;
}

void GoHome() {
    auto* const host = UiHost::Find();
    if (!host) return;
    auto* const ui = UIManager::GetInstance();
    bool const isOnTheWay = ui && ui->IsCurrentScene(ViewScene::MyPage) && ui->IsLocked();
    if (host->GetCurrentScene() == ViewScene::Title) SoftwareReset::exec();
    // if the home screen is opening, its own request has failed, and it continues without the answer
    else if (!isOnTheWay)
        host->ChangeViewScene(ViewScene::MyPage);
}

// Mutes the music for a moment. The destructor restores the volume, whatever happens.
namespace {
constexpr float fade = 0.3f, fadeBack = 0.5f;
class Silence {
public:
    Silence() {
        auto* const game = GameMgr::GetIns();
        if (!game) return;
        if (count++ == 0) volume = game->GetSoundMgr().GetBgmVolume();
        isHeld = true;
        game->GetSoundMgr().FadeBgmVolume(0, fade);
    }
    ~Silence() {
        if (isHeld && --count == 0 && !isBack) ComeBack();
    }
    void ComeBack() {
        isBack = true;
        if (auto* const game = GameMgr::GetIns()) game->GetSoundMgr().FadeBgmVolume(volume, fadeBack);
    }

private:
    static inline int count = 0;
    static inline float volume = 1;
    bool isHeld = false, isBack = false;
};
struct Indicator {
    Indicator() { UiHost::Get().LoadingViews().CreateInSceneCenter({}); }
    ~Indicator() {
        if (auto* const host = UiHost::Find()) host->LoadingViews().CloseInSceneCenter(false, false);
    }
};
}  // namespace

static engine::Routine Leave(std::function<void()> leave) {
    Silence silence;
    {
        Indicator const indicator;
        co_await engine::Seconds(fade);
        leave();
    }
    silence.ComeBack();
    co_await engine::Seconds(fadeBack);
}
std::string PageAddress(std::string_view textId) {
    std::string const address(SystemText::Current().Get(textId));
    return (engine::IsWebAddress(address) ? "" : CustomPreference::GetApplicationServerURL()) + address;
}
void PrepareOpenUrl(std::function<void()> leave) {
    if (auto* host = UiHost::Find()) host->Run(Leave(std::move(leave)));
}
void OpenUrl(const std::string& url) {
    PrepareOpenUrl([url] { engine::Device::Get().OpenAddress(url); });
}
}  // namespace quivel
