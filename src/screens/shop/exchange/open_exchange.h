// Exchanging points and other goods.
#pragma once
#include <functional>

#include "screens/shop/packs/buy_packs.h"

namespace quivel {
void OpenPointExchange(PackPtr, std::function<void()> onExchanged);  // a card for pack points
void PurchaseSelectSkinCard(const PackPurchase&, BuyPacks buy);      // lets the player exclude cards of owned leaders
void OpenSpotCardExchange();                                         // cards on loan for spot points
void OpenItemShop();                                                 // items for other goods
}  // namespace quivel
