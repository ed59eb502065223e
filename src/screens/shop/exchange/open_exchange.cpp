#include "screens/shop/exchange/open_exchange.h"

namespace quivel {
// All of them are still to come.
bool IsPointExchangeThere() { return false; }
void OpenPointExchange(PackPtr, std::function<void()>) {}
bool IsSpotCardExchangeThere() { return false; }
void OpenSpotCardExchange() {}
bool IsItemShopThere() { return false; }
void OpenItemShop() {}
}  // namespace quivel
