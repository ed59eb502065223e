// Bingo: the squares and rewards on the player's sheet match the server's, and each draw counts once.
#include <gtest/gtest.h>

#include <random>

#include "app/killed_program.h"
#include "app/left_behind.h"
#include "app/way_home.h"
#include "game/input_mgr.h"
#include "masterdata/player_static_data.h"

namespace quivel {
namespace {
// The scripts meet at home and at the sheet, so a test can join them in any order that fits.
constexpr const char *ToBingo = "tap bingo\nwait Bingo\npause 1\n", *home = "tap BackButton\nwait MyPage\npause 1\n";
// Buys as many draws as the player can, and watches them all.
constexpr const char* Draw = "tap buyButton\nsee How many squares\npause 0.5\ntap maxButton\ntap buyButton\n";

// A sheet of nine squares whose first line is nearly full. The day's free square is already open. Each draw begins with
// the squares in `next`.
void Begin(Played& game, const std::string& next = "3, 5", const std::string& more = "") {
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // The size comes first, because the squares that are set next are numbered within this sheet.
    game.Admin("bingo", R"({"squares": 9})");
    auto const id = "\"viewer_id\": " + std::to_string(Certification::ViewerId());
    // With 1 and 2 open, square 3 completes the first row of the sheet and square 5 opens a box.
    // The default draws therefore bring both kinds of reward, one after the other.
    game.Admin("bingo_player", "{" + id + ", \"open\": [1, 2], \"boxes\": {\"5\": 3}, \"day\": 0, \"next\": [" + next +
                                   "]" + more + "}");
    // Each square costs a ticket. CanBeSkippedAtAnyMoment draws two squares 25 times, so 50 of the
    // 60 are really needed.
    game.Admin("give", "{" + id + ", \"type\": 4, \"id\": 2001, \"number\": 60}");
    // skips the event's introduction
    Prefs::SetValue(Prefs::FIRST_TIPS_BINGO_ID, game.OnServer()["bingo"]["id"].ToInt());
}
// These three read the server's own numbers. The tests compare them with PlayerStaticData, which
// is what the game believes, because either could count a draw differently.
std::size_t OpenOnServer(Played& game) { return game.OnServer()["bingo"]["open"].Items().size(); }
int TicketsOnServer(Played& game) { return game.OnServer()["purse"]["items"]["2001"].ToInt(); }
int RupiesOnServer(Played& game) { return game.OnServer()["purse"]["rupy"].ToInt(); }
// The back key is off while a draw is shown. If it stayed off afterwards, the player could not
// leave.
bool IsFree() { return GameMgr::GetIns()->GetInputMgr().isBackKeyEnable; }
}  // namespace

TEST(Bingo, ALineAndABoxBringWhatTheyShow) {
    FullDevice const device;
    Played game(device.path);
    Begin(game, "3, 5");
    int const rupies = PlayerStaticData::UserRupyCount();
    // Draws squares 3 and 5 together and watches everything without skipping, so the line's
    // rewards must come first and the box after them.
    EXPECT_EQ(game.Play(std::string(ToBingo) +
                        "see 2 / 9\ntap buyButton\nsee How many squares\npause 0.5\ntap plusButton\nsee Open 2\n"
                        "tap buyButton\npause 8\nsee BINGO!\ntap tapTrigger\nsee Line Rewards\npause "
                        "1\ntap button1\npause 1\nsee Treasure from the Sheet\npause 1\ntap button1\npause 1\n"),
              "");
    // Two were open from the start, and two were drawn.
    EXPECT_EQ(OpenOnServer(game), 4u);
    // The line and the box together bring 50.
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 20 + 30);
    EXPECT_EQ(RupiesOnServer(game), rupies + 50);
    EXPECT_EQ(game.Play("see Share\npause 0.5\ntap tweetButton\nsee external page\npause 0.5\nkey back\npause 1\nsee "
                        "4 / 9\n"),
              "")
        << "the result can be shared";
    // 50 for the draw and another 50 for sharing.
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 100) << "sharing it gives a reward, too";
    EXPECT_EQ(RupiesOnServer(game), rupies + 100);
    // The game counts the spent tickets itself; both must arrive at the same number.
    EXPECT_EQ(PlayerStaticData::GetHaveUserGoods(UserGoods::Type::Item, 2001), TicketsOnServer(game));
    EXPECT_TRUE(IsFree());
    EXPECT_EQ(game.Play(home), "");
}

TEST(Bingo, ALostAnswerAndAKilledProgramCountOnce) {
    FullDevice const device;
    // Both outlive the first game, since the second one is measured against them.
    int rupies = 0, tickets = 0;
    {
        Played game(device.path);
        Begin(game, "3, 5");
        rupies = PlayerStaticData::UserRupyCount();
        EXPECT_EQ(game.Play(ToBingo), "");
        tickets = TicketsOnServer(game);
        // A refused draw must leave the sheet at 2 / 9 and cost no ticket; the ticket count
        // further down would show it.
        game.Admin("result", R"({"match": "bingo/draw", "code": 514})");
        EXPECT_EQ(
            game.Play("tap buyButton\nsee How many squares\npause 0.5\ntap buyButton\npause 1\ntap button1\npause 1\n"
                      "see 2 / 9\n"),
            "");
        // The connection breaks after the server has drawn. The retry must bring the result of
        // that same draw and not a second one.
        game.Admin("faults", R"({"match": "bingo/draw", "kind": "cut"})");
        EXPECT_EQ(
            game.Play("tap buyButton\nsee How many squares\npause 0.5\ntap buyButton\nsee Connection Error\npause "
                      "0.5\ntap button1\npause 2\ntap skipButton\nsee Rewards Received\n"),
            "");
        // Square 3 has been opened once, for one ticket, though the request was sent twice.
        EXPECT_EQ(OpenOnServer(game), 3u);
        EXPECT_EQ(TicketsOnServer(game), tickets - 1);
        // The program ends before the next response arrives.
        game.Admin("faults", R"({"match": "bingo/draw", "kind": "cut"})");
        // Closes the rewards first, then draws square 5. The block ends at the error message, so
        // nobody presses Retry.
        EXPECT_EQ(game.Play("pause 1\ntap button1\npause 2\nkey back\npause 1\nsee 3 / 9\ntap buyButton\nsee How many "
                            "squares\npause 0.5\ntap buyButton\nsee Connection Error\n"),
                  "");
    }
    // The new game has only the server to learn from: it must show the fourth square although it
    // never received the response.
    Played game(device.path);
    EXPECT_EQ(game.Play("wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n" + std::string(ToBingo) + "see 4 / 9\n"),
              "");
    EXPECT_EQ(TicketsOnServer(game), tickets - 2);
    // The same 50 as for two squares drawn at once, here from two draws.
    EXPECT_EQ(RupiesOnServer(game), rupies + 50);
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 50);
}

TEST(Bingo, CanBeSkippedAtAnyMoment) {
    FullDevice const device;
    Played game(device.path);
    Begin(game, "3, 5");
    // The fixed seed gives the same moments in each run, so a failure can be repeated.
    std::mt19937 chance(7);
    auto const id = "\"viewer_id\": " + std::to_string(Certification::ViewerId());
    ASSERT_EQ(game.Play(ToBingo), "");
    std::size_t first = 0;
    for (int i = 0; i < 25; ++i) {
        // Puts the sheet back, so each round draws the same line and box and its objects can be
        // compared with those of the first.
        game.Admin("bingo_player", "{" + id + R"(, "open": [1, 2], "isTold": true, "next": [3, 5]})");
        // A remainder from 0 to 129 gives 0.7 to 13.6 seconds in steps of a tenth. A remainder of
        // 45, for example, skips after 5.2 seconds.
        auto const when = std::to_string(0.7 + double(chance() % 130) / 10);
        ASSERT_EQ(
            game.Play("tap buyButton\nsee How many squares\npause 0.5\ntap plusButton\ntap buyButton\npause " + when +
                      "\ntap skipButton\nsee Rewards Received\npause 1\ntap button1\npause 2\nsee 4 / 9\n"),
            "")
            << when;
        EXPECT_TRUE(IsFree());
        // Compares the objects alone, not the files, while the sheet is still open.
        auto const objects = ObjectsAndFiles().first;
        if (i == 0) first = objects;
        EXPECT_EQ(objects, first) << "after " << when;
    }
    EXPECT_EQ(game.Play(home), "");
}

TEST(Bingo, LeavesNothingBehindAndLeadsHomeWhateverFails) {
    FullDevice const device;
    Played game(device.path);
    Begin(game);
    auto const visit = [&] {
        EXPECT_EQ(game.Play(std::string(ToBingo) +
                            "tap missionButton\nsee Bingo Missions\npause 1\nkey back\npause 1\ntap rewardButton\nsee "
                            "From Sheet 5\npause 0.5\ntap tabs2\npause 0.5\nkey back\npause 1\n" +
                            home),
                  "");
        return ObjectsAndFiles();
    };
    // The first visit loads what is kept afterwards, so the second one sets the measure.
    visit();
    auto const first = visit();
    for (int i = 0; i < 4; ++i) EXPECT_EQ(visit(), first);

    // The request for the sheet fails, first before the visit, then after a draw.
    game.Admin("result", R"({"match": "bingo/info", "code": 514, "times": 1})");
    EXPECT_EQ(game.Play("tap bingo\npause 1\ntap button1\nwait MyPage\npause 1\n" + std::string(ToBingo)), "");
    // Set before the draw but matching only bingo/info: the draw itself succeeds and its rewards
    // are shown, then the sheet can't be refreshed and the message leads home.
    game.Admin("result", R"({"match": "bingo/info", "code": 514})");
    EXPECT_EQ(
        game.Play(std::string(Draw) + "pause 2\ntap skipButton\nsee Rewards Received\npause 1\ntap button1\npause "
                                      "1\ntap button1\nwait MyPage\npause 1\n"),
        "");
    EXPECT_TRUE(IsFree());
    // The login bonus must be shown first.
    game.Admin("result", R"({"match": "bingo/info", "code": 1, "data": {"can_give_login_bonus": true}})");
    EXPECT_EQ(game.Play("tap bingo\nsee Login Bonus\npause 0.5\ntap button1\nwait Title\n"), "");
    // The event ends while the player looks at the sheet.
    EXPECT_EQ(game.Play("tap BtnTouchStart\nwait MyPage\npause 1\n" + std::string(ToBingo)), "");
    // The sheet on the screen is now out of date. The game notices it only when the server refuses
    // the draw.
    game.Admin("bingo", R"({"day": 14})");
    EXPECT_EQ(game.Play("tap buyButton\nsee How many squares\npause 0.5\ntap buyButton\npause 1\ntap button1\nwait "
                        "MyPage\n"),
              "");
    // The remaining tickets stay for the next event.
    EXPECT_EQ(game.Play("pause 1\ntap footer6\npause 1\ntap btnTicketCount\npause 1\ndrag 640 480 to 640 150\npause "
                        "1\ndrag 640 480 to 640 150\npause 1\ndrag 640 480 to 640 150\npause 1\ntap 936 486\npause "
                        "2\nsee Bingo Ticket\n"),
              "");
    game.Admin("bingo", "{}");
    game.Admin("calm", "{}");
}
}  // namespace quivel
