/*
 * Runs the tab that home opens with: side buttons with badges, banners, the choice of a background
 * and the opening steps of the tutorial. Initialize wires the buttons, Show brings the contents
 * and the cards back, and OnMyPageInfoReceive fills in badges and banners from Data::MyPage and
 * then starts the wait for news. OnUpdateCustomMyPageEnable works out the background buttons from
 * scratch, so a method that wants something else must call it first and make its own changes
 * afterwards. The cards belong to the parent menu, and its pointer to them may be null.
 */
#include "screens/home/home_tab.h"

#include "game/game_mgr.h"
#include "game/player/player_state.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/network_define.h"
#include "masterdata/player_records.h"
#include "net/payment/payment_base.h"
#include "net/requests/account/user_tutorial.h"
#include "net/requests/home/my_page_tasks.h"
#include "screens/home/background/background_dialogs.h"
#include "screens/home/background/home_background.h"
#include "screens/home/center/my_page_home_static.h"
#include "screens/home/first_guide.h"
#include "screens/home/my_page_menu.h"
#include "screens/home/news/home_dialog.h"
#include "screens/home/tabs/panel_tab.h"
#include "screens/home/treasure/treasure_box_cp_dialog.h"
#include "screens/other/first_tips.h"
#include "screens/other/web_pages.h"
#include "screens/shared/home_places.h"
#include "screens/shared/prologue.h"
#include "screens/shared/texts.h"

namespace quivel {
// ---- the side buttons

struct HomeEntry {
    const char* caption;
    ViewScene screen;
    int maintenance;
};
// Indexed by HomeEntryButton::Kind, so the rows must keep the order of that enum: Gift reads row 0
// and BattlePass row 3. A new kind needs a row here too.
static constexpr HomeEntry homeEntries[] = {{"Home_Gifts", ViewScene::Mail, NetworkDefine::GIFT_MAINTENANCE},
                                            {"Home_Missions", ViewScene::Mission, NetworkDefine::MISSION_MAINTENANCE},
                                            {"Home_Guild", ViewScene::Guild, NetworkDefine::GUILD_MAINTENANCE},
                                            {"Home_Pass", ViewScene::BattlePass, NetworkDefine::BATTLE_PASS}};

void HomeEntryButton::Initialize(Kind kind) {
    kind_ = kind;
    caption->text = Text(homeEntries[kind].caption);
    _maintenanceTypeList = {homeEntries[kind].maintenance};
    _buttonClickSe = SeType::SYS_BTN_DECIDE;
    ShowCount(0);
}
// A button needs a template for the screen it leads to. The battle pass must also be in its
// period, so that button can be refused although its screen exists.
bool HomeEntryButton::IsOffered() const {
    return IsTemplate("UI/" + std::string(ViewSceneName(homeEntries[kind_].screen))) &&
           (kind_ != BattlePass || Data::IsBattlePassPeriod);
}
void HomeEntryButton::ButtonClickCallback() { UiHost::Get().ChangeViewScene(homeEntries[kind_].screen); }
void HomeEntryButton::ShowBadge(bool isShown, std::string_view text) {
    badge->SetActive(isShown);
    number->text = text;
}
// 0 hides the badge, 99 shows "99" and 100 shows "99+". The temporary string lives until ShowBadge
// returns, so the view passed to it stays valid during the call.
void HomeEntryButton::ShowCount(int count) { ShowBadge(count > 0, count > 99 ? "99+" : std::to_string(count)); }
void HomeEntryButton::Fields(engine::Binder& b) { b("caption", caption), b("badge", badge), b("number", number); }

// ---- the tab

void MyPageItemHome::Initialize(MyPageMenu& parent) {
    MyPageItem::Initialize(parent);
    // The position in entries_ decides what a button becomes. The template must therefore bind its
    // buttons in the order of Kind, or the counts and the tutorial will address the wrong ones.
    for (std::size_t i = 0; i < entries_.size(); ++i) entries_[i]->Initialize(HomeEntryButton::Kind(i));
    _bgCustomButton->onClick.Set([this] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        ChooseBackground();
    });
    _hideUIButton->onClick.Set([this] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        ToggleUIVisible(false);
    });
    _restoreUIButton->onClick.Set([this] { ToggleUIVisible(true); });
}
void MyPageItemHome::ChooseBackground() {
    // The dialog can outlive the tab, so the callback holds a Ref and tests it. The background is
    // updated first and even without the tab, because Show ends by asking
    // HomeBackground::IsCustom().
    MyPageBGCustomDialog::Create([self = engine::Ref(this)](BGType, const std::string&, auto) {
        if (auto* const own = HomeBackground::Get()) own->ShowChoice();
        if (self) self->Show(false);
    });
}
ChangeViewSceneParam HomePlaces::Backgrounds() {
    return IntoMenu(MyPageMenu::HOME_INDEX, &MyPageItemHome::ChooseBackground);
}
// The argument is ignored. OnUpdateCustomMyPageEnable must stay last: with a custom background it
// hides the cards that were shown one step before.
void MyPageItemHome::Show(bool) {
    MyPageItem::Show(false);
    _contentsRoot->SetActive(true);
    ShowBanner();
    if (auto* const cards = Parent()->HomeStatic()) cards->Show();
    OnUpdateCustomMyPageEnable();
}
void MyPageItemHome::OnUpdateCustomMyPageEnable() {
    bool const isCustom = HomeBackground::IsCustom(), isLed = FirstGuide::IsFirstGuid();
    _hideUIButton->gameObject().SetActive(isCustom);
    _restoreUIButton->gameObject().SetActive(false);
    // Offered only to a player who has acquired at least one background and isn't being led by the
    // guide.
    _bgCustomButton->gameObject().SetActive(!isLed && !PlayerRecords::Current().AcquiredMyPageBGList.empty());
    // This only hides the cards. When the player goes back to the deck, it's Show that makes them
    // visible again.
    if (auto* const cards = Parent()->HomeStatic(); cards && isCustom) cards->SetActive(false);
}
// The restore button serves as the state: it's active only while the rest is hidden.
// MyPageMenu::GoBack uses the result to tell whether the press has been used up.
bool MyPageItemHome::BringButtonsBack() {
    bool const areHidden = _restoreUIButton->gameObject().ActiveInHierarchy();
    if (areHidden) ToggleUIVisible(true);
    return areHidden;
}
void MyPageItemHome::ToggleUIVisible(bool isVisible) {
    isVisible ? ShowBanner() : HideBanner();
    // Resets all three buttons to their normal state, with the restore button off. The changes for
    // the hidden state must follow it, or they would be undone at once.
    OnUpdateCustomMyPageEnable();
    if (!isVisible) {
        _hideUIButton->gameObject().SetActive(false), _bgCustomButton->gameObject().SetActive(false);
        _restoreUIButton->gameObject().SetActive(true);
    }
    Parent()->SetBarsVisible(isVisible);
}
// The tab itself stays active, because it may wait to show news when the player returns.
void MyPageItemHome::Hide() {
    // The base's Hide isn't called, since it would deactivate the whole object. CheckNotify looks
    // at _contentsRoot to learn whether this tab is in front.
    _contentsRoot->SetActive(false);
    if (auto* const cards = Parent()->HomeStatic()) cards->Hide();
}
void MyPageItemHome::ShowBanner() {
    bool const isLed = FirstGuide::IsFirstGuid();
    banners->SetActive(true);
    banner_->SetActive(!isLed), subBanner_->SetActive(!isLed);
    if (isLed) CloseEntries();  // they are enabled when they appear
}
void MyPageItemHome::HideBanner() {
    banners->SetActive(false);
    banner_->Hide(), subBanner_->Hide();
}

// Data::MyPage and Data::MyPageNotifications must be filled before this call, as both are read
// without a test.
void MyPageItemHome::OnMyPageInfoReceive() {
    entries_[HomeEntryButton::Gift]->ShowCount(Data::MyPage->unread_mail_count);
    // Gifts can be credited while home is open or after it has closed. The handler stores the new
    // count in Data::MyPage in both cases and touches the button only if the tab still exists.
    if (PaymentBase::IsThere())
        PaymentBase::GetInstance().PresentCredited.Set([self = engine::Ref(*this)](int unreadGifts) {
            Data::MyPage->unread_mail_count = unreadGifts;
            if (self) self->entries_[HomeEntryButton::Gift]->ShowCount(unreadGifts);
        });
    entries_[HomeEntryButton::Mission]->ShowCount(Data::MyPage->unreceived_mission_reward_count);
    entries_[HomeEntryButton::Guild]->ShowBadge(Data::MyPageNotifications->GuildNotification.IsNew(), "!");
    for (auto& entry : entries_) entry->CheckMaintenance();
    banner_->CreateMyPageBanner(), subBanner_->CreateMyPageBanner();
    OnUpdateCustomMyPageEnable();
    if (IsActiveAndEnabled()) StartRoutine(CheckNotify(this));  // false if the player arrived at another tab
}
// Opens news once no other dialog is open, if the player hasn't seen them since the program started. Then it shows the
// server's announcements.
engine::Routine MyPageItemHome::CheckNotify(engine::Ref<MyPageItemHome> self) {
    // Copied before the wait, so the time stored at the end is the one that was compared here,
    // even if Data::MyPage changes in between.
    auto const last = Data::MyPage->last_announce_time;
    if (PlayerState::Current().IsInTutorial()) co_return;
    bool const areNewsNew = last > GameMgr::GetIns()->AnnounceTime;
    if (!areNewsNew && !Data::MyPage->MyPageHomeDialogData.IsEnable) co_return;
    co_await engine::Until([] {
        auto& ui = UIBase::Ui();
        return !ui.IsLocked() && !ui.isFading() && !ui.isOpenDialog() && !IsTreasureBoxOpening();
    });
    // The player may have gone to another tab during the wait. AnnounceTime is still unchanged
    // then, so the same news count as new at the next check.
    if (!self->_contentsRoot->ActiveInHierarchy()) co_return;
    auto const announce = [] { OpenHomeDialog(Data::MyPage->MyPageHomeDialogData); };
    if (!areNewsNew) {
        announce();
        co_return;
    }
    // Marked as seen before the page opens, so a later check with the same time doesn't open it
    // again.
    GameMgr::GetIns()->AnnounceTime = last;
    WebViewHelper::OpenWebView(WebViewHelper::WebViewType::INFO, {.onClose = announce});
}

// ---- the tutorial
bool MyPageItemHome::IsLedToGifts() {
    return PlayerState::Current().tutorialStep == UserTutorial::TUTORIAL_STEP_RECEIVE_GIFT;
}
void MyPageItemHome::CloseEntries() {
    // While the gift step is on, entry 0 is left as it is and entries 1 to 3 turn grey. At another
    // step all four turn grey.
    for (std::size_t i = 0; i < entries_.size(); ++i)
        if (i != HomeEntryButton::Gift || !IsLedToGifts()) UIManager::SetObjectToGrey(entries_[i]->gameObject(), true);
}
// Chooses by tutorialStep: at the gift step the tips come first and then the pointer at the gifts,
// at the card pack step a dialog leads to the shop, and any other step sends the player to the
// area selection. FirstGuide must already exist. The buttons are closed before a tip or dialog
// opens.
void MyPageItemHome::LeadNewcomer() {
    auto& guide = *FirstGuide::Get();
    guide.SetTutorialMode();
    if (auto* const cards = Parent()->HomeStatic()) cards->SetTutorialMode();
    CloseEntries();
    if (IsLedToGifts())
        UIBase::Ui().StartFirstTips({FirstTips::MyPage}, [self = engine::Ref(this)] {
            if (self) self->PointAtGifts();
        });
    else if (PlayerState::Current().tutorialStep == UserTutorial::TUTORIAL_STEP_BUY_CARD_PACK)
        guide.OpenDialogForTutorial("", Text("Tutorial_0012"),
                                    [] { FirstGuide::Get()->LeadTo(MyPageMenu::SHOP_INDEX); });
    else  // the previous lesson couldn't be opened
        guide.OpenDialogForTutorial(Text("Tutorial_0001"), Text("Tutorial_GoOn"), [] {
            BeginFirstSteps();
            UiHost::Get().ChangeViewScene(ViewScene::AreaSelect);
        });
}
void MyPageItemHome::PointAtGifts() {
    FirstGuide::Get()->SetGuideEffect(entries_[HomeEntryButton::Gift]->gameObject(), {-14, 0, 0}, -90);
}

void MyPageItemHome::Fields(engine::Binder& b) {
    b("contentsRoot", _contentsRoot), b("banners", banners), b("entry", entries_);
    b("banner", banner_), b("subBanner", subBanner_);
    b("backgroundButton", _bgCustomButton), b("hideUIButton", _hideUIButton), b("restoreUIButton", _restoreUIButton);
}
}  // namespace quivel
