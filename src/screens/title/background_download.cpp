// During the tutorial, the remaining files are downloaded in the background.
#include "framework/assets/download_consent.h"
#include "framework/assets/resources_manager.h"
#include "framework/custom_preference.h"
#include "framework/toolbox.h"
#include "game/ui/ui_manager.h"
#include "net/engine/network_manager.h"
#include "net/requests/account/user_tasks.h"
#include "resource_downloader.h"
#include "screens/shared/texts.h"

namespace quivel {
using BackgroundState = ResourcesManager::BackgroundDownloadState;
// Both requests run while the tutorial is being played, so neither may cover the screen. A failed
// start request is repeated later instead of being shown, and the finish request has no callbacks
// at all.
static constexpr ConnectOptions unseen{.showLoadingIcon = false, .showErrorDialog = false};

// Stores the missing files and their size, then settles whether they may be loaded in the
// background. `start` runs at once if there is nothing to load or no question to ask; otherwise it
// runs when the dialog closes.
void ResourceDownloader::ShowTutorialBgDownloadDialog(Done start, bool hasAgreed) {
    bool const isNormal = CustomPreference::IsNormalResource();
    Names missing;
    float size = 0;
    // The callback writes to the locals above by reference, and they are read right after this
    // call, so it has to run before the call returns.
    Toolbox::AssetManager->PreDownloadListCoroutine(
        [&](Names normal, Names small, float normalSize, float smallSize) {
            // Both operands are lvalues of the same type, so the move takes the chosen list itself
            // and not a temporary copy.
            missing = std::move(isNormal ? normal : small);
            size = isNormal ? normalSize : smallSize;
        },
        false);
    if (size == 0 || missing.empty()) return start();
    _bgDownloadList = std::move(missing);
    BgDownloadSize = size;
    if (hasAgreed || !NeedsConsent(size)) {
        IsBackgroundDownload = true;
        return start();
    }
    // Makes a button handler that stores the answer. The answer must be stored before `onClose`
    // runs, because the callback from ShowDialogAndStartDownload reads it.
    auto const decide = [](bool isWanted) { return [isWanted] { IsBackgroundDownload = isWanted; }; };
    bool const isOpen = UiHost::Get().OpenDialog({.title = Text("Title_0010"),
                                                  .text = Text("Title_0037", {AssetManager::GetSuffixByDigit(size)}),
                                                  .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                                                  .button1 = Text("Title_0038"),
                                                  .button2 = Text("Title_0039"),
                                                  .onPushButton1 = decide(true),
                                                  .onPushButton2 = decide(false),
                                                  .onClose = start,
                                                  .onCloseWithoutSelect = decide(false),
                                                  .tier = DialogTier::Question}) != nullptr;
    // Without a dialog `onClose` can't fire, and the caller would wait for `start` in vain.
    if (!isOpen) start();
}

void ResourceDownloader::ShowDialogAndStartDownload(Done start, bool hasAgreed) {
    // The caller's `start` comes first and doesn't depend on the answer. Only the download after
    // it does.
    auto const begin = [start = std::move(start)] {
        start();
        if (!IsBackgroundDownload) return;
        Toolbox::ResourcesManager->ClearLoadCount();
        UiHost::Get().Run(StartBackgroundDownloadWhenReady());
    };
    ShowTutorialBgDownloadDialog(begin, hasAgreed);
}

// Checks first and waits afterwards, so there is no delay if the download can start at once.
// EndBackgroundDownload uses it too, to resume after a pause.
engine::Routine ResourceDownloader::StartBackgroundDownloadWhenReady() {
    while (!Toolbox::ResourcesManager->CanStartBgDownload()) co_await engine::Seconds(1);
    StartBackgroundDownload();
}

// Moves the state to Init and asks the server for the start; the files follow after its answer.
// Outside the tutorial, or with an empty list, the state goes back to None.
void ResourceDownloader::StartBackgroundDownload() {
    auto& state = Toolbox::ResourcesManager->BgDownloadState;
    if (!IsTutorial() || _bgDownloadList.empty()) {
        state = BackgroundState::None;
        return;
    }
    state = BackgroundState::Init;
    // Read again when an answer arrives, because the state may have changed during the request.
    // The answer is then dropped.
    auto const isWanted = [] { return Toolbox::ResourcesManager->BgDownloadState == BackgroundState::Init; };
    auto const started = [isWanted](auto) {
        if (!isWanted()) return;
        UiHost::Get().LoadingViews().CreateBackgroundDownloadInfo();
        Toolbox::AssetManager->SetDownloadAsBg(true);
        UiHost::Get().Run(DownloadInBackground());
    };
    // The state stays Init during the wait, which is how the retry recognises that it is still
    // wanted.
    auto const failed = [isWanted](auto) {
        if (isWanted()) UiHost::Get().Run(WaitAndRetryBackgroundDownload());
    };
    UiHost::Get().Run(NetworkManager::Connect(DownloadStartTask(), started, failed, {}, unseen));
}
engine::Routine ResourceDownloader::WaitAndRetryBackgroundDownload() {
    co_await engine::Seconds(WAIT_BEFORE_RETRY_BACKGROUND_DOWNLOAD);
    if (Toolbox::ResourcesManager->BgDownloadState == BackgroundState::Init) StartBackgroundDownload();
}

engine::Routine ResourceDownloader::DownloadInBackground() {
    // The same handler serves for completion and interruption; the result of Stop tells it which
    // one happened.
    ResourcesManager::Callback const ended = EndBackgroundDownload;
    co_await Toolbox::ResourcesManager->DownloadAssetGroupBackground(_bgDownloadList, ended, true, true);
}
// Called when all files are downloaded, or when another download needs the connection.
void ResourceDownloader::EndBackgroundDownload() {
    using enum ResourcesManager::StopResult;
    auto& ui = UiHost::Get();
    ui.Run(NetworkManager::Connect(DownloadFinishTask(), {}, {}, {}, unseen));
    auto const result = Toolbox::ResourcesManager->Stop();
    // Finished leaves the info on screen. A pause removes it, and the next successful start
    // request creates it again.
    if (result != Finished) ui.LoadingViews().DestroyBackgroundDownloadInfo();
    if (result == Paused)
        ui.Run(StartBackgroundDownloadWhenReady());  // continues after a film
    else
        Toolbox::AssetManager->SetDownloadAsBg(false);
}
}  // namespace quivel
