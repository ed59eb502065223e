// What can be had for points and other goods.
#pragma once
#include <functional>

#include "screens/shop/packs/buy_packs.h"

namespace quivel {
void OpenPointExchange(PackPtr, std::function<void()> onExchanged);  // a card for the points that packs bring
void PurchaseSelectSkinCard(const PackPurchase&, BuyPacks buy);      // he says which leaders' cards he doesn't want
void OpenSpotCardExchange();                                         // cards on loan for spot points
void OpenItemShop();                                                 // items for other goods
}  // namespace quivel
