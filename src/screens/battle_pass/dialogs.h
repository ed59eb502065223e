// Dialogs that advertise and sell the premium pass.
#pragma once
#include <functional>
#include <optional>

#include "net/requests/battle_pass/battle_pass_tasks.h"

namespace quivel {
struct BattlePassPurchaseDialog {
    // battlePassViewUpdate: called whenever the server may have new data; not needed outside the battle pass's screen.
    // season: the season whose rewards the player has seen, if any.
    static void Create(std::function<void()> battlePassViewUpdate, std::optional<int> season = {});
};
struct BattlePassAppealDialog {  // shows what the premium pass would have brought so far
    static void Create(const BattlePassInfo&, std::function<void()> battlePassViewUpdate);
};
}  // namespace quivel
