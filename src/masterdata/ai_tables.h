// The computer opponents: which one plays in which battle, and the names of their tables.
#pragma once
#include <algorithm>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "framework/data/csv.h"

namespace quivel {
class CsvColumns;

// A table of the computer opponent. The opponent's own code parses the rows.
using AITable = std::shared_ptr<const CsvTable>;

struct AICsvLoadingInfo {
    int DeckId = -1;  // negative: no deck table
    int StyleId = -1, EmoteId = -1;
};

// Names of tables, by id.
class AIFileNameList {
public:
    void Add(CsvColumns&);                       // throws for a repeated id
    std::string_view GetFileName(int id) const;  // empty for an unknown id, so nothing is loaded
    std::vector<std::string_view> GetFileNameList() const;

private:
    std::vector<std::pair<int, std::string>> dataTable_;
};

// Empty cells and cells without a number read as 0.
struct PracticeAISettingData {
    explicit PracticeAISettingData(CsvColumns&);
    auto Key() const { return std::pair(ClassId, Difficulty); }
    int ClassId, Difficulty, DeckId, StyleId, EmoteId, LogicLevel, MaxLife;
};
struct StoryAISettingData {
    explicit StoryAISettingData(CsvColumns&);
    int Key() const { return EnemyAiId; }
    int EnemyAiId, DeckId, StyleId, EmoteId, LogicLevel;
    bool UseInnerEmote;
};
struct RankMatchAISettingData {
    explicit RankMatchAISettingData(CsvColumns&);
    int Key() const { return EnemyAiId; }
    int EnemyAiId, ClassId, DeckId, StyleId;
};

template <class Row>
class AISettingDataSet {
    using Key = decltype(std::declval<Row>().Key());

public:
    void AddData(Row row) {  // a repeated key is ignored
        if (!Find(row.Key())) dataTable_.push_back(std::move(row));
    }
    const Row* GetSettingData(auto... key) const { return Find(Key{key...}); }  // none for an unknown opponent
    const std::vector<Row>& GetSettingDataTable() const { return dataTable_; }

private:
    const Row* Find(const Key& key) const {
        auto const row = std::find_if(dataTable_.begin(), dataTable_.end(), [&](auto& r) { return r.Key() == key; });
        return row == dataTable_.end() ? nullptr : &*row;
    }
    std::vector<Row> dataTable_;
};
using PracticeAISettingDataSet = AISettingDataSet<PracticeAISettingData>;
using StoryAISettingDataSet = AISettingDataSet<StoryAISettingData>;
using RankMatchAISettingDataSet = AISettingDataSet<RankMatchAISettingData>;
}  // namespace quivel
