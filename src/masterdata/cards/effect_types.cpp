/*
 * Turns names from data into enum values. Each table lists its names in the order of the enum, so
 * the index of a name is its value, and a new value needs its name at the same place here. The
 * public functions all search through Find, which matches the exact spelling, including upper and
 * lower case.
 */
#include "masterdata/cards/effect_types.h"

#include <iterator>

namespace quivel {
namespace {
// clang-format off
constexpr std::string_view moveNames[] = {
    "NONE", "NONE_REF", "LINEAR", "LINEAR_REF", "LINEAR_LOOK", "LINEAR_WAIT_75", "LINEAR_FROM_DECK", "REVERSE",
    "REVERSE_CLASS", "SKIP", "SKIP_CENTER_50", "SKIP_LOOK", "SKIP_LOOK_ZERO", "SKIP_WAIT_75", "SKIP_WAIT_75_FROM_DECK",
    "SKIP_TO_DECK", "DIRECT", "DIRECT_REF", "DIRECT_LOOK", "DIRECT_LOOK_SELF_LEADER", "DIRECT_HAND", "DIRECT_SELF_HAND",
    "DIRECT_DECK", "DIRECT_LEADER", "DIRECT_LEADER_REF", "LOOK", "PARABOLA", "HOMING", "HOMING_WAIT", "ARC", "ARC_LOOK",
    "ARC_UPWARDS", "CENTER", "CENTER_SELF", "CENTER_SELF_REF", "CENTER_TARGET", "CENTER_TARGET_REF", "CENTER_SELF_ALL",
    "CENTER_SELF_ALL_REF", "CENTER_TARGET_ALL", "CENTER_TARGET_ALL_REF", "CENTER_SKIP", "CENTER_SKIP_50",
    "DIRECT_EPPANEL_SELF", "DIRECT_CENTER_DIRECT", "NONE_CENTER_TARGET_ALL"};
// clang-format on
static_assert(std::size(moveNames) == int(EffectMoveType::NONE_CENTER_TARGET_ALL) + 1);
constexpr std::string_view engineNames[] = {"NONE", "SHURIKEN", "FLATOUT", "SOLID"};
// These names are in lower case, unlike the other tables, so "single" gives SINGLE, but "SINGLE"
// gives NONE.
constexpr std::string_view targetNames[] = {"none",     "none_wait",           "single", "area_self", "area_opponent",
                                            "area_all", "single_only_opponent"};
constexpr std::string_view frameNames[] = {"NONE", "YELLOW", "LIGHT_BLUE", "SELECTABLE", "MAX"};

template <class E, std::size_t N>
E Find(const std::string_view (&names)[N], std::string_view name) {
    // Starts at 1 because index 0 is NONE, which is the answer without a match anyway. For
    // example, "FLATOUT" is found at index 2, the value of EffectEngineType::FLATOUT.
    for (std::size_t i = 1; i < N; ++i)
        if (names[i] == name) return E(i);
    return E::NONE;
}
}  // namespace

EffectMoveType ToStrMoveType(std::string_view name) { return Find<EffectMoveType>(moveNames, name); }
EffectEngineType ToStrEngineType(std::string_view name) { return Find<EffectEngineType>(engineNames, name); }
EffectTargetType ToStrTargetType(std::string_view name) { return Find<EffectTargetType>(targetNames, name); }
HandCardFrameEffectType ToStrFrameEffectType(std::string_view name) {
    // NULL_TYPE is -1, which no index can give, so its name is checked before the search. An empty
    // or unknown name gives NONE, not NULL_TYPE.
    return name == "NULL" ? HandCardFrameEffectType::NULL_TYPE : Find<HandCardFrameEffectType>(frameNames, name);
}
}  // namespace quivel
