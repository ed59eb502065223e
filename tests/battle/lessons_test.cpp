// Tests the scripts of the lessons with the rules alone.
#include <gtest/gtest.h>

#include "battle/duel/sample_cards.h"
#include "battle/lessons/lesson_trial.h"

namespace battle {
TEST(Lessons, CanBeFinished) {
    SampleCards const sample(SOURCE_DIR "/build/content");
    IBattleContext silent;
    // Indexed by TutorialNumber - 1, so lesson 4 must show 7 dialogs. A further lesson that isn't
    // free needs an entry here.
    constexpr int dialogs[] = {9, 9, 0, 7, 6, 7, 7, 7, 7, 7, 9};  // the number of dialogs in each lesson
    for (auto const& lesson : Lessons()) {
        if (lesson.IsFree()) continue;
        auto const trial = TryLesson(lesson, sample.Cards, silent);
        EXPECT_EQ(trial.Problem, "") << "lesson " << lesson.TutorialNumber;
        EXPECT_EQ(trial.Dialogs, dialogs[lesson.TutorialNumber - 1]);
    }
    // The problem's text must name a step that the cards don't allow.
    auto const& first = LessonOf(1);
    // Changes a copy, so the mistakes don't add up and each text below has a single cause.
    auto const problemOf = [&](auto change) {
        Lesson changed = first;
        change(changed);
        return TryLesson(changed, sample.Cards, silent).Problem;
    };
    constexpr int bear = 100011040, spell = 100014010;
    EXPECT_EQ(problemOf([&](Lesson& l) { l.PlayerActions[0][1].Operation.Card.Index = bear; }),
              "player's step 1.2: 100011040 is not there");
    // The deck gets the card as well, so the step gets past the check that the card is there and
    // fails when it is played.
    EXPECT_EQ(problemOf([&](Lesson& l) { l.EnemyDeck[0] = bear, l.EnemyActions[0][0].Operation.Card.Index = bear; }),
              "enemy's step 1.1: 100011040 cannot be played");
    // The indexes [1][3] count from 0 and the text counts from 1, which makes step 2.4.
    EXPECT_EQ(problemOf([&](Lesson& l) {
                  l.PlayerDeck[1] = spell, l.PlayerActions[1][1] = {},
                  l.PlayerActions[1][3].Operation.Card.Index = spell;
              }),
              "player's step 2.4: 100014010 asks for a target");
    // An emptied step isn't a problem in itself. It shows up at a later step, here 2.2.
    EXPECT_EQ(problemOf([&](Lesson& l) { l.PlayerActions[0][1] = {}; }), "player's step 2.2: 100011010 is not there");
    EXPECT_EQ(problemOf([&](Lesson& l) { l.Enemy.MaxLife = 10; }), "player's step 5.12: the opponent is still there");
}
}  // namespace battle
