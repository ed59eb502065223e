/*
 * Turns a layer's name into its number with a linear search through a table fixed at compile time.
 * The match is exact, so "UI" gives 5 but "ui" gives -1.
 */
#include "places.h"

#include <utility>

namespace quivel {
int Global::LayerByName(std::string_view name) {
    // clang-format off
    static constexpr std::pair<std::string_view, int> layers[] = {
        {"Default", 0},        {"UI", 5},          {"Particle", 8}, {"Game", 9}, {"Battle", BATTLE_LAYER}, {"SubParticles", SUB_PARTICLES_LAYER},
        {"HighRankEvolve", HIGH_RANK_EVOLVE_LAYER}, {"Detail", 14}, {"BattleUnder", BATTLE_UNDER_LAYER},
        {"MyPage", 16},        {"Loading", 17},    {"MyPageCardList", 18},    {"SystemUI", SYSTEM_UI_LAYER}, {"FrontUI", FRONT_UI_LAYER},
        {"CutIn", CUT_IN_LAYER}, {"Scenery", 25},  {"SceneDepth", 26},       {"SceneStage", 27},
        {"MyPageSet", 28}};
    // clang-format on
    for (auto& [known, layer] : layers)
        if (known == name) return layer;
    // The table's numbers start at 0, so -1 can't be mistaken for a layer.
    return -1;
}
}  // namespace quivel
