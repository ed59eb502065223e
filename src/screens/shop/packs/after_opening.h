#pragma once
#include "engine/core/routine.h"
#include "screens/shop/packs/gacha_ui_param.h"

namespace quivel {
// What opened packs bring besides their cards, one after the other: rewards, missions, enough points for a card.
engine::Routine ShowWhatFollows(std::shared_ptr<const OpenedPacks>, std::function<void(PackPtr)> exchange);
}  // namespace quivel
