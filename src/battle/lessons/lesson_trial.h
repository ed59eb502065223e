// Runs a lesson's script for both sides, without a screen. Checks that each step is legal, and that the lesson ends
// when it should.
#pragma once
#include <string>

#include "battle/lessons/lesson.h"

namespace battle {
struct LessonTrial {
    std::string Problem;  // empty: all steps were legal, and the last one won
    int Steps = 0, Dialogs = 0;
};
LessonTrial TryLesson(const Lesson&, const ICardSource&, IBattleContext&);
}  // namespace battle
