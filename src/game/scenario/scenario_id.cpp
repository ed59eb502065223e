/*
 * Joins section, class, chapter and part with underscores, with 0 for a missing class.
 * SUB_CHAPTER_ALL adds no suffix, so it gives the same id as no sub chapter.
 */
#include "game/scenario/scenario_id.h"

namespace quivel {
std::string ScenarioId::GetScenarioId(int sectionId, std::optional<int> chapterClassId, std::string_view chapterId,
                                      std::optional<int> subChapterId, ScenarioPart part) {
    auto id = std::to_string(sectionId) + "_" + std::to_string(chapterClassId.value_or(0)) + "_";
    id += std::string(chapterId) + "_" + std::to_string(int(part));
    if (subChapterId && *subChapterId != SUB_CHAPTER_ALL) id += "_subchapter" + std::to_string(*subChapterId);
    return id;
}
}  // namespace quivel
