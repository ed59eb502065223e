// A bingo: tickets open squares of a sheet. Lines of them and boxes that stand on some bring rewards, and a full sheet the
// next one. All of it happens on the server; the records say what he sees.
#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "framework/util/time_util.h"
#include "net/requests/home/received_reward.h"
#include "net/requests/request.h"

namespace quivel::Bingo {
struct SquareData {
    int SquareId = 0;   // its place on the sheet, from 1 on
    int DisplayId = 0;  // what is written on it and on the ball that opens it
    bool IsOpen = false;
    int TreasureBoxGradeId = 0;  // 0 or less: there is no box on it
};
struct BingoMissionData {
    std::string MissionTitle;
    int MissionCurrent = 0, MissionMax = 0;
    bool IsCleared = false;
    ReceivedReward Reward;
    float MissionRatio() const { return MissionMax ? float(MissionCurrent) / float(MissionMax) : 0; }
};
struct LineReward : ReceivedReward {
    int lineNum = 0;  // so many lines bring it
};
struct CurrentLineRewardInfo {
    std::string LineNum;
    bool IsCleared = false;
    ReceivedReward Reward;
};

struct BingoInfoData {
    int CampaignId = 0, SheetNum = 0, BingoTicketNum = 0;
    int MaxSquareNum = 0;  // as many as SquareDataList has
    int MaxSheetNum = 0, BingoDrawCost = 0;
    std::string NotificationId;
    DateTime StartTime{}, EndTime{}, MissionEndTime{};
    bool IsMissionActivePeriod = false;
    std::vector<SquareData> SquareDataList;
    std::map<int, std::vector<LineReward>> AllLineRewardsListDic;  // of the sheet of that number and one
    std::vector<BingoMissionData> MissionList;
    std::vector<CurrentLineRewardInfo> CurrentLineRewardList;

    static constexpr int MAX_BINGO_GACHA_NUM = 10;  // balls that can be shown at once
    int SquaresPerLine() const;
    int OpenedNum() const;
    int PurchasableNum() const;  // draws that he can have now
    bool IsFinished() const { return SheetNum == MaxSheetNum && OpenedNum() == MaxSquareNum; }
    int GetDisplayIdBySquareId(int id) const;  // 0: there is no such square
};

struct BingoDrawTaskData {  // one or several squares, drawn together
    bool IsSheetCompleted = false, IsSwitchNextSheet = false;
    std::vector<int> HitSquareIdList;                   // as they were drawn
    std::vector<ReceivedReward> TreasureBoxReawrdList;  // with the grades of their boxes
    std::vector<LineReward> LineRewardData;
    std::vector<std::vector<int>> CompletedLineConditionList;  // the squares of each
    bool IsBingoLoginBonus = false;                            // the day's free one
    bool IsDisplayTweetDialog = false;
    bool HasRewards() const { return !LineRewardData.empty() || !TreasureBoxReawrdList.empty(); }
};

struct BingoInfo {
    std::optional<BingoInfoData> Result;  // none: the day's stamp comes first
    bool CanGiveDailyLoginBonus = false;
    std::optional<BingoDrawTaskData> BingoLoginDrawResult;
};
BingoInfo ReadBingoInfo(const engine::Json&, const bool& isUpdate);
inline constexpr Request<BingoInfo(bool)> BingoInfoTask{ApiType::BingoInfo, {"is_display_update"}, ReadBingoInfo};
BingoDrawTaskData ReadBingoDraw(const engine::Json&, const int& count);
inline constexpr Request<BingoDrawTaskData(int)> BingoDrawTask{
    ApiType::BingoDraw, {"draw_count"}, ReadBingoDraw, spending};
}  // namespace quivel::Bingo
