// `CardSkillHashUtility`: hashes that identify skills. Equal texts have equal hashes.
#pragma once
#include "battle/model/card/battle_card_base.h"

namespace battle::ai {
inline constexpr int NEWEST_CARD_SKILL_HASH_VERSION = 1;  // 0 leaves out skills that will be repeated
std::uint64_t GetSingleSkillBaseHash(const SkillBase&);
std::vector<std::string> GetSingleSkillHashStringList(const SkillCollectionBase&);
std::uint64_t GetSkillCollectionHash(const SkillCollectionBase&);
std::uint64_t GetSkillHash(const BattleCardBase&, int skillHashVersion = NEWEST_CARD_SKILL_HASH_VERSION);
}  // namespace battle::ai
