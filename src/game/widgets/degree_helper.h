// Titles that players earn, as pictures: a ribbon, with the title's name on it where a label lies below the picture.
#pragma once
#include <string>
#include <vector>

#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"

namespace quivel {
struct DegreeHelper {
    enum DegreeType { SMALL, MIDDLE };
    static std::string GetDegreePath(int id, DegreeType, bool isFetch);
    static std::vector<std::string> GetDegreeResourceList(int id, DegreeType, bool isFetch = false);
    static void InitializeDegree(engine::Picture&, int id, DegreeType);  // once that list is loaded
    // Loads it first. The title is seen as long as somebody keeps what this returns.
    [[nodiscard]] static AssetGroup LoadInstant(engine::Picture&, int id, DegreeType,
                                                std::function<void()> onFinish = {});
};
}  // namespace quivel
