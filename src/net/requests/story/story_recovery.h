// The part of an interrupted battle's file that belongs to the story: what the player chose, as far as the server
// doesn't know it. The battle's recorder adds the members of ToJsonData to its first record.
#pragma once
#include "engine/core/routine.h"
#include "net/requests/story/selected_story.h"

namespace engine {
class Json;
}

namespace quivel {
struct StoryRecoveryData {
    explicit StoryRecoveryData(const SelectedStoryInfo&);  // for a chapter that has begun
    explicit StoryRecoveryData(const engine::Json&);       // throws JsonError if a member is missing or unknown
    engine::Json ToJsonData() const;

    quivel::StoryEntranceType StoryEntranceType;
    int SectionId;
    std::optional<int> SectionCharaId;
    int ChapterCharaId;
    std::string ChapterId;
    std::optional<int> SubChapterId;
    bool IsPlayVoice;
    int ReleasedChapterNum;
    std::optional<int> ReplayChapterIndex;
    std::optional<std::vector<std::string>> UnlockedSelections;

    // Restores the player's choice, for ISingleBattleRecovery::RecoverStory. If the server doesn't answer, or no longer
    // has the chapter, the choice stays without a chapter.
    static engine::Routine Resume(StoryRecoveryData);
};
}  // namespace quivel
