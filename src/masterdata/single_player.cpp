/*
 * Builds the data for quests, puzzles and practice against the computer from the server's JSON and
 * from CSV rows. The small readers at the top smooth out the different ways in which the server
 * writes a value, and the parsers rely on them for nearly every field. Required keys are read with
 * at, which throws if one is missing, while optional ones have a default. Texts are looked up
 * during parsing, so the system and master texts must be loaded before.
 */
#include "masterdata/single_player.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/data/numbers.h"
#include "framework/util/system_text.h"
#include "masterdata/cards/csv_columns.h"
#include "masterdata/master_texts.h"
#include "masterdata/player_records.h"

namespace quivel {
namespace {
using Json = nlohmann::json;

// The server sends numbers either as numbers or as texts.
int Number(const Json& value) {
    if (value.is_string()) return ToNumber(value.get_ref<const std::string&>());
    if (value.is_number_float()) return engine::ToWhole(value.get<double>());
    // true counts as 1. A null makes get throw, so fields that may be null need their own check.
    return value.is_boolean() ? value.get<bool>() : value.get<int>();
}
int Number(const Json& object, const char* key) { return Number(object.at(key)); }
// The default stands in only for a missing key; a key that is present with null still throws.
int NumberOr(const Json& object, const char* key, int none) {
    return object.contains(key) ? Number(object, key) : none;
}
bool Flag(const Json& object, const char* key) { return Number(object, key) != 0; }
// Null becomes an empty text and a number its digits, so 12 gives "12". The key itself must exist.
std::string Text(const Json& object, const char* key) {
    auto const& value = object.at(key);
    return value.is_null() ? "" : value.is_string() ? value.get<std::string>() : value.dump();
}

QuestBattleData ParseQuestBattleData(const Json& json) {
    QuestBattleData data;
    data.QuestStageId = Number(json, "quest_stage_id");
    data.IsExtra = Number(json, "is_extra") == 1;
    data.IsMockBattle = Flag(json, "is_mock_battle");
    data.ExtraDeckScheduleId = Number(json, "extra_deck_schedule_id");
    data.Battle3dFieldID = Number(json, "battle3dfield_id");
    // With a null or empty id, BgmId keeps its initial value.
    if (auto id = Text(json, "bgm_id"); !id.empty()) data.BgmId = id;
    data.CharaId = Number(json, "texture_id");
    data.EnemyClass = Number(json, "enemy_class");
    data.EnemyAiId = Number(json, "enemy_ai_id");
    data.EmblemId = Number(json, "enemy_emblem_id");
    data.DegreeId = Number(json, "enemy_degree_id");
    data.PlayerEmotionOverride = Number(json, "player_emotion_override");
    data.EnemyEmotionOverride = Number(json, "enemy_emotion_override");
    return data;
}
}  // namespace

// The columns are read in sequence without names, so the order of these lines must match the order
// in the CSV.
PuzzleQuestData::PuzzleQuestData(CsvColumns& columns) {
    Id = columns.Int();
    QuestNameTextId = columns.Text();
    StageId = columns.Int();
    ClearVoiceId = columns.Text();
    PlayerSkin = columns.Int();
    // -1 stands for the player's own emblem or degree, which the getters below fill in.
    playerEmblemId_ = columns.IntOr(-1);
    playerDegreeId_ = columns.IntOr(-1);
    EnemySkin = columns.Int();
    EnemyEmblemId = columns.IntOr(100000000);
    EnemyDegreeId = columns.IntOr(300003);
    puzzleBattelMasterId_ = columns.Int();
}
// BattleData points into the list, which must therefore outlive this quest and not be rearranged.
// It is null if no board has the id.
void PuzzleQuestData::InitializeBattleMasterData(const std::vector<PuzzleBattleMasterData>& list) {
    auto const board = std::find_if(list.begin(), list.end(), [&](auto& b) { return b.Id == puzzleBattelMasterId_; });
    BattleData = board == list.end() ? nullptr : &*board;
}
// The player's choice is looked up at each call, so a later change of emblem is seen here too.
std::int64_t PuzzleQuestData::PlayerEmblemId() const {
    return playerEmblemId_ == -1 ? PlayerRecords::Current().userInfo.selected_emblem_id : playerEmblemId_;
}
int PuzzleQuestData::PlayerDegreeId() const {
    return playerDegreeId_ == -1 ? PlayerRecords::Current().userInfo.selected_degree_id : playerDegreeId_;
}

// toFormat turns the server's format numbers into Format values. The battle's fields lie in the
// same JSON object as the opponent's, so the whole object is passed on to ParseQuestBattleData.
QuestOpponentData ParseQuestOpponentData(std::string_view text, Format (*toFormat)(int)) {
    auto const json = Json::parse(text);
    QuestOpponentData data;
    data.Name = Text(json, "name");
    data.Difficulty = Text(json, "difficulty_name");
    data.ClearNum = Number(json, "clear_num");
    data.QuestNum = Number(json, "total_mission_num");
    for (auto& format : json.at("bonus_deck_format")) data.BonusFormatList.push_back(toFormat(Number(format)));
    for (auto& id : json.at("bonus_class_id")) data.BonusClassList.push_back(Number(id));
    data.WinCount = NumberOr(json, "win_count", 0);
    data.WinCountForWinBonusPoint = NumberOr(json, "required_win_count_for_win_bonus_point", 0);
    data.WinBonusPointStatus = QuestOpponentData::WinBonusStatus(NumberOr(json, "win_bonus_point_status", 0));
    // Without is_released the quest counts as playable.
    data.IsPlayable = NumberOr(json, "is_released", 1) != 0;
    if (json.contains("release_text_id")) data.PlayFactor = SystemText::Current().Get(Text(json, "release_text_id"));
    // Unlike release_text_id, this key is required, but null or an empty text means that there is
    // no notice.
    if (auto const key = Text(json, "notice_text_id"); !key.empty()) data.NoticeText = SystemText::Current().Get(key);
    data.BattleData = ParseQuestBattleData(json);
    return data;
}

PracticeDataMgr::PracticeDataMgr(std::string_view text) {
    auto const json = Json::parse(text);
    for (auto& row : json) {
        auto& data = dataList_.emplace_back();
        data.ID = Number(row, "practice_id");
        data.Text = MasterTexts::Current().GetPracticeText(Text(row, "text_id"));
        data.ClassId = Number(row, "class_id");
        data.CharaId = Number(row, "chara_id");
        data.DegreeId = Number(row, "degree_id");
        data.AIDeckLevel = Number(row, "ai_deck_level");
        data.AILogicLevel = Number(row, "ai_logic_level");
        data.AIMaxLife = Number(row, "ai_max_life");
        data.IsCampaign = Flag(row, "is_campaign_practice");
        // A text that ParseInt can't read gives field 0 instead of failing the whole list.
        data.Battle3dFieldId = ParseInt(Text(row, "battle3dfield_id")).value_or(0);
        // Null means no maintenance and is checked first, because Flag would throw on it.
        data.IsMaintenance = !row.at("is_maintenance").is_null() && Flag(row, "is_maintenance");
        if (data.IsCampaign) {
            data.Text.insert(0, SystemText::Current().Get("Mission_0080"));
            auto& classes = CampaignClassIdList;
            // Each class is listed once, in the order of its first campaign row.
            if (std::find(classes.begin(), classes.end(), data.ClassId) == classes.end())
                classes.push_back(data.ClassId);
        }
        // Independent of the campaign: a row with both gets the prefix and this suffix.
        if (data.IsMaintenance)
            data.Text.append("  ").append(MasterTexts::Current().GetPracticeText("Practice_Maintenance"));
    }
}
// Keeps the order of the rows and is empty for a class without any. The pointers lead into
// dataList_, so they must not outlive this manager.
std::vector<const PracticeData*> PracticeDataMgr::GetClassDataList(int classId) const {
    std::vector<const PracticeData*> list;
    for (auto& data : dataList_)
        if (data.ClassId == classId) list.push_back(&data);
    return list;
}
}  // namespace quivel
