// Leaders, sleeves and built decks: what is sold of them, in series, and buying it. Series that the tables don't know
// are left out.
#pragma once
#include "masterdata/cosmetics.h"
#include "net/requests/home/achieved_info.h"
#include "net/requests/request.h"
#include "net/requests/shop/sale_info.h"

namespace quivel {
struct ShopProductInfo {
    int product_id = 0;
    ShopCommonSaleInfo saleInfo;
    std::vector<ShopCommonRewardInfo> rewardInfoList;  // what is in it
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
inline constexpr Request<void()> SleeveListTask{ApiType::SleeveList, {}, ReadSleeves};  // those that he has

// ---- leaders
struct SkinProductInfo : ShopProductInfo {
    int leader_skin_id = 0;
    std::string description, cv_name;  // cv_name: whose voice it is
};
struct SkinSeriesPurchaseInfo : ShopSeriesInfo<SkinProductInfo> {
    enum class eSetSalesStatus { None, Enable, Disable };  // all of them at once. Disable: it can only be looked at
    enum class RewardStatus { none, not_got, got };        // for whoever has them all
    eSetSalesStatus SetSalesStatus = eSetSalesStatus::None;
    RewardStatus rewardStatus = RewardStatus::none;
    bool is_completed = false;
    ShopCommonSaleInfo saleInfo;                       // of the set
    std::vector<ShopCommonRewardInfo> rewardInfoList;  // that comes with the set
};
std::vector<SkinSeriesPurchaseInfo> ReadSkinSeries(const engine::Json&);
inline constexpr Request<std::vector<SkinSeriesPurchaseInfo>()> SkinPurchaseInfoTask{
    ApiType::SkinInfo, {}, ReadSkinSeries};
// item_id: of the ticket, else null.
inline constexpr Request<void(int, SalesType, engine::Json)> SkinBuySingleTask{
    ApiType::SkinBuySingle, {"product_id", "sales_type", "item_id"}, nullptr, spending};
inline constexpr Request<void(int, SalesType, engine::Json)> SkinBuyMultiTask{
    ApiType::SkinBuyMulti, {"series_id", "sales_type", "item_id"}, nullptr, spending};
inline constexpr Request<void(int, SalesType)> SkinBuyMultiRewardTask{// for nothing
                                                                      ApiType::SkinBuyMultiReward,
                                                                      {"series_id", "sales_type"},
                                                                      nullptr,
                                                                      spending};
void ReadLeaderSkins(const engine::Json&);
inline constexpr Request<void()> LeaderSkinInfoTask{ApiType::LeaderSkinInfo, {}, ReadLeaderSkins};  // those that he has

// ---- built decks
struct BuildDeckProductInfo : ShopProductInfo {
    std::string deck_code;
    int leader_id = 0, featured_card_id = 0;  // leader_id: its class
    int purchase_num_max = 0, purchase_num_current = 0;
    bool is_first_price = false;
    std::vector<BuildDeckCard> cardList;
    std::vector<int> CardIdList() const;  // each copy of them
    bool ContainsOnlyRotationCards() const;
};
struct BuildDeckSeriesPurchaseInfo : ShopSeriesInfo<BuildDeckProductInfo> {
    std::vector<PurchaseRewardInfo> seriesRewardList;  // for the first, second … deck that is bought
};
std::vector<BuildDeckSeriesPurchaseInfo> ReadBuildDeckSeries(const engine::Json&, const int&);
// add_series_id: one that is told of in any case, as the player has just paid for it with his last ticket; else 0.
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
