// The screen of gatherings: what the player sees of his own, or the ways into another one's. It shows one view at a time
// (CategoryShell). A view asks anew what the server tells of the gathering, and does nothing more if that has moved on.
#pragma once
#include "game/dialog/dialog_types.h"
#include "net/requests/gathering/gathering_tasks.h"
#include "screens/shared/category_shell.h"

namespace quivel {
class GatheringJoining : public engine::Component {
public:
    enum Category { CHAT, INFO, MEMBER_LIST, INVITE, RANKING, TOURNAMENT, ID_INPUT, INVITED };
    void Open(const GatheringSelf&);
    const GatheringPtr& Info() const { return info_; }  // as it was when the screen opened
    CategoryShell& Shell() const { return *shell_; }
    void ReOpenCurrentCategory() const { shell_->ChangeCategory(shell_->CurrentCategory(), true); }
    // The battles have begun or ended since then, or he doesn't belong to it any more: he is told, and led home.
    bool CheckChangeStatus(const GatheringInfo& now);
    void TellOfChange(GatheringInfo::eState now);
    static void BackToMyPageForDrop();  // to home's menu of gatherings

    void Update() override;
    void Fields(engine::Binder& b) override { b("shell", shell_); }

private:
    void LeaveAfter(std::string_view text);
    bool IsAwayFromChat() const;
    GatheringPtr info_;
    engine::Ref<DialogBase> changeDialog_;  // at most one
    engine::Ref<CategoryShell> shell_;
    double looksAt_ = 0;
};

class GatheringCategoryBase : public CategoryView {
public:
    void ChosenAgain() override { Parent().ReOpenCurrentCategory(); }  // asks anew

protected:
    GatheringJoining& Parent() const { return *gameObject().GetComponentInParent<GatheringJoining>(); }
    // What the gathering is now. Whoever doesn't belong to it any more is led home; others, if its battles have begun or
    // ended meanwhile, are told by a notice, with the view behind it or without, or go on looking.
    enum class WhenMoved { Stop, ShowBehind, GoOn };
    void Refresh(Opened opened, WhenMoved, std::function<void(const GatheringSelf&)> then);
    // A request of a button: done, the view is made anew after the notice, if there is one. So it is where the server
    // refuses it because somebody, or an invitation, has gone meanwhile. givenUp: it has failed for good.
    void Do(TaskPtr, std::string_view notice, std::function<void()> givenUp = {});
    void DoAndLeave(TaskPtr, std::string_view notice);
};

// ---- what several of its parts need
struct GatheringUtility {
    struct RuleTypeInfo {
        RuleTypeInfo(GatheringRule::eType, GatheringRule::eTournamentType, bool isReset);
        std::string Name;
        GatheringRule::eType Type;
        GatheringRule::eTournamentType TournamentType;
        int MaxMember;
        bool IsReset;
    };
    static std::vector<RuleTypeInfo> GetAllGatheringRule();  // that can be opened, in their order
    static std::string GetGatheringTypeString(GatheringRule::eType, GatheringRule::eTournamentType, bool isReset);
    static std::string GetGatheringTypeString(const GatheringRule& rule) {
        return GetGatheringTypeString(rule.Type, rule.TournamentType, rule.IsReset);
    }
    static int GetMaxMemberNumber(GatheringRule::eType);
    static std::string_view WatchText(GatheringRule::eWatchSetting);
    static std::string RuleText(const BattleParameter&);  // how many wins, and the format
    static bool IsMaintenance(const GatheringRule&);      // its rooms are closed
    static void ResetLatestReadChatMessageId();           // its chat is another one
};
}  // namespace quivel
