/*
 * Brings reward rows with different key names into one ReceivedReward, and applies lists of new
 * totals to what the player owns. The factories only build values for display or further use;
 * UpdateHaveUserGoodsNum is the one function here that changes PlayerStaticData.
 */
#include "net/requests/home/received_reward.h"

#include "engine/data/json.h"
#include "masterdata/player_static_data.h"

namespace quivel {
ReceivedReward::ReceivedReward(const engine::Json& row)
    : reward_type(row["reward_type"].ToInt()),
      rewardUserGoodsId(row["reward_detail_id"].ToLong()),
      item_type(row.Get("item_type", 0)),
      reward_count(row.Get("reward_count", 0)),
      IsUsable(row.Get("is_usable", false)) {}
// The three-argument constructor leaves item_type at 0 and IsUsable at false, here and in the
// factories below.
ReceivedReward ReceivedReward::CreateFromCommonResponce(const engine::Json& row) {
    return {row["reward_type"].ToInt(), row["reward_detail_id"].ToLong(), row["reward_number"].ToInt()};
}
ReceivedReward ReceivedReward::CreateFromBattleResult(const engine::Json& row) {
    return {row["mission_reward_type"].ToInt(), row["mission_reward_detail_id"].ToLong(),
            row["mission_reward_number"].ToInt()};
}
ReceivedReward ReceivedReward::CreateFromBattleResultGrandMaster(const engine::Json& row) {
    return {row["grand_master_reward_type"].ToInt(), row["grand_master_reward_detail_id"].ToLong(),
            row["grand_master_reward_number"].ToInt()};
}
// These are the keys that UpdateHaveUserGoodsNum reads too, but here reward_num becomes the count
// of the reward.
ReceivedReward ReceivedReward::CreateFromPackInfoResult(const engine::Json& row) {
    return {row["reward_type"].ToInt(), row["reward_id"].ToLong(), row["reward_num"].ToInt()};
}
// The keys of the common form plus a grade, which is read without a default; the message may be
// missing.
ReceivedReward ReceivedReward::CreateVictoryReward(const engine::Json& row) {
    auto reward = CreateFromCommonResponce(row);
    reward.gradeId = row["grade_id"].ToInt();
    reward.reward_message = row.Get("reward_message", "");
    return reward;
}

void UpdateHaveUserGoodsNum(const engine::Json& rewardList) {
    for (auto& row : rewardList.Items()) {
        // The key tells the two kinds of row apart, as rows with totals name their id reward_id.
        if (row.Has("reward_detail_id")) continue;  // a reward for quest points, in a list of the same name
        PlayerStaticData::UpdateHaveUserGoodsNum(UserGoods::Type(row["reward_type"].ToInt()), row["reward_id"].ToLong(),
                                                 row["reward_num"].ToInt());
    }
}
}  // namespace quivel
