// What a purchase has achieved besides: missions and their rewards.
#pragma once
#include "engine/core/routine.h"
#include "game/panels/notificaton_animation.h"
#include "net/requests/home/achieved_info.h"

namespace quivel {
class DialogBase;

DialogBase* ShowRewards(const char* titleId, const std::vector<ReceivedReward>&);  // none: there is nothing to show
// A strip that names them, above the screen. It ends with the last one.
engine::Routine TellOfMissions(std::vector<UserMission>, NotificatonAnimation::Param::Type);
}  // namespace quivel
