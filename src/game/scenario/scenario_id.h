// What names the files of a chapter's scenes: "20_0_3a_1", or "20_0_3a_1_subchapter2".
#pragma once
#include <limits>
#include <optional>
#include <string>
#include <string_view>

namespace quivel {
enum class ScenarioPart { None, FirstHalf, SecondHalf };  // before the chapter's battle, or all of it; after the battle

struct ScenarioId {
    static constexpr int SUB_CHAPTER_ALL = std::numeric_limits<int>::max();  // all of them, one after the other
    static std::string GetScenarioId(int sectionId, std::optional<int> chapterClassId, std::string_view chapterId,
                                     std::optional<int> subChapterId, ScenarioPart);
};
}  // namespace quivel
