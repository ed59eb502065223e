// How lessons end: only the title for the first ones; those of a class show the whole result, explain once more, and
// lead home.
#pragma once
#include "battle/view/result/result_parts.h"

namespace battle {
const ResultKind* KindOfLessonResult(bool isWin);  // none: the battle that is running is no lesson
void LeaveLesson(BattleControl&, bool hasWon);
}  // namespace battle
