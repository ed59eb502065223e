// Monthly rankings and the master points.
#include <gtest/gtest.h>

#include "game/widgets/simple_scroll_view.h"
#include "masterdata/player_static_data.h"
#include "played_game.h"
#include "screens/home/treasure/treasure_box_cp_dialog.h"

namespace quivel {
namespace {
// Steps for Played::Play, one to a line. Both scripts end in a line break, so more steps can be
// appended directly, as in ToRankings + "tap class3". Both begin at the footer, which is why the
// tests go back to MyPage before they use one again.
constexpr const char* ToRankings = "tap footer6\npause 1\ntap btnRanking\nwait Ranking\npause 0.5\n";
constexpr const char* ToProfile = "tap footer6\npause 1\ntap btnProfile\nwait Profile\npause 0.5\n";

std::string TextIn(engine::GameObject& row, std::string_view name) {
    return row.At(name).GetComponent<engine::Label>()->text;
}
// `where` holds bare JSON members without braces, since they are pasted in behind the viewer ID:
// "wins": {"3": 990} becomes {"viewer_id": N, "wins": {"3": 990}}. The ID is read at each call, so
// the tests play FirstWayHome first.
void Stand(Played& game, const std::string& where) {
    game.Admin("standing", "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) + ", " + where + "}");
}
// Waits for the list and returns its first row: place, name, points, and "me" if it's marked as the player's own.
std::string FirstRow(Played& game) {
    auto const* const list = engine::FindComponents<SimpleScrollViewUI>().at(0);
    // An empty string means that no plate became active in time. The list itself must exist
    // already, as at(0) throws without one.
    if (!game.Until([&] { return !list->ActivePlateList().empty(); }, 20)) return "";
    auto const rows = list->ActivePlateList();
    // The order of the plates isn't relied on: the first row is the one with the greatest y. The
    // wait above ensures that there is an element to dereference.
    auto& row = **std::ranges::max_element(rows, {}, [](auto* one) { return one->LocalPosition().y; });
    return TextIn(row, "order") + " " + TextIn(row, "labelMemberName") + " " + TextIn(row, "winNum") + " " +
           TextIn(row, "winNumUnit") + (row.At("youMark").ActiveInHierarchy() ? " me" : "");
}
std::string ShownRupies() {
    auto const labels = engine::FindComponents<engine::Label>();
    auto const found = std::ranges::find(labels, "rupies", [](auto* label) { return label->gameObject().name; });
    return found == labels.end() ? "" : (*found)->text;
}
}  // namespace

TEST(Rankings, ShowThePlayerAmongAllOthers) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    Stand(game, R"("wins": {"3": 990})");
    ASSERT_EQ(game.Play(ToRankings), "");
    // The search covers the whole row, so the name in first place must not contain "me" either.
    EXPECT_EQ(FirstRow(game).find("me"), std::string::npos);
    EXPECT_EQ(game.Play("tap downButton\npause 0.5\ntap downButton\npause 2\ntap class3\npause 2"), "");
    EXPECT_EQ(FirstRow(game), "1 Traveler 990 wins me");
    // The server now has 991 wins while the game has loaded 990. Going to class 2 and back must
    // still show 990. The 991 stays on the server and is what the previous month shows at the end
    // of this test.
    Stand(game, R"("wins": {"3": 991})");
    EXPECT_EQ(game.Play("tap class2\npause 2\ntap class3\npause 2"), "");
    EXPECT_EQ(FirstRow(game), "1 Traveler 990 wins me") << "recent data must not be requested again";

    // Each format has a standing of its own: this one gets a single win, which also checks the
    // singular unit, and the 991 wins of the other remain.
    Stand(game, R"("format": 2, "wins": {"3": 1})");
    EXPECT_EQ(game.Play("tap downButton\npause 2\ntap class3\npause 2"), "");
    EXPECT_EQ(FirstRow(game), "1 Traveler 1 win me");
    EXPECT_EQ(game.Play("tap upButton\npause 2"), "");

    // Takes the two digits of the day from a time like YYYY-MM-DD. Moving on by 32 - day reaches
    // the next month from any date: on the 15th that's 17 days, which leads to the 1st after a
    // month of 31 days and to the 4th after one of 28.
    auto const day = std::stoi(engine::Json::Parse(game.Admin("clock", ""))["time"].ToText().substr(8, 2));
    game.Admin("clock",
               "{\"days\": " + std::to_string(32 - day) + "}");  // in the next month, the previous one is still listed
    EXPECT_EQ(game.Play("tap footer0\nwait MyPage\npause 1\n" + std::string(ToRankings) + "tap class3\npause 2"), "");
    EXPECT_EQ(FirstRow(game).find("me"), std::string::npos);
    EXPECT_EQ(game.Play("tap seasonButton\npause 1\ntap downButton\npause 1\ntap button1\npause 2"), "");
    EXPECT_EQ(FirstRow(game), "1 Traveler 991 wins me");
}

TEST(Rankings, HaveAWayOnFromEachFailure) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // Both formats get the same points, so "see 7,000" holds whichever of them is on the screen.
    for (int format : {1, 2}) Stand(game, R"("rank": 26, "master_point": 7000, "format": )" + std::to_string(format));
    // The standing changed after the game had started, so the player returns to the title and
    // enters again before the points are looked for.
    EXPECT_EQ(game.Play("tap footer6\npause 1\ntap btnReturnTitle\npause 1\ntap button1\nwait Title\npause 1\n"
                        "tap BtnTouchStart\nwait MyPage\npause 1"),
              "")
        << "the game must show it, too";
    constexpr const char* again = "see Connection Error\ntap button1\n";
    auto const fails = [&](const std::string& path) {
        game.Admin("faults", R"({"match": "ranking/)" + path + R"(", "kind": "status", "status": 500})");
    };
    // Both requests are made while the screen opens. The error therefore comes before "wait
    // Ranking", and ToRankings can't be used here.
    for (auto* path : {"get_viewable", "master_point_rotation"}) {
        fails(path);
        EXPECT_EQ(game.Play("tap footer6\npause 1\ntap btnRanking\n" + std::string(again) +
                            "wait Ranking\npause 0.5\nsee 7,000\ntap footer0\nwait MyPage\npause 1"),
                  "")
            << path;
    }
    // This list is requested only when the player switches to it, so the screen itself opens
    // without an error.
    fails("master_point_unlimited");
    EXPECT_EQ(game.Play(std::string(ToRankings) + "tap downButton\n" + again +
                        "pause 1\nsee 7,000\ntap footer0\nwait MyPage\npause 1"),
              "");
    // An empty list says so, and the player can continue.
    game.Admin("result", R"({"match": "ranking/master_point_unlimited", "code": 1, "data": {}})");
    EXPECT_EQ(game.Play(std::string(ToRankings) + "see Nobody is ranked here yet\ntap upButton\npause 2\nsee 7,000"),
              "");

    EXPECT_EQ(game.Play("tap footer0\nwait MyPage\npause 1"), "");
    fails("my_master");
    EXPECT_EQ(game.Play(std::string(ToProfile) + "tap masterButton\n" + again +
                        "see Grand Master\nsee Rotation\n"
                        "tap next\nsee Unlimited\ntap past\nsee There are no past seasons\ntap button1\npause 0.5\n"
                        "tap ranking\nwait Ranking\npause 0.5\nsee 7,000"),
              "");
    EXPECT_FALSE(UIManager::GetInstance()->isOpenLoading());
}

TEST(Rankings, AreNotTheOnlyRewardForWins) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Admin("win_campaign", R"({"boxes": 15})");
    game.Admin("faults", R"({"match": "open_special", "kind": "status", "status": 500})");
    EXPECT_EQ(game.Play("tap footer6\npause 1\ntap btnProfile\nwait Profile\ntap BackButton\nwait MyPage\npause 1\n"
                        "tap footer2\npause 2\nsee 0 of 5 today\ntap rankMatch\npause 1.2\ntap rewardsButton\n"
                        "see rare box\npause 0.5\ntap button1\npause 0.7\ntap specialButton\npause 0.5\n"
                        "tap clickObject\nsee Connection Error\ntap button1\npause 0.5"),
              "");
    // The count in the data already includes the reward of 500, while the label must keep the
    // former 3,000 until the box is open.
    EXPECT_TRUE(game.Until([] { return PlayerStaticData::UserRupyCount() == 3500; }, 5));
    EXPECT_EQ(ShownRupies(), "3,000") << "the reward isn't shown before the box is open";
    // A second hold on the shown count, besides that of the dialog. When the first box is done,
    // the label must still wait for this one, and only after the reset may it show 3,500.
    auto another = HoldRupyCount();
    EXPECT_EQ(game.Play("see Your Rewards\npause 0.5\ntap button1\nsee Opened\npause 0.5\ntap button1\npause 1\n"), "");
    EXPECT_EQ(ShownRupies(), "3,000") << "the second box isn't open yet";
    another.reset();
    EXPECT_EQ(game.Play("tap footer0\npause 1\nsee 3,500"), "");
    game.Admin("win_campaign", R"({"days": 0})");
}
}  // namespace quivel
