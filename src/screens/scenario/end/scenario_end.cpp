/*
 * Runs everything that follows a scene as one coroutine. EndScenario freezes the outcome and the
 * selected story in an Ending, and End leads it through the report, the rewards, the clean-up in
 * Remember and the next screen in GoOn. If the report fails, rewards and clean-up are skipped and
 * the player returns to the chapter selection. Tutorial stories leave this path early and go to
 * EndLesson.
 */
#include "screens/scenario/end/scenario_end.h"

#include "game/dialog/dialog_base.h"
#include "game/game_mgr.h"
#include "game/panels/lottery_apply.h"
#include "game/panels/reward_base.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/home/rewards_to_show.h"
#include "net/requests/story/story_tasks.h"
#include "screens/scenario/end/lesson_end.h"
#include "screens/shared/texts.h"
#include "screens/story/start/chapter_selection_utility.h"

namespace quivel {
namespace {
// Shared as a pointer to const: each coroutine holds its own pointer, so the data outlives every
// wait and can't change between the steps.
struct Ending {
    ScenarioEndInfo info;
    ScenarioScreenEnd screen;
    SelectedStoryInfo story;  // a copy, because the player may select another story in the meantime

    // False if the report of the chapter's battle includes the chapter.
    bool IsToReport() const {
        if (story.IsDoBattle() && story.IsSecondHalf()) return false;
        // A successful first half before a battle isn't reported, since the chapter isn't
        // finished. A failure there is reported. So are a chapter without a battle and the second
        // half after a skipped battle.
        return info.IsFailed || !story.ExistsBattle() || (story.IsSkipBattle() && story.IsSecondHalf());
    }
    // No part of the chapter is left to play.
    bool IsOver() const { return story.IsSecondHalf() || !story.ExistsBattle(); }
};
using EndingPtr = std::shared_ptr<const Ending>;

// GivenUp covers both a request that failed and one that couldn't be built. End treats them alike.
enum class Told { Waiting, Done, GivenUp };
engine::Routine Report(EndingPtr ending, std::shared_ptr<Told> told) {
    auto const& story = ending->story;
    auto task = story.IsAllSubChapters()
                    ? StoryAllFinishTask(story, ending->info.IsSucceeded())
                    : StoryFinishTaskNoBattle(story, ending->info.IsSucceeded(), ending->info.ChosenUnlockChapterId);
    if (!task) {
        *told = Told::GivenUp;
        co_return;
    }
    // The callbacks hold told by value, so it exists for as long as either of them may still write
    // to it. The coroutine only polls it, and End reads the final value.
    AskServer(
        std::move(task), [told] { *told = Told::Done; }, [told] { *told = Told::GivenUp; });
    auto const isKnown = engine::Until([told] { return *told != Told::Waiting; });
    co_await isKnown;
}

// Returns the rewards for the chapter, which are given only once, and those for completed missions.
std::vector<RewardBase::Reward> RewardsOf(const Ending& ending) {
    std::vector<RewardBase::Reward> all;
    // The result of a battle shows its rewards itself, unless that screen was skipped.
    bool const isSkipped = Data::StoryInfo->IsResultSkipped && ending.story.IsSecondHalf();
    // With a battle, rewards are listed only in the second half and only if the result screen was
    // skipped. Without a battle, success is enough.
    if (ending.info.IsFailed || (ending.story.ExistsBattle() && !isSkipped)) return all;
    // The chapter's rewards depend on this first clear, while the mission rewards below are added
    // on repeats too.
    if (ending.story.ChapterData->IsFirstClearedBy(ending.story.SubChapterId))
        for (auto const& reward : ending.story.ChapterData->Rewards)
            all.push_back({UserGoods::Type(reward.RewardType), reward.RewardUserGoodsId, reward.RewardNumber});
    if (Data::StoryFinish)
        for (auto const& reward : RewardsToShow(Data::StoryFinish->AchievedInfo.rewards)) all.push_back(reward);
    return all;
}
engine::Routine ShowRewards(EndingPtr ending) {
    auto const rewards = RewardsOf(*ending);
    if (rewards.empty()) co_return;
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
    auto* const dialog = RewardBase::CreateDialog(Text("Story_0029"), rewards);
    if (!dialog) co_return;
    // The reference turns false when the dialog is destroyed, which ends the wait. It is captured
    // in place of the raw pointer, which would not show that.
    auto const isClosed = engine::Until([open = engine::Ref(*dialog)] { return !open; });
    co_await isClosed;
}

// Writes the outcome to the current global selection, not to the copy in Ending, so that later
// screens can read it. The selection may have been cleared in the meantime.
void Remember(const Ending& ending) {
    if (!Data::SelectedStoryInfo) return;
    auto& story = *Data::SelectedStoryInfo;
    story.ChosenUnlockChapterId = ending.info.ChosenUnlockChapterId;
    story.IsFailure = ending.info.IsFailed;
    story.IsRetire = ending.info.IsRetired;
    story.IsGoBadEnd = ending.info.IsGoBadEnd;
    // After a successful first half, the prepared battle must survive, because GoOn takes it with
    // TakeNext. Only a failure or the end of the second half resets it, so its special settings
    // don't leak into a later battle.
    if (!ending.info.IsFailed && !ending.story.IsSecondHalf()) return;
    auto& next = GameMgr::GetIns()->GetDataMgr().Next;
    next.Special.reset();
    next.SkipsResult = false;
    next.BgmId = "NONE";
    next.Player.EmotionId = next.Enemy.EmotionId = "";
    if (ending.info.IsFailed && !Data::StoryInfo->IsStoryBattleDone) Data::StoryInfo->IsPreBuildDeck = false;
}

// The order of the checks matters. Failure comes first, then a finished chapter, so everything
// below is a successful first half with a battle in the chapter. That leads to a lesson, to the
// battle, or straight to the second half if no battle is fought.
void GoOn(const Ending& ending) {
    auto& ui = UiHost::Get();
    auto const& story = ending.story;
    ui.PlaySe(ending.info.SceneChangeSeType);
    if (ending.info.IsFailed) return ui.ChangeViewScene(story.ChapterSelectionView());
    if (ending.IsOver()) {
        // A chapter counts as the last one if it has a clear text or if no chapter follows. Either
        // is enough to leave through GoBack.
        bool const isLast =
            !story.ChapterData->LastChapterClearTextId.empty() || !story.ChapterData->IsExistNextChapter();
        return isLast ? StoryChapterSelectionUtility::GoBack(story) : ui.ChangeViewScene(story.ChapterSelectionView());
    }
    if (story.IsDoBattle() && story.IsClassTutorial()) return StoryChapterSelectionUtility::BeginLesson(story);
    if (story.IsDoBattle()) {
        ChangeViewSceneParam how;
        how.IsShow_CardIntroduction = true;
        return StartBattle(GameMgr::GetIns()->GetDataMgr().TakeNext(), std::move(how));
    }
    // The part is changed in the global selection before the screen plays again, because the next
    // EndScenario copies it from there. Otherwise the second half would end as a first half again.
    Data::SelectedStoryInfo->Part = ScenarioPart::SecondHalf;
    if (ending.screen.PlayAgain) ending.screen.PlayAgain();
}

engine::Routine End(EndingPtr ending) {
    // Voices stop at once, but the other sounds go on through the report and the dialogs, until
    // the player moves on.
    if (ending->screen.StopVoices) ending->screen.StopVoices();
    if (ending->story.IsTutorialCategory()) {
        co_await EndLesson(ending->info, ending->screen, ending->story);
        co_return;
    }
    // Nothing to report counts as success, so such an ending still reaches Remember and GoOn.
    bool isKnown = true;
    if (ending->IsToReport()) {
        auto const told = std::make_shared<Told>(Told::Waiting);
        co_await Report(ending, told);
        isKnown = *told == Told::Done;
    }
    if (isKnown) {
        co_await ShowRewards(ending);
        if (ending->IsToReport() && Data::StoryFinish)  // if there was a battle, its result screen shows this
            co_await ShowCpAppliedDialog(Data::StoryFinish->AchievedInfo.lottery, true);
        Remember(*ending);
    }
    if (ending->screen.StopSounds) ending->screen.StopSounds();
    if (isKnown)
        GoOn(*ending);
    else
        UiHost::Get().ChangeViewScene(ending->story.ChapterSelectionView());  // the player can read it again
}
}  // namespace

// The story is copied here, before the coroutine starts. Without a selected story and its chapter
// data there is nothing to report or continue, so the player goes to the home page.
void EndScenario(ScenarioEndInfo info, ScenarioScreenEnd screen) {
    if (!Data::SelectedStoryInfo || !Data::SelectedStoryInfo->ChapterData)
        return UiHost::Get().ChangeViewScene(ViewScene::MyPage);
    UiHost::Get().Run(
        End(std::make_shared<const Ending>(Ending{std::move(info), std::move(screen), *Data::SelectedStoryInfo})));
}
}  // namespace quivel
