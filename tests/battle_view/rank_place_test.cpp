// A rank's progress bar: the points on the way to the next rank.
#include "battle/view/result/rank/rank_place.h"

#include <gtest/gtest.h>

#include "masterdata/player_records.h"

namespace battle {
TEST(RankPlace, IsWherePointsStandInTheTable) {
    std::vector<quivel::RankInfo> const ranks = {{.RankId = 11, .necessary_point = 100},
                                                 {.RankId = 12, .necessary_point = 200},
                                                 {.RankId = 13, .necessaryMasterPoint = 500},
                                                 {.RankId = 14, .necessaryMasterPoint = 500}};
    struct Case {
        int points, ownRank, rank, now, next;
        float filled;
    };
    constexpr Case cases[] =
        {
            {0, 0, 11, 0, 100, 0},        {99, 0, 11, 99, 1, 0.99f}, {100, 0, 12, 0, 200, 0},
            {250, 0, 12, 150, 50, 0.75f}, {300, 0, 13, 0, 500, 0},   {5000, 0, 14, 4200, 0, 1},
            {300, 12, 12, 200, 0, 1},    // enough points for the next rank, but the player hasn't reached it yet
            {250, 13, 13, -50, 550, 0},  // fewer points than the player's rank needs
            {250, 99, 11, 100, 0, 1},    // an unknown rank
        };
    for (auto const& it : cases) {
        auto const place = PlaceOf(it.points, ranks, it.ownRank);
        EXPECT_EQ((std::vector{place.rank, place.now, place.Next()}), (std::vector{it.rank, it.now, it.next}))
            << it.points << " " << it.ownRank;
        EXPECT_FLOAT_EQ(place.Filled(), it.filled) << it.points << " " << it.ownRank;
    }
    EXPECT_EQ(PointsToMaster(ranks), 300);
    EXPECT_EQ(PlaceOf(5, {}).Filled(), 1);
}
}  // namespace battle
