// The shops for leaders, sleeves and built decks: the series on sale, and buying from them. Series that the tables
// don't know are skipped.
#pragma once
#include "masterdata/cosmetics.h"
#include "net/requests/home/achieved_info.h"
#include "net/requests/request.h"
#include "net/requests/shop/sale_info.h"

namespace quivel {
struct ShopProductInfo {
    int product_id = 0;
    ShopCommonSaleInfo saleInfo;
    std::vector<ShopCommonRewardInfo> rewardInfoList;  // the contents
    bool is_purchased = false;                         // and can't be bought again
};
template <class Product>
struct ShopSeriesInfo {
    int series_id = 0;
    bool IsNew = false;
    std::vector<Product> productList;
};

// ---- sleeves
using SleeveSeriesPurchaseInfo = ShopSeriesInfo<ShopProductInfo>;
std::vector<SleeveSeriesPurchaseInfo> ReadSleeveSeries(const engine::Json&);
inline constexpr Request<std::vector<SleeveSeriesPurchaseInfo>()> SleevePurchaseInfoTask{
    ApiType::SleeveInfo, {}, ReadSleeveSeries};
inline constexpr Request<void(int, int, SalesType)> SleeveBuyTask{
    ApiType::SleeveBuy, {"series_id", "product_id", "sales_type"}, nullptr, spending};
void ReadSleeves(const engine::Json&);
inline constexpr Request<void()> SleeveListTask{ApiType::SleeveList, {}, ReadSleeves};  // sleeves that the player owns

// ---- leaders
struct SkinProductInfo : ShopProductInfo {
    int leader_skin_id = 0;
    std::string description, cv_name;  // cv_name: the voice actor
};
struct SkinSeriesPurchaseInfo : ShopSeriesInfo<SkinProductInfo> {
    // whether the whole set is on sale; Disable: visible, but can't be bought
    enum class eSetSalesStatus { None, Enable, Disable };
    enum class RewardStatus { none, not_got, got };  // a reward for owning the whole set
    eSetSalesStatus SetSalesStatus = eSetSalesStatus::None;
    RewardStatus rewardStatus = RewardStatus::none;
    bool is_completed = false;
    ShopCommonSaleInfo saleInfo;                       // the price of the set
    std::vector<ShopCommonRewardInfo> rewardInfoList;  // extra rewards of the set
};
std::vector<SkinSeriesPurchaseInfo> ReadSkinSeries(const engine::Json&);
inline constexpr Request<std::vector<SkinSeriesPurchaseInfo>()> SkinPurchaseInfoTask{
    ApiType::SkinInfo, {}, ReadSkinSeries};
// item_id: the ticket's; null if it isn't paid with tickets.
inline constexpr Request<void(int, SalesType, engine::Json)> SkinBuySingleTask{
    ApiType::SkinBuySingle, {"product_id", "sales_type", "item_id"}, nullptr, spending};
inline constexpr Request<void(int, SalesType, engine::Json)> SkinBuyMultiTask{
    ApiType::SkinBuyMulti, {"series_id", "sales_type", "item_id"}, nullptr, spending};
inline constexpr Request<void(int, SalesType)> SkinBuyMultiRewardTask{// free
                                                                      ApiType::SkinBuyMultiReward,
                                                                      {"series_id", "sales_type"},
                                                                      nullptr,
                                                                      spending};
void ReadLeaderSkins(const engine::Json&);
// leaders that the player owns
inline constexpr Request<void()> LeaderSkinInfoTask{ApiType::LeaderSkinInfo, {}, ReadLeaderSkins};

// ---- built decks
struct BuildDeckProductInfo : ShopProductInfo {
    std::string deck_code;
    int leader_id = 0, featured_card_id = 0;  // leader_id: the class
    int purchase_num_max = 0, purchase_num_current = 0;
    bool is_first_price = false;
    std::vector<BuildDeckCard> cardList;
    std::vector<int> CardIdList() const;  // an id for each copy
    bool ContainsOnlyRotationCards() const;
};
struct BuildDeckSeriesPurchaseInfo : ShopSeriesInfo<BuildDeckProductInfo> {
    std::vector<PurchaseRewardInfo> seriesRewardList;  // for buying the first deck, the second, and so on
};
std::vector<BuildDeckSeriesPurchaseInfo> ReadBuildDeckSeries(const engine::Json&, const int&);
// add_series_id: a series that the answer must contain, because the player has just spent the last ticket on it;
// otherwise 0.
inline constexpr Request<std::vector<BuildDeckSeriesPurchaseInfo>(int)> BuildDeckPurchaseInfoTask{
    ApiType::BuildDeckInfo, {"add_series_id"}, ReadBuildDeckSeries};
struct PurchaseCountStatus {
    int MaxCount = 0, CurrentCount = 0;
};
PurchaseCountStatus ReadPurchaseCount(const engine::Json&, const int&);
inline constexpr Request<PurchaseCountStatus(int)> BuildDeckGetPurchaseCountTask{
    ApiType::BuildDeckGetPurchaseCount, {"product_id"}, ReadPurchaseCount};

struct BoughtDeck {
    std::vector<ShopCommonRewardInfo> seriesRewardList;
    quivel::AchievedInfo AchievedInfo;
};
BoughtDeck ReadBoughtDeck(const engine::Json&, const int&, const SalesType&);
inline constexpr Request<BoughtDeck(int, SalesType)> BuildDeckBuyTask{
    ApiType::BuildDeckBuy, {"product_id", "sales_type"}, ReadBoughtDeck, spending};
}  // namespace quivel
