// The mulligan: places of dragged cards, and the time limit.
#include <gtest/gtest.h>

#include "battle/view/mulligan/mulligan_info_control.h"

namespace battle {
using Info = MulliganInfoControl;

// Two tables check static functions of the mulligan without a screen: one decides from a height
// and a card's earlier state whether it is in the abandon zone, the other turns the time passed
// into the seconds left.
TEST(FirstCards, ChangeSidesOnlyWellBeyondTheLine) {
    constexpr float height = 720;
    struct {
        float above;
        bool wasGiven, isGiven;
    } const cases[] = {{-20, false, true}, {-40, false, false}, {20, true, false}, {40, true, true}};
    for (auto const& c : cases)
        EXPECT_EQ(Info::IsTouchingAbandonZone(height / 2 + c.above, height, c.wasGiven), c.isGiven) << c.above;
}
TEST(FirstCards, TheTimeEndsNoLaterThanTheServersOwn) {
    // The expected values are 85 minus the time passed, kept between 0 and 60: after 25 seconds
    // still 60, after 30 seconds 55.
    struct {
        float passed, left;
    } const cases[] = {{0, 60}, {25, 60}, {30, 55}, {85, 0}, {100, 0}};
    for (auto const& c : cases) EXPECT_FLOAT_EQ(Info::SecondsLeft(c.passed), c.left) << c.passed;
    // Seconds are rounded up, so 0 appears only when no time is left.
    EXPECT_EQ(Info::ShownSeconds(10.2f), 11);
    EXPECT_EQ(Info::ShownSeconds(-1), 0);
}
}  // namespace battle
