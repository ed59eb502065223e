// Missions for new players, and those that they complete with friends.
#include "screens/missions/beginner_mission.h"

#include <algorithm>
#include <array>
#include <cstdlib>

#include "game/dialog/id_input.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/convert_time.h"
#include "game/widgets/simple_scroll_view.h"
#include "net/ask_server.h"
#include "net/requests/missions/beginner_tasks.h"
#include "screens/missions/rows.h"
#include "screens/people/friend_request.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
using engine::Ref;
using FriendData = BeginnerMissionData::FriendData;

// Ask creates the task, Show chooses the first list from its answer, and SetMissionView draws
// whatever info_ and isWithFriends_ say. Actions with friends end in LoadAgain, which replaces
// info_ and draws again. Any change to those two members must be followed by SetMissionView,
// because the rows read them when they are filled.
class BeginnerMission : public AnsweredScreen {
public:
    void Fields(engine::Binder& b) override {
        b("list", list_), b("note", period_), b("description", description_), b("cleared", cleared_);
        b("missionTab", tabs_[0]), b("friendTab", tabs_[1]), b("lit", lit_);
    }
    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override {
        IsShowFooterMenu = true;
        Ui().CreateTopBar(gameObject(), Text("Mission_0066"), ViewScene::MyPage);
        for (std::size_t i = 0; i < tabs_.size(); ++i)
            tabs_[i]->onClick.Set([this, i] {
                // Tab 0 is the missions and tab 1 those with friends, so the index converts
                // directly to isWithFriends_. Pressing the open tab does nothing, not even a
                // sound.
                if (isWithFriends_ == bool(i)) return;
                Ui().PlaySe(SeType::SYS_TOGGLE_ON);
                isWithFriends_ = bool(i);
                SetMissionView();
            });
        UIBase::onFirstStart();
    }

private:
    // Keeps the task that it hands out, so that Show can read the answer from it.
    std::vector<TaskPtr> Ask() override { return {info_ = BeginnerMissionInfoTask()}; }
    void Show() override {
        // Without a list of missions, the screen opens on the missions with friends.
        isWithFriends_ = !info_->answer.missions;
        SetMissionView();
    }
    // Reads through missions without a test, so isWithFriends_ must be true whenever that list is
    // absent. Show and LoadAgain both see to this.
    const BeginnerMissionData& List() const {
        return isWithFriends_ ? info_->answer.FriendMissionInfo : *info_->answer.missions;
    }
    void SetMissionView() {
        // The names are bound by position, so they depend on the order of the fields in the
        // answer.
        auto const& [begin, end, missions, friends] = info_->answer;
        period_->text = begin && end
                            ? Text("Mission_0069", {ConvertTime::ToLocal(*begin, *end, ConvertTime::FORMAT::DATE_LONG)})
                            : "";
        for (std::size_t i = 0; i < tabs_.size(); ++i) {
            // With only one list there is nothing to choose, so both tabs are hidden.
            tabs_[i]->gameObject().SetActive(bool(missions));
            tabs_[i]->SetNormalSprite(isWithFriends_ == bool(i) ? "btn_tab_on" : "btn_tab_off");
        }
        description_->text = List().Description;
        cleared_->text = Text("Mission_0070", {List().ClearedMissionNum(), List().MissionList.size()});
        // With 3 of 4 missions cleared, the value is 0.75. An empty list is divided by 1 instead
        // of 0.
        Light(lit_, float(List().ClearedMissionNum()) / float(std::max<std::size_t>(List().MissionList.size(), 1)));
        // Each plate looks up its mission through List() when it is filled, so it follows the
        // current tab and the latest answer instead of a copy.
        list_->CreateScrollView(int(List().MissionList.size()), [this](int index, engine::GameObject& plate) {
            plate.GetComponent<AchievementWindowBase>()->Show(RowOf(List().MissionList[std::size_t(index)]));
        });
    }
    // Starts from the ordinary mission row and adds the friend's part. A friend's name appears in
    // both tabs. The buttons for sending or cancelling a request appear only in the missions tab,
    // and only while the mission isn't cleared.
    AchievementWindowBase::Row RowOf(const BeginnerMissionData::MissionData& mission) {
        auto row = MissionRow(mission.UserMission);
        row.isReceived = mission.IsClear();
        if (!mission.FriendData) return row;
        row.required = 0;
        using enum FriendData::State;
        auto const& data = *mission.FriendData;
        auto const state = data.FriendState();
        // The other player may be absent, for instance before anyone was asked, and then the name
        // is empty.
        auto const name = data.UserFriendData ? engine::Label::Plain(data.UserFriendData->Name) : "";
        if (state == Friend) row.person = Text("OtherFriend_0066", {name});
        if (isWithFriends_ || row.isReceived) return row;
        if (state == ApplyeFriend) {
            row.person = Text("OtherFriend_0065", {name});
            // Copies the friend's data into the action, because the answer that it came from can
            // be replaced by LoadAgain while the row still exists.
            row.button = {Text("OtherFriend_0038"), [this, data] { OnClickFriendApplyCancel(data); }};
        } else if (state == NotFriend) {
            row.button = {Text("OtherFriend_0032"), [this] { OnClickFriendApply(); }};
        }
        return row;
    }

    // Loads the missions again after every action that concerns friends, whatever its result.
    void LoadAgain(std::function<void()> told = {}) {
        auto const task = BeginnerMissionInfoTask();
        // The callback holds the task weakly, so it doesn't keep it alive by itself. It counts on
        // the task still existing while the answer is handled, and then takes ownership through
        // info_.
        auto const show = [self = Ref(this), answered = std::weak_ptr(task), told] {
            if (!self) return;
            self->info_ = answered.lock();
            // Stays with friends if the player was there, and moves there if the missions are
            // gone. It doesn't move back by itself.
            self->isWithFriends_ = self->isWithFriends_ || !self->info_->answer.missions;
            self->SetMissionView();
            // Runs last, so that it can read the new answer from info_.
            if (told) told();
        };
        AskServer(task, show, {});
    }
    // Wraps LoadAgain for use as a callback that may come after the screen has closed.
    std::function<void()> ReadAnew() {
        return [self = Ref(this)] {
            if (self) self->LoadAgain();
        };
    }
    // Goes through four steps: enter an id, search for the player, send the request, load the
    // missions again. An id that belongs to nobody ends with a notice, and nothing is sent.
    void OnClickFriendApply() {
        constexpr int digits = 9;
        IDInput::StartInputDialog(Text("OtherFriend_0006"), digits, [self = Ref(this)](const std::string& id) {
            // Nine digits fit in an int of 32 bits, since 999999999 is below 2147483647. Text
            // without a leading number becomes 0.
            auto const task = FriendUserSearchTask(std::atoi(id.c_str()));
            auto const found = [self, raw = task.get()] {
                if (!self) return;
                if (!raw->answer) return void(Notify("OtherFriend_Nobody", {}, "OtherFriend_0006"));
                AskAndDo(FriendRequest::Send, {.task = BeginnerMissionSendFriendApplyTask(raw->answer->ViewerId),
                                               .person = &*raw->answer,
                                               .done = self->ReadAnew()});
            };
            AskServer(task, found, {});
        });
    }
    // The other player may have accepted the request in the meantime.
    void OnClickFriendApplyCancel(const FriendData& data) {
        // Handles a request that was settled before it could be cancelled. It loads the missions
        // first, since only the new answer tells whether the two players are now friends. The id
        // is copied, because the row that owns data may be replaced by then.
        auto const isGone = [self = Ref(this), id = data.UserFriendData->ViewerId](int) {
            if (!self) return;
            self->LoadAgain([self, id] {
                auto const isFriend = [id](const BeginnerMissionData::MissionData& mission) {
                    auto const& other = mission.FriendData;
                    return other && other->FriendState() == FriendData::State::Friend &&
                           other->UserFriendData->ViewerId == id;
                };
                // The player may now be in the list of friends.
                auto const& [begin, end, missions, withFriends] = self->info_->answer;
                // The same player can appear in either list, and the list of missions may be
                // absent, so it is tested before it is searched.
                if (std::ranges::any_of(withFriends.MissionList, isFriend) ||
                    (missions && std::ranges::any_of(missions->MissionList, isFriend)))
                    Notify("OtherFriend_0056", {}, "Dia_Friend_013_Title");
                else
                    Notify(FriendRequest::Withdraw.notice, {}, FriendRequest::Withdraw.noticeTitle);
            });
        };
        // After an ordinary cancellation the missions are just loaded again; in the settled case
        // isGone does that and also tells the player the outcome.
        AskAndDo(FriendRequest::Withdraw, {.task = FriendApplyCancelTask(data.ApplyId),
                                           .person = &*data.UserFriendData,
                                           .done = ReadAnew(),
                                           .settled = isGone});
    }

    // The task behind the current view, and so the owner of its answer. The lists and rows are
    // read from here.
    decltype(BeginnerMissionInfoTask()) info_;
    Ref<SimpleScrollViewUI> list_;
    Ref<engine::Label> period_, description_, cleared_;
    std::array<Ref<engine::Button>, 2> tabs_;
    Lanterns lit_;
    bool isWithFriends_ = false;
};
}  // namespace
const engine::ComponentType& BeginnerMissionType() { return engine::TypeOf<BeginnerMission>(); }
}  // namespace quivel
