// How lessons end: only the title for the first ones; those of a class show the whole result, explain once more, and
// lead home.
#pragma once

namespace battle {
class BattleControl;
void LeaveLesson(BattleControl&, bool hasWon);
}  // namespace battle
