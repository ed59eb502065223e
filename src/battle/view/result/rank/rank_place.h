// Where points stand in a table of ranks.
#pragma once
#include <cstdint>
#include <vector>

namespace quivel {
struct RankInfo;
}

namespace battle {
struct RankPlace {
    int rank = 0;
    int now = 0, need = 0;  // points within the rank, of so many; 0: no rank comes after it
    int Next() const { return need > now ? need - now : 0; }
    float Filled() const;
};
// By the points that all ranks before have needed. ownRank: he keeps it whatever his points say; 0: they decide.
RankPlace PlaceOf(std::int64_t points, const std::vector<quivel::RankInfo>& ranks, int ownRank = 0);
// What all ranks below the masters need together: masters go on from there by points of their own.
std::int64_t PointsToMaster(const std::vector<quivel::RankInfo>& ranks);
}  // namespace battle
