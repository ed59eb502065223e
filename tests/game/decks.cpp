/*
 * Checks how decks are read from JSON, judged usable, stored among the settings, matched with
 * rotations and merged into the player's groups, and how format numbers and card holdings are
 * worked out. The Decks fixture builds decks by laying the keys of a case over a small default
 * object, so a case names only what differs. Several tests change objects that the whole process
 * shares, so these have to be put back before another test runs. The fixture does this for the
 * holdings and the deck groups, while the tests that use the rotations or a settings store reset
 * them at their end. The last two tests need no fixture.
 */
#include <gtest/gtest.h>

#include "engine/data/json.h"
#include "framework/util/savedata_manager.h"
#include "game/decks/deck_data_serialize.h"
#include "game/decks/deck_groups.h"
#include "game/decks/my_rotation.h"
#include "game/player/player_holdings.h"
#include "game/player/server_format.h"
#include "masterdata/player_static_data.h"

using namespace quivel;
using engine::Json;
using Reason = DeckData::UnusableReason;
using enum DeckAttributeType;

namespace {
// Resetting in the destructor also works when a failed ASSERT leaves the test body early.
struct Decks : testing::Test {
    ~Decks() override {
        PlayerHoldings::Current() = {};
        DeckListUtility::DeckGroupDataBase().clear();
    }
    // Keys in "more" replace the defaults. A card count above 0 then replaces the card list with
    // that many copies of card 1001, while 0 leaves the list alone, so a case can bring its own
    // card_id_array.
    static DeckData Deck(std::string_view more, int cards = 0, Format format = Format::Rotation) {
        auto json = Json::Parse(R"({"deck_name": "First", "class_id": 3, "card_id_array": []})");
        auto const others = Json::Parse(more);
        for (auto& [key, value] : others.Members()) json.Set(key, value);
        // The round brackets matter: with braces the vector would hold two numbers, the count and
        // 1001.
        if (cards) json.Set("card_id_array", std::vector<int>(std::size_t(cards), 1001));
        DeckData deck(format, CustomDeck);
        deck.Initialize(json);
        return deck;
    }
};
}  // namespace

TEST_F(Decks, AreReadWithTheirDefaults) {
    auto const plain = Deck("{}");
    EXPECT_TRUE(plain.IsNoCard());
    EXPECT_EQ(plain.GetDeckSleeveID(), 3000011);
    // 10 is what a deck without a second class answers.
    EXPECT_EQ(plain.GetDeckSubClassID(), 10);
    EXPECT_EQ(plain.DeckCopyFormat, Format::Rotation);
    EXPECT_EQ(Deck(R"({"sub_class_id": 2})").GetDeckSubClassID(), 10) << "only crossover decks have a second class";
    EXPECT_EQ(Deck(R"({"format": 4, "sub_class_id": 2})").GetDeckSubClassID(), 2);
    // Format 4 is the server's number for crossover. Even there, a second class of 0 is read as
    // none.
    EXPECT_EQ(Deck(R"({"format": 4, "sub_class_id": 0})").GetDeckSubClassID(), 10);
    EXPECT_TRUE(Deck(R"({"current_format": 2})").IsOutOfRotationFormat());
    // The ids come out sorted, whatever their order in the answer.
    EXPECT_EQ(*Deck(R"({"leader_skin_id_list": [5, 3, 4]})").SelectRandomSkinIdList, (std::vector{3, 4, 5}));
    EXPECT_EQ(Deck(R"({"sleeve_id": 9999})").GetDeckSleeveID(), 3000011) << "unknown sleeves are replaced";
    // A date that can't be parsed leaves the time empty and doesn't make reading the deck fail.
    EXPECT_FALSE(Deck(R"({"create_deck_time": "long ago"})").CreatedTime);
    EXPECT_TRUE(Deck(R"({"create_deck_time": "2026-01-02 03:04:05"})").CreatedTime);
}

TEST_F(Decks, TellWhyTheyCantBeUsed) {
    PlayerHoldings::Current().SetMaintenanceCardIds(Json::Parse(R"([{"card_id": 7}])"));
    // A deck that is marked complete isn't counted, so 12 cards are fine. Card 7, which is under
    // maintenance, outranks a restricted card. Decks that aren't complete are counted against 40:
    // 0 is too little, 41 too much. With exactly 40 the reason is the missing class cards for
    // crossover, and otherwise unknown.
    struct {
        const char* deck;
        int cards;
        Reason reason;
    } const cases[] = {
        {R"({"is_complete_deck": true})", 12, Reason::None},
        {R"({"is_complete_deck": true, "is_include_un_possession_card": true})", 40, Reason::NonPossessionCard},
        {R"({"is_complete_deck": true, "restricted_card_exists": true})", 40, Reason::FormatRestrictCard},
        {R"({"is_complete_deck": true, "restricted_card_exists": true, "card_id_array": [7]})", 0,
         Reason::MaintenanceCard},
        {R"({"is_complete_deck": false})", 0, Reason::TooLittleCards},
        {R"({"is_complete_deck": false})", 41, Reason::TooMuchCards},
        {R"({"is_complete_deck": false})", 40, Reason::Unknown},
        {R"({"is_complete_deck": false, "format": 4, "sub_class_id": 2})", 40, Reason::ShortageBothClassCards},
    };
    for (auto& c : cases) EXPECT_EQ(Deck(c.deck, c.cards).GetUnusableReason(), c.reason) << c.deck;
    // The argument of IsUsable decides whether cards that the player doesn't own are forgiven.
    auto const lent = Deck(cases[1].deck, 1);
    EXPECT_FALSE(lent.IsUsable(false));
    EXPECT_TRUE(lent.IsUsable(true));

    // The deck needs two copies of card 1001. None is owned at first, then one, and only the lent
    // copy makes it 1 + 1 = 2. The key "x" is no card id and must be skipped.
    auto const one = Deck("{}", 2);
    EXPECT_FALSE(one.IsDisplayable()) << "not owned";
    PlayerHoldings::Current().SetUserOwnCardData({{1001, 1}});
    EXPECT_FALSE(one.IsDisplayable());
    PlayerHoldings::Current().SpotCardData.SetSpotCardData(Json::Parse(R"({"1001": 1, "x": 5})"));
    EXPECT_TRUE(one.IsDisplayable()) << "lent cards count";
}

// Clone copies the deck but not its card list. A card added through the clone shows up in the
// original too, so code that wants to change a copy alone needs a new list.
TEST_F(Decks, ShareTheListsOfTheirCopies) {
    auto const deck = Deck("{}", 1);
    deck.Clone().GetCardIdList()->push_back(5);
    EXPECT_EQ(deck.GetCardIdList()->size(), 2u);
}

TEST_F(Decks, AreKeptAmongTheSettings) {
    using Prefs = PlayerPrefsWrapper;
    // The store lives in this function and is only lent to the manager by pointer, so it has to be
    // withdrawn before the function ends.
    engine::SettingsStore store("");
    SavedataManager::UseStore(&store);
    // Each value of a deck goes under a key of its own. The object holds only these keys and the
    // format, and reads or writes the store when asked to.
    DeckDataSerialize keys{Format::Crossover,
                           Prefs::LAST_BATTLE_ENEMY_DECK_ID_MULTI_DECK_ROOM1,
                           Prefs::LAST_BATTLE_ENEMY_CLASS_ID_MULTI_DECK_ROOM1,
                           Prefs::LAST_BATTLE_ENEMY_SUB_CLASS_ID_MULTI_DECK_ROOM1,
                           Prefs::LAST_BATTLE_ENEMY_SLEEVE_ID_MULTI_DECK_ROOM1,
                           Prefs::LAST_BATTLE_ENEMY_SKIN_ID_MULTI_DECK_ROOM1,
                           Prefs::LAST_BATTLE_ENEMY_CARD_ID_FORMAT1,
                           Prefs::LAST_BATTLE_ENEMY_MY_ROTATION_ID_MULTI_DECK_ROOM1,
                           &Prefs::LAST_BATTLE_ENEMY_CARD_ID_ROOM1};
    EXPECT_EQ(keys.Load().GetDeckID(), 1) << "nothing is stored yet";
    EXPECT_TRUE(keys.Load().GetCardIdList()->empty());
    // The card list has a duplicate and isn't sorted, so it shows that saving keeps the number and
    // order of the cards.
    auto deck = Deck(R"({"deck_no": 7, "sub_class_id": 2, "leader_skin_id": 5, "card_id_array": [3, 1, 3]})", 0,
                     Format::Crossover);
    deck.MyRotationId = "9";
    keys.Save(deck);
    auto const kept = keys.Load();
    EXPECT_EQ(kept.GetDeckID(), 7);
    EXPECT_EQ(kept.GetDeckClassID(), 3);
    EXPECT_EQ(kept.GetDeckSubClassID(), 2);
    EXPECT_EQ(kept.Format, Format::Crossover);
    EXPECT_EQ(kept.MyRotationId, "9");
    EXPECT_EQ(*kept.GetCardIdList(), *deck.GetCardIdList());
    // The stored second class is still 2, but the format of the keys decides whether it is used
    // when loading.
    keys.Format = Format::Rotation;
    EXPECT_EQ(keys.Load().GetDeckSubClassID(), 10) << "there are no second classes";
    SavedataManager::UseStore(nullptr);
}

TEST_F(Decks, BelongToTheLatestRotationOfTheirPack) {
    auto& all = MyRotationAllInfo::Current();
    // Ids may come as numbers or as strings. Set 10000 doesn't count as a pack, so rotation 5,
    // which has nothing else, is dropped, and the first pack of rotation 2 is 10001.
    all.Parse(Json::Parse(R"({"setting": {"a": {"rotation_id": 2, "card_set_ids": "10000|10001|10003"},
        "b": {"rotation_id": "10", "card_set_ids": "10002|10003"}, "c": {"rotation_id": 5, "card_set_ids": "10000"},
        "d": {"rotation_id": 3, "card_set_ids": "10007"}},
        "restricted_base_card_id_list": {"2": {"1001": 0, "x": 1}}, "reprinted_base_card_ids": {"2": [1002], "10": []}})"));
    ASSERT_EQ(all.MyRotationInfoList.size(), 3u) << "an entry without packs is left out";
    auto& first = *all.Get("2");
    // Joining both ids checks them at once: 10001 followed by 10003.
    EXPECT_EQ(first.FirstPackId + first.LastPackId, "1000110003");
    // Card 1001 is limited to 0 copies by the restricted list. Card 1002 isn't on it and gets the
    // usual 3.
    EXPECT_EQ(first.GetSameCardCount(1001), 0);
    EXPECT_EQ(first.GetSameCardCount(1002), 3);
    EXPECT_TRUE(first.IsRePrintCard(1002) && first.IsEnableCardPackId("10001") && !first.IsEnableCardPackId("10002"));
    // Rotations 2 and 10 both contain pack 10003, and the later one wins. Compared as text, "10"
    // would come before "2".
    EXPECT_EQ(Deck("{}").GetMyRotationInfoFromPack("10003")->Id, "10");
    // A pack that no rotation contains leads to the first rotation the class can play: 2 for class
    // 3, but 3 for class 8.
    EXPECT_EQ(Deck("{}").GetMyRotationInfoFromPack("1")->Id, "2");
    EXPECT_EQ(Deck(R"({"class_id": 8})").GetMyRotationInfoFromPack("1")->Id, "3");
    EXPECT_EQ(Deck(R"({"rotation_id": "3"})").MyRotationId, "3");
    // No rotation has the id 4, so the deck forgets it rather than pointing to nothing.
    EXPECT_EQ(Deck(R"({"rotation_id": "4"})").MyRotationId, "");
    EXPECT_EQ(Deck("{}").GetMyRotationInfoFromCardList(), nullptr);
    all = {};
}

TEST_F(Decks, RotationsGiveBonusesWhileTheirFormatIsPlayed) {
    auto& all = MyRotationAllInfo::Current();
    // Writes one entry of the bonus table. Its key is "x" plus the id, so a reader that took the
    // key for the id would fail.
    auto const bonus = [](const char* id, const char* skills, int life) {
        return "\"x" + std::string(id) + R"(": {"ability_id": ")" + id + R"(", "ability": ")" + skills +
               R"(", "add_start_pp": 0, "add_start_life": )" + std::to_string(life) +
               R"(, "increase_add_pptotal_turn": 1, "increase_add_pptotal_amount": 1, "ability_desc": "It helps."})";
    };
    // Rotation 1 lists its bonuses as "2|1" and rotation 2 as "1|2", to show that the order of the
    // table counts. The entry "broken" has no fields and must be passed over.
    auto const info = [&](const std::string& schedules) {
        return Json::Parse(R"({"setting": {
            "a": {"rotation_id": "1", "card_set_ids": "10000|10001|10002", "abilities": "2|1"},
            "b": {"rotation_id": "2", "card_set_ids": "10002|10006", "abilities": "1|2"},
            "c": {"rotation_id": "3", "card_set_ids": "10006|10007", "abilities": "3"}},
            "abilities": {)" +
                           bonus("1", "a,b,(option:possess_ep_modifier)", 0) + ", " + bonus("2", "", 5) + ", " +
                           bonus("3", "", 0) + R"(, "broken": {}}, "schedules": )" + schedules + "}");
    };
    std::string const period = R"({"begin_time": "2030-01-01 00:00:10", "end_time": "2030-01-01 00:00:20"})";
    all.Parse(info("{\"gathering\": " + period + ", \"free_battle\": " + period + "}"));
    auto const& first = all.Get("1")->Abilities;
    ASSERT_EQ(first.size(), 2u);
    EXPECT_EQ(first[0].AbilityId + first[1].AbilityId, "12") << "in the order of the bonuses";
    // The skills are split at the commas, and the option among them marks the bonus as one that
    // recovers ep.
    EXPECT_EQ(first[0].AttachAbilities.size(), 3u);
    EXPECT_TRUE(first[0].IsEpRecoverySkill && !first[1].IsEpRecoverySkill);
    EXPECT_EQ(first[1].AddStartLife, 5);
    // Rotations 1 and 2 have the same bonuses and become one group, from pack 10001 to 10006.
    // Rotation 3 also contains 10006, but its group begins at 10007, so that the ranges don't
    // overlap.
    std::string groups;
    for (auto const& group : all.AbilityGroup())
        groups += group.StartPackId + "-" + group.LastPackId + ":" + std::to_string(group.AbilityList.size()) + " ";
    EXPECT_EQ(groups, "10001-10006:2 10007-10007:1 ");
    EXPECT_EQ(all.ForClass(7).size(), 3u);
    EXPECT_EQ(all.ForClass(8).size(), 1u) << "this class didn't exist in older packs";

    auto const begin = TimeUtil::ToUnixTime(TimeUtil::ParseServerTime("2030-01-01 00:00:10"));
    // Moves the player's clock relative to the beginning. The period lasts ten seconds, so -1 is
    // too early and 11 too late.
    auto const isOpen = [&](int seconds) {
        PlayerStaticData::UserTime.Set(begin + seconds);
        return all.IsMyRotationEnable();
    };
    EXPECT_TRUE(!isOpen(-1) && isOpen(5) && !isOpen(11));
    // The old data is dropped before each new answer, so that an earlier period can't be what
    // decides the result.
    all = {};
    all.Parse(info("{\"gathering\": " + period + "}"));
    EXPECT_FALSE(isOpen(5) || all.IsWithinGatheringPeriod()) << "without free battles, nothing is open";
    all = {};
    // An empty list in place of the object with the periods must be read as no periods at all.
    all.Parse(info("[]"));
    EXPECT_FALSE(isOpen(5));
    all = {};
}

TEST_F(Decks, OfThePlayerAreKeptWhileAnswersBringOthers) {
    auto const row = R"({"deck_no": 1, "deck_name": "A", "class_id": 1, "card_id_array": [1]})";
    // The second rotation deck has nothing but its number and can't be read. The three lists,
    // rotation, crossover and default, each become a group.
    auto const all = Json::Parse(std::string(R"({"user_deck_rotation": [)") + row +
                                 R"(, {"deck_no": 2}], "user_deck_crossover": [)" + row +
                                 R"(], "default_deck_list": [)" + row + "]}");
    DeckGroupListData const first(all, Format::All);
    EXPECT_EQ(first.GetDeckListByFormat(Format::Rotation).size(), 1u) << "only the broken deck may be left out";
    EXPECT_EQ(first.DeckGroupList.size(), 3u);

    // Decks from the first answer are kept outside of both objects, which is why the rotation deck
    // is still found here.
    DeckGroupListData const second(Json::Parse(R"({"user_deck_rotation": []})"), Format::All);
    EXPECT_TRUE(second.IsExistDeckListByFormat(Format::Rotation)) << "an empty list must delete nothing";
    EXPECT_FALSE(second.IsExistDeckListByFormat(Format::Crossover)) << "this response has no such decks";

    // The update replaces deck 1 in the shared groups, so a list made from them afterwards has the
    // new name "B".
    DeckListUtility::DeckUpdate(Json::Parse(R"({"deck_no": 1, "deck_name": "B", "class_id": 1, "card_id_array": []})"),
                                Format::Rotation, CustomDeck);
    EXPECT_EQ(DeckGroupListData(DeckListUtility::DeckGroupDataBase())
                  .GetDeckByAttribute(CustomDeck, 1, Format::Rotation)
                  ->GetDeckName(),
              "B");
}

TEST(ServerFormats, HaveNumbersOfTheirOwn) {
    // These formats must survive the way to the server's number and back.
    for (auto [format, number] : {std::pair{Format::Sealed, 20}, {Format::Crossover, 4}, {Format::MyRotation, 5}}) {
        EXPECT_EQ(FormatConvertApi(format), number);
        EXPECT_EQ(ParseApiFormat(number), format);
    }
    // None and a value that is no known format are both sent as 1, while an unknown number from
    // the server is read as None.
    EXPECT_EQ(FormatConvertApi(Format::None), 1);
    EXPECT_EQ(FormatConvertApi(Format::All), 0);
    EXPECT_EQ(FormatConvertApi(Format(6)), 1);
    EXPECT_EQ(ParseApiFormat(99), Format::None);
}

TEST(Holdings, CountCardsOfTheirOwnAndOnLoan) {
    PlayerHoldings player;
    player.SetUserOwnCardData({{1001, 2}});
    player.SpotCardData.SetSpotCardData(Json::Parse(R"({"1001": 1, "2002": 3})"));
    // Two owned copies and one on loan make 3. Card 2002 is only lent, so it counts 0 when loans
    // are left out.
    EXPECT_EQ(player.GetPossessionCardNum(1001, true), 3);
    EXPECT_EQ(player.GetPossessionCardNum(2002, true), 3);
    EXPECT_EQ(player.GetPossessionCardNum(2002, false), 0);
    // Two copies were owned, so taking one away must not remove the whole entry.
    player.RemovePossessionCard(1001);
    EXPECT_TRUE(player.HasPossesionCardInfo(1001, false));
    // A card is new when it first arrives, and no longer once its number is updated again.
    player.UpdateUserOwnCardData(5, 1);
    EXPECT_TRUE(player.IsNewCard(5));
    player.UpdateUserOwnCardData(5, 2);
    EXPECT_FALSE(player.IsNewCard(5));

    auto const leader = R"("level": 2, "exp": 30, "leader_skin_id": 4, "default_leader_skin_id": 1,
                           "is_random_leader_skin": false, "leader_skin_id_list": [])";
    // The first list gives the level and skins, the second the results, and they are joined by
    // class_id. Classes 0 and 9 are left out, so one of three entries remains.
    player.SetClassPrm(
        Json::Parse(std::string(R"([{"class_id": 0}, {"class_id": 9}, {"class_id": 1, )") + leader + "}]"),
        Json::Parse(R"([{"class_id": 1, "win": 3, "match_count": 5}])"));
    ASSERT_EQ(player.GetClassPrmDictionary().size(), 1u);
    EXPECT_EQ(player.GetClassPrm(1).ClassCharaWin, 3);
}
