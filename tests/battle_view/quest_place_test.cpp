// A quest's progress bar: the points on the way to the next reward.
#include "battle/view/result/quest/quest_place.h"

#include <gtest/gtest.h>

namespace battle {
// The points are used up level by level, and what remains fills the bar of the level reached; past
// the last reward the bar stays full.
TEST(QuestPlace, IsWherePointsStandOnTheWayToTheNextReward) {
    // Each number is the cost of one level alone, not a sum, and -1 ends the list. So 59 points
    // pay 10 and 20, and the other 29 of 30 stand in level 3.
    std::vector<int> const necessary = {10, 20, 30, -1};
    struct Case {
        int points, level, rest;
        float filled;
    };
    constexpr Case cases[] = {{0, 1, 10, 0},         {9, 1, 1, 0.9f}, {10, 2, 20, 0},
                              {59, 3, 1, 29 / 30.f}, {60, 4, 0, 1},   {75, 4, 0, 1}};
    for (auto const& it : cases) {
        auto const place = QuestPlaceOf(it.points, necessary);
        EXPECT_EQ((std::vector{place.level, place.Rest()}), (std::vector{it.level, it.rest})) << it.points;
        EXPECT_FLOAT_EQ(place.Filled(), it.filled) << it.points;
    }
    EXPECT_EQ(QuestPlaceOf(7, {-1}).Filled(), 1) << "there are no rewards";
    EXPECT_EQ(QuestPlaceOf(7, {}).Filled(), 1);
}
}  // namespace battle
