// The bingo campaign: tickets open squares on a sheet. Complete lines and treasure boxes on squares bring rewards, and
// a full sheet leads to the next one. The server decides everything.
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
    int SquareId = 0;   // position on the sheet, starting with 1
    int DisplayId = 0;  // the number on the square and on its ball
    bool IsOpen = false;
    int TreasureBoxGradeId = 0;  // 0 or less: no box
};
struct BingoMissionData {
    std::string MissionTitle;
    int MissionCurrent = 0, MissionMax = 0;
    bool IsCleared = false;
    ReceivedReward Reward;
    float MissionRatio() const { return MissionMax ? float(MissionCurrent) / float(MissionMax) : 0; }
};
struct LineReward : ReceivedReward {
    int lineNum = 0;  // number of lines needed
};
struct CurrentLineRewardInfo {
    std::string LineNum;
    bool IsCleared = false;
    ReceivedReward Reward;
};

struct BingoInfoData {
    int CampaignId = 0, SheetNum = 0, BingoTicketNum = 0;
    int MaxSquareNum = 0;  // size of SquareDataList
    int MaxSheetNum = 0, BingoDrawCost = 0;
    std::string NotificationId;
    DateTime StartTime{}, EndTime{}, MissionEndTime{};
    bool IsMissionActivePeriod = false;
    std::vector<SquareData> SquareDataList;
    std::map<int, std::vector<LineReward>> AllLineRewardsListDic;  // key: number of the sheet + 1
    std::vector<BingoMissionData> MissionList;
    std::vector<CurrentLineRewardInfo> CurrentLineRewardList;

    static constexpr int MAX_BINGO_GACHA_NUM = 10;  // balls that can be shown at once
    int SquaresPerLine() const;
    int OpenedNum() const;
    int PurchasableNum() const;  // draws that the player can afford now
    bool IsFinished() const { return SheetNum == MaxSheetNum && OpenedNum() == MaxSquareNum; }
    int GetDisplayIdBySquareId(int id) const;  // 0: no such square
};

struct BingoDrawTaskData {  // the result of one or several draws
    bool IsSheetCompleted = false, IsSwitchNextSheet = false;
    std::vector<int> HitSquareIdList;                   // in the order of drawing
    std::vector<ReceivedReward> TreasureBoxReawrdList;  // with the grades of the boxes
    std::vector<LineReward> LineRewardData;
    std::vector<std::vector<int>> CompletedLineConditionList;  // the squares of each line
    bool IsBingoLoginBonus = false;                            // the free draw of the day
    bool IsDisplayTweetDialog = false;
    bool HasRewards() const { return !LineRewardData.empty() || !TreasureBoxReawrdList.empty(); }
};

struct BingoInfo {
    std::optional<BingoInfoData> Result;  // none: the daily bonus must be shown first
    bool CanGiveDailyLoginBonus = false;
    std::optional<BingoDrawTaskData> BingoLoginDrawResult;
};
BingoInfo ReadBingoInfo(const engine::Json&, const bool& isUpdate);
inline constexpr Request<BingoInfo(bool)> BingoInfoTask{ApiType::BingoInfo, {"is_display_update"}, ReadBingoInfo};
BingoDrawTaskData ReadBingoDraw(const engine::Json&, const int& count);
inline constexpr Request<BingoDrawTaskData(int)> BingoDrawTask{
    ApiType::BingoDraw, {"draw_count"}, ReadBingoDraw, spending};
}  // namespace quivel::Bingo
