// Opens the missions from other screens.
#pragma once

namespace quivel {
enum class MissionViewTab { NormalMission, Achievement, BattlePassMission };
void OpenMissions(MissionViewTab = MissionViewTab::NormalMission);
}  // namespace quivel
