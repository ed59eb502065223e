// The screen of friends: the player's friends, received and sent requests, recent opponents, and the search by player
// ID. The screen caches each list until the data has changed, and its views (CategoryShell) show them.
#pragma once
#include <array>
#include <functional>
#include <optional>
#include <vector>

#include "net/requests/friends/friend_lists.h"
#include "screens/shared/answered_screen.h"
#include "screens/shared/category_shell.h"

namespace quivel {
class Friend : public AnsweredScreen {
public:
    enum CATEGORY { FRIEND, APPLY_RECEIVED, APPLY_OUT, BATTLE_PLAYER, SEARCH };
    // A row in any of the lists.
    struct PlayerData : UserInfoBase {
        explicit PlayerData(const UserFriend&);
        explicit PlayerData(const FriendApply&, std::string_view timeId);
        explicit PlayerData(const PlayedTogetherHistory&);
        int ApplyId = 0, MissionType = 0;
        bool isFriendApplyRecived = false;  // this player has sent a request
        std::string time;                   // the line below the name
    };
    using People = std::vector<PlayerData>;

    // Makes sure that the list of this category is loaded. done(false): the request failed, and the player has given
    // up.
    void Need(CATEGORY, std::function<void(bool isThere)> done);
    const People& PlayerList(CATEGORY category) const { return lists_[category].value(); }
    void Forget();  // discards all lists, because something has changed
    int FriendMax() const { return friendMax_; }
    bool IsMissionPeriod() const;

    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override;
    void onClose() override;
    void Fields(engine::Binder& b) override { b("shell", shell_); }

private:
    struct Question {
        TaskPtr task;
        std::function<People()> answer;  // valid while the task exists
    };
    Question Ask(CATEGORY);
    void Keep(CATEGORY, People);
    std::vector<TaskPtr> Ask() override;
    void AddFiles(Names&) override;
    bool IsReady() const override { return shell_->View(); }
    void Show() override {}
    engine::Ref<CategoryShell> shell_;
    std::array<std::optional<People>, SEARCH> lists_;
    std::array<std::vector<std::function<void(bool)>>, SEARCH> waiting_;  // callbacks that wait for the current request
    std::vector<Question> first_;
    std::optional<MissionSchedule> missionSchedule_;
    int friendMax_ = 0;
};
}  // namespace quivel
