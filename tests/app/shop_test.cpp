// The player shops. What he pays and what he gets is the same on his screen and on the server.
#include <gtest/gtest.h>

#include "game/player/player_holdings.h"
#include "game/player/player_state.h"
#include "masterdata/player_static_data.h"
#include "played_game.h"
#include "screens/shared/scene_transition.h"
#include "screens/shop/shared/ways_to_pay.h"

namespace quivel {
constexpr const char* ToPacks = "tap footer5\npause 1\ntap cardPanel\npause 1\ntap packs\nwait Gacha\npause 1\n";

static int CardCount() {
    int count = 0;
    for (auto const& [id, number] : PlayerHoldings::Current().GetUserOwnCardData(false)) count += number;
    return count;
}

// The answer of the second purchase is lost: nobody knows whether it was paid, so the game starts anew, and it was.
TEST(Shop, PacksArePaidOnceAndTheirCardsStay) {
    FullDevice const device;
    int cards = 0, rupies = 0, crystals = 0;
    {
        Played game(device.path);
        ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToPacks), "");
        cards = CardCount(), rupies = PlayerStaticData::UserRupyCount(),
        crystals = PlayerStaticData::UserCrystalCount();
        ASSERT_EQ(
            game.Play(
                "tap buyRupy\nsee How Many\npause 0.5\ntap maxButton\npause 0.3\nsee Packs: 10\ntap buyButton\n"
                "see Buy 10\npause 0.5\ntap button1\ntap SkipBtn\nsee Your New Cards\npause 0.5\ntap CloseButton\n"
                "wait Gacha\nsee 100/400\n"),
            "");
        EXPECT_EQ(CardCount(), cards += 80);
        EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies -= 1000);

        game.Admin("faults", R"({"match": "pack/open", "kind": "cut"})");
        ASSERT_EQ(game.Play("pause 1\ntap buyCrystal\nsee Buy 1\npause 0.5\n"
                            "tap button1\nsee Title\npause 0.5\ntap button1\nwait Title\npause 1\n"
                            "tap BtnTouchStart\nwait MyPage\n"),
                  "");
        EXPECT_EQ(CardCount(), cards += 8);
        EXPECT_EQ(PlayerStaticData::UserCrystalCount(), crystals -= 50);  // today's first pack
        EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies);
    }
}

// His first pack is a present, and nothing else can be done before. He keeps it also when its answer is lost.
TEST(Shop, ANewcomerOpensHisFirstPack) {
    for (bool const isLost : {false, true}) {
        FullDevice const device;
        {
            Played game(device.path);
            ASSERT_EQ(game.Play(FirstWayHome), "");
            auto const id = std::to_string(PlayerStaticData::UserViewerID());
            game.Admin("tutorial", R"({"step": 41, "viewer_id": )" + id + "}");
            game.Admin("give", R"({"type": 4, "id": 90001, "number": 1, "viewer_id": )" + id + "}");
        }
        Played game(device.path);
        if (isLost) game.Admin("faults", R"({"match": "tutorial/pack_open", "kind": "cut"})");
        ASSERT_EQ(game.Play(std::string("wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n") + ToPacks), "");
        int const cards = CardCount();
        ASSERT_EQ(game.Play("see first card pack\npause 0.5\ntap button1\npause 0.5\ntap buyTicket\nsee How Many\n"
                            "pause 0.5\ntap buyButton\nsee Buy 1\npause 0.5\ntap button1\n"),
                  "");
        EXPECT_EQ(
            game.Play(isLost ? "see Title\npause 0.5\ntap button1\nwait Title\npause 1\ntap BtnTouchStart\n"
                               "wait MyPage\n"
                             : "tap SkipBtn\nsee Your New Cards\npause 0.5\ntap CloseButton\npause 1\nsee The signs "
                               "above\npause 1\ntap touchArea\npause 1\ntap BackButton\nwait MyPage\n"),
            "");
        EXPECT_EQ(CardCount(), cards + 8);
        EXPECT_FALSE(PlayerState::Current().IsInTutorial());
    }
}

TEST(Shop, EveryWayToPayTakesWhatItShows) {
    using enum UserGoods::Type;
    constexpr const char *atOnce = "", *howMany = "see How Many\npause 0.5\ntap buyButton\n",
                         *whichClass = "see Choose a Class\npause 0.5\ntap class3\npause 0.5\ntap button1\n",
                         *whichLeaders = "see Leaders You Might Find\nsee Owned\npause 0.5\ntap button1\n";
    struct {
        int pack;
        const char *button, *steps;
        Price price;
        int packs = 1;
    } const cases[] = {
        {10007, "buyCrystal", atOnce, {Crystal, 50}},  // today's
        {10007, "buyCrystal", howMany, {Crystal, 100}},
        {10007, "buyRupy", howMany, {Rupy, 100}},
        {10001, "buyTicket", howMany, {Item, 1, 10001}},
        {91001, "buyCrystal", atOnce, {Crystal, 750}, 10},
        {92001, "buyCrystal", whichClass, {Crystal, 500}, 10},
        {95001, "buyCrystal", whichLeaders, {Crystal, 1000}, 10},
        {93001, "buyFree", atOnce, {Crystal, 0}},
    };
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    for (auto const& [pack, button, steps, price, packs] : cases) {
        SceneTransition::Find("card_pack")->ChangeScene(pack);
        ASSERT_EQ(game.Play("pause 1\nwait Gacha\npause 1\n"), "");
        int const held = price.Held(), cards = CardCount();
        auto const number = std::to_string(price.number);
        EXPECT_EQ(game.Play((price.number ? "see " + number + "\n" : std::string()) + "tap " + button + "\n" + steps +
                            (price.number ? "see Uses " + number : "see Take 1") +
                            "\npause 0.5\ntap button1\ntap SkipBtn\nsee Your New Cards\npause 0.5\n"),
                  "")
            << pack;
        EXPECT_EQ(price.Held(), held - price.number) << pack << " " << button;
        EXPECT_EQ(CardCount(), cards + 8 * packs) << pack << " " << button;
    }
}

// Packs are closed for a while, just when he buys one: he can go on, and buys it later.
TEST(Shop, ARefusedPurchaseCanBeMadeAgain) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToPacks), "");
    int const rupies = PlayerStaticData::UserRupyCount();
    std::string const buy = "tap buyRupy\nsee How Many\npause 0.5\ntap buyButton\nsee Buy 1\npause 0.5\ntap button1\n";
    game.Admin("result", R"({"match": "pack/open", "code": 2007})");
    EXPECT_EQ(game.Play(buy + "see aintenance\npause 0.5\ntap button1\npause 1\n"), "");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies);
    bool const isStillThere = UIManager::GetInstance()->IsCurrentScene(ViewScene::Gacha);
    EXPECT_EQ(game.Play(isStillThere ? "" : ToPacks), "");
    EXPECT_EQ(game.Play(buy + "tap SkipBtn\nsee Your New Cards\n"), "");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies - 100);
}
}  // namespace quivel
