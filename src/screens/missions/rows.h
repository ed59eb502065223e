// What rows of missions and achievements say.
#pragma once
#include <array>
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/widget.h"
#include "game/dialog/dialog_base.h"
#include "game/panels/achievement_window_base.h"
#include "net/requests/missions/mission_info.h"

namespace quivel {
// "4 days", "9 h 36 min" or "12 min" stand in the text.
std::string WaitText(std::string_view key, std::int64_t seconds);
// onChange: none where missions can't be exchanged at all.
AchievementWindowBase::Row MissionRow(const UserMission&, std::function<void()> onChange = {}, bool canChange = false);
AchievementWindowBase::Row AchievementRow(const UserAchievement&, std::function<void()> onReceive);
AchievementWindowBase::Row MonthlyMissionRow(const BattlePassMonthlyMission::MissionDetail&);
// Those that hang in the tree beside the list: as many are lit as he has done of it, from 0 to 1.
using Lanterns = std::array<engine::Ref<engine::Picture>, 8>;
void Light(const Lanterns&, float done);
void OpenMissionDialog(std::vector<AchievementWindowBase::Row>);
engine::Routine BeginAtTheTop(engine::Ref<DialogBase>);  // a list that has just been filled
}  // namespace quivel
