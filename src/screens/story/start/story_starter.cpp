// Starts the chapter: sets its leader, deck and opponent, tells the server, and opens the scene.
#include "battle/lessons/lesson.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_host.h"
#include "masterdata/class_character.h"
#include "net/ask_server.h"
#include "net/requests/account/load_detail.h"
#include "net/requests/story/story_tasks.h"
#include "screens/story/start/chapter_selection_utility.h"
#include "screens/story/start/processing.h"

namespace quivel::SelectionProcessing {
// Looks for the leader in order of precedence: chosen deck, section, then chapter. An empty result
// means that no leader could be determined.
static std::optional<int> CharaIdFor(const Parameter& run) {
    auto const& chapter = *run.ChapterData;
    auto const& story = *Data::SelectedStoryInfo;
    auto const of = [](const BattleSettingData* battle) {
        return battle ? std::optional(battle->PlayerCharaId) : std::nullopt;
    };
    if (run.DeckData) {
        // The deck's skin is tried first and its class second. A deck whose skin has no setting
        // but whose class does gets the PlayerCharaId of the class's setting, not the skin's own
        // leader.
        auto const* battle = chapter.FindBattleSettingDataByDeckSkinId(run.DeckData->GetSkinId(false));
        return of(battle ? battle : chapter.FindBattleSettingDataByDeckClassId(run.DeckData->GetDeckClassID()));
    }
    if (story.SectionCharaData) return story.SectionCharaId();
    // Without a deck or section leader, only a chapter whose battle is skipped can still supply
    // one.
    if (!chapter.ExistsBattle || !chapter.IsSkipBattle()) return std::nullopt;
    // The class doesn't identify one leader here, so only the choice made in the summary counts.
    if (chapter.IsDuplicateDeckClass())
        return run.CharaDataSelectedInSummaryDialog ? std::optional(run.CharaDataSelectedInSummaryDialog->chara_id)
                                                    : std::nullopt;
    auto const classes = chapter.AvailableDeckClassList();
    return classes.empty() ? std::nullopt : of(chapter.FindBattleSettingDataByDeckClassId(classes.front()));
}
// Stores null if there is no leader, and the run still continues. RegisterBattle handles that
// case.
void ChapterCharaDecider(const ParameterPtr& run, Next next) {
    auto const id = CharaIdFor(*run);
    run->ChapterCharaData = id ? DataMgr::GetCharaPrmByCharaId(*id) : nullptr;
    next();
}

// Data::SelectedStoryInfo must exist, as it is written unchecked. A voice setting that no step has
// decided is stored as false.
static void Register(const Parameter& run) {
    auto& story = *Data::SelectedStoryInfo;
    story.ChapterCharaData = run.ChapterCharaData;
    story.ChapterData = run.ChapterData;
    story.SubChapterId = run.SubChapterId;
    story.Part = ScenarioPart::FirstHalf;
    story.Option.IsPlayVoice = run.IsPlayVoice.value_or(false);
    story.TemporaryVoiceDownloadInfo = run.TemporaryVoiceDownloadInfo;
    story.SetOtherInfo(run.ReleasedChapterNum, run.ReplayChapterIndex, run.UnlockedSelections);
}
// Returns true for a chapter without a battle, since there is no opponent to set. Otherwise the
// opponent is looked up by the leader from ChapterCharaDecider, so a null leader leads to the
// error at the end.
static bool RegisterBattle(const Parameter& run) {
    if (run.DeckData) StoryChapterSelectionUtility::RegisterStoryBattleDeck(*run.DeckData);
    if (!run.ChapterData->IsDoBattle()) return true;
    auto const* battle = run.ChapterCharaData
                             ? run.ChapterData->FindBattleSettingDataByPlayerCharaId(run.ChapterCharaData->chara_id)
                             : nullptr;
    if (battle) return StoryChapterSelectionUtility::RegisterStoryBattleData(*battle);
    return DataMgr::TellUnknownOpponent(run.ChapterData->ChapterId);
}
// The chapter didn't start, so the chapter screen must not treat it as completed.
static void Forget() {
    // The selection may be gone by the time a delayed failure arrives here.
    if (Data::SelectedStoryInfo) Data::SelectedStoryInfo->ClearInfoForChapterSelectionScene();
}
void StoryStarter(const ParameterPtr& run, Next next) {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
    // Has to come first: the request to the server below is built from the selection stored here.
    Register(*run);
    // The opponent's deck depends on the AI data, so the battle is registered only after loading.
    // Each failure from here on ends in Forget, and `next` isn't called.
    StoryChapterSelectionUtility::LoadAiMaster({run->ChapterData}, [run, next = std::move(next)] {
        if (!RegisterBattle(*run)) return Forget();
        auto task = StoryStartTask(*Data::SelectedStoryInfo);
        if (!task) return Forget();
        AskServer(
            std::move(task),
            [next] {
                bool const isFirst = Data::SelectedStoryInfo->IsClassTutorial();  // introduces the leader first
                // The scene changes only after the server has accepted the start, so a failed
                // request leaves the player on the chapter screen.
                UiHost::Get().ChangeViewScene(isFirst ? ViewScene::Prologue : ViewScene::Scenario2);
                next();
            },
            Forget);
    });
}

// The tutorial starts without the server. Its last chapter consists only of a battle.
void TutorialStoryStarter(const ParameterPtr& run, Next next) {
    UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE_TRANS);
    // Cleared before Register, so that the stored selection carries no unlocked choices.
    run->UnlockedSelections.reset();
    Register(*run);
    auto& progress = Data::Load->data->userTutorial;
    bool const isFirst = Data::SelectedStoryInfo->IsTutorial();
    // A replay records its step separately and leaves tutorial_step, the progress of the first
    // run, untouched.
    if (!isFirst) progress.tutorial_replay_step = run->ChapterData->TutorialStep;
    // The first run trusts the saved progress, a replay the tapped chapter.
    int const step = isFirst ? progress.tutorial_step : run->ChapterData->TutorialStep;
    // Both conditions are needed: at TUTORIAL_STEP2, a chapter without a battle still opens the
    // scenario. The count itself is the number of the last general lesson, as class lessons start
    // one above it.
    if (step == UserTutorial::TUTORIAL_STEP2 && run->ChapterData->IsDoBattle())
        StoryChapterSelectionUtility::BeginLesson(battle::Lesson::REGULAR_TUTORIALS_COUNT);
    else
        UiHost::Get().ChangeViewScene(ViewScene::Scenario2);
    next();
}
}  // namespace quivel::SelectionProcessing
