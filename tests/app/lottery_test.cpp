// The lottery: the rewards in the player's boxes match the server's, and each is given once.
#include <gtest/gtest.h>

#include "game/widgets/grouped_number.h"
#include "left_behind.h"
#include "masterdata/player_static_data.h"

namespace quivel {
namespace {
// Five days of the lottery have passed. Each has brought the player a box with 30 rupies.
void Begin(Played& game) {
    // A failed ASSERT leaves just this function, and the calling test continues.
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto const id = std::to_string(Certification::ViewerId());
    game.Admin("lottery", R"({"day": 5, "prize": 0})");
    game.Admin("lottery_days", "{\"viewer_id\": " + id + ", \"days\": 5}");
    ASSERT_EQ(game.Play("tap footer5\npause 1\ntap footer0\npause 1\n"), "");  // refreshes home's data
    UIManager::GetInstance()->ChangeViewScene(ViewScene::MyPage);
    ASSERT_EQ(game.Play("pause 1\nwait MyPage\npause 1\n"), "");
}
// These pieces end with a line break, so they can be joined in any order.
std::string const ToLottery = "tap lottery\nwait LotteryPage\npause 1\n",
                  home = "tap BackButton\nwait MyPage\npause 1\n",
                  close = "see Some Rupies for the Road\npause 3\ntap button1\npause 1\n";
// Asks the server itself, while PlayerStaticData holds what the program believes. Comparing both
// finds a reward that was counted on one side alone.
int RupiesOnServer(Played& game) { return game.OnServer()["purse"]["rupy"].ToInt(); }
}  // namespace

TEST(Lottery, ABoxBringsWhatItShows) {
    FullDevice const device;
    int rupies = 0;
    {
        // The block ends this program before the second one starts on the same device. The amount
        // is kept outside, so both are measured against the same start.
        Played game(device.path);
        Begin(game);
        rupies = PlayerStaticData::UserRupyCount();
        auto const seeRupies = [&](int more) { return "see " + GroupedNumber(rupies + more) + "\n"; };
        // The old amount is still on the screen while the box's window is open. The 30 rupies
        // appear after it is closed.
        EXPECT_EQ(game.Play(ToLottery + "see Entered\ntap box0\npause 1\n" + seeRupies(0) + close + "see Received\n" +
                            seeRupies(30)),
                  "");
        EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 30);
        // The box is requested repeatedly here, but the total may grow by 30 just once, from 30 to
        // 60.
        game.FailTwice("lottery/Receive", "tap box1\n", "see Lantern Lottery\n");
        EXPECT_EQ(game.Play(close), "");
        EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 60);
        EXPECT_EQ(RupiesOnServer(game), rupies + 60);
        // The program ends before the response arrives.
        game.Admin("faults", R"({"match": "lottery/Receive", "kind": "cut"})");
        EXPECT_EQ(game.Play("tap box2\nsee Connection Error\n"), "");
    }
    Played game(device.path);
    // The third box is tapped again after the restart. Three boxes make 90 rupies, whichever of
    // the two requests brought the last one.
    ASSERT_EQ(game.Play("wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n" + ToLottery + "tap box2\npause 1\n"),
              "");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 90);
    EXPECT_EQ(RupiesOnServer(game), rupies + 90);

    // The lottery ends while the player looks at it.
    game.Admin("lottery", R"({"day": 20})");
    // The page still shows the boxes, so the tap must end in a message that leads home.
    EXPECT_EQ(game.Play("tap box3\npause 1\ntap button1\nwait MyPage\npause 1\n"), "");
    game.Admin("lottery", "{}");
}

TEST(Lottery, LeavesNothingBehindAndLeadsHomeWhateverFails) {
    FullDevice const device;
    Played game(device.path);
    Begin(game);
    auto const visit = [&] {
        EXPECT_EQ(
            game.Play(ToLottery + "tap missionFactorButton\nsee Lottery Missions\npause 1\nkey back\npause 1\n" + home),
            "");
        return ObjectsAndFiles();
    };
    // What the first visit creates may stay. The second visit gives the numbers that the next four
    // must repeat.
    visit();
    auto const first = visit();
    for (int i = 0; i < 4; ++i) EXPECT_EQ(visit(), first);
    game.Admin("result", R"({"match": "lottery/info", "code": 514})");
    EXPECT_EQ(game.Play("tap lottery\npause 1\ntap button1\nwait MyPage\npause 1\n"), "");
    // Unlike the refusal above, which leads home, a response without the expected data leads back
    // to the title.
    game.Admin("result", R"({"match": "lottery/info", "code": 1, "data": {"campaign_id": 1}})");  // a damaged response
    EXPECT_EQ(game.Play("tap lottery\nsee Return to Title\npause 0.5\ntap button1\nwait Title\n"), "");
    game.Admin("calm", "{}");
}
}  // namespace quivel
