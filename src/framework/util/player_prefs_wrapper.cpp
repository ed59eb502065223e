/*
 * Reads and writes the player's settings in whatever store SavedataManager gives at that moment,
 * asking for it at each call, so a switch of store takes effect at once. The type of the entry
 * picks the overload, and yes or no is stored as an integer. The stage methods build on this: they
 * turn a comma-separated list of disabled stage ids into numbers and back.
 * ConvertOldStageIdListToNewStageIdList has to run before the list is read, or choices still held
 * as bits are missed.
 */
#include "framework/util/player_prefs_wrapper.h"

#include <algorithm>

#include "framework/data/numbers.h"
#include "framework/util/savedata_manager.h"

namespace quivel {
namespace {
engine::SettingsStore& Store() { return SavedataManager::Store(); }
std::string LoseCountKey(int storyId) {
    return std::string(PlayerPrefsWrapper::STORY_BATTLE_LOSE_COUNT) + std::to_string(storyId);
}
}  // namespace

int PlayerPrefsWrapper::GetValue(const IntEntry& entry) { return Store().GetInt(entry.key, entry.none); }
float PlayerPrefsWrapper::GetValue(const FloatEntry& entry) { return Store().GetFloat(entry.key, entry.none); }
bool PlayerPrefsWrapper::GetValue(const BoolEntry& entry) {
    return Store().GetInt(entry.key, entry.none ? TRUE : FALSE) == TRUE;
}
std::string PlayerPrefsWrapper::GetValue(const TextEntry& entry) { return Store().GetString(entry.key, entry.none); }
void PlayerPrefsWrapper::SetValue(const IntEntry& entry, int value) { Store().SetInt(entry.key, value); }
void PlayerPrefsWrapper::SetValue(const FloatEntry& entry, float value) { Store().SetFloat(entry.key, value); }
void PlayerPrefsWrapper::SetValue(const BoolEntry& entry, bool value) {
    Store().SetInt(entry.key, value ? TRUE : FALSE);
}
void PlayerPrefsWrapper::SetValue(const TextEntry& entry, std::string_view value) {
    Store().SetString(entry.key, value);
}

int PlayerPrefsWrapper::GetStoryBattleLoseCount(int storyId) { return Store().GetInt(LoseCountKey(storyId), 0); }
void PlayerPrefsWrapper::SetStoryBattleLoseCount(int storyId, int count) {
    Store().SetInt(LoseCountKey(storyId), count);
}

std::vector<int> PlayerPrefsWrapper::CreateStageOffList() {
    std::vector<int> off;
    // Pieces that ParseInt rejects are left out.
    ForEachPiece(GetValue(OFF_STAGE_ID), ",", [&](std::string_view piece) {
        if (auto id = ParseInt(piece)) off.push_back(*id);
    });
    return off;
}

std::string PlayerPrefsWrapper::ConvertStageIdListToSaveData(const std::vector<bool>& marks, Stages openStages) {
    std::string text;
    // Stops at the end of the shorter one. Marks 0, 1, 1 with stages 1, 2, 10 give "2,10,".
    for (std::size_t i = 0; i < std::min(marks.size(), openStages.size()); ++i)
        if (marks[i]) text += openStages[i] + ",";
    return text;
}

void PlayerPrefsWrapper::TurnOnFirsStageIfStageIdListAllOff(Stages openStages) {
    auto const off = CreateStageOffList();
    bool const allOff = std::all_of(openStages.begin(), openStages.end(), [&](const std::string& stage) {
        auto const id = ParseInt(stage);
        return id && std::find(off.begin(), off.end(), *id) != off.end();
    });
    // all_of is also true for an empty list, and marks[0] below needs at least one stage.
    if (openStages.empty() || !allOff) return;
    std::vector<bool> marks(openStages.size(), true);
    marks[0] = false;
    SetValue(OFF_STAGE_ID, ConvertStageIdListToSaveData(marks, openStages));
}

std::vector<int> PlayerPrefsWrapper::CreateServerSendStageOffList(Stages openStages) {
    TurnOnFirsStageIfStageIdListAllOff(openStages);
    return CreateStageOffList();
}

void PlayerPrefsWrapper::ConvertOldStageIdListToNewStageIdList(Stages openStages) {
    static constexpr std::string_view oldStages[] = {"1", "2", "3", "4", "5", "6", "7", "10", "18", "30", "31", "1005"};
    int const bits = GetValue(OFF_STAGE);
    // Without this, a second run would replace the new list with an empty one.
    if (bits == 0) return;
    std::vector<bool> marks(openStages.size());
    for (std::size_t k = 0; k < std::size(oldStages); ++k) {
        auto const open = std::find(openStages.begin(), openStages.end(), oldStages[k]);
        // 130 has bits 1 and 7 set, so oldStages[1] and oldStages[7] are marked, ids 2 and 10. A
        // stage that isn't open is dropped.
        if (bits >> k & 1 && open != openStages.end()) marks[open - openStages.begin()] = true;
    }
    SetValue(OFF_STAGE, 0);
    SetValue(OFF_STAGE_ID, ConvertStageIdListToSaveData(marks, openStages));
}
}  // namespace quivel
