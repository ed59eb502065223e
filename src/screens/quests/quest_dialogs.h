// Two lists of the quests: what their points bring, and what there is to be done.
#pragma once
#include <functional>

#include "screens/rows.h"

namespace quivel {
class DialogBase;
void OpenQuestPoints(std::function<void(int unreceived)> onCount);  // whenever the number of waiting rewards is known
void OpenQuestMissions(std::function<void(DialogBase*)> done);      // done: with the open list, or none
ScreenRows QuestDialogRows();
}  // namespace quivel
