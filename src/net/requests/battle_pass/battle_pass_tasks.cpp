/*
 * Reads the battle pass answers into the structs of the header and computes levels and gauges from
 * a table of total points. The table arrives with the load answer: ReadPassLevels parses it, but
 * it only reaches Data::BattlePassLevelInfoList when the draft's whenRead callbacks run.
 * BattlePassUtility looks up levels there on each call, and the gauge calculations build on it, so
 * their results follow the table stored at that moment. The readers for the season, the products
 * and a bought pass don't need the table.
 */
#include "net/requests/battle_pass/battle_pass_tasks.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/assets/asset_paths.h"
#include "masterdata/player_static_data.h"
#include "net/read.h"
#include "net/requests/load_rows.h"

namespace quivel {
using engine::Json;

// ---- levels and points
static const std::map<int, int>& PassLevels() { return *Data::BattlePassLevelInfoList; }
int BattlePassUtility::BattlePassMaxLevel() { return PassLevels().empty() ? 0 : PassLevels().rbegin()->first; }
// With an empty table this is 0, so every gauge with 0 or more points counts as full.
int BattlePassUtility::BattlePassMaxPoint() { return RequiredPoint(BattlePassMaxLevel()); }
int BattlePassUtility::RequiredPoint(int level) {
    // upper_bound finds the first level above the wanted one, so the entry before it is the level
    // itself or the nearest lower one. With {1: 0, 2: 100, 4: 300}, level 3 gives 100. If nothing
    // lies below, as for level 0, the result is 0.
    auto const above = PassLevels().upper_bound(level);
    return above == PassLevels().begin() ? 0 : std::prev(above)->second;
}
// Past the last level both lookups end at the same entry, which makes the difference 0.
int BattlePassUtility::NextLevelRequiredPoint(int level) { return RequiredPoint(level + 1) - RequiredPoint(level); }

BattlePassGaugeInfo::BattlePassGaugeInfo(const Json& info)
    : CurrentPoint(info["current_point"].ToInt()),
      CurrentLevel(info["current_level"].ToInt()),
      WeeklyBattlePassPoint(info.Get("weekly_battle_pass_point", 0)),
      WeeklyLimitPoint(info.Get("weekly_limit_point", 0)),
      HasGain(info.Find("point_add")) {
    // Without a gain the Before values stay 0, and IsLevelChange is then true for any level but 0.
    // Check HasGain before using them.
    if (!HasGain) return;
    BeforeCurrentPoint = info["before_current_point"].ToInt();
    BeforeCurrentLevel = info["before_target_level"].ToInt();
    DailryMissionPoint = info["daily_mission_point"].ToInt();
    BattlePassMissionPoint = info["battle_pass_mission_point"].ToInt();
    BattleResultPoint = info["battle_result_point"].ToInt();
    IsPremium = info["is_premium"].ToBool();
    PointAdd = info["point_add"].ToInt();
}
float BattlePassGaugeInfo::Filled(int points, int level) {
    int const width = BattlePassUtility::NextLevelRequiredPoint(level);
    // A width of 0 occurs at the last level and would cause a division by zero below. The gauge is
    // shown full instead.
    if (width <= 0 || points >= BattlePassUtility::BattlePassMaxPoint()) return 1;
    // If level 2 needs 100 points and level 3 needs 250, 160 points at level 2 give 60 / 150 =
    // 0.4. The clamp covers points that don't fit the given level.
    return std::clamp(float(points - BattlePassUtility::RequiredPoint(level)) / float(width), 0.f, 1.f);
}
int BattlePassGaugeInfo::Missing(int points, int level) {
    // In the same example, 250 - 160 leaves 90 points to collect. Points beyond the next level's
    // total give 0, not a negative number.
    return points >= BattlePassUtility::BattlePassMaxPoint()
               ? 0
               : std::max(0, BattlePassUtility::RequiredPoint(level + 1) - points);
}

// ---- season
static std::vector<BattlePassReward> ReadTrack(const Json& track) {
    std::vector<BattlePassReward> rewards;
    // The try block is inside the loop, so a broken row is logged and left out while the other
    // rewards remain.
    for (auto& row : track["reward"].Items()) try {
            rewards.push_back({row["reward_level"].ToInt(),
                               row["reward_number"].ToInt(),
                               {UserGoods::Type(row["reward_type"].ToInt()), row["reward_detail_id"].ToLong()},
                               row["is_received"].ToBool(),
                               row.Get("is_appeal_exclusion", 0) == 1});
        } catch (const std::exception& e) { engine::LogError("a reward of the battle pass: " + std::string(e.what())); }
    return rewards;
}
BattlePassInfo ReadBattlePassInfo(const Json& data) {
    auto& season = data["season_info"];
    BattlePassInfo info;
    info.SeasonId = season["id"].ToInt();
    info.SeasonName = season["season_name"].ToText();
    info.MaxLevel = season["max_level"].ToInt();
    info.StartDate = TimeUtil::ParseServerTime(season["start_date"].ToText());
    info.EndDate = season["end_date"].ToText();
    // EndDate may be a text for players, in which case Until stays empty. The remaining time is
    // counted from the server's time, not from this device's clock.
    if (auto const end = ConvertTime::GetDateTime(info.EndDate))
        info.Until = RemainTime(*end, double(PlayerStaticData::UserTime.serverTime));
    info.CanPurchase = season["can_purchase"].ToBool();
    // The order must match BattlePassType, because Rewards() uses the type as an index.
    info.BattlePassRewardInfos = {ReadTrack(data["reward_info"]["normal"]), ReadTrack(data["reward_info"]["premium"])};
    info.BattlePassGaugeInfo = BattlePassGaugeInfo(data["gauge_info"]);
    if (auto* const levels = data.Find("premium_appeal_level"))
        for (auto& level : levels->Items()) info.PremiumPassAppealLevel.push_back(level.ToInt());
    return info;
}

// ---- premium pass
std::string BattlePassProduct::Picture(const char* kind, bool isFetch) const {
    // Season 12, product 3 and the kind "detail" give the name "12_3_battle_pass_detail".
    return GetAssetTypePath(std::to_string(SeasonId) + "_" + std::to_string(Id) + "_battle_pass_" + kind,
                            AssetLoadPathType::BattlePass, isFetch);
}
BattlePassPurchaseInfo ReadBattlePassProducts(const Json& data) {
    BattlePassPurchaseInfo info{ReadLines(data["premium_pass_description"]), {}};
    for (auto& row : data["products"].Items())
        info.ProductList.push_back({row["id"].ToInt(), row["season_id"].ToInt(), row["price_crystal"].ToInt(),
                                    row["name"].ToText(), ReadLines(row["description"]),
                                    ShopExpirtyInfo(row[ShopExpirtyInfo::JSON_KEY])});
    return info;
}
std::vector<ReceivedReward> ReadBoughtPass(const Json& data, const int&, const int&) {
    std::vector<ReceivedReward> rewards;
    auto* const achieved = data.Find("achieved_info");
    // The list is only looked up if achieved_info exists and is an object. Otherwise the result is
    // empty, which isn't an error.
    if (auto* const list = achieved && achieved->IsObject() ? achieved->Find("battle_pass_reward_list") : nullptr)
        for (auto& row : list->Items()) rewards.push_back(ReceivedReward::CreateFromCommonResponce(row));
    return rewards;
}

// ---- part of the load answer; a broken table must not keep the player out of the game
static void ReadPassLevels(LoadDraft& draft, const Json& rows) {
    std::map<int, int> levels;
    try {
        // The level comes from the row, and the member's key is ignored. An error ends the loop,
        // but the levels read before it are still stored.
        for (auto& [key, row] : rows.Members()) levels[row["level"].ToInt()] = row["required_point"].ToInt();
    } catch (const std::exception& e) { engine::LogError("levels of the battle pass: " + std::string(e.what())); }
    // The callback runs after this function has returned, so it holds its own copy of the levels.
    draft.whenRead.push_back([levels] { Data::BattlePassLevelInfoList.Set(levels); });
}
AnswerRows BattlePassAnswerRows() {
    static constexpr LoadRow load[] = {{"battle_pass_level_info", false, ReadPassLevels}};
    return {load, {}};
}
}  // namespace quivel
