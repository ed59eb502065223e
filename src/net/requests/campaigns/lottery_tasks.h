// A lottery: boxes that the player earns by playing and by missions, and opens one by one.
#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "game/widgets/convert_time.h"
#include "net/requests/data.h"
#include "net/requests/home/received_reward.h"
#include "net/requests/request.h"

namespace quivel {
struct LotteryMissionData {
    int MissionId = 0;
    ReceivedReward Reward;
    std::string MissionTitle;
    int MissionCurrent = 0, MissionMax = 0;
    bool IsCleared = false, IsTimeOver = false;
    RemainTime StartTime, EndTime;
    float MissionRatio() const { return MissionMax ? float(MissionCurrent) / float(MissionMax) : 0; }
};

struct LotteryRewardData {  // a box, and what was in it
    enum class eLotteryRewardState { None, Unapplied, Applied, WaitResult, NotReceived, Received, NotAchieved };
    eLotteryRewardState state = eLotteryRewardState::None;
    int MissionId = 0, GradeId = 0;
    bool IsCurrent = false;  // of the step that the player is at
    int LotteryId = 0;       // above 0: something special, with a page of its own
    std::string LotteryUrl, DialogMessage, Description;
    std::vector<ReceivedReward> NormalGotRewardList;
    bool IsTimeOver = false;                    // its mission
    std::function<void()> UpdateHaveUserGoods;  // to the numbers that the box tells, once it was seen

    bool IsSpecial() const { return LotteryId > 0; }
    bool CanOpen() const { return state == eLotteryRewardState::NotReceived; }
    bool IsReceived() const { return state == eLotteryRewardState::Received; }
};

struct LotteryInfoData {
    int CampaignId = 0;
    std::string InfoUrl, BannerFileName, BackGroundFileName;
    DateTime StartTime{}, OpenTime{}, EndTime{}, CloseTime{};
    std::vector<LotteryRewardData> LotteryRewardList;
    struct DoubleChanceData {
        int RequireNum = 0;
        LotteryRewardData RewardData;
    };
    std::optional<DoubleChanceData> DoubleChanceReward;
    struct BigChance {
        LotteryMissionData Mission;
        LotteryRewardData Reward;
        DateTime OpenTime{};
    };
    std::optional<BigChance> BigChanceReward;
    std::vector<LotteryMissionData> LotteryMissionList;
    std::vector<LotteryRewardData> MissionRewardList;
};

LotteryInfoData ReadLottery(const engine::Json&, const int& campaignId);
inline constexpr Request<LotteryInfoData(int)> LotteryInfoTask{ApiType::LotteryInfo, {"campaign_id"}, ReadLottery};

LotteryRewardData ReadOpenedBox(const engine::Json&);
template <class... Parameters>
LotteryRewardData ReadLotteryReward(const engine::Json& data, const Parameters&...) {
    return ReadOpenedBox(data);
}
inline constexpr Request<LotteryRewardData(int)> LotteryReceiveTask{
    ApiType::LotteryReceive, {"mission_id"}, ReadLotteryReward<int>};
// The boxes that stand beside the others.
inline constexpr Request<LotteryRewardData(int, int)> LotteryReceiveDoubleChanceTask{
    ApiType::LotteryReceiveDoubleChance, {"campaign_id", "mission_id"}, ReadLotteryReward<int, int>};
inline constexpr Request<LotteryRewardData(int, int)> LotteryReceiveBigChanceTask{
    ApiType::LotteryReceiveBigChance, {"campaign_id", "mission_id"}, ReadLotteryReward<int, int>};

// When the lottery is on, as home's news tell it.
struct LotteryLoadTaskData {
    DateTime StartTime{}, EndTime{}, CloseTime{};
    bool IsExistReward = false;
    bool IsCampaignTimeNow() const { return IsTimeEnablePeriod(StartTime, EndTime); }
    bool IsReceiveTimeNow() const { return IsTimeEnablePeriod(StartTime, CloseTime); }

private:
    static bool IsTimeEnablePeriod(DateTime start, DateTime end);  // the end doesn't belong to it
};
namespace Data {
inline Slot<LotteryLoadTaskData> Lottery;  // none: there is no lottery
}
}  // namespace quivel
