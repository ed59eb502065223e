// The questions between a button and a purchase of packs: how many, for which class, for this price?
#pragma once
#include <functional>

#include "net/requests/shop/pack_tasks.h"
#include "screens/shop/shared/purchase_confirm.h"

namespace quivel {
struct PackPurchase {
    PackPtr pack;
    const PackChildGachaInfo* info = nullptr;  // of the pack
    int packs = 1;
    std::vector<int> excludeCardIds = {};
    int classId = 0;  // of a starter pack
};
using BuyPacks = std::function<void(const PackPurchase&)>;
void AskToBuyPacks(PackPtr, const PackChildGachaInfo&, BuyPacks buy);
void CreatePurchasePackConfirmDialog(const PackPurchase&, BuyPacks buy);
void StarterPackClassSelect(const PackPurchase&, BuyPacks buy);
std::vector<PurchaseQuestion::Points> PointsOf(const PackPurchase&);  // that it brings, and free packs that it takes
}  // namespace quivel
