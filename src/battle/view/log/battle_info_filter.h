// A number about a side, as a row of the table names it: a condition and a value in the language of card texts.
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
    std::string Desc;                             // its text's id
    const SkillDeclaration* Condition = nullptr;  // none: always
    SkillOptions OptionValue;
};
std::vector<BattleInfoFilter> BattleInfoFiltersOf(const ShownBattle&, bool isPlayer);  // for the classes of its deck
}  // namespace battle
