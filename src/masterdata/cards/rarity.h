// The values of CardParameter::Rarity.
#pragma once

namespace quivel {
struct CardRarity {
    static constexpr int BRONZE = 1, SILVER = 2, GOLD = 3, LEGEND = 4;
};
}  // namespace quivel
