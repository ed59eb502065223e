// A lesson on the screen: an offline battle whose player follows a script (battle/lessons). One step is current at a
// time; everything else is refused, and the battle's own events tell when it is done. What is shown for a step is the
// guidance's task (tutorial_guidance.h). The lesson about first cards does more by itself (third_lesson.cpp). Bodies:
// tutorial_battle_mgr.cpp, its phases tutorial_phases.cpp, the opponent enemy_ai_tutorial.cpp.
#pragma once
#include <memory>

#include "battle/lessons/lesson.h"
#include "battle/view/manager/single_battle_mgr.h"

namespace quivel {
class DialogBase;
}

namespace battle {
class TouchLock;
class TutorialGuidance;

class TutorialBattleMgr : public SingleBattleMgr {
public:
    explicit TutorialBattleMgr(BattleContents);  // of the lesson that its setup names
    ~TutorialBattleMgr() override;
    void Init() override;
    void Update(float dt) override;
    void StartOpening(int FirstAttack) override;
    void SetupEnemyAI() override;
    void DisposeBattleGameObj() override;
    bool CanEndTurnAtOnce() const override { return !currentAction; }
    bool DisableCustomMouse() const override { return true; }
    bool AskToLeave() override;
    const Lesson& Script() const { return script_; }
    bool IsStoryTutorial() const { return script_.IsStoryTutorial(); }

    // ---- the step
    const TutorialAction* CurrentAction() const { return currentAction; }
    virtual bool CanPlayerAct() const { return true; }
    virtual bool IsActionTypeExecutable(ActionType) const;
    bool IsCardSelectableDuringCurrentAction(const BattleCardBase&, ActionType) const;
    bool IsCardTargetableDuringCurrentAction(const BattleCardBase&, ActionType) const;
    Vfx ExecuteTutorialAction(ActionType);  // it is done, if it is the current one; answers how the next one begins
    virtual void SetupNextTurnActions();

    // ---- dialogs
    Vfx CreateTutorialPopupVfx(float seconds, std::function<void()> onClose = {});
    void DisplayTutorialPopup(float seconds, std::function<void()> onClose = {});
    void ShowMenuButton();

    // ---- its end
    void SkipTutorial();
    void StopTutorial();      // nothing is explained any more
    void LeaveAfterResult();  // of a class, and of the first run's last one: one more dialog, then home
    bool IsUseTutorialSkip = false, wasTutorialMissionFailed = false;

protected:
    virtual void SetupTutorialActionEvents();
    virtual void SetupCardEvent();  // what the cards ask before they do anything
    virtual Vfx BeginPopup(const TutorialAction&);
    virtual void SucceedPopup(const TutorialAction&) {}
    TutorialGuidance& Guidance() const { return *guidance_; }
    Vfx GetNextTutorialAction();
    void ReportSuccessfulActionToServer();
    std::shared_ptr<int> alive_ = std::make_shared<int>();  // dialogs may outlive the battle

private:
    Vfx Begin(const TutorialAction&);
    void Succeed(const TutorialAction&);
    void RepeatAfterCancel(bool isEvolve);  // a choice was given up: the card has to be played again
    void FollowPanelEvolution(quivel::DialogBase&);

    const Lesson& script_;
    std::unique_ptr<TutorialGuidance> guidance_;
    const TutorialSingleTurnActions* currentTurnActions = nullptr;
    const TutorialAction* currentAction = nullptr;
    std::size_t turnsBegun_ = 0, stepsBegun_ = 0;
    int currentActionNumber = 1;                 // of the next report
    std::unique_ptr<TouchLock> panelEvolution_;  // no card can be touched from its panel to its evolution
};

std::unique_ptr<ShownBattle> MakeTutorialBattleMgr(BattleContents);
std::unique_ptr<TutorialBattleMgr> MakeThirdLesson(BattleContents);
std::unique_ptr<IEnemyAI> MakeScriptedOpponent(TutorialBattleMgr&);
extern const PhaseRow StandardTutorialPhases, MidBattleTutorialPhases, WithMulliganTutorialPhases;
}  // namespace battle
