// Shows titles of players as pictures: a ribbon, with the title's name if there is a label below the picture.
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
    // call it when the files of the list are loaded
    static void InitializeDegree(engine::Picture&, int id, DegreeType);
    // Loads the files first. The title is visible as long as the result exists.
    [[nodiscard]] static AssetGroup LoadInstant(engine::Picture&, int id, DegreeType,
                                                std::function<void()> onFinish = {});
};
}  // namespace quivel
