// What the player has received, and what answers report beside their own news.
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
    int reward_type = 0;  // a kind of goods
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
    // As the kinds of answers name type, id and number.
    static ReceivedReward CreateFromCommonResponce(const engine::Json& row);
    static ReceivedReward CreateFromBattleResult(const engine::Json& row);
    static ReceivedReward CreateFromBattleResultGrandMaster(const engine::Json& row);
    static ReceivedReward CreateFromPackInfoResult(const engine::Json& row);
    static ReceivedReward CreateVictoryReward(const engine::Json& row);  // with its grade
};

// Sets what the player holds to the numbers of a "reward_list". BaseTask does so with that of every answer.
void UpdateHaveUserGoodsNum(const engine::Json& rewardList);
}  // namespace quivel
