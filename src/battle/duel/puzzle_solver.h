// Looks through all that a player can do in a puzzle's turn until one way solves it.
#pragma once
#include <vector>

#include "battle/flow/operation.h"
#include "battle/puzzle/puzzle_rules.h"

namespace battle {
struct PuzzleSolution {
    bool IsFound = false;
    std::vector<Operation> Steps;
    int Boards = 0;  // so many different ones were looked at
};
PuzzleSolution SolvePuzzle(const ICardSource&, const quivel::PuzzleBattleMasterData&, int maxBoards = 300000);
}  // namespace battle
