// The list of quests: the order of its entries, where it opens, and which decks it remembers.
#include <gtest/gtest.h>

#include "screens/quests/last_used_deck.h"
#include "screens/quests/quest_page.h"

namespace quivel {
namespace {
// Builds quest data from three states, for puzzles, story and boss rush, and checks the order of
// the buttons made from it and the index at which the list opens. A second part reads and writes
// the line in which the last used decks are kept. Both work on plain values, so the tests need
// neither screens nor saved data.
enum class TaleState { None, Open, Done };
// The order of the values counts: QuestsWith takes those after Locked for unlocked.
enum class RushState { None, Locked, Open, Done };
QuestInfo QuestsWith(PuzzleQuestStatus puzzles, TaleState story, RushState rush) {
    QuestInfo info;
    info.PuzzleQuestInfo.Status = puzzles;
    info.EventStoryQuestInfo.EventStoryExist = story != TaleState::None;
    info.EventStoryQuestInfo.IsAllFinish = story == TaleState::Done;
    info.BossRushInfo.BossRushInfoExist = rush != RushState::None;
    info.BossRushInfo.IsBossRushUnlocked = rush > RushState::Locked;
    info.BossRushInfo.IsAllChallengeFinished = rush == RushState::Done;
    info.QuestDataList.resize(3);
    for (int i = 0; i < 3; ++i) info.QuestDataList[std::size_t(i)].BattleData.QuestStageId = i + 1;
    // The first quest can't be played, which is why a plain list of quests opens at index 1 and
    // not at 0.
    info.QuestDataList[0].IsPlayable = false;
    info.QuestDataList[2].BattleData.IsExtra = true;
    return info;
}
}  // namespace

TEST(QuestList, WhatGoesOnStandsFirstAndIsChosen) {
    constexpr auto none = PuzzleQuestStatus::None, open = PuzzleQuestStatus::InProgress,
                   solved = PuzzleQuestStatus::Cleared;
    // What goes on stands before the quests and what is finished after them, but the order of
    // finished entries depends on which exist: "qqqprs" with a story, "qqqrp" without. A locked
    // boss rush keeps its first place without being chosen. With open puzzles index 1 is chosen
    // instead, without puzzles the first playable quest, as 3 in "rsqqq". A solved puzzle isn't
    // returned to either: "rqqqp" opens at 2.
    struct {
        PuzzleQuestStatus puzzles;
        TaleState story;
        RushState rush;
        const char* order;  // the order of quests, puzzles, story and boss rush
        int at, atFromPuzzle, atFromThird;
    } const cases[] = {
        {none, TaleState::None, RushState::None, "qqq", 1, 1, 0},
        {open, TaleState::Open, RushState::Open, "rspqqq", 0, 2, 0},
        {open, TaleState::Open, RushState::Locked, "rspqqq", 1, 2, 0},
        {open, TaleState::Done, RushState::Locked, "rpqqqs", 1, 1, 0},
        {open, TaleState::Open, RushState::None, "spqqq", 0, 1, 0},
        {solved, TaleState::None, RushState::Open, "rqqqp", 0, 2, 0},
        {none, TaleState::Open, RushState::Locked, "rsqqq", 3, 3, 0},
        {solved, TaleState::Done, RushState::Done, "qqqprs", 1, 1, 0},
        {solved, TaleState::None, RushState::Done, "qqqrp", 1, 1, 0},
        {none, TaleState::Done, RushState::Done, "qqqsr", 1, 1, 0},
    };
    for (auto const& [puzzles, story, rush, order, at, atFromPuzzle, atFromThird] : cases) {
        auto info = QuestsWith(puzzles, story, rush);
        std::string seen;
        // The letters follow the numeric values of the button types, so renumbering these changes
        // the text.
        for (auto const type : GenerateButtonTypeList(info)) seen += "qpsr"[int(type)];
        EXPECT_EQ(seen, order);
        EXPECT_EQ(InitialSelectCharaIndex(info, 0, false), at) << order;
        EXPECT_EQ(InitialSelectCharaIndex(info, 0, true), atFromPuzzle) << order;
        EXPECT_EQ(InitialSelectCharaIndex(info, 3, false), atFromThird) << "this opponent no longer exists: " << order;
        // Changes info, so it comes after the other checks. With extra quests open, the remembered
        // third quest wins even over coming from a puzzle: in "rspqqq" it is at 3 + 2 = 5.
        info.IsOpenExtra = true;
        EXPECT_EQ(InitialSelectCharaIndex(info, 3, true), int(seen.find('q')) + 2) << order;
    }
}

TEST(QuestList, KeepsDecksInOneLineAndForgetsBrokenOnes) {
    using Store = QuestLastUsedDeckSaveDataManager;
    // After the leading 1 and the quest come pairs of a stage and its deck. The deck's second part
    // is its ID, and the time behind the last & may be empty, but that & must be there.
    std::string const whole = "1,12,3001,0&5&2024-01-02 03:04:05,3002,1&2&";
    auto const data = Store::DeserializeSaveData(whole);
    EXPECT_EQ(Store::Serialize(data), whole);
    EXPECT_EQ(data.StageDeckTable.at(3001).ID, 5);
    EXPECT_FALSE(data.StageDeckTable.at(3002).CreatedTime);
    // A first number other than 1 empties the result, and so does a broken pair, which takes the
    // quest with it. A missing quest or an unreadable time costs nothing else: the deck stays.
    struct {
        const char* line;
        std::optional<int> quest;
        std::size_t decks;
    } const cases[] = {{"", {}, 0},
                       {"1,", {}, 0},
                       {"1,12", 12, 0},
                       {"2,12,3001,0&5&", {}, 0},
                       {"1,,3001,0&5&", {}, 1},
                       {"1,12,3001,0&5&yesterday", 12, 1},
                       {"1,12,3001", {}, 0},
                       {"1,12,3001,0&5", {}, 0},
                       {"1,12,x,0&5&", {}, 0}};
    for (auto const& [line, quest, decks] : cases) {
        auto const read = Store::DeserializeSaveData(line);
        EXPECT_EQ(read.QuestId, quest) << line;
        EXPECT_EQ(read.StageDeckTable.size(), decks) << line;
    }
}
}  // namespace quivel
