#pragma once
#include <string>

#include "masterdata/user_goods.h"
#include "net/requests/shop/sale_info.h"

namespace quivel {
// Rewards in one line: the kinds of goods, each named once, in this order.
struct GachaUtil {
    static std::string GetRewardListGoodsTypeName(const UserGoods&);  // "" for a kind that isn't among them
    static int GetRewardListSortIndex(const UserGoods&);
    // "With: leader, sleeve"; "" without rewards.
    static std::string GetRewardListText(std::string_view headerId, const std::vector<ShopCommonRewardInfo>&);
};
}  // namespace quivel
