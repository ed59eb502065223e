// The positions of cards from opened packs, in the animation and in the final list.
#include <gtest/gtest.h>

#include "engine/core/world.h"
#include "engine/ui/widget.h"
#include "screens/shop/opening/card_places.h"
#include "screens/shop/opening/gacha_card_move.h"
#include "screens/shop/opening/pack_result.h"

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
    EXPECT_EQ(SetCardPosFirst(1)[0].position, engine::Vec3(9600, 250, -100)) << "a single card is in the middle";
}
TEST(PackOpening, TheOthersLieAroundTheBestCardAndHideNothing) {
    constexpr float width = 675, height = 1080, edge = 2944;  // of a small card with its name; half of the screen
    constexpr float largeWidth = 1440;
    for (int cards = 1; cards <= 8; ++cards)
        for (bool const hasGiant : {false, true}) {
            auto const places = PlacesAround(cards / 2, cards, hasGiant);
            ASSERT_EQ(places.size(), std::size_t(cards));
            for (int i = 0; i < cards; ++i) {
                auto const at = places[std::size_t(i)].position;
                float const away = std::abs(at.x - MiddleOfCards);
                if (i == cards / 2) {
                    EXPECT_EQ(away, 0);
                    continue;
                }
                EXPECT_GT(away, (largeWidth + width) / 2) << cards << " " << i;
                EXPECT_LT(away, edge - width / 2) << cards << " " << i;
                EXPECT_FALSE(hasGiant && at.x < MiddleOfCards && at.y > 0) << "it hides the giant's face";
                for (int other = 0; other < i; ++other) {
                    auto const between = glm::abs(at - places[std::size_t(other)].position);
                    EXPECT_TRUE(between.x > width || between.y > height) << cards << " " << i << " " << other;
                }
            }
        }
}

TEST(PackOpening, EachRarityBeginsARowInTheListOfAll) {
    std::vector<CardPack> cards;
    for (auto const& [rarity, count] : {std::pair(4, 3), {3, 12}, {2, 20}, {1, 45}})
        cards.insert(cards.end(), std::size_t(count), {.rarity = rarity});
    std::string pages;
    for (auto const& page : GachaResultBuyCardPack::DivideIntoPages(cards)) {
        std::map<int, int, std::greater<>> counts;
        for (auto const& card : page) ++counts[card.rarity];
        for (auto const& [rarity, count] : counts) pages += std::to_string(rarity) + "x" + std::to_string(count) + " ";
        pages += "| ";
    }
    EXPECT_EQ(pages, "4x3 3x8 | 3x4 2x8 | 2x12 | 1x16 | 1x16 | 1x13 | ");
}

TEST(PackOpening, CardsOfAPackShowThemselvesInTurn) {
    engine::World world;
    GachaCardMoveBase::Cards cards;
    for (int i = 0; i < 4; ++i) {
        auto& card = engine::GameObject::Create("card" + std::to_string(i + 1));
        card.AddComponent<engine::Picture>();
        cards.emplace_back(card);
    }
    auto& show = engine::GameObject::Create("show").AddComponent<GachaCardMoveBase>();
    std::string seen;
    auto const watch = [&](float seconds) {
        for (seen.clear(); seconds > 0; seconds -= 1 / 30.f) {
            world.Step(1 / 30.f);
            for (auto& card : cards)
                if (card->ActiveSelf() && !seen.ends_with(card->name)) seen += " " + card->name;
        }
        return seen;
    };
    show.setCards(cards, {{1, 2, 3, 0}, {4, 0}});
    EXPECT_EQ(watch(4 * 6.7f - 1), " card1 card2 card3 card1");
    show.setCards(cards, {{1, 2, 3, 0}, {4, 0}});
    watch(8);  // the second card
    show.setCardIndex(1);
    EXPECT_EQ(watch(0.9f), "") << "nothing is shown for a second";
    EXPECT_EQ(watch(2), " card4") << "the only card on this page";
    EXPECT_NEAR(cards[3]->LocalPosition().x, -300, 1);
}
}  // namespace quivel
