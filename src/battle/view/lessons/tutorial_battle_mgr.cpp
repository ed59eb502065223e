/*
 * Runs a scripted lesson as a chain of steps, one of them current at a time. At the start of the
 * player's turn SetupNextTurnActions picks that turn's list, and GetNextTutorialAction begins its
 * steps in order. Events of the battle, the view and the dialogs end in ExecuteTutorialAction,
 * which ignores them unless their type is that of the current step. Otherwise it clears the hints,
 * applies the step's Then flags, reports the step and begins the next. The same currentAction also
 * decides which cards may act.
 */
#include "battle/view/lessons/tutorial_battle_mgr.h"

#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/evolving/evolution_touch_processor.h"
#include "battle/view/lessons/tutorial_guidance.h"
#include "battle/view/lessons/tutorial_result.h"
#include "battle/view/opening/turn_panel.h"
#include "battle/view/operate/battle_button_control.h"
#include "battle/view/operate/battle_ui_container.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/opponent/enemy_ai.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/battle_control.h"
#include "battle/view/table/s_battle_load.h"
#include "battle/view/touch/touch_control.h"
#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/ui/ui_host.h"
#include "net/engine/network_manager.h"
#include "net/requests/home/home_tasks.h"
#include "net/requests/story/selected_story.h"

namespace battle {
using enum ActionType;

namespace {
// CanPlayerAct is true in the base lesson, where SetupCardEvent narrows the choice to the cards of
// the step, so these checks matter for a lesson that overrides it. Emotes are refused both here
// and by the null processor.
class TutorialTouchControl : public TouchControl {
public:
    explicit TutorialTouchControl(TutorialBattleMgr& battle) : TouchControl(battle), lesson_(battle) {}
    bool IsFeasibleAttack() const override { return lesson_.CanPlayerAct(); }
    bool IsFeasiblePlayCard() const override { return lesson_.CanPlayerAct(); }
    bool IsFeasibleEvol() const override {
        return lesson_.CanPlayerAct() && lesson_.IsActionTypeExecutable(EVOLVE_DRAG);
    }
    bool IsFeasibleEmote() const override { return false; }
    std::shared_ptr<EvolutionTouchProcessor> CreateEvolutionTouchProcessor(bool isDetailEvolution) override {
        return std::make_shared<TutorialEvolutionTouchProcessor>(lesson_, isDetailEvolution);
    }
    TouchProcessorRef CreateEmotionTouchProcessor() override { return nullptr; }

private:
    TutorialBattleMgr& lesson_;
};
BattleContents WithPhasesOf(const Lesson& lesson, BattleContents contents) {
    contents.Phases = lesson.IsFree()      ? &WithMulliganTutorialPhases
                      : lesson.IsMidBattle ? &MidBattleTutorialPhases
                                           : &StandardTutorialPhases;
    return contents;
}
}  // namespace

std::unique_ptr<ShownBattle> MakeTutorialBattleMgr(BattleContents contents) {
    bool const isThird = LessonOf(contents.SetUp.Lesson).IsFree();
    return isThird ? MakeThirdLesson(std::move(contents)) : std::make_unique<TutorialBattleMgr>(std::move(contents));
}

// ---- creation and opening
TutorialBattleMgr::TutorialBattleMgr(BattleContents contents)
    : SingleBattleMgr(WithPhasesOf(LessonOf(contents.SetUp.Lesson), std::move(contents))),
      script_(LessonOf(SetUp().Lesson)),
      guidance_(std::make_unique<TutorialGuidance>(*this)) {}
TutorialBattleMgr::~TutorialBattleMgr() = default;

void TutorialBattleMgr::Init() {
    SingleBattleMgr::Init();
    if (script_.BackgroundId) BackgroundId = script_.BackgroundId;
    // This has to come before SetupTutorialActionEvents, which subscribes to the events of the
    // object held here. A control put in later would have no subscribers, and EVOLVE_DRAG would
    // lose its drop hint.
    TouchControl = std::make_unique<TutorialTouchControl>(*this);
    SetupTutorialActionEvents();
    SetupCardEvent();
    OnBattleFinish.Add([this](bool) {
        guidance_->ShowSkipButton(false);
        guidance_->CloseCurrentDialog();
    });
    PlayerView().OnRetire.Add([this] {
        StopTutorial();
        DetailMgr->Hide();
    });
}
void TutorialBattleMgr::SetupEnemyAI() { EnemyAI = MakeScriptedOpponent(*this); }
// There are no start skills and no mulligan, because the script sets the state.
void TutorialBattleMgr::StartOpening(int) {
    battle::SetupInitialGameState(GetBattle(), script_);
    guidance_->MakeParts();
    if (IsStoryTutorial() && BattleUIContainer)
        BattleUIContainer->ButtonControl->_isBattleMenuOptionsButtonPressable = false;
    VfxMgr->RegisterSequentialVfx(ChangePhase(PhaseCreator->CreateOpeningPhase()));
    auto const& battle = GetBattle();
    TurnPanelControl->Initialize(battle.BattlePlayer->EvolveWaitTurnCount > 0,
                                 battle.BattleEnemy->EvolveWaitTurnCount > 0);
}
void TutorialBattleMgr::Update(float dt) {
    SingleBattleMgr::Update(dt);
    // Checked after the base update, so that hints aren't moved if the battle was disposed during
    // it.
    if (!IsDisposed()) guidance_->Update();
}
void TutorialBattleMgr::DisposeBattleGameObj() {
    // The hints go first, while the battle they refer to still has its objects. Once the battle
    // counts as disposed, they are left alone.
    if (!IsDisposed() && guidance_) guidance_->Dispose();
    panelEvolution_.reset();
    SingleBattleMgr::DisposeBattleGameObj();
}

// ---- allowed actions
bool TutorialBattleMgr::IsActionTypeExecutable(ActionType type) const {
    return currentAction && currentAction->actionType == type;
}
// Operation.Card.Index is compared with an id and isn't a position in a list, so each card with
// that id matches.
bool TutorialBattleMgr::IsCardSelectableDuringCurrentAction(const BattleCardBase& card, ActionType type) const {
    return currentAction && currentAction->actionType == type &&
           currentAction->Operation.Card.Index == card.BaseCardId();
}
bool TutorialBattleMgr::IsCardTargetableDuringCurrentAction(const BattleCardBase& card, ActionType type) const {
    return currentAction && currentAction->actionType == type &&
           currentAction->Operation.Target.Index == card.BaseCardId();
}
// The handlers are registered once and look at currentAction whenever they are asked, so the
// permissions follow the script by themselves. Without a current step the answers are no, except
// for the detail panel, which is limited only during OPEN_DETAIL.
void TutorialBattleMgr::SetupCardEvent() {
    auto& asks = events.card;
    asks.OnCheckCanPlay.On([this](auto& card) { return IsCardSelectableDuringCurrentAction(card, PLAY); });
    asks.OnCheckCanAttack.On([this](auto& card) { return IsCardSelectableDuringCurrentAction(card, ATTACK); });
    asks.OnCheckCanBeAttacked.On([this](auto& card) { return IsCardTargetableDuringCurrentAction(card, ATTACK); });
    asks.OnCheckCanBeSelected.On([this](auto& card) {
        return IsCardSelectableDuringCurrentAction(card, SELECT_SELF) ||
               IsCardSelectableDuringCurrentAction(card, SELECT_ENEMY);
    });
    asks.OnCheckCanShowDetail.On([this](auto& card) {
        return !currentAction || currentAction->actionType != OPEN_DETAIL ||
               currentAction->Operation.Card.Index == card.BaseCardId();
    });
    asks.OnCheckCanEvolve.On(
        [this](auto& card) { return IsCardSelectableDuringCurrentAction(card, EVOLVE_OPEN_DIALOGUE); });
}

// ---- events that complete a step
void TutorialBattleMgr::SetupTutorialActionEvents() {
    events.player.OnTurnStartBeforeDraw.On(*GetBattle().BattlePlayer, [this](auto&, auto&) {
        SetupNextTurnActions();
        return Vfx();
    });
    // Builds a handler that passes an event on to the guidance if its step is current at that
    // moment. Picking up a card during an ATTACK step, for example, leaves the hints as they are.
    auto const whenCurrent = [this](ActionType type, void (TutorialGuidance::*what)()) {
        return [this, type, what] {
            if (currentAction && currentAction->actionType == type) (*guidance_.*what)();
        };
    };
    auto& view = PlayerView();
    view.OnStartMoveCard.Add(whenCurrent(PLAY, &TutorialGuidance::Start));
    view.OnCancelMoveCard.Add(whenCurrent(PLAY, &TutorialGuidance::Cancel));
    view.OnLockOn.Add(whenCurrent(ATTACK, &TutorialGuidance::Start));
    view.OnReleaseLockOn.Add(whenCurrent(ATTACK, &TutorialGuidance::Cancel));
    view.OnOpenDetailPanel.Add([this] { VfxMgr->RegisterSequentialVfx(ExecuteTutorialAction(OPEN_DETAIL)); });
    auto& touch = *TouchControl;
    touch.OnEvolveFocus.Add(whenCurrent(EVOLVE_DRAG, &TutorialGuidance::Start));
    touch.OnEvolveUnfocus.Add(whenCurrent(EVOLVE_DRAG, &TutorialGuidance::Cancel));
    // If the evolution asks for a target, EVOLVE is completed here, before the choice, so that a
    // SELECT step can be current when the player picks. Another call for EVOLVE does nothing once
    // the step has passed.
    touch.OnStartEvolveSkillTargetSelect.Add([this] { VfxMgr->RegisterSequentialVfx(ExecuteTutorialAction(EVOLVE)); });
    DetailMgr->OnOpenEvolutionConfirm.Add([this](quivel::DialogBase& dialog) { FollowPanelEvolution(dialog); });

    auto& operate = *OperateMgr;
    operate.OnPlayerAttack.On([this](auto&, auto&) { return ExecuteTutorialAction(ATTACK); });
    operate.OnPlayerSetCard.Add([this] { return ExecuteTutorialAction(PLAY); });
    operate.OnPlayerEvolve.Add(
        [this] { return ExecuteTutorialAction(IsActionTypeExecutable(EVOLVE_DRAG) ? EVOLVE_DRAG : EVOLVE); });
    operate.OnPlayerBattleCardSelect.Add([this] {
        Parallel both = ExecuteTutorialAction(SELECT_SELF);
        both.Add(ExecuteTutorialAction(SELECT_ENEMY));
        return Vfx(std::move(both));
    });
    operate.OnCancelSelect.On([this](auto&, bool isEvolve) { RepeatAfterCancel(isEvolve); });
    operate.OnTurnEnd.Add([this] { guidance_->HideTurnEndFinger(); });
    if (IsStoryTutorial())
        OnWin.Add([this] {
            auto* result = Scene.BattleResult ? Scene.BattleResult->GetComponent<BattleResultUIController>() : nullptr;
            if (result) result->OnResultFinish.Add([this] { LeaveAfterResult(); });
        });
}

// ---- steps
void TutorialBattleMgr::SetupNextTurnActions() {
    // Cleared before the check, so that a turn beyond the script has no step and CanEndTurnAtOnce
    // is true. With two scripted turns, the first call takes PlayerActions[0], the second
    // PlayerActions[1], and the third returns early with both pointers null.
    currentTurnActions = nullptr;
    currentAction = nullptr;
    if (turnsBegun_ >= script_.PlayerActions.size()) return;
    currentTurnActions = &script_.PlayerActions[turnsBegun_++];
    stepsBegun_ = 0;
    VfxMgr->RegisterSequentialVfx(GetNextTutorialAction());
    auto& button = PlayerView().TurnEndButtonUI();
    button.SetButtonForcedOff(true);
    button.DisableButton();
}
Vfx TutorialBattleMgr::GetNextTutorialAction() {
    bool const isLeft = currentTurnActions && stepsBegun_ < currentTurnActions->size();
    currentAction = isLeft ? &(*currentTurnActions)[stepsBegun_++] : nullptr;
    if (currentAction) return Begin(*currentAction);
    // The last turn can't be ended, because its steps lead to the victory. The third lesson goes on without steps, and
    // enables the button itself.
    if (turnsBegun_ < script_.PlayerActions.size() && !wasTutorialMissionFailed) {
        auto& player = PlayerView();
        player.TurnEndButtonUI().SetButtonForcedOff(false);
        player.TurnEndButtonUI().EnableButton();
        player.UpdateTurnEndPulseEffect();
    }
    return {};
}
Vfx TutorialBattleMgr::Begin(const TutorialAction& step) {
    guidance_->Begin(step);
    // A WAIT completes itself when its effect is played, so the step after it begins only when the
    // effects queued before have had their turn.
    if (step.actionType == WAIT)
        return InstantVfx::Create([this] { VfxMgr->RegisterSequentialVfx(ExecuteTutorialAction(WAIT)); });
    if (step.actionType == POPUP) return BeginPopup(step);
    if (step.actionType == OPEN_DETAIL) DetailMgr->Hide();
    return {};
}
Vfx TutorialBattleMgr::ExecuteTutorialAction(ActionType type) {
    if (!currentAction || currentAction->actionType != type) return {};
    // The reference points into the script, so it stays valid when currentAction moves on. The old
    // hints must be removed before GetNextTutorialAction begins the next step, or the new hints
    // would be wiped out with them.
    auto const& done = *currentAction;
    guidance_->Succeed();
    Succeed(done);
    if (type != WAIT) ReportSuccessfulActionToServer();
    return GetNextTutorialAction();
}
void TutorialBattleMgr::Succeed(const TutorialAction& step) {
    if (Has(step.Then, Then::TurnEndFinger)) guidance_->ShowTurnEndFinger();
    if (Has(step.Then, Then::ReportTurnEnds))
        OperateMgr->OnBeforePlayerTurnEnd.Add([this] { ReportSuccessfulActionToServer(); });
    if (Has(step.Then, Then::ShowSkip)) guidance_->ShowSkipButton(true);
    if (Has(step.Then, Then::ShowMenu)) ShowMenuButton();
    if (Has(step.Then, Then::Final)) {
        guidance_->ShowSkipButton(false);
        guidance_->CloseCurrentDialog();
    }
    if (step.actionType == OPEN_DETAIL) {
        // The lock lasts over several steps, from OPEN_DETAIL to EVOLVE. StopTutorial and
        // DisposeBattleGameObj release it too if the lesson ends in between.
        panelEvolution_ = std::make_unique<TouchLock>(*this);
        DetailMgr->forceEvolutionConfirm = true;
    }
    if (step.actionType == EVOLVE) {
        panelEvolution_.reset();
        DetailMgr->forceEvolutionConfirm = false;
    }
    if (step.actionType == POPUP) SucceedPopup(step);
}
void TutorialBattleMgr::RepeatAfterCancel(bool isEvolve) {
    bool const isChoice =
        currentAction && (currentAction->actionType == SELECT_SELF || currentAction->actionType == SELECT_ENEMY);
    // An evolution by the panel has two more steps. In no lesson does a choice follow EVOLVE_DRAG, which has one.
    std::size_t const back = isEvolve ? 4 : 2;
    // stepsBegun_ is one past the current step. For PLAY, SELECT_ENEMY it is 2 during the choice,
    // and 2 - 2 = 0 begins PLAY again. For OPEN_DETAIL, EVOLVE_OPEN_DIALOGUE, EVOLVE, SELECT_ENEMY
    // it is 4, and 4 - 4 = 0 returns to OPEN_DETAIL. The last test keeps the unsigned subtraction
    // from wrapping around.
    if (!isChoice || wasTutorialMissionFailed || stepsBegun_ < back) return;
    guidance_->Succeed(false);
    stepsBegun_ -= back;
    VfxMgr->RegisterSequentialVfx(GetNextTutorialAction());
}
// The dialog can only be confirmed, because the lesson couldn't continue otherwise.
void TutorialBattleMgr::FollowPanelEvolution(quivel::DialogBase& dialog) {
    if (!IsActionTypeExecutable(EVOLVE_OPEN_DIALOGUE)) return;
    dialog.SetDialogNoClose();
    dialog.Button2Grey(true);
    dialog.IsPossibleToCloseByAndroidBackKey = false;
    // This must be set before the call below, because a following EVOLVE step points its finger at
    // this button as soon as it begins.
    guidance_->evolveButton = dialog.Btn1GameObject();
    VfxMgr->RegisterSequentialVfx(ExecuteTutorialAction(EVOLVE_OPEN_DIALOGUE));
}
void TutorialBattleMgr::ReportSuccessfulActionToServer() {
    auto& story = quivel::Data::SelectedStoryInfo;
    // Story lessons, replays and battles without a selected story return before
    // currentActionNumber is raised, so the reported numbers run 1, 2, 3 without gaps. A step that
    // is repeated after a cancelled choice gets a new number.
    if (IsStoryTutorial() || !story || story->IsTutorialReplay()) return;
    quivel::UiHost::Get().Run(quivel::NetworkManager::Connect(
        quivel::TutorialUpdateActionTask(script_.TutorialNumber, currentActionNumber++)));
}

// ---- dialogs
Vfx TutorialBattleMgr::BeginPopup(const TutorialAction& step) {
    constexpr float delay = 0.5f;
    switch (step.Popup) {
        case Popup::TurnOpening:
            // The popup is tied to OnAfterPlayerTurnStart instead of the effects of this step, and
            // the step stays current until the dialog is closed.
            LocalPlayer.OnAfterPlayerTurnStart.Add([this] { return CreateTutorialPopupVfx(delay); });
            return {};
        case Popup::Immediate:
            return CreateTutorialPopupVfx(0);
        case Popup::AfterWin:
            return {};  // shown by LeaveAfterResult
        default:
            return CreateTutorialPopupVfx(delay);
    }
}
Vfx TutorialBattleMgr::CreateTutorialPopupVfx(float seconds, std::function<void()> onClose) {
    Sequence all = WaitVfx::Create(seconds);
    // The flag is tested when the delay is over, since the player may skip or retire meanwhile,
    // and then onClose isn't called either. The sequence ends when the dialog opens, not when it
    // closes, so a caller that must wait for the reading needs onClose.
    all.Add(InstantVfx::Create([this, onClose = std::move(onClose)] {
        if (!wasTutorialMissionFailed) guidance_->CreateTutorialDialog(onClose);
    }));
    return all;
}
void TutorialBattleMgr::DisplayTutorialPopup(float seconds, std::function<void()> onClose) {
    VfxMgr->RegisterSequentialVfx(CreateTutorialPopupVfx(seconds, std::move(onClose)));
}
void TutorialBattleMgr::ShowMenuButton() {
    if (Scene.MenuButtonObject && !GetBattle().IsBattleEnd()) Scene.MenuButtonObject->SetActive(true);
}

// ---- end of the lesson
void TutorialBattleMgr::StopTutorial() {
    // Set before the hints are stopped, because closing the dialog there can complete a POPUP step
    // and begin the next one. With the flag set, that opens no new dialog and doesn't enable the
    // turn end button.
    wasTutorialMissionFailed = true;
    panelEvolution_.reset();
    guidance_->Stop();
}
bool TutorialBattleMgr::AskToLeave() {
    if (IsStoryTutorial() || wasTutorialMissionFailed || GetBattle().IsBattleEnd()) return false;
    guidance_->AskToSkip();
    return true;
}
void TutorialBattleMgr::SkipTutorial() {
    if (GetBattle().IsBattleEnd()) return;
    IsUseTutorialSkip = true;
    StopTutorial();
    GetBattle().BattleEnemy->Class().FlagCardAsDestroyedBySkill();
    InitiateGameEndSequence(GetBattle(), true);
}
void TutorialBattleMgr::LeaveAfterResult() {
    // The weak pointer is tested first, because a dialog can outlive the battle, and then even
    // IsDisposed would read a destroyed object.
    auto const leave = [this, isThere = std::weak_ptr(alive_)] {
        if (isThere.expired() || IsDisposed() || !Loader || !Loader->BattleControl) return;
        LeaveLesson(*Loader->BattleControl, true);
    };
    // A popup left as the current step is shown now and leads home when it is closed. Otherwise
    // the player leaves at once.
    bool const isExplained =
        currentAction && (currentAction->Popup == Popup::AfterWin || currentAction->Popup == Popup::Rewards);
    if (isExplained)
        guidance_->CreateTutorialDialog(leave);
    else
        leave();
}
}  // namespace battle
