// The box for the winner of a ranked battle. The opening, the menu and the result show it.
#pragma once
#include <optional>

#include "game/panels/rank_winner_reward.h"

namespace battle {
class ShownBattle;
std::optional<quivel::RankWinnerReward> AnnouncedReward(const ShownBattle&);  // none: this battle has no such box
}  // namespace battle
