/*
 * Reads puzzle lists, puzzle groups and puzzle missions from answers. ReadPuzzles joins the
 * server's entries with the master data by id, and both the quest screen's info and the practice
 * groups are built on its result. Progress is derived here from the puzzles that were found, not
 * taken from the server. Master data must be loaded before puzzles are read.
 */
#include "net/requests/practice/puzzle_tasks.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/util/system_text.h"
#include "masterdata/master.h"

namespace quivel {
using engine::Json;

std::vector<PuzzleDisplayData> ReadPuzzles(const Json& list, bool isNew) {
    std::vector<PuzzleDisplayData> puzzles;
    auto const& known = Master::Current()->PuzzleQuestDataList;
    for (auto const& entry : list.Items()) {
        int const id = entry["puzzle_id"].ToInt();
        auto const at = std::ranges::find(known, id, &PuzzleQuestData::Id);
        // A puzzle needs both a master entry and its battle data. Others are logged and skipped,
        // so the result can be shorter than the server's list.
        if (at == known.end() || !at->BattleData) {
            engine::LogError("unknown puzzle quest id : " + std::to_string(id));
            continue;
        }
        auto& puzzle = puzzles.emplace_back();
        // Points into the master data's own list, so it is valid only as long as that list stays
        // in place.
        puzzle.Data = &*at;
        puzzle.Difficulty = entry["puzzle_difficulty"].ToInt();
        puzzle.IsCleared = entry["is_cleared"].ToBool();
        puzzle.IsAdditional = entry.Get("is_additional", false);
        // A missing "is_playable" means unlocked, while a missing "is_additional" means an
        // ordinary puzzle.
        puzzle.IsUnlocked = entry.Get("is_playable", true);
        // The mark for new needs all three: a locked puzzle or one of the ordinary set never gets
        // it, whatever isNew says.
        puzzle.IsDisplayNew = puzzle.IsAdditional && puzzle.IsUnlocked && isNew;
        if (auto const key = entry.Get("release_condition_text_id", ""); !key.empty())
            puzzle.UnlockConditionText = SystemText::Current().Get(key);
    }
    return puzzles;
}

PuzzleQuestInfo::PuzzleQuestInfo(const Json& data) {
    CharaId = data.Get("puzzle_quest_chara_id", 0);
    IsDisplayBadge = data.Get("is_display_badge", false);
    auto const* list = data.Find("puzzle_quest");
    // Without a puzzle list only the character and the badge are set, and Status keeps its
    // default.
    if (!list) return;
    DisplayDatas = ReadPuzzles(*list, data.Get("is_display_puzzle_new", false));
    // The server maps names to numbers; the table is turned around for GetDifficultyName. If two
    // names share a number, the one read last stays.
    for (auto const& [name, difficulty] : data["puzzle_difficulty_name_list"].Members())
        _difficultyNameTable[difficulty.ToInt()] = name;
    // all_of is true for an empty list, so without this check a quest with no known puzzles would
    // count as Cleared. With three puzzles, two of them cleared, it is InProgress.
    if (!DisplayDatas.empty())
        Status = std::ranges::all_of(DisplayDatas, &PuzzleDisplayData::IsCleared) ? PuzzleQuestStatus::Cleared
                                                                                  : PuzzleQuestStatus::InProgress;
}
std::string PuzzleQuestInfo::GetDifficultyName(int difficulty) const {
    auto const at = _difficultyNameTable.find(difficulty);
    return at == _difficultyNameTable.end() ? "" : at->second;
}

PuzzleQuestInfo ReadPuzzleList(const Json& data, const int&) { return PuzzleQuestInfo(data); }
std::vector<PracticePuzzleData> ReadPuzzleGroups(const Json& data) {
    std::vector<PracticePuzzleData> groups;
    for (auto const& entry : data.Items()) {
        // Both counts below come from this filtered list: if 5 puzzles are sent, one is unknown
        // and 3 of the others are cleared, the group shows 3 of 4. The flag for new has no effect
        // here, since only the counts are kept.
        auto const puzzles = ReadPuzzles(entry["puzzle_data"], true);
        groups.push_back({.GroupdId = entry["puzzle_master_id"].ToInt(),
                          .IsMissionTarget = entry["is_mission_target"].ToBool(),
                          .Title = std::string(SystemText::Current().Get(entry["basic_title_text_id"].ToText())),
                          .MaxClearCount = int(puzzles.size()),
                          .CurrentClearCount = int(std::ranges::count_if(puzzles, &PuzzleDisplayData::IsCleared))});
    }
    return groups;
}
std::vector<PracticePuzzleMissionData> ReadPuzzleMissions(const Json& data) {
    std::vector<PracticePuzzleMissionData> missions;
    for (auto const& entry : data.Items()) {
        auto const rewards = entry["reward_list"].Items();
        // Must come before emplace_back, so that a skipped mission leaves no empty entry behind.
        if (rewards.empty()) {
            engine::LogError("a puzzle mission without a reward: " + entry["mission_name"].ToText());
            continue;
        }
        auto& mission = missions.emplace_back();
        mission.Name = entry["mission_name"].ToText();
        mission.CurrentClearCount = entry["total_count"].ToInt();
        mission.TotalMissionCount = entry["require_number"].ToInt();
        mission.IsCleared = entry["is_achieved"].ToBool();
        // Only the first reward is kept; the mission has room for one.
        auto const& reward = rewards[0];
        mission.UserGoodsType = UserGoods::Type(reward["reward_type"].ToInt());
        mission.ItemId = reward["reward_detail_id"].ToLong();
        mission.ItemCount = reward["reward_number"].ToInt();
    }
    return missions;
}
}  // namespace quivel
