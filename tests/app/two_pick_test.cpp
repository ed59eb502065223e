// A run in the two-pick arena. It's paid, drafted, played and rewarded once, whatever happens on the way.
#include <algorithm>

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "left_behind.h"
#include "masterdata/player_static_data.h"

namespace quivel {
namespace {
using engine::Json;

const std::string ToMenu = "tap footer3\npause 1.5\ntap challenge\npause 1\n",
                  Pay = ToMenu +
                        "tap twoPickEnter\nsee How do you want\npause 0.5\ntap payRupy\nsee Uses 150\npause "
                        "0.5\ntap button1\n",
                  Resume = ToMenu + "tap twoPickResume\nsee Continue it\npause 0.5\ntap button1\nwait TwoPick\n",
                  ChooseLeader = "tap leader2\npause 1\ntap decideButton\nsee Choose two cards\n";
constexpr const char* LastWayHome = "wait Title\npause 1\ntap BtnTouchStart\nwait MyPage\npause 1\n";

struct TwoPick : Played {
    using Played::Played;
    Json Run() { return OnServer()["two_pick"]["run"]; }
    std::string Pick(int times) {
        std::string lines;
        for (int i = 0; i < times; ++i) lines += i % 2 ? "tap leftPick\npause 0.5\n" : "tap rightPick\npause 0.5\n";
        return Play(lines);
    }
    void SetResults(const std::string& results) {  // null ends the run
        Admin("run", R"({"mode": "two_pick", "results": )" + results +
                         ", \"viewer_id\": " + std::to_string(Certification::ViewerId()) + "}");
    }
};
std::vector<int> Sorted(const Json& ids) {
    std::vector<int> all;
    for (auto& id : ids.Items()) all.push_back(id.ToInt());
    std::ranges::sort(all);
    return all;
}
}  // namespace

// The program is killed after each step.
TEST(TwoPick, ARunGoesOnFromWhereItWasLeft) {
    FullDevice const device;
    auto const rupies = [] { return PlayerStaticData::UserRupyCount(); };
    int before = 0;
    {
        TwoPick game(device.path);
        ASSERT_EQ(game.Play(FirstWayHome), "");
        before = rupies();
        ASSERT_EQ(game.Play(Pay + "wait TwoPick\npause 1"), "");
    }
    {
        TwoPick game(device.path);
        ASSERT_EQ(game.Play(LastWayHome + Resume + ChooseLeader), "");
        ASSERT_EQ(game.Pick(6), "");
        ASSERT_EQ(game.Play("see 12/30"), "");
    }
    {
        TwoPick game(device.path);
        ASSERT_EQ(game.Play(LastWayHome + Resume + "see 12/30"), "");
        ASSERT_EQ(game.Pick(9), "");
        ASSERT_EQ(game.Play("see Play Match 1"), "");
    }
    {
        TwoPick game(device.path);
        game.Admin("matching", R"({"questions": 1})");
        Prefs::SetValue(Prefs::LAST_SELECT_DECK_FORMAT, int(Format::Unlimited));
        ASSERT_EQ(game.Play(LastWayHome + Resume +
                            "see Play Match 1\npause 1.5\ntap decisionButton\nwait Battle\nbattle 3 1"),
                  "");
        auto deck = battle::ShownBattle::GetIns()->SetUp().Player.Deck;
        std::ranges::sort(deck);
        EXPECT_EQ(deck, Sorted(game.Run()["cards"]));
        EXPECT_EQ(deck.size(), 30u);
        EXPECT_EQ(Prefs::GetValue(Prefs::LAST_SELECT_DECK_FORMAT), int(Format::Unlimited))
            << "the run must not change the last chosen format";
    }
    {
        TwoPick game(device.path);  // continues the battle
        ASSERT_EQ(
            game.Play("wait Title\ntap BtnTouchStart\nsee unfinished battle\npause 0.5\ntap button1\nwait Battle\n"
                      "battle 3 2"),
            "");
        game.EndBattle(true);
        ASSERT_EQ(game.Play("see Victory\npause 6\ntap HomeBtn\nwait MyPage\npause 1\n" + Resume +
                            "see Play Match 2\nsee 1 win"),
                  "");
        game.SetResults("[1, 0, 1, 1, 0]");
    }
    TwoPick game(device.path);
    ASSERT_EQ(game.Play(LastWayHome + Resume + "see Open Your Box\npause 1.5"), "");
    EXPECT_EQ(rupies(), before - 150);
    ASSERT_EQ(
        game.Play("tap decisionButton\nsee 120 Rupies\npause 0.5\ntap button1\npause 1\nwait MyPage\nsee Take Two"),
        "");
    EXPECT_EQ(rupies(), before - 150 + 120);
    EXPECT_EQ(rupies(), game.OnServer()["purse"]["rupy"].ToInt());
    EXPECT_TRUE(game.Run().IsNull());
    game.Admin("matching", R"({"questions": 3})");
}

// Each request is refused once, then its response is lost once. The player can continue both times.
TEST(TwoPick, EveryRequestMayFail) {
    FullDevice const device;
    TwoPick game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome + Pay + "wait TwoPick\npause 1\ntap BackButton\nwait MyPage\npause 1.5"), "");
    std::string const resume = "tap twoPickResume\nsee Continue it\npause 0.5\ntap button1\n";
    game.FailTwice("two_pick/top", resume, "wait MyPage\npause 1.5\n");
    game.FailTwice("class_choose", "tap leader2\npause 1\ntap decideButton\n", "key back\npause 1\n");
    game.FailTwice("card_choose", "tap leftPick\n", "see 0/30\n");
    ASSERT_EQ(game.Play("see 2/30"), "");
    ASSERT_EQ(game.Pick(14), "");
    std::string const lobby = "see Play Match 1\npause 1.5\n", fight = lobby + "tap decisionButton\nwait RankMatch\n";
    game.Admin("result", R"({"match": "two_pick_battle/do_matching", "code": 514})");
    EXPECT_EQ(game.Play(fight + "see Back to Take Two\npause 0.5\ntap button2\nwait TwoPick\n" + lobby), "");
    game.Admin("result", R"({"match": "two_pick_battle/do_matching", "code": 1,
                             "data": {"matching_state": 3009, "timeout_period": 60, "retry_period": 2}})");
    std::string const back = "see not over yet\nsee Back to Take Two\npause 0.5\ntap button1\nwait TwoPick\n";
    EXPECT_EQ(game.Play(fight + back + lobby), "");  // the player's battle is still running on another device
    int const rupies = PlayerStaticData::UserRupyCount();
    game.FailTwice("two_pick/retire", "tap retire\nsee Give up this run\npause 0.5\ntap button1\n", "");
    EXPECT_EQ(game.Play("see 30 Rupies\npause 0.5\ntap button1\npause 1\nwait MyPage\nsee Take Two"), "");
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 30);

    // The next run ends while the player is elsewhere. The player is led home and can enter again.
    ASSERT_EQ(game.Play("pause 1\n" + Pay + "wait TwoPick\npause 1\ntap BackButton\nwait MyPage\npause 1\n"), "");
    game.SetResults("null");
    EXPECT_EQ(game.Play("tap twoPickResume\nsee Continue it\npause 0.5\ntap button1\nwait MyPage\nsee Enter"), "");
}

TEST(TwoPick, LeavesNothingBehind) {
    FullDevice const device;
    TwoPick game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    std::pair<std::size_t, std::size_t> first;
    for (int i = 1; i <= 20; ++i) {
        ASSERT_EQ(game.Play(Pay + "wait TwoPick\npause 1\n" + ChooseLeader), "") << i;
        ASSERT_EQ(game.Pick(2), "") << i;
        game.Admin("draft", "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) + "}");
        ASSERT_EQ(game.Play("tap BackButton\nwait MyPage\npause 1\n" + Resume + "see Play Match 1\npause 1"), "") << i;
        game.SetResults("null");
        ASSERT_EQ(game.Play("tap BackButton\nwait MyPage\npause 1\ntap footer0\npause 3"), "") << i;
        if (i == 1) first = ObjectsAndFiles();
    }
    EXPECT_EQ(ObjectsAndFiles(), first);
}
}  // namespace quivel
