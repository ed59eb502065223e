#pragma once
#include "battle/view/result/result_parts.h"

namespace quivel {
void ChooseLesson();  // from a list, and then it begins
void BeginLessonAgain(battle::ResultActions::Leave, std::function<void()>);
void LeaveLesson(battle::BattleControl&, bool hasWon);  // back to the list
}  // namespace quivel
