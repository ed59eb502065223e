/*
 * Finds the rank for a number of points by walking up the table and subtracting what each passed
 * rank needs.
 */
#include "battle/view/result/rank/rank_place.h"

#include <algorithm>

#include "engine/core/log.h"
#include "masterdata/player_records.h"

namespace battle {
using quivel::RankInfo;

float RankPlace::Filled() const { return need <= 0 ? 1 : std::clamp(float(now) / float(need), 0.0f, 1.0f); }

// only one of the two is set
static int NeedOf(const RankInfo& rank) { return rank.necessary_point + rank.necessaryMasterPoint; }

// With needs of 100 and 200 before a last rank, 150 points give the second rank with 50 of 200. If
// ownRank isn't in the table, the walk stops at the first rank.
RankPlace PlaceOf(std::int64_t points, const std::vector<RankInfo>& ranks, int ownRank) {
    if (ranks.empty()) return {};
    auto const own = std::ranges::find(ranks, ownRank, &RankInfo::RankId);
    if (ownRank && own == ranks.end()) engine::LogError("the unknown rank " + std::to_string(ownRank));
    auto const isPassed = [&](auto rank) {
        return ownRank ? own != ranks.end() && rank != own : points >= NeedOf(*rank);
    };
    auto const last = ranks.end() - 1;
    auto rank = ranks.begin();
    for (; rank != last && isPassed(rank); ++rank) points -= NeedOf(*rank);
    int const need = rank == last ? 0 : NeedOf(*rank);
    return {rank->RankId, int(ownRank && need ? std::min<std::int64_t>(points, need) : points), need};
}
// Ranks that need master points have no necessary_point, so they add nothing.
std::int64_t PointsToMaster(const std::vector<RankInfo>& ranks) {
    std::int64_t sum = 0;
    for (auto const& rank : ranks) sum += rank.necessary_point;
    return sum;
}
}  // namespace battle
