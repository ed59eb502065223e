// Searches all moves of the player's turn for a solution of a puzzle.
#pragma once
#include <vector>

#include "battle/flow/operation.h"
#include "battle/puzzle/puzzle_rules.h"

namespace battle {
struct PuzzleSolution {
    bool IsFound = false;
    std::vector<Operation> Steps;
    int Boards = 0;  // different boards that it checked
};
PuzzleSolution SolvePuzzle(const ICardSource&, const quivel::PuzzleBattleMasterData&, int maxBoards = 300000);
}  // namespace battle
