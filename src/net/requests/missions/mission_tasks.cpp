#include "net/requests/missions/mission_tasks.h"

#include "engine/data/json.h"

namespace quivel {
void ReadMissionInfo(const engine::Json& data) { Data::MissionInfo.Set(MissionInfoDetail(data)); }
void ReadAchievementReward(const engine::Json& data, const int&, const int&) {
    MissionInfoDetail info(data);
    UpdateHaveUserGoodsNum(data["reward_list"]);
    Data::MissionInfo.Set(std::move(info));
}
}  // namespace quivel
