// The lottery campaign: players earn boxes by playing and by missions, and open them one by one.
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

struct LotteryRewardData {  // a box and its content
    enum class eLotteryRewardState { None, Unapplied, Applied, WaitResult, NotReceived, Received, NotAchieved };
    eLotteryRewardState state = eLotteryRewardState::None;
    int MissionId = 0, GradeId = 0;
    bool IsCurrent = false;  // belongs to the player's current step
    int LotteryId = 0;       // above 0: a special reward with its own web page
    std::string LotteryUrl, DialogMessage, Description;
    std::vector<ReceivedReward> NormalGotRewardList;
    bool IsTimeOver = false;  // the mission's time is over
    // call it when the player has seen the content; sets the new amounts of goods
    std::function<void()> UpdateHaveUserGoods;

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
// For the additional boxes.
inline constexpr Request<LotteryRewardData(int, int)> LotteryReceiveDoubleChanceTask{
    ApiType::LotteryReceiveDoubleChance, {"campaign_id", "mission_id"}, ReadLotteryReward<int, int>};
inline constexpr Request<LotteryRewardData(int, int)> LotteryReceiveBigChanceTask{
    ApiType::LotteryReceiveBigChance, {"campaign_id", "mission_id"}, ReadLotteryReward<int, int>};

// The times of the lottery, from the home screen's answer.
struct LotteryLoadTaskData {
    DateTime StartTime{}, EndTime{}, CloseTime{};
    bool IsExistReward = false;
    bool IsCampaignTimeNow() const { return IsTimeEnablePeriod(StartTime, EndTime); }
    bool IsReceiveTimeNow() const { return IsTimeEnablePeriod(StartTime, CloseTime); }

private:
    static bool IsTimeEnablePeriod(DateTime start, DateTime end);  // `end` is excluded
};
namespace Data {
inline Slot<LotteryLoadTaskData> Lottery;  // none: there is no lottery
}
}  // namespace quivel
