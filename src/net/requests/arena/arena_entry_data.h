// The price of entering an arena mode.
#pragma once
#include "masterdata/player_static_data.h"
#include "net/requests/shop/sale_info.h"

namespace quivel {
// How an entry is paid ("consume_item_type").
enum class eARENA_PAY { None, Crystal, Ticket = 3, Rupy, Free };

struct ArenaEntryDataBase {
    bool isJoin = false;  // a run is active
    int crystalCost = 0, rupyCost = 0, ticketCost = 0;
    ShopExpirtyInfo ExpirtyInfo;
    PlayerStaticData::LootBoxType LootBoxType = PlayerStaticData::LootBoxType::MAX;
    int CostOf(eARENA_PAY way) const {
        return way == eARENA_PAY::Crystal  ? crystalCost
               : way == eARENA_PAY::Ticket ? ticketCost
               : way == eARENA_PAY::Rupy   ? rupyCost
                                           : 0;
    }
};
}  // namespace quivel
