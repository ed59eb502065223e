// Whole decisions of the AI on small boards.
#include <gtest/gtest.h>

#include "ai_board.h"
#include "battle/ai/player/ai_duel_player.h"
#include "battle/ai/player/ai_player.h"
#include "battle/memory/state_hash.h"

namespace battle::ai {
namespace {
// Lets the AI decide on real boards and mostly checks the operations it answers with or the state
// they lead to. Think gets the state of a board and returns one operation, which RunOperation
// carries out, so whole turns are played by repeating the two until the turn or the battle ends.
// Thinker is an AI with empty tables, for tests that need no knowledge about cards; the others
// fill an AIDataLibrary first. The last test plays entire battles against a random player.
struct Thinker : EnemyAI {
    Thinker() : EnemyAI(AIDataLibrary(), {}, true, 2) {}
};

TEST(Thinking, AWinPastAWardIsFound) {
    // With 3 life, the 2/2 removes the Ward and the 3/3 hits for exactly 3. With 5 life, the 3/3
    // needs the 2 attack from evolving. With 7 life the Ward is a 1/1, so the 1/1 can remove it
    // and 4 + 3 is just enough. Spending a larger follower on the Ward would miss the win.
    struct {
        int life;  // life of the opponent's leader
        std::initializer_list<TestCard> mine;
    } const cases[] = {
        {3, {Follower(3, 3), Follower(2, 2)}},                  // the smaller follower must destroy the Ward
        {5, {Follower(3, 3), Follower(2, 2)}},                  // the larger one must also evolve
        {7, {Follower(4, 1), Follower(1, 1), Follower(3, 3)}},  // two of the three can attack the leader
    };
    for (auto const& [life, mine] : cases) {
        auto const board =
            Leaders(Board().Mine(mine).Foes({Follower(1, life == 7 ? 1 : 2), Follower(6, 6)}).Deck(9), life);
        Give(board.Their(0), Ability::Guard);
        Thinker thinker;
        int operations = 0;
        // The count stops a thinker that never ends its turn. The battle's end is tested too,
        // because the win comes in the middle of a turn.
        while (!board->IsBattleEnd() && board.Me().IsSelfTurn && operations++ < 9)
            EXPECT_TRUE(RunOperation(*board, thinker.Think(board.State())));
        EXPECT_TRUE(board.Foe().Class().IsDead()) << life;
        EXPECT_EQ(thinker.Refused, 0);
    }
}

TEST(Thinking, ACardThatCannotActIsSkipped) {  // even if the tables give it a high value
    auto const board = Leaders(Board().Mine({Follower(5, 5), Follower(1, 1)}).Deck(9));
    auto& tired = board.My(0);
    tired.IsSummonDrunkenness = tired.IsFirstTurn = true;
    // Without evolution points, evolving can't be the answer instead.
    board.Me().CurrentEpCount = 0;
    AIDataLibrary tables;
    // giveSkill makes the tables promise an attack that the battle doesn't allow this turn. The AI
    // therefore tries the 5/5 first, is refused once and falls back to the 1/1.
    tables.RegisterAllyCommonData({tired.BaseCardId(), false, "", 3, "0", "0", "0", {{"giveSkill", "QUICK", ""}}});
    EnemyAI thinker(tables, {}, true, 2);
    auto const answer = thinker.Think(board.State());
    EXPECT_EQ(answer.Type, AIOperationType::ATTACK);
    EXPECT_EQ(answer.Card.Index, board.My(1).Index);
    EXPECT_EQ(thinker.Refused, 1);
}

// otherwise, the AI would save the spell for a better target
TEST(Thinking, ASpellThatSavesTheLeaderIsPlayedAtOnce) {
    auto const three = Spell(5).Skill(
        "(skill:damage)(timing:when_play)(condition:)(target:character=op&target=inplay&card_type=unit&select_count=1)"
        "(option:damage=3)");
    // The second hand adds a stronger card to tempt the AI away from the spell.
    std::initializer_list<TestCard> const hands[] = {{three}, {three, Follower(8, 8, 8)}};  // the AI can't afford both
    for (auto const& hand : hands) {
        auto const board = Leaders(Board().Foes({Follower(6, 3)}).Hand(hand).Deck(9));
        // Damage of 14 brings the leader within reach of the 6/3's attack. The spell's 3 damage is
        // exactly enough to destroy that follower.
        board.Me().Class().AddLifeModifier(board->Make<DamageCardParameterModifier>(board->Stamp(14)));
        board.Me().CurrentEpCount = 0;
        AIDataLibrary tables;
        // The playLimit of 50 is what would hold the spell back on a harmless board.
        tables.RegisterAllyCommonData(
            {board.InHand(0).BaseCardId(), false, "", 3, "0", "0", "0", {{"playLimit", "50", ""}}});
        EnemyAI thinker(tables, {}, true, 2);
        while (board.Me().IsSelfTurn) ASSERT_TRUE(RunOperation(*board, thinker.Think(board.State())));
        EXPECT_EQ(board.Foe().InPlayCards().Count(), 0) << hand.size();
    }
}

// The 3/1's skill makes its owner lose at the end of the own turn if it is still in play.
// Attacking the 1/5 costs it its single life, while attacking the leader would leave it alive.
TEST(Thinking, ACardThatWouldLoseTheBattleIsSacrificed) {
    auto const board = Leaders(Board()
                                   .Mine({Follower(3, 1).Skill("(skill:special_lose)(timing:self_turn_end)(condition:"
                                                               "character=me&target=inplay_self)(target:character=me&"
                                                               "target=inplay&card_type=class)(option:none)")})
                                   .Foes({Follower(1, 5)})
                                   .Deck(9));
    // An evolved 3/1 would have more life and could survive the fight.
    board.Me().CurrentEpCount = 0;
    Thinker thinker;
    while (!board->IsBattleEnd() && board.Me().IsSelfTurn)
        ASSERT_TRUE(RunOperation(*board, thinker.Think(board.State())));
    EXPECT_FALSE(board.Me().Class().IsDead());
}

TEST(Thinking, RoomIsMadeForAStrongCard) {
    // Five followers fill the AI's side, so the 8/8 can't be played until one of them has fallen
    // in an attack on the enemy 1/1.
    auto const board =
        Leaders(Board()
                    .Mine({Follower(1, 1), Follower(1, 1), Follower(1, 1), Follower(1, 1), Follower(1, 1)})
                    .Foes({Follower(1, 1)})
                    .Hand({Follower(8, 8, 8)})
                    .Deck(9));
    Thinker thinker;
    auto const first = thinker.Think(board.State());
    EXPECT_EQ(first.Type, AIOperationType::ATTACK);
    EXPECT_TRUE(RunOperation(*board, first));
    EXPECT_EQ(thinker.Think(board.State()).Type, AIOperationType::PLAY);
}

TEST(Thinking, WithoutTimeItStillPlays) {
    auto const board = Leaders(Board()
                                   .Mine({Follower(3, 3), Follower(2, 2), Follower(4, 4), Follower(1, 5)})
                                   .Foes({Follower(2, 2), Follower(3, 1), Follower(5, 3), Follower(1, 1)})
                                   .Hand({Follower(2, 2, 2)})
                                   .Deck(9));
    Thinker thinker;
    // Leaves almost no search, yet the turn must still use all four attackers and play the card in
    // the hand.
    thinker.SimulatedMovesLimit = 1;
    int attacks = 0;
    while (board.Me().IsSelfTurn) {
        auto const answer = thinker.Think(board.State());
        attacks += answer.Type == AIOperationType::ATTACK;
        ASSERT_TRUE(RunOperation(*board, answer));
    }
    EXPECT_EQ(attacks, 4);
    EXPECT_EQ(board.Me().HandCardList.Count(), 0);
}

TEST(Thinking, TheStyleDelaysTheEndOfATurn) {
    AIDataLibrary tables;
    tables.RegisterCommonStyle({{1, "All", 1, "delayTurnEndTime", "2 ; 2", ""}});
    EnemyAI thinker(tables, {}, true, 2);
    // The temporary board lives until the end of this statement, so its state is valid while the
    // AI thinks.
    auto const answer = thinker.Think(Leaders(Board().Deck(9)).State());
    EXPECT_EQ(answer.Type, AIOperationType::TURNEND);
    EXPECT_EQ(answer.TurnEndDelay, 2);
}

TEST(Thinking, ThinkingDoesNotChangeTheBattle) {
    auto const board = Leaders(
        Board().Mine({Follower(3, 3)}).Foes({Follower(2, 2)}).Hand({Follower(4, 4, 3), Follower(1, 1)}).Deck(9));
    auto const before = StateHash::Of(*board);
    // Two separate thinkers must reach the same answer from the same state, so a decision can't
    // depend on chance or on earlier thinking.
    Thinker one, other;
    auto const answer = one.Think(board.State());
    EXPECT_EQ(StateHash::Of(*board), before);
    EXPECT_EQ(Operation(answer), Operation(other.Think(board.State())));
    // Ending the turn at once would meet the checks above without showing much.
    EXPECT_NE(answer.Type, AIOperationType::TURNEND);
}

TEST(Thinking, TheMulliganKeepsCheapCards) {
    // The hand is judged as a whole: 3 and 4 are kept beside a 2, but beside a 1 all three cards
    // go back.
    struct {
        std::vector<int> costs, exchanged;
    } const cases[] = {
        {{2, 1, 3}, {}},
        {{2, 3, 4}, {}},
        {{5, 2, 6}, {0, 2}},
        {{1, 3, 4}, {0, 1, 2}},
    };
    for (auto const& [costs, exchanged] : cases) {
        auto board = Leaders(Board());
        for (int const cost : costs) board.Hand({Follower(1, 1, cost)});
        std::vector<int> wanted;
        // The cases give places in the hand, but Mulligan answers with the cards' Index values.
        for (int const at : exchanged) wanted.push_back(board.InHand(at).Index);
        EXPECT_EQ(Thinker().Mulligan(board.State()), wanted) << costs[0];
    }
}

TEST(Thinking, WholeBattlesWithTheSamplesDecks) {
    // Reads the built content folder, so the content has to be built before this test can run. The
    // callback ignores its messages.
    SampleCards const sample(SOURCE_DIR "/build/content", [](int, std::string_view, std::string_view) {});
    auto const ai = MakeAIPlayer(std::make_shared<AIDataLibrary>());
    auto const result = HoldContest(sample.Cards, {sample.Decks, sample.Decks}, 1, 3, ai, MakeRandomPlayer);
    EXPECT_EQ(result.Unfinished, 0);
    EXPECT_EQ(result.Refused, 0);
    // Even with empty tables, the AI must win more than three times as often as the random player.
    EXPECT_GT(result.Wins[0], 3 * result.Wins[1]);
}
}  // namespace
}  // namespace battle::ai
