// Parameters for opening the screen of card packs.
#pragma once
#include <memory>
#include <optional>

#include "net/requests/shop/pack_tasks.h"

namespace quivel {
struct OpenedPacks {
    PackOpenDetail cards;
    PackPtr pack;
    bool isSkipped = false;         // the player has skipped some of them
    bool wereExchangeable = false;  // the player already had enough pack points for a card
    bool wasTutorial = false;       // opened in the tutorial
};
struct GachaUIParam {
    std::optional<int> packId;                       // the pack to show first
    std::shared_ptr<const OpenedPacks> opened = {};  // set when returning from the opening of these packs
};
}  // namespace quivel
