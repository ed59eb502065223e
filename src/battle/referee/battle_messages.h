// What the battle server and the referee say to each other of messages: what a device has sent, and what the other one
// gets in its place. Nothing is passed on that isn't named here.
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
// Throws for what no device sends. A turn's start and end are operations as well.
SentAction ReadAction(const engine::Json& message, bool isOne);
engine::Json WriteTold(const engine::Json& message, const Told&, const Referee&, bool isOne);
}  // namespace battle
