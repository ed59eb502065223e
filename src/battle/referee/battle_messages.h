// Converts messages between the battle server and the referee: what a client sent, and what the other client receives
// instead. Only the fields named here are passed on.
#pragma once
#include "battle/referee/referee.h"

namespace engine {
class Json;
}
namespace battle {
RefereeStart ReadStart(const engine::Json&);

struct SentAction {
    Operation Done;
    std::vector<int> FromDeck;
};
// Throws if no client would send this. The start and end of a turn are operations, too.
SentAction ReadAction(const engine::Json& message, bool isOne);
engine::Json WriteTold(const engine::Json& message, const Told&, const Referee&, bool isOne);
}  // namespace battle
