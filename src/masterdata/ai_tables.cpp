#include "masterdata/ai_tables.h"

#include "masterdata/cards/csv_columns.h"

namespace quivel {
namespace {
int IntOrZero(CsvColumns& columns) { return ParseInt(columns.NextValue()).value_or(0); }
}  // namespace

void AIFileNameList::Add(CsvColumns& columns) {
    int const id = columns.Int();
    auto const name = columns.Text();
    if (!GetFileName(id).empty()) throw FormatError("the id " + std::to_string(id) + " is there twice");
    dataTable_.emplace_back(id, name);
}
std::string_view AIFileNameList::GetFileName(int id) const {
    for (auto& [known, name] : dataTable_)
        if (known == id) return name;
    return {};
}
std::vector<std::string_view> AIFileNameList::GetFileNameList() const {
    std::vector<std::string_view> names;
    for (auto& row : dataTable_) names.push_back(row.second);
    return names;
}

PracticeAISettingData::PracticeAISettingData(CsvColumns& columns) {
    for (int* value : {&ClassId, &Difficulty, &DeckId, &StyleId, &EmoteId, &LogicLevel, &MaxLife})
        *value = IntOrZero(columns);
}
StoryAISettingData::StoryAISettingData(CsvColumns& columns) {
    for (int* value : {&EnemyAiId, &DeckId, &StyleId, &EmoteId, &LogicLevel}) *value = IntOrZero(columns);
    UseInnerEmote = IntOrZero(columns) > 0;
}
RankMatchAISettingData::RankMatchAISettingData(CsvColumns& columns) {
    for (int* value : {&EnemyAiId, &ClassId, &DeckId, &StyleId}) *value = IntOrZero(columns);
}
}  // namespace quivel
