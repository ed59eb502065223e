/*
 * Stores each mission answer whole, in place of the previous one.
 */
#include "net/requests/missions/mission_tasks.h"

#include "engine/data/json.h"

namespace quivel {
void ReadMissionInfo(const engine::Json& data) { Data::MissionInfo.Set(MissionInfoDetail(data)); }
}  // namespace quivel
