#pragma once
#include <string>

#include "masterdata/user_goods.h"

namespace quivel {
// Rewards in one line: the kinds of goods, each named once, in this order.
struct GachaUtil {
    static std::string GetRewardListGoodsTypeName(const UserGoods&);  // "" for a kind that isn't among them
    static int GetRewardListSortIndex(const UserGoods&);
};
}  // namespace quivel
