// Codes used in records.
#pragma once
#include <string_view>

namespace battle {
enum CARD_TYPE { Follower = 1, Amulet, CountAmulet, Spell };
inline constexpr int SpellChargeAll = 1003;  // cards that react to Spellboost

constexpr std::string_view MakeParameterOptionText(std::string_view op) {  // "" for an unknown operator
    if (op == ">" || op == ">:") return "gt";
    if (op == ">=" || op == ">:=") return "ge";
    if (op == "<" || op == "<:") return "lt";
    if (op == "<=" || op == "<:=") return "le";
    return op == "=" ? "eq" : op == "!=" ? "ne" : "";
}
}  // namespace battle
