/*
 * Takes a run through its stages with callbacks in between. Start launches CheckManifest, which
 * fills two lists of missing files, one for the normal and one for the small version, and then
 * settles the version. CheckAndStartNeedDownload uses the chosen list to finish the step, to
 * download, or to ask first. The downloads at the title and at the end of the tutorial share
 * StartDownload, Fetch and EndDownload, and differ in the host and callbacks they pass.
 */
#include "resource_downloader.h"

#include "engine/device/device.h"
#include "framework/assets/download_consent.h"
#include "framework/assets/resources_manager.h"
#include "framework/assets/stored_files.h"
#include "framework/boot/software_reset.h"
#include "framework/custom_preference.h"
#include "framework/toolbox.h"
#include "framework/util/player_prefs_cache.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/engine/network_manager.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/account/user_tasks.h"
#include "screens/loading/font_changer.h"
#include "screens/loading/small_resource_select_dialog.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Prefs = PlayerPrefsWrapper;

bool ResourceDownloader::IsTutorial() { return !Data::Load->data->userTutorial.NeedAllResource(); }

// The preference is read at each call, so a change of version switches lists without a new
// calculation. A list without a value was not calculated yet or was cleared; an empty one means
// that nothing is missing.
std::optional<ResourceDownloader::Names>& ResourceDownloader::SelectedDownloadList() {
    return CustomPreference::IsNormalResource() ? _normalResourceDownloadList : _smallResourceDownloadList;
}

// The lists and IsCheckedManifest are kept between runs, so a second run goes straight to the
// choice of version. After a finished download the lists are cleared but the manifest still counts
// as checked, so a further run finds nothing to download.
void ResourceDownloader::Start() {
    isFinished = isCanceled = IsDownloaded = false;
    BgDownloadSize = 0;
    m_coroutineObj->StartRoutine(CheckManifest(this));
}

// ---- finding missing files

engine::Routine ResourceDownloader::CheckManifest(Ref<ResourceDownloader> self) {
    if (!self->IsCheckedManifest) {
        auto& assets = *Toolbox::AssetManager;
        bool const isInTutorial = Data::Load->data->userTutorial.tutorial_step != UserTutorial::TUTORIAL_END;
        auto& ui = *UIManager::GetInstance();
        ui.createInSceneCenterLoading({.force = true, .text = Text("System_0054")});
        co_await assets.InitializeManifest({}, isInTutorial);
        if (SoftwareReset::IsComing()) co_return;
        co_await RegisterStoredFiles(assets);
        if (IsTutorial()) {
            self->_normalResourceDownloadList = assets.GetTutorialDownloadList(true);
            self->_smallResourceDownloadList = assets.GetTutorialDownloadList(false);
        } else {
            co_await ListMissing(self, {});
        }
        ui.closeInSceneCenterLoading(true);
        Toolbox::ResourcesManager->ClearLoadCount();
        self->IsCheckedManifest = true;
    }
    self->SelectUseSmallResource();
}

engine::Routine ResourceDownloader::ListMissing(Ref<ResourceDownloader> self, OnLists onFinish) {
    AssetManager::OnLists const listed = [self](Names normal, Names small) {
        self->_normalResourceDownloadList = std::move(normal);
        self->_smallResourceDownloadList = std::move(small);
    };
    co_await Toolbox::AssetManager->PreDownloadListCoroutine(listed);
    if (onFinish) onFinish(*self->_normalResourceDownloadList, *self->_smallResourceDownloadList);
}
void ResourceDownloader::CalculatePredownloadList(OnLists onFinish) {
    m_coroutineObj->StartRoutine(ListMissing(this, std::move(onFinish)));
}
void ResourceDownloader::ClearDownloadList() {
    // Removes the value instead of leaving an empty list: IsNeedDownload then returns false, and
    // SelectedDownloadList must not be dereferenced until the lists are calculated again.
    _normalResourceDownloadList.reset();
    _smallResourceDownloadList.reset();
}

void ResourceDownloader::SelectUseSmallResource() {
    if (PlayerPrefsCache::Instance().GetValue(Prefs::SMALL_RESOURCE_STATUS) !=
        int(CustomPreference::SmallResourceStatus::NO_SELECT))
        return CheckAndStartNeedDownload();
    // The answer to the version dialog also counts as consent to the download: hasAgreed_ makes
    // OpenConfirmation skip its own question.
    auto const goOn = [self = Ref(this)] {
        if (!self) return;
        self->hasAgreed_ = true;
        self->CheckAndStartNeedDownload();
    };
    SmallResourceSelectDialog::Create(goOn, Canceling(), true);
}

void ResourceDownloader::CheckAndStartNeedDownload() {
    auto& ui = *UIManager::GetInstance();
    // A battle that is being continued goes first: the step finishes even if files are missing.
    if (ui.isBattleRecovery) {
        isFinished = true;
    } else if (!IsNeedDownload()) {
        // Nothing is missing for now. In the tutorial the background download is offered after the
        // font change, and finishing waits for the answer. The lambda copies hasAgreed_, so it
        // doesn't need the downloader later.
        Done const offer = [finish = Finishing(), hasAgreed = hasAgreed_] {
            ShowDialogAndStartDownload(finish, hasAgreed);
        };
        m_coroutineObj->StartRoutine(FontChanger::FontChange(IsTutorial() ? offer : Finishing()));
    } else if (std::exchange(ui.IsAutoCacheClearAfter, false)) {
        // TitleUI sets this flag after an automatic clearing of the cache and then presses start
        // itself, so no question is asked here. The exchange resets it, and a later start goes
        // through OpenConfirmation.
        StartResourceDownload();
    } else {
        ui.closeInSceneLoading(true);
        OpenConfirmation();
    }
}

// Tells the player the size of the download. Callers add the actions of the buttons.
static DialogSpec ResourceDownloadDialog(bool isTutorial) {
    bool const isNormal = CustomPreference::IsNormalResource();
    auto const size = AssetManager::GetSuffixByDigit(Toolbox::AssetManager->GetDownloadSize(isNormal));
    return {
        .title = Text("Title_0010"),
        .text = Text(isTutorial ? "Title_0036" : "Title_0011", {size, Text(isNormal ? "System_0061" : "System_0062")}),
        .layout = DialogButtonLayout::BlueBtn_CancelBtn,
        .button1 = Text("Title_0032"),
        .tier = DialogTier::Question};
}

void ResourceDownloader::OpenConfirmation() {
    auto const download = [self = Ref(this)] {
        if (self) self->StartResourceDownload();
    };
    // Waits a frame, so that this dialog starts closing before the next one opens.
    auto const start = [download, hasAgreed = hasAgreed_] {
        UIManager::GetInstance()->DelayExecute(0, [download, hasAgreed] {
            if (IsTutorial())
                ShowTutorialBgDownloadDialog(download, hasAgreed);
            else
                download();
        });
    };
    bool const needsConsent =
        NeedsConsent(Toolbox::AssetManager->GetDownloadSize(CustomPreference::IsNormalResource()));
    if (hasAgreed_ || !needsConsent) return start();
    auto dialog = ResourceDownloadDialog(IsTutorial());
    dialog.onPushButton1 = start;
    dialog.onPushButton2 = dialog.onCloseWithoutSelect = Canceling();
    dialog.onClose = [] {
        if (auto* ui = UIManager::GetInstance(); ui && ui->isFading()) ui->CreatFadeOpen();
    };
    Ask(dialog);
}

// ---- downloading

namespace {
// A download with its own screen.
struct Download {
    ResourceDownloader::Names names;
    std::function<void()> fetched;  // called when all files are downloaded
    std::function<void()> covered;  // called after that, when the screen is black and the next one can be prepared
    // Set when the server has answered and reset behind the black screen. If the download ends
    // without its callback, this goes with the last DownloadPtr.
    std::optional<engine::StayAwake> awake{};
};
using DownloadPtr = std::shared_ptr<Download>;

void EndDownload(const DownloadPtr& download) {
    auto& ui = *UIManager::GetInstance();
    ui.Run(NetworkManager::Connect(DownloadFinishTask()));
    if (download->fetched) download->fetched();
    ui.LoadingViews().FadeOutResourceDownload();
    // The download screen is exchanged for the loading display behind the fade, so the player
    // doesn't see the change. `covered` comes last because it may open the next scene.
    ui.CreatFadeClose([download] {
        auto* ui = UIManager::GetInstance();
        if (!ui) return;
        ui->createInSceneLoading({.force = true});
        ui->LoadingViews().CloseResourceDownload();
        download->awake.reset();
        download->covered();
    });
}

// Takes the pointer by value, so the coroutine's frame keeps the names alive while it is
// suspended.
engine::Routine Fetch(DownloadPtr download) {
    // Not called if the player chose to restart the game.
    ResourcesManager::Callback const done = [download] { EndDownload(download); };
    co_await Toolbox::ResourcesManager->DownloadAssetGroup(download->names, done, true, true);
}

// Nothing is fetched until the server has answered, since the answer decides which view the
// download screen shows. If the host is gone by then, the callback returns without starting
// anything.
void StartDownload(engine::Component& host, DownloadPtr download, std::function<void()> givenUp) {
    auto const task = DownloadStartTask();
    auto started = [host = Ref(host), raw = task.get(), download] {
        if (!host) return;
        download->awake.emplace();
        UiHost::Get().LoadingViews().CreateResourceDownload(DownloadViewType(raw->answer));
        host->StartRoutine(Fetch(download));
    };
    AskServer(task, started, std::move(givenUp));
}
}  // namespace

void ResourceDownloader::StartResourceDownload() {
    auto& sound = GameMgr::GetIns()->GetSoundMgr();
    if (sound.IsPlayBGM(BgmType::TITLE_SPECIAL_1) || sound.IsPlayBGM(BgmType::TITLE_SPECIAL_2))
        sound.Stop_Play_BGM(BgmType::TITLE, {}, TRANSITIONAL_BGM_DELAY_TIME);

    auto const fetched = [self = Ref(this)] {
        UiHost::Get().PlaySe(SeType::SYS_TITLE_START);
        if (self) self->IsDownloaded = true;
    };
    // The step finishes when the font change is done. The background download runs on UiHost, not
    // on m_coroutineObj, so it isn't tied to the title's component.
    auto const covered = [self = Ref(this)] {
        if (!self) return;
        self->ClearDownloadList();
        self->m_coroutineObj->StartRoutine(FontChanger::FontChange(self->Finishing()));
        if (!IsBackgroundDownload) return;
        Toolbox::ResourcesManager->ClearLoadCount();
        UiHost::Get().Run(StartBackgroundDownloadWhenReady());
    };
    // The list must have a value here. CheckAndStartNeedDownload sees to that, as it gets this far
    // with IsNeedDownload true.
    StartDownload(*m_coroutineObj, DownloadPtr(new Download{*SelectedDownloadList(), fetched, covered}), Canceling());
}

// ---- the download at the end of the tutorial

void ResourceDownloader::BackToTitle() { SoftwareReset::exec(); }

void ResourceDownloader::DownloadAssetList(ViewScene nextScene, ChangeViewSceneParam param) {
    auto dialog = ResourceDownloadDialog(false);
    dialog.onPushButton1 = [self = Ref(this), nextScene, param = std::move(param)] {
        if (self) self->DownloadAsset(nextScene, param);
    };
    dialog.onPushButton2 = dialog.onCloseWithoutSelect = BackToTitle;
    dialog.isSystem = true;  // otherwise the fade might cover the dialog
    UiHost::Get().OpenDialog(dialog);
}

void ResourceDownloader::DownloadAsset(ViewScene nextScene, ChangeViewSceneParam param) {
    auto& ui = *UIManager::GetInstance();
    GameMgr::GetIns()->GetSoundMgr().PlayBGM(BgmType::TITLE, TRANSITIONAL_BGM_DELAY_TIME);
    ui.CreatFadeOpen();
    Toolbox::ResourcesManager->ClearLoadCount();
    auto const goOn = [self = Ref(this), nextScene, param] {
        if (self) self->ClearDownloadList();
        UiHost::Get().ChangeViewScene(nextScene, param);
    };
    auto const askAgain = [self = Ref(this), nextScene, param] {
        if (self) self->DownloadAssetList(nextScene, param);
    };
    // The UI manager is the host here, and goOn changes the scene even if the downloader is gone
    // by then. If the start request is given up, askAgain opens the confirmation again, so the
    // player can retry or go back to the title.
    StartDownload(ui, DownloadPtr(new Download{*SelectedDownloadList(), nullptr, goOn}), askAgain);
}
}  // namespace quivel
