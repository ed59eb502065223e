// Chapters of the story. Lessons are separate kinds of battle (view/lessons/tutorial_result.cpp).
#include "battle/model/side/battle_player_base.h"
#include "battle/view/manager/battle_kinds.h"
#include "battle/view/manager/single_battle_mgr.h"
#include "battle/view/result/reporters.h"
#include "battle/view/result/ways_on.h"
#include "framework/util/player_prefs_wrapper.h"
#include "framework/util/system_text.h"
#include "game/decks/deck_data.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_host.h"
#include "net/requests/story/story_tasks.h"

namespace battle {
using quivel::BattleFinishDetail, quivel::SeType, quivel::UiHost, quivel::ViewScene;
using Prefs = quivel::PlayerPrefsWrapper;

namespace {
quivel::SelectedStoryInfo& Story() { return *quivel::Data::SelectedStoryInfo; }
// False if an interrupted battle belongs to a chapter that no longer exists. It doesn't count then, and leads back to
// the remaining chapters.
bool IsKnown() { return Story().SectionData && Story().ChapterData; }
int StoryId() { return Story().ChapterData ? Story().ChapterData->StoryId : 0; }

struct StoryReporter final : RequestReporter {
    void Report(bool) override {
        auto const& data = quivel::GameMgr::GetIns()->GetDataMgr();
        auto const& battle = *ShownBattle::GetIns();
        auto const& side = *battle.GetBattle().BattlePlayer;
        isWon_ = battle.isStorySuccessful;
        if (isWon_) Story().Part = quivel::ScenarioPart::SecondHalf;
        Story().IsFailure = !isWon_;
        isUnknown_ = !IsKnown();
        if (isUnknown_) return;
        int const clan = battle.Leader(true).ClassId();
        int const defaultDeck = clan + quivel::DeckData::DEFAULT_DECK_ID_OFFSET;
        auto task =
            StoryFinishTask(Story(), {.is_finish = isWon_,
                                      .evolve_count = side.CumulativeEvolutionCount,
                                      .total_turn = side.Turn,
                                      .deck_no = data.IsSelectEmptyDeck() ? defaultDeck : data.GetSelectDeckId(),
                                      .use_build_deck = quivel::Data::StoryInfo->IsPreBuildDeck,
                                      .deck_format = data.GetSelectDeckFormat(),
                                      .class_id = clan,
                                      .account = AccountOfBattle()});
        quivel::Data::StoryFinish.Reset();
        isUnknown_ = !task;
        if (task) Send(std::move(task));
    }
    bool IsEnd() const override { return isUnknown_ || RequestReporter::IsEnd(); }
    // The chapter's own rewards are shown with the others.
    const BattleFinishDetail* Data() const override {
        if (isUnknown_) return &BattleFinishDetail::Nothing();
        if (!quivel::Data::StoryFinish) return nullptr;
        auto const& chapter = Story().ChapterData;
        if (!isWon_ || !chapter->IsFirstClearedBy(Story().SubChapterId)) return &*quivel::Data::StoryFinish;
        if (!withChapter_) {
            withChapter_ = *quivel::Data::StoryFinish;
            auto& rewards = withChapter_->AchievedInfo.rewards;
            auto place = rewards.begin();
            for (auto const& reward : chapter->Rewards)
                place = 1 + rewards.emplace(place, reward.RewardType, reward.RewardUserGoodsId, reward.RewardNumber);
        }
        return &*withChapter_;
    }

private:
    bool isWon_ = false, isUnknown_ = false;  // isUnknown_: the server doesn't know this story
    mutable std::optional<BattleFinishDetail> withChapter_;
};

// After a victory the story continues. After a defeat the player can go back to the chapters or try again. After two
// defeats in a row the player is offered a deck.
struct StoryWaysOn final : RowOfButtons {
    explicit StoryWaysOn(BattleResultUIController& result) : RowOfButtons(result, Back()) {}
    static ViewScene Back() { return Story().SectionData ? Story().ChapterSelectionView() : ViewScene::MyPage; }
    void Setup(bool isWin) override {
        auto& decks = *quivel::Data::StoryInfo;
        if (decks.IsTrialDeck) decks.HasUsedTrialDeck = true;
        if (isWin) return SetupAfterVictory();
        decks.IsPreBuildDeck = false;
        constexpr int lossesForHelp = 2;
        auto const& chapter = Story().ChapterData;
        isHelpDue_ = chapter && !Story().IsFixedDeck() && !chapter->IsCleared() && !decks.HasUsedTrialDeck &&
                     Prefs::GetStoryBattleLoseCount(StoryId()) + 1 >= lossesForHelp;
        if (!isHelpDue_) SetupAfterDefeat();
    }
    void Show() override {
        if (!isHelpDue_) return RowOfButtons::Show();
        result_.StartRoutine(OfferSoon(result_, this));
    }
    bool AndroidBackKeyEvent() override { return false; }

private:
    void SetupAfterVictory() {
        if (!IsKnown()) return SetupAfterDefeat();
        ShowMissions();
        result_.SetButton(result_.RetryBtnObj, "Story_0004", [this] {
            if (!result_.Leave()) return;
            ShownBattle::Sound().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
            EndBattle(ViewScene::Scenario2);
        });
    }
    void SetupAfterDefeat() {
        ShowMissions();
        result_.SetButton(result_.HomeBtnObj, "Story_0002", [this] { MoveHome(); });
        if (IsKnown() && ResultActions::Get().storyAgain)
            result_.SetButton(result_.RetryBtnObj, "Battle_0204", [this] { Ask(ResultActions::Get().storyAgain); });
    }

    // ---- the offer of a deck after repeated defeats
    static engine::Routine OfferSoon(engine::Ref<BattleResultUIController> result, StoryWaysOn* self) {
        co_await engine::Seconds(0.5f);
        auto const areRewardsSeen = engine::Until([result] { return !result || result->IsFinished; });
        co_await areRewardsSeen;
        if (result) self->Offer();  // self exists as long as the result does
    }
    void Offer() {
        auto const text = [](std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); };
        auto const decline = [this, result = engine::Ref(result_)] {
            if (result) Decline();
        };
        auto* const dialog = UiHost::Get().OpenDialog({.title = text("Story_0053"),
                                                       .text = text("Story_0054"),
                                                       .isWrapText = true,
                                                       .layout = quivel::DialogButtonLayout::BlueBtn_CancelBtn,
                                                       .button1 = text("Story_0055"),
                                                       .onPushButton1 =
                                                           [this, result = engine::Ref(result_)] {
                                                               if (result) Lend();
                                                           },
                                                       .onPushButton2 = decline,
                                                       .onCloseWithoutSelect = decline});
        if (!dialog) Decline();
    }
    void Lend() {
        auto const& lend = ResultActions::Get().storyAgainWithTrialDeck;
        if (!lend) return Decline();
        Ask([this, lend](ResultActions::Leave leave, std::function<void()> done) {
            lend(std::move(leave), [this, result = engine::Ref(result_), done = std::move(done)] {
                done();
                if (result) Offer();  // the player has looked at the decks without taking one
            });
        });
    }
    void Decline() {
        if (!std::exchange(isHelpDue_, false)) return;
        Prefs::SetStoryBattleLoseCount(StoryId(), 0);
        SetupAfterDefeat();
        RowOfButtons::Show();
    }
    bool isHelpDue_ = false;
};
}  // namespace

const BattleKind StoryKind{.Make = MakeSingleBattle,
                           .Result = {.reporter = MakeReporter<StoryReporter>,
                                      .selector = MakeWaysOn<StoryWaysOn>,
                                      .sequence = {.areRewardsLast = true, .steps = StorySteps}},
                           .Deck = BattleKind::Keeps::Choice};
}  // namespace battle
