// The screen of friends: who they are, who wants to be one, whom the player has asked, whom he has played lately, and how
// to find others by their number. The screen keeps each list until something that it depends on has changed; the views
// (CategoryShell) show them.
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
    // A row of any of the lists.
    struct PlayerData : UserInfoBase {
        explicit PlayerData(const UserFriend&);
        explicit PlayerData(const FriendApply&, std::string_view timeId);
        explicit PlayerData(const PlayedTogetherHistory&);
        int ApplyId = 0, MissionType = 0;
        bool isFriendApplyRecived = false;  // he has asked the player
        std::string time;                   // the line about him
    };
    using People = std::vector<PlayerData>;

    // The list of that category, asked for if need be. done(false): the player has given up.
    void Need(CATEGORY, std::function<void(bool isThere)> done);
    const People& PlayerList(CATEGORY category) const { return lists_[category].value(); }
    void Forget();  // all lists: something has changed
    int FriendMax() const { return friendMax_; }
    bool IsMissionPeriod() const;

    bool IsUseCommonBackground() override { return true; }
    void onFirstStart() override;
    void onClose() override;
    void Fields(engine::Binder& b) override { b("shell", shell_); }

private:
    struct Question {
        TaskPtr task;
        std::function<People()> answer;  // as long as the task lives
    };
    Question Ask(CATEGORY);
    void Keep(CATEGORY, People);
    std::vector<TaskPtr> Ask() override;
    void AddFiles(Names&) override;
    bool IsReady() const override { return shell_->View(); }
    void Show() override {}
    engine::Ref<CategoryShell> shell_;
    std::array<std::optional<People>, SEARCH> lists_;
    std::array<std::vector<std::function<void(bool)>>, SEARCH> waiting_;  // for the answer that is on its way
    std::vector<Question> first_;
    std::optional<MissionSchedule> missionSchedule_;
    int friendMax_ = 0;
};
}  // namespace quivel
