/*
 * Drives a menu of five alternative pages: the choice between official events and gatherings, the
 * event list, one event's rooms, and two gathering pages. The calls that open the menu store the
 * home page first, because ShowOnly needs it for the title and the back button. Ask fetches the
 * official events into conventions_, and the list or the room page follows from the answer, while
 * the gathering pages rely on what Data already holds. A chosen event travels on as a shared
 * pointer.
 */
#include "screens/rooms/events/convention_menu.h"

#include "game/dialog/id_input.h"
#include "game/formats/format_behavior.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/gathering/home_news.h"
#include "net/requests/home/my_page_tasks.h"
#include "screens/decks/deck_list_ui.h"
#include "screens/gathering/rule/create_gathering.h"
#include "screens/home/my_page_menu.h"
#include "screens/rooms/entry/room_menu.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using namespace RoomMatch;
constexpr int captionDepth = 11;

static void OnClick(engine::Button& button, std::function<void()> run) {
    button.onClick.Set([run = std::move(run)] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        run();
    });
}

// ---- the list of events

void ConventionListPlate::Initialize(const ConventionInfo& event, std::function<void()> onSelect) {
    bool const hasBegun = event.Status == ConventionStatus::GameStart;
    _conventionName->ShowPlain(event.Name);
    _deckSetTimeLimit->text = hasBegun ? Text("Arena_EventIsOn") : Text("Arena_0126", {event.DeckEntryLimitText});
    OnClick(*_button, std::move(onSelect));
}
void ConventionListPlate::Fields(engine::Binder& b) {
    b("conventionButton", _button), b("conventionName", _conventionName), b("deckSetTimeLimit", _deckSetTimeLimit);
}

// ---- changing menus

void ConventionMenu::ShowOnly(engine::GameObject& menu, std::string_view title, std::function<void()> back) {
    // Pages are compared by address, so menu has to be one of these five roots. A new page must be
    // added here, or it would stay on screen beside the others.
    for (auto const& one : {_conventionModeSelectRoot, _conventionList, _conventionButtonBase,
                            _gatheringActionSelectRoot, _gatheringRunnninRoot})
        one->SetActive(&*one == &menu);
    home_->SetTitle(std::string(title));
    if (!back) return home_->SetDefaultBackButtonHandler();
    // This handler may run after the menu is gone. The back functions capture a plain this and
    // dereference home_, so both are tested before back runs.
    home_->SetBackButtonHandler([self = Ref(*this), back = std::move(back)] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_CANCEL);
        if (self && self->home_) back();
    });
}
// If there are no official events, this opens the gatherings.
void ConventionMenu::ShowConventionSelectMenu(MyPageMenu& home) {
    home_ = home;
    ShowGatheringBadge();
    // With no official events there is nothing to choose between, so the top page is skipped.
    // BackFromGatherings makes the same test and must stay in step with this one.
    if (!Data::Convention->IsEnableOfficialConvention()) return OnClickGathering();
    ShowOnly(*_conventionModeSelectRoot, Text("MyPage_0024"), {});
    OnClick(*_officialConventionButton, [this] { Ask([this] { ShowConventionListMenu(); }); });
    OnClick(*_gatheringButton, [this] { OnClickGathering(); });
    CardPanelMaintenancePlate::SetMaintenanceVisible(Data::IsMaintenance(NetworkDefine::GATHERING_ALL),
                                                     *_gatheringButton, _gatheringAllMaintenancePlate, captionDepth);
}
void ConventionMenu::Ask(Then known) {
    auto const task = ConventionInfoTask();
    AskServer(task,
              [self = Ref(*this), known = std::move(known), raw = task.get()] {
                  // By the time the answer comes, the player may have left or the menu may be
                  // destroyed. Going on would change home's title and page from a hidden menu, and
                  // known may hold a plain this.
                  if (!self || !self->home_ || !self->gameObject().ActiveInHierarchy()) return;
                  // Each answer replaces the whole list. Click handlers made for earlier plates
                  // hold their own shared pointers, so the events they refer to stay valid.
                  self->conventions_.clear();
                  for (auto const& event : raw->answer)
                      self->conventions_.push_back(std::make_shared<const ConventionInfo>(event));
                  known();
              },
              {});
}
void ConventionMenu::GoToConvention(MyPageMenu& home, Convention of) {
    ShowConventionSelectMenu(home);
    Ask([this, of = std::move(of)] {
        // Ask has built new objects, so the event is found by Id and not by pointer. A null of
        // matches nothing. That case, an event no longer in the answer, and one that hasn't begun
        // all end at the list.
        auto const same = std::ranges::find_if(conventions_, [&](auto& one) { return of && one->Id == of->Id; });
        if (same != conventions_.end() && (*same)->Status == ConventionStatus::GameStart)
            return ShowConventionRoomMenu(*same);
        ShowConventionListMenu();
    });
}

// ---- gatherings

void ConventionMenu::GoToGatherings(MyPageMenu& home) {
    home_ = home;
    ShowGatheringBadge();
    OnClickGathering();
}
void ConventionMenu::OnClickGathering() {
    Data::GatheringMyPageInfo->IsEntry ? ShowGatheringActiveMenu() : ShowGatheringCreateOrEntry();
}
std::function<void()> ConventionMenu::BackFromGatherings() {
    // An empty function makes ShowOnly use home's default back handler. Going back to the top page
    // here would open the gatherings again at once, and the player couldn't leave.
    if (!Data::Convention->IsEnableOfficialConvention()) return {};
    return [this] { ShowConventionSelectMenu(*home_); };
}
static void OpenGatherings() { UIBase::Ui().ChangeViewScene(ViewScene::Gathering); }
void ConventionMenu::ShowGatheringActiveMenu() {
    ShowOnly(*_gatheringRunnninRoot, Text("Gathering_0002"), BackFromGatherings());
    OnClick(*_moveGatheringPageButton, OpenGatherings);
}
void ConventionMenu::ShowGatheringCreateOrEntry() {
    ShowOnly(*_gatheringActionSelectRoot, Text("Gathering_0002"), BackFromGatherings());
    OnClick(*_gatheringCreateButton, CreateGathering);
    OnClick(*_gatheringEntryButton, OpenGatherings);
    CardPanelMaintenancePlate::SetMaintenanceVisible(Data::IsMaintenance(NetworkDefine::GATHERING_CREATE),
                                                     *_gatheringCreateButton, _gatheringCreateMaintenancePlate,
                                                     captionDepth);
}
void ConventionMenu::ShowGatheringBadge() {
    auto const& news = *Data::MyPageNotifications;
    // An invitation lights the entry badge and a match the running one; the top page's badge
    // stands for either. With an invitation alone, the top and entry badges show.
    bool const isMatched = !news.GatheringMatching.empty();
    _conventionSelectGatheringInviteBadge->SetActive(news.IsInviteGathering || isMatched);
    _gatheringEntryBadge->SetActive(news.IsInviteGathering);
    _gatheringRunningBadge->SetActive(isMatched);
}

// ---- choosing an event

void ConventionMenu::ShowConventionListMenu() {
    ShowOnly(*_conventionList, Text("Gathering_0001"), [this] { ShowConventionSelectMenu(*home_); });
    noEvent_->SetActive(conventions_.empty());
    list_->CreateScrollView(int(conventions_.size()), [this](int row, engine::GameObject& plate) {
        auto const& event = conventions_[std::size_t(row)];
        // Capturing event copies the shared pointer behind the reference, so a click still has its
        // event after conventions_ is refilled.
        plate.GetComponent<ConventionListPlate>()->Initialize(*event, [this, event] { OnClickConvention(event); });
    });
}
void ConventionMenu::OnClickConvention(const Convention& event) {
    if (event->Status == ConventionStatus::GameStart) return ShowConventionRoomMenu(event);
    ChangeSceneToDeckList(event->BattleParameterInstance.DeckFormat, event);
}

// ---- the event's rooms

void ConventionMenu::ShowConventionRoomMenu(const Convention& event) {
    auto const& battle = event->BattleParameterInstance;
    Data::SetCurrentFormat(battle.DeckFormat);
    ShowOnly(*_conventionButtonBase,
             Text("MyPage_0042") + " " + FormatBehaviorManager::GetFormatName(battle.DeckFormat),
             [this] { ShowConventionListMenu(); });
    _conventionName->ShowPlain(event->Name);
    // The room takes its battle parameters and the choice of first turn from the event, so the
    // owner isn't asked for them here.
    OnClick(*_conventionRoomCreateButton, [event] {
        JoinRoom({.PositionModeType = PositionMode::OWNER,
                  .BattleParameterInstance = event->BattleParameterInstance,
                  .ConventionInfo = event,
                  .IsEnableTurnSelect = event->IsSelectableTurn});
    });
    OnClick(*_conventionRoomJoinButton, [event] { EnterByNumber(event); });
    OnClick(*_conventionDeckViewButton,
            [event] { ChangeSceneToDeckList(event->BattleParameterInstance.DeckFormat, event); });
}
void ConventionMenu::OnClickConventionCardPanelForAdmin() {
    constexpr int digits = RoomConnectController::ID_NUMBER_OF_DIGIT;
    IDInput::StartInputDialog(Text("Arena_0130"), digits, [](const std::string& eventId) {
        // The inner callback runs after the outer one has returned, so it keeps its own copy of
        // eventId; the reference could be gone by then.
        IDInput::StartInputDialog(Text("RoomBattle_0006"), digits, [eventId](const std::string& roomId) {
            // An admin types two numbers and nothing is looked up here, so the battle parameters
            // are fixed values and the event is built from its number alone.
            JoinRoom({.PositionModeType = PositionMode::WATCHER,
                      .BattleParameterInstance = {.BattleType = BattleParameter::ServerBattleType::Free,
                                                  .DeckFormat = Format::None,
                                                  .Rule = RoomBattleRule::Bo1},
                      .RoomId = roomId,
                      .ConventionInfo = std::make_shared<const ConventionInfo>(eventId)});
        });
    });
}

void ConventionMenu::Fields(engine::Binder& b) {
    b("modeSelect", _conventionModeSelectRoot), b("events", _conventionList), b("noEvent", noEvent_);
    b("eventList", list_), b("eventRooms", _conventionButtonBase), b("eventName", _conventionName);
    b("officialEvents", _officialConventionButton), b("playersGatherings", _gatheringButton);
    b("eventRoomCreate", _conventionRoomCreateButton), b("eventRoomJoin", _conventionRoomJoinButton),
        b("eventDecks", _conventionDeckViewButton);
    b("gatheringActions", _gatheringActionSelectRoot), b("gatheringRunning", _gatheringRunnninRoot);
    b("gatheringCreate", _gatheringCreateButton), b("gatheringEntry", _gatheringEntryButton),
        b("gatheringGo", _moveGatheringPageButton);
    b("gatheringBadge", _conventionSelectGatheringInviteBadge), b("gatheringEntryBadge", _gatheringEntryBadge),
        b("gatheringRunningBadge", _gatheringRunningBadge);
}

// ---- the large card

void ConventionCardPanel::CheckMaintenanceType() {
    auto const& news = *Data::Convention;
    // Must come before the base's check, which works on this value. With official events on offer,
    // INVALID_VALUE keeps maintenance of gatherings from closing the card.
    maintenanceType =
        news.IsEnableOfficialConvention() ? NetworkDefine::INVALID_VALUE : int(NetworkDefine::GATHERING_ALL);
    MyPageCardPanel::CheckMaintenanceType();
    SetTitle(Text(news.IsAdminWatcher ? "Arena_0128" : "MyPage_0024"));
    _conventionCardButtonSubTitle->text = Text(news.IsAdminWatcher ? "Arena_0129" : "Arena_0127");
    auto const& notices = *Data::MyPageNotifications;
    auto const& own = *Data::GatheringMyPageInfo;
    _conventionBadge->SetActive(notices.IsInviteGathering || !notices.GatheringMatching.empty());
    // The player's gathering is shown when no official start time is set; an official start time
    // takes precedence over it.
    if (own.IsEntry && news.BattleStartTime.empty()) {
        _deckEntryLimitRoot->SetActive(!own.IsBattleFinish);
        // The first true state wins: while decks are being entered, the label shows when that
        // ends, even if IsOpening is also set. With neither flag, it shows the finish time.
        _deckEntryLimitLabel->text = own.IsDeckEntry ? Text("Gathering_0023", {own.DeckEntryFinishTime})
                                     : own.IsOpening ? Text("Gathering_0032")
                                                     : Text("Gathering_0024", {own.FinishTime});
        return;
    }
    // Without a start time the text below would have a gap, so the whole block is hidden. Admins
    // who watch don't see it either.
    _deckEntryLimitRoot->SetActive(!news.BattleStartTime.empty() && !news.IsAdminWatcher);
    _deckEntryLimitLabel->text = Text("Arena_0070", {news.BattleStartTime});
}
void ConventionCardPanel::Fields(engine::Binder& b) {
    MyPageCardPanel::Fields(b);
    b("conventionSubTitle", _conventionCardButtonSubTitle), b("conventionStart", _deckEntryLimitRoot),
        b("conventionStartTime", _deckEntryLimitLabel);
    b("conventionBadge", _conventionBadge);
}
}  // namespace quivel
