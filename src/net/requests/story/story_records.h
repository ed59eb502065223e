// The story as the server tells it: its sections, the chapters of one of them, the leaders who may play it, and what a
// chapter's end has brought. Answers replace these records as a whole; whoever still shows one keeps it.
#pragma once
#include <array>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/scenario/scenario_id.h"
#include "game/ui/view_scene.h"
#include "masterdata/cards/card_base_prm.h"
#include "net/requests/practice/practice_tasks.h"

namespace quivel {
struct TutorialAreaSelect;

// By which door the player has come; it decides where "back" leads.
enum class StoryEntranceType { None, MainStory, LimitedStory, EventStory, AllStory };
enum class StoryApiType { None, MainStory, LimitedStory, EventStory };  // whose requests a section uses

// ---- the battle of a chapter, for the decks of one class
struct BattleSettingBaseData {  // what holds unless a class has its own
    explicit BattleSettingBaseData(const engine::Json& chapter);
    int PlayerCharaId, EnemyCharaId, EnemyClassId, EnemyAiId, FieldId;
    std::string BgmId;
};
struct BattleSettingData {
    BattleSettingData(const engine::Json& setting, const BattleSettingBaseData&);
    int DeckClassId, DeckSkinId, PlayerCharaId, EnemyCharaId, EnemyClassId, EnemyAiId, FieldId;
    std::string PlayerEmotionId, EnemyEmotionId, BgmId;
};

// ---- chapters
struct StoryChapterData {
    static constexpr int SUB_CHAPTER_ALL = ScenarioId::SUB_CHAPTER_ALL;
    enum class ChapterClearStatus { NotCleared, AlreadyRead, Cleared };  // read: but its end is still to come
    struct SubChapterData {
        int StoryId = 0, SubChapterId = 0;
        ChapterClearStatus ClearStatus = ChapterClearStatus::NotCleared;
        bool IsMaintenanceChapter = false;
    };
    struct StoryReward {
        int RewardType = 0;
        std::int64_t RewardUserGoodsId = 0;
        int RewardNumber = 0;
    };
    explicit StoryChapterData(const engine::Json&);  // throws for a broken one
    // A chapter of the first steps, by how far the player has come.
    StoryChapterData(const TutorialAreaSelect&, int tutorialStep);

    int StoryId = 0, SectionId = 0, CharaId = 0;
    std::string ChapterId,
        NextChapterId = "0";  // "3", or "3a" where the way forks; next ones "4" or "3a 3b", "0": none
    std::vector<SubChapterData> SubChapterDatas;
    bool ExistsSecondHalfStory = false, ExistsStoryMovie = false, IsMaintenanceChapter = false, IsReleased = false,
         IsLocked = false;
    std::string UnlockConditionText;  // "": none, as below
    ChapterClearStatus ClearStatus = ChapterClearStatus::NotCleared;
    std::vector<StoryReward> Rewards;
    std::string LastChapterClearTextId;  // of a section's last chapter
    std::string SelectionDisplayPosition, SelectionTextId, RequiredChapterId, RouteName;
    int ChapterRowNum = 0, RequiredChapterRowNum = 0, NextChapterRowNum = 0;
    std::vector<std::string> NextChapterSplitted;
    bool ExistsBattle = false, IsEnableBattleSkip = false;
    int EnemyAiId = 0;
    std::vector<BattleSettingData> BattleSettingDatas;

    // ---- on the map
    std::array<float, 2> MapIconPos{};
    bool IsDisplayMapIcon = false, IsEnableDragMapBG = false;
    int ChapterButtonBgId = 0;
    std::string ChapterEffectPath;
    int TutorialStep = 0;                      // 0: no chapter of the first steps
    bool IsNotReleasedDisplayChapter = false;  // shown before its time; the screens say so

    bool IsAlreadyRead() const { return ClearStatus == ChapterClearStatus::AlreadyRead; }
    bool IsCleared() const { return ClearStatus == ChapterClearStatus::Cleared; }
    bool IsPlayedChapter() const { return ClearStatus != ChapterClearStatus::NotCleared; }
    bool ExistsSubChapter() const { return !SubChapterDatas.empty(); }
    bool IsBranchChapter() const;
    bool IsExistNextChapter() const { return NextChapterId != "0"; }
    bool IsClassTutorial() const { return SectionId == 1 && ChapterId == "1"; }
    bool IsFixedDeck() const;   // it brings its own
    bool IsSkipBattle() const;  // it may be, and the player wants it so
    bool IsDoBattle() const { return ExistsBattle && !IsSkipBattle(); }
    std::vector<int> AvailableDeckClassList() const;  // each once, in their order, as the next
    std::vector<int> CharaIdList() const;
    bool IsDuplicateDeckClass() const;  // two leaders of one class may fight
    const BattleSettingData* FindBattleSettingDataByDeckSkinId(int) const;
    const BattleSettingData* FindBattleSettingDataByDeckClassId(int) const;
    const BattleSettingData* FindBattleSettingDataByPlayerCharaId(int) const;
    const SubChapterData* FindSubChapterData(int subChapterId) const;
    bool IsFirstClearedBy(std::optional<int> subChapterId) const;  // nothing else of it is left to play
    std::vector<int> AllSubStoryIds() const;
    std::vector<int> GetStartStoryIds(std::optional<int> subChapterId) const;
    int GetFinishStoryId(std::optional<int> subChapterId) const;  // the chapter's own for all sub-chapters at once
};
using StoryChapterPtr = std::shared_ptr<StoryChapterData>;
struct StoryInfo {
    std::vector<StoryChapterPtr> ChapterDataList;
    StoryChapterPtr FindChapterData(std::string_view chapterId) const;  // none without it
    // The battle that was lost, or is under way.
    bool IsPreBuildDeck = false, IsTrialDeck = false, HasUsedTrialDeck = false, IsStoryBattleDone = false;
    bool IsResultSkipped = false;  // its rewards are shown after the second half
};

// ---- sections
struct StorySectionData {
    static constexpr int WAZAWAI_SECTION_ID = 1, WAZAWAI_FINAL_SECTION_ID = 2, OUKOKU_KIKAN_SECTION_ID = 9003;
    StorySectionData() = default;
    explicit StorySectionData(const engine::Json&);
    int Id = 0;
    std::string NameNo, Name, ImageName;
    bool IsLeaderSelect = false, IsFinish = false, IsUnderMaintenance = false, IsNew = false, IsSpoiler = false;
    int ReleasedCharaCount = 0, FinishedCharaCount = 0, BackGroundId = 0;
    quivel::StoryApiType StoryApiType = quivel::StoryApiType::None;
    std::string SpoilerMessage;
    ViewScene ChapterSelectionView = ViewScene::AreaSelect;  // or the flow chart
    bool IsTutorialCategory() const;
    bool IsTutorial() const { return IsTutorialCategory() && !IsFinish; }
    bool IsTutorialReplay() const { return IsTutorialCategory() && IsFinish; }
    bool IsExistExtraBackGround() const { return Id == OUKOKU_KIKAN_SECTION_ID || Id == WAZAWAI_FINAL_SECTION_ID; }
};
using StorySectionPtr = std::shared_ptr<const StorySectionData>;
struct StorySection {
    static constexpr int TUTORIAL_SECTION_ID = 0;
    std::vector<StorySectionPtr> DataList;
    StorySectionPtr GetSectionData(int sectionId) const;  // an empty one, which is the tutorial's, for an unknown id
};

// ---- leaders
struct StoryLeaderSelectData {
    int CharaId = 0;
    bool IsFinished = false;
    std::string CurrentChapter;  // the one that he has reached
    int ClassId() const;
};
struct StoryLeaderSelect {
    std::vector<StoryLeaderSelectData> DataList;
    int LeaderCount = ClassCount;
    std::vector<int> LeaderCharaIds() const;
    const StoryLeaderSelectData* FindLeaderSelectDataByClassId(int classId) const;
};

namespace Data {
inline Slot<quivel::StorySection> StorySection;
inline Slot<quivel::StoryInfo> StoryInfo;
inline Slot<quivel::StoryLeaderSelect> StoryLeaderSelect;
inline Slot<BattleFinishDetail> StoryFinish;  // of the last chapter that has ended
}  // namespace Data
}  // namespace quivel
