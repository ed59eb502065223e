// How other screens call the one of card packs.
#pragma once
#include <memory>
#include <optional>

#include "net/requests/shop/pack_tasks.h"

namespace quivel {
struct OpenedPacks {
    PackOpenDetail cards;
    PackPtr pack;
    bool isSkipped = false;         // the player hasn't seen them all
    bool wereExchangeable = false;  // his pack points were enough for a card before
    bool wasTutorial = false;       // his very first ones
};
struct GachaUIParam {
    std::optional<int> packId;                       // that is seen first
    std::shared_ptr<const OpenedPacks> opened = {};  // he comes from the show of these
};
}  // namespace quivel
