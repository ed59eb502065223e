/*
 * Fills leaders, emotes and battle information from table rows, cell by cell, so the order of the
 * reads must follow the columns. Leader names and emote texts are fetched from MasterTexts while a
 * row is read, but the name of a class is looked up in the system texts at each call. Leaders and
 * battle information have optional cells at the end of the row.
 */
#include "masterdata/class_character.h"

#include <algorithm>
#include <iterator>

#include "framework/util/local_log.h"
#include "framework/util/system_text.h"
#include "masterdata/cards/csv_columns.h"
#include "masterdata/master_texts.h"

namespace quivel {
ClassCharacterMasterData::ClassCharacterMasterData(CsvColumns& columns, const MasterTexts& texts) {
    // A short row is logged, not rejected. With 19 cells, all reads up to EvolutionDelayFrame
    // succeed and IsEvolveSkin stays false; with fewer, the first missing cell throws.
    if (columns.Size() < NEED_COLUMN_LENGTH) {
        std::string log = "Given a bad argument. length : " + std::to_string(columns.Size()) + " ";
        for (auto cell : columns.Cells()) log.append(cell) += ' ';
        LocalLog::AccumulateTraceLog(log);
    }
    chara_id = columns.Int();
    chara_name = texts.GetClassCharaText(columns.NextValue());
    columns.Skip();
    path = columns.Text();
    clan = class_id = CardBasePrm::ToStrClanType(columns.NextValue());
    columns.Skip();
    is_usable = columns.Flag();
    skin_id = columns.Int();
    auto const color = CardBasePrm::ToStrClanType(columns.NextValue());
    // ALL stands for no color of its own, so the leader takes the color of its class.
    ClassColorId = color == ClanType::ALL ? class_id : color;
    hide_class_name = columns.Flag();
    battle_skin_reverse = columns.Int();
    for (float* value : {&StillPosition[0], &StillPosition[1], &StillScale}) *value = columns.Float();
    for (bool* value : {&IsHighRank, &Is3d, &IsNoEvolveShift, &IsOpponentReverse}) *value = columns.IsOne();
    EvolutionDelayFrame = columns.Int();
    if (!columns.AtEnd()) IsEvolveSkin = columns.IsOne();
}

std::string_view ClassCharacterMasterData::ClassName() const {
    return SystemText::Current().Get(ClanNameTextId(class_id));
}

void ClassCharacterMasterData::Acquired() {
    // Without this check, a repeated call would mark a leader as new again after UnsetNew.
    if (!IsAcquired) IsAcquired = IsNew = true;
}

std::string_view ClanNameTextId(ClanType clan) {
    static constexpr std::string_view ids[] = {"Common_0104", "Common_0105", "Common_0106",
                                               "Common_0107", "Common_0108", "Common_0109",
                                               "Common_0110", "Common_0111", "Common_0112"};
    static_assert(std::size(ids) == ClassCount + 1);
    // A negative value would turn into a huge index here, so the one comparison below covers both
    // ends.
    auto const i = static_cast<std::size_t>(clan);
    return i < std::size(ids) ? ids[i] : std::string_view();
}

Emotion::Emotion(CsvColumns& columns, const MasterTexts& texts) {
    emotion_id = columns.Int();
    face_id = columns.IntOr(1);
    motion_id = columns.IntOr(1);
    // "normal:evolved", or one value for both
    auto const split = [&](std::string& normal, std::string& evolved, auto convert) {
        auto const cell = columns.NextValue();
        auto const colon = cell.find(':');
        // Without a colon, both parts are the whole cell: "a" gives "a" twice, because substr(0,
        // npos) takes everything. "a:b" gives "a" and "b", and a third part is cut off, so "a:b:c"
        // gives the same.
        auto const second = colon == cell.npos ? cell : cell.substr(colon + 1);
        normal = convert(cell.substr(0, colon));
        evolved = convert(second.substr(0, second.find(':')));
    };
    split(voice_id, evolved_voice_id, [](std::string_view id) { return id; });
    // An empty key gives an empty text without a lookup.
    split(text, evolved_text, [&](std::string_view key) { return key.empty() ? key : texts.GetEmoteWordText(key); });
}

bool HighRankEffectInfo::IsEffectMotion(std::string_view motion) const {
    auto const has = [&](std::string_view name) {
        return std::find(Motions.begin(), Motions.end(), name) != Motions.end();
    };
    bool const isExtra = motion == "extra" || motion == "extra_1_a" || motion == "extra_1_b" || motion == "extra_1_c";
    // "extra" in the list covers all four extra motions, and so does an empty list. With an empty
    // list, "extra_1_b" matches, but a motion outside the four doesn't.
    return isExtra ? Motions.empty() || has("extra") : has(motion);
}

BattleInformation::BattleInformation(CsvColumns& columns) {
    for (auto* value : {&Id, &Condition, &Value, &Desc}) *value = columns.Text();
    // Stays -1 if the cell is missing or isn't a number, so a bad priority doesn't stop the row
    // from loading.
    if (!columns.AtEnd()) Priority = ParseInt(columns.NextValue()).value_or(-1);
    // Asked again because the read of Priority may have used the last cell. A row that ends here
    // applies to every class, "1" to "8"; a cell such as "2|5" limits it to those two.
    if (columns.AtEnd())
        for (int clan = 1; clan <= ClassCount; ++clan) ClanIdList.push_back(std::to_string(clan));
    else
        ForEachPiece(columns.NextValue(), "|", [&](std::string_view clan) { ClanIdList.emplace_back(clan); });
}
}  // namespace quivel
