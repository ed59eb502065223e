#include "battle/flow/master_cards.h"

#include <algorithm>

namespace battle {
const CardSkillsBuildInfo& MasterCards::SkillsOf(const CardParameter& card) const {
    std::lock_guard const lock(guard_);
    auto& skills = skills_[&card];
    if (!skills) skills = std::make_unique<CardSkillsBuildInfo>(CreateBuildInfo(card, log_));
    return *skills;
}
std::span<const int> MasterCards::PoolOf(CardPool pool, int clan) const {
    auto const* cards = pools_[std::size_t(pool)].Find(clan);
    return cards ? std::span<const int>(*cards) : std::span<const int>();
}
bool MasterCards::IsWhenPlayEffectKeyword(std::string_view word) const {
    return words_.empty() ? ICardSource::IsWhenPlayEffectKeyword(word)
                          : std::ranges::find(words_, word) != words_.end();
}
}  // namespace battle
