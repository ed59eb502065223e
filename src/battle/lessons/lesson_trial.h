// Plays a lesson's script on the rules alone, both sides of it: do the cards allow each step, and does it end when it
// should?
#pragma once
#include <string>

#include "battle/lessons/lesson.h"

namespace battle {
struct LessonTrial {
    std::string Problem;  // "": every step was possible, and the last one has won
    int Steps = 0, Dialogs = 0;
};
LessonTrial TryLesson(const Lesson&, const ICardSource&, IBattleContext&);
}  // namespace battle
