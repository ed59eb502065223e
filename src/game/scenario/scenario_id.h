// Ids in the names of files for a chapter's scenes, such as "20_0_3a_1" or "20_0_3a_1_subchapter2".
#pragma once
#include <limits>
#include <optional>
#include <string>
#include <string_view>

namespace quivel {
// FirstHalf: before the chapter's battle, or the whole chapter; SecondHalf: after the battle
enum class ScenarioPart { None, FirstHalf, SecondHalf };

struct ScenarioId {
    static constexpr int SUB_CHAPTER_ALL = std::numeric_limits<int>::max();  // all sub chapters, one after the other
    static std::string GetScenarioId(int sectionId, std::optional<int> chapterClassId, std::string_view chapterId,
                                     std::optional<int> subChapterId, ScenarioPart);
};
}  // namespace quivel
