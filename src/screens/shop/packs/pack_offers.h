// The ways to pay for packs: with money or tickets, in a fixed or chosen number, or free. To add a way, add a row.
#pragma once
#include "net/requests/shop/pack_config.h"
#include "screens/shop/shared/ways_to_pay.h"

namespace quivel {
struct PackWay {
    CardPackType kind;
    UserGoods::Type goods;                            // FreeGachaCount: free
    int packs;                                        // in one purchase; 0: the player chooses the number
    bool choosesClass = false, choosesCards = false;  // the player chooses these before buying
};
const PackWay* PackWayOf(CardPackType);  // null if this screen doesn't offer that way

int GetMinimumPurchasePackNum(const PackChildGachaInfo&);
int GetAblePackNumByGachaInfo(const PackConfig&, const PackChildGachaInfo&);  // possible number now, 10 at most
Price PriceOf(const PackChildGachaInfo&, int packs);

// An offer for a pack. The list has the order of the screen.
struct PackOffer {
    const PackChildGachaInfo* info = nullptr;  // one of the pack's offers
    int packs = 0;                             // number of packs for this price
    const char* soldOut = nullptr;             // text id of the reason why no more can be bought
    bool isAffordable = true;                  // always true for crystals, because the player can buy more
    bool hasMorePoints = false;
};
std::vector<PackOffer> OffersOf(const PackConfig&);
}  // namespace quivel
