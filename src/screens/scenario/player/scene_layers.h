// The sorting layers of a scene, from back to front. Effects and commands use these names.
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

// Index in commands: 0 front, 1 between, 2 back, then the numbered layers. Other values mean between.
inline std::string GetCharacterLayer(int index) {
    constexpr std::string_view first[] = {CHARACTER_FRONT_LAYER, CHARACTER_BETWEEN_LAYER, CHARACTER_BACK_LAYER};
    if (index < 0 || index > 2 + NumberedLayers) index = 1;
    return index <= 2 ? std::string(first[index]) : "Scenario_Chara_Layer" + std::to_string(index - 2);
}
// From back to front.
inline std::vector<std::string> All() {
    std::vector<std::string> all{"Default", std::string(CHARACTER_BACK_LAYER), std::string(CHARACTER_BETWEEN_LAYER)};
    for (int i = 1; i <= NumberedLayers; ++i) all.push_back(GetCharacterLayer(i + 2));
    for (auto name : {CHARACTER_FRONT_LAYER, FOREGROUND_LAYER, FILTER_LAYER}) all.emplace_back(name);
    return all;
}
}  // namespace quivel::SortingLayerName
