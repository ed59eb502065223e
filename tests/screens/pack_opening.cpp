// Where the cards of opened packs lie.
#include <gtest/gtest.h>

#include "screens/shop/opening/card_places.h"

namespace quivel {
TEST(PackOpening, CardsLieInAFanAndThenInRows) {
    auto const fan = SetCardPosFirst(8);
    EXPECT_EQ(fan[0].position, engine::Vec3(7600, 0, -100));
    EXPECT_EQ(fan[7].position, engine::Vec3(11600, 0, -170));
    EXPECT_GT(fan[3].position.y, 230) << "an arch";
    struct {
        int cards, which;
        engine::Vec3 place;
    } const rows[] = {{8, 0, {7725, 920, -100}}, {8, 3, {11475, 920, -100}}, {8, 7, {11475, -480, -100}},
                      {5, 1, {8600, 220, -100}}, {7, 3, {11475, 920, -100}}, {7, 5, {9600, -480, -100}},
                      {1, 0, {9600, 220, -100}}};
    for (auto const& row : rows) {
        auto const place = SetCardPosResult(row.cards)[std::size_t(row.which)].position;
        EXPECT_LT(glm::distance(place, row.place), 0.01f) << row.cards << " " << row.which;
    }
    EXPECT_EQ(SetCardPosFirst(1)[0].position, engine::Vec3(9600, 250, -100)) << "a single card lies in the middle";
}
}  // namespace quivel
