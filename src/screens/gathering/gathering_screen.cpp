/*
 * Runs the screen of gatherings: it asks the server for the player's gathering, offers the views
 * that fit its state, and leads home when that state changes. The screen passes the answer to
 * Joining::Open, which keeps it in info_ as the state that later answers are compared with, so
 * Open has to run before anything else uses info_. The views send their requests through Refresh,
 * Do and DoAndLeave, which also handle changed states and reloading. The rest turns rules into
 * texts, limits and maintenance checks.
 */
#include "screens/gathering/gathering_screen.h"

#include "engine/core/log.h"
#include "engine/core/world.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/dialog/dialog_base.h"
#include "game/formats/format_behavior.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/home/my_page_tasks.h"
#include "net/rooms/room_rules.h"
#include "screens/home/footer.h"
#include "screens/home/next_match.h"
#include "screens/home/tabs/arena_tab.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;
using Define = NetworkDefine;
using Type = GatheringRule::eType;
using Tournament = GatheringRule::eTournamentType;
using Joining = GatheringJoining;

// ---- views

static constexpr CategoryShell::Category categories[] = {
    {Joining::CHAT, "Gathering_Menu_Chat", "UI/Gathering/Chat"},
    {Joining::INFO, "Gathering_Menu_Info", "UI/Gathering/Information"},
    {Joining::MEMBER_LIST, "Gathering_Menu_Members", "UI/Gathering/Members"},
    {Joining::INVITE, "Gathering_Menu_Invite", "UI/Gathering/Invite"},
    {Joining::RANKING, "Gathering_Menu_Ranking", "UI/Gathering/Ranking"},
    {Joining::TOURNAMENT, "Gathering_Menu_Tournament", "UI/Gathering/Tournament"},
    {Joining::ID_INPUT, "Gathering_Menu_0001", "UI/Gathering/IdInput"},
    {Joining::INVITED, "Gathering_Menu_0003", "UI/Gathering/Invitations"}};

// Chooses the menu once, from the state at opening. It isn't rebuilt when the state changes; the
// player is led home instead and gets a new menu on the next visit.
void Joining::Open(const GatheringSelf& self) {
    info_ = self.Info;
    NextMatchNotice::Await(*info_);
    std::vector<CategoryShell::Category> shown;
    // The category is used as an index, so the rows of categories must stay in the order of the
    // enum. For example, INVITED is 7 and has to be the eighth row.
    auto const offer = [&shown](Category category) { shown.push_back(categories[category]); };
    if (!info_->IsIn()) {
        offer(ID_INPUT), offer(INVITED);
        shell_->ShowMenu(shown, ID_INPUT);
        // Only HasInvite is known here. The view of invitations replaces this with the real number
        // once its list has loaded.
        return shell_->SetNotification(INVITED, self.HasInvite);
    }
    offer(CHAT), offer(INFO), offer(MEMBER_LIST);
    // Invitations are offered only to the owner and only before the battles. So a guest sees three
    // views before the battles, and a fourth with the results once they have begun.
    if (info_->State != GatheringInfo::eState::BEFORE_BATTLE)
        offer(info_->Rule.IsTournament() ? TOURNAMENT : RANKING);
    else if (info_->IsOwner())
        offer(INVITE);
    shell_->ShowMenu(shown, CHAT);
}

// ---- changes of the gathering's state

void Joining::BackToMyPageForDrop() {
    UIBase::Ui().ChangeViewScene(ViewScene::MyPage, MyPageItemArena::ToGatherings());
}
// info_ keeps the old state, so every later answer with the new state counts as a change again.
// LeaveAfter copes with this by replacing its notice.
bool Joining::CheckChangeStatus(const GatheringInfo& now) {
    if (now.State == info_->State) return false;
    TellOfChange(now.State);
    return true;
}
void Joining::TellOfChange(GatheringInfo::eState now) {
    using State = GatheringInfo::eState;
    LeaveAfter(now == State::NONE            ? "Gathering_Gone"
               : now == State::ACTIVE_BATTLE ? "Gathering_Chat_0009"
                                             : "Gathering_Chat_0010");
}
// Shows a notice whose closing leads home. Several changes can be reported while it is open, for
// example by Update and by a view that refreshes, so a newer notice takes the place of the older
// one.
void Joining::LeaveAfter(std::string_view text) {
    if (changeDialog_) {  // the newer notice replaces this one
        // Must be cleared before Close. Otherwise closing the old notice would lead home before
        // the player has read the new one.
        changeDialog_->OnCloseStart.Clear();
        changeDialog_->Close();
    }
    auto* const dialog = UiHost::Get().OpenDialog({.text = Text(text),
                                                   .onCloseStart =
                                                       [] {
                                                           UiHost::Get().PlaySe(SeType::SYS_BTN_CANCEL_TRANS);
                                                           BackToMyPageForDrop();
                                                       },
                                                   .tier = DialogTier::Notice});
    // Without a dialog there is no closing to wait for, so the player goes home at once.
    if (!dialog) return BackToMyPageForDrop();
    changeDialog_ = *dialog;
}

// Removes the notice, because the player has opened the gathering.
static void ForgetMatchNotice() {
    Data::MyPageNotifications->GatheringMatching.clear();
    if (auto* const footer = dynamic_cast<Footer*>(UIBase::Ui().Footer())) footer->UpdateBadges();
}
// The chat reports when the battles begin, but the other views don't. So this asks the server while one of those is
// open. It waits while a dialog is open, because the view below a dialog must not change.
bool Joining::IsAwayFromChat() const {
    // info_ is empty until Open has run, and this can be called from Update before that.
    int const shown = shell_->CurrentCategory();
    return info_ && info_->IsIn() && shown != CHAT && shown != CategoryShell::None && !UIBase::Ui().isOpenDialog();
}
// Asks at most once every 20 seconds, and only if the battles hadn't begun when the screen opened.
// nextRequestAt_ starts at 0, so the first request goes out as soon as the other conditions hold.
void Joining::Update() {
    constexpr double interval = 20;  // seconds between requests
    double const now = engine::World::Get().clock().unscaledTime;
    if (now < nextRequestAt_ || !IsAwayFromChat() || info_->State != GatheringInfo::eState::BEFORE_BATTLE) return;
    // Returns without moving nextRequestAt_, so the next Update tries again instead of waiting
    // another 20 seconds.
    if (NetworkManager::isConnect()) return;
    // Set before the answer is known, so a slow or failed request isn't repeated early. A request
    // at 100 allows the next one at 120.
    nextRequestAt_ = now + interval;
    auto const task = GatheringRefreshTask();
    AskQuietly(task, [self = Ref(*this), answer = &task->answer] {
        // Checked again, because the player may have switched to the chat or opened a dialog while
        // the request was under way.
        if (self && self->IsAwayFromChat()) self->CheckChangeStatus(*answer->Info);
    });
}

// ---- for the views

void GatheringCategoryBase::Refresh(Opened opened, WhenMoved whenMoved,
                                    std::function<void(const GatheringSelf&)> then) {
    auto const task = GatheringRefreshTask();
    AskServer(
        task,
        [self = Ref(*this), answer = &task->answer, opened, whenMoved, then = std::move(then)] {
            if (!self) return;
            // CheckChangeStatus also shows the notice, so the order of the conditions matters.
            // With GoOn and a player who still belongs, it isn't called at all and no notice
            // appears.
            bool const isIn = answer->Info->IsIn(), isTold = (whenMoved != WhenMoved::GoOn || !isIn) &&
                                                             self->Parent().CheckChangeStatus(*answer->Info);
            // Example: the battles have begun and the player still belongs. Stop ends here and
            // then isn't called; ShowBehind has shown the notice but goes on to fill the view.
            // opened gets true because the request itself succeeded.
            if (isTold && (whenMoved == WhenMoved::Stop || !isIn)) return opened(true);  // the notice leads home
            then(*answer);
        },
        [opened] { opened(false); });
}
// After success the view is loaded again, either at once or when the notice closes. Every failure
// reaches onFailure, including the two codes that also reload the view.
void GatheringCategoryBase::Do(TaskPtr task, std::string_view notice, std::function<void()> onFailure) {
    constexpr int inviteGone = 4475, memberGone = 5321;
    auto const reload = [self = Ref(*this)] {
        if (self) self->Parent().ReOpenCurrentCategory();
    };
    // The text is looked up now, because notice is only a view of a string that may be gone when
    // the answer arrives.
    auto const done = [reload, text = notice.empty() ? "" : Text(notice)] {
        if (text.empty()) return reload();
        UiHost::Get().OpenDialog({.text = text, .onCloseStart = reload});
    };
    // The bare pointer is taken here because task is moved away in the call below.
    auto const failed = [reload, raw = task.get(), onFailure = std::move(onFailure)] {
        if (int const code = raw->GetResultCode(); code == inviteGone || code == memberGone) reload();
        if (onFailure) onFailure();
    };
    AskServer(std::move(task), done, failed);
}
// For requests after which the player has no gathering to return to. Closing the notice leads
// home; after a failure the player stays on the view.
void GatheringCategoryBase::DoAndLeave(TaskPtr task, std::string_view notice) {
    AskServer(std::move(task),
              [text = Text(notice)] {
                  UiHost::Get().OpenDialog({.text = text, .onCloseStart = Joining::BackToMyPageForDrop});
              },
              {});
}

// ---- shared functions

GatheringUtility::RuleTypeInfo::RuleTypeInfo(GatheringRule::eType type, GatheringRule::eTournamentType tournament,
                                             bool isReset)
    : Name(GetGatheringTypeString(type, tournament, isReset)),
      Type(type),
      TournamentType(tournament),
      MaxMember(GetMaxMemberNumber(type)),
      IsReset(isReset) {}
// Double elimination is listed twice, with and without a reset. The flag changes the name of this
// type only.
std::vector<GatheringUtility::RuleTypeInfo> GatheringUtility::GetAllGatheringRule() {
    return {{Type::FREE_BATTLE, Tournament::NONE, false},
            {Type::TOURNAMENT, Tournament::SINGLE_ELIMINATION, false},
            {Type::TOURNAMENT, Tournament::DOUBLE_ELIMINATION, true},
            {Type::TOURNAMENT, Tournament::DOUBLE_ELIMINATION, false}};
}
// An unknown type or tournament type is logged and gives an empty string, so callers must be able
// to show an empty name. Tournament::NONE is accepted only together with FREE_BATTLE.
std::string GatheringUtility::GetGatheringTypeString(Type type, Tournament tournament, bool isReset) {
    if (type == Type::FREE_BATTLE) return Text("Gathering_0033");
    if (type != Type::TOURNAMENT) {
        engine::LogError("未知のタイプが追加されています:" + std::to_string(int(type)));  // "unknown type"
        return {};
    }
    if (tournament == Tournament::SINGLE_ELIMINATION) return Text("Gathering_0030");
    if (tournament == Tournament::DOUBLE_ELIMINATION) return Text(isReset ? "Gathering_0031" : "Gathering_0035");
    // "unknown type of tournament"
    engine::LogError("未知のトーナメントタイプが追加されています:" + std::to_string(int(tournament)));
    return {};
}
// Every type other than a tournament gets the larger limit, even one that GetGatheringTypeString
// doesn't know.
int GatheringUtility::GetMaxMemberNumber(Type type) { return type == Type::TOURNAMENT ? 64 : 128; }
// Returns the id of a text, not the text itself, unlike the functions around it. Callers have to
// pass it to Text.
std::string_view GatheringUtility::WatchText(GatheringRule::eWatchSetting setting) {
    using enum GatheringRule::eWatchSetting;
    return setting == OWNER_ONLY ? "Gathering_0015" : setting == ALL_MEMBER ? "Gathering_0016" : "Gathering_0017";
}
std::string GatheringUtility::RuleText(const BattleParameter& battle) {
    return RoomMatch::RoomRuleSetting::GetWinTypeString(battle.Rule) + "  " +
           FormatBehaviorManager::GetFormatName(battle.DeckFormat);
}
// Rooms are closed if either general code is under maintenance, or the code for the format or the
// rule of these battles. For Unlimited with Bo3, the codes checked are the two general ones,
// ROOM_UNLIMITED and ROOM_RULE_BO3.
bool GatheringUtility::IsMaintenance(const GatheringRule& rule) {
    struct Closing {
        int choice, code;
    };
    // Choices are stored as int so that one row type serves both enums. A format or rule without a
    // row here is closed only by the general codes, so a new one needs its own row.
    static constexpr Closing formats[] = {{int(Format::Rotation), Define::ROOM_ROTATION},
                                          {int(Format::Unlimited), Define::ROOM_UNLIMITED},
                                          {int(Format::PreRotation), Define::ROOM_PRE_ROTATION}},
                             rules[] = {{int(RoomBattleRule::Bo1), Define::ROOM_RULE_BO1},
                                        {int(RoomBattleRule::Bo3), Define::ROOM_RULE_BO3},
                                        {int(RoomBattleRule::Bo5), Define::ROOM_RULE_BO5},
                                        {int(RoomBattleRule::Bo3Ban), Define::ROOM_RULE_BO3_BAN1},
                                        {int(RoomBattleRule::Bo5Ban), Define::ROOM_RULE_BO5_BAN1}};
    auto const isClosed = [](std::span<const Closing> rows, int choice) {
        return std::ranges::any_of(rows,
                                   [&](auto& row) { return row.choice == choice && Data::IsMaintenance(row.code); });
    };
    auto const& battle = rule.BattleParameterInstance;
    return Data::IsMaintenance(Define::ROOM_ALL_MAINTENANCE) || Data::IsMaintenance(Define::ROOM_BATTLE_MAINTENANCE) ||
           isClosed(formats, int(battle.DeckFormat)) || isClosed(rules, int(battle.Rule));
}
// One key holds the mark, whichever gathering the chat belongs to, so the mark of an earlier
// gathering would otherwise be applied to the next one.
void GatheringUtility::ResetLatestReadChatMessageId() {
    auto const& mark = PlayerPrefsWrapper::READ_LATEST_GATHERING_CHAT_MESSAGE_ID;
    PlayerPrefsWrapper::SetValue(mark, mark.none);
}

// ---- the screen

class Gathering : public AnsweredScreen {
public:
    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        UIBase::onFirstStart();
        ForgetMatchNotice();
    }
    void onClose() override {
        // The views are closed first, while the screen that holds them is still open.
        joining_->Shell().CloseAll();
        AnsweredScreen::onClose();
    }
    void Fields(engine::Binder& b) override { b("joining", joining_); }

private:
    // The task is also kept in self_, because AddFiles needs its typed answer and the returned
    // list holds only TaskPtr.
    std::vector<TaskPtr> Ask() override { return {self_ = GatheringGetSelfInfoTask()}; }
    void AddFiles(Names&) override {  // the first view loads its own files before the screen appears
        auto const& answer = self_->answer;
        Ui().CreateTopBar(gameObject(), Text(answer.Info->IsIn() ? "Gathering_0034" : "Gathering_0002"),
                          ViewScene::MyPage, true, MyPageItemArena::ToGatherings());
        // Set before Open, because Open starts loading the first view, and that view may fail to
        // open.
        joining_->Shell().OnNothingToShow = [this] { GiveUp(); };
        joining_->Open(answer);
    }
    // The screen counts as ready only when the shell has a view. If none can be shown,
    // OnNothingToShow gives up instead, so the wait ends either way.
    bool IsReady() const override { return joining_->Shell().View(); }
    void Show() override {}
    Ref<GatheringJoining> joining_;
    decltype(GatheringGetSelfInfoTask()) self_;
};
const engine::ComponentType& GatheringType() { return engine::TypeOf<Gathering>(); }
}  // namespace quivel
