// How a pack is paid: for money or tickets, some at once or as many as the player likes, or free. A new way is a row.
#pragma once
#include "net/requests/shop/pack_config.h"
#include "screens/shop/shared/ways_to_pay.h"

namespace quivel {
struct PackWay {
    CardPackType kind;
    UserGoods::Type goods;                            // FreeGachaCount: free
    int packs;                                        // at once; 0: the player says how many
    bool choosesClass = false, choosesCards = false;  // before he buys
};
const PackWay* PackWayOf(CardPackType);  // none: this screen doesn't sell that way

int GetMinimumPurchasePackNum(const PackChildGachaInfo&);
int GetAblePackNumByGachaInfo(const PackConfig&, const PackChildGachaInfo&);  // now, 10 at most
Price PriceOf(const PackChildGachaInfo&, int packs);

// What stands on sale beside a pack, in this order.
struct PackOffer {
    const PackChildGachaInfo* info = nullptr;  // of the pack
    int packs = 0;                             // that its price is for
    const char* soldOut = nullptr;             // key of a text: no more can be bought
    bool isAffordable = true;                  // too few crystals can be helped, so those always are
    bool hasMorePoints = false;
};
std::vector<PackOffer> OffersOf(const PackConfig&);
}  // namespace quivel
