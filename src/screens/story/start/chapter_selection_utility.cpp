/*
 * Picks the screen that follows a chapter, prepares story battles and lessons, and marks chapters
 * whose opponent can't be played. The register methods write into DataMgr's Next and
 * Data::StoryInfo, which are shared, and leave the start of the battle to others, while the lesson
 * methods start it themselves. AI tables have to be loaded before an opponent's deck can be
 * judged, so the maintenance check runs inside the callback of LoadAiMaster.
 */
#include "screens/story/start/chapter_selection_utility.h"

#include "battle/ai/data/ai_data_library.h"
#include "battle/lessons/lesson.h"
#include "battle/view/lessons/lesson_start.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "screens/decks/class_selection.h"
#include "screens/decks/confirm/deck_decide_dialogs.h"
#include "screens/shared/texts.h"

namespace quivel {
// Not a pure query: for a section with leader selection, it also overrides the parameter of the
// class selection screen. Missing section data counts as a section without leader selection.
ViewScene StoryChapterSelectionUtility::GetBackScene(const SelectedStoryInfo& story) {
    if (story.StoryEntranceType == StoryEntranceType::EventStory) return ViewScene::QuestSelectionPage;
    if (!story.SectionData || !story.SectionData->IsLeaderSelect) return ViewScene::StorySelectPage;
    UIBase::Ui().OverrideSceneParam(ViewScene::ClassSelectionPage, ClassSelectionPageParam::CreateStorySelect());
    return ViewScene::ClassSelectionPage;
}
static void ChangeToBackScene(const SelectedStoryInfo& story, ChangeViewSceneParam how = {}) {
    auto const scene = StoryChapterSelectionUtility::GetBackScene(story);
    std::any param;  // must be set again for each change of screens
    // The other screens get an empty param.
    if (scene == ViewScene::ClassSelectionPage) param = ClassSelectionPageParam::CreateStorySelect();
    UiHost::Get().ChangeViewScene(scene, std::move(how), std::move(param));
}
void StoryChapterSelectionUtility::GoBack(const SelectedStoryInfo& story) { ChangeToBackScene(story); }

void StoryChapterSelectionUtility::GiveUp(const SelectedStoryInfo& story, bool isClosed) {
    ChangeViewSceneParam how;
    // When the story is closed, the dialog opened on the next line has to survive the change of
    // screens, so dialogs are destroyed only in the other case.
    how.IsDestroy_AllDialog = !isClosed;
    if (isClosed) UiHost::Get().OpenDialog({.text = Text("Story_Closed"), .button1 = Text("Common_0004")});
    ChangeToBackScene(story, std::move(how));
}

void StoryChapterSelectionUtility::RegisterStoryBattleDeck(const DeckData& deck) {
    TakeIntoBattle(deck, DataMgr::BattleType::Story);
    // Both flags are written on each call, so a deck of neither kind clears what an earlier
    // chapter left.
    Data::StoryInfo->IsPreBuildDeck = deck.IsDeckAttributeMatch(DeckAttributeType::BuildDeck);
    Data::StoryInfo->IsTrialDeck = deck.IsDeckAttributeMatch(DeckAttributeType::TrialDeck);
}
// The order matters: the opponent's deck must be found before LoadEnemy runs. On false, the
// player's side and part of the enemy's are already written but stage and music are not, so the
// caller must not start the battle.
bool StoryChapterSelectionUtility::RegisterStoryBattleData(const BattleSettingData& battle) {
    auto& data = GameMgr::GetIns()->GetDataMgr();
    data.Next.Kind = DataMgr::BattleType::Story;
    data.SetPlayerCharaId(battle.PlayerCharaId);
    data.Next.Player.EmotionId = battle.PlayerEmotionId;
    data.Load();
    data.SetEnemyCharaId(battle.EnemyCharaId);
    data.Next.Enemy.Clan = battle.EnemyClassId;
    data.Next.Enemy.EmotionId = battle.EnemyEmotionId;
    data.SetEnemySleeveId(DeckData::DEFAULT_SLEEVE_ID);
    if (!data.SetStoryAILogicAndDeckData(battle.EnemyClassId, battle.EnemyAiId)) return false;
    data.LoadEnemy();
    data.Next.StageId = battle.FieldId;
    data.Next.BgmId = battle.BgmId;
    return true;
}
// `complete` runs after the lesson is prepared and before TakeNext hands the setup over, so its
// values win over those of the preparation.
static void BeginLessonAs(int number, std::function<void(battle::BattleSetup&)> complete) {
    battle::PrepareLesson(number, [complete = std::move(complete)] {
        auto& data = GameMgr::GetIns()->GetDataMgr();
        complete(data.Next);
        ChangeViewSceneParam how;
        how.IsShow_CardIntroduction = true;
        StartBattle(data.TakeNext(), std::move(how));
    });
}
void StoryChapterSelectionUtility::BeginLesson(int number) {
    BeginLessonAs(number, [](auto&) {});
}
void StoryChapterSelectionUtility::BeginLesson(const SelectedStoryInfo& story) {
    Data::StoryInfo->IsPreBuildDeck = Data::StoryInfo->IsTrialDeck = false;  // the lesson provides the deck
    // The section's leader decides the class, then the chapter's, and class 1 is the last resort.
    int const clan = (story.SectionCharaData ? story.SectionClassId() : story.ChapterClassId()).value_or(1);
    auto const* const found = story.ChapterData ? story.ChapterData->FindBattleSettingDataByDeckClassId(clan) : nullptr;
    // Copied by value, because the callback below may run after the chapter's data is gone.
    auto const stage = found ? std::optional(*found) : std::nullopt;
    // The missions of this battle were set when the chapter began.
    auto const missions = GameMgr::GetIns()->GetDataMgr().Next.Missions;
    // Class lessons are numbered after the general ones: with three of those, class 1 gets lesson
    // 4. Without a battle setting, the prepared stage and music stay.
    BeginLessonAs(battle::Lesson::REGULAR_TUTORIALS_COUNT + clan, [stage, missions](battle::BattleSetup& next) {
        next.Missions = missions;
        if (stage) next.StageId = stage->FieldId, next.BgmId = stage->BgmId;
    });
}
void StoryChapterSelectionUtility::LoadAiMaster(const std::vector<StoryChapterPtr>& chapters,
                                                std::function<void()> done) {
    auto const master = Master::Current();
    std::vector<AICsvLoadingInfo> tables;
    for (auto const& chapter : chapters)
        if (auto const* setting =
                chapter->ExistsBattle ? master->StoryAISettingList.GetSettingData(chapter->EnemyAiId) : nullptr)
            tables.push_back({setting->DeckId, setting->StyleId, setting->EmoteId});
    // With nothing to load, `done` runs before this method returns, so callers must be ready for
    // both an immediate and a later call.
    if (tables.empty()) return done();
    master->LoadAICsvList(std::move(tables), std::move(done));
}
// Needs the tables from LoadAiMaster. A missing setting or deck counts as maintenance, and so does
// a single affected card.
static bool IsMaintenanceAiDeck(int aiId) {
    auto const master = Master::Current();
    auto const* const setting = master->StoryAISettingList.GetSettingData(aiId);
    if (!setting) return true;
    auto const name = "ai/" + std::string(master->AIDeckFileNameList.GetFileName(setting->DeckId));
    auto const& library = GameMgr::GetIns()->GetDataMgr().AIData();
    return !library.SearchDeckData(name) || std::ranges::any_of(library.GetAIDeckCardList(name), [](int card) {
        return PlayerHoldings::Current().IsMaintenanceCard(card);
    });
}
void StoryChapterSelectionUtility::RegisterMaintenanceChapters(const std::vector<StoryChapterPtr>& chapters,
                                                               std::function<void()> done) {
    // The callback keeps its own copy of the list, as loading may outlast the caller's.
    LoadAiMaster(chapters, [chapters, done = std::move(done)] {
        // The mark is only ever added: a chapter already under maintenance stays so, even if its
        // opponent's deck is fine.
        for (auto const& chapter : chapters)  // lessons have opponents of their own
            chapter->IsMaintenanceChapter |=
                chapter->ExistsBattle && !chapter->IsFixedDeck() && IsMaintenanceAiDeck(chapter->EnemyAiId);
        done();
    });
}
}  // namespace quivel
