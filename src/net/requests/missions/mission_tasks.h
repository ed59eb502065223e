// Requests of the mission screen. Each answer has the whole list.
#pragma once
#include "net/requests/missions/mission_info.h"
#include "net/requests/request.h"

namespace quivel {
void ReadMissionInfo(const engine::Json&);
inline constexpr Request<void()> MissionInfoTask{ApiType::MissionInfo, {}, ReadMissionInfo};

// A reader also gets the parameters of its request, as const references after the data. These
// answers don't depend on them, so this adapter drops them and lets requests with different
// signatures share ReadMissionInfo.
template <class... Parameters>
void ReadMissionChange(const engine::Json& data, const Parameters&...) {
    ReadMissionInfo(data);
}
// The template argument must repeat the request's parameter type, or the reader's signature won't
// fit.
inline constexpr Request<void(int)> MissionRetireTask{ApiType::MissionRetire, {"id"}, ReadMissionChange<int>};
using MissionReceiveType = MissionInfoDetail::eMissionReceiveType;
inline constexpr Request<void(MissionReceiveType)> MissionChangeReceiveSettingTask{
    ApiType::MissionChangeReceiveSetting, {"mission_receive_type"}, ReadMissionChange<MissionReceiveType>};

// 0, 0: receives everything.
inline constexpr Request<void(int, int)> AchievementReceiveRewardTask{
    ApiType::AchievementReceiveReward, {"achievement_type", "level"}, ReadMissionChange<int, int>};
}  // namespace quivel
