// The player looks through the collection, creates some cards and destroys others. The server's data must agree.
#include <gtest/gtest.h>

#include "game/player/player_holdings.h"
#include "masterdata/player_static_data.h"
#include "played_game.h"
#include "screens/cards/card_detail.h"
#include "screens/cards/confirm_pager.h"
#include "screens/collection/card_destruct_ui.h"

namespace quivel {
// Drives the running game through scripts of taps, drags and expected texts, then checks card
// counts, red ether and orbs in the client's own data. Play returns an empty string when a script
// succeeds, so each comparison with "" also prints what went wrong. Admin arms failures in the
// server before the script that is to meet them. A FullDevice outlives the games started on its
// path, so a second start there is that of a returning player, whose new login shows what the
// server has kept.
static int Owned(int id) { return PlayerHoldings::Current().GetPossessionCardNum(id, false); }
constexpr const char* ToCollection = "tap footer4\npause 1\ntap cards\nwait CardAllList\npause 1\n";

// Presses Enter while the page turns.
static void SearchForNothing(Played& game) {
    // The caller must have tapped searchInput before. Only 0.1 seconds pass between the wheel step
    // and the text with Enter, so the search meets a list that is still moving.
    auto& input = engine::Input::Get();
    input.Push({.position = {640, 360}});
    input.Push({.type = engine::InputEvent::Type::Wheel, .position = {640, 360}, .wheel = -1});
    ASSERT_EQ(game.Play("pause 0.1\n"), "");
    input.Write("qq");
    input.Press(engine::Key::Enter);
    // Cancelling must bring back the first of ten pages, because the scripts that follow start
    // there.
    EXPECT_EQ(game.Play("see No cards\ntap searchCancelButton\nsee 1 / 10\npause 1\n"), "");
}
// The two filter choices are tapped by position. No card meets them together, so the list is empty
// until ResetBtn restores all ten pages.
static constexpr auto FilterAndReset = R"(tap CardSortingButton
pause 1
tap 660 398
pause 0.05
tap 1150 398
pause 0.05
tap button1
see No cards
pause 1
tap CardSortingButton
pause 1
tap ResetBtn
tap button1
see 1 / 10
pause 1
)";
// Must start on page 1. The expected page texts end after the slash, so the total number of pages
// doesn't matter. The drag to the right turns back to page 1, and the next button must still work
// after it.
static constexpr auto DestroyACard = R"(tap BtnNextPage
see 2 / 
pause 1
drag 400 360 to 600 360
see 1 / 
pause 1
tap BtnNextPage
see 2 / 
pause 1
tap card101024010
see Crossroads
pause 0.5
tap destructButton
see Destroy Card
pause 0.5
tap button1
pause 1
see 5,050
)";

TEST(Collection, CardsAreDestroyedAndCreatedAgain) {
    // Destroying one Crossroads gives 50 and creating one costs 200, so the display goes from
    // 5,000 to 5,050 and then to 4,850.
    constexpr int crossroads = 101024010, fox = 101021020, atFirst = 5000, gained = 50, spent = 200;
    FullDevice const device;
    {
        // The inner scope ends this game before the second one starts on the same device.
        Played game(device.path);
        ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToCollection + "tap searchInput\npause 0.3\n"), "");
        SearchForNothing(game);
        EXPECT_EQ(game.Play(std::string(FilterAndReset) + DestroyACard), "");
        EXPECT_EQ(Owned(crossroads), 1);
        EXPECT_EQ(PlayerStaticData::UserRedEtherCount(), atFirst + gained);
        // Each request fails once and is repeated.
        for (std::string const path : {"card/create", "card/create_foil_card", "card/protect"})
            game.Admin("faults", R"({"kind": "status", "match": ")" + path + "\"}");
        // button1 in the Retry dialog sends the failed request again. The script below needs this
        // once for each of the three armed paths.
        std::string const again = "see Retry\npause 0.5\ntap button1\npause 1\n";
        // The list is still on page 2, where the Crossroads was found, so two turns lead to the
        // fox on page 4. Its conversion is paid with orbs and leaves the ether at 4,850.
        EXPECT_EQ(
            game.Play(
                "pause 1\ntap createButton\nsee Create Card\npause 0.5\ntap button1\n" + again +
                "see 4,850\npause 1.5\nkey back\npause 1\n"
                "tap BtnNextPage\nsee 3 / \npause 1\ntap BtnNextPage\nsee 4 / \npause 2\n"
                "tap card101021020\npause 1\ntap premiumCardConversionButton\nsee Orbs\npause 0.5\ntap button1\n" +
                again + "see can't be created\npause 0.5\ntap favoriteButton\n" + again + "see ★\nkey back\npause 1\n"),
            "");
    }
    // Logs in again, because a creation carried out twice would show up here as 3 Crossroads and
    // 4,650 ether.
    Played game(device.path);
    EXPECT_EQ(game.Play("wait Title\ntap BtnTouchStart\nwait MyPage\n"), "");
    EXPECT_EQ(Owned(crossroads), 2);
    EXPECT_EQ(PlayerStaticData::UserRedEtherCount(), atFirst + gained - spent) << "the server agrees";
    EXPECT_EQ(Owned(fox), 2);
    EXPECT_EQ(Owned(fox + 1), 2) << "one more premium card";
    EXPECT_EQ(PlayerStaticData::UserOrbNum(), 9);
    EXPECT_EQ(PlayerHoldings::Current().FavoriteCardList.size(), 1u);
}

// Players don't see the evolved form of a card that they don't own.
TEST(Collection, TheFirstCopyRevealsTheEvolvedForm) {
    constexpr int highwayman = 102621010;
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    ASSERT_EQ(Owned(highwayman), 0);
    // Opens the detail directly instead of through the collection, with a single card in its list.
    auto* const detail =
        CardDetailUI::Open({.cardIds = {highwayman}, .cardId = highwayman, .IsShowCraftButtons = true});
    ASSERT_TRUE(detail);
    // Looks the button up anew at each check, and takes a missing object as hidden.
    auto const isHidden = [] { return engine::FindObject("evolutionButton") == nullptr; };
    ASSERT_EQ(game.Play("pause 1\n"), "");
    EXPECT_TRUE(isHidden());
    auto const& number = *detail->gameObject().Find("page/cardNumRoot");
    // This is a copy from before the creation. Once the creation has played out, the number must
    // be active and at this same place.
    auto const whereLightsLand = number.LocalPosition();
    ASSERT_EQ(game.Play("tap createButton\npause 0.7\ntap button1\npause 4\n"), "");
    EXPECT_FALSE(isHidden());
    EXPECT_TRUE(number.ActiveSelf());
    EXPECT_EQ(number.LocalPosition(), whereLightsLand);
    // Destroys the card while its evolved form is on show, so the screen has to give up the form
    // it is displaying.
    ASSERT_EQ(game.Play("tap evolutionButton\npause 1\ntap destructButton\npause 0.7\ntap button1\npause 4\n"), "");
    EXPECT_TRUE(isHidden()) << "the last copy is gone";
}

// First the surplus, then chosen cards. One response is lost, but nothing is destroyed twice.
TEST(Collection, ManyCardsAreDestroyedOnce) {
    // The surplus raises 5,000 to 5,080. The 30 for the chosen cards make the 5,110 that the
    // selection screen shows before they are destroyed.
    constexpr int shrine = 101012010, circle = 101112010, leaves = 101114010, atFirst = 5000, surplus = 80, chosen = 30;
    FullDevice const device;
    {
        Played game(device.path);
        ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToCollection), "");
        // button1 in the Retry dialog repeats the request whose connection was cut. If the 80 were
        // credited for both attempts, the ether would be 5,160.
        game.Admin("faults", R"({"match": "card/destruct", "kind": "cut"})");
        ASSERT_EQ(game.Play("tap BtnSellAll\npause 0.5\ntap btnAutoDestructMode\npause 0.5\nsee 8 cards\ntap "
                            "button1\nsee Retry\npause 0.5\n"
                            "tap button1\nsee The surplus is now\npause 0.5\ntap button1\npause 1\n"),
                  "");
        EXPECT_EQ(Owned(shrine), 3);
        EXPECT_EQ(PlayerStaticData::UserRedEtherCount(), atFirst + surplus);
        // Each drag moves one card up from the row at the bottom into the selection, two from x
        // 305 and one from x 171. button2 in the warning stays on the screen, and the selection
        // must survive for the next step.
        ASSERT_EQ(game.Play("tap BtnSellAll\npause 0.5\ntap btnCardSelectMode\nwait CardDestruct\npause 1\n"
                            "drag 305 608 to 305 290\npause 0.3\ndrag 305 608 to 305 290\npause 0.3\ndrag 171 608 to "
                            "171 290\npause 0.3\nsee 5,110\n"
                            "key back\nsee will not be destroyed\npause 0.5\ntap button2\npause 1\n"),
                  "")
            << "leaving must be confirmed";
        game.Admin("faults", R"({"match": "card/destruct", "kind": "drop"})");  // the client may retry without a dialog
        ASSERT_EQ(game.Play("tap destructButton\nsee You will get 30\npause 0.5\ntap button1\nsee are now red "
                            "ether\npause 0.5\ntap button1\npause 1\n"
                            "key back\nwait CardAllList\n"),
                  "");
        EXPECT_EQ(Owned(leaves), 1);
        EXPECT_EQ(Owned(circle), 2);
    }
    Played game(device.path);
    ASSERT_EQ(game.Play("wait Title\ntap BtnTouchStart\nwait MyPage\n"), "");
    EXPECT_EQ(PlayerStaticData::UserRedEtherCount(), atFirst + surplus + chosen) << "the server agrees";
    EXPECT_EQ(Owned(leaves), 1);
    EXPECT_EQ(Owned(circle), 2);
}

// At most forty different cards can be destroyed at once. The confirmation shows them on five pages.
TEST(Collection, FortyDifferentCardsAreDestroyedAtOnce) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToCollection +
                        "tap BtnSellAll\npause 0.5\ntap btnCardSelectMode\nwait CardDestruct\npause 1\n"),
              "");
    auto& screen = *engine::FindComponent<CardDestructUI>();
    int before = PlayerStaticData::UserRedEtherCount(), refused = 0;
    // Starts at 2 because the first turn leads from page 1 to page 2. The limit of 10 ends the
    // loop if no card is refused.
    for (int page = 2; refused == 0 && page < 10; ++page) {
        // Walks through a copy, because inserting a card may change the list itself.
        for (auto const& card : std::vector(screen.PagingList().CardList()))
            refused += screen.InsertToSelectionArea(*card) < 0;
        std::string const turn = "tap nextPageBtn\nsee " + std::to_string(page) + " / \npause 1.5\n";
        // After a refusal an empty script runs instead of the turn, so the message about the limit
        // is still there for the check below.
        ASSERT_EQ(game.Play(refused ? "" : turn), "");
    }
    EXPECT_EQ(screen.SelectionAreaList().CountKind(), 40);
    ASSERT_EQ(game.Play("see up to 40 different\n"), "");
    // The message must be gone before destructButton can be used.
    UIManager::GetInstance()->dialogAllClear();
    ASSERT_EQ(game.Play("pause 1\ntap destructButton\npause 1\ntap buttonNext\npause 0.3\n"), "");
    EXPECT_TRUE(engine::FindObject("buttonPrev"));
    // buttonPrev is missing on the first page, so its disappearance shows that the pager has gone
    // back from page 2 to page 1.
    ASSERT_EQ(game.Play("drag 590 260 to 690 260\npause 0.3\n"), "");
    EXPECT_FALSE(engine::FindObject("buttonPrev")) << "a swipe over the cards must turn the page back";
    EXPECT_EQ(engine::FindComponent<CardSelectListConfirmPagerView>()->PageCount(), 5);
    ASSERT_EQ(game.Play("tap button1\nsee are now red ether\n"), "");
    // The exact gain depends on which cards the loop found, so the test asks just for a rise.
    EXPECT_GT(PlayerStaticData::UserRedEtherCount(), before);
    EXPECT_EQ(screen.SelectionAreaList().CountKind(), 0);
}

// Visits the collection repeatedly and looks at a card each time.
TEST(Collection, LeavesNothingBehind) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + ToCollection), "");
    // A round ends in the card list where it began, so it can be repeated. It returns the number
    // of components and of open asset bundles at that point.
    auto const visit = [&] {
        EXPECT_EQ(game.Play("tap card100011010\npause 1\ntap RightButton\npause 1\n"
                            "drag 900 200 to 1100 200\npause 1\nkey back\npause 1\n"  // over the large figure
                            "tap BtnNextPage\nsee 2 / \npause 1\ntap BtnSellAll\npause 0.5\n"
                            "tap btnCardSelectMode\nwait CardDestruct\npause 1\ntap 171 608\npause 1\nkey back\npause "
                            "1\nkey back\nwait CardAllList\npause 1\n"),
                  "");
        return std::pair(engine::FindComponents<engine::Component>(true).size(),
                         Toolbox::AssetManager->assetbundleOpenCount());
    };
    // The first visit may load things that stay for good, so the second one gives the baseline.
    // One object left behind per visit would make the fourth count higher by two.
    visit();
    auto const before = visit();
    visit();
    EXPECT_EQ(visit(), before);
}
}  // namespace quivel
