// What a card's text declares: compiled once per text, never changed, shared by all battles and threads.
#pragma once
#include "battle/model/card_list.h"

namespace battle {
enum class ContentKeyword : std::uint16_t;
enum class SkillKeyword : std::uint8_t;

struct SkillDeclaration {
    SkillKeyword Keyword{};
    TimingMask Timings;
    bool Answers(const TimingMask& timings) const { return Timings.Meets(timings); }
};

// One card's hold on a declaration: the part that changes. Cards that share a skill share this.
struct SkillBuildInfo {
    const SkillDeclaration* Declaration;
    Link<BattleCardBase> PreviousSkillOwner;
};
}  // namespace battle
