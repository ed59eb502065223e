/*
 * Turns the campaign's part of an answer into a CampaignBattleWin, and the answer to opening the
 * special box into a plain list of rewards. Read overwrites an object that may already hold an
 * earlier answer.
 */
#include "net/requests/home/win_campaign.h"

#include "engine/data/json.h"
#include "masterdata/player_static_data.h"

namespace quivel {
using engine::Json;

void CampaignBattleWin::Read(const Json& info) {
    GetBoxNum = info["daily_box_got_num"].ToInt();
    MaxBoxNum = info["max_daily_box_got_num"].ToInt();
    BoxGrade = info["grade_id"].ToInt();
    // The server's number is cast straight to the enum, so the order of the enumerators matters: 0
    // is NO_GET, 1 is ACTIVE, 2 is ALREADY_GET.
    BoxStatus = eBoxStatus(info["daily_rare_box_state"].ToInt());
    End = RemainTime(info["end_time"].ToText(), double(PlayerStaticData::UserTime.serverTime));
    // Rewards are appended below, so without this a second Read would list them twice.
    RewardList.clear();
    for (auto& row : info["limited_reward_info"].Items())
        RewardList.push_back({{row["reward_type"].ToInt(), row["reward_detail_id"].ToLong(), row["reward_num"].ToInt()},
                              row["is_received"].ToBool()});
    if (auto* const special = info.Find("special_treasure_info"))
        Special = {(*special)["special_treasure_box_necessary_numbers"].ToInt(),
                   (*special)["received_box_numbers"].ToInt(), (*special)["is_got_special_treasure_box"].ToInt() == 1};
}

std::vector<ReceivedReward> ReadSpecialTreasure(const Json& data) {
    std::vector<ReceivedReward> rewards;
    for (auto& row : data["treasure_reward_list"].Items())
        rewards.push_back(ReceivedReward::CreateFromPackInfoResult(row));
    return rewards;
}
}  // namespace quivel
