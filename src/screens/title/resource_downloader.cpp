#include "resource_downloader.h"

#include "framework/assets/resources_manager.h"
#include "framework/boot/software_reset.h"
#include "framework/custom_preference.h"
#include "framework/toolbox.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui_manager.h"
#include "net/ask_server.h"
#include "net/engine/network_host.h"
#include "net/engine/network_manager.h"
#include "net/records/load_detail.h"
#include "net/tasks/user_tasks.h"
#include "screens/loading/font_changer.h"
#include "screens/loading/small_resource_select_dialog.h"
#include "screens/texts.h"

namespace quivel {
using engine::Ref;
using Prefs = PlayerPrefsWrapper;

bool ResourceDownloader::IsTutorial() { return !Data::Load->data->userTutorial.NeedAllResource(); }

std::optional<ResourceDownloader::Names>& ResourceDownloader::SelectedDownloadList() {
    return CustomPreference::IsNormalResource() ? _normalResourceDownloadList : _smallResourceDownloadList;
}

void ResourceDownloader::Start() {
    isFinished = isCanceled = IsDownloaded = false;
    m_coroutineObj->StartRoutine(CheckManifest(this));
}

// ---- what is missing

engine::Routine ResourceDownloader::CheckManifest(Ref<ResourceDownloader> self) {
    if (!self->IsCheckedManifest) {
        auto& assets = *Toolbox::AssetManager;
        bool const isInTutorial = Data::Load->data->userTutorial.tutorial_step != UserTutorial::TUTORIAL_END;
        auto& ui = *UIManager::GetInstance();
        ui.createInSceneCenterLoading(false, false, true, Text("System_0054"));
        co_await assets.InitializeManifest({}, isInTutorial);
        if (SoftwareReset::IsComing()) co_return;
        if (IsTutorial()) {
            self->_normalResourceDownloadList = assets.GetTutorialDownloadList(true);
            self->_smallResourceDownloadList = assets.GetTutorialDownloadList(false);
        } else {
            AssetManager::OnLists const listed = [self](Names normal, Names small) {
                self->_normalResourceDownloadList = std::move(normal);
                self->_smallResourceDownloadList = std::move(small);
            };
            co_await assets.PreDownloadListCoroutine(listed);
        }
        ui.closeInSceneCenterLoading(true);
        Toolbox::ResourcesManager->ClearLoadCount();
        self->IsCheckedManifest = true;
    }
    self->SelectUseSmallResource();
}

void ResourceDownloader::SelectUseSmallResource() {
    if (Prefs::GetValue(Prefs::SMALL_RESOURCE_STATUS) != int(CustomPreference::SmallResourceStatus::NO_SELECT))
        return CheckAndStartNeedDownload();
    auto const goOn = [self = Ref(this)] {
        if (self) self->CheckAndStartNeedDownload();
    };
    SmallResourceSelectDialog::Create(goOn, Canceling(), true);
}

void ResourceDownloader::CheckAndStartNeedDownload() {
    auto& ui = *UIManager::GetInstance();
    if (ui.isBattleRecovery) {
        isFinished = true;
    } else if (!IsNeedDownload()) {
        m_coroutineObj->StartRoutine(FontChanger::FontChange(Finishing()));
    } else if (std::exchange(ui.IsAutoCacheClearAfter, false)) {
        StartResourceDownload();
    } else {
        ui.closeInSceneLoading(true);
        OpenConfirmation();
    }
}

void ResourceDownloader::OpenConfirmation() {
    bool const isNormal = CustomPreference::IsNormalResource();
    auto const size = AssetManager::GetSuffixByDigit(Toolbox::AssetManager->GetDownloadSize(isNormal));
    auto const start = [self = Ref(this)] {
        if (self) self->StartResourceDownload();
    };
    auto const uncover = [] {
        if (auto* ui = UIManager::GetInstance(); ui && ui->isFading()) ui->CreatFadeOpen();
    };
    UiHost::Get().OpenDialog({.title = Text("Title_0010"),
                              .text = Text(IsTutorial() ? "Title_0036" : "Title_0011",
                                           {size, Text(isNormal ? "System_0061" : "System_0062")}),
                              .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                              .button1 = Text("Title_0032"),
                              .onPushButton1 = [start] { UIManager::GetInstance()->DelayExecute(0, start); },
                              .onPushButton2 = Canceling(),
                              .onClose = uncover,
                              .onCloseWithoutSelect = Canceling(),
                              .panelDepth = 2000});
}

// ---- fetching it

void ResourceDownloader::StartResourceDownload() {
    auto& sound = GameMgr::GetIns()->GetSoundMgr();
    if (sound.IsPlayBGM(BgmType::TITLE_SPECIAL_1) || sound.IsPlayBGM(BgmType::TITLE_SPECIAL_2))
        sound.Stop_Play_BGM(BgmType::TITLE, {}, TRANSITIONAL_BGM_DELAY_TIME);
    Data::Load->data->InitRecoveryStatus();
    INetworkHost::Current().DeleteRecoveryFile();

    auto const task = DownloadStartTask();
    auto started = [self = Ref(this), raw = task.get()] {
        if (!self) return;
        self->awake_.emplace();
        UiHost::Get().LoadingViews().CreateResourceDownload(DownloadViewType(raw->answer));
        self->m_coroutineObj->StartRoutine(Download(self, *self->SelectedDownloadList()));
    };
    AskServer(task, started, Canceling());
}

engine::Routine ResourceDownloader::Download(Ref<ResourceDownloader> self, Names names) {
    // Not called where the player has chosen to start the game anew.
    ResourcesManager::Callback const done = [self] {
        if (self) self->EndDownload();
    };
    co_await Toolbox::ResourcesManager->DownloadAssetGroup(std::move(names), done, true, true);
}

void ResourceDownloader::EndDownload() {
    auto& ui = *UIManager::GetInstance();
    ui.Run(NetworkManager::Connect(DownloadFinishTask()));
    ui.PlaySe(SeType::SYS_TITLE_START);
    IsDownloaded = true;
    ui.LoadingViews().FadeOutResourceDownload();
    ui.CreatFadeClose([self = Ref(this)] {
        auto* ui = UIManager::GetInstance();
        if (!ui || !self) return;
        ui->createInSceneLoading(false, false, true);
        ui->LoadingViews().CloseResourceDownload();
        self->awake_.reset();
        self->_normalResourceDownloadList.reset();
        self->_smallResourceDownloadList.reset();
        self->m_coroutineObj->StartRoutine(FontChanger::FontChange(self->Finishing()));
    });
}
}  // namespace quivel
