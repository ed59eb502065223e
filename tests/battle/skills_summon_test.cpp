// Skills that put cards into play, transform or draw them.
#include "battle/moves/card_movements.h"
#include "battle/skill_board.h"

namespace battle {
// Tokens enter after the played follower, and the ones that find no free place are dropped without
// stopping the play.
TEST(SummonSkills, TokensNeedRoom) {
    auto const token = TestCards::All().Add(Follower(1, 1));
    auto const ids = std::to_string(token);
    struct Case {
        std::string option;
        int before, after;
    };
    // The expected count includes the played follower: with repeat_count=2, 1 before + 1 played +
    // 2 tokens = 4. From 2 before, nine repeats end at 5, so two of the nine tokens enter. Zero
    // repeats and id 77 add no token.
    for (auto const& [option, before, after] : std::vector<Case>{{"summon_token=" + ids, 1, 3},
                                                                 {"summon_token=" + ids + "&repeat_count=2", 1, 4},
                                                                 {"summon_token=" + ids + "&repeat_count=9", 2, 5},
                                                                 {"summon_token=" + ids + "&repeat_count=0", 1, 2},
                                                                 {"summon_token=77", 1, 2}}) {
        auto board = Board().Hand({Follower(1, 1).Skill(S("summon_token", "when_play", "none", option))});
        for (int i = 0; i < before; ++i) board.Mine({Follower(1, 1)});
        Play(board);
        EXPECT_EQ(board.Me().InPlayCards().Count(), after) << option;
    }
}

TEST(SummonSkills, CardsSummonedTogetherReactOnlyToLaterOnes) {
    auto const proud = Follower(1, 1).Skill(S("powerup", "when_summon_other", "me.inplay_self", "add_offense=1"));
    auto const ids = std::to_string(TestCards::All().Add(proud));
    auto board =
        Board().Hand({Follower(5, 5).Skill(S("summon_token", "when_play", "none", "summon_token=" + ids + ":" + ids))});
    Play(board);
    // The first token sees the second arrive and grows to 2/1. The second has nothing after it,
    // and neither counts the 5/5 that was already in play.
    EXPECT_EQ(MyPlay(board), "5/5 2/1 1/1");
}

TEST(SummonSkills, ReanimateTheMostExpensiveDestroyedCard) {
    auto const reanimate = S("summon_token", "when_play",
                             "character=me&target=destroyed_card_list&card_type=unit&status_cost<:=4&random_count=1");
    auto board =
        Board().Mine({Follower(3, 3, 3), Follower(4, 4, 4), Follower(5, 5, 5)}).Hand({Follower(1, 1).Skill(reanimate)});
    EXPECT_TRUE(board.InHand(0).HasSkillReanimate());
    EXPECT_FALSE(board.My(0).HasSkillReanimate());
    // The next card moves up to index 0 when one leaves, so this destroys the costs 3, 4 and 5 in
    // turn.
    for (int left = 3; left > 0; --left) {
        SkillProcessor queue(*board);
        board.My(0).FlagCardAsDestroyedBySkill();
        PlayToEnd(CardManagement(board.My(0), queue, CARD_MANAGEMENT::DESTROY));
        PlayToEnd(queue.Process(board.Me()));
    }
    Play(board);
    // Costs 3 and 4 pass the limit of 4 and cost 5 doesn't. Of the two that remain, the 4/4 must
    // return, not a random one.
    EXPECT_EQ(MyPlay(board), "1/1 4/4");
    EXPECT_EQ(board.Me().GameReanimatedCards.Count(), 1);
}
}  // namespace battle
