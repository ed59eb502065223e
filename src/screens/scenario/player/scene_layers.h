// Who stands in front of whom on the stage of a scene: names of sorting layers, as effects and rows of scenes use them.
#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace quivel::SortingLayerName {
inline constexpr std::string_view CHARACTER_BETWEEN_LAYER = "Scenario_Chara",
                                  CHARACTER_FRONT_LAYER = "Scenario_Chara_Front",
                                  CHARACTER_BACK_LAYER = "Scenario_Chara_Back",
                                  FOREGROUND_LAYER = "Scenario_Foreground", FILTER_LAYER = "Scenario_Filter";
inline constexpr int NumberedLayers = 50;

// As rows name them: 0 in front, 1 between, 2 behind, then the numbered ones. Beyond them: between.
inline std::string GetCharacterLayer(int index) {
    constexpr std::string_view first[] = {CHARACTER_FRONT_LAYER, CHARACTER_BETWEEN_LAYER, CHARACTER_BACK_LAYER};
    if (index < 0 || index > 2 + NumberedLayers) index = 1;
    return index <= 2 ? std::string(first[index]) : "Scenario_Chara_Layer" + std::to_string(index - 2);
}
// From the back to the front.
inline std::vector<std::string> All() {
    std::vector<std::string> all{"Default", std::string(CHARACTER_BACK_LAYER), std::string(CHARACTER_BETWEEN_LAYER)};
    for (int i = 1; i <= NumberedLayers; ++i) all.push_back(GetCharacterLayer(i + 2));
    for (auto name : {CHARACTER_FRONT_LAYER, FOREGROUND_LAYER, FILTER_LAYER}) all.emplace_back(name);
    return all;
}
}  // namespace quivel::SortingLayerName
