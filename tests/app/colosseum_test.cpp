// The colosseum, from the menu at home to the box and the final. Each step is paid once, and the player can continue
// after any failure.
#include <set>

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/data/json.h"
#include "left_behind.h"
#include "masterdata/class_character.h"
#include "masterdata/player_static_data.h"
#include "net/requests/arena/arena_data.h"

namespace quivel::colosseum {
using engine::Json;

// Plays through the colosseum with scripts that are joined from shared pieces: the way to its
// menu, the payment and the choice of a deck. Between the scripts, the tests set the server's
// rule, day, match results and failures, so that a whole round passes without playing each battle.
// They compare the Rupies and screens of the client with what the entry, the box and the server's
// purse should give. The server's changes for one player need the viewer's id, so they come after
// the first login.
const std::string ToMenu = "tap footer3\npause 1.5\ntap colosseum\nsee Format\npause 1\n",
                  Pay =
                      "tap entryButton\nsee How do you want\npause 0.5\ntap payRupy\nsee Uses 150\npause 0.5\ntap "
                      "button1\n",
                  ChooseDeck =
                      "see Deck for the Grand Prix\npause 0.5\ntap deck1\nsee You will enter with\npause "
                      "0.5\ntap button1\nwait Colosseum\n";
// For a second start on the same device, where FirstWayHome has already been played.
constexpr const char* LastWayHome = "wait Title\npause 1\ntap BtnTouchStart\nwait MyPage\npause 1\n";

struct Colosseum : Played {
    using Played::Played;
    // The members come without braces and must not be empty, since a comma follows them. For
    // example, "rule": 1 is sent as {"rule": 1, "viewer_id": N}.
    void Ask(const std::string& what, const std::string& members) {
        Admin(what, "{" + members + ", \"viewer_id\": " + std::to_string(Certification::ViewerId()) + "}");
    }
    // Takes the text of a JSON array with one number per match, where 1 is a win: "[1, 0, 1, 1,
    // 0]" has the three wins that Group A asks for.
    void SetResults(const std::string& results) { Ask("run", R"("mode": "colosseum", "results": )" + results); }
};
static int Rupies() { return PlayerStaticData::UserRupyCount(); }

// The program is killed between the steps.
TEST(Colosseum, ARoundLeadsToItsBoxAndOn) {
    FullDevice const device;
    int before = 0;
    {
        Colosseum game(device.path);
        ASSERT_EQ(game.Play(FirstWayHome), "");
        game.Ask("colosseum", R"("rule": 1)");
        // Gives the player a leader skin and sets it for a single deck, so that the checks after
        // the battle can tell this deck's leader from the class's usual one.
        game.Ask("give", R"("type": 10, "id": 500021, "number": 1)");
        game.Ask("act", R"("path": "deck/update_leader_skin", "parameters": {
            "deck_format": 1, "deck_no": 2, "leader_skin_id": 500021})");
        // Taken before the payment, as the base for the sums in the later starts.
        before = Rupies();
        // Stops when the fee is paid but no deck is chosen. The next start must go on from
        // resumeButton without paying again.
        ASSERT_EQ(game.Play(ToMenu + Pay + "see Deck for the Grand Prix\n"), "");
    }
    {
        Colosseum game(device.path);
        game.Admin("matching", R"({"questions": 2})");
        ASSERT_EQ(game.Play(LastWayHome + ToMenu + "tap resumeButton\n" + ChooseDeck +
                            "see 3 more wins for Group A\npause 1.5\ntap decisionButton\nwait Battle\nbattle 3 1"),
                  "");
        game.EndBattle(true);
        // One victory lowers the wins still needed from 3 to 2, and the run must show this after a
        // trip home.
        ASSERT_EQ(game.Play("see Victory\npause 6\ntap HomeBtn\nwait MyPage\npause 1\n" + ToMenu +
                            "tap resumeButton\nwait Colosseum\nsee 2 more wins\nsee Play Match 2\npause 1\n"),
                  "");
        EXPECT_EQ(Data::ArenaData->ColosseumData.DeckList.at(0)->GetSkinId(false), 500021);
        EXPECT_EQ(PlayerHoldings::Current().GetCharaPrmByClassId(1, true)->skin_id, 1)
            << "the leader of other decks stays the same";
        // The server's run is now complete, while the client still offers match 2.
        game.SetResults("[1, 0, 1, 1, 0]");
        // The screen is out of date, so matchmaking is refused. The dialog leads back.
        ASSERT_EQ(game.Play("tap decisionButton\nsee can't be used\npause 0.5\ntap button1\nwait "
                            "Colosseum\nsee Open Your Box\npause 1.5\n"),
                  "");
    }
    Colosseum game(device.path);
    ASSERT_EQ(game.Play(LastWayHome + ToMenu + "tap resumeButton\nsee You advance to Group A\npause 1.5\n"), "");
    // Three starts and two uses of resumeButton have cost a single fee of 150.
    EXPECT_EQ(Rupies(), before - 150);
    ASSERT_EQ(game.Play("tap decisionButton\nsee 150 Rupies\npause 0.5\ntap button1\nsee Tries left today: 1\nsee You "
                        "advance to Group A\npause 0.5\ntap button1\nwait MyPage\npause 1\nsee Tries left today: 1"),
              "");
    // The box holds 150 Rupies, which makes up for the fee exactly.
    EXPECT_EQ(Rupies(), before);
    EXPECT_EQ(Rupies(), game.OnServer()["purse"]["rupy"].ToInt());
    game.Admin("matching", R"({"questions": 3})");
}

TEST(Colosseum, TheFinalIsFreeAndEndsWithATitle) {
    FullDevice const device;
    Colosseum game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Ask("colosseum", R"("rule": 31, "day": 10, "round": 5, "is_special": true)");
    // No payment follows in this test, so the final sum must be this value plus the prize alone.
    int const before = Rupies();
    ASSERT_EQ(game.Play("tap footer0\npause 1\n" + ToMenu +
                        "see You play in Group A\ntap entryButton\nsee Choose a Hall of Fame Deck\npause 0.5\ntap "
                        "deck3\nsee Take this deck\npause 0.5\ntap button1\nwait Colosseum\nsee Final, Group A\nsee "
                        "Play Match 1\nsee Semifinal\npause 1\n"),
              "");
    // Repeated visits leave nothing behind.
    constexpr const char* ThereAndBack =
        "tap BackButton\nwait MyPage\npause 1.5\ntap resumeButton\nwait Colosseum\npause 1.5\n";
    // The first round trip may load things that stay, so the baseline is taken after it.
    ASSERT_EQ(game.Play(ThereAndBack), "");
    auto const after1 = ObjectsAndFiles();
    for (int i = 0; i < 4; ++i) ASSERT_EQ(game.Play(ThereAndBack), "");
    EXPECT_EQ(ObjectsAndFiles(), after1);
    // The screen was loaded before these results, so the script leaves and resumes to fetch them.
    game.SetResults("[1, 1, 1]");
    ASSERT_EQ(game.Play("tap BackButton\nwait MyPage\npause 1.5\ntap resumeButton\nwait Colosseum\npause 1.5\ntap "
                        "decisionButton\nsee 1,000 Rupies\npause 0.5\ntap button1\nwait MyPage\nsee finished\n"),
              "");
    // A fee of 150 would leave the gain at 850.
    EXPECT_EQ(Rupies(), before + 1000);
}

TEST(Colosseum, AnEntryIsKeptWhileTheFinalGoesOnWithoutThePlayer) {
    FullDevice const device;
    Colosseum game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Ask("colosseum", R"("rule": 1, "day": 8)");
    ASSERT_EQ(game.Play("tap footer0\npause 1\n" + ToMenu + Pay + ChooseDeck +
                        "see Play Match 1\npause 1.5\ntap BackButton\nwait MyPage\npause 1.5\n"),
              "");
    // The entry was made on day 8, so the two rounds of this loop check days 9 and 10.
    for (auto const* when : {"the day before it", "the day on which it begins"}) {
        game.Admin("clock", R"({"days": 1})");
        ASSERT_EQ(game.Play("tap resumeButton\nwait Colosseum\nsee You are out\npause 1.5\n"), "") << when;
        // Play must fail here, because a text other than "" means that the button could not be
        // used.
        EXPECT_NE(game.Play("tap decisionButton\n"), "") << "the player has no battle, " << when;
        ASSERT_EQ(game.Play("tap BackButton\nwait MyPage\npause 1.5\n"), "") << when;
    }
}

TEST(Colosseum, ItsMenuFollowsTheStages) {
    FullDevice const device;
    Colosseum game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Ask("colosseum", R"("rule": 1, "day": 4)");
    ASSERT_EQ(game.Play("tap footer0\npause 1\n" + ToMenu + "see Tries left\n"), "");
    game.Admin("clock", R"({"days": 1})");
    // as after the device has slept for a day
    TimeUtil::SetUptime([later = TimeUtil::Uptime() + 86400] { return later; });
    double const since = game.world.clock().unscaledTime;
    EXPECT_EQ(game.Play("see Round 2: From\n"), "");
    // Measures the game's own time, which the script above has moved on while it waited for the
    // text.
    EXPECT_LT(game.world.clock().unscaledTime - since, 10) << "updated without waiting for a minute";
}

TEST(Colosseum, DraftsItsDeckWhereTheRuleSaysSo) {
    FullDevice const device;
    Colosseum game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    for (auto const* const rule : {"3", "4"}) {
        game.Ask("colosseum", std::string(R"("rule": )") + rule);
        // A pick adds two cards, so the first one gives 2/30. Leaving and resuming must keep it.
        ASSERT_EQ(
            game.Play("tap footer0\npause 1\n" + ToMenu + Pay +
                      "wait Colosseum\npause 1\ntap leader2\npause 1\ntap decideButton\nsee Choose two "
                      "cards\ntap leftPick\nsee 2/30\ntap BackButton\nwait MyPage\npause 1.5\ntap resumeButton\nwait "
                      "Colosseum\nsee 2/30\npause 0.5\n"),
            "");
        std::string picks;
        // 14 more picks of two cards add 28 to the first 2 and fill the deck of 30. They alternate
        // between right and left, beginning with the right.
        for (int i = 0; i < 14; ++i) picks += i % 2 ? "tap leftPick\npause 0.5\n" : "tap rightPick\npause 0.5\n";
        ASSERT_EQ(game.Play(picks + "see Play Match 1\npause 1.5\ntap BackButton\nwait MyPage\npause 1\n"), "");
    }
    // The last leader adds cards of a second class. The battle's opening names that deck, and shows the counters of
    // both classes.
    game.Admin("matching", R"({"questions": 2})");
    // This battle uses the deck drafted last, under rule 4.
    ASSERT_EQ(game.Play("tap resumeButton\nwait Colosseum\npause 1.5\ntap decisionButton\nwait Battle\nsee Sleepless "
                        "Embers\nbattle 3 1"),
              "");
    // An object appears once for each of its components, and the set reduces this to one name.
    std::set<std::string> panels;
    for (auto const* part :
         battle::ShownBattle::GetIns()->SideView(true).StatusParentPanel->GetComponentsInChildren<engine::Component>())
        panels.insert(part->gameObject().name);
    for (auto const* const panel : {"ClassInfomation_4(Clone)", "ClassInfomation_6(Clone)"})
        EXPECT_TRUE(panels.contains(panel)) << panel;
    game.Admin("matching", R"({"questions": 3})");
}

// Each request is refused once, then its response is lost once. The player can continue both times.
TEST(Colosseum, EveryRequestMayFail) {
    FullDevice const device;
    Colosseum game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    game.Ask("colosseum", R"("rule": 1)");
    int const before = Rupies();
    // Walks the same way twice, so it must start from a screen that the refusal leads back to.
    // Where the refusal ends elsewhere, wayBack waits until the way can begin again. After the
    // lost response, button1 repeats the request, and the game goes on to the next screen.
    auto const fails = [&](const std::string& request, const std::string& way, const std::string& wayBack = {}) {
        // Leaves the JSON object open, and each use below adds its last member and the closing
        // brace.
        auto const match = "{\"match\": \"" + request + "\", ";
        game.Admin("result", match + "\"code\": 514}");
        EXPECT_EQ(game.Play(way + "pause 1\ntap button1\npause 1\n" + wayBack), "") << request;
        game.Admin("faults", match + "\"kind\": \"cut\"}");
        EXPECT_EQ(game.Play(way + "see Connection Error\npause 0.5\ntap button1\npause 1\n"), "") << request;
    };
    ASSERT_EQ(game.Play("tap footer3\npause 1.5\n"), "");
    fails("get_fee_info", "tap colosseum\n");
    fails("event_info", "tap detailButton\n");
    ASSERT_EQ(game.Play("see Up to 2 wins\ntap CloseButton\npause 1\n"), "");
    fails("colosseum/entry", Pay);
    ASSERT_EQ(game.Play("see Deck for the Grand Prix\npause 0.5\ntap CloseButton\npause 1\n"), "");
    // Of the refused entry, the one with the lost response and its repetition, just one may be
    // charged.
    EXPECT_EQ(Rupies(), before - 150);
    // The fee is paid but the deck dialog was closed, so resumeButton asks for the decks again.
    fails("deck/info", "tap resumeButton\n");
    // The first attempt starts in the open dialog and passes an empty string. After the refusal
    // the dialog has to be opened again through resumeButton, which is why this request doesn't go
    // through fails.
    auto const choose = [](const std::string& first) {
        return first +
               "see Deck for the Grand Prix\npause 0.5\ntap deck1\nsee You will enter with\npause 0.5\ntap button1\n";
    };
    game.Admin("result", R"({"match": "register_deck", "code": 514})");
    ASSERT_EQ(game.Play(choose("") + "pause 1\ntap button1\npause 1\n" + choose("tap resumeButton\n") +
                        "wait Colosseum\npause 1\ntap BackButton\nwait MyPage\npause 1.5\n"),
              "");
    // A refusal here sends the player home, where resumeButton is found again.
    fails("colosseum/top", "tap resumeButton\n", "wait MyPage\npause 1.5\n");

    // The round ends while the player looks at the run.
    ASSERT_EQ(game.Play("wait Colosseum\npause 1.5\n"), "");
    // One lost match and five days later, the open screen still offers a battle. The tap must lead
    // to the box instead.
    game.SetResults("[0]");
    game.Admin("clock", R"({"days": 5})");
    ASSERT_EQ(
        game.Play("tap decisionButton\nsee This event is over\npause 0.5\ntap button1\nwait Colosseum\nsee Open Your "
                  "Box\npause 1.5\n"),
        "");
    // The box is requested three times in all, but its 30 Rupies may arrive once: the fee of 150
    // less 30 leaves the player 120 below the start.
    fails("colosseum/finish", "tap decisionButton\n");
    EXPECT_EQ(game.Play("see 30 Rupies\npause 0.5\ntap button1\nsee Group B\npause 0.5\ntap button1\nwait MyPage\n"),
              "");
    EXPECT_EQ(Rupies(), game.OnServer()["purse"]["rupy"].ToInt());
    EXPECT_EQ(Rupies(), before - 150 + 30);
}
}  // namespace quivel::colosseum
