// A row of the statistics table: a condition and a value, written like card texts.
#pragma once
#include <string>
#include <vector>

#include "battle/skill/text/skill_build_info.h"

namespace quivel {
struct BattleInformation;
}

namespace battle {
class ShownBattle;

struct BattleInfoFilter {
    explicit BattleInfoFilter(const quivel::BattleInformation&);
    bool Holds(const SkillFilterVariable& call) const;
    int Value(const SkillFilterVariable& call) const;

    int Priority;
    std::string Desc;                             // id of its text
    const SkillDeclaration* Condition = nullptr;  // none: always shown
    SkillOptions OptionValue;
};
// for the classes of that side's deck
std::vector<BattleInfoFilter> BattleInfoFiltersOf(const ShownBattle&, bool isPlayer);
}  // namespace battle
