// The positions of cards from opened packs, in the animation and in the final list.
#include <gtest/gtest.h>

#include "engine/core/world.h"
#include "engine/ui/widget.h"
#include "screens/shop/opening/card_places.h"
#include "screens/shop/opening/gacha_card_move.h"
#include "screens/shop/opening/pack_result.h"

namespace quivel {
// Computes the places of cards from opened packs and compares them with fixed points or with the
// limits of the screen, the button and the neighbouring cards. It then checks how a long result is
// divided into pages, and steps a small world by hand to see which card is shown when. Places are
// plain values that depend on the number of cards and, below a best card, on its index and stage,
// so those tests need no world.
TEST(PackOpening, CardsLieInAFanAndThenInRows) {
    auto const fan = SetCardPosFirst(8);
    EXPECT_EQ(fan[0].position, engine::Vec3(7600, 0, -100));
    EXPECT_EQ(fan[7].position, engine::Vec3(11600, 0, -170));
    EXPECT_GT(fan[3].position.y, 230) << "an arch";
    // Five cards lie in one row at height 220, 1000 apart, so the second is at 9600 - 1000 = 8600.
    // Seven make two rows at 920 and -480: four above, 1250 apart, and the last three centered
    // below, which puts card 5 at 9600.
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
TEST(PackOpening, TheOthersLieInAnArcBelowTheBestCard) {
    constexpr float width = 600, top = 400, bottom = 545;  // of a small card with its name, from its middle
    constexpr float corner = 2250, lowerEdge = -1564;      // where the button begins; of the screen
    for (int cards = 1; cards <= 8; ++cards)
        for (auto const stage : {StarStage::Plain, StarStage::Giant, StarStage::Sea}) {
            // The best card is taken from the middle of the list, so the others must close the gap
            // around its index. With one card it is index 0 and no others remain.
            int const star = cards / 2;
            auto places = PlacesBelowStar(star, cards, stage);
            ASSERT_EQ(places.size(), std::size_t(cards));
            EXPECT_EQ(places[std::size_t(star)].position.x > MiddleOfCards, stage != StarStage::Plain)
                << "beside its giant";
            // Without the best card the rest must be symmetrical: the first mirrors the last, and
            // in an odd number the middle one mirrors itself.
            places.erase(places.begin() + star);
            for (std::size_t i = 0; i < places.size(); ++i) {
                auto const at = places[i].position, mirrored = places[places.size() - 1 - i].position;
                EXPECT_FLOAT_EQ(at.x - MiddleOfCards, MiddleOfCards - mirrored.x) << cards << " " << i;
                EXPECT_FLOAT_EQ(at.y, mirrored.y) << cards << " " << i;
                EXPECT_LT(std::abs(at.x - MiddleOfCards) + width / 2, corner) << cards << " " << i;
                // Together with the next check this leaves a narrow band for a card's middle:
                // above -1564 + 545 = -1019 and below -391 - 400 = -791.
                EXPECT_GT(at.y - bottom, lowerEdge) << cards << " " << i;
                EXPECT_LT(at.y + top, lowerEdge / 4) << "the upper part belongs to the best card";
                EXPECT_TRUE(i == 0 || at.x - places[i - 1].position.x > width) << cards << " " << i;
            }
        }
}

TEST(PackOpening, WavesLeaveTheButtonFreeAndNamesOnTheScreen) {
    constexpr float half = 300, below = 555;  // of a floating card with its name, from its middle
    constexpr float corner = 2250, button = -1224,
                    edge = -1564;  // the button's left and upper end; the screen's lower one
    // Starts at two, since a single card is the best one itself and has no others around it.
    for (int cards = 2; cards <= 8; ++cards) {
        auto const places = PlacesBelowStar(0, cards, StarStage::Sea);
        for (std::size_t i = 1; i < places.size(); ++i) {
            auto const& [at, angles] = places[i];
            float const lean = std::abs(glm::radians(angles.z)), aside = std::abs(at.x - MiddleOfCards);
            // A leaning card reaches lower with one of its corners. At 10 degrees that is 555 *
            // 0.985 + 300 * 0.174, about 599 below its middle instead of 555. Its lower end also
            // swings sideways, and if that may reach past the button's left end, the card has to
            // stay above the button, otherwise just above the screen's edge.
            float const lowest = at.y - below * std::cos(lean) - half * std::sin(lean);
            EXPECT_GT(lowest, aside + half + below * std::sin(lean) > corner ? button : edge) << cards << " " << i;
        }
    }
}

TEST(PackOpening, EachRarityBeginsARowInTheListOfAll) {
    std::vector<CardPack> cards;
    for (auto const& [rarity, count] : {std::pair(4, 3), {3, 12}, {2, 20}, {1, 45}})
        cards.insert(cards.end(), std::size_t(count), {.rarity = rarity});
    std::string pages;
    for (auto const& page : GachaResultBuyCardPack::DivideIntoPages(cards)) {
        // Sorted from the highest rarity down, so the text tells how many cards of a rarity a page
        // has, not how they are ordered on it.
        std::map<int, int, std::greater<>> counts;
        for (auto const& card : page) ++counts[card.rarity];
        for (auto const& [rarity, count] : counts) pages += std::to_string(rarity) + "x" + std::to_string(count) + " ";
        pages += "| ";
    }
    // The three cards of rarity 4 leave the rest of their row empty, so the first page has 11
    // cards where the next two have 12. Rarity 1 gets pages of 16, and its 45 cards end with 13.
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
    // Notes a card when it becomes visible and its name isn't the last one noted, so a card that
    // stays for many frames appears once, and again only after another. The notes are cleared at
    // the start of a call, while the show itself goes on from where it was.
    auto const watch = [&](float seconds) {
        for (seen.clear(); seconds > 0; seconds -= 1 / 30.f) {
            world.Step(1 / 30.f);
            for (auto& card : cards)
                if (card->ActiveSelf() && !seen.ends_with(card->name)) seen += " " + card->name;
        }
        return seen;
    };
    // Cards are named by number from one, and 0 stands for no card. At 6.7 seconds a card, three
    // turns end after 20.1 seconds, so at 25.8 the first card is back and its second turn hasn't
    // ended.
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
