// A run with a sealed deck, from its packs to the card that the player may keep.
#include <algorithm>

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "game/player/player_holdings.h"
#include "killed_program.h"
#include "left_behind.h"
#include "masterdata/player_static_data.h"
#include "screens/arena/sealed/card_pages.h"
#include "screens/deck_editor/deck_card_edit_ui.h"

namespace quivel {
namespace {
using engine::Json;

// Plays a sealed run through scripts against a server, and compares what the player sees with the
// run that the server stores. The scripts below are links of a chain: Pay or Resume leads from
// home to the run, WithoutShow or WithShow chooses the class, Opened and Save make the deck, and
// Battle starts a match. A link only works on the screen where the one before it ends. The run's
// cards are known to the program for a while only, so the tests also count the known cards before
// and after.
const std::string ToMenu = "tap footer3\npause 1.5\ntap challenge\npause 1\n",
                  Pay = ToMenu +
                        "tap sealedEnter\nsee for this run only\nsee How do you want\npause 0.5\ntap "
                        "ratesButton\nsee Drop Rates: Sealed\n"
                        "pause 1\nkey back\npause 1\ntap payRupy\nsee Uses 300\npause 0.5\ntap "
                        "button1\nwait Sealed\npause 1\n",
                  Resume = ToMenu + "tap sealedResume\nsee Continue it\npause 0.5\ntap button1\nwait Sealed\n",
                  WithoutShow = "tap selectButton\nsee Your Class\npause 0.5\ntap button1\n",
                  WithShow =
                      "tap selectButton\nsee Your Class\npause 0.5\ntap button3\nsee Tap to open\ntap 640 360\n"
                      "see 1/\ndrag packCard0 to packCard7\ntap OkBtn\nsee 2/\ntap SkipBtn\n",
                  Opened = "wait DeckCardEdit\nsee Cards You Opened\npause 0.5\ntap button1\npause 1\n",
                  Save =
                      "tap insertAllButton\npause 2\ntap saveButton\nsee saved\npause 0.5\ntap button1\nwait Sealed\n",
                  Battle = "see Play Match 1\npause 1.5\ntap decisionButton\nwait Battle\nbattle 3 1";

struct Sealed : Played {
    using Played::Played;
    // Asks the server each time, so the result is a copy of that moment. It is null once the run
    // is over.
    Json Run() { return OnServer()["sealed"]["run"]; }
    // Changes the run on the server only; the program learns of it when it next enters the run.
    // results is an array written as JSON, such as [1, 1, 0, 0, 0], and is put into the request as
    // it stands.
    void SetResults(const std::string& results) {
        Admin("run", R"({"mode": "sealed", "results": )" + results +
                         ", \"viewer_id\": " + std::to_string(Certification::ViewerId()) + "}");
    }
};
std::size_t KnownCards() { return CardMaster::GetInstance(CardMaster::CardMasterId::Default)->GetAllCardIds().size(); }
}  // namespace

TEST(Sealed, OnlyTheChosenCardStays) {
    FullDevice const device;
    Sealed game(device.path);
    game.Admin("matching", R"({"questions": 1})");
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto const rupies = [] { return PlayerStaticData::UserRupyCount(); };
    auto const collection = [] { return PlayerHoldings::Current().GetUserOwnCardData(false); };
    int const before = rupies();
    auto const master = KnownCards();
    // A copy from before the run. At the end, it is compared with the collection as a whole, so
    // cards that were wrongly kept or lost are noticed too.
    auto cards = collection();
    // Fills the deck, scrolls the row and empties it again. Then one card is dragged in and back
    // out. The second drag starts at x = 640, the middle of the row, so it only catches the card
    // if the row has gone back from where it was scrolled.
    ASSERT_EQ(game.Play(Pay + WithShow + Opened +
                        "tap insertAllButton\npause 2\ntap moreRight\npause 1\ntap removeAllButton\npause 2\n"
                        "drag 300 640 to 500 250\npause 1\ndrag 640 250 to 640 600\npause 1\n"),
              "");
    EXPECT_EQ(engine::FindComponent<DeckCardEditUI>()->SelectionAreaList().CountSum(), 0)
        << "the only card must be in the middle, although the row had been scrolled";
    EXPECT_EQ(engine::FindObject("labelClassName")->LocalPosition().x, 0) << "nothing else is below the title";
    ASSERT_EQ(game.Play(Save), "");
    EXPECT_EQ(rupies(), before - 300);
    // The run's cards have ids of their own, which are added to the known cards while the deck is
    // made.
    EXPECT_GT(KnownCards(), master);

    ASSERT_EQ(game.Play(Battle), "");
    EXPECT_EQ(KnownCards(), master) << "only real cards may remain after the battle";
    auto deck = battle::ShownBattle::GetIns()->SetUp().Player.Deck;
    std::vector<int> wanted;
    // Kept in a variable for two reasons: the loop below goes through its items, and the end of
    // the test needs the opened cards when the server no longer has a run.
    auto const run = game.Run();
    for (auto& id : run["cards"].Items()) wanted.push_back(id.ToInt());
    // The order of the cards means nothing, so both lists are sorted. Cards that occur several
    // times still have to occur equally often.
    std::ranges::sort(deck), std::ranges::sort(wanted);
    EXPECT_EQ(deck, wanted);
    EXPECT_GE(deck.size(), 40u);

    game.EndBattle(true);
    ASSERT_EQ(game.Play("see Victory\npause 6\ntap RetryBtn\nwait Sealed\n"
                        "see Play Match 2\nsee 1 win\npause 1\ntap BackButton\nwait MyPage\npause 1.5"),
              "");
    // Gives the run five results, two of them wins, without playing the matches. The player is at
    // home now, so Resume fetches the changed run and finds the box instead of a third match.
    game.SetResults("[1, 1, 0, 0, 0]");
    // The player looks at the offered cards, closes them, and chooses later.
    std::string const open = "see Open Your Box\npause 1.5\ntap decisionButton\nsee One of these cards\npause 1\n";
    // The box is opened twice. Closing the offer must neither take a card nor end the run, so the
    // same steps have to work again.
    ASSERT_EQ(game.Play(Resume + open + "tap button1\npause 1\n" + open +
                        "tap decisionCard\nsee Take This Card\npause 0.5\ntap button1\nsee 200 Rupies\npause 0.5\ntap "
                        "button1\npause 1\nwait MyPage\npause 1"),
              "");
    // Two wins return 200 of the 300 paid.
    EXPECT_EQ(rupies(), before - 300 + 200);
    EXPECT_TRUE(game.Run().IsNull());
    EXPECT_EQ(KnownCards(), master);
    // the first card that was only lent
    int const chosen = run["opened"].Items()[run["opened"].Size() - 4]["card_id"].ToInt();
    // The chosen card comes on top of the cards from before the run. If another lent card had
    // stayed as well, the collections would differ.
    ++cards[chosen];
    EXPECT_EQ(collection(), cards);
    game.Admin("matching", R"({"questions": 3})");
}

// Each request is refused once, then its response is lost once. The player can continue both times.
TEST(Sealed, EveryRequestMayFail) {
    FullDevice const device;
    Sealed game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome + Pay + "tap BackButton\nwait MyPage\npause 1.5"), "");
    // Unlike Resume, this doesn't wait for the screen of the run, because a failed request leads
    // back home.
    std::string const resume = "tap sealedResume\nsee Continue it\npause 0.5\ntap button1\n";
    // The second argument sends the request, the third leads from the failure to where it can be
    // sent again. Here that is home; after a failed choice of a card below, the box has to be
    // opened again. An empty text means that the steps can be repeated on the spot.
    game.FailTwice("sealed/top", resume, "wait MyPage\npause 1.5\n");
    game.FailTwice("sealed/select_class", WithoutShow, "see Choose a class\n");
    ASSERT_EQ(game.Play(Opened + "tap insertAllButton\npause 2\n"), "");
    game.FailTwice("sealed/update_deck", "tap saveButton\n", "");
    ASSERT_EQ(game.Play("see saved\npause 0.5\ntap button1\nwait Sealed\n"), "");
    std::string const lobby = "see Play Match 1\npause 1.5\n";
    // The search for an opponent ends with an error code instead of a match. The run must not
    // count that: the lobby still offers match 1 afterwards.
    game.Admin("result", R"({"match": "sealed_battle/do_matching", "code": 514})");
    EXPECT_EQ(game.Play(lobby +
                        "tap decisionButton\nwait RankMatch\nsee Back to Sealed\npause 0.5\ntap button2\nwait "
                        "Sealed\n" +
                        lobby),
              "");
    int const rupies = PlayerStaticData::UserRupyCount();
    game.FailTwice("sealed/retire", "tap retire\nsee Give up this run\npause 0.5\ntap button1\n", "");
    std::string const take =
        "see One of these cards\npause 1\ntap decisionCard\nsee Take This\npause 0.5\ntap button1\n";
    std::string const open = "see Open Your Box\npause 1.5\ntap decisionButton\n";
    game.FailTwice("select_phantom_card", take, open);
    EXPECT_EQ(game.Play("see 100 Rupies\npause 0.5\ntap button1\npause 1\nwait MyPage\nsee Sealed"), "");
    // Read before giving up and compared here: although both requests were sent several times, the
    // 100 rupies come once.
    EXPECT_EQ(PlayerStaticData::UserRupyCount(), rupies + 100);
    EXPECT_TRUE(game.Run().IsNull());
}

// The program is killed after the payment, when the packs are open, in a battle, and between the box and the choice of
// a card.
TEST(Sealed, ARunGoesOnFromWhereItWasLeft) {
    constexpr const char* LastWayHome = "wait Title\npause 1\ntap BtnTouchStart\nwait MyPage\npause 1\n";
    FullDevice const device;
    // Each call starts the program anew on the same device, so what is remembered must come from
    // the device or the server. The rupies are read while that program still exists.
    auto const play = [&](const std::string& lines) {
        Sealed game(device.path);
        EXPECT_EQ(game.Play(lines), "");
        return PlayerStaticData::UserRupyCount();
    };
    int const paid = play(FirstWayHome + Pay);
    play(LastWayHome + Resume + WithoutShow + "wait DeckCardEdit\n");
    // The class is chosen but no deck was saved before the last start, so the lobby asks for cards
    // first. Battle has no newline at its end, which is why one is added.
    PlayAndKill(device.path, LastWayHome + Resume +
                                 "see at least 30 cards\npause 1.5\ntap deckEdit\nwait DeckCardEdit\npause 1\n" + Save +
                                 Battle + "\n");
    // The battle continues and leads back to the run's deck, although home hasn't been shown since the start.
    PlayAndKill(
        device.path,
        "wait Title\ntap BtnTouchStart\nsee unfinished battle\npause 0.5\ntap button1\nwait Battle\npause 3\nkey "
        "back\ntap retireButton\nsee Give up\ntap button1\nsee Back to Sealed\npause 4\ntap RetryBtn\nwait "
        "Sealed\nsee Play Match 2\npause 1.5\ntap deckEdit\nwait DeckCardEdit\nsee 30 or more\npause 1\ntap "
        "BackButton\nwait Sealed\npause 1.5\ntap decisionButton\nwait Battle\nbattle 3 1\n");
    // The player declines to continue the battle. That counts as one defeat.
    play(
        "wait Title\ntap BtnTouchStart\nsee unfinished battle\npause 0.5\ntap button2\nwait Title\ntap "
        "BtnTouchStart\nwait MyPage\npause 1\n" +
        Resume +
        "see Play Match 3\nsee 0 wins\npause 1.5\ntap retire\nsee Give up this run\npause 0.5\ntap button1\nsee One of "
        "these\n");
    // The last program ended while the cards were offered. The box can be opened again, and the
    // run pays its 100 once. Since paid was read after the payment, the result also shows that no
    // later start has charged again.
    EXPECT_EQ(play(LastWayHome + Resume +
                   "see Open Your Box\npause 1.5\ntap decisionButton\nsee One of these cards\npause 1\ntap "
                   "decisionCard\nsee Take This\npause 0.5\ntap button1\nsee 100 Rupies\n"),
              paid + 100);
}

TEST(Sealed, LeavesNothingBehind) {
    FullDevice const device;
    Sealed game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome + Pay + "tap BackButton\nwait MyPage\npause 1"), "");
    // After this call, the run is past its class and packs: Resume leads straight to match 1,
    // which the loop relies on.
    game.Admin("sealed", "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) + "}");
    std::optional<std::pair<std::size_t, std::size_t>> after;
    for (int visit = 0; visit < 5; ++visit) {
        ASSERT_EQ(game.Play(Resume + "see Play Match 1\npause 1.5\ntap deckEdit\nwait DeckCardEdit\npause 1\ntap "
                                     "BackButton\nwait Sealed\npause 1.5\ntap BackButton\nwait MyPage\npause 2"),
                  "");
        // The first visit sets the measure, so things that are loaded once and kept don't count.
        // From the second visit on, the numbers have to be exactly equal.
        if (!after) after = ObjectsAndFiles();
        EXPECT_EQ(ObjectsAndFiles(), *after) << visit;
    }
}

TEST(Sealed, GroupsOfCardsFillPages) {
    // Makes a group of count different cards with the ids from, from + 1 and so on, one copy of
    // each. This lets a case show which cards have moved to the next page.
    auto const group = [](const char* name, int from, int count) {
        CardGroupDialogCardGroup made{name, {}};
        for (int i = 0; i < count; ++i) made.CardInfoList.push_back({from + i, 1});
        return made;
    };
    using Pages = std::vector<CardGroupDialog::Page>;
    // In these cases, a page has two rows of eight cards, and a group begins with a new row. 20
    // cards fill 16 places and leave 4. A group of 9 takes both rows, so the 3 cards of the next
    // one get a page of their own. After a group of 3, one row is left, so 10 cards are split into
    // 8 and 2. An empty group keeps its title.
    struct {
        std::vector<CardGroupDialogCardGroup> groups;
        Pages pages;
    } const cases[] = {
        {{group("a", 0, 20)}, {{group("a", 0, 16)}, {group("a", 16, 4)}}},
        {{group("a", 0, 5), group("b", 5, 5)}, {{group("a", 0, 5), group("b", 5, 5)}}},
        {{group("a", 0, 9), group("b", 9, 3)}, {{group("a", 0, 9)}, {group("b", 9, 3)}}},
        {{group("a", 0, 3), group("b", 3, 10), group("c", 0, 0)},
         {{group("a", 0, 3), group("b", 3, 8)}, {group("b", 11, 2), group("c", 0, 0)}}},
    };
    for (auto const& [groups, pages] : cases) EXPECT_EQ(CardGroupDialog::CreatePageInfo(groups), pages);
}
}  // namespace quivel
