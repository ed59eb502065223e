// What can be had for points and tickets. Where something isn't there, buttons that lead to it are hidden or grey.
#pragma once
#include <functional>

#include "screens/shop/packs/buy_packs.h"

namespace quivel {
bool IsPointExchangeThere();  // cards for the points that packs bring
void OpenPointExchange(PackPtr, std::function<void()> onExchanged);
void PurchaseSelectSkinCard(const PackPurchase&, BuyPacks buy);  // he says which leaders' cards he doesn't want
bool IsSpotCardExchangeThere();
void OpenSpotCardExchange();
bool IsItemShopThere();
void OpenItemShop();
}  // namespace quivel
