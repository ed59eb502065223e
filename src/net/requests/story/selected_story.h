// The player's current choice in the story: section, leader, chapter, and how the chapter ended. Each way into the
// story begins a new one. The screens fill it step by step, and clear the last step when the player goes back.
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/scenario/temporary_voice.h"
#include "net/requests/story/story_records.h"

namespace quivel {
struct ClassCharacterMasterData;

struct ScenarioOption {
    bool IsPlayVoice = false;
};
class SelectedStoryInfo {
public:
    SelectedStoryInfo() = default;
    explicit SelectedStoryInfo(quivel::StoryEntranceType entrance) : StoryEntranceType(entrance) {}
    using Chara = const ClassCharacterMasterData*;  // may be null

    quivel::StoryEntranceType StoryEntranceType = quivel::StoryEntranceType::None;
    StorySectionPtr SectionData;
    Chara SectionCharaData = nullptr;  // for sections with one leader from beginning to end
    Chara ChapterCharaData = nullptr;
    StoryChapterPtr ChapterData;
    std::optional<int> SubChapterId;
    ScenarioPart Part = ScenarioPart::None;
    ScenarioOption Option;
    std::shared_ptr<const ScenarioTemporaryVoice::DownloadInfo> TemporaryVoiceDownloadInfo;  // null: nothing is missing
    // The state of the chapter list when the player left it. On return the list shows what has changed.
    std::optional<int> ReleasedChapterNum, ReplayChapterIndex;
    std::optional<std::vector<std::string>> UnlockedSelections;
    std::optional<std::string> ChosenUnlockChapterId;  // through a choice within the chapter
    bool IsFailure = false, IsRetire = false, IsGoBadEnd = false;

    void SetSection(int sectionId);
    void SetSectionChara(std::optional<int> charaId);
    void SetChapterChara(std::optional<int> charaId);
    void SetChapter(const std::string& chapterId, std::optional<int> subChapterId);
    void SetOtherInfo(int releasedChapterNum, std::optional<int> replayChapterIndex,
                      std::optional<std::vector<std::string>> unlockedSelections);

    void ClearInfoForChapterSelectionScene();
    void ClearInfoForLeaderSelectionScene();
    void ClearInfoForSectionSelectionScene();

    // No section means the tutorial. Without a chapter there is no battle, no reward and no next chapter.
    int SectionId() const { return SectionData ? SectionData->Id : StorySection::TUTORIAL_SECTION_ID; }
    std::optional<int> SectionCharaId() const { return IdOf(SectionCharaData); }
    std::optional<int> SectionClassId() const { return ClassOf(SectionCharaData); }
    std::optional<int> ChapterCharaId() const { return IdOf(ChapterCharaData); }
    std::optional<int> ChapterClassId() const { return ClassOf(ChapterCharaData); }
    std::string ChapterId() const { return ChapterData ? ChapterData->ChapterId : ""; }
    ViewScene ChapterSelectionView() const;
    bool IsTutorialCategory() const { return SectionId() == StorySection::TUTORIAL_SECTION_ID; }
    bool IsTutorial() const { return IsTutorialCategory() && !IsFinishedSection(); }
    bool IsTutorialReplay() const { return IsTutorialCategory() && IsFinishedSection(); }
    quivel::StoryApiType StoryApiType() const;
    bool ExistsBattle() const { return ChapterData && ChapterData->ExistsBattle; }
    bool IsSkipBattle() const { return ChapterData && ChapterData->IsSkipBattle(); }
    bool IsDoBattle() const { return ChapterData && ChapterData->IsDoBattle(); }
    bool IsFixedDeck() const { return IsTutorialCategory() || IsClassTutorial(); }
    bool IsClassTutorial() const { return ChapterData && ChapterData->IsClassTutorial(); }
    bool IsFirstHalf() const { return Part == ScenarioPart::FirstHalf; }
    bool IsSecondHalf() const { return Part == ScenarioPart::SecondHalf; }
    bool IsAllSubChapters() const { return SubChapterId == StoryChapterData::SUB_CHAPTER_ALL; }
    std::vector<int> StartStoryIds() const;
    std::vector<int> AllSubStoryIds() const;
    int FinishStoryId() const;

private:
    static std::optional<int> IdOf(Chara);
    static std::optional<int> ClassOf(Chara);
    bool IsFinishedSection() const { return SectionData && SectionData->IsFinish; }
};
namespace Data {
inline Slot<quivel::SelectedStoryInfo> SelectedStoryInfo;
}
}  // namespace quivel
