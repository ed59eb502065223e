// A device that does nothing but what the battle server has told another one. Whoever has come to something else than
// the referee is innocent if this one comes to the same: then the other player's records were wrong.
#pragma once
#include "battle/referee/referee.h"

namespace engine {
class Json;
}

namespace battle {
// heard: all that the device of that player has said and heard, [{"isOwn": …, "message": …}, …]. Answers its check sums,
// "battleCode", and "hasLied" if an honest device would have told something else of what its skills did and asked.
engine::Json AskWitness(const ICardSource&, const RefereeStart&, bool isOne, const engine::Json& heard);
}  // namespace battle
