/*
 * Decides how a lesson reports its result and how the player leaves it, through two battle kinds
 * that share one maker. For the first lessons, a reporter sends the next progress step to the
 * server and holds back its end flag until the request calls back. Leaving then goes either to the
 * lesson itself or, after a delay, to LeaveLesson. Class lessons use the reporter and steps of the
 * story instead. The functions look up the running lesson whenever they need it, so each has to
 * cope with finding none.
 */
#include "battle/view/lessons/tutorial_result.h"

#include "battle/view/lessons/tutorial_battle_mgr.h"
#include "battle/view/manager/battle_kinds.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/table/battle_control.h"
#include "battle/view/table/s_battle_load.h"
#include "framework/device/adjust_manager.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/home/home_tasks.h"
#include "net/requests/story/selected_story.h"

namespace battle {
using quivel::UserTutorial;
// Gives null when no battle exists or when the current one isn't a lesson.
static TutorialBattleMgr* LessonThatEnds() { return dynamic_cast<TutorialBattleMgr*>(ShownBattle::GetIns()); }
static bool IsFirstRun() { return quivel::Data::SelectedStoryInfo && quivel::Data::SelectedStoryInfo->IsTutorial(); }

namespace {
// Only the first victory in a lesson counts. The server stores the player's progress.
struct TutorialResultReporter final : IBattleResultReporter {
    void Report(bool isWin) override {
        auto const* lesson = LessonThatEnds();
        // Each of these early exits leaves the end flag true, so the reporter counts as finished
        // at once and no request is sent.
        if (!isWin || !lesson || lesson->IsStoryTutorial() || !IsFirstRun() || !quivel::Data::Load) return;
        *isEnd_ = false;
        int const next = NextStep(quivel::Data::Load->data->userTutorial.tutorial_step);
        if (next == UserTutorial::TUTORIAL_STEP_RECEIVE_GIFT) {
            using Prefs = quivel::PlayerPrefsWrapper;
            // The flag and the event are set before the request goes out and don't depend on its
            // answer.
            Prefs::SetValue(Prefs::FIRST_TIPS_AFTER_ROTATION_USER_FLAG, 1);
            quivel::AdjustManager::TutorialCompleteEvent();
        }
        // Passed for both callbacks, so either outcome ends the wait. It copies the shared
        // pointer, so a late answer still has a valid flag to write to after the reporter is
        // deleted.
        auto const end = [isEnd = isEnd_] { *isEnd = true; };
        quivel::AskServer(quivel::TutorialUpdateTask(next, lesson->IsUseTutorialSkip), end, end);
    }
    bool IsEnd() const override { return *isEnd_; }
    const quivel::BattleFinishDetail* Data() const override { return &quivel::BattleFinishDetail::Nothing(); }

private:
    // Moves one step along the chain: STEP0 gives STEP1, and STEP2 gives RECEIVE_GIFT. Any step
    // outside the chain, RECEIVE_GIFT included, gives PRE_TUTORIAL_STEP.
    static int NextStep(int step) {
        switch (step) {
            case UserTutorial::TUTORIAL_STEP0:
                return UserTutorial::TUTORIAL_STEP1;
            case UserTutorial::TUTORIAL_STEP1:
                return UserTutorial::TUTORIAL_STEP2;
            case UserTutorial::TUTORIAL_STEP2:
                return UserTutorial::TUTORIAL_STEP_RECEIVE_GIFT;
            default:
                return UserTutorial::PRE_TUTORIAL_STEP;
        }
    }
    // Starts as true, because a reporter that sends nothing must not keep anyone waiting.
    std::shared_ptr<bool> isEnd_ = std::make_shared<bool>(true);
};
std::unique_ptr<IBattleResultReporter> MakeTutorialReporter() { return std::make_unique<TutorialResultReporter>(); }
// Reads StoryKind when it is called, not while the constants below are initialized, so the order
// in which files initialize their globals doesn't matter.
std::unique_ptr<IBattleResultReporter> MakeStoryReporter() { return StoryKind.Result.reporter(); }

engine::Routine LeaveLater(float seconds, bool hasWon) {
    co_await engine::Seconds(seconds);
    // Looked up only after the wait, since the battle may have been disposed of or replaced
    // meanwhile. In that case nothing happens.
    auto* lesson = LessonThatEnds();
    if (lesson && !lesson->IsDisposed() && lesson->Loader && lesson->Loader->BattleControl)
        LeaveLesson(*lesson->Loader->BattleControl, hasWon);
}
}  // namespace

// A registered leaveLesson action takes over completely. Without one the battle ends on MyPage,
// whatever the result was.
void LeaveLesson(BattleControl& battle, bool hasWon) {
    if (auto const& leave = ResultActions::Get().leaveLesson) return leave(battle, hasWon);
    battle.BattleEnd(quivel::ViewScene::MyPage);
}

// The first lessons only show the title of the result. The last of them also has a dialog about its rewards.
static void LeaveFirstLessons(bool hasWon) {
    if (auto* lesson = LessonThatEnds(); lesson && hasWon && IsFirstRun() && lesson->Script().IsFree())
        return lesson->LeaveAfterResult();
    // Reached after a defeat, in a repeated lesson or when the script isn't free. A first run
    // waits 2 seconds, other runs 0.
    quivel::UiHost::Get().Run(LeaveLater(IsFirstRun() ? 2 : 0, hasWon));
}
const BattleKind FirstLessonsKind{.Make = MakeTutorialBattleMgr,
                                  .Result = {.reporter = MakeTutorialReporter,
                                             .selector = nullptr,
                                             .sequence = {.isShort = true, .leave = LeaveFirstLessons}},
                                  .Deck = BattleKind::Keeps::Choice};
// Class lessons are chapters of the story. After a victory they show the whole result and a last explanation.
const BattleKind ClassLessonsKind{.Make = MakeTutorialBattleMgr,
                                  .Result = {.reporter = MakeStoryReporter,
                                             .selector = nullptr,
                                             .sequence = {.areRewardsLast = true, .steps = StorySteps}},
                                  .Defeat = &StoryKind.Result,
                                  .Deck = BattleKind::Keeps::Choice};
}  // namespace battle
