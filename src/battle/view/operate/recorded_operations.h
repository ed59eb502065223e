// Recorded operations of a battle, played again one by one: a battle that was broken off comes back so, and a test
// plays its moves. They act through OperateMgr like everybody else. Bodies: recorded_operations.cpp.
#pragma once
#include <vector>

#include "battle/flow/operation.h"

namespace battle {
class ShownBattle;

struct AutoTestBattleMgr {
    static std::vector<int> CreateDeckIds(const engine::Json& player);
    // What nobody knows is left out, with a line in the log. Throws for a damaged one.
    static std::vector<Operation> CreateOperationCommands(const engine::Json& actions);
    // False: it is not possible here. The player was told; nobody goes on with the rest.
    [[nodiscard]] static bool Operate(ShownBattle&, Operation);
};
}  // namespace battle
