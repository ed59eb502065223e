// Layers, measures of the screen, and positions on cards and in battles.
#pragma once
#include <string_view>

#include "engine/core/values.h"

namespace quivel::Global {
using engine::Vec2;
using engine::Vec3;

inline constexpr int BATTLE_LAYER = 10, SUB_PARTICLES_LAYER = 12, HIGH_RANK_EVOLVE_LAYER = 13, BATTLE_UNDER_LAYER = 15,
                     SYSTEM_UI_LAYER = 22, FRONT_UI_LAYER = 24, CUT_IN_LAYER = 31;
int LayerByName(std::string_view name);  // by the name in layouts; -1 if there is none

inline constexpr int NormalFieldOfView = 60, WideFieldOfView = 70;
inline constexpr float DRAG_DISTANCE = 40;  // in pixels

inline constexpr Vec3 CARD_BATTLE_SCALE{1, 1, 1}, CARD_BATTLE_ROTATION{-10, 0, 0},
    EP_PANEL_POSITION_PLAYER{-229, -11.29f, 0};

// Position of a card's name, which depends on its length.
inline constexpr int CARD_NAME_LIMIT_LENGTH_ENG = 11, CARD_NAME_LIMIT_LENGTH_JPN = 5;
inline constexpr Vec2 CARD_NAME_POS_SHORT{0, 0}, CARD_NAME_POS_NORMAL{75, 0}, CARD_NAME_POS_SHORT_2D{0, 109},
    CARD_NAME_POS_NORMAL_2D{10, 109};
inline constexpr Vec3 CARD_NAME_POSTION_ADD{0, 10, 0};
inline constexpr float CARD_NAME_Z_ALPHABET_LANGUAGE = -0.1f;
inline constexpr int CARD_NAME_SIZE_ALPHABET_LANGUAGE = 32;
}  // namespace quivel::Global
