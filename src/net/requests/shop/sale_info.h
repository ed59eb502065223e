// What all shops tell about their goods: prices, contents, end of the sale.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace engine {
class Json;
}

namespace quivel {
// A sale ends at a certain time, or when a card set is released. Many never end.
struct ShopExpirtyInfo {
    static constexpr const char* JSON_KEY = "sales_period_info";
    ShopExpirtyInfo() = default;
    explicit ShopExpirtyInfo(const engine::Json& period);
    std::string GetText() const;  // "" if it never ends
    bool IsEnableText() const { return SaleEndSeries || !SaleEndTimeText.empty(); }
    std::optional<int> SaleEndSeries;
    std::string SaleEndTimeText;  // for display
};

enum class SalesType { free, crystal, rupy, ticket };  // how a product is paid for: "sales_type" in requests

// The price of a product. Without a price in some currency, it can't be bought with it. If it is free, the prices don't
// matter.
struct ShopCommonSaleInfo {
    std::string name, path;  // name: may have line breaks; path: the picture's name
    bool isFree = false;
    std::optional<int> costCrystal, costRupy, costTicket, haveTicketNum;
    std::optional<std::int64_t> costTicketItemId;
    ShopExpirtyInfo expirtyTimeInfo;
};

struct ShopCommonRewardInfo {
    ShopCommonRewardInfo() = default;
    ShopCommonRewardInfo(int type, std::int64_t id, int num) : Type(type), UserGoodsId(id), Num(num) {}
    explicit ShopCommonRewardInfo(const engine::Json& row);  // {"reward_type", "reward_detail_id", "reward_number", …}
    int Type = 0;                                            // UserGoods::Type
    std::int64_t UserGoodsId = 0;
    int Num = 0;
    bool IsAlreadyGet = false;
};
std::vector<ShopCommonRewardInfo> ReadShopRewards(const engine::Json& list);

// A reward for the third purchase, for example, or for completing a series.
struct PurchaseRewardInfo {
    std::string PurchaseNthText;
    std::vector<ShopCommonRewardInfo> RewardInfoList;
    bool IsGet = false;
};
}  // namespace quivel
