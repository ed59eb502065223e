// Builds the rows for missions and achievements.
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
// Fills a text with a duration, such as "4 days", "9 h 36 min" or "12 min".
std::string WaitText(std::string_view key, std::int64_t seconds);
// onChange: empty where missions can't be exchanged.
AchievementWindowBase::Row MissionRow(const UserMission&, std::function<void()> onChange = {}, bool canChange = false);
AchievementWindowBase::Row AchievementRow(const UserAchievement&, std::function<void()> onReceive);
AchievementWindowBase::Row MonthlyMissionRow(const BattlePassMonthlyMission::MissionDetail&);
// The lanterns in the tree beside the list. done: part of the list that is completed, from 0 to 1.
using Lanterns = std::array<engine::Ref<engine::Picture>, 8>;
void Light(const Lanterns&, float done);
void OpenMissionDialog(std::vector<AchievementWindowBase::Row>);
engine::Routine BeginAtTheTop(engine::Ref<DialogBase>);  // call this after a list was filled
}  // namespace quivel
