// Abilities and states that skills give.
#include "battle/skill_board.h"

namespace battle {
TEST(AbilitySkills, GiveTheirTargetsSomething) {
    auto const has = [](Ability ability) {
        return [=](const Board& board) { return int(board.My(0).SkillApplyInformation.Has(ability)); };
    };
    auto const gives = [](std::string_view word) { return S(word, "when_play", "me.inplay_other_self.unit"); };
    EachDoes({{"guard", gives("guard"), has(Ability::Guard), 0, 1},
              {"drain", gives("drain"), has(Ability::Drain), 0, 1},
              {"untouchable", gives("untouchable"), has(Ability::Untouchable), 0, 1}});
}
}  // namespace battle
