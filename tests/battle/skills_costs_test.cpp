// Skills that change costs, play points and evolution points.
#include "battle/moves/turn_flow.h"
#include "battle/skill_board.h"

namespace battle {
namespace {
// Reads the last card in hand, so the hand must hold at least one card: with none, the index would
// be -1. The cost rows rely on Five to supply the card that is measured.
int CostInHand(const Board& board) { return board.InHand(board.Me().HandCardList.Count() - 1).Cost(); }
int Pp(const Board& board) { return board.Me().Pp; }
int PpTotal(const Board& board) { return board.Me().PpTotal; }
int Ep(const Board& board) { return board.Me().CurrentEpCount; }
void Five(Board& board) { board.Hand({Follower(1, 1, 5)}); }
// Starting with 5 points below a total of 8 leaves room to see points grow and to see where they
// stop.
void Points(Board& board) { board.Me().Pp = 5, board.Me().PpTotal = 8; }

TEST(CostSkills, ChangeCostsAndPoints) {
    std::string const hand = "character=me&target=hand&card_type=all",
                      leader = "character=me&target=inplay&card_type=class";
    // A row holds a name, a skill, a reading, its values before and after, then optionally a setup
    // and a later action. Halving a cost of 5 gives 3 or 2, depending on the rounding. Adding 9
    // points to 5 stops at the total of 8. With gain_pp=2, 5 points fall to 2 and not to 3, as
    // playing the card takes a point too. Two turn ends lead back to the player's own turn, where
    // the total has grown to 9, so decrease_turn_pp=1 leaves 8 points.
    EachDoes({
        {"cheaper", S("cost_change", "when_play", hand, "add=-2"), CostInHand, 5, 3, Five},
        {"a set cost", S("cost_change", "when_play", hand, "set=1"), CostInHand, 5, 1, Five},
        {"half, rounded up", S("cost_change", "when_play", hand, "add=half"), CostInHand, 5, 3, Five},
        {"half, rounded down", S("cost_change", "when_play", hand, "add=half_round_down"), CostInHand, 5, 2, Five},
        {"from a range of one", S("cost_change", "when_play", hand, "random_set_range=4:4"), CostInHand, 5, 4, Five},
        {"more points", S("pp_modifier", "when_play", leader, "add_pp=9"), Pp, 5, 8, Points},
        {"fewer points", S("pp_modifier", "when_play", leader, "gain_pp=2"), Pp, 5, 2, Points},
        {"set points", S("pp_modifier", "when_play", leader, "set_pp=7"), Pp, 5, 7, Points},
        {"a higher total", S("pp_modifier", "when_play", leader, "add_pptotal=1"), PpTotal, 8, 9, Points},
        {"the total of the target's side",
         S("pp_modifier", "when_play", "character=op&target=inplay&card_type=class", "set_pptotal=3"),
         [](const Board& board) { return board.Foe().PpTotal; }, 10, 3},
        {"a total that stays", S("not_decrease_pp", "when_play", leader), PpTotal, 8, 8, Points,
         [](const Board& board) { AddPpTotal(board.Me(), -2); }},
        {"a total that doesn't grow", S("turn_start_fixed_pp", "when_play", leader), PpTotal, 8, 8, Points,
         [](const Board& board) { PlayToEnd(EndTurn(*board)), PlayToEnd(EndTurn(*board)); }},
        {"one point less each turn", S("pp_modifier", "when_play", leader, "decrease_turn_pp=1"), Pp, 5, 8, Points,
         [](const Board& board) { PlayToEnd(EndTurn(*board)), PlayToEnd(EndTurn(*board)); }},
        {"evolution points", S("possess_ep_modifier", "when_play", leader, "add_ep=1"), Ep, 1, 2,
         [](Board& board) { board.Me().CurrentEpCount = 1; }},
        {"a third evolution point", S("possess_ep_modifier", "when_play", leader, "set_ep=3"), Ep, 2, 3},
        {"evolves for nothing", S("consume_ep_modifier", "when_play", "character=me&target=inplay&card_type=unit"), Ep,
         2, 2, [](Board& board) { board.Me().NowTurnEvol = true; },
         [](const Board& board) { PlayToEnd(ActionProcessor(board.Me()).Evolution(board.My(0))); }},
    });
}
TEST(CostSkills, AChangedCostEndsWithItsSkill) {
    auto board = Board().Mine({Follower(1, 1)}).Deck(5);
    // The reduction comes from a card that stays in play, and its target is the whole hand, so the
    // follower that costs 5 drops to 3 while that card is there.
    board.Hand({Follower(1, 1).Skill(
                    S("cost_change", "when_change_inplay", "character=me&target=hand&card_type=all", "add=-2")),
                Follower(1, 1, 5)});
    Play(board);
    EXPECT_EQ(CostInHand(board), 3);
    SkillProcessor queue(*board);
    // The played card is the second in play, after the follower from the setup. Stop returns work
    // that still has to be run to its end before the cost is read again.
    for (auto& skill : board.My(1).Skills()) PlayToEnd(skill.Stop(&queue).main);
    EXPECT_EQ(CostInHand(board), 5);
}
}  // namespace
}  // namespace battle
