#pragma once
#include "net/requests/shop/series_tasks.h"

namespace quivel {
// The cards in a deck's details, including those given as rewards, but without basic cards. The featured card comes
// first. areLent: returns the cards on loan instead.
std::vector<ShopCommonRewardInfo> CardsOfDeck(const BuildDeckProductInfo&, bool areLent);
}  // namespace quivel
