// Chapters of the story. Its lessons are kinds of their own (view/lessons/tutorial_result.cpp).
#include "battle/view/manager/battle_kinds.h"
#include "battle/view/manager/single_battle_mgr.h"
#include "battle/view/result/reporters.h"
#include "battle/view/result/ways_on.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/sound/sound_mgr.h"
#include "net/requests/story/story_tasks.h"

namespace battle {
using quivel::SeType, quivel::ViewScene;

namespace {
struct StoryReporter final : RequestReporter {
    void Report(bool) override {
        auto const& data = quivel::GameMgr::GetIns()->GetDataMgr();
        auto const& battle = *ShownBattle::GetIns();
        auto const& side = *battle.GetBattle().BattlePlayer;
        auto& story = *quivel::Data::SelectedStoryInfo;
        bool const isWon = battle.isStorySuccessful;
        if (isWon) story.Part = quivel::ScenarioPart::SecondHalf;
        isUnknown_ = !story.SectionData;
        if (isUnknown_) return;
        int const clan = battle.Leader(true).ClassId();
        auto task = StoryFinishTask(story, {.is_finish = isWon,
                                            .evolve_count = side.CumulativeEvolutionCount,
                                            .total_turn = side.Turn,
                                            .deck_no = data.IsSelectEmptyDeck() ? clan + 90 : data.GetSelectDeckId(),
                                            .use_build_deck = quivel::Data::StoryInfo->IsPreBuildDeck,
                                            .deck_format = data.GetSelectDeckFormat(),
                                            .class_id = clan,
                                            .account = AccountOfBattle()});
        story.IsFailure = !isWon;
        quivel::Data::StoryFinish.Reset();
        isUnknown_ = !task;
        if (task) Send(std::move(task));
    }
    bool IsEnd() const override { return isUnknown_ || RequestReporter::IsEnd(); }
    const quivel::BattleFinishDetail* Data() const override {
        return isUnknown_ ? &quivel::BattleFinishDetail::Nothing() : RecordIn<quivel::Data::StoryFinish>();
    }

private:
    bool isUnknown_ = false;  // the server knows no such story
};

// After a victory the story goes on; after a defeat there is the choice of chapters.
struct StoryWaysOn final : RowOfButtons {
    explicit StoryWaysOn(BattleResultUIController& result) : RowOfButtons(result, Back()) {}
    static ViewScene Back() {
        auto const& story = *quivel::Data::SelectedStoryInfo;
        return story.SectionData ? story.ChapterSelectionView() : ViewScene::MyPage;
    }
    void Setup(bool isWin) override {
        if (!isWin) return result_.SetButton(result_.HomeBtnObj, "Story_0002", [this] { MoveHome(); });
        result_.SetButton(result_.RetryBtnObj, "Story_0004", [this] {
            if (!result_.Leave()) return;
            ShownBattle::Sound().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
            EndBattle(ViewScene::Scenario2);
        });
    }
    bool AndroidBackKeyEvent() override { return false; }
};
}  // namespace

const BattleKind StoryKind{.Make = MakeSingleBattle,
                           .Result = {.reporter = MakeReporter<StoryReporter>,
                                      .selector = MakeWaysOn<StoryWaysOn>,
                                      .sequence = {.areRewardsLast = true, .steps = LotteryAndPassSteps}},
                           .Deck = BattleKind::Keeps::Choice};
}  // namespace battle
