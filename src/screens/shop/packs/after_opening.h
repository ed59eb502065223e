#pragma once
#include "engine/core/routine.h"
#include "screens/shop/packs/gacha_ui_param.h"

namespace quivel {
// Shows what the packs have brought besides cards, one after another: rewards, completed missions, and enough points
// for a card.
engine::Routine ShowWhatFollows(std::shared_ptr<const OpenedPacks>, std::function<void(PackPtr)> exchange);
}  // namespace quivel
