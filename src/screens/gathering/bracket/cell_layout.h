// Calculates the vertical positions of a bracket's cells while a round is selected.
#pragma once
#include <vector>

#include "net/requests/gathering/tournament_data.h"

namespace quivel {
// Positions by round and cell. The round after the selected one is evenly spaced. In earlier rounds, the cells stand
// closer together, each pair around the cell to which it leads. In later rounds, each cell is in the middle of the two
// that lead to it.
using CellPositions = std::vector<std::vector<float>>;
inline constexpr float PARENT_CELL_INTERVAL = 200;
CellPositions SetupCellPosition(const TournamentData&, int selectedRound);

// Where a tournament opens: in each bracket at the player's latest cell, or else at the latest cell of any player; and
// which bracket is shown.
struct CurrentCells {
    std::vector<const TournamentCellData*> cells;  // null if the bracket has no players yet
    bool isLosersTab = false;
};
CurrentCells GetCurrentTabAndCell(const TournamentDataList&, int viewerId);  // viewerId 0: any player
}  // namespace quivel
