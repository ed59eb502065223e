// What the shops' answers tell of their goods: prices, what is in them, until when they are sold.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace engine {
class Json;
}

namespace quivel {
// A sale ends at some time, or when a card set comes out; many have no end.
struct ShopExpirtyInfo {
    static constexpr const char* JSON_KEY = "sales_period_info";
    ShopExpirtyInfo() = default;
    explicit ShopExpirtyInfo(const engine::Json& period);
    std::string GetText() const;  // "" without an end
    bool IsEnableText() const { return SaleEndSeries || !SaleEndTimeText.empty(); }
    std::optional<int> SaleEndSeries;
    std::string SaleEndTimeText;  // for players
};

enum class SalesType { free, crystal, rupy, ticket };  // how a product was paid: "sales_type" of a purchase

// What one product costs. Without a price it can't be had for that; a free one is taken whatever stands here.
struct ShopCommonSaleInfo {
    std::string name, path;  // it may hold line breaks; the picture's name
    bool isFree = false;
    std::optional<int> costCrystal, costRupy, costTicket, haveTicketNum;
    std::optional<std::int64_t> costTicketItemId;
    ShopExpirtyInfo expirtyTimeInfo;
};

struct ShopCommonRewardInfo {
    ShopCommonRewardInfo() = default;
    ShopCommonRewardInfo(int type, std::int64_t id, int num) : Type(type), UserGoodsId(id), Num(num) {}
    explicit ShopCommonRewardInfo(const engine::Json& row);  // {"reward_type", "reward_detail_id", "reward_number", …}
    int Type = 0;                                            // a kind of goods
    std::int64_t UserGoodsId = 0;
    int Num = 0;
    bool IsAlreadyGet = false;
};
std::vector<ShopCommonRewardInfo> ReadShopRewards(const engine::Json& list);

// What there is for the third purchase, or for all of a series.
struct PurchaseRewardInfo {
    std::string PurchaseNthText;
    std::vector<ShopCommonRewardInfo> RewardInfoList;
    bool IsGet = false;
};
}  // namespace quivel
