#include "screens/friends/friend.h"

#include "game/ui/ui_manager.h"
#include "game/ui/ui_util.h"
#include "game/widgets/convert_time.h"
#include "net/ask_server.h"
#include "net/requests/home/my_page_tasks.h"
#include "screens/home/footer.h"
#include "screens/home/my_page_menu.h"
#include "screens/shared/texts.h"

namespace quivel {
static constexpr CategoryShell::Category categories[] = {
    {Friend::FRIEND, "OtherFriend_0002", "UI/Friend/Friends"},
    {Friend::APPLY_RECEIVED, "OtherFriend_0004", "UI/Friend/Received"},
    {Friend::APPLY_OUT, "OtherFriend_0003", "UI/Friend/Sent"},
    {Friend::BATTLE_PLAYER, "OtherFriend_0033", "UI/Friend/Played"},
    {Friend::SEARCH, "OtherFriend_Search", "UI/Friend/Search"}};

// ---- rows
Friend::PlayerData::PlayerData(const UserFriend& user) : UserInfoBase(user) { IsFriend = {}; }
Friend::PlayerData::PlayerData(const FriendApply& apply, std::string_view timeId)
    : UserInfoBase(apply),
      ApplyId(apply.id),
      MissionType(apply.MissionType),
      time(Text(timeId, {ConvertTime::DateTimeToAgoText(apply.applyedTime)})) {}
Friend::PlayerData::PlayerData(const PlayedTogetherHistory& history)
    : UserInfoBase(history),
      ApplyId(history.ApplyId),
      isFriendApplyRecived(history.FriendStatus == PlayedTogetherHistory::FRIEND_STATUS_IS_RECEIVED) {
    auto const& battle = history.BattleParameter;
    IsFriend = history.FriendStatus == PlayedTogetherHistory::FRIEND_STATUS_IS_FRIEND;
    IsFriendRequestSending = history.FriendStatus == PlayedTogetherHistory::FRIEND_STATUS_IS_SEND;
    time = Text("OtherFriend_0044", {ConvertTime::ToLocal(history.PlayedTime, ConvertTime::FORMAT::DATE_SHORT),
                                     battle ? UIUtil::GetBattleTypeName(battle->BattleType) : ""});
}

// ---- lists
template <class Row, class... More>
static Friend::People RowsOf(const std::vector<Row>& people, More... more) {
    Friend::People rows;
    for (auto const& one : people) rows.emplace_back(one, more...);
    return rows;
}
Friend::Question Friend::Ask(CATEGORY category) {
    auto const applies = [this](auto task, std::string_view timeId) {
        return Question{task, [this, task = task.get(), timeId] {
                            missionSchedule_ = task->answer.MissionSchedule;
                            return RowsOf(task->answer.applyList, timeId);
                        }};
    };
    if (category == APPLY_RECEIVED) return applies(ReceiveFriendApplyInfoTask(), "OtherFriend_0045");
    if (category == APPLY_OUT) return applies(SendFriendApplyInfoTask(), "OtherFriend_0043");
    if (category == BATTLE_PLAYER) {
        auto const task = PlayedTogetherInfoTask();
        return {task, [raw = task.get()] { return RowsOf(raw->answer); }};
    }
    auto const task = FriendInfoTask();
    return {task, [this, raw = task.get()] {
                friendMax_ = raw->answer.friendMaxCount;
                return RowsOf(raw->answer.friendList);
            }};
}
void Friend::Keep(CATEGORY category, People people) {
    lists_[category] = std::move(people);
    if (category != APPLY_RECEIVED) return;
    int const waiting = int(lists_[category]->size());
    shell_->SetNotification(APPLY_RECEIVED, waiting);
    Data::MyPageNotifications->ReceiveFriendApplyCount = waiting;
    if (auto* const footer = dynamic_cast<Footer*>(Ui().Footer())) footer->UpdateBadges();
}
void Friend::Need(CATEGORY category, std::function<void(bool)> done) {
    if (lists_[category]) return done(true);
    auto& waiting = waiting_[category];
    waiting.push_back(std::move(done));
    if (waiting.size() > 1) return;  // a request is already under way
    auto const question = Ask(category);
    auto const end = [self = engine::Ref(*this), category](bool isThere) {
        if (!self) return;
        for (auto const& one : std::exchange(self->waiting_[category], {})) one(isThere);
    };
    auto const answered = [self = engine::Ref(*this), category, answer = question.answer, end] {
        if (self) self->Keep(category, answer());
        end(true);
    };
    AskServer(question.task, answered, [end] { end(false); });
}
void Friend::Forget() {
    lists_ = {};
    Need(APPLY_RECEIVED, [](bool) {});  // its number is always visible
}
bool Friend::IsMissionPeriod() const {
    auto const now = PlayerStaticData::UserTime.GetNowTime();
    return missionSchedule_ && missionSchedule_->BeginTime <= now && now <= missionSchedule_->EndTime;
}

// ---- the screen
void Friend::onFirstStart() {
    IsShowFooterMenu = true;
    Ui().CreateTopBar(gameObject(), Text("OtherTop_0005"), ViewScene::MyPage, true,
                      MyPageMenu::CreateMyPageChangeParam(MyPageMenu::OTHER_INDEX, true));
    UIBase::onFirstStart();
}
void Friend::onClose() {
    shell_->CloseAll();
    AnsweredScreen::onClose();
}
std::vector<TaskPtr> Friend::Ask() {
    first_ = {Ask(FRIEND), Ask(APPLY_RECEIVED), Ask(APPLY_OUT)};
    return {first_[FRIEND].task, first_[APPLY_RECEIVED].task, first_[APPLY_OUT].task};
}
void Friend::AddFiles(Names&) {  // the first view loads its own files before the screen appears
    lists_ = {}, waiting_ = {};
    for (auto const category : {FRIEND, APPLY_RECEIVED, APPLY_OUT})
        lists_[category] = first_[std::size_t(category)].answer();
    first_.clear();
    shell_->OnNothingToShow = [this] { GiveUp(); };
    shell_->ShowMenu({std::begin(categories), std::end(categories)},
                     lists_[APPLY_RECEIVED]->empty() ? FRIEND : APPLY_RECEIVED);
    Keep(APPLY_RECEIVED, *lists_[APPLY_RECEIVED]);
}
const engine::ComponentType& FriendType() { return engine::TypeOf<Friend>(); }
}  // namespace quivel
