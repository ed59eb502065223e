// Decks for a rotation of the player's choice, and decks from others: introduced decks and QR codes.
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <fstream>
#include <numbers>

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/cards/card_template.h"
#include "battle/view/manager/shown_battle.h"
#include "engine/assets/photo.h"
#include "engine/device/device.h"
#include "engine/device/linux_device.h"
#include "game/cardlists/qr_code.h"
#include "game/decks/deck_groups.h"
#include "game/player/data_mgr.h"
#include "game/player/player_holdings.h"
#include "left_behind.h"
#include "masterdata/master.h"
#include "net/requests/decks/deck_tasks.h"
#include "played_game.h"
#include "screens/cards/simple_card_detail.h"
#include "screens/deck_editor/deck_card_edit_ui.h"

namespace quivel {
namespace {
// Leads from the home page to the menu of the formats. NewDeck continues from there to the dialog
// for an empty place, where the caller chooses how the deck is made.
constexpr const char* DeckMenu = "tap footer4\npause 1\ntap deckPanel\npause 0.7\n";
constexpr const char* NewDeck =  // of the format "My Rotation"
    "tap decksMyRotation\nwait DeckList\npause 1\ntap 0\nsee Copy a Deck\npause 0.5\n";

// The cards in the open deck editor, or an empty list if there is none. They are sorted, so that
// two decks can be compared whatever order the editor shows them in.
std::vector<int> InEditor() {
    auto const editors = engine::FindComponents<DeckCardEditUI>();
    auto ids = editors.empty() ? std::vector<int>() : editors[0]->SelectionAreaList().IdList();
    std::ranges::sort(ids);
    return ids;
}
// Several groups may have the same format, so all are searched. Empty places in the lists are left
// out, so the size of the result is the number of real decks.
std::vector<DeckPtr> DecksOf(Format format) {
    std::vector<DeckPtr> decks;
    for (auto& group : DeckListUtility::DeckGroupDataBase())
        for (auto& deck : group.DeckDataList)
            if (group.DeckFormat == format && !deck->IsNoCard()) decks.push_back(deck);
    return decks;
}
// Makes a photo of a page with a QR code that lies askew on a table. The photo is slightly blurred.
std::string Photograph(const fs::path& folder, const std::string& text) {
    auto const code = QRCodeUtility::CreateQrCodeTexture(640, text);
    // The photo is 960 pixels wide and high and the table has a medium gray. Shake is how many
    // neighbors on either side are mixed into a pixel.
    constexpr int size = 960, table = 120, shake = 2;
    // The standard functions want radians: 20 degrees are about 0.349. The turned page is about
    // 640 * (0.94 + 0.34) = 820 pixels across, so it fits into the photo.
    float const turn = 20 * std::numbers::pi_v<float> / 180, cosine = std::cos(turn), sine = std::sin(turn);
    // Goes from a pixel of the photo back to the one on the page, so that no pixel of the photo
    // stays empty. The turn is around the center. For a page of 640 pixels, the photo's point
    // (580, 480) is 100 to the right of the center, which gives column 93 + 320 = 413 and row -34
    // + 320 = 286. Points outside the page show the table.
    auto const seen = [&](int x, int y) {
        float const right = float(x - size / 2), down = float(y - size / 2);
        int const column = int(cosine * right + sine * down) + code->width / 2,
                  row = int(cosine * down - sine * right) + code->height / 2;
        bool const isPage = column >= 0 && column < code->width && row >= 0 && row < code->height;
        return isPage ? int(code->pixels[std::size_t(row * code->width + column) * 4]) : table;
    };
    // Filled with 255, of which the fourth byte of each pixel remains: the loop writes only the
    // first three.
    std::vector<std::uint8_t> pixels(std::size_t(size) * size * 4, 255);
    for (int y = 0; y < size; ++y)
        for (int x = 0; x < size; ++x) {
            int light = 0;
            // The mean of five pixels in a row blurs sideways. At an edge with three white pixels
            // (255) and two black ones, it gives 765 / 5 = 153.
            for (int i = -shake; i <= shake; ++i) light += seen(x + i, y);
            std::fill_n(pixels.begin() + std::ptrdiff_t(y * size + x) * 4, 3, std::uint8_t(light / (2 * shake + 1)));
        }
    auto const file = (folder / "photo.jpg").string();
    // The stream is a temporary object and closes at the end of this statement, so the file is
    // complete when its name is returned. The name is the same each time: a new photo replaces the
    // one before.
    std::ofstream(file, std::ios::binary) << engine::WriteJpeg({size, size, std::move(pixels)}, 60);
    return file;
}
}  // namespace

TEST(MyRotation, HasDecksWhoseLeadersGetItsBonuses) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // Chooses a class and looks at the bonuses of the first rotation before taking it. The bonus
    // window opens above the list of packs, so one step back must return to that list.
    ASSERT_EQ(game.Play(std::string(DeckMenu) +
                        "see My Rotation\ntap decksMyRotation\nwait DeckList\npause 1\ntap 0\nsee Copy a Deck\npause "
                        "0.5\ntap btnCreateNew\nwait ClassSelectionPage\npause 1\ntap class2\npause 0.3\ntap "
                        "decideButton\nsee Choose Your Packs\npause 0.5\ntap button2\nsee 5 more defense\npause 0.7\n"
                        "key back\nsee Choose Your Packs\npause 0.7\ntap button1\nwait DeckCardEdit\npause 1\n"
                        "see Banner (Lantern)\ntap autoCreateButton\nsee rest of the deck automatically\npause "
                        "0.5\ntap button1\nsee "
                        "is ready\npause 0.5\ntap button1\npause 1\n"),
              "");
    // An id that the card master doesn't know counts as not belonging to the pack.
    auto const isOfPack = [](int id, const char* pack) {
        auto const* const card = CardMaster::GetInstance(CardMaster::CardMasterId::Default)->GetCardParameterFromId(id);
        return card && card->CardSetId == pack;
    };
    // The deck must be full before the rotation changes, so that there are cards to which the
    // change can matter.
    ASSERT_EQ(InEditor().size(), 40u);
    // Another rotation of the same class allows other cards. The deck's name changes with it.
    ASSERT_EQ(game.Play("tap myRotationChangeButton\nsee Choose Your Packs\npause 0.5\ntap downButton\npause 0.7\ntap "
                        "button1\npause 1\nsee Long Road\ntap myRotationAllPackVisibleToggle\npause 1\ntap "
                        "myRotationAllPackVisibleToggle\npause 1\ntap myRotationChangeButton\nsee Choose Your "
                        "Packs\npause 0.5\ntap upButton\npause 0.7\ntap button1\npause 1\nsee Banner (Lantern)\n"),
              "");
    ASSERT_EQ(game.Play("key back\nsee Save your changes\npause 0.5\ntap button1\nsee Up to 24\npause 0.5\ntap "
                        "button1\nsee has been saved\npause 0.5\ntap button1\nwait DeckList\npause 1\n"),
              "");
    auto const decks = DecksOf(Format::MyRotation);
    ASSERT_EQ(decks.size(), 1u);
    EXPECT_EQ(decks[0]->MyRotationId, "1");
    EXPECT_TRUE(decks[0]->IsUsable(false));
    // The deck was filled, moved to another rotation and back, and then saved. Nothing from this
    // pack may have got into it.
    EXPECT_TRUE(std::ranges::none_of(*decks[0]->GetCardIdList(), [&](int id) { return isOfPack(id, "10007"); }));

    // Changed for this search and set to 3 again once the battle has begun, since the server keeps
    // the setting for later tests.
    game.Admin("matching", R"({"questions": 1})");
    ASSERT_EQ(game.Play("tap BackButton\nwait MyPage\npause 1\ntap footer2\npause 1\ntap freeMatch\npause 1.2\ntap "
                        "freeMyRotation\nsee Deck for "
                        "a Free Match\npause 0.7\ntap deck0\nsee Take this deck\ntap button1\nwait Battle\nsee "
                        "Choosing cards\n"),
              "");
    game.Admin("matching", R"({"questions": 3})");
    auto& battle = battle::ShownBattle::GetIns()->GetBattle();
    // The rotation must have come along from the saved deck into the setup of the battle.
    EXPECT_EQ(battle::ShownBattle::GetIns()->SetUp().Player.RotationId, "1");
    // The bonus window promised 5 more defense: 20 + 5 = 25.
    EXPECT_EQ(battle.BattlePlayer->Class().Life(), 25);
    EXPECT_EQ(battle.BattleEnemy->Class().Life(), 25) << "the AI must use the same rotation";
    ASSERT_EQ(battle.BattlePlayer->BonusConditionList.Count(), 1);
}

// This rotation allows one copy of a legendary card. If the deck has three and the player owns none, only one has to be
// created.
TEST(MyRotation, CreatesOnlyCopiesThatItAllows) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome + std::string(DeckMenu) + NewDeck +
                        "tap btnCreateNew\nwait ClassSelectionPage\npause 1\ntap class4\npause 0.3\ntap decideButton\n"
                        "see Choose Your Packs\npause 0.5\ntap downButton\npause 0.7\ntap button1\nwait "
                        "DeckCardEdit\npause 1\nsee Long Road\n"),
              "");
    constexpr int Legend = 101041010;
    // Puts the cards straight into the editor, which spares the taps and goes beyond the limit of
    // one copy. If no editor is open, at() throws and the test fails here.
    engine::FindComponents<DeckCardEditUI>().at(0)->SetAllDeckCards({Legend, Legend, Legend});
    // 3,500 is the price of a single copy. Counting all three that are missing would give 10,500.
    EXPECT_EQ(game.Play("see Too many\npause 1\ntap craftShortageCardButton\nsee takes 3,500 red ether\n"), "");
}

// Below the card's details, however long its text is.
TEST(MyRotation, NamesTheSetOfACard) {
    constexpr int longest = 101611080;
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome + std::string(DeckMenu) + NewDeck +
                        "tap btnCreateNew\nwait ClassSelectionPage\npause 1\ntap class6\npause 0.3\ntap decideButton\n"
                        "see Choose Your Packs\npause 0.5\ntap button1\nwait DeckCardEdit\npause 1\n"),
              "");
    engine::FindComponents<DeckCardEditUI>().at(0)->SetAllDeckCards({longest});
    // The deck consists of this one card, so a tap at a fixed point of the screen hits it and
    // opens its details.
    ASSERT_EQ(game.Play("pause 1\ntap 640 290\nsee The First Lantern\npause 0.5\n"), "");
    auto const& window = engine::FindComponents<SimpleCardDetail>().at(0)->gameObject();
    auto const& ground = *window.At("offset/ground").GetComponent<engine::Widget>();
    for (auto* label : window.GetComponentsInChildren<engine::Label>()) {
        // Heights grow upwards, so this is how far the label lies below the position of the
        // background. The height of the widget is in its own units and has to be scaled before the
        // comparison: for a height of 300 and a scale of 0.5, 149 passes and 150 fails.
        float const below = ground.gameObject().Position().y - label->gameObject().Position().y;
        EXPECT_LT(below, float(ground.height) * ground.gameObject().LossyScale().y) << label->text;
    }
}

// The rotation allows two cards from its own packs, but not their reprints in a later pack.
TEST(MyRotation, AsksBeforeItKeepsVersionsOfOtherPacks) {
    FullDevice const device;
    Played game(device.path);
    // Here the game builds the whole deck by itself, so which cards it holds is not known in
    // advance.
    ASSERT_EQ(game.Play(FirstWayHome + std::string(DeckMenu) + NewDeck +
                        "tap btnAutoDeck\nwait ClassSelectionPage\npause 1\ntap class2\npause 0.3\ntap decideButton\n"
                        "see Choose Your Packs\npause 0.5\ntap button1\nwait DeckCardEdit\nsee is ready\npause "
                        "0.5\ntap button1\npause 1\n"),
              "");
    auto ids = InEditor();
    std::size_t changed = 0;
    // Each pair is a card from the rotation's own packs and its reprint in a later pack.
    for (auto const& [own, later] : {std::pair(101011010, 107011020), std::pair(101021010, 107021020)}) {
        // Counted before the replacement, after which none of the old ids would be left.
        changed += std::size_t(std::ranges::count(ids, own));
        std::ranges::replace(ids, own, later);
        // The player gets three copies of the reprint, so that missing cards can't be the reason
        // why saving is refused.
        PlayerHoldings::Current().UpdatePossessionCardNum(later, 3);
    }
    // Without at least one replaced card, the deck would still be allowed and the test would show
    // nothing.
    ASSERT_GT(changed, 0u);
    engine::FindComponents<DeckCardEditUI>().at(0)->SetAllDeckCards(ids);
    EXPECT_EQ(game.Play("see Not allowed\npause 1\ntap saveButton\nsee can't be used in this format\n"), "");
}

// Builds a deck with cards of the next set, which can be tried during its pre-release.
static void BuildEarlyDeck(Played& game) {
    // The release must lie ahead before the player signs in, because the menu offers this format
    // only until then. The tests that call this set the release back with an empty request.
    game.Admin("release", R"({"days": 3})");
    ASSERT_EQ(game.Play(FirstWayHome + std::string(DeckMenu) +
                        "tap decksPreRotation\nwait DeckList\npause 1\ntap 0\nsee Copy a Deck\npause 0.5\n"
                        "tap btnCreateNew\nwait ClassSelectionPage\npause 1\ntap class2\npause 0.3\n"
                        "tap decideButton\nwait DeckCardEdit\npause 1\n"),
              "");
    // Fills the deck, saves it under the suggested name and ends in the list of decks, from where
    // both callers go back to the home page.
    ASSERT_EQ(game.Play("tap autoCreateButton\nsee rest of the deck automatically\npause 0.5\ntap button1\nsee is "
                        "ready\npause 0.5\n"
                        "tap button1\npause 1\ntap saveButton\nsee Up to 24\npause 0.5\ntap button1\n"
                        "see has been saved\npause 0.7\ntap button1\nwait DeckList\npause 1\n"),
              "");
    // In a helper, a failing ASSERT returns only from the helper. The calling test goes on.
    ASSERT_EQ(DecksOf(Format::PreRotation).size(), 1u);
}
TEST(NextRotation, HasDecksThatAreBuiltSavedAndPlayed) {
    FullDevice const device;
    Played game(device.path);
    BuildEarlyDeck(game);
    // Lowered for this one search, as in the test of My Rotation, and restored below.
    game.Admin("matching", R"({"questions": 1})");
    EXPECT_EQ(game.Play("key back\nwait MyPage\npause 1\ntap footer2\npause 1.5\ntap freeMatch\npause 1.2\n"
                        "tap freePreRotation\nsee Deck for a Free Match\npause 1\ntap deck0\nsee Take this deck\n"
                        "pause 0.5\ntap button1\nwait Battle\nsee Choosing cards\n"),
              "");
    game.Admin("matching", R"({"questions": 3})");
    // An empty request ends the pre-release on the server, so that tests that run later find the
    // usual formats.
    game.Admin("release", "{}");
}

// The set is released while the player is in the game. Home announces it, and the pre-release decks change their
// format.
TEST(NextRotation, MayBeginWhileThePlayerIsInTheGame) {
    FullDevice const device;
    Played game(device.path);
    BuildEarlyDeck(game);
    ASSERT_EQ(game.Play("key back\nwait MyPage\npause 1\ntap footer0\npause 1\n"), "");
    // From here on the set is released for the server, while the running game still works with
    // what it learned when the player signed in.
    game.Admin("release", "{}");
    // Decks are shared in a guild, so the player needs one first.
    ASSERT_EQ(game.Play("tap entry2\nwait Guild\npause 1\ntap foundButton\nsee Create\npause 0.7\n"
                        "tap inputGuildName\nwrite Lamps\npause 0.3\ntap button1\nsee The guild has been created\n"
                        "pause 0.7\ntap button1\npause 1.5\n"),
              "");
    // The list still has the old format, and the deck in it must be accepted although the format
    // has ended meanwhile.
    EXPECT_EQ(game.Play("tap deckButton\nsee Pre-Rotation\npause 0.7\ntap deck0\nsee Post this deck?\npause 0.5\n"
                        "tap button1\nsee shared a deck\npause 1\n"),
              "");
    // Passing through the home page brings the news. After that, the deck button must not open the
    // old format, which has no decks any more.
    EXPECT_EQ(game.Play("tap footer0\nwait MyPage\npause 1\ntap entry2\nwait Guild\npause 1\n"
                        "tap deckButton\nsee My Decks 1\n"),
              "")
        << "opens a list that has decks";
    // The eight decks that the player has from the beginning and the early one, which now belongs
    // to this format.
    EXPECT_EQ(DecksOf(Format::Rotation).size(), 9u);
}

// This rotation gives both leaders play points and a skill, each for a few turns only.
TEST(MyRotation, ItsBattlesGoOnAfterABreak) {
    FullDevice const device;
    std::string now, log;
    // Keeps what follows one of the two phrases in the log. The first program writes "recorded
    // after" and the continued one "goes on after", so equal remainders mean that the battle
    // resumes at the point last recorded. A later message replaces an earlier one.
    auto const follow = [&] {
        engine::SetLogSink([&](engine::LogLevel, std::string_view text) {
            for (std::string_view const about : {"recorded after ", "goes on after "})
                if (auto const at = text.find(about); at != text.npos) log = text.substr(at + about.size());
        });
    };
    // Describes both sides in one string that can be compared. "PP 8: 0 1, 0 0," means 8 play
    // points and two bonuses. The first has no more turns with extra points and one use of its
    // skill left, the second has neither.
    auto const bonuses = [] {
        std::string all;
        auto const& battle = battle::ShownBattle::GetIns()->GetBattle();
        for (auto* const side : {&*battle.BattlePlayer, &*battle.BattleEnemy}) {
            all += "PP " + std::to_string(side->PpTotal) + ":";
            for (auto const& bonus : side->BonusConditionList)
                all += " " + std::to_string(bonus.RemainingIncreaseAddPptotalTurn) + " " +
                       std::to_string(bonus.RemainingSkillCount) + ",";
        }
        return all;
    };
    {
        Played game(device.path);
        ASSERT_EQ(game.Play(FirstWayHome), "");
        follow();
        auto into = IntoBattle();
        // Cuts the script off before it waits for the battle, so that the test can still change
        // the setup. The phrase must occur in the script: otherwise resize() gets npos and throws.
        into.resize(into.find("wait Battle"));
        ASSERT_EQ(game.Play(into), "");
        auto& coming = GameMgr::GetIns()->GetDataMgr().Coming;
        // The setup is there only after an opponent has been found. It has to be changed between
        // this moment and the start of the battle.
        ASSERT_TRUE(game.Until([&] { return coming.has_value(); }, 20));
        coming->Player.RotationId = coming->Enemy.RotationId = "3";
        // With a fixed seed and a fixed first player the battle takes the same course each time.
        // The exact numbers expected below depend on that.
        coming->IsPlayerFirst = true, coming->Seed = 3;
        ASSERT_EQ(game.Play("wait Battle\nsee Confirm\nbattle 5 6\n"), "");
        // Kept for the comparison after the restart.
        now = bonuses();
        EXPECT_EQ(now, "PP 8: 0 1, 0 0,PP 7: 0 1, 0 0,") << "both have had the bonus, the player in one more turn";
        ASSERT_EQ(game.Play("pause 2\ntap P0\nsee grow by 1 more\n"), "");
        for (auto* const label : engine::FindComponents<engine::Label>()) {
            // The texts of the two bonuses. Labels with other texts pass the check below whatever
            // their color is, while these two must be gray.
            bool const isBonus = label->text.find("grow by 1 more") != std::string::npos ||
                                 label->text.find("first 3 times") != std::string::npos;
            EXPECT_TRUE(!isBonus || label->color.r == 0.5f) << "the bonus has ended: " << label->text;
        }
    }
    // Takes the last recorded point and empties the variable, so that the wait below can't end
    // with a message of the first program.
    std::string const before = std::exchange(log, "");
    // The first game was destroyed with its block in the middle of the battle. This one starts in
    // the same folder and finds the unfinished battle there.
    Played game(device.path);
    follow();
    ASSERT_EQ(game.Play("wait Title\ntap BtnTouchStart\nsee unfinished battle\npause 0.5\ntap button1\nwait Battle\n"),
              "");
    EXPECT_TRUE(game.Until([&] { return !log.empty(); }, 20));
    EXPECT_EQ(log, before);
    // The counters must be restored as well. If they began anew, bonuses that have ended would be
    // granted a second time.
    EXPECT_EQ(bonuses(), now);
    EXPECT_EQ(game.Play("battle 5\nwait MyPage\n"), "");
}

// This rotation gives leaders more defense. They show it from the start, also when an interrupted battle continues.
TEST(MyRotation, ItsLeadersShowTheirDefenseBeforeTheFirstCardsAreChosen) {
    FullDevice const device;
    // Reads the text of the labels, so it checks what the player sees and not just the value in
    // the rules. The player comes first, then the opponent.
    auto const shown = [] {
        std::vector<std::string> lives;
        auto& battle = *battle::ShownBattle::GetIns();
        for (bool const isPlayer : {true, false}) {
            auto& leader = battle.GetBattle().GetBattlePlayer(isPlayer).Class();
            lives.push_back(battle.CardView(leader).CardTemplate().LifeLabelTemp->text);
        }
        return lives;
    };
    std::vector<std::string> const more{"25", "25"};
    {
        Played game(device.path);
        auto into = FirstBattle;
        // As in the test above, the script stops before the battle so that the rotation can be set
        // for both sides.
        into.resize(into.find("wait Battle"));
        ASSERT_EQ(game.Play(into), "");
        auto& coming = GameMgr::GetIns()->GetDataMgr().Coming;
        ASSERT_TRUE(game.Until([&] { return coming.has_value(); }, 20));
        // The rotation whose leaders have 25 defense.
        coming->Player.RotationId = coming->Enemy.RotationId = "1";
        // Ends while the cards are still being chosen. The program then stops there, so the second
        // one has to restore a battle in which nothing has been played yet.
        ASSERT_EQ(game.Play("wait Battle\nsee Choosing cards\n"), "");
        EXPECT_EQ(shown(), more);
    }
    Played game(device.path);
    ASSERT_EQ(game.Play("wait Title\ntap BtnTouchStart\nsee unfinished battle\npause 0.5\ntap button1\nwait Battle\n"
                        "see Choosing cards\n"),
              "");
    EXPECT_EQ(shown(), more);
}

TEST(MyRotation, IsGoneAfterItsTime) {
    FullDevice const device;
    {
        Played game(device.path);
        ASSERT_EQ(game.Play(FirstWayHome), "");
        // The rotations ended an hour ago. This is set after the first sign-in, so the restarted
        // program comes from a time when they were still valid.
        game.Admin("rotations", R"({"hours": -1})");
    }
    Played game(device.path);
    EXPECT_EQ(game.Play("wait Title\ntap BtnTouchStart\nwait MyPage\npause 1\n" + std::string(DeckMenu) +
                        "see Rotation\npause 0.5\n"),
              "");
    EXPECT_FALSE(MyRotationAllInfo::Current().IsMyRotationEnable());
    // Labels may still exist in parts of the menu that are switched off, so only the visible ones
    // count.
    for (auto* const label : engine::FindComponents<engine::Label>())
        EXPECT_FALSE(label->gameObject().ActiveInHierarchy() && label->text == "My Rotation");
    // Gives the rotations four more weeks, because the other tests of My Rotation need them.
    game.Admin("rotations", R"({"days": 28})");
}

// A temporary format may end while the player looks at one of its decks. Chats still show such decks long after.
TEST(DecksOfOthers, AreCopiedOnlyWhileTheirFormatIsPlayed) {
    FullDevice const device;
    Played game(device.path);
    game.Admin("crossover", R"({"days": 3})");
    ASSERT_EQ(game.Play(FirstWayHome + std::string(DeckMenu) +
                        "tap deckIntroduction\nsee Fill the board\npause 1\ntap btnAnother\nsee Moss and Banners\n"
                        "pause 1\ntap itemOriginal\nsee Share\npause 1\n"),
              "");
    // The format ends while the deck is open. The window knows nothing of it yet, so the dialog
    // for copying still appears, and the attempt itself must be refused. Afterwards the player is
    // back at the deck.
    game.Admin("crossover", "{}");
    EXPECT_EQ(game.Play("tap copyButton\nsee Copy cards of the sub class\n"), "");
    EXPECT_FALSE(engine::FindObject("sleeveAndLeaderSkinToggle")) << "sleeves and leaders of others can't be copied";
    EXPECT_EQ(game.Play("pause 0.7\ntap button1\nsee This event is over\npause 0.7\ntap button1\npause 1\nsee Share\n"),
              "");
}

// An introduced deck and a photo of its QR code open the same cards.
TEST(DecksOfOthers, OpenInTheEditor) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome), "");
    // Saved preferences decide how an introduced deck is copied. It is set explicitly, since the
    // test needs a copy in the ordinary rotation.
    Prefs::SetBool(Prefs::DECK_INTRO_IS_MYROTATION_COPY, false);
    ASSERT_EQ(game.Play(std::string(DeckMenu) +
                        "tap deckIntroduction\nsee Fill the board\npause 1\ntap itemOriginal\nsee Share\npause 1\n"),
              "");
    // The introduced deck appears among the player's own decks only after it was copied.
    auto const decks = DeckIntroductionTask({});
    ASSERT_TRUE(game.Run(NetworkManager::Connect(decks)));
    auto const& shown = decks->answer.decks.at(0).Deck;
    ASSERT_EQ(game.Play("tap copyButton\nsee Copy Deck\npause 0.7\ntap button1\nsee opens with your copy\npause 0.7\n"
                        "tap button1\nwait DeckCardEdit\npause 1\n"),
              "");
    // Remembered for the end, where the photo has to open the same cards.
    auto const copied = InEditor();
    EXPECT_EQ(copied.size(), 40u);

    auto const& rules = FormatBehaviorManager::GetDefaultBehaviour(Format::Rotation);
    // Makes the text of a QR code without checking the deck first, so that impossible decks can be
    // encoded, too.
    auto const link = [&](const std::vector<int>& cards, int classId) {
        return QRCodeUtility::GenerateQRCodeText(cards, {classId}, rules, Format::Rotation, "");
    };
    auto const& cards = *shown.GetCardIdList();
    // The first script leaves the editor without saving. The second opens the ninth place of the
    // list, as places are counted from 0.
    std::string const toList = "key back\nsee Save your changes\npause 0.7\ntap button2\nwait DeckList\npause 1\n",
                      toMenu = "tap 8\nsee Copy a Deck\npause 0.7\n";
    ASSERT_EQ(game.Play(toList), "");
    auto const before = DecksOf(Format::Rotation).size();
    auto many = cards;
    // Eleven cards are added a second time: 40 + 11 = 51, too many for a deck.
    many.insert(many.end(), cards.begin(), cards.begin() + 11);
    auto unknown = link(cards, shown.GetDeckClassID());
    // Adds a card code that doesn't exist right before the parameters of the link. If "?lang" were
    // not in it, insert() would throw.
    unknown.insert(unknown.find("?lang"), ".zzzzzz");
    // A text without a deck, a class that doesn't exist, too many cards, and an unknown card. The
    // photo of each is legible, so it is the content that has to be refused.
    struct {
        std::string text, said;
    } const refused[] = {{"only a greeting", "holds no deck"},
                         {link(cards, 9), "holds no deck"},
                         {link(many, shown.GetDeckClassID()), "holds no deck"},
                         {unknown, "holds no deck"}};
    for (auto const& [text, said] : refused)
        for (auto const* const button : {"btnCamera", "btnLibrary"}) {
            // The script's photo command tells the device which picture the camera or the library
            // delivers.
            auto const photo = "photo " + Photograph(device.path, text) + "\n";
            EXPECT_EQ(
                game.Play(toMenu + photo + "tap " + button + "\nsee " + said + "\npause 0.7\nkey back\npause 1\n"), "")
                << text;
        }
    // Overwrites the last photo. The device still has its path, so this script needs no photo
    // command. A file that is no picture gets another message than a code without a deck.
    std::ofstream(device.path / "photo.jpg") << "no picture at all";
    EXPECT_EQ(game.Play(toMenu + "tap btnLibrary\nsee no QR code in this picture\npause 0.7\nkey back\npause 1\n"), "");
    // None of the refused pictures may have left a deck in the list.
    EXPECT_EQ(DecksOf(Format::Rotation).size(), before);

    ASSERT_EQ(game.Play(toMenu + "photo " + Photograph(device.path, link(cards, shown.GetDeckClassID())) +
                        "\ntap btnCamera\nsee Deck Made\npause 0.7\ntap button1\nwait DeckCardEdit\npause 1\n"),
              "");
    EXPECT_EQ(InEditor(), copied);
    // The device is shared by the whole test program, so the photo must not remain for later
    // tests.
    engine::Device::Get().photo.clear();
}
// On a device, another program's window chooses the picture, while the game continues in the background.
namespace {
// Doesn't answer a request for a picture but keeps the callback. The test can thus do other things
// first and call it when it likes.
struct PatientDevice : engine::LinuxDevice {
    // Belongs to the latest request: a new one replaces it, and the earlier one then remains
    // without an answer.
    std::function<void(std::string)> choose;
    bool CanPickPicture() const override { return true; }
    void ChoosePicture(const std::string&, std::function<void(std::string)> chosen) override {
        choose = std::move(chosen);
    }
    // Makes this the device of the program, which then owns it. The reference is taken before the
    // move, since the pointer is empty afterwards. It is valid until another device is set.
    static PatientDevice& Use() {
        auto made = std::make_unique<PatientDevice>();
        auto& device = *made;
        engine::Device::Set(std::move(made));
        return device;
    }
};
// The first two scripts begin with a line break, because callers put the tap on a place before
// them, as in "tap 8" + ChoosePicture. ListToEvent contains ListToHome, which therefore has to be
// defined first.
const std::string ChoosePicture = "\nsee Copy a Deck\npause 0.7\ntap btnLibrary\npause 0.5\n",
                  MakeADeck =
                      "\nsee Copy a Deck\npause 0.7\ntap btnCreateNew\nwait ClassSelectionPage\n"
                      "pause 1\ntap decideButton\nwait DeckCardEdit\npause 1\ntap autoCreateButton\n"
                      "see rest of the deck automatically\npause 0.5\ntap button1\nsee is ready\npause 0.5\n"
                      "tap button1\npause 1\ntap saveButton\nsee Up to 24\npause 0.5\ntap button1\n"
                      "see has been saved\npause 0.7\ntap button1\nwait DeckList\npause 1\n",
                  RemoveTheDeck =
                      "tap 8\nsee View Cards\npause 0.7\ntap button2\nsee Delete this deck\npause 0.7\n"
                      "tap button1\nsee Removed from your decks\npause 0.7\ntap button1\n",
                  ListToHome = "tap BackButton\nwait MyPage\npause 1\n",
                  ListToEvent = ListToHome +
                                "tap footer3\npause 1\ntap gatherings\npause 1.2\ntap officialEvents\n"
                                "see Masters of Midnight\npause 0.7\ntap 1119 326\nwait DeckList\npause 1\n";
// Saves a deck in the ninth place on another device. Only the device that signed in last can play, so this one must
// sign in again.
void MakeADeckElsewhere(Played& game) {
    // The server carries out the request for this player as if it came from another device. Number
    // 9 is the place that scripts call 8, the one for which the picture is being chosen.
    game.Admin("act", "{\"viewer_id\": " + std::to_string(Certification::ViewerId()) +
                          R"(, "path": "deck/update", "parameters": {"deck_format": 1, "deck_no": 9,
        "class_id": 2, "leader_skin_id": 0, "sleeve_id": 3000011, "deck_name": "Elsewhere",
        "card_id_array": [100014010]}})");
    // Returns to the title. After signing in again the script opens the list of decks, so the case
    // continues on the same screen as the others.
    SoftwareReset::exec();
    ASSERT_EQ(game.Play("wait Title\npause 1\ntap BtnTouchStart\nwait MyPage\npause 1\n" + ToDeckList), "");
}
}  // namespace
TEST(DecksOfOthers, APictureOpensADeckOnlyWhereItWasWanted) {
    FullDevice const folder;
    // Set before the game starts, so that the game asks this device from the beginning.
    auto& device = PatientDevice::Use();
    {
        Played game(folder.path);
        ASSERT_EQ(game.Play(FirstWayHome + ToDeckList), "");
        auto const& first = *DecksOf(Format::Rotation).at(0);
        // One photo of a valid deck serves for all cases. Whether it opens thus depends on what
        // the player does meanwhile.
        auto const photo = Photograph(
            folder.path, QRCodeUtility::GenerateQRCodeText(*first.GetCardIdList(), {first.GetDeckClassID()},
                                                           FormatBehaviorManager::GetDefaultBehaviour(Format::Rotation),
                                                           Format::Rotation, ""));
        // Meanwhile is played between the request and the answer. Back must lead to the list of
        // decks with the ninth place empty again, since the next case starts there. The last case
        // needs none.
        struct {
            const char* what;
            std::string meanwhile, back;
            bool isOpened, isElsewhere = false;
        } const cases[] = {
            {"the player waits", "", "key back\nsee Save your changes\npause 0.7\ntap button2\nwait DeckList\n", true},
            {"the player goes home", "key back\nwait MyPage\npause 1\n", "tap decks\nwait DeckList\n", false},
            {"the player makes a deck in that place on another device", "", RemoveTheDeck, false, true},
            {"the player makes a deck for an event", ListToEvent + "tap 2" + ChoosePicture + "tap 2" + MakeADeck,
             ListToHome + ToDeckList, false},
            {"the player makes a deck in that place", "tap 8" + MakeADeck, "", false}};
        // In the case with the event, a second picture is requested there. The answer goes to that
        // request, whose place has been filled meanwhile, too.
        for (auto const& [what, meanwhile, back, isOpened, isElsewhere] : cases) {
            SCOPED_TRACE(what);
            // Asks for a picture for the ninth place. The device keeps the request open.
            ASSERT_EQ(game.Play("tap 8" + ChoosePicture), "");
            if (isElsewhere) MakeADeckElsewhere(game);
            ASSERT_EQ(game.Play(meanwhile), "");
            // The answer comes only now, when the player may be on another screen or the place may
            // be taken.
            device.choose(photo);
            // If nothing may open, two seconds pass first, so that a late dialog would be noticed
            // by the check below.
            EXPECT_EQ(game.Play(isOpened ? "see Deck Made\npause 0.7\ntap button1\nwait DeckCardEdit\npause 1\n"
                                         : "pause 2\n"),
                      "");
            EXPECT_FALSE(UIManager::GetInstance()->isOpenDialog());
            ASSERT_EQ(game.Play(back + "pause 1\n"), "");
        }
    }
    // Comes after the block, so that the game that uses the device is gone first. The reference
    // must not be used from here on.
    engine::Device::Set(nullptr);
}
// Repeatedly opens the introduced decks, one of them, and the list of rotations with their bonuses.
TEST(DecksOfOthers, LeaveNothingBehind) {
    FullDevice const device;
    Played game(device.path);
    ASSERT_EQ(game.Play(FirstWayHome + std::string(DeckMenu)), "");
    // Opens windows on top of each other and closes them one by one with the back key. It ends
    // where the next visit can begin, and returns the number of objects and files that exist then.
    auto const visit = [&] {
        EXPECT_EQ(game.Play("tap deckIntroduction\nsee Fill the board\npause 1\ntap itemOriginal\nsee Share\npause 1\n"
                            "tap copyButton\nsee Copy Deck\npause 0.7\nkey back\npause 0.7\nkey back\npause 1\n"
                            "key back\npause 1\ntap decksMyRotation\nwait DeckList\npause 1\ntap 0\nsee Copy a Deck\n"
                            "pause 0.5\ntap btnCreateNew\nwait ClassSelectionPage\npause 1\ntap class2\npause 0.3\n"
                            "tap decideButton\nsee Choose Your Packs\npause 0.7\ntap button2\nsee 5 more defense\n"
                            "pause 0.7\nkey back\npause 0.7\nkey back\npause 0.7\nkey back\nwait DeckList\npause 1\n"
                            "key back\nwait MyPage\npause 1\n"),
                  "");
        return ObjectsAndFiles();
    };
    // The first visit isn't counted, because it may load things that are kept. The second gives
    // the measure, and three more must match it exactly.
    visit();
    auto const first = visit();
    for (int i = 0; i < 3; ++i) EXPECT_EQ(visit(), first);
}
}  // namespace quivel
