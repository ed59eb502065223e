/*
 * Checks how CardMaster turns CSV rows into CardParameter objects, and how those answer for deck
 * limits, names and pictures. Rows come from CardRow, where a test replaces just the columns it is
 * about, and Build reads a single row through a whole CardMaster. CardRules::Current() and the
 * current MasterTexts are shared by the process, so a test that sets them clears them again at its
 * end.
 */
#include "masterdata/cards/card_master.h"

#include <gtest/gtest.h>

#include "card_rows.h"
#include "engine/core/log.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/master_texts.h"

using namespace quivel;

namespace {
// Collects the log lines instead of printing them. The sink points at this object, so the
// destructor must put the former one back. lines is declared first so that it exists before the
// sink does.
struct QuietLog {
    std::vector<std::string> lines;
    engine::LogSink former =
        engine::SetLogSink([this](engine::LogLevel, std::string_view line) { lines.emplace_back(line); });
    ~QuietLog() { engine::SetLogSink(former); }
};
CardParameter Build(CardRow row, const CardRules& rules = {}) {
    static std::vector<std::unique_ptr<CardMaster>> masters;  // kept, because they own the cards' texts
    masters.push_back(std::make_unique<CardMaster>(row.Line(), rules));
    // Returns a copy. If the row was refused, at(0) throws and the test fails here.
    return *masters.back()->GetAllParameters().at(0);
}
}  // namespace

TEST(CardParameters, FromARow) {
    using enum EffectTargetType;
    // "//" parts the value for the normal card from the one for the evolved card, and commas part
    // the entries of a list. Without "//" both cards get the same list, and an empty text gives a
    // list with a single NONE.
    struct {
        std::string text;
        std::vector<EffectTargetType> normal, evolved;
    } const targets[] = {
        {"single//area_all", {SINGLE}, {AREA_ALL}},
        {"single", {SINGLE}, {SINGLE}},
        {"", {EffectTargetType::NONE}, {EffectTargetType::NONE}},
        {"single, area_self", {SINGLE, AREA_SELF}, {SINGLE, AREA_SELF}},
    };
    for (auto& c : targets) {
        auto const card = Build(CardRow(100, {{CardRow::skill_effect_target_type, c.text}}));
        EXPECT_EQ(card.SkillEffectTargetType, c.normal) << c.text;
        EXPECT_EQ(card.EvoSkillEffectTargetType, c.evolved) << c.text;
    }
    auto const card = Build(CardRow(100, {{CardRow::tribe, "LORD,MACHINE"},
                                          {CardRow::skill_effect_path, "a,,b"},
                                          {CardRow::atk_move_type, "//LINEAR"},
                                          {CardRow::atk_time, "1//2.5"},
                                          {CardRow::skill_effect_condition, "YELLOW, x"},
                                          {CardRow::SkillDescriptionId, "S"},
                                          {CardRow::IsOverrideSkillDescription, "1"},
                                          {CardRow::tilling_normal_x, "x"},
                                          {CardRow::offset_normal_y, "0.5"}}));
    EXPECT_EQ(card.Tribe, (std::vector{TribeType::LORD, TribeType::MACHINE}));
    // The empty entry between the two commas is dropped.
    EXPECT_EQ(card.SkillEffectPath, (std::vector<std::string_view>{"a", "b"}));
    EXPECT_TRUE(card.SkillSe.empty());
    // Nothing stands before the "//", so only the evolved card has a move type.
    EXPECT_EQ(card.AtkEffectParameter.GetMoveType(false), EffectMoveType::NONE);
    EXPECT_EQ(card.AtkEffectParameter.GetMoveType(true), EffectMoveType::LINEAR);
    EXPECT_FLOAT_EQ(card.AtkEffectParameter.GetTime(true), 2.5f);
    // An unknown name becomes NONE instead of being dropped, so the entries after it would keep
    // their places.
    EXPECT_EQ(card.SkillHandCardFrameEffectType,
              (std::vector{HandCardFrameEffectType::YELLOW, HandCardFrameEffectType::NONE}));
    // The override puts OVR_ before the id, even before the empty id of the evolved card.
    EXPECT_EQ(card.SkillDescriptionId, "OVR_S");
    EXPECT_EQ(card.EvoSkillDescriptionId, "OVR_");
    // One unreadable number gives up the whole pair: the tiling goes back to 1 and 1. The offset
    // keeps its default too, although its y was given.
    EXPECT_EQ(card.NormalTilling, (CardParameter::Pair{1, 1}));
    EXPECT_EQ(card.NormalOffset, CardParameter::Pair{});
    EXPECT_EQ(Build(CardRow(100)).Tribe, std::vector{TribeType::NONE});
    EXPECT_EQ(card.Clone(5).CardId, 5);
}

TEST(CardParameters, IdsAndShortNotation) {
    auto const card = [](int id) { return CardParameter{.CardId = id}; };
    // 91 begins with the same digits as the other two but is too short to count.
    EXPECT_TRUE(card(9100).IsEvolveChoiceCard() && card(910000005).IsEvolveChoiceCard());
    EXPECT_FALSE(card(91).IsEvolveChoiceCard() || card(9100).IsChoiceEvolutionCard());
    // 800000000 itself is outside the range of mutation cards, which takes in 800000001 but not
    // 810000000.
    EXPECT_FALSE(CardMaster::IsMutationCardCheck(800000000) || CardMaster::IsMutationCardCheck(810000000));
    EXPECT_TRUE(CardMaster::IsMutationCardCheck(800000001));
    // In the short notation "_1" marks the evolved card and "|3" gives a chant count. Without the
    // latter the count is -1.
    EXPECT_TRUE(CardPrm("100012010_1").IsEvolve);
    EXPECT_EQ(CardPrm("100012010|3").ChantCount, 3);
    EXPECT_EQ(CardPrm("100012010").ChantCount, -1);
    EXPECT_THROW(CardPrm("x"), std::exception);
}

TEST(CardParameters, HowManyADeckMayHold) {
    CardRules rules;
    // Card 100 is listed twice, and the first limit of 1 holds. A limit of 0 bans card 300 from
    // the format.
    rules.UnlimitedRestrictedCardList = {{100, 1}, {100, 2}, {300, 0}};
    // The number too large for a count, the key that is no id and the class without a table must
    // not keep the good entry for 100 from being read.
    rules.crossover.RestrictedCard.Parse(R"({"main_class": {"100": 2, "200": 1e300, "x": 1}, "other": 5})");
    auto const card = Build(CardRow(100), rules), other = Build(CardRow(200), rules),
               banned = Build(CardRow(300), rules);
    EXPECT_EQ(card.GetSameKindNumMaxInFormat(Format::Unlimited, 3), 1);
    // No limit is listed for this card, so the 3 that was passed in comes back.
    EXPECT_EQ(other.GetSameKindNumMaxInFormat(Format::Unlimited, 3), 3);
    EXPECT_FALSE(banned.IsAvailableFormat(Format::Unlimited));

    auto& now = CardRules::Current();
    // This is a reference to the shared rules, so assigning to it changes what the cards built
    // above answer.
    now = {};
    EXPECT_FALSE(card.IsAvailableFormat(Format::Rotation) || card.IsAvailableFormat(Format::PreRotation));
    now.ReprintedBaseCardIds = {100};
    now.crossover.CardSetIdList = {10001};
    EXPECT_EQ(card.GetSameKindNumMaxInFormat(Format::Rotation, 3), 3);
    // now holds no restricted cards, so the 2 comes from the rules the card was built with. It is
    // listed for the main class only, and the subclass keeps 3.
    EXPECT_EQ(card.GetSameKindNumMaxInFormat(Format::Crossover, 3, ClassType::MainClass), 2);
    EXPECT_EQ(card.GetSameKindNumMaxInFormat(Format::Crossover, 3, ClassType::SubClass), 3);
    // The next card set can't be played in Unlimited yet, except for reprints.
    now.prerelease.emplace(
        CardRules::Prerelease{.isPreRotation = true, .NextCardSetId = 10001, .ReprintedBaseCardIds = {100}});
    EXPECT_TRUE(card.IsAvailableFormat(Format::Unlimited) && card.IsPreReleaseCard() && !card.CanCraft());
    EXPECT_FALSE(other.IsAvailableFormat(Format::Unlimited));
    now = {};
}

TEST(CardParameters, ReadingOfTheName) {
    auto const texts = std::make_shared<MasterTexts>();
    // Each other file gets an empty table, so that loading gets through all of them.
    texts->LoadTexts([](std::string_view path) -> std::optional<std::string> {
        if (path != "Master/text/cardnametext") return R"({"f": {}})";
        return R"({"f": {"Jpn": {"N": "[rub<カード>]札[/rub]の名", "M": "a [ヴ>"}}})";
    });
    MasterTexts::SetCurrent(texts);
    // The reading takes the place of the characters below it and becomes hiragana, where the long
    // mark stays: カード gives かーど.
    EXPECT_EQ((CardParameter{.CardNameId = "N"}.CardHiragana()), "かーどの名");
    // "[ヴ>" is no complete tag, so it stays in the name and only its kana is converted.
    EXPECT_EQ((CardParameter{.CardNameId = "M"}.CardHiragana()), "a [ゔ>");
    // A key without a text is shown itself.
    EXPECT_EQ((CardParameter{.CardNameId = "no such key"}.CardName()), "no such key");
    MasterTexts::SetCurrent(nullptr);
}

TEST(CardMasters, FindWhatTheyHold) {
    CardRules rules;
    rules.OverwriteUseRedEtherDict[300] = 42;
    std::string csv;
    // The ids are out of order on purpose: they must be listed as the rows stand. 200 has 100 as
    // its base card, so the two form one group.
    for (int id : {300, 100, 200})
        csv += CardRow(id, {{CardRow::base_card_id, id == 200 ? "100" : std::to_string(id)}}).Line();
    CardMaster master(csv, rules);
    EXPECT_EQ(master.GetAllCardIds(), (std::vector{300, 100, 200}));
    EXPECT_EQ(master.GetSameCardListByBaseCardId(100), (std::vector{100, 200}));
    EXPECT_EQ(master.GetCardParameterFromId(300)->UseRedEther, 42);
    // The overwritten value concerns only what the card costs to make, and what it gives back
    // still comes from the row.
    EXPECT_EQ(master.GetCardParameterFromId(300)->GetRedEther, 1);
    // No row has the ids 0, -1 or 99, yet a lookup of them finds a card. Other unknown ids give
    // nullptr, which callers must check for.
    EXPECT_EQ(master.GetCardParameterFromId(0), master.GetCardParameterFromId(-1));
    EXPECT_EQ(master.GetCardParameterFromId(99)->Life, 20);
    EXPECT_EQ(master.GetCardParameterFromId(101), nullptr);
    EXPECT_EQ(master.GetCardParamFromCardHashId("h200")->CardId, 200);
    EXPECT_EQ(master.GetCardParamFromCardHashId("h5"), nullptr);

    // Callers keep such pointers, so the entry must not move while 2000 cards are added and 1000
    // of them removed again.
    auto const* const card = master.GetCardParameterFromId(100);
    for (int id = 1000; id < 3000; ++id) master.RegisterCardParameter(id, *card);
    EXPECT_THROW(master.RegisterCardParameter(100, *card), std::invalid_argument);
    for (int id = 1000; id < 3000; id += 2) master.UnregisterCardParameter(id);
    for (int id = 1000; id < 3000; ++id) EXPECT_EQ(master.CardExists(id), id % 2 == 1) << id;
    EXPECT_EQ(master.GetCardParameterFromId(100), card);
    // Three cards from the rows and the 1000 with odd ids. The cards found under 0 and 99 are not
    // counted.
    EXPECT_EQ(master.GetAllParameters().size(), 1003u);
}

TEST(CardMasters, BadRowsCostOnlyThemselves) {
    QuietLog log;
    // Six rows are refused, with one log line each: too few columns, a cost that is no number, an
    // id used before, a hash used before, a stray quote and an empty attack time.
    std::string const csv = CardRow(100).Line() + "\"5\",short\n" + CardRow(200, {{CardRow::cost, "x"}}).Line() +
                            CardRow(100).Line() + CardRow(300, {{CardRow::CardHashId, "h100"}}).Line() + "a\"b\n" +
                            CardRow(400, {{CardRow::atk_time, ""}}).Line() + CardRow(500).Line();
    CardMaster const master(csv, {});
    EXPECT_EQ(master.GetAllCardIds(), (std::vector{100, 500}));
    // Refused rows are counted too: card 500 stands in the eighth row, so its index from zero is
    // 7.
    EXPECT_EQ(master.GetCardParameterFromId(500)->SortIndex, 7);
    EXPECT_EQ(log.lines.size(), 6u);
    // Without a single good row there is nothing to play with, so the constructor throws.
    EXPECT_THROW(CardMaster("a,b\n", {}), std::runtime_error);
}

TEST(CardMasters, PremiumCardsShowPremiumPictures) {
    auto const row = [](int id, bool isFoil, int normal, std::string resource) {
        return CardRow(id, {{CardRow::is_foil, isFoil ? "1" : "0"},
                            {CardRow::normal_card_id, std::to_string(normal)},
                            {CardRow::resource_card_id, resource}})
            .Line();
    };
    // 201 is premium and names 100 as its resource, so it shows picture 101, while the ordinary
    // 200 shows 100 itself. 301 names no resource and shows 301.
    CardMaster const master(
        row(100, false, 100, "") + row(200, false, 200, "100") + row(201, true, 200, "100") + row(301, true, 300, ""),
        {});
    EXPECT_EQ(master.GetCardParameterFromId(200)->ResourceCardId, 100);
    EXPECT_EQ(master.GetCardParameterFromId(201)->ResourceCardId, 101);
    EXPECT_EQ(master.GetCardParameterFromId(301)->ResourceCardId, 301);
}
