// The questions before packs are bought: how many, for which class, and whether the price is right.
#pragma once
#include <functional>

#include "net/requests/shop/pack_tasks.h"
#include "screens/shop/shared/purchase_confirm.h"

namespace quivel {
struct PackPurchase {
    PackPtr pack;
    const PackChildGachaInfo* info = nullptr;  // one of the pack's offers
    int packs = 1;
    std::vector<int> excludeCardIds = {};
    int classId = 0;  // for starter packs
};
using BuyPacks = std::function<void(const PackPurchase&)>;
void AskToBuyPacks(PackPtr, const PackChildGachaInfo&, BuyPacks buy);
void CreatePurchasePackConfirmDialog(const PackPurchase&, BuyPacks buy);
void StarterPackClassSelect(const PackPurchase&, BuyPacks buy);
std::vector<PurchaseQuestion::Points> PointsOf(const PackPurchase&);  // points gained, and free packs used
}  // namespace quivel
