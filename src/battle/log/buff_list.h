// What skills have changed on a card, as its panel lists it and replays record it: an entry for each source, and below
// them lines that sum it up.
#pragma once
#include "battle/log/log_texts.h"
#include "battle/memory/card_list.h"

namespace battle {
struct BuffInfo;

std::vector<const BuffInfo*> GetDistinctBuffList(const BattleCardBase&);  // like ones are one entry
// Whose text says more about an entry. Some lasting gifts to leaders name him only by their skill.
BattleCardBase* OwnerOf(const BuffInfo&, const BattleCardBase& changed);
CardList GetNoConsumeEpCards(const BattleCardBase&);  // beside it, that let followers like it evolve without points
inline bool IsNeedNoConsumeEp(const BattleCardBase& card) { return !GetNoConsumeEpCards(card).Empty(); }

// clang-format off
enum class ReplayBuffInfoTextType : std::uint8_t {  // replays store the numbers
    Cost, StatusBuff, Quick, Rush, Killer, AttackCount, IgnoreGuard, ConsumeEpModifier, AllDamageShield, NextDamageShield,
    SkillDamageShield, SpellDamageShield, AllDamageCut, NextDamageCut, SkillDamageCut, DamageClipping
};
// clang-format on
struct ReplayBuffInfoLabel {
    ReplayBuffInfoTextType Type;
    int Value = -1;  // -1: the card itself tells it
    bool operator==(const ReplayBuffInfoLabel&) const = default;
};
std::vector<ReplayBuffInfoLabel> GetBuffDetailLabel(const BattleCardBase&);  // in the order of its lines
struct BuffSummary {                                                         // what stands beside the entries
    CardList NoConsumeEpCards;
    std::vector<ReplayBuffInfoLabel> Labels;
};
std::string GetBuffDetailText(const BattleCardBase&, const std::vector<ReplayBuffInfoLabel>&,
                              const BattleLogUtility::Text&);
}  // namespace battle
