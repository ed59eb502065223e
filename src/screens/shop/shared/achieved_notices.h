// Shows the missions that a purchase has completed, and their rewards.
#pragma once
#include "engine/core/routine.h"
#include "game/panels/notificaton_animation.h"
#include "net/requests/home/achieved_info.h"

namespace quivel {
class DialogBase;

DialogBase* ShowRewards(const char* titleId, const std::vector<ReceivedReward>&);  // null if there are none
// Shows a banner with their names above the screen. The routine ends after the last one.
engine::Routine TellOfMissions(std::vector<UserMission>, NotificatonAnimation::Param::Type);
}  // namespace quivel
