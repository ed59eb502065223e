// The end of lessons. The first lessons only show the result's title. Class lessons show the whole result and a last
// explanation, and lead home.
#pragma once

namespace battle {
class BattleControl;
void LeaveLesson(BattleControl&, bool hasWon);
}  // namespace battle
