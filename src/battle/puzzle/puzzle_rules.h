// A puzzle: a board from a table, one turn, and a condition that solves it. A further attempt begins with the same
// board.
#pragma once
#include <string>
#include <string_view>

#include "battle/model/battle.h"
#include "battle/model/battle_context.h"
#include "masterdata/cards/puzzle_board.h"

namespace battle {
// Whatever lay there before goes without a trace; only the numbers of new cards go on. The player's turn starts after
// it, with one more play point than the table tells. Answers what takes the marks from the cards that have gone.
Vfx LayOutPuzzle(Battle&, const quivel::PuzzleBattleMasterData&);

// In the language of card texts, asked from the player's side. Empty: never.
bool CheckWinCondition(const Battle&, std::string_view condition);

// A puzzle that nobody sees. Fallen leaders alone end nothing.
struct PuzzleContext : IBattleContext {
    explicit PuzzleContext(const quivel::PuzzleBattleMasterData& board) : Board(board) {}
    bool IsBattleEnd(const Battle&) const override { return false; }
    Vfx JudgeBattleResult(Battle&) override { return {}; }
    bool IsSolved(const Battle& battle) const { return CheckWinCondition(battle, Board.WinCondition); }
    const quivel::PuzzleBattleMasterData& Board;
};
void StartPuzzle(Battle&, const quivel::PuzzleBattleMasterData&);  // to the player's turn

// All that a player sees of it, and what his cards can do: equal boards have equal texts.
std::string DescribeBoard(const Battle&);
}  // namespace battle
