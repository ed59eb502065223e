// The battle pass: players collect points during a season and reach levels. Each level has a reward for everyone, and
// another one for players with the premium pass.
#pragma once
#include <array>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "game/widgets/convert_time.h"
#include "masterdata/user_goods.h"
#include "net/requests/data.h"
#include "net/requests/home/received_reward.h"
#include "net/requests/request.h"
#include "net/requests/shop/sale_info.h"

namespace quivel {
// ---- levels and points
namespace Data {
inline Slot<std::map<int, int>> BattlePassLevelInfoList;  // total points that each level needs
}
struct BattlePassUtility {  // a level that the table lacks counts as the one below it
    static int BattlePassMaxLevel();
    static int BattlePassMaxPoint();
    static int RequiredPoint(int level);
    static int NextLevelRequiredPoint(int level);  // points from this level to the next one; 0: the last level
};

// The player's level and points, and what a battle has added.
struct BattlePassGaugeInfo {
    BattlePassGaugeInfo() = default;
    explicit BattlePassGaugeInfo(const engine::Json&);
    int CurrentPoint = 0, CurrentLevel = 0, WeeklyBattlePassPoint = 0, WeeklyLimitPoint = 0;
    bool HasGain = false;  // the following members are only set if this is true
    int BeforeCurrentPoint = 0, BeforeCurrentLevel = 0, PointAdd = 0;
    int DailryMissionPoint = 0, BattlePassMissionPoint = 0, BattleResultPoint = 0;  // sources of the added points
    bool IsPremium = false;

    bool IsMaxPoint() const { return CurrentPoint >= BattlePassUtility::BattlePassMaxPoint(); }
    bool IsBeforeMaxPoint() const { return BeforeCurrentPoint >= BattlePassUtility::BattlePassMaxPoint(); }
    bool IsLevelChange() const { return CurrentLevel != BeforeCurrentLevel; }
    float CurrentGaugeValue() const { return Filled(CurrentPoint, CurrentLevel); }
    float BeforeGaugeValue() const { return Filled(BeforeCurrentPoint, BeforeCurrentLevel); }
    int NextLevelRequiredPoint() const { return Missing(CurrentPoint, CurrentLevel); }
    int BeforeLevelNextLevelRequiredPoint() const { return Missing(BeforeCurrentPoint, BeforeCurrentLevel); }

private:
    static float Filled(int points, int level);
    static int Missing(int points, int level);
};

// ---- season
enum class BattlePassType { Normal, Premium, Count };
struct BattlePassReward {
    int RewardLevel = 0, RewardNumber = 0;
    UserGoods UserGoodsData{UserGoods::Type::Rupy, 0};
    // IsAppealExclusion: the reward isn't used to advertise the premium pass
    bool IsReceived = false, IsAppealExclusion = false;
};
struct BattlePassInfo {
    int SeasonId = 0, MaxLevel = 0;
    std::string SeasonName;
    DateTime StartDate{};
    std::string EndDate;              // a time, or a text for players
    std::optional<RemainTime> Until;  // set if EndDate is a time
    bool CanPurchase = false;         // false: the player has the premium pass
    std::array<std::vector<BattlePassReward>, std::size_t(BattlePassType::Count)> BattlePassRewardInfos;
    quivel::BattlePassGaugeInfo BattlePassGaugeInfo;
    std::vector<int> PremiumPassAppealLevel;  // levels at which the premium pass is advertised
    const std::vector<BattlePassReward>& Rewards(BattlePassType type) const {
        return BattlePassRewardInfos[std::size_t(type)];
    }
};
BattlePassInfo ReadBattlePassInfo(const engine::Json&);
inline constexpr Request<BattlePassInfo()> BattlePassInfoTask{ApiType::BattlePassInfo, {}, ReadBattlePassInfo};

// ---- premium pass
struct BattlePassProduct {
    int Id = 0, SeasonId = 0, PriceInCrystal = 0;
    std::string Name, Description;
    ShopExpirtyInfo ExpirtyInfo;
    std::string GetPosterTexturePath(bool isFetch) const { return Picture("buy_confirm", isFetch); }
    std::string GetDetailPosterTexturePath(bool isFetch) const { return Picture("detail", isFetch); }

private:
    std::string Picture(const char* kind, bool isFetch) const;
};
struct BattlePassPurchaseInfo {
    std::string Description;
    std::vector<BattlePassProduct> ProductList;
};
BattlePassPurchaseInfo ReadBattlePassProducts(const engine::Json&);
inline constexpr Request<BattlePassPurchaseInfo()> BattlePassPurchaseInfoTask{
    ApiType::BattlePassItemList, {}, ReadBattlePassProducts};

// Returns the rewards of all levels that the player has reached.
std::vector<ReceivedReward> ReadBoughtPass(const engine::Json&, const int& season, const int& product);
inline constexpr Request<std::vector<ReceivedReward>(int, int)> BattlePassBuyTask{
    ApiType::BattlePassBuy, {"season_id", "id"}, ReadBoughtPass};
}  // namespace quivel
