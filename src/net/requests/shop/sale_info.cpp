/*
 * Reads what the answers of several shops have in common: the period of a sale and lists of
 * rewards. GetText chooses its wording from what the period contained, and a series takes
 * precedence over an end time.
 */
#include "net/requests/shop/sale_info.h"

#include "engine/data/json.h"
#include "framework/util/system_text.h"
#include "game/widgets/convert_time.h"

namespace quivel {
using engine::Json;

ShopExpirtyInfo::ShopExpirtyInfo(const Json& period) {
    // If GetDateTime gives nothing, SaleEndTimeText stays empty, which GetText and IsEnableText
    // take as no end time.
    if (auto const end = ConvertTime::GetDateTime(period.Get("sales_period_time", "")))
        SaleEndTimeText = ConvertTime::ToLocal(*end, ConvertTime::FORMAT::TIME_DATE_LONG);
    if (auto* const series = period.Find("sales_period_series")) SaleEndSeries = series->ToInt();
}
std::string ShopExpirtyInfo::GetText() const {
    auto const& texts = SystemText::Current();
    if (SaleEndSeries) return texts.Get("Shop_0247", {*SaleEndSeries});
    return SaleEndTimeText.empty() ? "" : texts.Get("Shop_0245", {SaleEndTimeText});
}

// is_owned wins over is_get: with is_owned false and is_get true, IsAlreadyGet is false. is_get
// counts only if is_owned is missing.
ShopCommonRewardInfo::ShopCommonRewardInfo(const Json& row)
    : Type(row["reward_type"].ToInt()),
      UserGoodsId(row["reward_detail_id"].ToLong()),
      Num(row["reward_number"].ToInt()),
      IsAlreadyGet(row.Get("is_owned", row.Get("is_get", false))) {}
std::vector<ShopCommonRewardInfo> ReadShopRewards(const Json& list) {
    std::vector<ShopCommonRewardInfo> rewards;
    for (auto& row : list.Items()) rewards.emplace_back(row);
    return rewards;
}
}  // namespace quivel
