// Sums over all that both devices can see of a battle. The server compares those of both after each turn.
#pragma once
#include "battle/memory/card_list.h"

namespace engine {
class Json;
}
namespace battle {
struct NetworkConsistency {
    static engine::Json GetConsistency(const Battle&);  // "key1" to "key6": this device's side first
};
}  // namespace battle
