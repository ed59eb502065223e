// Repeats recorded operations without showing them. Interrupted battles are restored this way, and tests replay
// battles.
#pragma once
#include <vector>

#include "battle/flow/operation.h"

namespace battle {
struct AutoTestBattleMgr {
    static std::vector<int> CreateDeckIds(const engine::Json& player);
    // Unknown operations are logged and skipped. Throws if a record is damaged.
    static std::vector<Operation> CreateOperationCommands(const engine::Json& actions);
    // Returns false if the operation isn't possible. The caller must then skip the rest.
    [[nodiscard]] static bool Operate(Battle&, Operation);
};
}  // namespace battle
