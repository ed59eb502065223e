#include "title_ui.h"

#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/tween/tweener.h"
#include "framework/assets/asset_manager.h"
#include "framework/boot/boot_system.h"
#include "framework/boot/scene_manager.h"
#include "framework/custom_preference.h"
#include "framework/device/device_manager.h"
#include "framework/device/video_hosting.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/game_obj_mgr.h"
#include "game/player/data_mgr.h"
#include "game/prefab_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/player_static_data.h"
#include "net/account/certification.h"
#include "net/engine/network_host.h"
#include "screens/account/social_service.h"
#include "screens/shared/account_transfer_helper.h"
#include "screens/shared/texts.h"
#include "title_parts.h"
#include "user_steps.h"

namespace quivel {
using engine::Ref;
using Prefs = PlayerPrefsWrapper;

void TitleUI::Fields(engine::Binder& b) {
    b("BtnTouchStart", BtnTouchStart);
    b("VersionIDLabel", VersionIDLabel);
    b("UserIDLabel", UserIDLabel);
    b("_userIdRoot", _userIdRoot);
    b("ButtonMenu", ButtonMenu);
    b("ButtonMenuLabel", ButtonMenuLabel);
    b("ButtonTransfer", ButtonTransfer);
    b("ButtonTransferLabel", ButtonTransferLabel);
    b.Optional("_korGuidelineRoot", _korGuidelineRoot);
    b("_jpnGuidelineRoot", _jpnGuidelineRoot);
    b("_jpnGuidelineDisplayRootPanel", _jpnGuidelineDisplayRootPanel);
    b("_jpnGuidelineBG", _jpnGuidelineBG);
    b("_jpnGuidelineDisplayTime", _jpnGuidelineDisplayTime);
    b("_jpnGuidelineIncludeFadeInOut", _jpnGuidelineIncludeFadeInOut);
    b("_parentTitleView", _parentTitleView);
}

// ---- opening

// Logs errors. The title continues, unless the failed part is vital.
template <class Stage>
static void Guard(std::string_view name, bool isVital, Stage stage) {
    try {
        stage();
    } catch (const std::exception& error) {
        LocalLog::AccumulateTraceLog("690753 " + std::string(name));
        if (isVital) throw;
        engine::LogError(std::string(name) + ": " + error.what());
    }
}

void TitleUI::onFirstStart() {
    auto& game = *GameMgr::GetIns();
    Toolbox::SceneManager->SceneChangeParameter.KeepAssets = false;
    VersionIDLabel->text = "Ver." + Toolbox::DeviceManager->GetAppVersionName();
    Guard("VideoHostingUtil InitializeException", true,
          [] { VideoHostingUtil::CheckVideoHostingVersion(Toolbox::DeviceManager->strBuildVersionName); });
    Guard("DeleteRecoveryDataException", true, [] {
        if (Certification::ViewerId() < 1) INetworkHost::Current().DeleteRecoveryFile();
    });
    ShowPlayerId();
    Guard("ButtonTextSetException", true, [this] {
        ButtonMenuLabel->text = Text("Title_0006");
        ButtonTransferLabel->text = Text("Account_0001");
    });
    Guard("BaseFirstStartException", false, [this] { UIBase::onFirstStart(); });
    Guard("SetChangeableTitleUIException", false, [this] { PutUpPicture(); });
    Guard("InitializeExeption", false, [&] {
        if (auto* common = game.GetGameObjMgr().GetUIContainer()) common->SetActive(false);
        Toolbox::AssetManager->AddNoUnloadAssetGroupName("card_foil");
        _gameSetup = std::make_unique<GameSetup>(*this);
    });
    Guard("ButtonCallBackException", false, [this] {
        engine::EventListener::Get(*BtnTouchStart).onClick.Add([this](auto&) { OnClickStartButton(); });
        ButtonMenu->onClick.Add([this] { OnClickMenuButton(); });
        ButtonTransfer->onClick.Add([this] { OnClickTransferButton(); });
        ButtonTransfer->gameObject().SetActive(bool(AccountTransferHelper::CreateAccountTransferDialog));
    });
    if (!ShowGuideline()) PlayMusic();
    UIManager::GetInstance()->CreatFadeOpen();
    StartRoutine(engine::LoadPicturesAhead({"Atlas/Home_image"}));
    if (Prefs::GetBool(Prefs::AUTO_CACHE_CLEAR_FLAG)) {
        Prefs::SetBool(Prefs::AUTO_CACHE_CLEAR_FLAG, false);
        _isAutoCacheExecution = true;
        ClearCache();
    }
}

// "ID: 123 456 789"
void TitleUI::ShowPlayerId() {
    int const id = Certification::ViewerId();
    UserIDLabel->text = id > 0 ? VideoHostingUtil::GetUserIDHidden(id, "ID: ") : "";
    _userIdRoot->SetActive(id > 0);
}

void TitleUI::PutUpPicture() {
    using enum DataMgr::TitleImage;
    auto const type = GameMgr::GetIns()->GetDataMgr().TitleImageType;
    std::string_view const path = type == Special2 || type == Special3 ? "Title/SpecialTitle2/SpecialTitle2"
                                  : type == Special1                   ? "Title/SpecialTitle1/SpecialTitle1"
                                                                       : "Title/NormalTitle/NormalTitle";
    auto& picture =
        engine::MakeTemplate(IsTemplate(path) ? path : "Title/NormalTitle/NormalTitle", _parentTitleView.Get());
    picture.SetLayer(_parentTitleView->layer, true);
    picture.SetActive(true);
    if (auto* parts = picture.GetComponent<ChangeableTitleUIParts>()) parts->Init();
}

void TitleUI::PlayMusic() {
    static constexpr BgmType music[] = {BgmType::TITLE, BgmType::TITLE_SPECIAL_1, BgmType::TITLE_SPECIAL_2};
    auto& game = *GameMgr::GetIns();
    game.GetSoundMgr().PlayBGM(music[int(game.GetDataMgr().TitleBgmType)]);
}

// ---- the page before the title

bool TitleUI::ShowGuideline() {
    bool const isShown = CustomPreference::GetTextLanguage() == "Jpn";
    Guard("DisplayGuideline.JapanInitializeException", true, [&] {
        _jpnGuidelineRoot->SetActive(isShown);
        if (isShown)
            _fadeInCoroutine = StartRoutine(Guideline(
                this, {.DisplayTime = _jpnGuidelineDisplayTime, .IncludeFadeInOut = _jpnGuidelineIncludeFadeInOut}));
    });
    Guard("DisplayGuideline.KorInitializeException", true, [this] {
        if (_korGuidelineRoot) _korGuidelineRoot->SetActive(false);
    });
    return isShown;
}

engine::Routine TitleUI::Guideline(Self self, GuidelineParam param) {
    auto& page = self->_jpnGuidelineDisplayRootPanel->gameObject();
    self->_jpnGuidelineDisplayRootPanel->alpha = 0;
    engine::AlphaTween::Begin(page, param.FadeInTime, 1);
    if (param.EnableTouch)
        engine::EventListener::Get(self->_jpnGuidelineBG->gameObject()).onClick.Once([self, param](auto&) {
            self->_fadeInCoroutine.Stop();
            self->StartRoutine(EndGuideline(self, param));
        });
    co_await engine::Seconds(param.FadeInTime);
    float rest = param.DisplayTime;
    if (param.IncludeFadeInOut) rest -= param.FadeInTime + param.PanelFadeOutTime + param.BgFadeOutTime;
    co_await engine::Seconds(std::max(rest, 0.0f));
    self->StartRoutine(EndGuideline(self, param));
}

engine::Routine TitleUI::EndGuideline(Self self, GuidelineParam param) {
    engine::EventListener::Get(self->_jpnGuidelineBG->gameObject()).onClick.Clear();
    engine::AlphaTween::Begin(self->_jpnGuidelineDisplayRootPanel->gameObject(), param.PanelFadeOutTime, 0);
    co_await engine::Seconds(param.PanelFadeOutTime);
    self->PlayMusic();
    engine::AlphaTween::Begin(self->_jpnGuidelineBG->gameObject(), param.BgFadeOutTime, 0);
    co_await engine::Seconds(param.BgFadeOutTime);
    self->_jpnGuidelineRoot->SetActive(false);
}

// ---- starting

bool TitleUI::IsEnableClickButton() const {
    return !isStarting_ && !_isAutoCacheExecution && _gameSetup && !_gameSetup->IsRunning;
}

void TitleUI::OnClickStartButton() {
    if (!IsEnableClickButton()) return;
    isStarting_ = true;
    StartRoutine(SignIn(this, &TitleUI::SuggestAccountLink));
}

static bool IsSignedIn() { return Toolbox::BootNetwork && Toolbox::BootNetwork->IsDoneGameStartCheck; }

engine::Routine TitleUI::SignIn(Self self, void (TitleUI::*next)()) {
    auto& ui = *UIManager::GetInstance();
    ui.createInSceneCenterLoading({.notBlack = true});
    // If signing in fails, its error dialog may still retry successfully.
    auto const isGivenUp = std::make_shared<bool>(false);
    std::function<void()> const giveUp = [isGivenUp] { *isGivenUp = true; };
    auto const listening = Certification::OnGivenUp.Follow(giveUp);
    auto* const player = engine::FindComponent<Certification>();
    if (player) co_await player->Login();
    while (player && !IsSignedIn() && !*isGivenUp) co_await engine::NextFrame();
    ui.closeInSceneCenterLoading(true);
    if (!IsSignedIn()) {
        self->isStarting_ = false;
        co_return;
    }
    CustomPreference::createResourcePath();
    ((*self).*next)();
}

void TitleUI::OnClickMenuButton() {
    if (!IsEnableClickButton()) return;
    auto& ui = *UIManager::GetInstance();
    ui.PlaySe(SeType::SYS_COMMON_BUTTON);
    auto* const dialog = ui.CreateDialogClose();
    if (!dialog) return;
    dia = dialog;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Title_0006"));
    dialog->SetButtonLayout(DialogButtonLayout::CloseBtn);
    auto& menu = engine::MakeTemplate("UI/Title/Menu");
    menu.GetComponent<TitleMenu>()->ParentObject = gameObject();
    dialog->SetObj(menu);
    menu.SetActive(true);
}

void TitleUI::OnClickTransferButton() {
    if (!IsEnableClickButton()) return;
    UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
    isStarting_ = true;
    StartRoutine(SignIn(this, &TitleUI::OpenTransferMenu));
}

static void OpenAccountTransfer(AccountTransferHelper::DisplayType type,
                                AccountTransferHelper::TransitionOriginalScreen from) {
    if (auto const& create = AccountTransferHelper::CreateAccountTransferDialog) create(type, from, {});
}

void TitleUI::OpenTransferMenu() {
    isStarting_ = false;
    ShowPlayerId();
    dia = UiHost::Get().OpenDialog({.size = DialogSize::M,
                                    .title = Text("Account_0001"),
                                    .text = Text("OtherTop_0020"),
                                    .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                                    .button1 = Text("Account_0089"),
                                    .onPushButton1 = [] {
                                        OpenAccountTransfer(AccountTransferHelper::DisplayType::TITLE,
                                                            AccountTransferHelper::TransitionOriginalScreen::TITLE);
                                    }});
}

// Suggests linking the account, because otherwise it is lost with this device. Skipped during repairs, and while
// agreements are waiting.
void TitleUI::SuggestAccountLink() {
    auto const isReset = [](auto state) { return state == PlayerStaticData::AgreementState::Reset; };
    if (!SocialService::Now || !AccountTransferHelper::CreateAccountTransferDialog ||
        !GameStartCheckTask::IsSocialAccountDataTransNotSetAndTutorialClear ||
        isReset(PlayerStaticData::tosAgreementState) || isReset(PlayerStaticData::privacyPolicyAgreementState) ||
        isReset(PlayerStaticData::KorAuthorityAgreementState) || UIManager::GetInstance()->IsAutoCacheClearAfter)
        return GoOnWithStart();
    auto const stay = [self = Self(this)] {
        if (self) self->isStarting_ = false;
    };
    auto const link = [stay] {
        stay();
        OpenAccountTransfer(AccountTransferHelper::DisplayType::ACCOUNT_LINK,
                            AccountTransferHelper::TransitionOriginalScreen::OTHER);
    };
    auto const goOn = [self = Self(this)] {
        if (self) self->GoOnWithStart();
    };
    dia = UiHost::Get().OpenDialog({.size = DialogSize::M,
                                    .title = Text("Account_0082"),
                                    .text = Text("Account_0083"),
                                    .layout = DialogButtonLayout::BlueBtn_GrayBtn,
                                    .button1 = Text("Account_0084"),
                                    .button2 = Text("Account_0085"),
                                    .onPushButton1 = link,
                                    .onPushButton2 = goOn,
                                    .onCloseWithoutSelect = stay});
    if (!dia) stay();
}

void TitleUI::GoOnWithStart() {
    LocalLog::RecordFreezeLogIfLoadErrorOccured();
    ShowPlayerId();
    auto const start = [self = Self(this)] {
        if (!self) return;
        self->isStarting_ = false;
        self->StartRoutine(GameSetup::StartSetup(self->_gameSetup.get()));
    };
    auto const stay = [self = Self(this)] {
        if (self) self->isStarting_ = false;
    };
    UpDateRegion(start, stay);
}
}  // namespace quivel
