// Two lists of the quests: the rewards for points, and the missions.
#pragma once
#include <functional>

#include "screens/rows.h"

namespace quivel {
class DialogBase;
void OpenQuestPoints(std::function<void(int unreceived)> onCount);  // onCount: reports the unreceived rewards
void OpenQuestMissions(std::function<void(DialogBase*)> done);      // done: receives the open dialog, or null
ScreenRows QuestDialogRows();
}  // namespace quivel
