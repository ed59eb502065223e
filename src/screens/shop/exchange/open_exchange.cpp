#include "screens/shop/exchange/open_exchange.h"

namespace quivel {
// All of them are still to come.
bool IsPointExchangeThere() { return false; }
void OpenPointExchange(PackPtr, std::function<void()>) {}
void PurchaseSelectSkinCard(const PackPurchase& purchase, BuyPacks buy) {
    CreatePurchasePackConfirmDialog(purchase, std::move(buy));  // any of them
}
bool IsSpotCardExchangeThere() { return false; }
void OpenSpotCardExchange() {}
bool IsItemShopThere() { return false; }
void OpenItemShop() {}
}  // namespace quivel
