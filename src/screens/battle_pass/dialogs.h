// What leads to the premium pass, and its purchase.
#pragma once
#include <functional>

#include "net/requests/battle_pass/battle_pass_tasks.h"

namespace quivel {
struct BattlePassPurchaseDialog {
    // battlePassViewUpdate: called whenever the server may know something new; none outside the battle pass's screen.
    static void Create(std::function<void()> battlePassViewUpdate);
};
struct BattlePassAppealDialog {  // all that the premium pass would have brought by now
    static void Create(const BattlePassInfo&, std::function<void()> battlePassViewUpdate);
};
}  // namespace quivel
