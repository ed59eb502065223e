// Layers, the screen's measures, and where things stand on cards and in a battle.
#pragma once
#include <string_view>

#include "engine/core/values.h"

namespace quivel::Global {
using engine::Vec2;
using engine::Vec3;

inline constexpr int BATTLE_LAYER = 10, SUB_PARTICLES_LAYER = 12, HIGH_RANK_EVOLVE_LAYER = 13, BATTLE_UNDER_LAYER = 15,
                     SYSTEM_UI_LAYER = 22, FRONT_UI_LAYER = 24, CUT_IN_LAYER = 31;
int LayerByName(std::string_view name);  // as layouts write them; -1 for no such layer

inline constexpr float BASE_SCREEN_WIDTH_SIZE = 1280, BASE_SCREEN_HEIGHT_SIZE = 640;
inline constexpr float WideFieldOfViewAspectRatioThreshold = 1.5f, ASPECT_RATIO_OVER_16_9 = 1.8f;
inline constexpr int NormalFieldOfView = 60, WideFieldOfView = 70;
inline constexpr float DRAG_DISTANCE = 40;  // pixels
inline constexpr Vec2 WEBVIEW_NORMAL_SIZE{1100, 440};

inline constexpr engine::Rect CARD_2D_UV_RECT{0, 0, 1, 1.1f};
inline constexpr Vec3 CARD_BASE_POS{0, 0, 0}, CARD_BASE_ROT{0, -180, 0}, CARD_BASE_SCALE{1, 1, 1},
    CARD_BASE_STAY_SCALE{18, 18, 18}, CARD_BASE_SELECT_SCALE{2.42f, 1, 3.2f}, CARD_LIST_SCALE{170, 226, 1},
    CARD_BATTLE_SCALE{1, 1, 1}, CARD_BATTLE_ROTATION{-10, 0, 0}, CLASS_BATTLE_SCALE{1, 1, 1},
    CLASS_BATTLE_POSITION_PLAYER{0, 0, 0}, CLASS_BATTLE_POSITION_ENEMY{0, 0, 0},
    EP_PANEL_POSITION_PLAYER{-229, -11.29f, 0}, POSITION_COST_ICON{-1.68f, 2.1f, -0.2f},
    POSITION_ATK_ICON{-1.6f, -2.2f, -0.2f}, POSITION_LIFE_ICON{1.6f, -2.2f, -0.2f}, POSITION_NAME_TEXT{0, 2, -0.2f},
    POSITION_SKILL_TEXT{0, -28, -0.03f}, SCALE_CARD_ICON{0.4f, 0.4f, 1}, SCALE_NAME_TEXT{0.0024f, 0.0024f, 1},
    SCALE_SKILL_TEXT{1.25f, 1.25f, 0};

// Where a card's name stands, by its length.
inline constexpr int CARD_NAME_LIMIT_LENGTH_ENG = 11, CARD_NAME_LIMIT_LENGTH_JPN = 5;
inline constexpr Vec2 CARD_NAME_POS_SHORT{0, 0}, CARD_NAME_POS_NORMAL{75, 0}, CARD_NAME_POS_SHORT_2D{0, 109},
    CARD_NAME_POS_NORMAL_2D{10, 109};
inline constexpr Vec3 CARD_NAME_POSTION_ADD{0, 10, 0};
inline constexpr float CARD_NAME_Z_ALPHABET_LANGUAGE = -0.1f;
inline constexpr int CARD_NAME_SIZE_ALPHABET_LANGUAGE = 32;
}  // namespace quivel::Global
