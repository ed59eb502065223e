// The third lesson: the exchange of first cards by a script, then a battle against the ordinary opponent.
#include "battle/view/lessons/tutorial_battle_mgr.h"

namespace battle {
std::unique_ptr<TutorialBattleMgr> MakeThirdLesson(const Lesson& lesson) { return std::make_unique<TutorialBattleMgr>(lesson); }
}  // namespace battle
