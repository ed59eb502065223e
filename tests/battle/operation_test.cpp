// Operations as text and as records, and which operations from outside the rules accept.
#include "battle/flow/operation.h"

#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/skill_board.h"
#include "engine/data/json.h"

namespace battle {
// Text, record and operation must convert into each other without loss. Index 0 is the leader, and
// the cards count on from the board to the hand, so p1 is the follower and p2 the first spell.
TEST(Operation, TextAndRecordMatch) {
    auto const board = Board().Mine({Follower(2, 3)}).Foes({Follower(1, 1)}).Hand({Spell(2), Spell(), Amulet()});
    struct {
        const char *text, *record;
    } const cases[] = {
        {"play p2 > p1 > e1 # 900111010", R"({"ope":"play","index":"p2","skill_target":["p900111010","p1","e1"]})"},
        {"play p2", R"({"ope":"play","index":"p2","id":101211010,"cost":2})"},
        {"attack p1 > e0", R"({"ope":"attack","index":"p1","target":"e0","target_id":0})"},
        {"evolve p1 > e1", R"({"ope":"evolve","index":"p1","reaction":[{"index":"p1","skill_target":["e1"]}]})"},
        {"fuse p3 > p4", R"({"ope":"comp_fusion","index":"p3","skill_target":["p4"]})"},
        {"end", R"({"ope":"turn_end"})"},
    };
    for (auto const& [text, record] : cases) {
        auto const operation = Operation::Parse(text);
        EXPECT_EQ(operation.ToString(), text);
        // The records carry more than the text, such as id, cost and target_id. These extras must
        // not make the operations differ.
        EXPECT_EQ(Operation::FromJson(engine::Json::Parse(record)), operation) << text;
        EXPECT_EQ(Operation::FromJson(operation.ToJson(*board)), operation) << text;
        EXPECT_EQ(operation.Mirrored().Mirrored(), operation);
    }
    // Mirroring swaps the sides of both the card and the target but keeps the indexes.
    EXPECT_EQ(Operation::Parse("attack p1 > e0").Mirrored().ToString(), "attack e1 > p0");
    auto const written = Operation::Parse("play p2 > e1").ToJson(*board);
    EXPECT_EQ(written["cost"].ToInt(), 2);
    EXPECT_EQ(written["id"].ToInt(), board.InHand(0).CardId());

    // An unknown kind of operation gives an empty result, while a damaged index throws an
    // exception.
    EXPECT_FALSE(Operation::FromJson(engine::Json::Parse(R"({"ope":"retire"})")));
    // 4294967301 is 2^32 + 5 and would pass for p5 if it were cut to 32 bits. Signs, spaces and
    // trailing letters must not be skipped either.
    for (auto const* damaged : {"", "p", "p-3", "p+3", "p 3", "px", "p4294967301", "p3x"}) {
        auto record = Operation::Parse("play p2 > e1").ToJson(*board);
        record.Set("index", damaged);
        EXPECT_THROW(Operation::FromJson(record), std::exception) << damaged;
        EXPECT_THROW(Operation::Parse("play " + std::string(damaged)), std::exception) << damaged;
    }
}

TEST(Operation, OnlyOfferedChoicesAreLegal) {
    // A spell that deals 1 damage to as many enemy followers as count says, chosen by the player.
    auto const hit = [](int count) {
        return Spell().Skill(
            S("damage", "when_play", "op.inplay.unit&select_count=" + std::to_string(count), "damage=1"));
    };
    auto const board = Board()
                           .Mine({Follower(2, 2)})                                   // p1
                           .Foes({Follower(1, 5), Follower(1, 5), Follower(1, 5)})   // e1 e2 e3
                           .Hand({hit(1), hit(2), Follower(1, 1), hit(1).Cost(20)})  // p2 p3 p4 p5
                           .FoesHand({Follower(1, 1)})                               // e4
                           .Deck(5);
    struct {
        const char* text;
        // Targets may come in either order, but p3 needs two different ones. p5 has a valid target
        // and fails because of its cost of 20.
        bool isLegal;
    } const cases[] = {
        {"play p2 > e1", true},
        {"play p2", false},
        {"play p2 > p1", false},
        {"play p2 > e1 > e2", false},
        {"play p2 > e4", false},
        {"play p2 > e77", false},
        {"play p3 > e2 > e1", true},
        {"play p3 > e1", false},
        {"play p3 > e1 > e1", false},
        {"play p4", true},
        {"play p4 > e1", false},
        {"play p4 # 900111010", false},
        {"play p5 > e1", false},
        {"play p1", false},
        {"play p0", false},
        {"play p77", false},
        {"play e4", false},
        {"attack p1 > e2", true},
        {"attack p1 > e0", true},
        {"attack p1 > p0", false},
        {"attack p4 > e2", false},
        {"attack p1 > e4", false},
        {"attack e1 > p1", false},
        {"evolve p1", true},
        {"evolve p1 > e1", false},
        {"evolve p4", false},
        {"evolve e1", false},
        {"fuse p4 > p2", false},
        {"end", true},
    };
    // The cases share one board, and the moves below still start from it, so IsLegal must not
    // change anything.
    for (auto const& [text, isLegal] : cases) EXPECT_EQ(IsLegal(*board, Operation::Parse(text)), isLegal) << text;
    EXPECT_FALSE(IsLegal(*board, EndOfTurn(false))) << "it isn't this side's turn";
    EXPECT_FALSE(RunOperation(*board, Operation::Parse("play p2 > p1")));
    EXPECT_EQ(board.Me().HandCardList.Count(), 4) << "illegal operations must change nothing";
    EXPECT_TRUE(RunOperation(*board, Operation::Parse("play p3 > e3 > e1")));
    // Only the two chosen followers lose 1 of their 5 life; e2 keeps 5.
    EXPECT_EQ(TheirPlay(board), "1/4 1/5 1/4");
}

// Plays whole battles with all sample decks, including fusions and choices.
TEST(Operation, AllListedOperationsAreLegal) {
    SampleCards const sample(SOURCE_DIR "/build/content", [](int, std::string_view, std::string_view) {});
    IBattleContext silent;
    for (std::size_t deck = 0; deck < sample.Decks.size(); ++deck) {
        BattleState state(7, sample.Cards, silent);
        // The modulo lets the last decks meet the first ones.
        StartBattle(*state, sample.Decks[deck], sample.Decks[(deck + 3) % sample.Decks.size()], 7);
        Chance chance(deck);
        // The limit turns a battle that doesn't end into a failure of the check below instead of
        // an endless loop.
        for (int operations = 0; !state->IsBattleEnd() && operations < 2000; ++operations) {
            // The list is made anew after each operation, since that changes what can be played.
            // All entries are checked, but just one is run.
            auto const all = AllOperations(state->TurnPlayer());
            for (auto const& one : all)
                ASSERT_TRUE(IsLegal(*state, one))
                    << "class " << sample.Decks[deck].Clan << ", " << one.ToString(&*state);
            ASSERT_TRUE(RunOperation(*state, all[std::size_t(chance.Below(int(all.size())))]));
        }
        EXPECT_TRUE(state->IsBattleEnd()) << "class " << sample.Decks[deck].Clan;
    }
}
}  // namespace battle
