// Practice puzzles: the groups, the puzzles of a group, the missions. For starting and ending one see practice_tasks.h.
#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "masterdata/single_player.h"
#include "masterdata/user_goods.h"
#include "net/requests/request.h"

namespace quivel {
enum class PuzzleQuestStatus { None, InProgress, Cleared };

// A puzzle in the list.
struct PuzzleDisplayData {
    const PuzzleQuestData* Data = nullptr;  // from the tables; valid while a screen is open
    int Difficulty = 0;
    bool IsCleared = false, IsAdditional = false, IsUnlocked = true, IsDisplayNew = false;
    std::optional<std::string> UnlockConditionText;
};
// Logs and skips puzzles that the tables don't know.
std::vector<PuzzleDisplayData> ReadPuzzles(const engine::Json& list, bool isNew);

struct PuzzleQuestInfo {
    PuzzleQuestInfo() = default;
    explicit PuzzleQuestInfo(const engine::Json& data);
    std::string GetDifficultyName(int difficulty) const;  // "": this difficulty has no name
    int CharaId = 0;
    std::vector<PuzzleDisplayData> DisplayDatas;
    PuzzleQuestStatus Status = PuzzleQuestStatus::None;
    bool IsDisplayBadge = false;

private:
    std::map<int, std::string> _difficultyNameTable;
};

struct PracticePuzzleData {  // a group of puzzles
    int GroupdId = 0;
    bool IsMissionTarget = false;
    std::string Title;
    int MaxClearCount = 0, CurrentClearCount = 0;
    bool IsClear() const { return CurrentClearCount >= MaxClearCount; }
};

struct PracticePuzzleMissionData {
    std::string Name;
    UserGoods::Type UserGoodsType{};
    std::int64_t ItemId = 0;
    int ItemCount = 0;
    int CurrentClearCount = 0, TotalMissionCount = 0;
    bool IsCleared = false;
};

PuzzleQuestInfo ReadPuzzleList(const engine::Json&, const int& group);
std::vector<PracticePuzzleData> ReadPuzzleGroups(const engine::Json&);
inline constexpr Request<PuzzleQuestInfo(int)> PracticePuzzleListTask{
    ApiType::PracticePuzzleList, {"puzzle_master_id"}, ReadPuzzleList};
inline constexpr Request<std::vector<PracticePuzzleData>()> PracticePuzzleInfoTask{
    ApiType::PracticePuzzleInfo, {}, ReadPuzzleGroups};
std::vector<PracticePuzzleMissionData> ReadPuzzleMissions(const engine::Json&);
inline constexpr Request<std::vector<PracticePuzzleMissionData>()> PracticePuzzleMissionListTask{
    ApiType::PracticePuzzleMissionList, {}, ReadPuzzleMissions};
}  // namespace quivel
