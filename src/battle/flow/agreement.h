// What both clients of an online battle and its referee must agree on: checksums and the result.
#pragma once
#include "battle/model/battle.h"

namespace engine {
class Json;
}
namespace battle {
// Checksums {"key1": "…", … "key6": "…"} of leader, hand and board, first the player's. The opponent's client has them
// the other way round.
engine::Json GetConsistency(const Battle&);
// Returns the player's result as a RESULT_CODE, or 0 while the battle goes on. `special` is 107 or 108 if a card's text
// has ended the battle.
int JudgeCurrentFinishStatus(const Battle&, int special = 0);
}  // namespace battle
