// The lines that sum up what skills have changed on a card. Records of battles hold them, too.
#pragma once
#include <cstdint>

namespace battle {
// clang-format off
enum class ReplayBuffInfoTextType : std::uint8_t {  // replays store the numbers
    Cost, StatusBuff, Quick, Rush, Killer, AttackCount, IgnoreGuard, ConsumeEpModifier, AllDamageShield, NextDamageShield,
    SkillDamageShield, SpellDamageShield, AllDamageCut, NextDamageCut, SkillDamageCut, DamageClipping
};
// clang-format on
struct ReplayBuffInfoLabel {
    ReplayBuffInfoTextType Type{};
    int Value = -1;  // -1: the card itself tells it
    bool operator==(const ReplayBuffInfoLabel&) const = default;
};
}  // namespace battle
