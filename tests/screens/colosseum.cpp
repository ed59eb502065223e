/*
 * Checks the texts that ColosseumTexts derives from the state of a run: the titles of single
 * battles and the line about the run as a whole. Each table row fills a fresh ArenaColosseum, and
 * short sample texts show which key was chosen and which number was put into it. The SystemText is
 * shared, so each test sets it before asking for texts and removes it at the end.
 */
#include <gtest/gtest.h>

#include "framework/util/system_text.h"
#include "screens/arena/colosseum/colosseum_texts.h"

using namespace quivel;
using Round = ArenaColosseum::eRound;

TEST(ColosseumTexts, NameTheBattlesOfAFinal) {
    SystemText::SetCurrent(std::make_unique<SystemText>());
    auto& texts = SystemText::Current().TextDictionary;
    texts.Set("Colosseum_0066", "final"), texts.Set("Colosseum_0082", "semifinal"),
        texts.Set("Colosseum_0083", "match {0}");
    texts.Set("Common_0103", "battle {0}");
    struct {
        Round round;
        int lossesAllowed;
        std::vector<bool> results;
        // BattleTitle counts from 0, so 2 and 3 ask for the third and fourth of 4 battles. In
        // FinalB a loss in the second battle gives numbered titles, while a loss only in the
        // fourth leaves "semifinal" and "final".
        const char *third, *last;
    } const cases[] = {{Round::Round2A, 1, {}, "battle 3", "battle 4"},
                       {Round::FinalA, 1, {true}, "semifinal", "final"},
                       {Round::FinalA, 2, {true, true}, "semifinal", "final"},
                       {Round::FinalB, 2, {true, false}, "match 3", "match 4"},
                       {Round::FinalB, 2, {true, true, true, false}, "semifinal", "final"}};
    for (auto const& [round, lossesAllowed, results, third, last] : cases) {
        ArenaColosseum now;
        now.Round = round, now.BattleMax = 4, now.FinalRoundEliminateCount = lossesAllowed,
        now.BattleResultList = results;
        EXPECT_EQ(ColosseumTexts(now).BattleTitle(2), third) << int(round) << lossesAllowed;
        EXPECT_EQ(ColosseumTexts(now).BattleTitle(3), last) << int(round) << lossesAllowed;
    }
    SystemText::SetCurrent(nullptr);
}

TEST(ColosseumTexts, SayWhatIsStillToBeWon) {
    SystemText::SetCurrent(std::make_unique<SystemText>());
    auto& texts = SystemText::Current().TextDictionary;
    texts.Set("Colosseum_0034", "in group A"), texts.Set("Colosseum_0035", "{0} more"),
        texts.Set("Colosseum_0096", "took {0}");
    texts.Set("Colosseum_0036_Group", "{0} more"), texts.Set("Colosseum_0097_Group", "took {1}"),
        texts.Set("Colosseum_0037_Group", "in the final"), texts.Set("Colosseum_0022", "out");
    // With 3 wins needed from 5 battles, 1 win and 1 loss give 3 - 1 = "2 more". After 1 win and 3
    // losses one battle is left, and 1 + 1 falls short of 3, so the text is "took 3". isFinish
    // gives that text even while battles remain.
    struct {
        Round round, next;
        int wins, losses;
        const char* text;
        ArenaColosseum::eStageNo stage = ArenaColosseum::eStageNo::None;
        bool isFinish = false;
    } const cases[] = {{Round::Round1, Round::None, 1, 1, "2 more"},
                       {Round::Round1, Round::None, 1, 1, "took 3", ArenaColosseum::eStageNo::None, true},
                       {Round::Round1, Round::None, 1, 3, "took 3"},
                       {Round::Round1, Round::Round2A, 3, 0, "in group A"},
                       {Round::Round1, Round::None, 4, 0, "", ArenaColosseum::eStageNo::Stage1, true},
                       {Round::Round2B, Round::Undecided, 4, 0, "", ArenaColosseum::eStageNo::Stage1, true},
                       {Round::Round2B, Round::Undecided, 0, 2, "3 more"},
                       {Round::Round2A, Round::FinalB, 0, 3, "took 3"},
                       {Round::Round2A, Round::FinalA, 3, 0, "in the final"},
                       {Round::Round2B, Round::Lose, 1, 0, "out"},
                       {Round::Round2B, Round::Undecided, 0, 0, "out", ArenaColosseum::eStageNo::FinalStage}};
    for (auto const& [round, next, wins, losses, text, stage, isFinish] : cases) {
        ArenaColosseum now;
        now.IsFinish = isFinish;
        now.StageNo = stage, now.Round = round, now.NextRound = next, now.BattleMax = 5, now.ClearWinNum = 3,
        now.WinBattleNum = wins;
        // Only the number of entries matters, as the battles played. They are all false even in
        // rows with wins, which WinBattleNum supplies.
        now.BattleResultList.assign(std::size_t(wins + losses), false);
        EXPECT_EQ(ColosseumTexts(now).RunStatus(), text) << int(round) << wins << losses;
    }
    SystemText::SetCurrent(nullptr);
}
