// Keywords with explanations, related cards, and links to decks.
#include <gtest/gtest.h>

#include <cmath>

#include "engine/assets/photo.h"
#include "engine/core/files.h"
#include "framework/custom_preference.h"
#include "game/cardlists/qr_code.h"
#include "game/cardlists/related_cards.h"
#include "game/keywords/keyword_texts.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/master_texts.h"

using namespace quivel;
using Id = CardMaster::CardMasterId;

namespace {
// The texts and the card master are reached through static accessors, so the fixture sets them
// before each test and removes them afterwards.
struct Cards : testing::Test {
    Cards() {
        CustomPreference::SetTextLanguage("Eng");
        auto const texts = std::make_shared<MasterTexts>();
        // Answers by the end of the path, or by a part of it for the replacements. Other paths get
        // an empty JSON object, which loads as a file without texts.
        texts->LoadTexts([](std::string_view path) -> std::optional<std::string> {
            if (path.find("battlekeywordreplace") != path.npos)
                return R"({"battlekeywordreplace": {"Jpn": {"1": "with Ward,Ward"}}})";
            if (path.ends_with("battlekeyword"))
                return R"({"battlekeyword": {"Jpn": {"Battle_keyword_Title_01": "Ward", "Battle_keyword_Title_02": "Owl",
                           "Battle_keyword_01": "Goes first.", "Battle_keyword_02": "[card]910000003[/card][card]x[/card][card]910000003[/card]"}}})";
            return "{}";
        });
        MasterTexts::SetCurrent(texts);
        CardMaster::CreateAllCardMasterByCSV(
            {{Id::Default, engine::ReadFile(SOURCE_DIR "/build/content/api/card_master.csv").value_or("")}},
            CardRules());
        master = CardMaster::GetInstance(Id::Default);
    }
    ~Cards() override {
        // Gives up the fixture's own share first, so that deleting the instances doesn't leave one
        // alive through this pointer.
        master = nullptr;
        CardMaster::DeleteAllInstance();
        MasterTexts::SetCurrent(nullptr);
    }
    // The card is its own base, normal and foil version, so no lookup leads from it to another id.
    // The texts are passed as views, and the tests give literals, which live as long as the
    // program.
    void Add(int id, std::string_view option, std::string_view skill = {}) {
        master->RegisterCardParameter(id, {.CardId = id,
                                           .CharType = CharaType::NORMAL,
                                           .Skill = skill,
                                           .SkillOption = option,
                                           .BaseCardId = id,
                                           .NormalCardId = id,
                                           .FoilCardId = id});
    }
    std::shared_ptr<CardMaster> master;
};
}  // namespace

// Simulates a photo of a code: turned by `degrees` and blurred.
static engine::Image Photographed(const engine::Texture& code, double degrees) {
    constexpr int size = 900, blur = 2;
    // Starts as opaque white. Later writes touch three of the four bytes of a pixel, so alpha
    // stays at 255.
    engine::Image image{size, size, std::vector<std::uint8_t>(size * size * 4, 255)};
    double const angle = degrees * 3.14159265 / 180, c = std::cos(angle), s = std::sin(angle);
    auto const lightAt = [&](int x, int y) {
        // Works backwards, from a pixel of the photo to the point of the code it shows, turning
        // around both centres. Going forwards would leave holes between turned pixels.
        double const u = (x - size / 2) * c + (y - size / 2) * s + code.width / 2.0,
                     v = (y - size / 2) * c - (x - size / 2) * s + code.height / 2.0;
        // Anything outside the code is white paper. Negative values have to be caught here,
        // because converting them to size_t below would be undefined.
        bool const isPaper = u < 0 || v < 0 || u >= code.width || v >= code.height;
        return isPaper ? 255 : int(code.pixels[(std::size_t(v) * std::size_t(code.width) + std::size_t(u)) * 4]);
    };
    // A border of two pixels is left out and stays white.
    for (int y = blur; y < size - blur; ++y)
        for (int x = blur; x < size - blur; ++x) {
            int sum = 0;
            for (int dy = -blur; dy <= blur; ++dy)
                for (int dx = -blur; dx <= blur; ++dx) sum += lightAt(x + dx, y + dy);
            // The mean of 25 samples makes the blur. The light grows from left to right: black is
            // 60 everywhere, but white runs from 170 at the left edge to 249 at the right, so one
            // fixed threshold would be a poor fit.
            int const mean = sum / ((2 * blur + 1) * (2 * blur + 1)), lit = 60 + mean * (110 + 80 * x / size) / 255;
            std::fill_n(image.pixels.begin() + (std::ptrdiff_t(y) * size + x) * 4, 3, std::uint8_t(lit));
        }
    return image;
}

TEST_F(Cards, FindsExplainedWordsInTexts) {
    using namespace keywords;
    // The words come back sorted and without repeats: Owl is first although Ward is first in the
    // text.
    EXPECT_EQ(GetKeywords("[b]Ward[/b] and [u][ffcd45]Owl[-][/u], [b]Ward[/b]"),
              (std::vector<std::string>{"Owl", "Ward"}));
    struct {
        std::string_view text;
        // A phrase is returned as it stands in the text, so "with Ward" is not shortened to
        // "Ward". Words without an explanation and tags that lack their partner give nothing.
        std::vector<std::string> words;
    } const cases[] = {{"A follower [b]with Ward[/b].", {"with Ward"}},
                       {"[b]Nobody[/b] [b]Ward[/b]", {"Ward"}},
                       {"[u][ffcd45]Ward[-][/u]", {}},  // other languages use underlines
                       {"Ward[/b]", {}},
                       {"[b]Ward", {}},
                       {"[b][00d2e4]Ward[-][/b]", {"Ward"}}};
    for (auto& c : cases) EXPECT_EQ(GetKeyWordList(c.text), c.words) << c.text;
    // The range includes the tags: 3 + 4 + 4 = 11 characters.
    EXPECT_EQ(GetKeyWordIndexList("[b]Ward[/b]"), (std::vector<Range>{{0, 11}}));
    EXPECT_EQ(WithColour("a [b]Ward[/b]", true), "a [b][00d2e4]Ward[-][/b]");
    EXPECT_EQ(WithColour(WithColour("a [b]Ward[/b]", true), false), "a [b]Ward[/b]");
    // An id that is no number is skipped, and a repeated one is listed once.
    EXPECT_EQ(GetCardIdsInDesc("[card]910000003[/card][card]x[/card][card]910000003[/card]"), (std::vector{910000003}));
    EXPECT_FALSE(GetKeywordData("Nobody", Id::Default));
    EXPECT_EQ(GetKeywordData("Ward", Id::Default)->text, "Goes first.");
    // The keyword itself is found, but its explanation consists of cards, and none of them can be
    // shown.
    EXPECT_EQ(GetKeywordData("Owl", Id::Default)->text, "") << "an unknown card";
}

TEST_F(Cards, FollowTheirRelations) {
    // The number in effect_path is not a relation, so 990000009 is left out of the result although
    // such a card exists.
    Add(990000001, "summon(effect_path=990000009)(card=990000002)", "990000003");
    Add(990000002, "card=990000004");
    Add(990000003, "card=990000001");  // refers back to the first card
    Add(990000004, "");
    Add(990000009, "");
    // The card named by the skill comes first, then the one from the option, then what that one
    // refers to. The card asked about is not listed, even though 990000003 points back to it.
    EXPECT_EQ(FindRelatedCards(990000001, Id::Default), (std::vector{990000003, 990000002, 990000004}));
    EXPECT_TRUE(FindRelatedCards(990000004, Id::Default).empty());
    EXPECT_TRUE(FindRelatedCards(12345, Id::Default).empty());
    Add(800000001, "card=800000002");  // such cards are only followed, not listed, and may refer to each other
    Add(800000002, "card=800000001 card=990000004");
    Add(990000005, "card=800000001");
    // The search goes through 800000001 and 800000002 to 990000004, and must remember where it has
    // been, or the two would send it in circles.
    EXPECT_EQ(FindRelatedCards(990000005, Id::Default), (std::vector{990000004}));
}

TEST_F(Cards, TravelAsLinksAndCodes) {
    CustomPreference::SetDeckBuilderServerURL("portal.example/api/");
    auto const all = master->GetAllParameters();
    std::vector<int> deck;
    // Two copies each of the first twenty cards make a deck of 40.
    for (int i = 0; i < 40; ++i) deck.push_back(all[std::size_t(i / 2)]->NormalCardId);
    auto const& rules = FormatBehaviorManager::GetDefaultBehaviour(Format::Rotation);
    auto const link = QRCodeUtility::GenerateQRCodeText(deck, {3}, rules, Format::Rotation, "");
    // The link uses the host of the server address without its "api/" path. The second number is
    // the class, 3.
    EXPECT_TRUE(link.starts_with("https://portal.example/deck/1.3.")) << link;
    for (int const size : {QRCodeUtility::SIZE_SMALL, QRCodeUtility::SIZE_BIG}) {
        auto const code = QRCodeUtility::CreateQrCodeTexture(size, link);
        EXPECT_EQ(QRCodeUtility::DecodeContentText(code->pixels, code->width, code->height, true), link);
    }
    auto const read = QRCodeUtility::SetDeckFromQRCodeText(link, Id::Default);
    ASSERT_TRUE(read);
    EXPECT_EQ(read->CardIds, deck);
    EXPECT_EQ(read->classes, (ClassSet{3}));
    // The deck was written as Rotation but is read as Unlimited, so callers can't rely on the link
    // to keep the format.
    EXPECT_EQ(read->Format, Format::Unlimited);

    // A photo of the code: turned, blurred and unevenly lit.
    auto const code = QRCodeUtility::CreateQrCodeTexture(QRCodeUtility::SIZE_BIG, link);
    // Passing through JPEG adds compression noise to the turning, the blur and the light.
    auto const photo = engine::ReadPhoto(engine::WriteJpeg(Photographed(*code, 20), 70));
    EXPECT_EQ(QRCodeUtility::DecodeContentText(photo.pixels, photo.width, photo.height, false), link);
    // the server's address has changed since then
    CustomPreference::SetDeckBuilderServerURL("portal.example:8443/api/");
    // Only the port differs from the address that made the link, and the port is not compared.
    // Another host is refused below.
    EXPECT_TRUE(QRCodeUtility::SetDeckFromQRCodeText(link, Id::Default));

    std::string const card = '.' + std::string(all[0]->CardHashId);
    auto const accepts = [&](const std::string& text) {
        return QRCodeUtility::SetDeckFromQRCodeText(text, Id::Default).has_value();
    };
    // The deck_co path takes one more number than deck, here two classes' worth of numbers after
    // the format, and other languages are accepted too.
    EXPECT_TRUE(accepts("https://portal.example/deck_co/6.2.5" + card + "?lang=zh-tw"));
    // Wrong in turn: no language, an empty one, another host, a class that doesn't exist, a format
    // that is no number, an unknown card, missing parts, and another path.
    for (auto const& bad : std::initializer_list<std::string>{
             "https://portal.example/deck/1.3" + card,
             "https://portal.example/deck/1.3" + card + "?lang=", "https://other.example/deck/1.3" + card + "?lang=en",
             "https://portal.example/deck/1.9" + card + "?lang=en",
             "https://portal.example/deck/x.3" + card + "?lang=en", "https://portal.example/deck/1.3.zzzzzz?lang=en",
             "https://portal.example/deck/1?lang=en", "https://portal.example/decks/1.3" + card + "?lang=en"})
        EXPECT_FALSE(accepts(bad)) << bad;
    std::string many;
    // The card is a known one, so it is the number of 51 that gets the link refused.
    for (int i = 0; i < 51; ++i) many += card;
    EXPECT_FALSE(accepts("https://portal.example/deck/1.3" + many + "?lang=en"));
}

TEST_F(Cards, OfASealedDeckAreThoseOfItsRun) {
    auto const all = master->GetAllCardIds();
    // A reference into the shared rules, so the assignment changes what the sealed format sees
    // from here on. The first card is in the pool twice.
    auto& run = CardRules::Current().sealed = {{}, 3, {all[0], all[0], all[1], all[2]}};
    auto const& rules = FormatBehaviorManager::GetDefaultBehaviour(Format::Sealed);
    // Lists each card once; how many there are is told by the dictionary and by
    // GetPossessionCardNum, which gives 0 for a card outside the pool.
    EXPECT_EQ(rules.SortedDeckUsableCardList(), (std::vector{all[0], all[1], all[2]}));
    EXPECT_EQ(rules.ClonePossessionCardDictionary(true),
              (IFormatBehavior::CardPool{{all[0], 2}, {all[1], 1}, {all[2], 1}}));
    EXPECT_EQ((std::vector{rules.GetPossessionCardNum(all[0], true), rules.GetPossessionCardNum(all[3], true)}),
              (std::vector{2, 0}));
    // With the 3 set above and a pool of four cards, counts of 3 and 4 allow sharing, while 2 and
    // 5 do not.
    for (int const count : {2, 3, 4, 5})
        EXPECT_EQ(rules.IsEnableDeckShareButton(count, 40), count == 3 || count == 4) << count;
    // The rules outlive this test, so the run is emptied for those that follow.
    run = {};
}
