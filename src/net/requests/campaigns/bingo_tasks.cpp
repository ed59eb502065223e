/*
 * Reads the state of a bingo sheet and the results of draws, and computes what the player can
 * still draw. ReadBingoInfo fills the plain values first, then ReadLists adds the squares, rewards
 * and missions. Paid draws and the free daily draw share ParseBingoDrawResult. The methods of
 * BingoInfoData rely on MaxSquareNum being equal to the size of SquareDataList, which ReadLists
 * ensures.
 */
#include "net/requests/campaigns/bingo_tasks.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/data/json.h"

namespace quivel::Bingo {
using engine::Json;

namespace {
// Squares beyond this number are dropped, so a line has 6 squares at most.
constexpr int MostSquares = 36;

// Reads lists whose first entry is unused, because they count from 1.
template <class T, class F>
std::vector<T> FromFirst(const Json& list, F read) {
    std::vector<T> all;
    // A list of 26 entries gives 25 values. An empty list, or one with only the unused entry,
    // gives none.
    for (std::size_t i = 1; i < list.Items().size(); ++i) all.push_back(read(list[i]));
    return all;
}
LineReward ReadLineReward(const Json& row) {
    // LineReward derives from ReceivedReward, so the first value fills the base and the second one
    // lineNum.
    return {ReceivedReward::CreateFromCommonResponce(row), row["line_num"].ToInt()};
}
ReceivedReward ReadBoxReward(const Json& row) {
    auto reward = ReceivedReward::CreateFromCommonResponce(row);
    reward.gradeId = row["grade_id"].ToInt();
    return reward;
}
SquareData ReadSquare(const Json& row) {
    return {row["square_id"].ToInt(), row["display_id"].ToInt(), row["is_open"].ToInt() == 1,
            row["treasure_box_grade_id"].ToInt()};
}

BingoDrawTaskData ParseBingoDrawResult(const Json& data, bool isLoginBonus) {
    BingoDrawTaskData draw{
        .IsSheetCompleted = data["is_sheet_completed"].ToInt() == 1,
        .IsSwitchNextSheet = data["is_switch_next_sheet"].ToInt() == 1,
        .TreasureBoxReawrdList = FromFirst<ReceivedReward>(data["treasure_box_reward_list"], ReadBoxReward),
        .LineRewardData = FromFirst<LineReward>(data["line_reward_list"], ReadLineReward),
        .IsBingoLoginBonus = isLoginBonus,
        .IsDisplayTweetDialog = data["is_display_tweet_dialog"].ToBool()};
    // Unlike the two reward lists above, the lists of squares have no unused first entry and are
    // read from index 0.
    for (auto& id : data["hit_square_id_list"].Items()) draw.HitSquareIdList.push_back(id.ToInt());
    for (auto& line : data["completed_line_condition_list"].Items()) {
        auto& squares = draw.CompletedLineConditionList.emplace_back();
        for (auto& id : line.Items()) squares.push_back(id.ToInt());
    }
    return draw;
}

// Needs info.MaxSquareNum as the server sent it, and replaces it with the number of squares that
// were really kept.
void ReadLists(const Json& data, BingoInfoData& info) {
    info.SquareDataList = FromFirst<SquareData>(data["square_list"], ReadSquare);
    // The clamp comes before the cast, because a negative number would turn into a huge size.
    std::size_t const wanted = std::size_t(std::clamp(info.MaxSquareNum, 0, MostSquares));
    if (info.SquareDataList.size() != std::size_t(info.MaxSquareNum)) {
        engine::LogError("A sheet of a bingo has " + std::to_string(info.SquareDataList.size()) + " squares of " +
                         std::to_string(info.MaxSquareNum));
    }
    // If 25 squares are announced and 27 arrive, the last two are dropped. If only 20 arrive, all
    // of them stay.
    info.SquareDataList.resize(std::min(info.SquareDataList.size(), wanted));
    // IsFinished compares the open squares with this number. With the announced 25 but only 20
    // squares in the list, the sheet could never count as finished.
    info.MaxSquareNum = int(info.SquareDataList.size());

    // The keys count from 0 in the order of the answer. A sheet without rewards still uses up its
    // number, but gets no entry in the map.
    int sheet = 0;
    for (auto& rewards : data["all_line_reward_list"].Items()) {
        for (auto& reward : rewards.Items()) info.AllLineRewardsListDic[sheet].push_back(ReadLineReward(reward));
        ++sheet;
    }
    for (auto& row : data["mission_list"].Items()) {
        auto const rewards = row["reward_list"].Items();
        // Only the first reward of a mission is kept, so there must be at least one. A mission
        // without any is logged and skipped.
        if (rewards.empty()) {
            engine::LogError("A mission of a bingo brings nothing");
            continue;
        }
        info.MissionList.push_back({row["mission_name"].ToText(), row["total_count"].ToInt(),
                                    row["require_number"].ToInt(), row["is_achieved"].ToInt() == 1,
                                    ReceivedReward::CreateFromCommonResponce(rewards[0])});
    }
    for (auto& row : data["current_line_reward_list"].Items())
        info.CurrentLineRewardList.push_back(
            {row["line_num"].ToText(), row["is_achieved"].ToInt() == 1, ReceivedReward::CreateFromCommonResponce(row)});
}
}  // namespace

BingoInfo ReadBingoInfo(const Json& data, const bool& /*isUpdate*/) {
    // While the daily bonus is still to be given, nothing else is read and Result stays empty.
    // Callers must check Result before using the sheet.
    if (data.Get("can_give_login_bonus", false)) return {.CanGiveDailyLoginBonus = true};
    auto const time = [&](const char* key) { return TimeUtil::ParseServerTime(data[key].ToText()); };
    BingoInfoData info{.CampaignId = data["campaign_id"].ToInt(),
                       .SheetNum = data["sheet_num"].ToInt(),
                       .BingoTicketNum = data["bingo_ticket_num"].ToInt(),
                       .MaxSquareNum = data["max_square_num"].ToInt(),
                       .MaxSheetNum = data["max_sheet_num"].ToInt(),
                       .BingoDrawCost = data["bingo_draw_cost"].ToInt(),
                       .NotificationId = data["notice_text_id"].ToText(),
                       .StartTime = time("start_time"),
                       .EndTime = time("end_time"),
                       .MissionEndTime = time("mission_end_time"),
                       .IsMissionActivePeriod = data["is_mission_active_period"].ToBool()};
    // Must follow the initialization above, since it uses MaxSquareNum, and precede the move of
    // info into the answer.
    ReadLists(data, info);
    BingoInfo answer{.Result = std::move(info)};
    if (auto* const bonus = data.Find("login_bonus")) {
        answer.BingoLoginDrawResult = ParseBingoDrawResult(*bonus, true);
        // The amounts of goods are updated as soon as the answer is read, not when the bonus has
        // been shown.
        UpdateHaveUserGoodsNum((*bonus)["reward_list"]);
    }
    return answer;
}
BingoDrawTaskData ReadBingoDraw(const Json& data, const int& /*count*/) { return ParseBingoDrawResult(data, false); }

int BingoInfoData::SquaresPerLine() const {
    // Finds the largest whole number whose square fits into MaxSquareNum: 25 squares give 5, and
    // 24 give 4.
    int size = 0;
    while ((size + 1) * (size + 1) <= MaxSquareNum) ++size;
    return size;
}
int BingoInfoData::OpenedNum() const { return int(std::ranges::count(SquareDataList, true, &SquareData::IsOpen)); }
int BingoInfoData::PurchasableNum() const {
    // A cost of 0 would divide by zero. It counts as no affordable draw.
    int const affordable = BingoDrawCost ? BingoTicketNum / BingoDrawCost : 0;
    // With 57 tickets, a cost of 10 and 3 closed squares, the limits are 5, 10 and 3, so 3 draws
    // are possible.
    return std::max(0, std::min({affordable, MAX_BINGO_GACHA_NUM, MaxSquareNum - OpenedNum()}));
}
int BingoInfoData::GetDisplayIdBySquareId(int id) const {
    auto const square = std::ranges::find(SquareDataList, id, &SquareData::SquareId);
    return square == SquareDataList.end() ? 0 : square->DisplayId;
}
}  // namespace quivel::Bingo
