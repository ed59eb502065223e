// The steps in which home opens: it requests the current data, loads the cards in the middle, ends an abandoned battle,
// and opens the requested tab. Then the screen appears. Errors and timeouts on the way are skipped, so that home always
// opens.
#include <algorithm>

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "framework/game_link.h"
#include "framework/util/local_log.h"
#include "game/dialog/dialog_types.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/widgets/convert_time.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "net/payment/payment_base.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/account/trace_log.h"
#include "net/requests/gathering/home_news.h"
#include "net/requests/home/home_tasks.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/requests/quest/quest_tasks.h"
#include "screens/home/center/my_page_home_static.h"
#include "screens/home/first_guide.h"
#include "screens/home/footer.h"
#include "screens/home/home_tab.h"
#include "screens/home/my_page_item.h"
#include "screens/home/my_page_menu.h"
#include "screens/home/next_match.h"
#include "screens/home/notices.h"
#include "screens/home/tabs/arena_tab.h"
#include "screens/home/treasure/treasure_box_cp_dialog.h"
#include "screens/other/first_tips.h"
#include "screens/other/top_bar.h"
#include "screens/shared/common_background.h"
#include "screens/shared/texts.h"
#include "screens/shop/crystals/open_crystal_shop.h"

namespace quivel {
using engine::Ref;

static constexpr double CardsTimeout = 20;           // seconds; then home opens without the cards in its middle
static constexpr int LongestFinishWait = 15 * 1000;  // milliseconds

// Unscaled, so the timeout for the cards keeps running even if the game's time is slowed or
// stopped.
static double Now() { return engine::World::Get().clock().unscaledTime; }

// ---- the server's answer

static void TellOfLoginBonus() {
    // The dialog's button leads back to the title, and a touch beside the dialog doesn't close it,
    // so the player isn't left on home with the bonus due.
    UiHost::Get().OpenDialog({.title = Text("Dia_LoginBonus_001_Title"),
                              .text = Text("Dia_LoginBonus_001_Body"),
                              .layout = DialogButtonLayout::BackToTitleBtn,
                              .canCloseBeside = false});
}
// Needs both: the server's answer must have something to tell, and home's data must have named an
// unfinished battle. CheckUnfinishedBattle 0 opens nothing, 1 a dialog of size M, any other value
// one of size S.
static void TellOfUnfinishedBattle(const FinishedBattle& battle) {
    if (!battle.CheckUnfinishedBattle || !Data::MyPage->IsExistUnfinishedBattle) return;
    auto const [title, text] = battle.GetMessage();
    auto const textOf = [](std::string_view key) { return key.empty() ? std::string() : Text(key); };
    UiHost::Get().OpenDialog({.size = battle.CheckUnfinishedBattle == 1 ? DialogSize::M : DialogSize::S,
                              .title = textOf(title),
                              .text = textOf(text),
                              .layout = DialogButtonLayout::OkBtn});
}
static void ShowNotifications(engine::GameObject& home) {
    using Param = NotificatonAnimation::Param;
    MyPageMaintenanceNotification::Notices notices;
    if (auto const when = Data::MyPage->MaintenanceTime)
        notices.push_back({Param::MaintenanceOnHome,
                           Text("System_0044", {ConvertTime::ToLocal(*when, ConvertTime::FORMAT::TIME_DATE_LONG)})});
    if (auto const& text = Data::MyPageNotifications->GatheringMatching; !text.empty())
        notices.push_back({Param::GatheringMatching, text});
    MyPageMaintenanceNotification::Show(home, std::move(notices));
}
// Callbacks reach this after home may have closed, so each part is looked up anew and skipped if
// it is missing or of another type.
static void UpdateBadges() {
    if (auto* const footer = dynamic_cast<Footer*>(UIManager::GetInstance()->Footer())) footer->UpdateBadges();
    auto* const home = MyPageMenu::GetInstance();
    if (auto* const arena = home ? dynamic_cast<MyPageItemArena*>(home->Item(MyPageMenu::ARENA_INDEX)) : nullptr)
        arena->ShowGatheringBadge();
}
// Credits payments that weren't credited before. Home doesn't wait for it.
static void CreditPurchases() {
    if (IsCrystalShopThere()) PaymentBase::GetInstance().initialize(PaymentBase::PaymentOriginalScreen::MYPAGE);
}
// Brings home in line with the answer to MyPageTask. It reads Data::MyPage, so GetMyPageInfo calls
// it on success, and not after giving up.
void MyPageMenu::OnRequestMyPageLoad() {
    topBar_->NameLabel->ShowPlain(PlayerStaticData::UserName());
    UpdateBadges();
    UpdateCrystalCount();
    UpdateRupyCount();
    FollowGuide();  // the shop may be closed by now
    ShowNotifications(gameObject());
    NextMatchNotice::Await();
    // Captures nothing, because GameLink can call it after home has closed.
    GameLink::Get().receivedInvite = [] {  // called when an invitation arrives during the game
        auto& invitations = Data::Load->data->receiveInviteCount;
        // Makes sure that there is at least one: 0 becomes 1, while 3 stays 3, as the callback
        // gets no number.
        invitations = std::max(1, invitations);
        if (GetInstance()) UpdateBadges();
    };
    GameLink::Get().receivedGathering = [] { NextMatchNotice::LookNow(); };  // an opponent waits in a tournament
    if (Data::MyPage->CanGiveDailyLoginBonus) TellOfLoginBonus();
    if (auto const& name = Data::MyPage->CreditedProduct; !name.empty())
        UiHost::Get().OpenDialog({.text = Text("Shop_0022", {name}), .isWrapText = true});
    CreditPurchases();
}

// ---- the sequence

engine::Routine MyPageMenu::OnMyPageOpen(ChangeViewSceneParam param) {
    auto const self = Ref(this);
    // Also ends the wait if the menu is destroyed or hidden; otherwise the routine could wait for
    // an answer that no longer matters. The check after the wait tells these cases apart.
    std::function<bool()> isTold = [self] {
        return !self || !self->gameObject().ActiveSelf() || self->isMyPageRequestEnd_;
    };
    co_await engine::Until(std::move(isTold));
    if (!self || !self->gameObject().ActiveSelf()) co_return;
    if (std::exchange(isCardUpdate_, false)) ReloadCardCircle();
    ChangeMenu(param.MyPageMenuIndex, param.IsCutCardMotion);
}

// The data comes first, because the cards are started in GetMyPageInfo and the wait for them below
// depends on that. The guide and the treasure box follow after the screen is ready.
engine::Routine MyPageMenu::Setup() {
    LocalLog::AddRoomCreateLog("Setup1 ");
    auto& data = Game().GetDataMgr();
    data.PracticePuzzleGroupId = 0;  // the puzzles start at their first group again, and the quests at their default
    data.IsGoQuestSelectionPageFromPuzzleBattle = false;
    Data::LastQuest.Reset();
    topBar_->SetBackButtonEnable(true);
    co_await GetMyPageInfo();
    // Early in the tutorial, the pictures of cards aren't downloaded yet.
    if (_homeStatic && Data::Load->data->userTutorial.NeedAllResource()) {
        double const end = Now() + CardsTimeout;
        // Ends when the cards are there or the time is up: begun at second 100, it gives up after
        // second 120. Which of the two it was is checked again below.
        co_await engine::Until([this, end] { return _homeStatic->CardLoadFinish() || Now() > end; });
        if (!_homeStatic->CardLoadFinish()) {
            engine::LogError("home opens without the cards in its middle");
            _homeStatic->LetHomeOpen();
        }
    }
    co_await CommonBackGround::Wait();
    LocalLog::AddRoomCreateLog("SetupFinish ");
    // On the first visit, the view of the title still has to go. Later visits skip this, so the
    // music isn't restarted here.
    if (std::exchange(_isFirstLoad, false)) {
        Game().GetSoundMgr().Stop_Play_BGM(BgmType::HOME);
        Ui().DestroyView(ViewScene::Title);
    }
    Ui().OnReadyViewScene();
    // wasLed is the value of the previous visit and isLed_ that of this one. Going from true to
    // false means the tutorial has just ended, so FinishTutorialMode runs once; false to false
    // does nothing.
    bool const wasLed = std::exchange(isLed_, FirstGuide::IsFirstGuid());
    if (isLed_)
        Try("guide", [this] { LeadNewcomer(); });
    else if (wasLed)
        FinishTutorialMode();
    // While a login bonus is due, the player is sent to the title first. The box opens on the next visit.
    if (!isLed_ && !Data::MyPage->CanGiveDailyLoginBonus) Try("treasure", [] { OpenTreasureBoxCpTreasureBox(); });
}
void MyPageMenu::FinishTutorialMode() {
    FollowGuide();
    if (!IsFirstGuideShown()) FirstGuide::Get()->FinishFirstTips();  // the shop also does this, unless it is closed
    if (_homeStatic) _homeStatic->FinishFirstTips();
    if (auto* const footer = dynamic_cast<Footer*>(Ui().Footer()); footer && FirstTips::IsUnseen(FirstTips::SoroPlay))
        FirstGuide::Get()->SetGuideEffect(footer->ButtonObject(STORY_INDEX), FirstGuide::TUTORIAL_OFFSET_FOOTER, 180);
}
// Leads a new player to the next step. The tab of the shop does this itself.
void MyPageMenu::LeadNewcomer() {
    if (auto* const home = dynamic_cast<MyPageItemHome*>(Item(_currentIndex))) home->LeadNewcomer();
}

// Works in a fixed order: the master reset, the answer for home, the cards, an unfinished battle,
// and then the rank and the tabs. Each AskServer call, here and in FinishBattle, sets its flag on
// success and on failure, as the routine would otherwise wait forever.
engine::Routine MyPageMenu::GetMyPageInfo() {
    LocalLog::AddRoomCreateLog("GetMyPageInfo1 ");
    topBar_->NameLabel->ShowPlain(PlayerStaticData::UserName());
    topBar_->SetActiveBattlePoint(false);
    if (TaskManager::IsMyPageSend()) SendLastTraceLog({});
    co_await MasterResetMonthTask::MasterReset();

    std::function<void()> told = [self = Ref(this)] {
        if (!self) return;
        // Set first, so the waiting routines go on even if OnRequestMyPageLoad throws.
        self->isMyPageRequestEnd_ = true;
        self->OnRequestMyPageLoad();
    };
    std::function<void()> givenUp = [self = Ref(this)] {
        if (self) self->isMyPageRequestEnd_ = true;
    };
    AskServer(MyPageTask(), std::move(told), std::move(givenUp));
    co_await engine::Until([this] { return isMyPageRequestEnd_; });

    LocalLog::AddRoomCreateLog("GetMyPageInfo3 ");
    // Setup waits for the cards under the same condition. Keep the two alike, or it would wait out
    // its timeout for cards that nobody has started.
    if (_homeStatic && Data::Load->data->userTutorial.NeedAllResource()) {
        // Must be cleared before CenterCardCreateStart, which could call there at once; cleared
        // afterwards, the signal would be lost and the wait wouldn't end.
        areDecksThere_ = false;
        std::function<void()> there = [self = Ref(this)] {
            if (self) self->areDecksThere_ = true;
        };
        _homeStatic->CenterCardCreateStart(std::move(there));
        co_await engine::Until([this] { return areDecksThere_; });
    }
    if (Data::MyPage->IsExistUnfinishedBattle) co_await FinishBattle();
    Try("ranks", [this] { ShowRank(); });
    co_await engine::Until([this] { return _changeMenuCalled; });
    // Each tab has its own Try, so an error in one doesn't keep the others from getting the data.
    for (auto& item : _pageItem)
        if (item) Try("news", [&] { item->OnMyPageInfoReceive(); });
}
engine::Routine MyPageMenu::FinishBattle() {
    // The wait is given in milliseconds and limited to 15 seconds: 3000 gives 3 seconds, 60000
    // gives 15, and a negative value gives none.
    co_await engine::RealSeconds(float(std::clamp(Data::MyPage->BattleFinishWaitTime, 0, LongestFinishWait)) / 1000);
    isBattleFinished_ = false;
    auto const task = MyPageFinishBattleTask();
    std::function<void()> told = [self = Ref(this), raw = task.get()] {
        // Comes before the check of self: the result is told even if home has closed.
        TellOfUnfinishedBattle(raw->answer);
        if (self) self->isBattleFinished_ = true;
    };
    std::function<void()> givenUp = [self = Ref(this)] {
        if (self) self->isBattleFinished_ = true;
    };
    AskServer(task, std::move(told), std::move(givenUp));
    co_await engine::Until([this] { return isBattleFinished_; });
}

void MyPageMenu::ShowRank() {
    // Textures can arrive later, when the top bar may be gone, so the callback keeps a Ref to the
    // picture and checks it.
    auto const showOn = [](Ref<engine::Picture> picture) {
        return [picture](Ref<engine::Texture> texture) {
            if (picture) picture->mainTexture = texture;
        };
    };
    PlayerStaticData::UserEmblemTexture().AttachTexture(showOn(topBar_->EmblemTexture),
                                                        int(PlayerStaticData::EmblemTexSize::M));
    auto const format = PlayerStaticData::HighRankFormat();
    auto& rank = PlayerStaticData::UserRankTexture();
    rank.Format = format;
    rank.LoadTexture();
    rank.AttachTexture(showOn(topBar_->RankTexture), int(PlayerStaticData::RankTexSize::S));
    bool const isMaster = PlayerStaticData::IsMasterRank(format);
    topBar_->SetActiveBattlePoint(true);
    topBar_->SetBattlePoint(
        isMaster ? PlayerStaticData::UserMasterPointHighAllFormat() : PlayerStaticData::UserBattlePointHighFormat(),
        isMaster);
}

// ---- changes while home is open

void MyPageMenu::LookForInvitations(std::function<void()> told) {
    AskQuietly(MyPageRefreshTask(), [told = std::move(told)] {
        UpdateBadges();
        if (told) told();
    });
}

// Refreshes the badges when the player returns to the game. ui is tested before its members are
// used, and nothing is requested while a connection is running or Data::MyPage is missing.
void MyPageMenu::OnApplicationFocus(bool focused) {
    auto* const ui = UIManager::GetInstance();
    if (!focused || !ui || ui->IsCrystalDialogExe || !ui->IsCurrentScene(ViewScene::MyPage) || ui->IsLocked()) return;
    if (ui->isOpenLoading()) return;  // the player may be entering a room, for example
    if (NetworkManager::isConnect() || NetworkManager::isTimeOut || NetworkManager::isError || !Data::MyPage) return;
    ui->Run(NetworkManager::Connect(MyPageRefreshTask(), [](auto) { UpdateBadges(); }));
    // Starts without waiting for the refresh above. Payments are left alone on other tabs and
    // under an open dialog.
    if (_currentIndex == HOME_INDEX && !ui->isOpenDialog()) CreditPurchases();
}
}  // namespace quivel
