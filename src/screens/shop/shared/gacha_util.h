#pragma once
#include <string>

#include "masterdata/user_goods.h"
#include "net/requests/shop/sale_info.h"

namespace quivel {
// Lists rewards in one line: each type of goods is named once, in a fixed order.
struct GachaUtil {
    static std::string GetRewardListGoodsTypeName(const UserGoods&);  // "" for types that aren't listed
    static int GetRewardListSortIndex(const UserGoods&);
    // For example "With: leader, sleeve". "" if there are no rewards.
    static std::string GetRewardListText(std::string_view headerId, const std::vector<ShopCommonRewardInfo>&);
};
}  // namespace quivel
