// A copied deck uses the versions of cards that the player owns, and missing cards can be created. Uses the sample's
// cards.
#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

#include "game/decks/deck_util.h"
#include "game/player/player_holdings.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/cards/rarity.h"
#include "screens/deck_editor/copies/copy_deck_formation.h"
#include "screens/deck_editor/deck_checks.h"

namespace quivel {
namespace {
struct DeckCopies : testing::Test {
    static constexpr int Card = 101021020, Premium = 101021021, Other = 101211010;
    using Ids = std::vector<int>;
    DeckCopies() {
        std::ostringstream text;
        text << std::ifstream(SOURCE_DIR "/build/content/api/card_master.csv").rdbuf();
        CardMaster::CreateAllCardMasterByCSV({{CardMaster::CardMasterId::Default, text.str()}}, CardRules());
        rules.behavior = FormatBehaviorManager::Create(Format::Unlimited);
        rules.Format = Format::Unlimited;
        rules.classes = {2};
    }
    ~DeckCopies() override {
        PlayerHoldings::Current().SetUserOwnCardData({});
        CardMaster::DeleteAllInstance();
    }
    Ids Copy(Ids source, bool isFoilFirst, bool canUseNonPossessionCard) {
        return CopyDeckFormation(source, rules, canUseNonPossessionCard).Edit({.isFoil = isFoilFirst});
    }
    DeckRules rules;
};
}  // namespace

TEST_F(DeckCopies, TakeTheVersionsThatThePlayerHas) {
    PlayerHoldings::Current().SetUserOwnCardData({{Card, 2}, {Premium, 1}});
    EXPECT_EQ(Copy({Card, Card, Card}, false, false), (Ids{Card, Card, Premium}));
    EXPECT_EQ(Copy({Card, Card, Card}, true, false), (Ids{Premium, Card, Card}));
    EXPECT_EQ(Copy({Card, Card, Card, Card, Other}, false, false), (Ids{Card, Card, Premium}))
        << "missing cards are left out";
    EXPECT_EQ(Copy({Other, Premium, Premium}, false, true), (Ids{Other, Premium, Card}))
        << "missing cards can be created";
}
TEST_F(DeckCopies, ListWhatIsMissing) {
    PlayerHoldings::Current().SetUserOwnCardData({{Other, 1}, {Premium, 3}});
    EXPECT_EQ(GetShortageCardList(Ids{Other, Other, Other, Card}, rules), (Ids{Other, Other})) << "each version counts";
    EXPECT_EQ(GetShortageCardList(Ids{Other, Other, Other, Other, Other}, rules), (Ids{Other, Other}))
        << "no more copies than a deck may have";
    EXPECT_EQ(MissingCopiesToKeep(Ids{Card, Premium}, Ids{Card, Card, Other}, rules), (Ids{Card, Other}))
        << "no more copies than the deck has room for";
    EXPECT_FALSE(IsNotAvailableCardInIds(Ids{Card, Card, Premium}, rules));
    EXPECT_TRUE(IsNotAvailableCardInIds(Ids{Card, Card, Premium, Premium}, rules));
    EXPECT_EQ(FindAllAvailableCardInFormat(Ids{Card, Premium, Other, Card, Premium}, rules),
              (Ids{Card, Premium, Other, Card}));
}
// The card was reprinted in a later set, which the rotation doesn't allow.
TEST_F(DeckCopies, TakeAndMakeOnlyVersionsThatTheirRotationAllows) {
    constexpr int Moth = 101011010, Reprint = 107011020;
    PlayerHoldings::Current().SetUserOwnCardData({{Moth, 1}, {Reprint, 1}});
    EXPECT_EQ(Copy({Moth, Moth, Moth}, false, true), (Ids{Moth, Reprint, Reprint}));
    EXPECT_EQ(GetShortageCardList(Ids{Moth, Moth, Moth}, rules), Ids{Reprint});
    rules.behavior = FormatBehaviorManager::Create(rules.Format = Format::MyRotation);
    rules.rotation = std::make_shared<MyRotationInfo>("1", "10000|10001");
    EXPECT_EQ(Copy({Moth, Moth, Moth}, false, true), (Ids{Moth, Moth, Moth}));
    EXPECT_EQ(GetShortageCardList(Ids{Moth, Moth, Moth}, rules), (Ids{Moth, Moth}));
    EXPECT_EQ(Copy({Reprint, Reprint, Reprint}, false, true), (Ids{Moth, Moth, Moth}))
        << "the created cards must be in the deck";
}
TEST_F(DeckCopies, HaveNamesOfTheirOwn) {
    using Names = std::vector<std::string>;
    EXPECT_EQ(DeckUtil::CreateUniqueDeckName("Elf", Names{"Elf", "Elf (2)"}), "Elf (3)");
    EXPECT_EQ(DeckUtil::CreateUniqueDeckName("Elf", Names{"Elf (2)"}), "Elf");
    auto const base = DeckUtil::CreateBaseDeckName(rules.classes, false, rules.Format, nullptr);
    for (auto const& [rest, isDefault] : std::map<std::string, bool>{{"", true},
                                                                     {" (2)", true},
                                                                     {" (02)", true},
                                                                     {" (1)", false},
                                                                     {"(2)", false},
                                                                     {" (2) ", false},
                                                                     {" (99999999999)", false},
                                                                     {" ()", false}})
        EXPECT_EQ(DeckUtil::IsDefaultDeckName(rules.classes, false, base + rest, rules.Format, nullptr), isDefault)
            << rest;
}
}  // namespace quivel
