// A player builds a deck by dragging cards. The deck is stored and can be played.
#include <gtest/gtest.h>

#include <algorithm>

#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "game/decks/deck_edit.h"
#include "game/decks/deck_groups.h"
#include "game/player/data_mgr.h"
#include "game/player/player_holdings.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_static_data.h"
#include "net/requests/decks/deck_tasks.h"
#include "played_game.h"
#include "screens/deck_editor/deck_card_edit_ui.h"

namespace quivel {
static DeckPtr DeckNamed(std::string_view name) {
    for (auto& group : DeckListUtility::DeckGroupDataBase())
        for (auto& deck : group.DeckDataList)
            if (deck->GetDeckName() == name) return deck;
    return nullptr;
}
// Opens the editor with a new deck, starting from the deck list.
static const std::string NewDeck =
    ToDeckList +
    "tap 8\nsee Copy a Deck\npause 0.5\ntap btnCreateNew\n"
    "wait ClassSelectionPage\npause 1\ntap class3\npause 0.3\ntap decideButton\nwait DeckCardEdit\npause 1\n";
// Drags one of the deck's first cards by its upper edge back into the collection.
constexpr const char* DragBack = "drag 225 224 to 225 608\n";
// Of the collection's cards. They cover y 608.
static int MiddleOfColumn(int column) { return 160 + 137 * column; }
// Drags a card from the collection below into the deck, halfway between upward and sideways.
static std::string DragUp(int column, int times) {
    int const from = MiddleOfColumn(column), to = column < 4 ? from + 300 : from - 300;
    std::string lines;
    for (int i = 0; i < times; ++i)
        lines += "drag " + std::to_string(from) + " 608 to " + std::to_string(to) + " 290\npause 0.1\n";
    return lines;
}

TEST(DeckEditor, BuildsADeckThatStaysAndGoesToBattle) {
    FullDevice const device;
    std::vector<int> built;
    {
        Played game(device.path);
        ASSERT_EQ(game.Play(FirstWayHome), "");
        ASSERT_EQ(game.Play(NewDeck), "");
        std::string drags;
        for (int column = 0; column < 8; ++column) drags += DragUp(column, 3);
        drags += DragUp(0, 1);  // a fourth one stays where it is
        ASSERT_EQ(game.Play(drags + "see 24\n" + DragBack + "see 23\n"), "") << "and one goes back";
        ASSERT_EQ(
            game.Play(
                "tap autoCreateButton\nsee rest of the deck automatically\npause 0.5\ntap button1\nsee is ready\npause "
                "0.5\ntap button1\npause 1\n"),
            "");
        ASSERT_EQ(game.Play("key back\nsee Save your changes\npause 0.5\ntap button1\nsee Up to 24\npause 0.5\ntap "
                            "input\npause 0.5\n"),
                  "");
        engine::Input::Get().Write("All Mine");
        ASSERT_EQ(game.Play("pause 0.5\ntap button1\nsee has been saved\n"), "");
        auto const deck = DeckNamed("All Mine");
        ASSERT_TRUE(deck);
        built = *deck->GetCardIdList();
        EXPECT_EQ(built.size(), 40u);
    }  // the program ends right after saving
    Played game(device.path);
    ASSERT_EQ(game.Play("wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n" + IntoBattle("deck8")), "");
    ASSERT_EQ(game.Play("see Choosing cards\n"), "");
    auto& side = *battle::ShownBattle::GetIns()->GetBattle().BattlePlayer;
    std::vector<int> played;
    for (auto const* cards : {&side.DeckCardList, &side.HandCardList})
        for (auto& card : *cards) played.push_back(card.CardId());
    std::ranges::sort(played), std::ranges::sort(built);
    EXPECT_EQ(played, built) << "the battle must use these 40 cards";
}

// Closing the editor leads to the list that has the deck, however the editor was opened.
TEST(DeckEditor, LeadsBackToTheListThatHasTheDeck) {
    FullDevice const device;
    Played game(device.path);
    EXPECT_EQ(game.Play(std::string(FirstWayHome) +
                        "tap footer1\npause 1\ntap practice\npause 0.7\ntap battle\nsee Choose a Deck\ntap "
                        "btnUnlimited\npause 1\nsee Unlimited\ntap deck8\nsee Copy a Deck\npause 0.5\ntap "
                        "btnAutoDeck\nwait ClassSelectionPage\npause 1\ntap class3\npause 0.3\ntap decideButton\n"
                        "wait DeckCardEdit\nsee is ready\npause 0.5\ntap button1\npause 1\nkey back\nsee Save your "
                        "changes\npause 0.5\ntap button1\nsee Up to 24\npause 0.5\ntap button1\nsee has been "
                        "saved\npause 0.5\ntap button1\nwait DeckList\nsee Unlimited Decks\n"),
              "");
}

// The deck has two copies of a card. The player destroys two of three copies, and the editor creates the missing one.
TEST(DeckEditor, MakesWhatADeckLacks) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    ASSERT_EQ(game.Play(ToDeckList + "tap 0\nsee View Cards\npause 0.5\ntap button1\nwait DeckCardEdit\npause 1\n"
                                     "tap searchInput\npause 0.3\n"),
              "");
    auto const search = [](const char* word) {
        engine::Input::Get().Write(word);
        engine::Input::Get().Press(engine::Key::Enter);
    };
    search("Drummer");
    ASSERT_EQ(game.Play("see 1 / 1\npause 1\ntap 179 608\npause 1\ntap 390 536\npause 0.7\n"), "")
        << "the details also cover the lower edge of the filter's button";
    auto const owned = [] { return PlayerHoldings::Current().GetPossessionCardNum(101211020, false); };
    int const before = PlayerStaticData::UserRedEtherCount();
    auto const ether = [before](int more) {
        return "pause 0.7\nsee " + GroupedNumber(before + more) + "\n";
    };  // when the red ether changes, the response has arrived and the dialog, which also names the number, is closed
    for (int left : {2, 1}) {
        ASSERT_EQ(game.Play("tap destructButton\npause 0.7\ntap button1\n" + ether((3 - left) * 10) + "pause 1\n"), "");
        ASSERT_EQ(owned(), left);
    }
    ASSERT_EQ(
        game.Play("key back\npause 1\ntap craftShortageCardButton\nsee takes 50 red ether\npause 0.5\ntap button1\n"
                  "see have been created\npause 0.5\ntap button1\npause 1\n"),
        "");
    EXPECT_EQ(owned(), 2);
    EXPECT_EQ(PlayerStaticData::UserRedEtherCount(), before + 2 * 10 - 50);
    EXPECT_NE(game.Play("tap craftShortageCardButton\n"), "") << "no card is missing any more";

    // The same again, but the player taps the card.
    ASSERT_EQ(
        game.Play("tap 179 608\npause 1\ntap destructButton\npause 0.7\ntap button1\n" + ether(-20) +
                  "pause 1\nkey back\npause 1\n"
                  "tap craftShortageCardButton\nsee takes 50 red ether\npause 0.5\ntap frameSprite\npause 1\ntap "
                  "createButton\npause 0.7\n"
                  "tap button1\n" +
                  ether(-70) +
                  "pause 4\ntap closeButton\npause 1\ntap searchCancelButton\nsee 3 / 5\ntap searchInput\npause 0.3\n"),
        "");
    EXPECT_EQ(owned(), 2);
    search("ember");
    EXPECT_EQ(game.Play("see 1 / 1\ntap searchCancelButton\nsee 1 / 5\n"), "");
}

// Default decks name only normal cards. If the player owned just the premium version, a copy used to demand that the
// card is created again, for 7,000 red ether.
TEST(DeckEditor, CopiesADefaultDeckWithTheVersionsThatThePlayerOwns) {
    constexpr int Queen = 101111060, Premium = Queen + 1;
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    PlayerStaticData::UpdateHaveUserGoodsNum(UserGoods::Type::Card, Queen, 0);
    PlayerStaticData::UpdateHaveUserGoodsNum(UserGoods::Type::Card, Premium, 2);
    ASSERT_EQ(
        game.Play(
            ToDeckList +
            "tap 8\nsee Copy a Deck\npause 0.5\ntap btnCopy\nsee Choose a Deck to Copy\npause 0.7\ntap btnAnother\nsee "
            "Default Decks\npause 0.7\ntap deck1\nsee Copy sleeve\npause 0.7\ntap button1\nwait "
            "DeckCardEdit\npause 1\n"),
        "");
    auto const copied = engine::FindComponents<DeckCardEditUI>().at(0)->SelectionAreaList().IdList();
    EXPECT_EQ(copied.size(), 40u);
    EXPECT_EQ(std::ranges::count(copied, Premium), 2);
    EXPECT_NE(game.Play("tap craftShortageCardButton\n"), "") << "no card is missing";
}

// Each right click moves one card, whatever the frame rate, and does nothing to cards under an open window.
TEST(DeckEditor, TheRightButtonMovesTheCardThatIsSeen) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    ASSERT_EQ(game.Play(NewDeck), "");
    auto const click = [](engine::Vec2 fromTopLeft) {
        engine::Vec2 const at{fromTopLeft.x, engine::ScreenSize().y - fromTopLeft.y};
        for (auto type : {engine::InputEvent::Type::Down, engine::InputEvent::Type::Up})
            engine::Input::Get().Push({.type = type, .position = at, .button = 1});
    };
    auto const deck = [] { return engine::FindComponents<DeckCardEditUI>().at(0)->SelectionAreaList().CountSum(); };
    for (int column = 0; column < 8; ++column) {
        click({float(MiddleOfColumn(column)), 608});
        ASSERT_EQ(game.Play("pause 0.5\n"), "");
        EXPECT_EQ(deck(), column + 1);
    }
    game.world.Step(0.1f);  // a slow frame
    click({float(MiddleOfColumn(0)), 608});
    for (int i = 0; i < 5; ++i) game.world.Step(0.1f);
    EXPECT_EQ(deck(), 9);
    ASSERT_EQ(game.Play("tap ownFilterButton\npause 0.7\n"), "");
    click({225, 310});
    EXPECT_EQ(game.Play("pause 0.7\nkey back\npause 0.7\n"), "");
    EXPECT_EQ(deck(), 9);
}

TEST(DeckEditor, TakesDecksByTheirCodes) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto const source = DeckNamed("March of the Red Banner");
    auto const made = GenerateDeckCodeTask({.clan = 2, .cardID = *source->GetCardIdList()});
    ASSERT_TRUE(game.Run(NetworkManager::Connect(made, {}, {}, {}, {.encrypt = false})));
    ASSERT_EQ(game.Play(ToDeckList +
                        "tap 8\nsee Copy a Deck\npause 0.5\ntap btnDeckCode\nsee Enter the deck code\npause 0.5\n"
                        "tap input\npause 0.3\n"),
              "");
    engine::Input::Get().Write("none");
    ASSERT_EQ(game.Play("pause 0.5\ntap button1\nsee No deck has this code\npause 0.7\ntap button1\npause 1\ntap "
                        "8\nsee Copy a Deck\npause 0.5\ntap btnDeckCode\n"
                        "see Enter the deck code\npause 0.5\ntap input\npause 0.3\n"),
              "")
        << "an unknown code shows a message, and the player can try again";
    for (char const c : made->answer)  // in full-width characters, as an input method for Japanese writes them
        engine::Input::Get().Write({'\xEF', char(0xBC + (c - 0x20) / 0x40), char(0x80 + (c - 0x20) % 0x40)});
    ASSERT_EQ(game.Play("pause 0.5\ntap button1\nsee made from the code\npause 0.5\ntap button1\nwait "
                        "DeckCardEdit\nsee Bannerguard\nsee 40\n"),
              "");
    EXPECT_EQ(DeckEdit::Current().CurrentDeckId, 9) << "the deck has its own number";
}

static const std::string FirstDeck =
    ToDeckList + "tap 0\nsee View Cards\npause 0.5\ntap button1\nwait DeckCardEdit\npause 1\n";

// If a deck's row shows nothing, or a card isn't added, the player learns why. Cards can be dropped anywhere above the
// collection, also on high screens.
TEST(DeckEditor, TellsWhyACardIsNotThere) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    constexpr int moth = 101011010, otherVersion = 107011020;
    PlayerStaticData::UpdateHaveUserGoodsNum(UserGoods::Type::Card, moth, 1);
    PlayerStaticData::UpdateHaveUserGoodsNum(UserGoods::Type::Card, otherVersion, 2);
    ASSERT_EQ(game.Play(FirstDeck), "");
    EXPECT_EQ(game.Play("tap selectFilterButton\npause 0.7\ntap 1010 208\npause 0.3\ntap button1\nsee No cards match.\n"
                        "tap selectFilterButton\npause 0.7\ntap ResetBtn\npause 0.3\ntap button1\npause 0.7\n"),
              "");
    engine::SetScreenSize(960, 720);
    EXPECT_EQ(game.Play("pause 0.5\ndrag 134 570 to 420 20\nsee 41\n"), "");
    engine::SetScreenSize(1280, 720);

    // The only copy of the moth is in the full deck, so the next one would be the other version.
    auto& ui = *engine::FindComponents<DeckCardEditUI>().at(0);
    auto ids = ui.SelectionAreaList().IdList();
    ids.push_back(moth);
    for (int const column : {2, 3, 4}) ids.insert(ids.end(), 3, ui.PagingList().CardList().at(column)->CardId());
    ids.pop_back();
    ui.SetAllDeckCards(ids);
    EXPECT_EQ(game.Play("see 50\npause 1\nsee 50\n" + DragUp(5, 1) + "see at most 50 cards\n"), "");
}

// The first visit shows an explanation. A filter keeps the search text, also if the player closes its window with the
// back key.
TEST(DeckEditor, ExplainsItselfAndFindsCards) {
    FullDevice const device;
    Played game(device.path);
    Prefs::SetValue(Prefs::FIRST_TIPS, "0");
    ASSERT_EQ(game.Play(FirstWayHome), "");
    ASSERT_EQ(
        game.Play("tap footer4\npause 1.2\ntap deckPanel\nsee Each format has\npause 0.7\ntap touchArea\npause 1.2\n"
                  "tap footer2\nsee Play against others\npause 0.7\n"  // doesn't explain formats again
                  "tap touchArea\npause 1.2\ntap footer0\npause 0.7\n"),
        "");
    ASSERT_EQ(game.Play(FirstDeck), "");
    ASSERT_EQ(game.Play("see A deck has 40 cards\npause 0.7\ntap touchArea\npause 1\nsee 1 / 5\n"
                        "tap ownFilterButton\npause 0.7\ntap 1160 210\npause 0.3\ntap button1\nsee 1 / 1\n"),
              "")
        << "filter: cost 8 and more";
    ASSERT_EQ(
        game.Play("tap ownFilterButton\npause 0.7\ntap ResetBtn\npause 0.3\ntap detailFilterEnableButton\npause "
                  "0.3\ntap keywordButton\n"
                  "see Last Words\npause 0.6\ntap 530 216\npause 0.6\nkey back\npause 0.7\nkey back\nsee 1 / 1\n"),
        "");
    EXPECT_EQ(game.Play("pause 1\nkey back\nwait DeckList\n"), "") << "looking at a deck changes nothing";
}

// A featured deck with four copies of a card that the player doesn't own. Only three are allowed.
TEST(DeckEditor, OffersMissingCardsBeforeItTellsOfForbiddenOnes) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(std::string(FirstWayHome) + "tap footer4\npause 1\ntap deckPanel\npause 0.7\ntap decks\nwait "
                                                    "DeckList\npause 1\n"),
              "");
    DeckPtr empty, source;
    for (auto& group : DeckListUtility::DeckGroupDataBase())
        for (auto& deck : group.DeckDataList) {
            if (!source && !deck->IsNoCard()) source = std::make_shared<DeckData>(deck->Clone());
            if (!empty && deck->IsNoCard() && deck->Format == Format::Rotation) empty = deck;
        }
    ASSERT_TRUE(empty && source);
    auto ids = *source->GetCardIdList();
    std::fill_n(ids.begin(), 4, ids[0]);
    PlayerHoldings::Current().UpdatePossessionCardNum(ids[0], 0);
    source->SetCardIdList(std::make_shared<std::vector<int>>(ids));
    DeckEdit::SetDeckCopyParameterForDeckIntroduction(empty, source);
    UiHost::Get().ChangeViewScene(ViewScene::DeckCardEdit);
    EXPECT_EQ(game.Play("see Missing Cards\npause 1\ntap CloseButton\nsee can't be used in this format\n"), "");
}

TEST(DeckEditor, LeadsBackToABattleThatWaits) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    ASSERT_EQ(game.Play(ToDeckList), "");
    DeckPtr taken;
    auto const open = [&] {
        DeckEdit::SetDeckEditParameter(DeckNamed("March of the Red Banner"), nullptr, true);
        DeckEdit::Current().BattleRetry = [&](DeckPtr deck) { taken = deck; };
        UIManager::GetInstance()->ChangeViewScene(ViewScene::DeckCardEdit);
        return game.Play("wait DeckCardEdit\npause 1\n");
    };
    ASSERT_EQ(open(), "");
    ASSERT_EQ(game.Play("key back\nsee Return to your\npause 0.6\ntap button2\nwait DeckList\npause 1\n"), "")
        << "the player can also stay with the decks";
    ASSERT_EQ(open(), "");
    ASSERT_EQ(game.Play("tap saveButton\nsee has been saved. Return\npause 0.6\ntap button1\n"), "");
    ASSERT_TRUE(game.Until([&] { return taken != nullptr; }, 10));
    EXPECT_EQ(taken->GetDeckName(), "March of the Red Banner");
}

TEST(DeckEditor, LeavesNothingBehind) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    auto const visit = [&] {
        EXPECT_EQ(game.Play(std::string(FirstDeck) +
                            "tap ownFilterButton\npause 0.7\ntap button1\npause 0.7\nkey back\nwait DeckList\npause 1\n"
                            "key back\nwait MyPage\npause 1\n"),
                  "");
        return std::pair(engine::FindComponents<engine::Component>(true).size(),
                         Toolbox::AssetManager->assetbundleOpenCount());
    };
    visit();
    auto const first = visit();
    for (int i = 0; i < 3; ++i) EXPECT_EQ(visit(), first);
}

// Opening, auto-building and saving: each request fails once and is repeated.
TEST(DeckEditor, RepeatsFailedRequests) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    ASSERT_EQ(game.Play(ToDeckList + "tap 0\nsee View Cards\npause 0.5\n"), "");
    for (std::string const path : {"deck/info", "auto_deck/create", "deck/update"})
        game.Admin("faults", R"({"kind": "status", "status": 503, "match": ")" + path + "\"}");
    std::string const again = "see Retry\npause 0.7\ntap button1\n";
    ASSERT_EQ(game.Play("tap button1\n" + again + "wait DeckCardEdit\npause 1\n"), "");
    ASSERT_EQ(game.Play(std::string(DragBack) +
                        "see 39\ntap autoCreateButton\nsee rest of the deck automatically\npause 0.7\ntap button1\n" +
                        again + "see is ready\npause 0.7\ntap button1\npause 1\nsee 40\n"),
              "");
    ASSERT_EQ(game.Play("tap saveButton\n" + again + "see has been saved\npause 0.7\ntap button1\nwait DeckList\n"),
              "");
    game.Admin("calm", "{}");
}
}  // namespace quivel
