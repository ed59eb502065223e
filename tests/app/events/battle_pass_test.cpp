// The battle pass: battles raise its level, and buying the premium pass also gives the rewards of earlier levels.
#include <gtest/gtest.h>

#include "app/left_behind.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "net/requests/battle_pass/battle_pass_tasks.h"

namespace quivel {
namespace {
// Each script starts where the one before it ends, so they can be joined. Buy stops at the dialog
// that names the price of 500 and pays nothing: a test can move the clock or cut the connection
// there before it taps button1 itself.
constexpr const char *ToPass = "tap entry3\nwait BattlePass\npause 1\n",
                     *Home = "tap BackButton\nwait MyPage\npause 1\n",
                     *TitleToHome = "wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n",
                     *Buy = "tap premiumButton\nsee Your crystals\npause 0.7\ntap buyButton\nsee Uses 500\npause 0.7\n";

// A player at home with the introduction of the current season already seen. The tests change
// points, clock and responses on the server through Admin, then follow by script what the game
// makes of it.
struct PassPlayer : Played {
    // isNew is false for a device that an earlier game has used; that one starts at the title with
    // its old account.
    explicit PassPlayer(const fs::path& folder, bool isNew = true) : Played(folder) {
        EXPECT_EQ(Play(isNew ? FirstWayHome : TitleToHome), "");
        // The id belongs to the season of this moment. A test that moves on to a later season
        // meets "A new season" again.
        Prefs::SetValue(Prefs::BATTLE_PASS_LAST_TIPS_LEASON, Ask().SeasonId);  // skips the season's introduction
    }
    // These settings belong to the server, not to this game. The destructor also runs when an
    // ASSERT ends the test early, so they are taken back then, too.
    ~PassPlayer() override {
        Admin("calm", "{}");
        Admin("missions", R"({"rest": true})");
    }
    // Asks the server itself, whatever the screen shows, and lets frames pass until the response
    // is there. The callback writes to a local variable, so the method has to wait for it before
    // it returns; after ten seconds without a response the test fails.
    BattlePassInfo Ask() {
        auto const task = BattlePassInfoTask();
        bool isAnswered = false;
        AskServer(task, [&] { isAnswered = true; }, {});
        EXPECT_TRUE(Until([&] { return isAnswered; }, 10));
        return task->answer;
    }
    // Raises the points on the server only. A screen that is already open knows nothing of them
    // until it asks again, so the tests open the pass afterwards.
    void Gain(int points) {
        Admin("battle_pass", "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) +
                                 ", \"points\": " + std::to_string(points) + "}");
    }
};
}  // namespace

TEST(BattlePass, IsRaisedByBattlesAndGivesEarlierRewardsOncePremium) {
    FullDevice const device;
    PassPlayer game(device.path);
    game.Gain(240);  // 240 points from here, and ten more from the battle, reach level 2
    game.Admin("missions", R"({"rest": false})");
    // The player gives up after a turn, and even this battle brings 30 points.
    ASSERT_EQ(game.Play(IntoBattle() +
                        "battle 1 1\npause 3\nkey back\ntap retireButton\nsee Give up this\ntap button1\n"
                        "see You have received\npause 0.7\ntap button1\nsee +30\nsee Tap to continue\nsee 30/2,500\n"
                        "tap touchArea\npause 0.7\ntap HomeBtn\nwait MyPage\npause 1\n"),
              "");
    game.Gain(2460);  // reaches level 10
    // the offer was last shown at the end of an earlier season
    Prefs::SetValue(Prefs::PREMIUM_PASS_APPEAL_LAST_SEASON, 14);
    // The level reached now, 10, is below this 29. The offer can appear only if the stored level
    // counts for nothing in another season.
    Prefs::SetValue(Prefs::PREMIUM_PASS_APPEAL_LAST_LEVEL, 29);
    int const crystals = PlayerStaticData::UserCrystalCount();
    // A cut loses the response, not the request: the server has already sold the pass when the
    // game shows Retry.
    game.Admin("faults", R"({"kind": "cut", "match": "battle_pass/buy"})");  // the player retries and pays once
    ASSERT_EQ(game.Play(std::string(ToPass) + "see Premium Rewards Are Waiting\nsee reached level 10\npause 0.7\n"
                                              "tap button1\nsee Your crystals\npause 0.7\ntap buyButton\nsee Uses 500\n"
                                              "pause 0.7\ntap button1\nsee Retry\npause 0.7\ntap button1\n"
                                              "see You have bought\npause 0.7\ntap button1\n"
                                              "see Rewards Received\npause 0.7\ntap button1\npause 1\nsee Page\n"),
              "");
    // The price is paid once although the request was sent twice. The other 30 crystals are among
    // the rewards that follow the purchase.
    EXPECT_EQ(PlayerStaticData::UserCrystalCount(), crystals - 500 + 30);
    auto const pass = game.OnServer()["battle_pass"];
    EXPECT_TRUE(pass["isPremium"].ToBool());
    // 240 and 2460 from Gain and 30 from the battle.
    EXPECT_EQ(pass["points"].ToInt(), 2730);
    // Nothing in this script closes an offer, so one that opened would stand in front of the page
    // buttons.
    EXPECT_EQ(game.Play(std::string(Home) + ToPass + "tap prevButton\npause 1\ntap nextButton\npause 1\n" + Home), "")
        << "the offer isn't shown any more";
}

TEST(BattlePass, IsPaidOnceAndHasAWayOnFromEachFailure) {
    FullDevice const device;
    // Lives outside the block because the second game compares its own count with it.
    int crystals = 0;
    {
        PassPlayer game(device.path);
        // Disturbs the connection, while "result" below lets the server answer with another code
        // or other data.
        auto const fail = [&](const std::string& path, const std::string& kind) {
            game.Admin("faults", "{\"kind\": \"" + kind + "\", \"match\": \"" + path + "\"}");
        };
        game.Admin("result", R"({"match": "battle_pass/info", "code": 514})");
        EXPECT_EQ(game.Play("tap entry3\npause 1\ntap button1\nwait MyPage\npause 1\n"), "") << "leads home again";
        // Code 1 means success, so the game gets as far as reading the empty season. This way home
        // leads through the title.
        game.Admin("result", R"({"match": "battle_pass/info", "code": 1, "data": {"season_info": {}}})");
        EXPECT_EQ(game.Play(std::string("tap entry3\npause 1\ntap button1\n") + TitleToHome), "")
            << "so does a damaged response";
        fail("battle_pass/info", "cut");
        EXPECT_EQ(game.Play("tap entry3\nsee Retry\npause 0.7\ntap button1\nwait BattlePass\npause 1\n"), "");
        game.Admin("result", R"({"match": "battle_pass/item_list", "code": 514})");
        // The player stays on the page of the pass: the next script starts from there with the
        // same button.
        EXPECT_EQ(game.Play("tap premiumButton\npause 1\ntap button1\npause 1\n"), "");

        // The season ends while the player looks at it. Nothing is bought, and the next season appears.
        ASSERT_EQ(game.Play(Buy), "");
        // Counted while the dialog with the price is open, so before anything could be paid.
        crystals = PlayerStaticData::UserCrystalCount();
        game.Admin("clock", R"({"days": 28})");
        // Ask() runs while the script is put together, after the clock was moved and before the
        // first tap. The name is therefore that of the new season.
        EXPECT_EQ(
            game.Play("tap button1\npause 1\ntap button1\nsee A new season\npause 1\ntap 640 400\npause 1\ntap 640 "
                      "400\npause 1\nsee " +
                      game.Ask().SeasonName + "\n"),
            "");
        EXPECT_EQ(PlayerStaticData::UserCrystalCount(), crystals);

        // The season ends while the player reads what the premium pass would give.
        game.Gain(1100);
        // Leaves and enters again so that the page learns of the new points and makes its offer.
        ASSERT_EQ(game.Play(std::string(Home) + ToPass + "see Are Waiting\npause 0.7\n"), "");
        game.Admin("clock", R"({"days": 28})");
        EXPECT_EQ(game.Play("tap button1\nsee No Longer on Sale\npause 0.7\ntap button1\nsee A new season\npause "
                            "1\ntap 640 400\npause 1\ntap 640 400\npause 1\n"),
                  "");
        fail("battle_pass/buy", "cut");
        // The server receives this request, but the game is destroyed with the Retry dialog open
        // and never learns of the sale.
        ASSERT_EQ(game.Play(std::string(Buy) + "tap button1\nsee Retry\n"), "");  // the program ends here
    }
    PassPlayer game(device.path, false);
    // Neither of the two refused purchases has changed the count, so the number from the first
    // game still holds, less one price.
    EXPECT_EQ(PlayerStaticData::UserCrystalCount(), crystals - 500);
    EXPECT_FALSE(game.Ask().CanPurchase);
    EXPECT_TRUE(game.OnServer()["battle_pass"]["isPremium"].ToBool());
}

// The season has no pictures, and its end is not a valid date.
TEST(BattlePass, ShowsASeasonWithNothingInIt) {
    FullDevice const device;
    PassPlayer game(device.path);
    // The constructor has stored the id of the real season; the made-up one has the id 99.
    Prefs::SetValue(Prefs::BATTLE_PASS_LAST_TIPS_LEASON, 99);
    // The player stands at level 1, which premium_appeal_level names, so the offer opens, and its
    // button1 leads to the empty shop. The end that cannot be read as a date is shown as it was
    // sent.
    game.Admin("result", R"({"match": "battle_pass/info", "code": 1, "data": {
        "season_info": {"id": 99, "season_name": "Bare Season", "max_level": 1, "can_purchase": true,
                        "start_date": "2026-01-01 00:00:00", "end_date": "when the geese return"},
        "reward_info": {"normal": {"reward": []}, "premium": {"reward": []}}, "premium_appeal_level": [1],
        "gauge_info": {"current_point": 0, "current_level": 1}}})");
    game.Admin("result", R"({"match": "battle_pass/item_list", "code": 1,
                             "data": {"premium_pass_description": "", "products": []}})");
    EXPECT_EQ(game.Play(std::string(ToPass) +
                        "see Bare Season\nsee when the geese return\npause 0.7\ntap button1\n"
                        "see Nothing is on sale\npause 0.7\nkey back\npause 0.7\n" +
                        Home),
              "");
}

TEST(BattlePass, SaysHowLongTheSeasonLastsAsLongAsItIsSeen) {
    FullDevice const device;
    PassPlayer game(device.path);
    ASSERT_EQ(game.Play(ToPass), "");
    // Moves the clock to 5400 seconds, an hour and a half, before the end. The display counts
    // whole hours, so half an hour is left on either side of the change and slow frames don't
    // matter. The time is worked out once, in the capture, and then stands still.
    TimeUtil::SetUptime([later = TimeUtil::Uptime() + game.Ask().Until->Second() - 5400] { return later; });
    EXPECT_EQ(game.Play("see 1 h left\n"), "");
    // The clock is shared by the whole program, so the tests after this one need the real one
    // back.
    TimeUtil::SetUptime(nullptr);
}

TEST(BattlePass, LeavesNothingBehind) {
    FullDevice const device;
    PassPlayer game(device.path);
    game.Gain(1100);
    // Looks at the pages, the shop and a product's poster unless told otherwise, and returns what
    // exists once the player is home again.
    auto const visit = [&](const std::string& lookAround =
                               "tap nextButton\npause 0.7\ntap nextButton\ntap premiumButton\n"
                               "see Your crystals\npause 0.7\ntap productPoster\npause 0.7\n"
                               "key back\npause 0.7\nkey back\npause 0.7\n") {
        EXPECT_EQ(game.Play(ToPass + lookAround + Home), "");
        return ObjectsAndFiles();
    };
    // Only the first visit meets the offer, so it needs a script of its own.
    visit("see Are Waiting\npause 0.7\nkey back\npause 1\n");
    visit();
    // What is loaded once and kept is there after two visits, so the third gives the number to
    // compare with.
    auto const first = visit();
    for (int i = 0; i < 3; ++i) visit("tap nextButton\n");  // leaves while the page turns
    EXPECT_EQ(visit(), first);
}
}  // namespace quivel
