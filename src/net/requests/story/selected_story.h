// What the player has chosen on the way to a chapter of the story. The screens that lead there add the rest.
#pragma once
#include <optional>

#include "net/requests/data.h"

namespace quivel {
enum class StoryEntranceType { None, MainStory, LimitedStory, EventStory, AllStory };
struct StorySection {
    static constexpr int TUTORIAL_SECTION_ID = 0;
};

struct SelectedStoryInfo {
    quivel::StoryEntranceType StoryEntranceType = quivel::StoryEntranceType::None;
    int SectionId = StorySection::TUTORIAL_SECTION_ID;
    std::optional<int> SectionCharaId;  // of sections that are played with one leader
    bool IsFixedDeck = false;           // the chapter brings its own
    bool IsFinish = false;              // it was played to its end before
    bool IsTutorialCategory() const { return SectionId == StorySection::TUTORIAL_SECTION_ID; }
    bool IsTutorial() const { return IsTutorialCategory() && !IsFinish; }
    bool IsTutorialReplay() const { return IsTutorialCategory() && IsFinish; }
};
namespace Data {
inline Slot<quivel::SelectedStoryInfo> SelectedStoryInfo;
}
}  // namespace quivel
