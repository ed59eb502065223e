// The positions of cards in a hand.
#include <gtest/gtest.h>

#include "battle/view/sides/hand_control.h"

namespace battle {
static HandTRSCalculator Hand(bool isPlayer, bool isFlat = false, bool isWatch = false) {
    return {._handPos = isPlayer ? HandControl::HAND_POS_PLAYER : HandControl::HAND_POS_ENEMY,
            .isPlayer = isPlayer,
            .isFlat = isFlat,
            .isWatch = isWatch};
}

TEST(HandLayout, FansOutWhileTheHandIsRaised) {
    auto const hand = Hand(true);
    // From card to card the tilt falls by 1.875 degrees, with 0 in the middle: the first of five
    // has 2 * 1.875 = 3.75. The player's heights aren't symmetric, 70 on one side of the middle
    // and 50 on the other; the opponent's are.
    constexpr float heights[] = {40, 70, 80, 50, 40}, tilts[] = {3.75f, 1.875f, 0, -1.875f, -3.75f};
    constexpr float enemyHeights[] = {20, -10, -20, -10, 20};
    for (int i = 0; i < 5; ++i) {
        auto const slot = hand.CalcTRS(HandState::Focus, 5, i);
        EXPECT_FLOAT_EQ(slot.Position.y, heights[i]) << i;
        EXPECT_FLOAT_EQ(slot.Rotation.z, tilts[i]) << i;
        EXPECT_FLOAT_EQ(Hand(false).CalcTRS(HandState::Focus, 5, i).Position.y, enemyHeights[i]) << i;
    }
    // A single card isn't treated as the middle one of five: it keeps a small tilt.
    auto const alone = hand.CalcTRS(HandState::Focus, 1, 0);
    EXPECT_FLOAT_EQ(alone.Position.x, 130);
    EXPECT_FLOAT_EQ(alone.Position.y, 40);
    EXPECT_FLOAT_EQ(alone.Position.z, -30);
    EXPECT_FLOAT_EQ(alone.Rotation.z, 0.75f);
}

TEST(HandLayout, DrawnBackItNeverGrowsWiderThanFiveCards) {
    // Last position minus first, so the sign tells in which direction the hand runs.
    auto const width = [](bool isPlayer, int count) {
        auto const hand = Hand(isPlayer);
        return hand.CalcTRS(HandState::Unfocus, count, count - 1).Position.x -
               hand.CalcTRS(HandState::Unfocus, count, 0).Position.x;
    };
    EXPECT_FLOAT_EQ(width(true, 3), 0.7f * 400);
    // From five cards on the ends stay 490 apart, so the cards move closer: the average gap is
    // 122.5 with five and 61.25 with nine.
    for (int count = 5; count <= 9; ++count) {
        EXPECT_FLOAT_EQ(width(true, count), 490);
        EXPECT_FLOAT_EQ(width(false, count), -490) << "the opponent's hand starts on the right";
    }
    EXPECT_FLOAT_EQ(Hand(true).CalcTRS(HandState::Unfocus, 1, 0).Position.x, 500);
}

TEST(HandLayout, IsLowerForSpectators) {
    // Both hands are flat and differ only in isWatch, so the differences below come from watching.
    auto const watched = Hand(true, true, true), own = Hand(true, true);
    EXPECT_FLOAT_EQ(watched.CalcTRS(HandState::Unfocus, 3, 1).Position.y, 23);
    EXPECT_FLOAT_EQ(watched.CalcTRS(HandState::Focus, 3, 1).Position.y, 64);
    EXPECT_FLOAT_EQ(watched.CalcTRS(HandState::Focus, 3, 1).Scale.x, 1.1f);
    EXPECT_FLOAT_EQ(own.CalcTRS(HandState::Focus, 3, 1).Position.y, 115);
    EXPECT_FLOAT_EQ(own.CalcTRS(HandState::Focus, 3, 1).Scale.x, 1.2f);
}
}  // namespace battle
