// Which cards match a filter.
#include <gtest/gtest.h>

#include "framework/custom_preference.h"
#include "game/player/player_holdings.h"
#include "masterdata/card_rows.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/master_texts.h"
#include "screens/cards/filter/card_key_words.h"
#include "screens/cards/filter/filter_parameter.h"

namespace quivel {
namespace {
using Ids = std::vector<int>;
using Id = CardMaster::CardMasterId;

// texts by the keys that cards refer to
constexpr std::string_view tables[][2] = {
    {"cardnametext", R"("owl": "Wise [rub<ふくろう>]Owl[/rub]", "fox": "キツネ", "rock": "Rock", "spark": "Spark")"},
    {"skilldesctext",
     R"("sd_owl": "[b]Ward[/b] and [FFCD45]calls[-] a [b]Fox[/b].", "sd_fox": "[b]Warded[/b]", "sd_spark": "Deal 2 damage.")"},
    {"tribenametext", R"("t_lord": "Commander", "t_food": "Cuisine", "TN_すべて": "All traits")"},
    {"cardvoicetext", R"("v_owl": "Who goes there?")"},
    {"battlekeyword",
     R"("Battle_keyword_Title_01": "Ward", "Battle_keyword_Title_02": "Fox", "Battle_keyword_01": "Goes first.", "Battle_keyword_02": "[card]120[/card]")"},
    {"cardfilterkeywordreplace", R"("1": "Warded,Ward")"},
};
// The constructor fills the shared masters and the player's holdings with six small cards, and the
// tests then ask which ids pass. These objects outlive a test, so the destructor has to empty
// them. Lent cards, for example, would otherwise reach the next test, since the constructor
// doesn't reset them.
struct CardFilter : testing::Test {
    static constexpr int Owl = 110, OwlFoil = 111, Fox = 120, Rock = 130, Spark = 140, Wild = 150;
    CardFilter() {
        CustomPreference::SetTextLanguage("Eng");
        auto const texts = std::make_shared<MasterTexts>();
        // A path that ends in one of the names above gets its entries as JSON under "Jpn"; any
        // other path gets an empty object.
        texts->LoadTexts([](std::string_view path) {
            for (auto const& [name, entries] : tables)
                if (path.ends_with("/" + std::string(name)))
                    return std::optional("{\"" + std::string(name) + "\": {\"Jpn\": {" + std::string(entries) + "}}}");
            return std::optional<std::string>("{}");
        });
        MasterTexts::SetCurrent(texts);
        using enum CardRow::Column;
        std::string csv;
        auto const add = [&](int id, std::map<int, std::string> cells) { csv += CardRow(id, std::move(cells)).Line(); };
        std::map<int, std::string> owl{{CardNameId, "owl"},
                                       {SkillDescriptionId, "sd_owl"},
                                       {clan, "0"},
                                       {cost, "12"},
                                       {atk, "3"},
                                       {life, "9"},
                                       {rarity, "4"},
                                       {tribe, "LORD"},
                                       {TribeNameId, "t_lord"},
                                       {use_red_ether, "800"},
                                       {74 /* the key of a spoken line */, "v_owl"}};
        add(Owl, owl);
        // The premium twin keeps the other cells of Owl and names it as its normal and base card.
        // With an ether value of 0 and none owned, it fails "owned or craftable"; Rock has 0 as
        // well but passes because one is owned.
        owl[is_foil] = "1", owl[normal_card_id] = std::to_string(Owl), owl[base_card_id] = std::to_string(Owl),
        owl[use_red_ether] = "0";
        add(OwlFoil, owl);
        add(Fox, {{CardNameId, "fox"},
                  {SkillDescriptionId, "sd_fox"},
                  {clan, "2"},
                  {cost, "2"},
                  {tribe, "LORD,FOOD"},
                  {TribeNameId, "TN_すべて"}});
        add(Rock, {{CardNameId, "rock"},
                   {char_type, "FIELD"},
                   {clan, "2"},
                   {cost, "7"},
                   {rarity, "2"},
                   {tribe, "ALL"},
                   {card_set_id, "10000"},
                   {use_red_ether, "0"}});
        // base_card_id leads to Rock, so the set 10000 finds or hides Spark along with Rock,
        // although its own set is 20001.
        add(Spark, {{CardNameId, "spark"},
                    {SkillDescriptionId, "sd_spark"},
                    {char_type, "SPELL"},
                    {clan, "3"},
                    {cost, "2"},
                    {tribe, "FOOD"},
                    {TribeNameId, "t_food"},
                    {card_set_id, "20001"},
                    {base_card_id, std::to_string(Rock)}});
        add(Wild, {{CardNameId, "wild"}, {clan, "8"}, {cost, "8"}, {atk, "8"}, {tribe, "ALL"}, {card_set_id, "70001"}});
        CardMaster::CreateAllCardMasterByCSV({{Id::Default, csv}}, CardRules());
        // A count of 0 means not owned. Fox becomes a favourite without being owned, so the two
        // questions give different answers.
        player.SetUserOwnCardData({{Owl, 2}, {OwlFoil, 0}, {Rock, 1}});
        player.FavoriteCardList = {Rock, Fox};
    }
    ~CardFilter() override {
        player.SetUserOwnCardData({});
        player.FavoriteCardList.clear();
        player.SpotCardData = {};
        CardMaster::DeleteAllInstance();
        MasterTexts::SetCurrent(nullptr);
    }
    Ids Select(const FilterParameter& filter, const CardSelection& how = {}) {
        return SelectAllCardIDInConditionMask(filter, *rules, how);
    }
    PlayerHoldings& player = PlayerHoldings::Current();
    std::shared_ptr<const IFormatBehavior> rules = FormatBehaviorManager::Create(Format::None);
};
}  // namespace

TEST_F(CardFilter, JoinsChoicesByOrAndQuestionsByAnd) {
    // Number choices are bit masks. For cost, bit n stands for n and bit 8 for 8 and more: 1 << 8
    // finds Owl at 12 and Wild at 8. Rarity starts at 1, so 4 is bit 3. Attack 511 sets bits 0 to
    // 8 and thus leaves out just the cards without an attack, Rock and Spark.
    struct {
        const char* what;
        // The bits of the two-way choices don't share one order: Own 1 means owned, but Favorite 2
        // means a favourite. Favorite 3 sets both bits and asks nothing, while Favorite 4 sets a
        // bit that no card has and finds nothing.
        FilterParameter filter;
        Ids passed;
    } const cases[] = {
        {"nothing asked", {}, {Owl, OwlFoil, Fox, Rock, Spark, Wild}},
        {"cost 8 and more", {.Cost = 1 << 8}, {Owl, OwlFoil, Wild}},
        {"cost 2 or 7", {.Cost = 1 << 2 | 1 << 7}, {Fox, Rock, Spark}},
        {"neutral or second class, cost 2", {.Cost = 1 << 2, .Class = 1 | 1 << 2}, {Fox}},
        {"premium", {.Foil = 2}, {OwlFoil}},
        {"spells and amulets", {.Type = 6}, {Rock, Spark}},
        {"legends", {.Rarity = 1 << 3}, {Owl, OwlFoil}},
        {"any attack at all: followers", {.Attack = 511}, {Owl, OwlFoil, Fox, Wild}},
        {"defense 8 and more", {.Life = 1 << 8}, {Owl, OwlFoil}},
        {"owned", {.Own = 1}, {Owl, Rock}},
        {"not owned", {.Own = 2}, {OwlFoil, Fox, Spark, Wild}},
        {"owned or craftable", {.Craftable = 1}, {Owl, Fox, Rock, Spark, Wild}},
        {"favourites", {.Favorite = 2}, {Fox, Rock}},
        {"all but favourites", {.Favorite = 1}, {Owl, OwlFoil, Spark, Wild}},
        {"both kinds: no restriction", {.Favorite = 3}, {Owl, OwlFoil, Fox, Rock, Spark, Wild}},
        {"a choice that no card has", {.Favorite = 4}, {}},
        {"a set, and by it what comes of its cards", {.CardSetIdList = {"10000"}}, {Rock, Spark}},
        {"a set or prizes", {.CardSetIdList = {"10000"}, .IsEnabledPrizeCard = true}, {Rock, Spark, Wild}},
        {"hidden sets", {.DisableCardSetidList = {"10001", "10000"}}, {Spark, Wild}},
        {"a tribe", {.TypeFilter = {TribeType::FOOD}}, {Fox, Spark}},
        {"a keyword, and what stands for it", {.KeyWordList = {"Ward"}}, {Owl, OwlFoil, Fox}},
        {"a line", {.CharacterVoice = "WHO goes"}, {Owl, OwlFoil}},
    };
    // The keyword row depends on the replacement table: Fox is marked "Warded", which the entry
    // "Warded,Ward" makes count as "Ward". The order is compared too, and it is that of the cards,
    // not that of FavoriteCardList.
    for (auto const& c : cases) EXPECT_EQ(Select(c.filter), c.passed) << c.what;
    // Fox drops out although its tribe cell contains FOOD; its trait text is the one for all
    // traits.
    EXPECT_EQ(Select({.TypeFilter = {TribeType::FOOD}}, {.isDisableAllTribe = true}), (Ids{Spark}));
    // Rock is there twice, and both copies must survive, also when alreadySorted is false and the
    // list is put in order.
    Ids const mixed{Wild, Rock, Owl, Rock, 999};
    EXPECT_EQ(SelectCardIDInConditionMask(mixed, {}, *rules), (Ids{Wild, Rock, Owl, Rock}))
        << "the order is kept, and unknown cards are left out";
    EXPECT_EQ(SelectCardIDInConditionMask(mixed, {}, *rules, {.alreadySorted = false}), (Ids{Owl, Rock, Rock, Wild}));
}

TEST_F(CardFilter, FindsWordsInTexts) {
    // Skill texts ignore case and need all the words in one text, so "WARD calls" finds Owl. Names
    // are stricter: "Wise Owl" is found but "wise" isn't. The two kana scripts count as equal, so
    // フクロウ finds the reading ふくろう. "cuisine" reaches Fox through FOOD in its tribe cell, as its
    // own trait text says "All traits". Blank input asks nothing.
    std::pair<const char*, Ids> const cases[] = {
        {"ward", {Owl, OwlFoil, Fox}},
        {"WARD calls", {Owl, OwlFoil}},
        {"ward\u3000calls", {Owl, OwlFoil}},
        {"ward commander", {}},       // no single text contains both words
        {"calls a", {Owl, OwlFoil}},  // the color tags in between are ignored
        {"ffcd45", {}},
        {"  ", {Owl, OwlFoil, Fox, Rock, Spark, Wild}},
        {"Wise Owl", {Owl, OwlFoil}},
        {"wise", {}},
        {"フクロウ", {Owl, OwlFoil}},
        {"きつね", {Fox}},
        {"Fox", {Owl, OwlFoil}},
        {"cuisine", {Fox, Spark}},
        {"2 damage", {Spark}},
    };
    for (auto const& [word, passed] : cases) EXPECT_EQ(Select({.Word = word}), passed) << word;
}

TEST_F(CardFilter, FollowsWhatThePlayerHas) {
    player.SpotCardData.SetSpotCardNum(Fox, 1);
    EXPECT_EQ(Select({.Own = 1}), (Ids{Owl, Fox, Rock})) << "lent cards count";
    EXPECT_EQ(Select({.Spot = 2}), (Ids{Fox}));
    // Spot 1 leaves the owned cards that aren't lent, and Spot 2 the lent ones. In craft mode Spot
    // 1 lets all six cards through.
    EXPECT_EQ(Select({.Spot = 1}), (Ids{Owl, Rock}));
    EXPECT_EQ(Select({.Spot = 1}, {.isCraftMode = true}).size(), 6u);

    FilteredCards known;
    auto const* const first = &known.Get({.Own = 1}, *rules);
    EXPECT_EQ(*first, (Ids{Owl, Fox, Rock}));
    // The address of the elements shows whether the list was built again; equal contents alone
    // wouldn't.
    auto const* const data = first->data();
    EXPECT_EQ(known.Get({.Own = 1}, *rules).data(), data) << "an equal filter must reuse the result";
    player.UpdatePossessionCardNum(Wild, 1);
    EXPECT_EQ(known.Get({.Own = 1}, *rules), (Ids{Owl, Fox, Rock, Wild}));
    // Going from {Wild} to {Owl} keeps the number of favourites at 1, so a kept result must depend
    // on which cards they are and not on how many.
    player.FavoriteCardList = {Wild};
    EXPECT_EQ(known.Get({.Favorite = 2, .Own = 1}, *rules), (Ids{Wild}));
    player.FavoriteCardList = {Owl};
    EXPECT_EQ(known.Get({.Favorite = 2, .Own = 1}, *rules), (Ids{Owl}));
}

TEST_F(CardFilter, ReadsMarkedWords) {
    CardKeyWordCache cache;
    using enum CardKeyWordCache::Option;
    auto const& owl = *CardMaster::GetInstance(Id::Default)->GetCardParameterFromId(Owl);
    using Words = std::vector<std::string>;
    EXPECT_EQ(cache.Get(owl, None), (Words{"Ward", "Fox"}));
    // Ward is explained in plain words, but the explanation of Fox is [card]120[/card], a
    // reference to a card, so only Fox counts as a card name.
    EXPECT_EQ(cache.Get(owl, OnlyCardNames), (Words{"Fox"}));
    EXPECT_EQ(cache.Get(owl, OnlyCardNamesHiranaga), Words()) << "the card that explains the word has another name";
    // Only complete tags vanish. "[rub<" has no end and "[a b]" isn't taken for a tag, so both
    // stay, while a space inside the angle brackets, as in "[rub<x y>]", is accepted.
    std::pair<const char*, const char*> const texts[] = {{"[b]a[/b] [FFCD45]b[-]", "a b"},
                                                         {"[rub<x y>]z[/rub]", "z"},
                                                         {"[a b] [c", "[a b] [c"},
                                                         {"[rub<", "[rub<"},
                                                         {"[]x", "x"},
                                                         {"[rub<a>rub<b>]c", "c"}};
    for (auto const& [marked, plain] : texts) EXPECT_EQ(WithoutMarkup(marked), plain) << marked;
}
}  // namespace quivel
