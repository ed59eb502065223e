// Looks through all that a player can do in a puzzle's turn until one way solves it.
#pragma once
#include <string>
#include <vector>

#include "battle/duel/random_player.h"
#include "battle/puzzle/puzzle_rules.h"

namespace battle {
// A move as it can be told and made on another board: cards by their names, "p12".
struct PuzzleStep {
    Move::Kind What;
    std::string Card, Target;           // the target of an attack
    std::vector<std::string> Selected;  // what the card asks for
    std::vector<int> Ids;               // forms that are chosen
};
struct PuzzleSolution {
    bool IsFound = false;
    std::vector<PuzzleStep> Steps;
    int Boards = 0;  // so many different ones were looked at
};
PuzzleSolution SolvePuzzle(const ICardSource&, const quivel::PuzzleBattleMasterData&, int maxBoards = 300000);
bool MakePuzzleStep(Battle&, const PuzzleStep&);  // false: the rules don't offer it
std::string Tell(const Battle&, const PuzzleStep&);
}  // namespace battle
