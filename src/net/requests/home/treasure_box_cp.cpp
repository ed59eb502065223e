/*
 * Reads the state of the treasure box and the rewards from opening it, and maps a grade to its
 * sound and sprite. ReadTreasureBoxCp replaces Data::TreasureBoxCp as a whole, while the other
 * readers return their results and leave that state alone.
 */
#include "net/requests/home/treasure_box_cp.h"

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "game/sound/se_type.h"
#include "masterdata/player_static_data.h"

namespace quivel {
using engine::Json;

SeType TreasureBoxCp::GetGradeSE(int grade) {
    // Grade 1 gives the first sound and grade 4 the one three values later, so the four sounds
    // must stay consecutive in SeType.
    return grade < 1 || grade > Grades ? SeType::NONE : SeType(int(SeType::SE_SYS_UPGRADE_TREASURE_BOX_01) + grade - 1);
}
const char* TreasureBoxCp::GetTreasureSpriteName(int grade) {
    static constexpr const char* names[] = {"treasure_get", "treasure_rank_up", "treasure_rank_up",
                                            "treasure_rank_max"};
    // Grades count from 1 and the array from 0; grades 2 and 3 share a sprite.
    return grade < 1 || grade > Grades ? "" : names[grade - 1];
}
bool TreasureBoxCp::IsWithinPeriod() const {
    auto const now = TimeUtil::ToUnixTime(PlayerStaticData::UserTime.GetNowTime());
    // With both times at their default 0 this is false, so a box that was never read is outside
    // its period.
    return StartUnixTime < now && now < EndUnixTime;
}

void ReadTreasureBoxCp(const Json& data) {
    auto* const info = data.Find("upgrade_treasure_box_info");
    if (!info || !info->IsObject()) return;
    try {
        auto const time = [&](const char* key) {
            return TimeUtil::ToUnixTime(TimeUtil::ParseServerTime((*info)[key].ToText()));
        };
        // All fields are read before Set is called, so one damaged field leaves the whole old
        // state and not a mixture.
        Data::TreasureBoxCp.Set({.IsReceivable = info->Get("is_receivable", 0) == 1,
                                 .StartUnixTime = time("start_time"),
                                 .EndUnixTime = time("end_time"),
                                 .CurrentGrade = (*info)["current_grade"].ToInt(),
                                 .NextGrade = (*info)["next_grade"].ToInt(),
                                 .MaxGrade = (*info)["max_grade"].ToInt(),
                                 .CurrentMemory = (*info)["current_memory"].ToInt(),
                                 .MaxMemory = (*info)["max_memory"].ToInt()});
    } catch (const std::exception& e) { engine::LogError("upgrade_treasure_box_info: " + std::string(e.what())); }
}

static std::vector<ReceivedReward> ReadBoxRewards(const Json& data) {
    std::vector<ReceivedReward> rewards;
    // A missing or null list gives no rewards, which IsBoxOpened takes as a box that wasn't
    // opened.
    if (auto* const list = data.Find("upgrade_treasure_box_reward_list"); list && !list->IsNull())
        for (auto& row : list->Items()) rewards.push_back(ReceivedReward::CreateFromPackInfoResult(row));
    return rewards;
}
TreasureBoxCpResultInfo::TreasureBoxCpResultInfo(const Json& data)
    : BeforeGrade(data["before_grade"].ToInt()),
      AfterGrade(data["after_grade"].ToInt()),
      RewardDataList(ReadBoxRewards(data)) {}

OpenedTreasureBox ReadOpenedTreasureBox(const Json& data) { return {ReadBoxRewards(data), data["grade"].ToInt()}; }
}  // namespace quivel
