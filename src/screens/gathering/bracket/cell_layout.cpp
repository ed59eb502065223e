#include "screens/gathering/bracket/cell_layout.h"

#include <algorithm>
#include <map>

namespace quivel {
using Cell = TournamentCellData;

CellPositions SetupCellPosition(const TournamentData& bracket, int selected) {
    auto const& rounds = bracket.Rounds;
    CellPositions to;
    std::map<const Cell*, std::size_t> places;
    for (auto const& round : rounds) {
        to.emplace_back(round.Cells.size());
        for (std::size_t j = 0; j < round.Cells.size(); ++j) places[&round.Cells[j]] = j;
    }
    if (to.empty()) return to;
    // The round after the selected one is evenly spaced. All others follow from it.
    int const last = int(rounds.size()) - 1, anchor = std::min(selected + 1, last);
    for (std::size_t j = 0; j < to[std::size_t(anchor)].size(); ++j)
        to[std::size_t(anchor)][j] = -PARENT_CELL_INTERVAL * float(j);

    float interval = PARENT_CELL_INTERVAL;
    for (int k = anchor - 1; k >= 0; --k) {  // earlier rounds
        auto const &next = rounds[std::size_t(k) + 1], &round = rounds[std::size_t(k)];
        auto &own = to[std::size_t(k)], &others = to[std::size_t(k) + 1];
        if (!next.IsExtraRound) interval /= 2;
        for (std::size_t j = 0; j < own.size(); ++j) {
            if (next.IsExtraRound) {
                own[j] = others[std::min(j, others.size() - 1)];
                continue;
            }
            auto const* const parent = round.Cells[j].Parent;
            float const below = parent && parent->Children[1] == &round.Cells[j] ? interval : 0;
            own[j] = (parent ? others[places[parent]] : 0) + interval / 2 - below;
        }
    }
    for (int n = anchor + 1; n <= last; ++n) {  // later rounds
        auto const &round = rounds[std::size_t(n)], &before = rounds[std::size_t(n) - 1];
        auto &own = to[std::size_t(n)], &others = to[std::size_t(n) - 1];
        float lowest = 0;
        for (std::size_t j = 0; j < own.size(); ++j) {
            if (round.IsExtraRound) {
                own[j] = others[std::min(j, others.size() - 1)];
                continue;
            }
            auto const child = std::ranges::find(before.Cells, &round.Cells[j], &Cell::Parent);
            if (child == before.Cells.end()) {
                own[j] = lowest - PARENT_CELL_INTERVAL;
                continue;
            }
            auto const c = std::size_t(child - before.Cells.begin());
            own[j] = lowest = (others[c] + others[std::min(c + 1, others.size() - 1)]) / 2;
        }
    }
    return to;
}

CurrentCells GetCurrentTabAndCell(const TournamentDataList& list, int viewerId) {
    using enum Cell::CellState;
    auto const isCurrent = [viewerId](const Cell& cell) {
        return cell.State != Blank && cell.State != LoseByDefault && (!viewerId || cell.ViewerId == viewerId);
    };
    CurrentCells now;
    for (auto const& bracket : list) {
        const Cell* current = nullptr;
        for (auto round = bracket.Rounds.rbegin(); round != bracket.Rounds.rend() && !current; ++round)
            if (auto const cell = std::ranges::find_if(round->Cells, isCurrent); cell != round->Cells.end())
                current = &*cell;
        now.cells.push_back(current);
    }
    if (list.size() < 2 || !now.cells[0] || !now.cells[1]) return now;
    auto const& winners = list[0].Rounds;
    bool const isInFinal = winners.size() >= 2 && now.cells[0]->Round == &winners[winners.size() - 2];
    now.isLosersTab = now.cells[0]->State == Lose && !isInFinal;
    return now;
}
}  // namespace quivel
