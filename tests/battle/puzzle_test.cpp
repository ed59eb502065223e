// Puzzles: each puzzle of the sample can be solved, and each attempt begins with the same board.
#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

#include "battle/duel/puzzle_solver.h"
#include "battle/duel/random_player.h"
#include "battle/duel/sample_cards.h"
#include "battle/flow/battle_flow.h"
#include "masterdata/cards/csv_columns.h"

namespace battle {
namespace {
using PuzzleBoard = quivel::PuzzleBattleMasterData;

// Reads a puzzle from each row. The text must begin with a line of titles, as in the file, so the
// rows written by hand below start with one, too.
std::vector<PuzzleBoard> BoardsOf(std::string text) {
    std::vector<PuzzleBoard> boards;
    quivel::CsvReader reader(text, true);
    while (reader.Next()) {
        quivel::CsvColumns columns(reader.Row(), "puzzles");
        boards.emplace_back(columns);
    }
    return boards;
}
// A file that can't be opened gives an empty text and no error, so a test that needs boards must
// check their number.
std::vector<PuzzleBoard> SamplePuzzles() {
    std::ifstream file(SOURCE_DIR "/content/bundles/Master/battle/puzzle_battle_data.csv");
    std::stringstream text;
    text << file.rdbuf();
    return BoardsOf(text.str());
}
// Loaded at the first call and then shared by the tests, which get it as const and can't change
// it.
const SampleCards& PuzzleCards() {
    static SampleCards const cards(SOURCE_DIR "/build/content");
    return cards;
}
}  // namespace

TEST(Puzzle, SampleCanBeSolved) {
    auto const puzzles = SamplePuzzles();
    ASSERT_GE(puzzles.size(), 3u);
    for (auto const& board : puzzles) {
        auto const solution = SolvePuzzle(PuzzleCards().Cards, board);
        ASSERT_TRUE(solution.IsFound) << board.Id;
        PuzzleContext context(board);
        BattleState battle(1, PuzzleCards().Cards, context);
        StartPuzzle(*battle, board);
        for (auto const& step : solution.Steps) {
            // The puzzle must still be open before each step, so a solution with a needless step
            // at its end fails.
            EXPECT_FALSE(context.IsSolved(*battle)) << board.Id;
            EXPECT_TRUE(RunOperation(*battle, step)) << board.Id << ": " << step.ToString(&*battle);
        }
        EXPECT_TRUE(context.IsSolved(*battle)) << board.Id;
    }
}

TEST(Puzzle, SampleIsSeldomSolvedByChance) {
    constexpr int tries = 300;
    // One fixed seed serves all puzzles in turn. A puzzle added in the middle changes the random
    // moves of those after it.
    Chance chance(5);
    for (auto const& board : SamplePuzzles()) {
        PuzzleContext context(board);
        BattleState battle(1, PuzzleCards().Cards, context);
        int solved = 0;
        for (int attempt = 0; attempt < tries; ++attempt) {
            StartPuzzle(*battle, board);
            while (battle->BattlePlayer->IsSelfTurn && !context.IsSolved(*battle)) PlayOn(*battle, chance);
            solved += context.IsSolved(*battle);
        }
        // 300 / 8 is 37 in whole numbers, so up to 36 solved attempts pass.
        EXPECT_LT(solved, tries / 8) << board.Id;
    }
}

TEST(Puzzle, AConditionWithAMistakeIsNeverTrue) {
    IBattleContext silent;
    BattleState const battle(1, PuzzleCards().Cards, silent);
    for (auto const* slip : {"garbage", "character=me&garbage", ""}) EXPECT_FALSE(CheckWinCondition(*battle, slip));
    // The valid half of the second slip is true by itself, so the slip fails because of its other
    // half.
    EXPECT_TRUE(CheckWinCondition(*battle, "character=me"));
}

// Undoes everything: damage, destroyed cards, changes to leaders, an extra turn, an empty deck.
TEST(Puzzle, EveryAttemptBeginsWithTheSameBoard) {
    auto boards = SamplePuzzles();
    for (auto& strange : BoardsOf(
             "title\n"
             "90,6,3,9,2,4,\"101611050,100713010|1\",\"101614010,101614050,101611010,101611060,101414010\",101614050,2,"
             "7,25,5,1,3,"
             "\"101721010_1,101723010|2\",100011010,,1,{op.inplay.unit.count}=9,,\n"
             "91,5,31,9,3,0,\"100511010,101511010,101521010\",\"101541010,100514020,101011010,900014010\",,1,4,1,0,0,0,"
             "\"101414020\",,,0,{me.hand.count}=9,,\n"))
        boards.push_back(std::move(strange));
    Chance chance(7);
    for (auto const& board : boards) {
        PuzzleContext context(board);
        BattleState battle(1, PuzzleCards().Cards, context);
        StartPuzzle(*battle, board);
        // The board that later attempts are compared with. Its lives are checked against the
        // puzzle's data, because equal descriptions would not reveal a wrong start.
        auto const first = DescribeBoard(*battle);
        EXPECT_EQ(battle->BattlePlayer->Class().Life(), board.Player.Life);
        EXPECT_EQ(battle->BattleEnemy->Class().Life(), board.Enemy.Life);
        for (int attempt = 0; attempt < 20; ++attempt) {
            // Chance isn't reset between attempts, so they can leave different boards behind,
            // possibly in the middle of a turn.
            for (int i = 0; i < 12 && battle->BattlePlayer->IsSelfTurn; ++i) PlayOn(*battle, chance);
            StartPuzzle(*battle, board);
            ASSERT_EQ(DescribeBoard(*battle), first) << board.Id << ", attempt " << attempt;
        }
    }
}
}  // namespace battle
