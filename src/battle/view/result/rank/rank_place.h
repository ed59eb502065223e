// Calculates the rank and its progress from a number of points.
#pragma once
#include <cstdint>
#include <vector>

namespace quivel {
struct RankInfo;
}

namespace battle {
struct RankPlace {
    int rank = 0;
    int now = 0, need = 0;  // points within the rank, and points that the rank needs; need is 0 for the last rank
    int Next() const { return need > now ? need - now : 0; }
    float Filled() const;
};
// The points count through all previous ranks. ownRank: a rank that the player keeps; 0: only the points decide.
RankPlace PlaceOf(std::int64_t points, const std::vector<quivel::RankInfo>& ranks, int ownRank = 0);
// The sum of points that all ranks below master need. Masters have separate points, which are added to it.
std::int64_t PointsToMaster(const std::vector<quivel::RankInfo>& ranks);
}  // namespace battle
