// Exchanging goods: items for items, borrowed cards for spot points, a card of a pack for pack points.
#pragma once
#include <array>

#include "masterdata/cards/card_base_prm.h"
#include "masterdata/user_goods.h"
#include "net/requests/request.h"
#include "net/requests/shop/sale_info.h"

namespace quivel {
// ---- items
struct ItemPurchaseData {
    int purchase_id = 0;
    UserGoods::Type purchase_item_type{};
    std::int64_t PurchaseUserGoodsId = 0;
    int purchase_item_num = 0;
    std::string purchase_name, textureName;  // of the item that the player gets
    UserGoods::Type require_item_type{};
    std::int64_t RequireUserGoodsId = 0;
    int require_item_num = 0;
    bool isMonthryReset = false;
    int rest = 0;  // how many exchanges are left
};
std::vector<ItemPurchaseData> ReadItemPurchases(const engine::Json&);
inline constexpr Request<std::vector<ItemPurchaseData>()> ItemPurchaseInfoTask{
    ApiType::ItemPurchaseInfo, {}, ReadItemPurchases};

inline constexpr Request<void(int, int)> ItemPurchaseBuyTask{
    ApiType::ItemPurchaseBuy, {"purchase_id", "rest"}, nullptr, spending};  // rest: the number that the player has seen

// ---- cards, by class, neutral cards first
inline constexpr int ClassLists = ClassCount + 1;
template <class Card>
using CardsByClass = std::array<std::vector<Card>, ClassLists>;

struct SpotCardExchangeInfo {
    enum class ExchangeStatus { EnableExchange, AlreadyExchange, LimitOver };
    static constexpr int ExchangeNum = 1;
    int CardId = 0, PackId = 0;
    ExchangeStatus SpotCardExchangeStatus{};
    int ExchangePoint = 0;
    bool IsPrereleaseCard = false;
    std::string GetExchangeCardText() const, GetExchangeCardTextSmall() const;
};
struct PrereleaseExchangeInfo {  // cards of a set that isn't released yet
    bool IsPrerelease = false;
    int RemainingExchangeableCount = 0;
};
struct SpotCardExchangeList {
    CardsByClass<SpotCardExchangeInfo> ExchangeableSpotCardListInClassDict;
    int NextCycleOutPackId = 0;  // the next card set to leave the rotation; 0: none
    PrereleaseExchangeInfo PrereleaseInfo;
};
SpotCardExchangeList ReadSpotCards(const engine::Json&);
inline constexpr Request<SpotCardExchangeList()> SpotCardExchangeInfoTask{ApiType::SpotCardInfo, {}, ReadSpotCards};
inline constexpr Request<void(int, int)> SpotCardExchangeTask{
    ApiType::SpotCardExchange, {"card_id", "exchange_point"}, nullptr, spending};

struct GachaPointExchangeInfo {
    static constexpr int ExchangeNum = 1;
    int CardId = 0;
    std::vector<ShopCommonRewardInfo> RewardList;  // extra rewards, given once
    bool IsReceived = false, IsDisplayPrize = false;
    std::string GetExchangeCardText() const;
};
CardsByClass<GachaPointExchangeInfo> ReadPointRewards(const engine::Json&, const int&, const int&);
inline constexpr Request<CardsByClass<GachaPointExchangeInfo>(int, int)> GachaPointExchangeInfoTask{
    ApiType::GachaPointInfo, {"odds_gacha_id", "parent_gacha_id"}, ReadPointRewards};
inline constexpr Request<void(int, int, int)> GachaPointExchangeTask{ApiType::GachaPointExchange,
                                                                     {"card_id", "parent_gacha_id", "odds_gacha_id"}};

// ---- cards that include their leader: buyers may exclude leaders that they own
struct SelectSkinCardInfo {
    int CardId = 0, SkinId = 0;
    bool HasSkin = false;
    std::vector<ShopCommonRewardInfo> RewardList;
};
CardsByClass<SelectSkinCardInfo> ReadSkinCards(const engine::Json&, const int&);
inline constexpr Request<CardsByClass<SelectSkinCardInfo>(int)> GetSelectSkinOwnedStatusTask{
    ApiType::GetSelectSkinOwnedStatus, {"parent_gacha_id"}, ReadSkinCards};
}  // namespace quivel
