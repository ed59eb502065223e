/*
 * Runs the start-up as a list of steps and supplies the small steps and the helpers they have in
 * common. MakeSteps builds the list, and StartSetup starts each unfinished step, then looks at its
 * state once per frame until it is finished or cancelled. A cancelled step or an exception ends
 * the run. Callbacks report back through flag setters that do nothing once the step is gone. Four
 * steps are kept in Shared and survive from one run to the next, while the others are made anew.
 */
#include "game_setup.h"

#include "consent_steps.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "framework/assets/asset_manager.h"
#include "framework/toolbox.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/dialog_sub_text.h"
#include "game/player/achievement_impl.h"
#include "game/ui/ui_manager.h"
#include "last_steps.h"
#include "master_steps.h"
#include "masterdata/player_records.h"
#include "net/requests/account/trace_log.h"
#include "net/requests/home/achieved_info.h"
#include "resource_downloader.h"
#include "screens/shared/texts.h"
#include "screens/video/video_hosting_hud.h"
#include "screens/video/video_hosting_util.h"
#include "title_battle_recovery.h"
#include "title_room_recovery.h"
#include "user_steps.h"

namespace quivel {
// The pointer to a member selects the flag: Finishing passes `isFinished` and Canceling passes
// `isCanceled`. The returned function can be called late or more than once without harm.
std::function<void()> ITitleProc::Setting(bool ITitleProc::*flag) {
    return [self = engine::Ref(this), flag] {
        if (self) (*self).*flag = true;
    };
}

void ITitleProc::Ask(const DialogSpec& question) {
    if (!UiHost::Get().OpenDialog(question)) isCanceled = true;
}

void ITitleProc::ShowTitle() {
    auto& ui = *UIManager::GetInstance();
    ui.closeInSceneLoading(true);
    if (ui.isFading()) ui.CreatFadeOpen();
}

void ITitleProc::AskToGoBack(GoBackTexts texts, std::function<void()> goBack, std::function<void()> giveUp) {
    // Drops the answer if the step is gone, so the functions passed in may use the step without a
    // test of their own.
    auto const still = [self = engine::Ref(this)](std::function<void()> run) {
        return [self, run = std::move(run)] {
            if (self) run();
        };
    };
    auto* const dialog = UiHost::Get().OpenDialog({.text = Text(texts.text),
                                                   .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                                                   .button1 = Text(texts.goBack),
                                                   .button2 = Text(texts.giveUp),
                                                   .onPushButton1 = still(std::move(goBack)),
                                                   .onPushButton2 = still(std::move(giveUp)),
                                                   .onCloseWithoutSelect = Canceling()});
    if (!dialog) {
        isCanceled = true;
        return;
    }
    // The default text is not empty, so a caller who wants no warning has to pass "" explicitly.
    if (texts.warning.empty()) return;
    auto& warning = engine::MakeTemplate("UI/layoutParts/Dialog/DialogSubText", &dialog->gameObject());
    warning.SetActive(true);
    warning.NeedComponent<DialogSubText>().SetSubText(Text(texts.warning));
    dialog->SetObj(warning, {0, -56, 0});  // below the question
}

// ---- small steps
namespace {
struct TraceLogSender : ITitleProc {
    void Start() override { SendClientInfoTraceLog(Finishing()); }
};

struct TemporaryAssetDeleter : ITitleProc {
    void Start() override {
        // An interrupted battle may still need them.
        if (!IRecoveryRecords::Current().IsExistsSingleRecoveryFile()) Toolbox::AssetManager->ClearTemporaryVoiceFile();
        isFinished = true;
    }
};

// A damaged database was already deleted, and a dialog restarts the game. So this step never ends.
struct ResourceDBBreakCheck : ITitleProc {
    void Start() override { isFinished = !Toolbox::AssetManager->IsResourceDataBaseError; }
};

// Tells players if the last run ended during a recording or a stream.
struct VideoHostingTitleProc : ITitleProc {
    void Start() override {
        using namespace VideoHostingUtil;
        // Reads both flags and then clears both, so one interruption is reported once. If only
        // `running` was set, the result is true and both are false afterwards.
        auto const take = [](Option byItself, Option running) {
            bool const was = GetOptionFlagFromPlayerPrefs(byItself) || GetOptionFlagFromPlayerPrefs(running);
            SetOptionFlagFromPlayerPrefs(byItself, false), SetOptionFlagFromPlayerPrefs(running, false);
            return was;
        };
        DialogBase* notice = nullptr;
        // If this applies, the publishing flags aren't touched and stay saved for a later start.
        if (take(Option::AutoStopRecording, Option::IsRecording)) {
            SetRecordModeEnable(true);
            notice = CreateDialogPrivacyAutoStopRecordingTitle(Finishing());
        } else if (take(Option::AutoPausePublishing, Option::IsPublishing)) {
            SetPublishModeEnable(true);
            notice = CreateDialogPrivacyAutoPausePublishingTitle(Finishing());
        } else {
            isFinished = true;
            return;
        }
        // Without a dialog nothing would call Finishing, and the run would stop here.
        if (!notice) isFinished = true;
        CheckAndCreateHUD(HUDScene::Title);
        if (auto* const hud = GetHUD()) hud->_isReqInitFromSystem = true;
    }
};

struct SocialAchievementSignIn : ITitleProc {
    void Start() override {
        // The two functions are installed whether or not the player signs in, and before the
        // sign-in begins.
        AchievedInfo::ReleaseAchievement = AchievementImpl::ReleaseAchievement;
        AchievedInfo::ScheduleNotification = RemindOfMission;
        if (PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::SOCIAL_ACHIEVEMENT_SIGNIN)) AchievementImpl::SignIn();
        // The step doesn't wait for the result of the sign-in, so a slow or failed one can't hold
        // up the start.
        isFinished = true;
    }
};

struct FadeCreater : ITitleProc {
    explicit FadeCreater(std::shared_ptr<ResourceDownloader> downloader) : downloader(std::move(downloader)) {}
    void Start() override {
        auto& ui = *UIManager::GetInstance();
        if (!downloader->IsDownloaded) ui.PlaySe(SeType::SYS_TITLE_START);
        // The loading cover is created before the step finishes, so the following steps work
        // behind it. The UIManager is fetched again because it may be gone when the fade ends.
        ui.CreatFadeClose([finish = Finishing()] {
            if (auto* ui = UIManager::GetInstance()) ui->createInSceneLoading({.force = true});
            finish();
        });
    }
    std::shared_ptr<ResourceDownloader> downloader;
};

struct SaveDataFirstSetting : ITitleProc {
    void Start() override {
        PlayerPrefsWrapper::ConvertOldStageIdListToNewStageIdList(PlayerRecords::Current().OpenBattleFieldIdList);
        isFinished = true;
    }
};
}  // namespace

// ---- running the steps

struct GameSetup::Shared {
    // The downloader needs the host, so it is made here; the other members don't.
    explicit Shared(engine::Component& host)
        : userInfo(std::make_shared<UserInfoRequest>()), downloader(std::make_shared<ResourceDownloader>(host)) {}
    // MakeSteps unpacks the members by position, so their order here must match the names there.
    Step voices = std::make_shared<TemporaryAssetDeleter>(), userInfo;
    std::shared_ptr<ResourceDownloader> downloader;
    std::shared_ptr<BattleRecovery> battle = std::make_shared<BattleRecovery>();
};

GameSetup::GameSetup(engine::Component& coroutineObj)
    : m_coroutineObj(coroutineObj), shared_(std::make_unique<Shared>(coroutineObj)) {}
// Defined here because the unique_ptr needs the complete type of Shared, which the header only
// declares.
GameSetup::~GameSetup() = default;

std::vector<GameSetup::Step> GameSetup::MakeSteps() {
    auto& host = *m_coroutineObj;
    // Binds references to the shared members. The steps that are created below have fresh flags in
    // each run.
    auto& [voices, userInfo, downloader, battle] = *shared_;
    // The order matters: `battle` must have run before the three later steps that receive it read
    // what it found, and the downloader comes before the tables are loaded.
    return {std::make_shared<TraceLogSender>(),
            voices,
            std::make_shared<ResourceDBBreakCheck>(),
            std::make_shared<TOSAgreement>(),
            std::make_shared<PrivacyPolicyAgreement>(),
            std::make_shared<AndroidAlarmNotifyAgree>(host),
            userInfo,
            std::make_shared<VideoHostingTitleProc>(),
            std::make_shared<UserNameInput>(host),
            std::make_shared<SocialAchievementSignIn>(),
            downloader,
            battle,
            std::make_shared<RoomRecovery>(),
            std::make_shared<FadeCreater>(downloader),
            std::make_shared<MasterInitializer>(host, battle),
            std::make_shared<MasterDataChecker>(),
            std::make_shared<GameSettingsInitializer>(host),
            std::make_shared<SaveDataFirstSetting>(),
            std::make_shared<StoryRecovery>(host, battle),
            std::make_shared<NextSceneSwitcher>(host.gameObject(), battle)};
}

engine::Routine GameSetup::StartSetup(engine::Ref<GameSetup> self) {
    self->IsRunning = true;
    // Resets the flag on every way out: the normal end, a cancelled step, an exception or the
    // destruction of the routine.
    struct End {  // also runs if the title is destroyed in the meantime
        engine::Ref<GameSetup> setup;
        ~End() {
            if (setup) setup->IsRunning = false;
        }
    } const end{self};
    try {
        // The list belongs to the routine, so finished steps also stay alive until the run ends
        // and their late callbacks still find them.
        for (auto const steps = self->MakeSteps(); auto& step : steps) {
            // A step may be finished before it starts, such as a document that was agreed to
            // earlier. Start is then skipped.
            if (!step->IsFinished()) step->Start();
            while (!step->IsFinished() && !step->IsCanceled()) co_await engine::NextFrame();
            // Finished wins over cancelled: if both flags are set, the run goes on with the next
            // step.
            if (!step->IsFinished()) break;
            // Skipped steps also take a frame, so a complete run of the 20 steps waits at least 20
            // times.
            co_await engine::NextFrame();
        }
    } catch (const std::exception& error) { engine::LogError(std::string("the start-up ends early: ") + error.what()); }
}
}  // namespace quivel
