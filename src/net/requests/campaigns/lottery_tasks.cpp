/*
 * Reads the lottery's boxes and missions, and keeps the campaign's period from the home screen's
 * answer in Data::Lottery. Boxes from the overview and boxes that were just opened all pass
 * through ReadBox, so they have the same form. Reading a box doesn't change the player's goods: it
 * only prepares UpdateHaveUserGoods, which the caller runs later. Boxes of additional missions are
 * linked to their missions by MissionId.
 */
#include "net/requests/campaigns/lottery_tasks.h"

#include <algorithm>

#include "engine/core/log.h"
#include "game/panels/lottery_apply.h"
#include "masterdata/player_static_data.h"
#include "net/requests/load_rows.h"

namespace quivel {
using engine::Json;

namespace {
// Limits only the main list of boxes. The boxes of missions are all read.
constexpr std::size_t MostBoxes = 12;

LotteryMissionData ReadMission(const Json& row) {
    auto const time = [&](const char* key) {
        // Missions have Unix times, while the campaign itself has times as text. The remaining
        // time is counted from the server's time.
        return RemainTime(TimeUtil::FromUnixTime(row[key].ToLong()), double(PlayerStaticData::UserTime.serverTime));
    };
    // The values follow the order of the struct's members. is_failed becomes IsTimeOver.
    return {row["mission_id"].ToInt(),
            {row["reward_type"].ToInt(), row["reward_detail_id"].ToLong(), row["reward_number"].ToInt()},
            row["mission_name"].ToText(),
            row["total_count"].ToInt(),
            row["require_number"].ToInt(),
            row["is_achieved"].ToInt() == 1,
            row["is_failed"].ToInt() == 1,
            time("start_time"),
            time("end_time")};
}
LotteryRewardData ReadBox(const Json& row) {
    // The status is used directly as the enum's value, so the enum's order must match the server's
    // numbers. For example, 4 is NotReceived, and only such a box can be opened.
    LotteryRewardData box{.state = LotteryRewardData::eLotteryRewardState(row["status"].ToInt()),
                          .MissionId = row["mission_id"].ToInt(),
                          .GradeId = row["grade_id"].ToInt(),
                          .IsCurrent = row["is_current"].ToInt() == 1,
                          .LotteryId = row["lottery_id"].ToInt(),
                          .LotteryUrl = row["lottery_url"].ToText(),
                          .DialogMessage = row["dialog_message"].ToText(),
                          .Description = LotteryApplyData::ParseString(row["description_message"].ToText())};
    for (auto& got : row["got_reward_list"].Items())
        box.NormalGotRewardList.emplace_back(got["reward_type"].ToInt(), got["reward_id"].ToLong(),
                                             got["reward_got_num"].ToInt());
    // The callback holds a copy of the JSON, because it may run long after the answer is gone.
    // Without a reward_list it stays empty, and calling an empty std::function throws, so check it
    // first.
    if (auto* const held = row.Find("reward_list"))
        box.UpdateHaveUserGoods = [held = *held] { UpdateHaveUserGoodsNum(held); };
    return box;
}

void ReadMissionBoxes(const Json& data, LotteryInfoData& lottery) {
    // The missions must be complete before the boxes are read, because each box looks up its
    // mission in this list.
    for (auto& row : data["append_mission_info_list"].Items()) lottery.LotteryMissionList.push_back(ReadMission(row));
    for (auto& row : data["append_lottery_reward_list"].Items()) {
        auto box = ReadBox(row);
        auto const mission =
            std::ranges::find(lottery.LotteryMissionList, box.MissionId, &LotteryMissionData::MissionId);
        // A box whose mission is unknown is logged and left out, so each entry of
        // MissionRewardList has a mission.
        if (mission == lottery.LotteryMissionList.end()) {
            engine::LogError("A box of the lottery has no mission");
            continue;
        }
        // The box's own row doesn't tell whether the time is over, so this comes from the mission.
        box.IsTimeOver = mission->IsTimeOver;
        lottery.MissionRewardList.push_back(std::move(box));
    }
}

constexpr HomeRow campaignRows[] = {
    {"lottery_period_info", false, [](HomeDraft& d, const Json& v) {
         // Null means that there is no lottery, so a period stored earlier is removed. As with a
         // new period, this waits until the whenRead callbacks run.
         if (v.IsNull()) return d.whenRead.push_back([] { Data::Lottery.Reset(); });
         // If one of the three times is missing, nothing is queued and the stored period stays as
         // it was.
         auto const start = TimeIn(v, "start_time"), end = TimeIn(v, "end_time"), close = TimeIn(v, "close_time");
         if (start && end && close)
             d.whenRead.push_back([period = LotteryLoadTaskData{*start, *end, *close, v["has_reward"].ToBool()}] {
                 Data::Lottery.Set(period);
             });
     }}};
}  // namespace

LotteryInfoData ReadLottery(const Json& data, const int&) {
    auto const time = [](const Json& from, const char* key) { return TimeUtil::ParseServerTime(from[key].ToText()); };
    LotteryInfoData lottery{.CampaignId = data["campaign_id"].ToInt(),
                            .InfoUrl = data["info_url"].ToText(),
                            .BannerFileName = data["campaign_banner"].ToText(),
                            .BackGroundFileName = data["campaign_bg_image"].ToText(),
                            .StartTime = time(data, "start_time"),
                            .OpenTime = time(data, "open_time"),
                            .EndTime = time(data, "end_time"),
                            .CloseTime = time(data, "close_time")};
    for (auto& row : data["lottery_reward_list"].Items())
        if (lottery.LotteryRewardList.size() < MostBoxes) lottery.LotteryRewardList.push_back(ReadBox(row));
    if (auto* const box = data.Find("double_chance"))
        lottery.DoubleChanceReward = {(*box)["require_num"].ToInt(), ReadBox(*box)};
    // The big chance needs both its mission and its reward. If either is missing, BigChanceReward
    // stays empty.
    auto *const mission = data.Find("big_chance"), *const reward = data.Find("big_chance_reward");
    if (mission && reward)
        lottery.BigChanceReward = {ReadMission(*mission), ReadBox(*reward), time(*mission, "open_time")};
    // The list of boxes decides: without it, the additional missions aren't read either.
    if (data.Find("append_lottery_reward_list")) ReadMissionBoxes(data, lottery);
    return lottery;
}

// ReadLotteryReward drops the parameters of the three receive requests and calls this, so they
// share one way of reading.
LotteryRewardData ReadOpenedBox(const Json& data) { return ReadBox(data["lottery_reward"]); }

bool LotteryLoadTaskData::IsTimeEnablePeriod(DateTime start, DateTime end) {
    auto const now = PlayerStaticData::UserTime.GetNowTime();
    // With an end at 12:00:00, the period is already over at exactly that time.
    return start <= now && now < end;
}

// The first part is for rows of the load answer, which the lottery doesn't need. Its row belongs
// to the home screen's answer.
AnswerRows CampaignAnswerRows() { return {{}, campaignRows}; }
}  // namespace quivel
