// What the file of a broken battle keeps of the story: all of the player's choice that the server can't tell again. Who
// records battles puts ToJsonData's members among those of the battle's beginning.
#pragma once
#include "engine/core/routine.h"
#include "net/requests/story/selected_story.h"

namespace engine {
class Json;
}

namespace quivel {
struct StoryRecoveryData {
    explicit StoryRecoveryData(const SelectedStoryInfo&);  // of a chapter that has begun
    explicit StoryRecoveryData(const engine::Json&);       // throws JsonError where one of them is missing or unknown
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

    // Becomes the player's choice again, for ISingleBattleRecovery::RecoverStory. If the server doesn't tell the rest,
    // or knows no such chapter any more, it stays without one.
    static engine::Routine Resume(StoryRecoveryData);
};
}  // namespace quivel
