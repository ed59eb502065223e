// Leaders, sleeves and prebuilt decks: the player pays the price that was shown, and can use what was bought.
#include <gtest/gtest.h>

#include "engine/render/material.h"
#include "framework/assets/resources_manager.h"
#include "game/game_assets.h"
#include "game/panels/reward_base.h"
#include "game/player/data_mgr.h"
#include "game/player/player_holdings.h"
#include "game/widgets/grouped_number.h"
#include "left_behind.h"
#include "masterdata/player_static_data.h"
#include "screens/shared/scene_transition.h"
#include "screens/shop/series/series_shop.h"

namespace quivel {
// Builds a script that starts at the footer, goes through one menu and ends once the page is open.
// Every step ends with a newline, so scripts can be joined with + without a separator.
static std::string ToShop(const std::string& menu, const std::string& shop, const std::string& page) {
    return "tap footer5\npause 1\ntap " + menu + "\npause 1\ntap " + shop + "\nwait " + page + "\npause 1\n";
}
// The shop scripts start from the footer, so home taps BackButton twice: the first tap reaches
// MyPage with the shop menu still open, and the second leaves that menu. Scripts that go on with
// another shop of the same menu need just one tap, as goHome does further down.
static const std::string ToSleeves = ToShop("supplyPanel", "sleeves", "CardSleevePurchasePage"),
                         ToLeaders = ToShop("supplyPanel", "leaders", "ClassSkinPurchasePage"),
                         ToDeckShop = ToShop("cardPanel", "builtDecks", "BuildDeckPurchasePage"),
                         home = "tap BackButton\nwait MyPage\npause 1\ntap BackButton\npause 1\n";

// Buys a sleeve, a leader and a deck in one session, then starts a battle with them. The steps
// depend on each other: the leader has to be set for its class before the deck of that class is
// made, and the sleeve has to be owned before the deck can wear it.
TEST(SeriesShop, ABoughtDeckGoesIntoABattleWithItsNewLeaderAndSleeve) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToSleeves +
                        "see Paper Fleet\ntap buy501\nsee Choose how to pay\npause 0.5\ntap payRupy\nsee Uses 800\n"
                        "pause 0.5\ntap button1\nsee You have bought\npause 0.5\ntap button1\nsee Bought\npause 0.5\n" +
                        home + ToLeaders +
                        "see Tolly\ntap buy501\nsee Free\npause 0.5\ntap button1\nsee Lead your\npause 0.5\n"
                        "tap button1\nsee new leader\npause 0.5\ntap button1\npause 0.5\n" +
                        home + ToDeckShop),
              "");
    // The sleeve cost 800 and the leader was free, so 2200 means that the player had 3000 before
    // and was charged once.
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), 2200);
    // Confirming "Lead your" is what makes the new skin the current one of class 8. Buying alone
    // doesn't prove that.
    EXPECT_EQ(PlayerHoldings::Current().GetClassPrm(8).CurrentCharaData()->skin_id, 500028);
    // The second deck has the class of the new leader.
    ASSERT_EQ(
        game.Play("see Engines Below\ntap buy502\nsee Buy a Deck\npause 0.5\n"
                  "tap payCrystal\nsee Uses 200\npause 0.5\ntap button1\nsee Add the deck\npause 0.5\ntap button1\n"
                  "see which format\npause 0.5\ntap button2\nwait DeckCardEdit\npause 1\nsee 40\ntap saveButton\n"
                  "see Up to 24\npause 0.5\ntap button1\nsee has been saved\npause 0.7\ntap button1\nwait "
                  "DeckList\npause 1\n"),
        "");
    // The script picks just the sleeve by hand. It has no step for the leader, so the leader
    // checked below must have come with the deck or its class.
    ASSERT_EQ(game.Play("tap 8\nsee View Cards\npause 0.5\ntap sleeveChangeButton\ntap item3000022\npause 0.5\n"
                        "tap button1\npause 1\ntap CloseButton\npause 1\nkey back\nwait MyPage\npause 1\n" +
                        IntoBattle("deck8")),
              "");
    // This is the data prepared for the battle, not what the deck screens show. It holds a
    // character id, so the skin has to be looked up before it can be compared.
    auto const& mine = GameMgr::GetIns()->GetDataMgr().Next.Player;
    EXPECT_EQ(mine.SleeveId, 3000022);
    EXPECT_EQ(DataMgr::GetCharaPrmByCharaId(mine.CharaId)->skin_id, 500028);
}

// Others may bring sleeves whose material has a shader of its own. The sample's sleeves have none.
TEST(Sleeves, LookAsTheirMaterialSays) {
    FullDevice const device;
    Played game(device.path, ServerAddress(), true);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    AssetGroup sleeve;
    // The last argument of GetAssetTypePath differs on purpose: false gives the path for loading
    // through a group, true the one for finding the loaded asset.
    sleeve.Load({GetAssetTypePath("3000011", AssetLoadPathType::SleeveMaterial, false)});
    // Loading goes on while the game runs, so the game has to be driven until the group is ready.
    // Find would come too early otherwise.
    ASSERT_TRUE(game.Until([&] { return sleeve.IsLoaded(); }, 20));
    auto* const material =
        GameAssets::Find<engine::Material>(GetAssetTypePath("3000011", AssetLoadPathType::SleeveMaterial, true));
    ASSERT_TRUE(material);
    // This changes the loaded material itself, not a copy. It has to happen before the battle
    // starts, because the cards' pictures are set up from the material there.
    material->shader = engine::Shader::Find("VariantCardShader");
    ASSERT_EQ(game.Play(IntoBattle() + "battle 9 2"), "");
    int shown = 0;
    // Pictures are recognised by their texture, since the search returns those of the whole
    // screen. Pictures without a texture are skipped first, so that two null textures don't count
    // as a match.
    for (auto* const picture : engine::FindComponents<engine::Picture>())
        if (picture->mainTexture && picture->mainTexture.Get() == material->MainTexture()) {
            ++shown;
            EXPECT_EQ(picture->shader, "VariantCardShader") << picture->gameObject().name;
        }
    // Without this count, the test would pass if no picture matched and the loop checked nothing.
    // At least 11 are needed.
    EXPECT_GT(shown, 10) << "both piles and the opponent's hand";
}
TEST(Sleeves, AreTheDefaultOneIfTheirPictureIsMissing) {
    FullDevice const device;
    Played game(device.path, ServerAddress(), true);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    struct NewSleeves : ICosmeticPaths {  // their tables are there, but not their pictures
        // For the id used below this names the picture sleeve_3999999, which doesn't exist. The
        // lookup of the sleeve succeeds, so the fallback has to happen when the picture is loaded.
        Sleeve GetSleeve(std::int64_t id) const override { return {id, "sleeve_" + std::to_string(id), false}; }
        std::string GetEmblemPath(std::int64_t) const override { return {}; }
        std::string GetDegreePath(std::int32_t) const override { return {}; }
        std::string GetDegreeMaskPath(std::int32_t) const override { return {}; }
    } const sleeves;
    auto const* const before = ICosmeticPaths::Get();
    ICosmeticPaths::Set(&sleeves);
    ASSERT_TRUE(RewardBase::CreateDialog("Yours", {{UserGoods::Type::Sleeve, 3999999, 1}}));
    EXPECT_EQ(game.Play("see Yours\npause 1\n"), "");
    ICosmeticPaths::Set(before);
    // Sleeve 3000011 serves as the default. The check compares pointers, so it relies on this load
    // returning the same texture object that the dialog uses.
    auto const* const wanted =
        GameAssets::Load<engine::Texture>(GetAssetTypePath("3000011", AssetLoadPathType::SleeveTexture, true));
    ASSERT_TRUE(wanted);
    // The dialog may contain other pictures as well, so one with the default texture is enough.
    EXPECT_TRUE(std::ranges::any_of(
        engine::FindComponent<RewardBase>()->gameObject().GetComponentsInChildren<engine::Picture>(),
        [&](auto* picture) { return picture->mainTexture.Get() == wanted; }));
}

// Gives a player plenty of everything.
static void MakeRich(const fs::path& folder) {
    // The first session creates the account, as the gift needs a viewer id. Callers then start a
    // new game on the same folder and continue with HomeAgain, so they begin with the new amounts.
    Played game(folder);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // Each entry is a piece of JSON that completes the request, for example {"viewer_id": N,
    // "number": 20000, "type": 4, "id": 70001}. The two ids are the items that some leaders and
    // decks cost in the table below.
    for (auto const goods : {R"("type": 2)", R"("type": 9)", R"("type": 4, "id": 70001)", R"("type": 4, "id": 60001)"})
        game.Admin("give", "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) + ", \"number\": 20000, " +
                               goods + "}");
}
// For a folder that has already been through FirstWayHome. It starts at the title and skips the
// first-time steps.
constexpr const char* HomeAgain = "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n";

// Runs through the price table with one account, so the order of the rows matters. Leaders 301 and
// 302 must come before -3, which is free only because both are owned by then. Deck 501 appears
// twice because its price rises from 200 to 500 after the first purchase.
TEST(SeriesShop, EveryWayToPayTakesWhatItShows) {
    using enum UserGoods::Type;
    constexpr auto sleeves = ViewScene::CardSleevePurchasePage, leaders = ViewScene::ClassSkinPurchasePage,
                   decks = ViewScene::BuildDeckPurchasePage;
    struct {
        ViewScene page;
        int product;  // a negative number means the whole series
        Price price;
    } const cases[] = {
        {sleeves, 401, {Crystal, 0}},
        {sleeves, 402, {Rupy, 2500}},
        {sleeves, 501, {Crystal, 100}},
        {sleeves, 201, {Rupy, 600}},
        {leaders, 501, {Rupy, 0}},
        {leaders, 401, {Rupy, 3000}},
        {leaders, 202, {Item, 1, 70001}},
        {leaders, -1, {Item, 2, 70001}},
        {leaders, 301, {Crystal, 500}},
        // the player owns all its leaders, so only the set's bonus is left
        {leaders, 302, {Rupy, 4000}},
        {leaders, -3, {Crystal, 0}},
        {decks, 301, {Rupy, 0}},
        {decks, 201, {Rupy, 2500}},
        {decks, 501, {Crystal, 200}},
        {decks, 501, {Crystal, 500}},
        {decks, 401, {Item, 1, 60001}},
    };
    FullDevice const device;
    MakeRich(device.path);
    Played game(device.path);
    ASSERT_EQ(game.Play(HomeAgain), "");
    for (auto const& [page, product, price] : cases) {
        // Held counts what the price is paid in, whether a currency or an item, so the same
        // subtraction works for every row.
        int const held = price.Held();
        auto const number = GroupedNumber(price.number);
        // Whatever is neither crystals nor rupies is paid with the ticket button.
        auto const button = price.type == Crystal ? "payCrystal" : price.type == Rupy ? "payRupy" : "payTicket";
        // Passing the product opens its purchase dialog at once, so the script has no buy button
        // to tap.
        UIManager::GetInstance()->ChangeViewScene(page, {}, SeriesShopParam{product});
        // A price of 0 skips the choice of payment and expects "Free". Otherwise the number must
        // appear twice, in the choice and after "Uses". For sleeve 201 that means 600, payRupy,
        // Uses 600, and then 600 rupies less.
        EXPECT_EQ(game.Play("pause 1\nsee " +
                            (price.number ? number + "\npause 0.5\ntap " + button + "\nsee Uses " + number : "Free") +
                            "\npause 0.5\ntap button1\npause 2\nkey back\npause 1\n"),
                  "")
            << product;
        EXPECT_EQ(price.Held(), held - price.number) << product;
    }
}

// An open loading view blocks touches. If a failed request left one behind, the player would be
// stuck on the page.
static bool IsTouchFree() { return !UIManager::GetInstance()->LoadingViews().IsOpenAny(); }

// The server has handled the purchase, but its response is lost. The client either retries, or was restarted meanwhile.
TEST(SeriesShop, APurchaseWhoseAnswerIsLostIsPaidOnce) {
    // The order matters here too: buying leader 302 first is what leaves one leader of series 3 to
    // pay for, so the set costs 500.
    constexpr struct {
        ViewScene page;
        int product, price;
        const char* path;
    } cases[] = {{ViewScene::CardSleevePurchasePage, 502, 250, "sleeve/buy"},
                 {ViewScene::ClassSkinPurchasePage, 302, 500, "leader_skin/buy"},
                 // the player owns one of its two leaders
                 {ViewScene::ClassSkinPurchasePage, -3, 500, "leader_skin/buy_set"},
                 {ViewScene::BuildDeckPurchasePage, 502, 200, "build_deck/buy"}};
    FullDevice const device;
    MakeRich(device.path);
    // The balance expected after the latest purchase. 0 means that there hasn't been one yet.
    int crystals = 0;
    for (auto const& [page, product, price, path] : cases) {
        // These cases stop at the Retry dialog and drop the game, which stands for a restart.
        // Their result is checked by the next session: at the top of the next round, or after the
        // loop for the last case.
        bool const isEnded = page == ViewScene::CardSleevePurchasePage || product == 502;
        Played game(device.path);
        ASSERT_EQ(game.Play(HomeAgain), "");
        if (crystals) { EXPECT_EQ(PlayerStaticData::UserCrystalCount(), crystals) << "before " << path; }
        // Calculated from the balance at the start of this session, after the previous case was
        // checked. A second charge for the sleeve would show as 500 less instead of 250.
        crystals = PlayerStaticData::UserCrystalCount() - price;
        // Set up after the login and before the page opens, and matched by path, so it hits the
        // purchase and not the other requests.
        game.Admin("faults", R"({"kind": "cut", "match": ")" + std::string(path) + "\"}");
        UIManager::GetInstance()->ChangeViewScene(page, {}, SeriesShopParam{product});
        ASSERT_EQ(game.Play("pause 1\ntap payCrystal\nsee Uses\npause 0.5\ntap button1\nsee Retry\npause 0.7\n"), "");
        if (isEnded) continue;
        // The retry sends a purchase that the server already knows. It has to end as a normal
        // success, with the product shown as bought and the price taken once.
        EXPECT_EQ(game.Play("tap button1\npause 2\nkey back\npause 1\nsee Bought\n"), "") << path;
        EXPECT_EQ(PlayerStaticData::UserCrystalCount(), crystals) << path;
        EXPECT_TRUE(IsTouchFree());
    }
    // The deck was the last case and ended at Retry, so its price can only be checked with one
    // more start.
    Played game(device.path);
    ASSERT_EQ(game.Play(HomeAgain), "");
    EXPECT_EQ(PlayerStaticData::UserCrystalCount(), crystals);
}

// Each request fails once; shops are closed or empty, and offers are gone. The player can always go home.
TEST(SeriesShop, AlwaysLeadsHomeWhateverFails) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + "tap footer5\npause 1\ntap supplyPanel\npause 1\n"), "");
    // Queues a made-up response for one request to the path. The data is inserted as raw JSON, so
    // it has to be valid by itself, even if it is just {}.
    auto const answer = [&](const std::string& path, int code, const std::string& data) {
        game.Admin("result",
                   R"({"match": ")" + path + R"(", "code": )" + std::to_string(code) + ", \"data\": " + data + "}");
    };
    auto const fail = [&](const std::string& path) {
        game.Admin("faults", R"({"kind": "status", "status": 503, "match": ")" + path + "\"}");
    };
    // After goHome the shop menu is still open, which is why the following scripts can begin with
    // "tap sleeves".
    std::string const again = "see Retry\npause 0.7\ntap button1\n", sleeves = "wait CardSleevePurchasePage\npause 1\n",
                      goHome = "tap BackButton\nwait MyPage\npause 1\n";
    int const rupies = PlayerStaticData::UserRupyCount();
    fail("sleeve/info");
    EXPECT_EQ(game.Play("tap sleeves\n" + again + sleeves + "see Paper Fleet\n" + goHome), "");
    answer("sleeve/info", 1, R"({"sleeve_list": []})");
    EXPECT_EQ(game.Play("tap sleeves\n" + sleeves + "see Nothing is on sale\n" + goHome), "") << "there are no offers";
    answer("sleeve/info", 2008, "{}");
    // The first letter is left out so that its case doesn't matter. Confirming this message leads
    // home without the menu, so the next script starts from the footer again.
    EXPECT_EQ(game.Play("tap sleeves\nsee aintenance\npause 0.7\ntap button1\nwait MyPage\npause 1\n"), "")
        << "the shop is closed";

    // During a purchase, everything on the screen is sold out and replaced by another series.
    ASSERT_EQ(game.Play("tap footer5\npause 1\ntap supplyPanel\npause 1\ntap sleeves\n" + sleeves +
                        "tap buy501\npause 0.7\ntap payRupy\npause 0.7\n"),
              "");
    // Queued when the payment dialog is already open. Any earlier, the page itself would use up
    // the sleeve/info answer while opening. Now the purchase is refused first, and the reload that
    // follows gets the replaced list.
    answer("sleeve/buy", 1551, "{}");
    answer("sleeve/info", 1, R"({"sleeve_list": [{"series_id": 1, "product_info": []}]})");
    EXPECT_EQ(game.Play("tap button1\npause 1\ntap button1\nsee Sleeves for the start\npause 1\n"), "");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies);
    EXPECT_TRUE(IsTouchFree());
    EXPECT_EQ(game.Play(goHome + "tap sleeves\n" + sleeves + "see Paper Fleet\n" + goHome), "") << "the series is back";

    // The home screen keeps the old leader, and there is no free slot for the deck. The player still gets both.
    UIManager::GetInstance()->ChangeViewScene(ViewScene::ClassSkinPurchasePage, {}, SeriesShopParam{501});
    // Each of the three requests belongs to a different step: products opens the page, buy takes
    // the leader and set makes it the current one. That's why the script below contains the retry
    // three times.
    fail("leader_skin/buy"), fail("leader_skin/set"), fail("leader_skin/products");
    EXPECT_EQ(
        game.Play(again + "see Free\npause 0.7\ntap button1\n" + again + "see Lead your\npause 0.7\ntap button1\n" +
                  again + "see new leader\npause 0.7\ntap button1\nsee Bought\n"),
        "");
    UIManager::GetInstance()->ChangeViewScene(ViewScene::BuildDeckPurchasePage, {}, SeriesShopParam{301});
    // The same pattern for the deck: one retry for the page, one for the purchase and one for the
    // search for a free slot.
    fail("build_deck/info"), fail("build_deck/buy"), fail("deck/get_empty_deck_number");
    // the first response is lost
    for (int i = 0; i < 2; ++i) answer("deck/get_empty_deck_number", 1, R"({"empty_deck_num": 0})");
    EXPECT_EQ(game.Play(again + "see Free\npause 0.7\ntap button1\n" + again +
                        "see Add it\npause 0.7\ntap button1\nsee which format\npause 0.7\ntap button1\n" + again +
                        "see No Room\npause 0.7\ntap button1\nwait DeckList\n"),
              "");
    game.Admin("calm", "{}");
}

// The newest series is opened first, but only once. After that, it's the one that the player last bought from. A link
// can open another one.
TEST(SeriesShop, OpensAtTheMostImportantSeries) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // The scene changes as soon as this is called, before Play gets the script that waits for the
    // page. An empty status names no series and leaves the choice to the shop.
    auto const open = [&](SceneTransition::Status series) {
        SceneTransition::Find("sleeve")->ChangeScene(series);
        return "pause 1\nwait CardSleevePurchasePage\npause 1\n";
    };
    EXPECT_EQ(game.Play(open({}) + std::string("see Paper Fleet\n")), "");
    EXPECT_EQ(
        game.Play(open(2) + std::string("tap buy201\npause 0.7\ntap payRupy\npause 0.7\ntap button1\nsee You have "
                                        "bought\npause 0.7\ntap button1\npause 1\n")),
        "");
    // Looking at series 3 through a link must not count as a purchase. The next line shows this,
    // as it still opens series 2, where sleeve 201 was bought.
    EXPECT_EQ(game.Play(open(3) + std::string("see Evening Walk\n")), "");
    EXPECT_EQ(game.Play(open({}) + std::string("see Night Whale\nsee Bought\n")), "");
    // Paper Fleet is series 5, so a stored 4 makes it new again and it takes precedence over the
    // series last bought from.
    Prefs::SetValue(Prefs::LATEST_SLEEVE_SERIES_ID, 4);  // as before the newest series appeared
    EXPECT_EQ(game.Play(open({}) + std::string("see Paper Fleet\n")), "");

    // Only one leader is new, so the mark "new" disappears when the player buys it.
    UIManager::GetInstance()->ChangeViewScene(ViewScene::ClassSkinPurchasePage, {}, SeriesShopParam{501});
    ASSERT_EQ(game.Play("see Free\npause 0.7\n"), "");
    // Checked while the mark should still be there. Otherwise the check after the purchase would
    // also pass if the object had another name.
    EXPECT_TRUE(engine::FindObject("newMark"));
    EXPECT_EQ(game.Play("tap button1\nsee Lead your\npause 0.7\nkey back\nsee Bought\npause 1\n"), "");
    EXPECT_FALSE(engine::FindObject("newMark"));

    // The reward of the series' first deck is marked as received.
    UIManager::GetInstance()->ChangeViewScene(ViewScene::BuildDeckPurchasePage, {}, SeriesShopParam{501});
    EXPECT_EQ(game.Play("see Buy a Deck\npause 0.7\ntap payCrystal\nsee Uses 200\npause 0.7\ntap button1\n"
                        "see Add the deck\npause 0.7\nkey back\npause 1\ntap rewardsButton\nsee Received\n"),
              "");
}

TEST(SeriesShop, LeavesNothingBehind) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // Opens the details and the purchase dialog of product 501, which all three shops have, and
    // closes both. Nothing is bought, so each visit finds the same offers and the counts stay
    // comparable.
    std::string const lookAround =
        "tap look501\npause 0.7\nkey back\npause 0.7\ntap buy501\npause 0.7\nkey back\npause 0.7\n"
        "tap downButton\npause 0.7\ntap downButton\npause 0.7\n";
    auto const visit = [&] {
        // EXPECT is needed here, since the lambda returns a value and ASSERT works only in
        // functions that return void.
        for (auto const& way : {ToSleeves, ToLeaders, ToDeckShop}) EXPECT_EQ(game.Play(way + lookAround + home), "");
        return ObjectsAndFiles();
    };
    // The first visit isn't counted, because it may load things that are meant to stay. The second
    // one sets the level that the later visits must match exactly, so even a single object left
    // per visit is noticed.
    visit();
    auto const first = visit();
    for (int i = 0; i < 3; ++i) EXPECT_EQ(visit(), first);
}
}  // namespace quivel
