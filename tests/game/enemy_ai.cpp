// How the AI's tables choose the next opponent.
#include "battle/ai/data/ai_data_library.h"
#include "game/player/data_mgr.h"
#include "game_world.h"
#include "masterdata/cards/csv_columns.h"

namespace quivel {
// Reads lines without a header, unlike the tables made with CsvTable::Tolerant below. Every line
// gets a fresh row, which lives only until read returns, so read must not keep a reference to it.
static void ReadEach(const char* text, auto&& read) {
    CsvTable const table(text, false);
    for (auto const cells : table) {
        CsvColumns row(cells, "test");
        read(row);
    }
}

TEST_F(GameTest, TheOpponentsCardsAreReadOnceForAMaster) {
    // Makes a table with a header and a single card, so that a master can be recognised by the
    // card it contains.
    auto const table = [](const std::string& card) {
        return std::make_shared<CsvTable>(CsvTable::Tolerant(
            "card,common,name,count,battle,play,priority,end\n" + card + ",,a,3,,,,\n", true, "table"));
    };
    auto& data = game->GetDataMgr();
    auto const& library = data.AIData();
    // Adds one more deck to the master and registers everything again, as happens when decks
    // arrive one after another. The returned dictionary shows whether the common cards were read
    // anew.
    auto const load = [&](Master& master, const std::string& deck) {
        master.AIDeckDic.Add("ai/" + deck, table("7"));
        data.RegisterAllAIData();
        EXPECT_TRUE(library.SearchDeckData("ai/" + deck)) << deck;
        return library.GetCommonDic();
    };
    battle::ai::AIDeck cards;
    for (auto const* card : {"7", "8"}) {  // the second master comes with a download
        auto const master = std::make_shared<Master>();
        Master::SetCurrent(master);
        master->AIBasicDataList = master->AICommonDataList = {table(card)};
        auto const now = load(*master, "first");
        // A new master must bring a new dictionary. In the first round, this only says that there
        // is one, since cards is still empty.
        EXPECT_NE(now, cards);
        EXPECT_TRUE(now->SearchCardData(std::stoi(card)));
        // The second deck comes with the same master, so the dictionary must be the same object as
        // before.
        EXPECT_EQ(load(*master, "second"), now);
        cards = now;
    }
}
TEST_F(GameTest, TheOpponentsDeckAndStyleComeFromItsTables) {
    auto const master = std::make_shared<Master>();
    Master::SetCurrent(master);
    // Deck 2 has a file name, but no table is added for it. The test uses it further down.
    ReadEach("1,elves\n2,lost\n", [&](auto& row) { master->AIDeckFileNameList.Add(row); });
    ReadEach("5,calm\n", [&](auto& row) { master->AIStyleFileNameList.Add(row); });
    // Setting 70 leads to class 3, deck 1 and style 5, which the lists above turn into elves and
    // calm.
    ReadEach("70,3,1,5\n", [&](auto& row) { master->RankMatchAISettingList.AddData(RankMatchAISettingData(row)); });
    master->AIDeckDic.Add(
        "ai/elves",
        std::make_shared<CsvTable>(CsvTable::Tolerant(
            "card,common,name,count,battle,play,priority,end\n7,,a,3,,,,\n8,,b,0,,,,\n9,,c,1,,,,\n", true, "elves")));
    auto& data = game->GetDataMgr();
    data.RegisterAllAIData();
    // A reference, so the checks below see what each call has written. It is empty until an
    // opponent has been chosen.
    auto const& known = data.AIData().setupInfoBuf;
    EXPECT_FALSE(known);

    EXPECT_TRUE(data.SetRankMatchAILogicAndDeckData(70));
    // The count column repeats a card: three times 7, no 8, and one 9.
    EXPECT_EQ(data.Next.Enemy.Deck, (std::vector{7, 7, 7, 9}));
    EXPECT_EQ(std::tuple(known->classID, known->logicLv, known->deckName, known->styleName, known->enemyAiID),
              std::tuple(3, battle::ai::AI_LOGIC_LV::STRONG, "ai/elves", "ai/calm", -1))
        << "the tags name no AI for ranked matches";
    EXPECT_EQ(std::tuple(data.Next.Opponent.logicLevel, data.Next.Enemy.MaxLife, data.Next.Opponent.emoteId),
              std::tuple(2, 20, -1));

    auto const before = data.Next.Enemy.Deck;
    EXPECT_FALSE(data.SetRankMatchAILogicAndDeckData(71)) << "nobody";
    // Without a table, the previous cards stay, but the rest of the set-up is still taken over:
    // class 0 is stored as 8 and level 7 becomes STRONG.
    data.SetCurrentEnemyDeckDataFromAIDeck(
        DataMgr::EnemyAISetUp{.classID = 0, .logicLevel = 7, .deckId = 2});  // this table isn't loaded
    EXPECT_EQ(data.Next.Enemy.Deck, before);
    EXPECT_EQ(std::pair(known->classID, known->logicLv), std::pair(8, battle::ai::AI_LOGIC_LV::STRONG));

    std::vector const own(40, 5);
    // The given cards win over deckId 1: the deck has no name, and the opponent's deckId is set to
    // the smallest int. Class 0 stays 0 here.
    data.SetEnemyAIDeckFromCustomDeck(own, {.classID = 0, .logicLevel = 1, .deckId = 1});
    EXPECT_EQ(data.Next.Enemy.Deck, own);
    EXPECT_EQ(std::tuple(known->classID, known->logicLv, known->deckName, data.Next.Opponent.deckId),
              std::tuple(0, battle::ai::AI_LOGIC_LV::MIDDLE, "", std::numeric_limits<int>::min()));
}
}  // namespace quivel
