#include "battle/ai/field/card_skill_hash.h"

#include "battle/ai/script/ai_expressions.h"
#include "battle/skill/run/skill_base.h"

namespace battle::ai {
static std::uint64_t HashOfText(std::string_view text) { return std::uint64_t(std::int64_t(TextHash(text))); }

std::uint64_t GetSingleSkillBaseHash(const SkillBase& skill) {
    auto const& texts = skill.Declaration();
    return HashOfText(texts.type) * 6007 + HashOfText(texts.timing) * 17 + HashOfText(texts.option) * 47 +
           HashOfText(texts.condition) * 107 + HashOfText(texts.target) * 227;
}
std::vector<std::string> GetSingleSkillHashStringList(const SkillCollectionBase& skills) {
    std::vector<std::string> hashes;
    for (auto const& skill : skills) hashes.push_back(std::to_string(GetSingleSkillBaseHash(skill)));
    return hashes;
}
std::uint64_t GetSkillCollectionHash(const SkillCollectionBase& skills) {
    std::uint64_t sum = 0;
    for (auto const& skill : skills) sum += GetSingleSkillBaseHash(skill);
    return sum;
}
std::uint64_t GetSkillHash(const BattleCardBase& card, int skillHashVersion) {
    std::uint64_t repeated = 0;
    if (skillHashVersion >= 1)
        card.SkillApplyInformation.EachInfo<RepeatSkillInfo>(Ability::RepeatSkill, [&](const RepeatSkillInfo& info) {
            repeated += HashOfText(info.Timing) * 37 + HashOfText(info.Target) * 67 +
                        (info.Skill ? GetSingleSkillBaseHash(*info.Skill) : 0) + (info.IsRemoveReservation ? 127 : 0);
        });
    return GetSkillCollectionHash(card.Skills()) * 2591 + repeated * 131;
}
}  // namespace battle::ai
