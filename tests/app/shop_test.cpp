// The player shops. Prices and purchases must be the same on the screen and on the server.
#include <gtest/gtest.h>

#include "game/player/player_holdings.h"
#include "game/player/player_state.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_static_data.h"
#include "net/requests/shop/pack_tasks.h"
#include "screens/shared/scene_transition.h"
#include "screens/shop/shared/ways_to_pay.h"
#include "way_home.h"

namespace quivel {
// Purchases are played through the real screens and then compared with the client's numbers and
// the server's purse. Play runs a script of one step per line and returns an empty string on
// success, so each script's result is compared with "". The usual path is a FullDevice, a game on
// its path, FirstWayHome, and then ToPacks or a SceneTransition to one pack. Admin prepares the
// server's next failure or answer, so it has to be called before the step that sends the request.
// ToPacks needs the footer and ends once Gacha has come up.
constexpr const char* ToPacks = "tap footer5\npause 1\ntap cardPanel\npause 1\ntap packs\nwait Gacha\npause 1\n";

// Adds up copies, not different cards: three copies of one card and one of another give 4. A pack
// of 8 therefore adds 8 even if it contains duplicates.
static int CardCount() {
    int count = 0;
    for (auto const& [id, number] : PlayerHoldings::Current().GetUserOwnCardData(false)) count += number;
    return count;
}

// The response of the second purchase is lost. The client can't know whether it was paid, so it restarts and finds that
// it was.
TEST(Shop, PacksArePaidOnceAndTheirCardsStay) {
    FullDevice const device;
    // The expected totals are read once and then moved by the += and -= inside the checks, so each
    // check covers everything bought so far.
    int cards = 0, rupies = 0, crystals = 0;
    {
        Played game(device.path);
        ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToPacks), "");
        cards = CardCount(), rupies = PlayerStaticData::UserRupyCount(),
        crystals = PlayerStaticData::UserCrystalCount();
        // The largest number on offer is 10 packs, which gives 10 * 8 = 80 cards for 10 * 100 =
        // 1000 rupies.
        ASSERT_EQ(
            game.Play(
                "tap buyRupy\nsee How Many\npause 0.5\ntap maxButton\npause 0.3\nsee Packs: 10\ntap buyButton\n"
                "see Buy 10\npause 0.5\ntap button1\ntap SkipBtn\nsee Your New Cards\npause 0.5\ntap CloseButton\n"
                "wait Gacha\nsee 100/400\n"),
            "");
        EXPECT_EQ(CardCount(), cards += 80);
        EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies -= 1000);

        // Set only now, so that the ten packs above go through and the purchase with crystals is
        // the one whose response is lost.
        game.Admin("faults", R"({"match": "pack/open", "kind": "cut"})");
        // There is no SkipBtn here, because the pack is never shown being opened. The error leads
        // to the title, and the numbers below come from the new start.
        ASSERT_EQ(game.Play("pause 1\ntap buyCrystal\nsee Buy 1\npause 0.5\n"
                            "tap button1\nsee Title\npause 0.5\ntap button1\nwait Title\npause 1\n"
                            "tap BtnTouchStart\nwait MyPage\n"),
                  "");
        // Exactly 8 more: 0 would mean that the paid pack was lost, 16 that it was opened twice.
        EXPECT_EQ(CardCount(), cards += 8);
        EXPECT_EQ(PlayerStaticData::UserCrystalCount(), crystals -= 50);  // the first pack of the day costs less
        EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies);
    }
}

// The first pack is free, and nothing else can be done before it's opened. It's kept even if the response is lost.
TEST(Shop, ANewcomerMustOpenTheFirstPack) {
    for (bool const isLost : {false, true}) {
        FullDevice const device;
        {
            // This first run only makes the account. The server's data is changed while it lasts,
            // and the block ends it, so that the next game on the same device has to start with
            // the changed data.
            Played game(device.path);
            ASSERT_EQ(game.Play(FirstWayHome), "");
            auto const id = std::to_string(PlayerStaticData::UserViewerID());
            game.Admin("tutorial", R"({"step": 41, "viewer_id": )" + id + "}");
            // The ticket that buyTicket uses up below. The table in the next test has the same
            // price for pack 90001: one item 90001.
            game.Admin("give", R"({"type": 4, "id": 90001, "number": 1, "viewer_id": )" + id + "}");
        }
        WayHome game(device.path);
        if (isLost) game.Admin("faults", R"({"match": "tutorial/pack_open", "kind": "cut"})");
        ASSERT_EQ(
            game.Play(std::string("wait Title\ntap BtnTouchStart\nwait MyPage\nsee The shop is this way\npause 0.5\n"
                                  "tap button1\npause 1\n") +
                      ToPacks),
            "");
        int const cards = CardCount();
        ASSERT_EQ(game.Play("pause 0.5\n"), "");
        auto const places = game.Touchable();
        // The count of places with this name is used as a truth value, so 0 passes. The ways to
        // leave or to look at something else must not be touchable yet.
        for (auto* const name : {"upButton", "downButton", "rateButton", "BackButton"})
            EXPECT_FALSE(std::ranges::count(places, name, &WayHome::Place::name)) << name;
        ASSERT_EQ(game.Play("tap buyTicket\nsee Buy 1\npause 0.5\ntap button1\n"), "");
        // With the lost response the game goes through the title back to home. Otherwise the cards
        // and an explanation appear, and BackButton must work again after them.
        EXPECT_EQ(game.Play(isLost ? "see Title\npause 0.5\ntap button1\nwait Title\npause 1\ntap BtnTouchStart\n"
                                     "wait MyPage\n"
                                   : "tap SkipBtn\nsee Your New Cards\npause 0.5\ntap CloseButton\npause 1\n"
                                     "see Packs with a gauge\npause 1\ntap touchArea\npause 1\n"
                                     "tap BackButton\nwait MyPage\n"),
                  "");
        // The same result is expected on both ways: 8 cards, counted once, and the end of the
        // tutorial.
        EXPECT_EQ(CardCount(), cards + 8);
        EXPECT_FALSE(PlayerState::Current().IsInTutorial());
    }
}

// All rows are bought one after another by the same account, so their order matters: the first row
// gets pack 10007 for 50 crystals, and the second finds it at 100.
TEST(Shop, EveryWayToPayTakesWhatItShows) {
    using enum UserGoods::Type;
    // The steps between the tap on the button and the final question. A row with the wrong ones
    // stops at a dialog that it doesn't expect.
    constexpr const char *atOnce = "", *howMany = "see How Many\npause 0.5\ntap buyButton\n",
                         *whichClass = "see Choose a Class\npause 0.5\ntap class3\npause 0.5\ntap button1\n",
                         *whichLeaders = "see Leaders You Might Find\nsee Owned\npause 0.5\ntap button1\n";
    struct {
        int pack;
        const char *button, *steps;
        Price price;
        // The number of packs that one purchase opens. The check expects 8 cards for each, so 10
        // means 80 new cards.
        int packs = 1;
    } const cases[] = {
        {10007, "buyCrystal", atOnce, {Crystal, 50}},  // the first pack of the day
        {10007, "buyCrystal", howMany, {Crystal, 100}},
        {10007, "buyRupy", howMany, {Rupy, 100}},
        {10001, "buyTicket", howMany, {Item, 1, 10001}},
        {91001, "buyCrystal", atOnce, {Crystal, 750}, 10},
        {92001, "buyCrystal", whichClass, {Crystal, 500}, 10},
        {95001, "buyCrystal", whichLeaders, {Crystal, 1000}, 10},
        {93001, "buyFree", atOnce, {Crystal, 0}},
        {15007, "buyRupy", howMany, {Rupy, 300}},
        {91002, "buyCrystal", atOnce, {Crystal, 500}, 10},
        {94001, "buyFree", atOnce, {Crystal, 0}},
        {10002, "buyRupy", howMany, {Rupy, 80}},
        {90001, "buyTicket", howMany, {Item, 1, 90001}},
    };
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    for (auto const& [pack, button, steps, price, packs] : cases) {
        // Goes straight to the pack, since the row before ended on the page with the new cards.
        SceneTransition::Find("card_pack")->ChangeScene(pack);
        ASSERT_EQ(game.Play("pause 1\nwait Gacha\npause 1\n"), "");
        // No class may be chosen before the player has been asked; otherwise the question for
        // 92001 would start with an answer.
        EXPECT_EQ(Data::PackInfo->Find(pack)->SelectedClassId, int(PackConfig::NoClass));
        int const held = price.Held(), cards = CardCount();
        auto const number = GroupedNumber(price.number);
        // The first row becomes "see 50", "tap buyCrystal", "see Uses 50". A price of 0 has no
        // number to look for, so only "Take 1" is expected in the question.
        EXPECT_EQ(game.Play((price.number ? "see " + number + "\n" : std::string()) + "tap " + button + "\n" + steps +
                            (price.number ? "see Uses " + number : "see Take 1") +
                            "\npause 0.5\ntap button1\ntap SkipBtn\nsee Your New Cards\npause 0.5\n"),
                  "")
            << pack;
        EXPECT_EQ(price.Held(), held - price.number) << pack << " " << button;
        EXPECT_EQ(CardCount(), cards + 8 * packs) << pack << " " << button;
    }
}

// The bonus of a pack belongs to the sale that the player has seen.
TEST(Shop, NothingIsSoldAfterASaleHasEnded) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    SceneTransition::Find("card_pack")->ChangeScene(91001);
    // Stops at the question without answering it, so that the clock can be moved between the two.
    std::string const ask = "pause 1\ntap buyCrystal\nsee Uses 750\npause 0.5\n";
    ASSERT_EQ(game.Play("pause 1\nwait Gacha\n" + ask), "");
    int const crystals = PlayerStaticData::UserCrystalCount();
    // The time is computed once, when the lambda is made, and stands still at 15 * 86400 =
    // 1,296,000 seconds from now. Calling Uptime inside the lambda would ask the replaced clock
    // for itself.
    TimeUtil::SetUptime([later = TimeUtil::Uptime() + 15 * 86400] { return later; });
    EXPECT_EQ(game.Play("tap button1\nsee No Longer on Sale\n"), "");
    TimeUtil::SetUptime(nullptr);
    EXPECT_EQ(game.Play("pause 0.5\ntap button1\n" + ask), "") << "the next sale";
    // The purse keeps two kinds of crystals, and the client shows their sum. The second question
    // was left unanswered, so nothing may be missing.
    EXPECT_EQ(game.OnServer()["purse"]["crystal"].ToInt() + game.OnServer()["purse"]["free_crystal"].ToInt(), crystals);
}

TEST(Shop, TheSkyIsSeenAboveItsStallAsSoonAsTheWindowIsHigh) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToPacks), "");
    // Finds the picture anew at each call, so the height is the one after the latest change of the
    // window.
    auto const height = [] { return engine::FindObject("stall")->At("stall").GetComponent<engine::Picture>()->height; };
    int const whole = height();
    // 1024 by 768 is 4:3, higher for its width than the 16:9 of 1280 by 720.
    engine::SetScreenSize(1024, 768);
    game.Frames(2);
    EXPECT_LT(height(), whole) << "the painted sky of the picture must be cut off";
    auto* const sky = UIManager::GetInstance()->GetUIBase(ViewScene::CommonBackGround);
    EXPECT_TRUE(sky && sky->gameObject().ActiveInHierarchy());
    // The size belongs to the engine and not to this game, so it's set back, which also shows that
    // the picture recovers its full height.
    engine::SetScreenSize(1280, 720);
    game.Frames(2);
    EXPECT_EQ(height(), whole);
}

// Packs are under maintenance when the player buys one. The player can continue, and buy it later.
TEST(Shop, ARefusedPurchaseCanBeMadeAgain) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToPacks), "");
    int const rupies = PlayerStaticData::UserRupyCount();
    std::string const buy = "tap buyRupy\nsee How Many\npause 0.5\ntap buyButton\nsee Buy 1\npause 0.5\ntap button1\n";
    game.Admin("result", R"({"match": "pack/open", "code": 2007})");
    // Without its first letter, the word is found whether or not it's written with a capital.
    EXPECT_EQ(game.Play(buy + "see aintenance\npause 0.5\ntap button1\npause 1\n"), "");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies);
    // The refusal may leave the player at the packs or lead home. An empty script does nothing,
    // and ToPacks goes there again.
    bool const isStillThere = UIManager::GetInstance()->IsCurrentScene(ViewScene::Gacha);
    EXPECT_EQ(game.Play(isStillThere ? "" : ToPacks), "");
    EXPECT_EQ(game.Play(buy + "tap SkipBtn\nsee Your New Cards\n"), "");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies - 100);
}

// Each request of the shop may fail, and the store may not respond. The player gets home and can try again, and the
// screen matches the server.
TEST(Shop, EachRequestMayFail) {
    FullDevice const device;
    WayHome game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // Each way begins with the tap that leads home, so a case doesn't depend on where the one
    // before ended. The last one stops at the question about 60 crystals, whose answer sends the
    // requests.
    std::string const home = "tap footer0\npause 1\n", packs = home + ToPacks,
                      list = home + "tap BuyCrystalButton\nsee Crystals of the Week\npause 0.5\ntap button2\npause 1\n",
                      crystals = list + "tap buyCrystals\nsee Buy 60\npause 0.5\n";
    // Filled in once before the cases, as none of their ways has a step for this input.
    ASSERT_EQ(game.Play(list + "tap input\nwrite 199004\npause 0.3\ntap button1\npause 0.5\ntap button1\nsee has been "
                               "saved\npause 0.5\ntap button1\npause 1\ntap CloseButton\n"),
              "");
    struct {
        const char* request;
        std::string way, last;  // last: the step that sends the request
    } const cases[] = {
        {"pack/info", home + "tap footer5\npause 1\ntap cardPanel\npause 1\n", "tap packs\n"},
        {"pack/open", packs + "tap buyRupy\npause 0.5\ntap buyButton\npause 0.5\n", "tap button1\n"},
        {"payment/item_list", home, "tap BuyCrystalButton\n"},
        {"store/init", home, "tap BuyCrystalButton\n"},
        {"store/query", home, "tap BuyCrystalButton\n"},
        {"payment/start", crystals, "tap button1\n"},
        {"store/purchase", crystals, "tap button1\n"},
        {"payment/finish", crystals, "tap button1\n"},
        {"store/consume", crystals, "tap button1\n"},
        {"payment/cancel", crystals, "tap button1\n"},
    };
    // Three faults for ten requests make 30 rounds with one account.
    for (std::string const fault : {R"("kind": "drop")", R"("kind": "status", "status": 500)", R"("kind": "stall")"})
        for (auto const& [request, way, last] : cases) {
            ASSERT_EQ(game.Play(way), "") << request << fault;
            // Set after the way has been played, so that it meets the last step and not a request
            // on the way there.
            game.Admin("faults", R"({"match": ")" + std::string(request) + R"(", )" + fault + "}");
            // A payment is only cancelled if the store reports that the player gave up, so the
            // store has to do that first.
            if (request == std::string("payment/cancel")) game.Admin("store", R"({"does": "cancel"})");
            EXPECT_EQ(game.Play(last + "pause 0.5"), "");
            // A stalled request brings neither an answer nor an error, so 33 * 60 = 1980 frames
            // pass before the way home is tried.
            if (fault.ends_with("stall\"")) game.Frames(33 * 60);
            for (int i = 0; i < 2; ++i, game.Play("pause 1"))  // a second dialog may follow
                ASSERT_TRUE(game.GoHome(300)) << request << fault << game.Screen();
            if (way != crystals) continue;
            EXPECT_EQ(game.Play(home + "tap BuyCrystalButton\npause 2"),
                      "");  // reports purchases that were paid despite the failure
            ASSERT_TRUE(game.GoHome(300)) << request << fault << game.Screen();
        }
    // Compared once after all rounds, so a purchase that was paid but never reported in any of
    // them shows up here.
    game.ExpectTheServersMoney();
}
}  // namespace quivel
