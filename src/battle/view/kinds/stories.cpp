// Chapters of the story. Its lessons are kinds of their own (view/lessons/tutorial_result.cpp).
#include "battle/view/manager/battle_kinds.h"
#include "battle/view/manager/single_battle_mgr.h"

namespace battle {
const BattleKind StoryKind{.Make = MakeSingleBattle,
                           .Result = {.sequence = {.steps = LotteryAndPassSteps}},
                           .Deck = BattleKind::Keeps::Choice};
}  // namespace battle
