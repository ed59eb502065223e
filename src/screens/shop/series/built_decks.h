#pragma once
#include "net/requests/shop/series_tasks.h"

namespace quivel {
// What a deck's detail lists: its cards, but for basic ones, with those that come as its reward; the one it is known for
// first. areLent: those that are only on loan, in their place.
std::vector<ShopCommonRewardInfo> CardsOfDeck(const BuildDeckProductInfo&, bool areLent);
}  // namespace quivel
