// What leads to the premium pass, and its purchase.
#pragma once
#include <functional>
#include <optional>

#include "net/requests/battle_pass/battle_pass_tasks.h"

namespace quivel {
struct BattlePassPurchaseDialog {
    // battlePassViewUpdate: called whenever the server may know something new; none outside the battle pass's screen.
    // season: whose rewards he has seen, if any.
    static void Create(std::function<void()> battlePassViewUpdate, std::optional<int> season = {});
};
struct BattlePassAppealDialog {  // all that the premium pass would have brought by now
    static void Create(const BattlePassInfo&, std::function<void()> battlePassViewUpdate);
};
}  // namespace quivel
