// Shops that sell series of goods: reading responses and arranging goods.
#include <gtest/gtest.h>

#include "engine/data/json.h"
#include "masterdata/card_rows.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/master.h"
#include "masterdata/user_goods.h"
#include "screens/shop/series/built_decks.h"
#include "screens/shop/series/series_files.h"
#include "screens/shop/series/sleeve_rewards.h"

namespace quivel {
using engine::Json;
using GoodsType = UserGoods::Type;

// Sets up a small master with one known series of each kind, one built deck and six cards, so that
// responses written as text can be read and goods arranged without a server. Both the master and
// the cards are global, so the destructor removes them after a test, the cards first. The tests go
// from reading prices, through the contents of a deck, to the places of rewards; the last one,
// about files of series, needs none of this.
struct SeriesShopRules : testing::Test {
    SeriesShopRules() {
        auto const master = std::make_shared<Master>();
        master->SleeveSeriesIdDic[1] = master->BuildDeckSeriesIdDic[1] = {.Id = 1};
        master->LeaderSkinSeriesIdDic[1].Id = 1;
        // A row holds the deck, the card, how many of it, and whether it is lent.
        master->BuildDeckCardListDic[7] = {
            {7, 100, 3, false}, {7, 200, 2, true}, {7, 300, 1, false}, {7, 500, 2, false}};
        Master::SetCurrent(master);
        std::string csv;
        using enum CardRow::Column;
        // The sets and rarities are chosen so that listing a deck has something to sort and to
        // leave out: 500 is in the set of basic cards, 300 and 100 share a rarity but not a set.
        for (auto const& [id, set, rare] : {std::tuple(100, "10001", "2"),
                                            {200, "10002", "4"},
                                            {300, "10002", "2"},
                                            {400, "70001", "1"},
                                            {500, "10000", "4"},
                                            {600, "10001", "2"}})
            csv += CardRow(id, {{card_set_id, set}, {rarity, rare}}).Line();
        CardMaster::CreateAllCardMasterByCSV({{CardMaster::CardMasterId::Default, csv}}, CardRules());
    }
    ~SeriesShopRules() override {
        CardMaster::DeleteAllInstance();
        Master::SetCurrent(nullptr);
    }
};

TEST_F(SeriesShopRules, OnlyTwoPricesOfNothingMakeSomethingFree) {
    // The prices are put in as raw text after the last field, so they have to begin with their own
    // comma. Leaving them out means no price, which differs from a price of 0.
    auto const product = [](int id, const std::string& prices) {
        return R"({"product_id": )" + std::to_string(id) +
               R"(, "name": null, "is_purchased_product": false, "rewards": [])" + prices + "}";
    };
    auto const series = ReadSleeveSeries(Json::Parse(
        R"({"sleeve_list": [{"series_id": 99, "product_info": []}, {"series_id": 1, "product_info": [)" +
        product(1, R"(, "price_crystal": 0)") + "," + product(2, R"(, "price_crystal": 0, "price_rupy": 0)") + "," +
        product(3, R"(, "price_crystal": 0, "price_rupy": 5)") + R"(, {"product_id": 4}]}]})"));
    // Stops here if the count is wrong, since the lines below index into the list. An unknown
    // series is dropped as a whole, a broken product alone.
    ASSERT_EQ(series.size(), 1u) << "series 99 is unknown";
    ASSERT_EQ(series[0].productList.size(), 3u) << "the last product is broken";
    std::string free;
    for (auto const& one : series[0].productList) free += one.saleInfo.isFree ? '+' : '-';
    // A crystal price of 0 without a rupy price isn't free, nor is 0 crystals beside 5 rupies.
    EXPECT_EQ(free, "-+-");
}

TEST_F(SeriesShopRules, TheOwnerOfAllLeadersGetsTheSetsBonus) {
    // The set has prices of 500 and 900 in every call, so being free comes from owning all its
    // leaders while the bonus has status 1, not from the prices.
    auto const isFree = [](bool isCompleted, int status) {
        auto const series = ReadSkinSeries(Json::Parse(
            R"([{"series_id": 1, "is_completed": )" + std::string(isCompleted ? "true" : "false") +
            R"(, "set_sales_status": 1, "rewards": {"status": )" + std::to_string(status) +
            R"(, "items": []}, "set_prices": {"set_price_crystal": 500, "set_price_rupy": 900}, "products": []}])"));
        return series.at(0).saleInfo.isFree;
    };
    EXPECT_TRUE(isFree(true, 1));
    EXPECT_FALSE(isFree(true, 2)) << "the player already has it";
    EXPECT_FALSE(isFree(false, 1));
}

TEST_F(SeriesShopRules, ADeckTellsItsBestCardsFirst) {
    BuildDeckProductInfo deck;
    deck.cardList = *Master::Current()->BuildDeckCardListDic.Find(7);
    // Added to the deck's own list here, as the fixture's deck has no card 600.
    deck.cardList.push_back({7, 600, 1, false});
    deck.featured_card_id = 600;
    deck.rewardInfoList = {
        {int(GoodsType::Card), 400, 1}, {int(GoodsType::Card), 100, 1}, {int(GoodsType::Sleeve), 3000011, 1}};
    auto const told = [&](bool areLent) {
        std::string text;
        for (auto const& card : CardsOfDeck(deck, areLent))
            text += std::to_string(card.UserGoodsId) + "x" + std::to_string(card.Num) + " ";
        return text;
    };
    // The featured card comes first. Card 400 is only a reward but is listed like the others,
    // ahead of cards with a higher rarity, and 100 adds up to 3 from the deck and 1 from the
    // rewards. The sleeve isn't a card, and the lent 200 has its own list.
    EXPECT_EQ(told(false), "600x1 400x1 300x1 100x4 ") << "basic cards aren't listed";
    EXPECT_EQ(told(true), "200x2 ");
    // Here lent and basic cards count and rewards don't: 100 stands three times, not four, and 400
    // is missing.
    EXPECT_EQ(deck.CardIdList(), (std::vector{100, 100, 100, 200, 200, 300, 500, 500, 600}));
}

// However many rewards come with a sleeve, all are on its plate, and none covers another.
TEST_F(SeriesShopRules, RewardsOfSleevesFindTheirPlaces) {
    engine::Vec2 const area{186, 100};
    // Goes through all mixtures of up to five rewards, including none, for which the result must
    // be empty.
    for (int sleeves = 0; sleeves <= 5; ++sleeves)
        for (int emblems = 0; sleeves + emblems <= 5; ++emblems)
            for (int cards = 0; sleeves + emblems + cards <= 5; ++cards) {
                std::vector<ShopCommonRewardInfo> rewards;
                auto const add = [&](int number, GoodsType kind, int id) {
                    for (; number > 0; --number) rewards.emplace_back(int(kind), id, 1);
                };
                add(cards, GoodsType::Card, 100), add(emblems, GoodsType::Emblem, 1),
                    add(sleeves, GoodsType::Sleeve, 3000011);
                // Arrange gets the sorted list, and its places belong to that order, so sizes
                // below are taken from sorted and not from rewards.
                auto const sorted = CardSleeveRewardView::SortRewardList(rewards);
                ASSERT_EQ(sorted.size(), rewards.size());
                auto const places = CardSleeveRewardView::Arrange(sorted, area);
                for (std::size_t i = 0; i < places.size(); ++i) {
                    auto const& [at, height] = places[i];
                    // Emblems are square, other goods narrower than high. A place gives the middle
                    // and the height, so half of each must fit on either side, with 1 to spare for
                    // rounding.
                    float const width = GoodsType(sorted[i].Type) == GoodsType::Emblem ? height : height * 0.74f;
                    EXPECT_LE(std::abs(at.x) + width / 2, area.x / 2 + 1) << sleeves << emblems << cards;
                    EXPECT_LE(std::abs(at.y) + height / 2, area.y / 2 + 1) << sleeves << emblems << cards;
                    for (std::size_t k = 0; k < i; ++k)
                        EXPECT_GT(glm::length(places[k].at - at), 20) << sleeves << emblems << cards;
                }
            }
    // More than five are cut: of seven emblems, five are left to arrange.
    std::vector<ShopCommonRewardInfo> const many(7, {int(GoodsType::Emblem), 1, 1});
    EXPECT_EQ(CardSleeveRewardView::SortRewardList(many).size(), 5u);
}

TEST(SeriesFiles, KeepsTheSeriesThatAreLookedAtMost) {
    SeriesFiles files;
    // The result tells which series are still kept, in the order in which they were loaded;
    // looking again at one that is there doesn't move it.
    auto const look = [&](std::initializer_list<int> series) {
        for (int const id : series) files.Load(id, {}, [] {});
        return files.SeriesIds();
    };
    EXPECT_EQ(look({1, 2, 3, 4, 1, 3}), (std::vector{1, 2, 3, 4}));
    EXPECT_EQ(look({5}), (std::vector{1, 3, 4, 5})) << "2 and 4 were opened once each, so the older one is removed";
    // Series 5 now has three looks, and 1 and 3 have two each, so 4 with its single look makes
    // room. Series 2 was removed before and comes back at the end.
    EXPECT_EQ(look({5, 5, 2}), (std::vector{1, 3, 5, 2}));
}
}  // namespace quivel
