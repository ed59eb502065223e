// The missions for puzzles, and the player's progress.
#include "net/ask_server.h"
#include "screens/missions/rows.h"
#include "screens/puzzle/puzzle_util.h"

namespace quivel {
// Progress and receipt are separate values: a mission cleared 2 times out of 5 gives done = 2 and
// required = 5, while isReceived follows IsCleared and is not worked out from the two numbers.
static void OpenMissions(const std::vector<PracticePuzzleMissionData>& missions) {
    std::vector<AchievementWindowBase::Row> rows;
    for (auto const& mission : missions)
        rows.push_back({.title = mission.Name,
                        .type = mission.UserGoodsType,
                        .id = mission.ItemId,
                        .count = mission.ItemCount,
                        .done = mission.CurrentClearCount,
                        .required = mission.TotalMissionCount,
                        .isReceived = mission.IsCleared});
    OpenMissionDialog(std::move(rows));
}

void PuzzleUtil::ShowMissions(std::function<void()> done) {
    auto const task = PracticePuzzleMissionListTask();
    AskServer(
        task,
        [raw = task.get(), done] {
            // Reads the answer through a raw pointer, so the task has to stay alive until this
            // callback has run.
            OpenMissions(raw->answer);
            done();
        },
        done);
}
}  // namespace quivel
