// Damage and healing; attack, life, cost and points.
#include "battle/skill_board.h"

namespace battle {
TEST(DamageSkills, ChangeAttackAndLife) {
    struct Case {
        const char* name;
        std::string skill;
        std::string mine, theirs;
    };
    for (auto const& [name, skill, mine, theirs] : std::vector<Case>{
             {"damage to all", S("damage", "when_play", "op.inplay.unit", "damage=1"), "2/2 1/1", "2/2 3/3"},
             {"shared out from the oldest", S("damage", "when_play", "op.inplay.unit", "damage=4&type=oldest"),
              "2/2 1/1", "3/3"},
             {"one amount each", S("damage", "when_play", "op.inplay.unit", "damage=1:2&type=oldest_each_target"),
              "2/2 1/1", "2/2 3/2"},
             {"nothing without an amount", S("damage", "when_play", "op.inplay.unit"), "2/2 1/1", "2/3 3/4"},
             {"more for others", S("powerup", "when_play", "me.inplay_other_self.unit", "add_offense=1&add_life=2"),
              "3/4 1/1", "2/3 3/4"},
             {"twice as much", S("powerup", "when_play", "me.inplay_other_self.unit", "multiply_offense=2"), "4/2 1/1",
              "2/3 3/4"},
             {"less can kill", S("power_modifier", "when_play", "op.inplay.unit", "gain_life=3"), "2/2 1/1", "3/1"},
             {"set values", S("power_down", "when_play", "op.inplay.unit", "set_offense=0&set_life=1"), "2/2 1/1",
              "0/1 0/1"},
             {"less attack", S("power_down", "when_play", "op.inplay.unit", "gain_offense=1"), "2/2 1/1", "1/3 2/4"}}) {
        auto board =
            Board().Mine({Follower(2, 2)}).Foes({Follower(2, 3), Follower(3, 4)}).Hand({Follower(1, 1).Skill(skill)});
        Play(board);
        EXPECT_EQ(MyPlay(board), mine) << name;
        EXPECT_EQ(TheirPlay(board), theirs) << name;
        for (auto& line : board.Context().log) ADD_FAILURE() << name << ": " << line;
    }
}
}  // namespace battle
