// Skills that change attack, life, cost and points, by damage, healing or otherwise.
#include "battle/skill_board.h"

namespace battle {
TEST(DamageSkills, ChangeAttackAndLife) {
    struct Case {
        const char* name;
        std::string skill;
        std::string mine, theirs;
        // By default the played card gets a first skill that does nothing, so all cases can be
        // built the same way. Only a case that needs a preparing skill replaces it.
        std::string before = S("none", "when_play", "none");
    };
    // The expected values follow from a 2/2 ally, a 1/1 that is played, and enemies 2/3 and 3/4.
    // Sharing out 4 damage from the oldest takes 3 to kill the first and leaves 1 for the second,
    // so 3/3 remains. With damage=1:2 the enemies lose 1 and 2. The modifier adds 1 to both
    // amounts, giving 2/1 and 3/1, even though its preprocess names the first damage as its end.
    for (auto const& [name, skill, mine, theirs, before] : std::vector<Case>{
             {"damage to all", S("damage", "when_play", "op.inplay.unit", "damage=1"), "2/2 1/1", "2/2 3/3"},
             {"shared out from the oldest", S("damage", "when_play", "op.inplay.unit", "damage=4&type=oldest"),
              "2/2 1/1", "3/3"},
             {"one amount each", S("damage", "when_play", "op.inplay.unit", "damage=1:2&type=oldest_each_target"),
              "2/2 1/1", "2/2 3/2"},
             {"more for all of them, though it ends with the first",
              S("damage", "when_play", "op.inplay.unit", "damage=1:2&type=oldest_each_target"), "2/2 1/1", "2/1 3/1",
              S("damage_modifier", "when_play", "me.inplay.class", "add_damage=1", "(preprocess:damage_give_stop)")},
             {"nothing without an amount", S("damage", "when_play", "op.inplay.unit"), "2/2 1/1", "2/3 3/4"},
             {"more for others", S("powerup", "when_play", "me.inplay_other_self.unit", "add_offense=1&add_life=2"),
              "3/4 1/1", "2/3 3/4"},
             {"twice as much", S("powerup", "when_play", "me.inplay_other_self.unit", "multiply_offense=2"), "4/2 1/1",
              "2/3 3/4"},
             {"less can kill", S("power_modifier", "when_play", "op.inplay.unit", "gain_life=3"), "2/2 1/1", "3/1"},
             {"set values", S("power_down", "when_play", "op.inplay.unit", "set_offense=0&set_life=1"), "2/2 1/1",
              "0/1 0/1"},
             {"less attack", S("power_down", "when_play", "op.inplay.unit", "gain_offense=1"), "2/2 1/1", "1/3 2/4"}}) {
        auto board = Board()
                         .Mine({Follower(2, 2)})
                         .Foes({Follower(2, 3), Follower(3, 4)})
                         .Hand({Follower(1, 1).Skill(before).Skill(skill)});
        // The preparing skill was added to the card first, so its effect is in place when the
        // tested skill follows it within the same play.
        Play(board);
        EXPECT_EQ(MyPlay(board), mine) << name;
        EXPECT_EQ(TheirPlay(board), theirs) << name;
        // Values alone can match by chance when a skill was not understood, so any line that the
        // context has logged fails the case as well.
        for (auto& line : board.Context().log) ADD_FAILURE() << name << ": " << line;
    }
}

// A number that the opponent's client has sent applies to all targets of one run.
TEST(DamageSkills, NumbersFromAMessageCountForOneRun) {
    // The sent 5 replaces the skill's own 1 for both targets, so 10 falls to 5. The second run
    // uses 1 again and gives 4. For life the numbers are 10 - 2 = 8, then 7.
    for (auto const& [skill, option, sent, after] :
         {std::tuple(S("damage", "when_pp_healing", "op.inplay.unit", "damage=1"), ContentKeyword::damage, 5,
                     "1/5 1/5, 1/4 1/4"),
          std::tuple(S("power_down", "when_pp_healing", "op.inplay.unit", "gain_life=1"), ContentKeyword::gain_life, 2,
                     "1/8 1/8, 1/7 1/7")}) {
        auto board = Board().Mine({Follower(1, 1).Skill(skill)}).Foes({Follower(1, 10), Follower(1, 10)});
        // The number is stored on the skill itself, under the keyword of the option it replaces,
        // and has to be there before the first run.
        board.My(0).Skills()[0].ReplaceIntData.Add(option, sent);
        std::string seen;
        for (int run = 0; run < 2; ++run) {
            // Each run gets a queue of its own. The skills are first collected in it and take
            // effect only when Process is played to its end.
            SkillProcessor queue(*board);
            StartSkillWhenPpHealing(board.Me(), queue);
            PlayToEnd(queue.Process(board.Me()));
            seen += (run ? ", " : "") + TheirPlay(board);
        }
        EXPECT_EQ(seen, after) << skill;
    }
}

// A recorder opens a record at each "start" and completes it with the change that follows.
TEST(DamageSkills, ReportEachReduction) {
    // An option text with both a set and a gain makes two changes, each with its own start. A
    // reduction by zero reports nothing, not even a start.
    for (auto const& [option, told] : {std::pair("set_offense=5&gain_life=2", "start set start gain "),
                                       std::pair("gain_offense=1", "start gain "), std::pair("gain_offense=-0", "")}) {
        auto board = UsualBoard().Hand({Follower(1, 1).Skill(S("power_down", "when_play", "op.inplay.unit", option))});
        std::string seen;
        auto& events = board.Context().events.player;
        // The handlers must be attached before the card is played. They report once per change and
        // not once per target, since the usual board has two enemies and each word is still
        // expected once.
        events.OnPowerDownStart.On([&](BattlePlayerBase&) { seen += "start "; });
        events.OnPowerDown.On([&](BattlePlayerBase&, SkillBase&, const CardList&, const PowerChange& change) {
            seen += change.IsSet ? "set " : "gain ";
        });
        Play(board);
        EXPECT_EQ(seen, told) << option;
    }
}
}  // namespace battle
