// How effects of cards move, how they are made, and their targets. Card data and replays use these names.
#pragma once
#include <string_view>

namespace quivel {
// clang-format off
enum class EffectMoveType {
    NONE, NONE_REF, LINEAR, LINEAR_REF, LINEAR_LOOK, LINEAR_WAIT_75, LINEAR_FROM_DECK, REVERSE, REVERSE_CLASS, SKIP,
    SKIP_CENTER_50, SKIP_LOOK, SKIP_LOOK_ZERO, SKIP_WAIT_75, SKIP_WAIT_75_FROM_DECK, SKIP_TO_DECK, DIRECT, DIRECT_REF,
    DIRECT_LOOK, DIRECT_LOOK_SELF_LEADER, DIRECT_HAND, DIRECT_SELF_HAND, DIRECT_DECK, DIRECT_LEADER, DIRECT_LEADER_REF,
    LOOK, PARABOLA, HOMING, HOMING_WAIT, ARC, ARC_LOOK, ARC_UPWARDS, CENTER, CENTER_SELF, CENTER_SELF_REF,
    CENTER_TARGET, CENTER_TARGET_REF, CENTER_SELF_ALL, CENTER_SELF_ALL_REF, CENTER_TARGET_ALL, CENTER_TARGET_ALL_REF,
    CENTER_SKIP, CENTER_SKIP_50, DIRECT_EPPANEL_SELF, DIRECT_CENTER_DIRECT, NONE_CENTER_TARGET_ALL
};
// clang-format on
enum class EffectEngineType { NONE, SHURIKEN, FLATOUT, SOLID };
enum class EffectTargetType { NONE, NONE_WAIT, SINGLE, AREA_SELF, AREA_OPPONENT, AREA_ALL, SINGLE_ONLY_OPPONENT };

// The glow around a card in the hand. NULL_TYPE: the card decides.
enum class HandCardFrameEffectType { NULL_TYPE = -1, NONE, YELLOW, LIGHT_BLUE, SELECTABLE, MAX };

// These return NONE for an unknown name.
EffectMoveType ToStrMoveType(std::string_view);
EffectEngineType ToStrEngineType(std::string_view);
EffectTargetType ToStrTargetType(std::string_view);
HandCardFrameEffectType ToStrFrameEffectType(std::string_view);
}  // namespace quivel
