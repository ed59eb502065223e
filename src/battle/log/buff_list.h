// Lists what skills changed on a card, for its detail panel and for replays: one entry per source, and summary lines
// below.
#pragma once
#include "battle/log/log_texts.h"
#include "battle/memory/card_list.h"

namespace battle {
struct BuffInfo;

std::vector<const BuffInfo*> GetDistinctBuffList(const BattleCardBase&);  // equal entries are merged
// The card whose text explains an entry. For some lasting effects on leaders, only the skill knows it.
BattleCardBase* OwnerOf(const BuffInfo&, const BattleCardBase& changed);
CardList GetNoConsumeEpCards(const BattleCardBase&);  // other cards that let followers like this one evolve for free
inline bool IsNeedNoConsumeEp(const BattleCardBase& card) { return !GetNoConsumeEpCards(card).Empty(); }

// clang-format off
enum class ReplayBuffInfoTextType : std::uint8_t {  // replays store these numbers
    Cost, StatusBuff, Quick, Rush, Killer, AttackCount, IgnoreGuard, ConsumeEpModifier, AllDamageShield, NextDamageShield,
    SkillDamageShield, SpellDamageShield, AllDamageCut, NextDamageCut, SkillDamageCut, DamageClipping
};
// clang-format on
struct ReplayBuffInfoLabel {
    ReplayBuffInfoTextType Type;
    int Value = -1;  // -1: use the card's current value
    bool operator==(const ReplayBuffInfoLabel&) const = default;
};
std::vector<ReplayBuffInfoLabel> GetBuffDetailLabel(const BattleCardBase&);  // in display order
struct BuffSummary {                                                         // what the panel shows below the list
    CardList NoConsumeEpCards;
    std::vector<ReplayBuffInfoLabel> Labels;
};
std::string GetBuffDetailText(const BattleCardBase&, const std::vector<ReplayBuffInfoLabel>&,
                              const BattleLogUtility::Text&);
}  // namespace battle
