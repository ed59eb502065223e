// What the devices of an online battle and its referee must see alike.
#pragma once
#include "battle/model/battle.h"

namespace engine {
class Json;
}
namespace battle {
// {"key1": "…", … "key6": "…"}: leader, hand and cards in play, the player's first. The other device has them swapped.
engine::Json GetConsistency(const Battle&);
// How the battle stands for the player, as a RESULT_CODE; 0: it goes on. `special`: 107 or 108 once one side has won by
// a card's text.
int JudgeCurrentFinishStatus(const Battle&, int special = 0);
}  // namespace battle
