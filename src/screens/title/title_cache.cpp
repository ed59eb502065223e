// The functions of the title's menu that clear downloaded files, or all data of the player on this device.
#include "battle/view/replay/kept_replays.h"
#include "framework/assets/asset_manager.h"
#include "framework/assets/stored_files.h"
#include "framework/boot/software_reset.h"
#include "framework/device/web_view_manager.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "game/dialog/dialog_base.h"
#include "game/ui/ui_manager.h"
#include "net/account/certification.h"
#include "net/ask_server.h"
#include "net/engine/network_manager.h"
#include "net/requests/account/trace_log.h"
#include "net/requests/account/user_tasks.h"
#include "screens/loading/font_changer.h"
#include "screens/shared/texts.h"
#include "title_ui.h"
#include "user_steps.h"

namespace quivel {
// TitleMenu reaches these functions through SendMessage, so the names must match the strings it
// sends. The array is static because the returned span points into it.
std::span<const engine::Component::Call> TitleUI::Calls() const {
    static constexpr Call calls[] = {
        {"ClearCache", [](Component& self, const std::any&) { static_cast<TitleUI&>(self).ClearCache(); }},
        {"DeleteUserData", [](Component& self, const std::any&) { static_cast<TitleUI&>(self).DeleteUserData(); }}};
    return calls;
}

// Tells the server first, if it knows the player.
static void TellServer(TaskPtr task, std::function<void()> told, std::function<void()> notTold) {
    // Without a viewer ID, `told` runs at once, before this function returns.
    if (!Certification::IsExistsViewerId()) return told();
    AskServer(std::move(task), std::move(told), std::move(notTold));
}

void TitleUI::ClearCache() {
    if (dia) dia->CloseWithoutSelect();
    auto const clear = [self = Self(this)] {
        if (self) self->ClearCacheCore();
    };
    // If the request is given up, the flag must go: a later clearing by hand would otherwise count
    // as automatic, keep the replays and press start.
    auto const stay = [self = Self(this)] {
        if (self) self->_isAutoCacheExecution = false;
    };
    TellServer(ClientCacheClearTask(), clear, stay);
}

void TitleUI::ClearCacheCore() {
    UIManager::GetInstance()->createInSceneLoading({.force = true});
    if (auto* const pages = WebViewManager::instance.Get()) pages->CacheClear();
    // The routine begins with a wait of one second, so the lines below run before it clears the
    // asset files.
    StartRoutine(StartCleanCache(this));
    DeleteCardMasterFiles();
    if (!_isAutoCacheExecution) battle::DeleteReplayFiles();  // automatic clearing gives no warning about replays
    LocalLog::ClearAllLog();
    TaskManager::ClearLastLogKey();
    // Written after the clearing, so that this entry remains in the log.
    LocalLog::AccumulateTraceLog("Clear Cache");
}

engine::Routine TitleUI::StartCleanCache(Self self) {
    co_await engine::Seconds(1);
    FontChanger::FontReset();
    Toolbox::AssetManager->ClearAllAssetFile();
    Toolbox::AssetManager->ClearAssetCacheAssetBundle();
    do co_await engine::NextFrame();
    while (AreFilesBeingDeleted());  // otherwise the next download might find the disk full
    // Replaces the old setup once the files are gone, so that the next start doesn't go on with
    // its state.
    self->_gameSetup = std::make_unique<GameSetup>(*self);
    auto& ui = *UIManager::GetInstance();
    ui.closeInSceneLoading(true);
    if (std::exchange(self->_isAutoCacheExecution, false)) {
        // Must be set before the click, as CheckAndStartNeedDownload reads it in the start that
        // follows and then downloads without a confirmation.
        ui.IsAutoCacheClearAfter = true;
        self->OnClickStartButton();
    } else {
        ui.OpenDialog({.title = Text("Title_0007"), .text = Text("Title_0009"), .tier = DialogTier::Notice});
    }
}

void TitleUI::DeleteUserData() {
    if (dia) dia->CloseWithoutSelect();
    auto const forget = [] {
        DeleteUserDataCore();
        // The restart hangs on onClose, not on the button, so it doesn't depend on how the dialog
        // is closed.
        UiHost::Get().OpenDialog({.title = Text("Common_0021"),
                                  .text = Text("Title_0050"),
                                  .layout = DialogButtonLayout::BlueButton,
                                  .button1 = Text("Common_0004"),
                                  .onClose = [] { SoftwareReset::exec({}, true); }});
    };
    // The local data is deleted after the server has answered the request, or at once if there is
    // no viewer ID.
    TellServer(DeleteUserDataTask(), forget, {});
}
}  // namespace quivel
