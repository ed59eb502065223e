// Recorded operations of a battle, done again one by one where nobody looks: a battle that was broken off comes back so,
// and a test plays its moves. Bodies: recorded_operations.cpp.
#pragma once
#include <vector>

#include "battle/flow/operation.h"

namespace battle {
struct AutoTestBattleMgr {
    static std::vector<int> CreateDeckIds(const engine::Json& player);
    // What nobody knows is left out, with a line in the log. Throws for a damaged one.
    static std::vector<Operation> CreateOperationCommands(const engine::Json& actions);
    // False: it is not possible here, and nobody goes on with the rest.
    [[nodiscard]] static bool Operate(Battle&, Operation);
};
}  // namespace battle
