// The views of the friends screen: its lists, and the search by player ID.
#include "game/panels/reward_base.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/friends/friend.h"
#include "screens/people/friend_request.h"
#include "screens/people/id_field.h"
#include "screens/people/list_or_none.h"
#include "screens/people/user_action_plate.h"
#include "screens/rows.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
using engine::Ref;
using PlayerData = Friend::PlayerData;

constexpr int NO_FRIEND = 1557;  // error code of the server: no such friend
constexpr Deed Unfriend{"OtherFriend_0035",    "OtherFriend_0015", "OtherFriend_0012",
                        "OtherFriend_0048",    NO_FRIEND,          false,
                        "Dia_Friend_001_Title"},
    ApplyToFound{FriendRequest::Send.title,
                 FriendRequest::Send.text,
                 FriendRequest::Send.button,
                 FriendRequest::Send.notice,
                 0,
                 false,
                 "Dia_Friend_011_Title"},
    Accept{"OtherFriend_0005",    "OtherFriend_0062", "OtherFriend_0014", "OtherFriend_0051", 0, false,
           "Dia_Friend_002_Title"},
    Reject{"OtherFriend_0005",    "OtherFriend_0064",    "Dia_Friend_003_Button",
           "OtherFriend_0052",    FriendRequest::IsGone, false,
           "Dia_Friend_004_Title"},
    CancelAll{"Dia_Friend_009_Title", "OtherFriend_0059",    "Dia_Friend_009_Button",
              "OtherFriend_0047",     FriendRequest::IsGone, false,
              "Dia_Friend_010_Title"},
    RejectAll{"Dia_Friend_005_Title", "OtherFriend_0057",    "Dia_Friend_005_Button",
              "OtherFriend_0060",     FriendRequest::IsGone, false,
              "Dia_Friend_006_Title"};

class FriendView : public CategoryView {
protected:
    Friend& Screen() const { return *gameObject().GetComponentInParent<Friend>(); }
};

class FriendList : public FriendView {
public:
    void OpenCategory(Opened opened) override {
        removeAll_->onClick.Set([this] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            bool const isOut = Category() == Friend::APPLY_OUT;
            AskAndDo(isOut ? CancelAll : RejectAll,
                     {.task = isOut ? FriendApplyCancelAllTask() : FriendApplyRejectAllTask(), .done = Reload()});
        });
        Load(std::move(opened));
    }
    void ChosenAgain() override { people_->Rows().ResetScrollView(); }
    void Update() override {
        if (isMissionShown_ && !Screen().IsMissionPeriod()) people_->Rows().FillAgain();
    }
    void Fields(engine::Binder& b) override { b("people", people_), b("number", number_), b("removeAll", removeAll_); }

protected:
    virtual Friend::CATEGORY Category() const = 0;

private:
    void Load(Opened opened) {
        Screen().Need(Category(), [self = Ref(*this), opened = std::move(opened)](bool isThere) {
            if (!self) return;
            if (isThere)
                self->Redraw([opened] { opened(true); });
            else
                opened(false);
        });
    }
    void Redraw(std::function<void()> shown) {
        auto const& list = Screen().PlayerList(Category());
        bool const isFriends = Category() == Friend::FRIEND;
        number_->text = isFriends ? std::to_string(list.size()) + "/" + std::to_string(Screen().FriendMax()) +
                                        Text("OtherFriend_0042")
                                  : "";
        UIManager::SetObjectToGrey(removeAll_->gameObject(), list.empty());
        isMissionShown_ = false;
        auto const filesOf = [this, rows = list](int row) {
            return people_->Rows().Original().GetComponent<UserActionPlate>()->FilesOf(rows[std::size_t(row)]);
        };
        auto const fill = [this, rows = list](int row, engine::GameObject& plate) {
            Fill(rows[std::size_t(row)], *plate.GetComponent<UserActionPlate>());
        };
        people_->Show(int(list.size()), fill, filesOf, std::move(shown));
    }
    std::function<void()> Reload() {
        return [self = Ref(*this)] {
            if (!self) return;
            self->Screen().Forget();
            self->Load([](bool) {});
        };
    }

    // ---- actions for a player
    using Action = UserActionPlate::Action;
    void Fill(const PlayerData& person, UserActionPlate& plate) {
        Action const remove{Text("OtherFriend_0035"),
                            [this, person] { About(Unfriend, person, FriendRejectTask(person.ViewerId)); }},
            apply{Text("OtherFriend_0031"),
                  [this, person] { About(FriendRequest::Send, person, FriendApplySendTask(person.ViewerId)); }},
            accept{Text("OtherFriend_0037"), [this, person] { BeFriends(person); }},
            reject{Text("OtherFriend_0036"),
                   [this, person] { About(Reject, person, FriendApplyRejectTask(person.ApplyId)); }},
            cancel{Text("OtherFriend_0038"), [this, person] { TakeBack(person); }};
        auto const category = Category();
        bool const isKnown = person.IsFriend.value_or(false) || person.IsFriendRequestSending.value_or(false);
        if (category == Friend::APPLY_RECEIVED || person.isFriendApplyRecived)
            plate.Show(person, person.time, accept, reject);
        else
            plate.Show(person, person.time,
                       category == Friend::FRIEND      ? remove
                       : category == Friend::APPLY_OUT ? cancel
                       : isKnown                       ? Action{}
                                                       : apply);
        bool const isForMission = person.MissionType == FriendApply::BeginnerMission && Screen().IsMissionPeriod();
        plate.SetNote(isForMission ? Text("Mission_0071") : "");
        isMissionShown_ = isForMission || (isMissionShown_ && Screen().IsMissionPeriod());
    }
    void About(const Deed& deed, const PlayerData& person, TaskPtr task) {
        AskAndDo(deed, {.task = std::move(task), .person = &person, .done = Reload()});
    }
    void BeFriends(const PlayerData& person) {
        Screen().Need(Friend::FRIEND, [self = Ref(*this), person](bool isThere) {
            if (!self || !isThere) return;
            auto& screen = self->Screen();
            if (int(screen.PlayerList(Friend::FRIEND).size()) >= screen.FriendMax())
                return void(Notify("OtherFriend_0063", {}, "OtherFriend_0005"));
            auto const task = FriendApplyApproveTask(person.ApplyId);
            auto const rewards = std::make_shared<std::vector<RewardBase::Reward>>();
            auto const done = [rewards, raw = task.get(), reload = self->Reload()] {
                *rewards = RewardsToShow(raw->answer);
                reload();
            };
            auto const showRewards = [rewards, isForMission = person.MissionType == FriendApply::BeginnerMission] {
                if (!rewards->empty())
                    RewardBase::CreateDialog(Text(isForMission ? "Mission_0072" : "Story_0029"), *rewards);
            };
            AskAndDo(Accept, {.task = task, .person = &person, .done = done, .noticed = showRewards});
        });
    }
    // The other player may have accepted the request in the meantime.
    void TakeBack(const PlayerData& person) {
        auto const isGone = [self = Ref(*this), id = person.ViewerId](int) {
            if (!self) return;
            self->Screen().Forget();
            self->Screen().Need(Friend::FRIEND, [self, id](bool isThere) {
                if (!self || !isThere) return;
                if (std::ranges::count(self->Screen().PlayerList(Friend::FRIEND), id, &PlayerData::ViewerId))
                    Notify("OtherFriend_0056", {}, "Dia_Friend_013_Title");
                else
                    Notify(FriendRequest::Withdraw.notice, {}, FriendRequest::Withdraw.noticeTitle);
                self->Load([](bool) {});
            });
        };
        AskAndDo(
            FriendRequest::Withdraw,
            {.task = FriendApplyCancelTask(person.ApplyId), .person = &person, .done = Reload(), .settled = isGone});
    }

    Ref<ListOrNone> people_;
    Ref<engine::Label> number_;
    Ref<engine::Button> removeAll_;
    bool isMissionShown_ = false;
};
template <Friend::CATEGORY category>
class FriendListOf : public FriendList {
    Friend::CATEGORY Category() const override { return category; }
};

class FriendSearch : public FriendView {
public:
    void OpenCategory(Opened opened) override {
        field_->Begin([self = Ref(*this)](int id) {
            auto const task = FriendUserSearchTask(id);
            auto const found = [self, raw = task.get()] {
                if (!self) return;
                if (!raw->answer) return void(Notify("OtherFriend_Nobody", {}, "OtherFriend_0006"));
                AskAndDo(ApplyToFound,
                         {.task = FriendApplySendTask(raw->answer->ViewerId), .person = &*raw->answer, .done = [self] {
                              if (self) self->Screen().Forget();
                          }});
            };
            AskServer(task, found, {});
        });
        opened(true);
    }
    void Fields(engine::Binder& b) override { b("field", field_); }

private:
    Ref<IdField> field_;
};
}  // namespace

const engine::ComponentType& FriendType();
std::vector<engine::TemplateRow> FriendScreens() {
    return {{"UI/Friend", &FriendType()},
            {"UI/Friend/Friends", &engine::TypeOf<FriendListOf<Friend::FRIEND>>()},
            {"UI/Friend/Received", &engine::TypeOf<FriendListOf<Friend::APPLY_RECEIVED>>()},
            {"UI/Friend/Sent", &engine::TypeOf<FriendListOf<Friend::APPLY_OUT>>()},
            {"UI/Friend/Played", &engine::TypeOf<FriendListOf<Friend::BATTLE_PLAYER>>()},
            {"UI/Friend/Search", &engine::TypeOf<FriendSearch>()}};
}
}  // namespace quivel
