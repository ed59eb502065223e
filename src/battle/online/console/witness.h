// Decides who is to blame if a client and the referee disagree. It replays what that client sent and received. If it
// gets the same result as the client, then the opponent's records were wrong.
#pragma once
#include "battle/referee/referee.h"

namespace engine {
class Json;
}

namespace battle {
// heard: all messages of that player's client, [{"isOwn": …, "message": …}, …]. Returns its checksums, "battleCode",
// and "hasLied" if an honest client would have sent other records.
engine::Json AskWitness(const ICardSource&, const RefereeStart&, bool isOne, const engine::Json& heard);
}  // namespace battle
