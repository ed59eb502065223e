// Items, cards for points, and spot cards, which are lent. Each exchange is paid once and gives its goods once. The
// screen and the server must agree.
#include <gtest/gtest.h>

#include "game/player/player_holdings.h"
#include "game/widgets/grouped_number.h"
#include "left_behind.h"
#include "masterdata/master.h"
#include "masterdata/player_static_data.h"
#include "screens/shop/shared/ways_to_pay.h"
#include "way_home.h"

namespace quivel {
namespace {
using Goods = UserGoods::Type;

constexpr int Moth = 101011010, Whale = 107041010;  // a neutral card, and one that can be bought with a pack's points
constexpr const char *ToItems =
                         "tap footer5\npause 1\ntap supplyPanel\npause 1\ntap items\nsee Item Exchange\npause 1\n",
                     *ToLoans = "tap footer5\npause 1\ntap cardPanel\npause 1\ntap spotCards\nsee Owned\npause 1\n",
                     *ToPoints =
                         "tap footer5\npause 1\ntap cardPanel\npause 1\ntap packs\nwait Gacha\npause 1\n"
                         "tap exchangeButton\nsee Owned\npause 1\n",
                     *Agree = "pause 0.6\ntap button1\nsee is yours\npause 0.6\ntap button1\npause 0.8\n";
constexpr const char* NextWayHome = "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n";

int Held(UserGoods::Type type, std::int64_t id = 0) {
    auto const& cards = PlayerHoldings::Current();
    return type == Goods::Card       ? cards.GetPossessionCardNum(int(id), false)
           : type == Goods::SpotCard ? cards.SpotCardData.GetSpotCardNum(int(id))
           : type == Goods::Sleeve   ? int(Master::Current()->SleeveMgr.Get(id)->IsAcquired())
                                     : PlayerStaticData::GetHaveUserGoods(type, id);
}

struct Exchange {
    const char *way, *button, *path;
    Price price, gain;
};
const Exchange all[] = {
    {ToItems, "buyItem2", "item_purchase/purchase", {Goods::RedEther, 600}, {Goods::Item, 1, 10007}},
    {ToLoans, "take101011010", "spot_card_exchange/exchange", {Goods::SpotCardPoint, 20}, {Goods::SpotCard, 1, Moth}},
    {ToPoints, "take107041010", "pack/exchange_gacha_point", {}, {Goods::Card, 1, Whale}},
};
void GivePackPoints(Played& game, int points) {
    game.Admin("pack_points", R"({"viewer_id": )" + std::to_string(PlayerStaticData::UserViewerID()) +
                                  R"(, "points": )" + std::to_string(points) + "}");
}
// Only cards that the player lacks can be borrowed.
void RemoveOwnCopies(Played& game) {
    for (auto const& [id, copies] : {std::pair(Moth, 3), std::pair(101012010, 5)})
        game.Admin("give", "{\"viewer_id\": " + std::to_string(PlayerStaticData::UserViewerID()) +
                               ", \"type\": 5, \"id\": " + std::to_string(id) + ", \"number\": -" +
                               std::to_string(copies) + "}");
}
struct ExchangeTest : testing::Test {
    FullDevice const device;
};
}  // namespace

TEST_F(ExchangeTest, IsPaidAndGivenOnce) {
    std::vector<int> held;
    {
        Played game(device.path);
        ASSERT_EQ(game.Play(FirstWayHome), "");
        GivePackPoints(game, 800);
        RemoveOwnCopies(game);
        for (auto const& [way, button, path, price, gain] : all) {
            int paid = Held(price.type, price.id), got = Held(gain.type, gain.id);
            auto const buy = "tap " + std::string(button) + "\n";
            ASSERT_EQ(game.Play(way + buy + Agree), "");
            EXPECT_EQ(Held(price.type, price.id), paid -= price.number) << path;
            EXPECT_EQ(Held(gain.type, gain.id), ++got) << path;

            // The response is lost, and the player retries.
            game.Admin("faults", R"({"match": ")" + std::string(path) + R"(", "kind": "cut"})");
            ASSERT_EQ(
                game.Play((way == ToPoints ? "tap exchangeButton\nsee Owned\npause 1\n" : "") + buy +
                          "pause 0.6\ntap button1\nsee Retry\n" + Agree +
                          (way == ToPoints ? "" : "tap button1\npause 1\n") + "tap footer0\npause 1\nwait MyPage\n"),
                "")
                << path;
            EXPECT_EQ(Held(price.type, price.id), paid - price.number) << path;
            EXPECT_EQ(Held(gain.type, gain.id), got + 1) << path;
        }
        // The program ends while the player waits for the response.
        for (auto const& one : all) held.push_back(Held(one.gain.type, one.gain.id));
        game.Admin("faults", R"({"match": "spot_card_exchange/exchange", "kind": "stall"})");
        ASSERT_EQ(game.Play(std::string(ToLoans) + "tap take101012010\npause 0.6\ntap button1\npause 0.3\n"), "");
    }
    Played game(device.path);
    ASSERT_EQ(game.Play(NextWayHome), "");
    for (std::size_t i = 0; i < held.size(); ++i)
        EXPECT_EQ(Held(all[i].gain.type, all[i].gain.id), held[i]) << "the server must agree: " << all[i].path;
    EXPECT_EQ(PlayerStaticData::UserSpotCardPointCount(), 500 - 20 * (2 + Held(Goods::SpotCard, 101012010)));
}

TEST_F(ExchangeTest, TakesWhatItShowsAndAsks) {
    struct {
        int offer;
        Price price, gain;
    } const cases[] = {
        {1, {Goods::Item, 10, 1001}, {Goods::Item, 1, 1000}},
        {2, {Goods::RedEther, 600}, {Goods::Item, 1, 10007}},
        {3, {Goods::Item, 5, 1000}, {Goods::Item, 1, 70001}},
        {4, {Goods::SpotCardPoint, 300}, {Goods::Item, 1, 60001}},
        {5, {Goods::Item, 2, 10001}, {Goods::Item, 3, 10002}},
        {6, {Goods::Crystal, 100}, {Goods::Rupy, 100}},
        {7, {Goods::Rupy, 2500}, {Goods::Item, 1, 90001}},
        {8, {Goods::SpotCardPoint, 200}, {Goods::Sleeve, 1, 3000018}},
    };
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToItems), "");
    for (auto const& [offer, price, gain] : cases) {
        int const paid = price.Held(), got = Held(gain.type, gain.id);
        auto const number = GroupedNumber(price.number);
        EXPECT_EQ(game.Play("see : " + number + "\ntap buyItem" + std::to_string(offer) + "\nsee Uses " + number +
                            "\n" + Agree + (offer % 2 ? "" : "drag 500 430 to 500 300\npause 1\n")),
                  "");
        EXPECT_EQ(price.Held(), paid - price.number) << offer;
        EXPECT_EQ(Held(gain.type, gain.id), got + gain.number) << offer;
    }
}

// After each refusal by the server, the player can try again and go home.
TEST_F(ExchangeTest, HasAWayOnFromEachFailure) {
    WayHome game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    GivePackPoints(game, 800);
    RemoveOwnCopies(game);
    constexpr const char* choice = "drag 200 500 to 200 100\npause 1\n";
    std::string const toSkins = "tap footer5\npause 1\ntap cardPanel\npause 1\ntap packs\nwait Gacha\npause 1\n" +
                                std::string(choice) + choice + choice;
    struct {
        const char* path;
        std::string way, act;
        const char* then;
    } const cases[] = {
        {"item_purchase/info", "tap footer5\npause 1\ntap supplyPanel\npause 1\n", "tap items\n", "see Item Exchange"},
        {"item_purchase/purchase", ToItems, "tap buyItem2\npause 0.6\ntap button1\n", "see is yours"},
        {"spot_card_exchange/top", "tap footer5\npause 1\ntap cardPanel\npause 1\n", "tap spotCards\n", "see Owned"},
        {"spot_card_exchange/exchange", ToLoans, "tap take101011010\npause 0.6\ntap button1\n", "see is yours"},
        {"exchange_gacha_point", ToPoints, "tap take107041010\npause 0.6\ntap button1\n", "see is yours"},
        {"get_gacha_point_rewards", toSkins.substr(0, toSkins.find("drag")), "tap exchangeButton\n", "see Owned"},
        {"get_leader_skin_owned_status", toSkins, "tap buyCrystal\n", "see Owned"},
    };
    for (auto const& [path, way, act, then] : cases)
        for (bool const isRefused : {true, false}) {  // if not refused, the response is lost
            auto const match = R"({"match": ")" + std::string(path) + "\", ";
            game.Admin(isRefused ? "result" : "faults", match + (isRefused ? R"("code": 4305})" : R"("kind": "cut"})"));
            auto const fails = isRefused ? "see be bought now\npause 0.6\ntap button1\npause 1\n" + act
                                         : "see Retry\npause 0.6\ntap button1\n";
            EXPECT_EQ(game.Play(way + act + fails + then + "\npause 1\n"), "") << path;
            EXPECT_TRUE(game.GoHome(60)) << path << game.Screen();
        }
    game.ExpectTheServersMoney();
}

TEST_F(ExchangeTest, ShowsWhatItKnowsAndLeavesNothingBehind) {
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + "tap footer5\npause 1\n"), "");
    constexpr const char *supplies = "tap supplyPanel\npause 1\ntap items\n",
                         *cards = "tap cardPanel\npause 1\ntap spotCards\n",
                         *back = "pause 0.6\ntap CloseButton\npause 1\ntap BackButton\npause 1\n";
    game.Admin(
        "result",
        R"({"match": "item_purchase/info", "code": 1, "data": {"item_purchase_info": [], "user_card_pack_ticket_list": []}})");
    EXPECT_EQ(game.Play(supplies + std::string("see Nothing is available\n") + back), "");
    game.Admin("result", R"({"match": "spot_card_exchange/top", "code": 1, "data": {"spot_point": 7,
        "soon_cycle_out_card_set_id": "", "pre_relase_info": {"is_pre_release": false}, "exchangeable_card_list":
        [{"1": [{"card_id": 123456789, "exchange_status": 0, "exchange_point": 5, "is_pre_release": false},
                {"card_id": 101011010, "exchange_status": 1, "exchange_point": 5, "is_pre_release": false}]}]}})");
    EXPECT_EQ(
        game.Play(cards + std::string("see Received\nsee Spot Points: 7\ntap Class_1\nsee No cards are available\n") +
                  back),
        "");

    std::optional<std::pair<std::size_t, std::size_t>> after;
    for (int visit = 0; visit < 20; ++visit) {
        ASSERT_EQ(
            game.Play(supplies + std::string("see Orb\n") + back + cards + "see Owned\npause 0.5\ntap Class_" +
                      std::to_string(1 + visit % 8) + "\npause 1\ntap frameSprite\npause 1\ntap closeButton\n" + back),
            "");
        if (!after) after = ObjectsAndFiles();
        EXPECT_EQ(ObjectsAndFiles(), *after) << visit;
    }
}
}  // namespace quivel
