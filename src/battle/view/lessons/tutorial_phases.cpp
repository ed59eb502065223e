// The phases of lessons. The first hands exist when loading ends, and most lessons have no mulligan.
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/lessons/tutorial_battle_mgr.h"
#include "battle/view/manager/phases.h"
#include "battle/view/opening/opening_vfx.h"
#include "battle/view/sides/battle_player_view.h"

namespace battle {
namespace {
// Fits the loading, opening and main entries of the rows below. Each call makes a new phase for
// the given battle.
template <class Phase>
PhaseRef MakeLessonPhase(ShownBattle& battle) {
    return std::make_shared<Phase>(battle);
}
// The cast is unchecked, so the phases that use it may only run in a battle that is a
// TutorialBattleMgr.
TutorialBattleMgr& LessonOn(ShownBattle& battle) { return static_cast<TutorialBattleMgr&>(battle); }

class TutorialLoadingPhase : public LoadingPhase {
public:
    using LoadingPhase::LoadingPhase;
    // The cards are created during this call, the player's hand before the enemy's. The returned
    // sequence only shows them, and it does so before the base class's own teardown effects.
    Vfx Teardown() override {
        auto& battle = _battleMgr.GetBattle();
        auto const& lesson = LessonOn(_battleMgr).Script();
        for (int const id : lesson.PlayerHand) CreateInitialHandCard(*battle.BattlePlayer, id);
        for (int const id : lesson.EnemyHand) CreateInitialHandCard(*battle.BattleEnemy, id);
        Sequence all;
        // With two empty hands there is nothing to show, so only the base teardown is returned.
        // One card in either hand is enough to add the step.
        if (!lesson.PlayerHand.empty() || !lesson.EnemyHand.empty()) all.Add(_battleMgr.RecoveryInPlayAndHandCards());
        all.Add(LoadingPhase::Teardown());
        return all;
    }
};

class StandardTutorialOpeningPhase : public OpeningPhase {
public:
    using OpeningPhase::OpeningPhase;
    std::string_view Name() const override { return "StandardTutorialOpeningPhase"; }
    // Plays the opening first and the ready effect after it. Subclasses replace only the first
    // part, through Opening().
    Vfx Setup() override {
        Sequence all = Opening();
        all.Add(PlayerAndEnemyReadyVfx(_battleMgr));
        return all;
    }
    VfxWith<PhaseRef> Update(float) override {
        return {_battleMgr.StartBattle(), nullptr};  // enters the main phase
    }

protected:
    virtual Vfx Opening() { return DefaultOpeningVfx(_battleMgr); }
};
class MidBattleTutorialOpeningPhase : public StandardTutorialOpeningPhase {
public:
    using StandardTutorialOpeningPhase::StandardTutorialOpeningPhase;

protected:
    Vfx Opening() override { return MidBattleOpeningVfx(_battleMgr); }
};
class WithMulliganTutorialOpening : public OpeningPhase {  // the mulligan is part of the first scripted turn
public:
    using OpeningPhase::OpeningPhase;
    Vfx Teardown() override {
        // The turn's actions are set up before the base class builds its teardown, so whatever
        // follows the opening already finds them.
        LessonOn(_battleMgr).SetupNextTurnActions();
        return OpeningPhase::Teardown();
    }
};
class TutorialMainPhase : public MainPhase {  // the script decides when the menu can be used
public:
    using MainPhase::MainPhase;

protected:
    bool HasMenu() const override { return false; }
    // Deliberately empty: it keeps the base class's reset from running in a lesson.
    void ResetInput() override {}
};
// The result entry also needs the winner, so MakeLessonPhase can't fill it.
std::shared_ptr<IResultPhase> MakeLessonResult(ShownBattle& battle, bool winnerIsPlayer) {
    return std::make_shared<ResultPhase>(battle, winnerIsPlayer);
}
}  // namespace

// The three rows differ only in their name and their opening phase. A change to the loading, main
// or result phase therefore affects all of them.
const PhaseRow StandardTutorialPhases{
    "StandardTutorial", MakeLessonPhase<TutorialLoadingPhase>, MakeLessonPhase<StandardTutorialOpeningPhase>,
    MakeMulliganPhase,  MakeLessonPhase<TutorialMainPhase>,    MakeLessonResult};
const PhaseRow MidBattleTutorialPhases{
    "MidBattleTutorial", MakeLessonPhase<TutorialLoadingPhase>, MakeLessonPhase<MidBattleTutorialOpeningPhase>,
    MakeMulliganPhase,   MakeLessonPhase<TutorialMainPhase>,    MakeLessonResult};
const PhaseRow WithMulliganTutorialPhases{
    "WithMulliganTutorial", MakeLessonPhase<TutorialLoadingPhase>, MakeLessonPhase<WithMulliganTutorialOpening>,
    MakeMulliganPhase,      MakeLessonPhase<TutorialMainPhase>,    MakeLessonResult};
}  // namespace battle
