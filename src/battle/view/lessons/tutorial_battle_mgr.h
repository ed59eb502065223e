// A lesson on the screen: an offline battle in which the player follows a script (battle/lessons). One step is current,
// and all other actions are refused. Events of the battle complete a step. TutorialGuidance shows what to do
// (tutorial_guidance.h). The lesson about the mulligan has its own class (third_lesson.cpp). Phases are implemented in
// tutorial_phases.cpp, the opponent in enemy_ai_tutorial.cpp.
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
    explicit TutorialBattleMgr(BattleContents);  // the setup names the lesson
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

    // ---- the current step
    const TutorialAction* CurrentAction() const { return currentAction; }
    virtual bool CanPlayerAct() const { return true; }
    virtual bool IsActionTypeExecutable(ActionType) const;
    bool IsCardSelectableDuringCurrentAction(const BattleCardBase&, ActionType) const;
    bool IsCardTargetableDuringCurrentAction(const BattleCardBase&, ActionType) const;
    // completes the step if it is the current one, and returns the effects that start the next one
    Vfx ExecuteTutorialAction(ActionType);
    virtual void SetupNextTurnActions();

    // ---- dialogs
    Vfx CreateTutorialPopupVfx(float seconds, std::function<void()> onClose = {});
    void DisplayTutorialPopup(float seconds, std::function<void()> onClose = {});
    void ShowMenuButton();

    // ---- end of the lesson
    void SkipTutorial();
    void StopTutorial();  // stops all explanations
    // after class lessons and the last of the first lessons: shows a last dialog and leads home
    void LeaveAfterResult();
    bool IsUseTutorialSkip = false, wasTutorialMissionFailed = false;

protected:
    virtual void SetupTutorialActionEvents();
    virtual void SetupCardEvent();  // limits which cards can act
    virtual Vfx BeginPopup(const TutorialAction&);
    virtual void SucceedPopup(const TutorialAction&) {}
    TutorialGuidance& Guidance() const { return *guidance_; }
    Vfx GetNextTutorialAction();
    void ReportSuccessfulActionToServer();
    std::shared_ptr<int> alive_ = std::make_shared<int>();  // lets dialogs detect that the battle has gone

private:
    Vfx Begin(const TutorialAction&);
    void Succeed(const TutorialAction&);
    void RepeatAfterCancel(bool isEvolve);  // if the player cancels a choice, the card must be played again
    void FollowPanelEvolution(quivel::DialogBase&);

    const Lesson& script_;
    std::unique_ptr<TutorialGuidance> guidance_;
    const TutorialSingleTurnActions* currentTurnActions = nullptr;
    const TutorialAction* currentAction = nullptr;
    std::size_t turnsBegun_ = 0, stepsBegun_ = 0;
    int currentActionNumber = 1;                 // for the next report to the server
    std::unique_ptr<TouchLock> panelEvolution_;  // locks the cards from opening the detail panel until the evolution
};

std::unique_ptr<ShownBattle> MakeTutorialBattleMgr(BattleContents);
std::unique_ptr<TutorialBattleMgr> MakeThirdLesson(BattleContents);
std::unique_ptr<IEnemyAI> MakeScriptedOpponent(TutorialBattleMgr&);
extern const PhaseRow StandardTutorialPhases, MidBattleTutorialPhases, WithMulliganTutorialPhases;
}  // namespace battle
