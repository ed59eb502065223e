// Where the places of a bracket stand, one above the other, while a round is looked at.
#pragma once
#include <vector>

#include "net/requests/gathering/tournament_data.h"

namespace quivel {
// By round and place. The round right of the selected one is spread evenly; those left of it stand closer together, each
// pair around the place that it leads to; those right of it in the middle of the two that lead there.
using CellPositions = std::vector<std::vector<float>>;
inline constexpr float PARENT_CELL_INTERVAL = 200;
CellPositions SetupCellPosition(const TournamentData&, int selectedRound);

// What a tournament opens with: in each bracket the latest place of the player, or of anybody, and which one is shown.
struct CurrentCells {
    std::vector<const TournamentCellData*> cells;  // none: nobody is there
    bool isLosersTab = false;
};
CurrentCells GetCurrentTabAndCell(const TournamentDataList&, int viewerId);  // 0: of anybody
}  // namespace quivel
