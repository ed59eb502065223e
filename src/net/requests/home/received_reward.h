// Rewards that the player has received, as all kinds of answers report them.
#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>

namespace engine {
class Json;
}

namespace quivel {
struct ReceivedReward {
    int reward_type = 0;  // UserGoods::Type
    std::int64_t rewardUserGoodsId = 0;
    int item_type = 0;
    std::string reward_message;
    int reward_count = 0;
    bool IsUsable = false;
    std::optional<int> gradeId;

    ReceivedReward() = default;
    explicit ReceivedReward(const engine::Json& row);  // {"reward_type", "reward_detail_id", "item_type", …}
    ReceivedReward(int type, std::int64_t id, int count)
        : reward_type(type), rewardUserGoodsId(id), reward_count(count) {}
    // Other answers name the type, the id and the count differently.
    static ReceivedReward CreateFromCommonResponce(const engine::Json& row);
    static ReceivedReward CreateFromBattleResult(const engine::Json& row);
    static ReceivedReward CreateFromBattleResultGrandMaster(const engine::Json& row);
    static ReceivedReward CreateFromPackInfoResult(const engine::Json& row);
    static ReceivedReward CreateVictoryReward(const engine::Json& row);  // with its grade
};

// Updates what the player owns from a "reward_list", which holds new totals. BaseTask does this for every answer.
void UpdateHaveUserGoodsNum(const engine::Json& rewardList);
}  // namespace quivel
