#include "screens/shop/shared/gacha_util.h"

#include <algorithm>
#include <limits>

#include "engine/core/log.h"
#include "masterdata/master.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
struct Kind {
    int order;
    const char* name;
};
Kind KindOf(const UserGoods& goods) {
    auto const& master = *Master::Current();
    switch (goods.GoodsType) {
        case UserGoods::Type::Skin:
            return {0, "Shop_0229"};
        case UserGoods::Type::Emblem:
            return {1, "Shop_0228"};
        case UserGoods::Type::Sleeve: {
            auto const* const sleeve = master.SleeveMgr.Get(goods.Id);
            return sleeve && sleeve->IsPremiumSleeve ? Kind{3, "Shop_0230"} : Kind{2, "Shop_0227"};
        }
        case UserGoods::Type::Degree: {
            auto const* const degree = master.DegreeMgr.Get(goods.Id);
            return {4, degree && degree->IsPremium ? "Shop_0250" : "Shop_0231"};
        }
        case UserGoods::Type::MyPageBG:
            return {5, "MyPage_0102"};
        default:
            engine::LogError("unsupported UserGoods.Type : " + std::to_string(int(goods.GoodsType)));
            return {std::numeric_limits<int>::max(), nullptr};
    }
}
}  // namespace

std::string GachaUtil::GetRewardListGoodsTypeName(const UserGoods& goods) {
    auto const kind = KindOf(goods);
    return kind.name ? Text(kind.name) : "";
}
int GachaUtil::GetRewardListSortIndex(const UserGoods& goods) { return KindOf(goods).order; }
std::string GachaUtil::GetRewardListText(std::string_view headerId, const std::vector<ShopCommonRewardInfo>& rewards) {
    std::vector<UserGoods> goods;
    for (auto const& reward : rewards) goods.emplace_back(UserGoods::Type(reward.Type), reward.UserGoodsId);
    std::ranges::stable_sort(goods, {}, GetRewardListSortIndex);
    std::vector<std::string> names;
    for (auto const& one : goods)
        if (auto name = GetRewardListGoodsTypeName(one); !name.empty() && !std::ranges::count(names, name))
            names.push_back(std::move(name));
    std::string text;
    for (auto const& name : names) text += (text.empty() ? Text(headerId) : Text("Shop_0226")) + name;
    return text;
}
}  // namespace quivel
