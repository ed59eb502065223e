// The story as the server describes it: sections, the chapters of one section, the available leaders, the rewards of a
// chapter. Answers replace these records as a whole; a screen that shows an old one keeps it.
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

// How the player entered the story; "back" leads there.
enum class StoryEntranceType { None, MainStory, LimitedStory, EventStory, AllStory };
enum class StoryApiType { None, MainStory, LimitedStory, EventStory };  // which requests a section uses

// ---- a chapter's battle; it can differ for each class
struct BattleSettingBaseData {  // applies unless a class overrides it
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
    enum class ChapterClearStatus { NotCleared, AlreadyRead, Cleared };  // AlreadyRead: partly done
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
    explicit StoryChapterData(const engine::Json&);  // throws if the data is broken
    // A chapter of the tutorial, for a player who has reached this step.
    StoryChapterData(const TutorialAreaSelect&, int tutorialStep);

    int StoryId = 0, SectionId = 0, CharaId = 0;
    // ChapterId: "3", or "3a" where the story branches. NextChapterId: "4" or "3a 3b"; "0": none
    std::string ChapterId, NextChapterId = "0";
    std::vector<SubChapterData> SubChapterDatas;
    bool ExistsSecondHalfStory = false, ExistsStoryMovie = false, IsMaintenanceChapter = false, IsReleased = false,
         IsLocked = false;
    std::string UnlockConditionText;  // "": no condition
    ChapterClearStatus ClearStatus = ChapterClearStatus::NotCleared;
    std::vector<StoryReward> Rewards;
    std::string LastChapterClearTextId;  // only for the last chapter of a section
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
    int TutorialStep = 0;                      // 0: not a tutorial chapter
    bool IsNotReleasedDisplayChapter = false;  // visible before its release; set by the screens

    bool IsAlreadyRead() const { return ClearStatus == ChapterClearStatus::AlreadyRead; }
    bool IsCleared() const { return ClearStatus == ChapterClearStatus::Cleared; }
    bool IsPlayedChapter() const { return ClearStatus != ChapterClearStatus::NotCleared; }
    bool ExistsSubChapter() const { return !SubChapterDatas.empty(); }
    bool IsBranchChapter() const;
    bool IsExistNextChapter() const { return NextChapterId != "0"; }
    bool IsClassTutorial() const { return SectionId == 1 && ChapterId == "1"; }
    bool IsFixedDeck() const;   // the chapter provides the deck
    bool IsSkipBattle() const;  // the battle can be skipped, and the player wants that
    bool IsDoBattle() const { return ExistsBattle && !IsSkipBattle(); }
    // Both lists name each class or leader once, in the order of the settings.
    std::vector<int> AvailableDeckClassList() const;
    std::vector<int> CharaIdList() const;
    bool IsDuplicateDeckClass() const;  // several leaders of one class are available
    const BattleSettingData* FindBattleSettingDataByDeckSkinId(int) const;
    const BattleSettingData* FindBattleSettingDataByDeckClassId(int) const;
    const BattleSettingData* FindBattleSettingDataByPlayerCharaId(int) const;
    const SubChapterData* FindSubChapterData(int subChapterId) const;
    bool IsFirstClearedBy(std::optional<int> subChapterId) const;  // this completes the chapter for the first time
    std::vector<int> AllSubStoryIds() const;
    std::vector<int> GetStartStoryIds(std::optional<int> subChapterId) const;
    int GetFinishStoryId(std::optional<int> subChapterId) const;  // the chapter's own id for SUB_CHAPTER_ALL
};
using StoryChapterPtr = std::shared_ptr<StoryChapterData>;
struct StoryInfo {
    std::vector<StoryChapterPtr> ChapterDataList;
    StoryChapterPtr FindChapterData(std::string_view chapterId) const;  // null: no such chapter
    // The current battle, or the last one lost.
    bool IsPreBuildDeck = false, IsTrialDeck = false, HasUsedTrialDeck = false, IsStoryBattleDone = false;
    bool IsResultSkipped = false;  // the rewards are shown after the second half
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
    ViewScene ChapterSelectionView = ViewScene::AreaSelect;  // or StoryChapterSelectionFlowChart
    bool IsTutorialCategory() const;
    bool IsTutorial() const { return IsTutorialCategory() && !IsFinish; }
    bool IsTutorialReplay() const { return IsTutorialCategory() && IsFinish; }
    bool IsExistExtraBackGround() const { return Id == OUKOKU_KIKAN_SECTION_ID || Id == WAZAWAI_FINAL_SECTION_ID; }
};
using StorySectionPtr = std::shared_ptr<const StorySectionData>;
struct StorySection {
    static constexpr int TUTORIAL_SECTION_ID = 0;
    std::vector<StorySectionPtr> DataList;
    // for an unknown id an empty section, which means the tutorial
    StorySectionPtr GetSectionData(int sectionId) const;
};

// ---- leaders
struct StoryLeaderSelectData {
    int CharaId = 0;
    bool IsFinished = false;
    std::string CurrentChapter;  // the chapter that this leader has reached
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
inline Slot<BattleFinishDetail> StoryFinish;  // of the last chapter played
}  // namespace Data
}  // namespace quivel
