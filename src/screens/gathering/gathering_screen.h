// The screen of gatherings: the player's own gathering, or the ways to join one. It shows one view at a time
// (CategoryShell). Each view requests the gathering's current state when it opens, and stops if that state has changed.
#pragma once
#include "game/dialog/dialog_types.h"
#include "net/requests/gathering/gathering_tasks.h"
#include "screens/shared/category_shell.h"

namespace quivel {
class GatheringJoining : public engine::Component {
public:
    enum Category { CHAT, INFO, MEMBER_LIST, INVITE, RANKING, TOURNAMENT, ID_INPUT, INVITED };
    void Open(const GatheringSelf&);
    const GatheringPtr& Info() const { return info_; }  // the gathering as it was when the screen opened
    CategoryShell& Shell() const { return *shell_; }
    void ReOpenCurrentCategory() const { shell_->ChangeCategory(shell_->CurrentCategory(), true); }
    // Returns whether the gathering's state has changed since then: its battles have begun or ended, or the player no
    // longer belongs to it. If so, a notice tells the player and leads home.
    bool CheckChangeStatus(const GatheringInfo& now);
    void TellOfChange(GatheringInfo::eState now);
    static void BackToMyPageForDrop();  // to the menu of gatherings at home

    void Update() override;
    void Fields(engine::Binder& b) override { b("shell", shell_); }

private:
    void LeaveAfter(std::string_view text);
    bool IsAwayFromChat() const;
    GatheringPtr info_;
    engine::Ref<DialogBase> changeDialog_;  // at most one is open
    engine::Ref<CategoryShell> shell_;
    double nextRequestAt_ = 0;
};

class GatheringCategoryBase : public CategoryView {
public:
    void ChosenAgain() override { Parent().ReOpenCurrentCategory(); }  // loads the view again

protected:
    GatheringJoining& Parent() const { return *gameObject().GetComponentInParent<GatheringJoining>(); }
    // Requests the gathering's current state. A player who no longer belongs to it is always sent home. whenMoved says
    // what happens if the battles have begun or ended: a notice without the view (Stop), a notice above the view
    // (ShowBehind), or no notice (GoOn).
    enum class WhenMoved { Stop, ShowBehind, GoOn };
    void Refresh(Opened opened, WhenMoved, std::function<void(const GatheringSelf&)> then);
    // Sends a button's request. After success, it shows the notice, if there is one, and loads the view again. The view
    // is also loaded again if the server says that a member or an invitation no longer exists. onFailure: called if the
    // request fails.
    void Do(TaskPtr, std::string_view notice, std::function<void()> onFailure = {});
    void DoAndLeave(TaskPtr, std::string_view notice);
};

// ---- shared by several parts of the screen
struct GatheringUtility {
    struct RuleTypeInfo {
        RuleTypeInfo(GatheringRule::eType, GatheringRule::eTournamentType, bool isReset);
        std::string Name;
        GatheringRule::eType Type;
        GatheringRule::eTournamentType TournamentType;
        int MaxMember;
        bool IsReset;
    };
    static std::vector<RuleTypeInfo> GetAllGatheringRule();  // all rules that can be chosen, in this order
    static std::string GetGatheringTypeString(GatheringRule::eType, GatheringRule::eTournamentType, bool isReset);
    static std::string GetGatheringTypeString(const GatheringRule& rule) {
        return GetGatheringTypeString(rule.Type, rule.TournamentType, rule.IsReset);
    }
    static int GetMaxMemberNumber(GatheringRule::eType);
    static std::string_view WatchText(GatheringRule::eWatchSetting);
    static std::string RuleText(const BattleParameter&);  // number of wins needed, and the format
    static bool IsMaintenance(const GatheringRule&);      // its rooms are under maintenance
    static void ResetLatestReadChatMessageId();           // call this when the chat belongs to another gathering
};
}  // namespace quivel
