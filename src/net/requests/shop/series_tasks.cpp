/*
 * Turns the answers of the sleeve, leader and built deck shops into series of products, and marks
 * the sleeves and leaders that the player owns in the master tables. The series readers share one
 * path: ReadEach walks the rows, SeriesOf fills the common fields, a lookup in the master tables
 * drops unknown series, and ReadSale builds the prices from the key names of that shop. ReadEach
 * is nested, so a broken product costs only itself and not its series. Product names are looked up
 * as texts in the master tables, which therefore have to be loaded first.
 */
#include "net/requests/shop/series_tasks.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/util/system_text.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/master.h"
#include "masterdata/player_static_data.h"

namespace quivel {
using engine::Json;

namespace {
// The names under which one shop sends its prices. The sleeve shop names only crystal and rupy.
struct PriceKeys {
    const char *crystal, *rupy, *ticket = "", *ticketId = "";
};
// sold: the JSON object that has the sale's period.
ShopCommonSaleInfo ReadSale(std::string_view name, std::string path, const Json& prices, const PriceKeys& keys,
                            const Json& sold) {
    // A missing key and a JSON null both give an empty optional, which means no price in that
    // currency. A 0 is kept as a price, because isFree depends on telling the two apart.
    auto const number = [&](const char* key) {
        auto* const value = prices.Find(key);
        return value && !value->IsNull() ? std::optional(value->ToInt()) : std::nullopt;
    };
    ShopCommonSaleInfo sale{.name = std::string(name), .path = std::move(path)};
    sale.costCrystal = number(keys.crystal), sale.costRupy = number(keys.rupy), sale.costTicket = number(keys.ticket);
    sale.costTicketItemId = number(keys.ticketId);
    // This is the number of tickets at the time of reading. It doesn't follow later changes, so
    // the series must be read again after tickets are spent or gained.
    if (sale.costTicketItemId) sale.haveTicketNum = PlayerStaticData::GetItemNum(int(*sale.costTicketItemId));
    // Both prices must be present and below 1: crystal 0 with rupy 0 is free, but crystal 0
    // without a rupy price isn't. The ticket price plays no part.
    sale.isFree = sale.costCrystal && sale.costRupy && *sale.costCrystal < 1 && *sale.costRupy < 1;
    if (auto* const period = sold.Find(ShopExpirtyInfo::JSON_KEY)) sale.expirtyTimeInfo = ShopExpirtyInfo(*period);
    return sale;
}

// Logs and skips broken entries, so that the others can still be sold.
template <class Product>
std::vector<Product> ReadEach(const Json& rows, auto&& read) {
    std::vector<Product> list;
    for (auto& row : rows.Items()) try {
            // An empty optional drops the row silently, which the readers use for entries that the
            // tables don't know. An exception drops it with a log entry.
            if (std::optional<Product> one = read(row)) list.push_back(std::move(*one));
        } catch (const std::exception& e) { engine::LogError("what a shop sells: " + std::string(e.what())); }
    return list;
}
template <class Series>
Series SeriesOf(const Json& row) {
    Series series;
    series.series_id = row["series_id"].ToInt();
    series.IsNew = row.Get("is_new", false);
    return series;
}
}  // namespace

// ---- sleeves
std::vector<SleeveSeriesPurchaseInfo> ReadSleeveSeries(const Json& data) {
    auto const master = Master::Current();
    auto const product = [&](const Json& row) -> std::optional<ShopProductInfo> {
        auto const name = row["name"].ToText();
        // Here the row itself has both the prices and the sale's period. For leaders the prices
        // are in an inner object, while the period is still in the row.
        return ShopProductInfo{
            row["product_id"].ToInt(),
            ReadSale(master->GetSleeveProductText(name), "", row, {"price_crystal", "price_rupy"}, row),
            ReadShopRewards(row["rewards"]), row["is_purchased_product"].ToBool()};
    };
    return ReadEach<SleeveSeriesPurchaseInfo>(
        data["sleeve_list"], [&](const Json& row) -> std::optional<SleeveSeriesPurchaseInfo> {
            auto series = SeriesOf<SleeveSeriesPurchaseInfo>(row);
            // Asked before the products are read, so an unknown series logs no errors about its
            // products.
            if (!master->SleeveSeriesIdDic.Find(series.series_id)) return {};
            series.productList = ReadEach<ShopProductInfo>(row["product_info"], product);
            return series;
        });
}
void ReadSleeves(const Json& data) {
    // Nothing is reset here: a sleeve that is missing from the answer keeps the state it had.
    for (auto& row : data.Items()) Master::Current()->SleeveMgr.Acquired(row["sleeve_id"].ToLong());
}

// ---- leaders
std::vector<SkinSeriesPurchaseInfo> ReadSkinSeries(const Json& data) {
    auto const master = Master::Current();
    auto const& texts = *master;
    auto const product = [&](const Json& row) -> std::optional<SkinProductInfo> {
        int const skin = row["leader_skin_id"].ToInt();
        SkinProductInfo leader{
            {row["product_id"].ToInt(),
             ReadSale(texts.GetLeaderSkinProductText(row["product_name"].ToText()), std::to_string(skin), row["sale"],
                      {"single_price_crystal", "single_price_rupy", "single_price_ticket", "item_id"}, row),
             ReadShopRewards(row["rewards"]), row["is_purchased"].ToBool()},
            skin,
            std::string(texts.GetLeaderSkinProductText(row["introduction"].ToText())),
            std::string(texts.GetLeaderSkinProductText(row["cv_name"].ToText()))};
        return leader;
    };
    return ReadEach<SkinSeriesPurchaseInfo>(data, [&](const Json& row) -> std::optional<SkinSeriesPurchaseInfo> {
        using Series = SkinSeriesPurchaseInfo;
        auto series = SeriesOf<Series>(row);
        auto const* const known = master->LeaderSkinSeriesIdDic.Find(series.series_id);
        if (!known) return {};
        series.is_completed = row["is_completed"].ToBool();
        // The number becomes the enum by position: 0 is None, 1 Enable, 2 Disable. The enum's
        // order must therefore match the server's numbers, and the range here must grow with it.
        // The same goes for rewardStatus below.
        series.SetSalesStatus = Series::eSetSalesStatus(row["set_sales_status"].ToIntWithin(0, 2));
        // For None, the set's rewards and prices aren't looked at, so the row needn't have them.
        // rewardStatus then stays none and saleInfo stays without prices.
        if (series.SetSalesStatus != Series::eSetSalesStatus::None) {
            series.rewardStatus = Series::RewardStatus(row["rewards"]["status"].ToIntWithin(0, 2));
            series.rewardInfoList = ReadShopRewards(row["rewards"]["items"]);
            // This replaces the whole saleInfo, so isFree may only be overridden after it. The
            // set's name comes from the table and its picture from the id: series 12 uses
            // "class_skin_set_12".
            series.saleInfo =
                ReadSale(known->SetName, "class_skin_set_" + std::to_string(series.series_id), row["set_prices"],
                         {"set_price_crystal", "set_price_rupy", "set_price_ticket", "ticket_id"}, row);
            // The player owns all of them, so the set is free and gives its extra rewards.
            if (series.is_completed && series.rewardStatus == Series::RewardStatus::not_got)
                series.saleInfo.isFree = true;
        }
        // The single leaders are read even if the set as a whole isn't on sale.
        series.productList = ReadEach<SkinProductInfo>(row["products"], product);
        return series;
    });
}
// Ids for which the tables have no leader are passed over. As with sleeves, leaders are only
// added, never taken away.
void ReadLeaderSkins(const Json& data) {
    for (auto& id : data["user_leader_skin_ids"].Items())
        if (auto* const skin = Master::Current()->GetCharaPrmBySkinId(id.ToInt())) skin->Acquired();
}

// ---- built decks
std::vector<int> BuildDeckProductInfo::CardIdList() const {
    std::vector<int> ids;
    // A card with Number 3 adds its id three times. The max has to come before the cast, because a
    // negative number would turn into a huge count; this way it adds nothing.
    for (auto const& card : cardList) ids.insert(ids.end(), std::size_t(std::max(0, card.Number)), card.CardId);
    return ids;
}
bool BuildDeckProductInfo::ContainsOnlyRotationCards() const {
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    // The format is checked on the base card, not on the card in the deck. A card or base card
    // that the master doesn't know makes the result false, while an empty list gives true.
    return std::ranges::all_of(cardList, [&](const BuildDeckCard& card) {
        auto const* const known = master->GetCardParameterFromId(card.CardId);
        auto const* const base = known ? master->GetCardParameterFromId(known->BaseCardId) : nullptr;
        return base && base->IsAvailableFormat(Format::Rotation);
    });
}
// The int is the add_series_id of the request; reading the answer doesn't need it.
std::vector<BuildDeckSeriesPurchaseInfo> ReadBuildDeckSeries(const Json& data, const int&) {
    auto const master = Master::Current();
    auto const product = [&](const Json& row) -> std::optional<BuildDeckProductInfo> {
        int const id = row["product_id"].ToInt(), most = row["purchase_num_max"].ToInt(),
                  bought = row["purchase_num_current"].ToInt();
        // The cards come from the table, not from the answer, so a deck without an entry there is
        // skipped.
        auto const* const cards = master->BuildDeckCardListDic.Find(id);
        if (!cards) return {};
        // A deck counts as purchased once the limit is reached: 3 bought of 3 is purchased, 2 of 3
        // isn't.
        BuildDeckProductInfo deck{
            {id,
             ReadSale(master->GetBuildDeckProductText(row["product_name"].ToText()), std::to_string(id), row,
                      {"price_crystal", "price_rupy", "price_ticket", "ticket_id"}, row),
             ReadShopRewards(row["rewards"]), bought >= most},
            row["deck_code"].ToText(),
            row["leader_id"].ToIntWithin(1, ClassCount),
            row["featured_card_id"].ToInt(),
            most,
            bought,
            row["is_first_price"].ToBool(),
            *cards};
        return deck;
    };
    return ReadEach<BuildDeckSeriesPurchaseInfo>(
        data, [&](const Json& row) -> std::optional<BuildDeckSeriesPurchaseInfo> {
            auto series = SeriesOf<BuildDeckSeriesPurchaseInfo>(row);
            if (!master->BuildDeckSeriesIdDic.Find(series.series_id)) return {};
            // The rewards that follow are numbered by their place in the answer. The size is taken
            // before each one is added, so the first gets the text Shop_BuildDeckRewardNum_1 and
            // the second Shop_BuildDeckRewardNum_2.
            series.productList = ReadEach<BuildDeckProductInfo>(row["products"], product);
            for (auto& reward : row["series_rewards"].Items())
                series.seriesRewardList.push_back(
                    {std::string(SystemText::Current().Get("Shop_BuildDeckRewardNum_" +
                                                           std::to_string(series.seriesRewardList.size() + 1))),
                     ReadShopRewards(reward["reward_list"]), reward["is_get"].ToBool()});
            return series;
        });
}
// The result is filled by position, so the maximum must stay first, as in PurchaseCountStatus.
PurchaseCountStatus ReadPurchaseCount(const Json& data, const int&) {
    return {data["purchase_num_max"].ToInt(), data["purchase_num_current"].ToInt()};
}
BoughtDeck ReadBoughtDeck(const Json& data, const int&, const SalesType&) {
    BoughtDeck bought;
    if (auto* const rewards = data.Find("series_rewards")) bought.seriesRewardList = ReadShopRewards(*rewards);
    if (auto* const achieved = data.Find("achieved_info")) bought.AchievedInfo = AchievedInfo(*achieved);
    // Must come after achieved_info is read, since that assignment replaces the whole object and
    // would drop the lottery. If the lottery isn't enabled, AchievedInfo stays as it was.
    if (auto const lottery = LotteryApplyData::Parse(data); lottery.IsEnable) bought.AchievedInfo.lottery = lottery;
    return bought;
}
}  // namespace quivel
