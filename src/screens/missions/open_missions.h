// The way to the missions, from wherever something is told of them.
#pragma once

namespace quivel {
enum class MissionViewTab { NormalMission, Achievement, BattlePassMission };
void OpenMissions(MissionViewTab = MissionViewTab::NormalMission);
}  // namespace quivel
