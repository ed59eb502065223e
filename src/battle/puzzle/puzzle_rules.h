// A puzzle: a board from a table, one turn, and a condition for solving it. Every attempt starts with the same board.
#pragma once
#include <string>
#include <string_view>

#include "battle/model/battle.h"
#include "battle/model/battle_context.h"
#include "masterdata/cards/puzzle_board.h"

namespace battle {
// Replaces the whole board without triggering anything. Only card numbers continue. The player's turn starts afterwards
// and adds one play point. Returns effects that remove the marks of the old cards.
Vfx LayOutPuzzle(Battle&, const quivel::PuzzleBattleMasterData&);

// `condition` is written like a condition in a card text, for the player's side. An empty condition is never true.
bool CheckWinCondition(const Battle&, std::string_view condition);

// A puzzle without a screen. It doesn't end when a leader dies.
struct PuzzleContext : IBattleContext {
    explicit PuzzleContext(const quivel::PuzzleBattleMasterData& board) : Board(board) {}
    bool IsBattleEnd(const Battle&) const override { return false; }
    Vfx JudgeBattleResult(Battle&) override { return {}; }
    bool IsSolved(const Battle& battle) const { return CheckWinCondition(battle, Board.WinCondition); }
    const quivel::PuzzleBattleMasterData& Board;
};
void StartPuzzle(Battle&, const quivel::PuzzleBattleMasterData&);  // sets up the board and starts the player's turn

// Describes everything that the player sees or can do. Equal boards have equal descriptions.
std::string DescribeBoard(const Battle&);
}  // namespace battle
