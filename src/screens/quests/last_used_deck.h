// With which deck the player has fought each opponent of these quests: the next choice opens there.
#pragma once
#include <map>
#include <optional>
#include <string>
#include <string_view>

#include "game/decks/deck_data.h"
#include "screens/decks/first_page.h"

namespace quivel {
class QuestLastUsedDeckSaveDataManager {
public:
    struct ExtractedDeckData {
        quivel::Format Format = quivel::Format::Rotation;
        int ID = 0;
        std::optional<DateTime> CreatedTime;
        bool operator==(const ExtractedDeckData&) const = default;
        bool IsValid() const;  // it is still that deck, and has cards
    };
    struct SaveData {
        std::optional<int> QuestId;  // of the period that the decks belong to
        std::map<int, ExtractedDeckData> StageDeckTable;
    };
    QuestLastUsedDeckSaveDataManager();  // what the settings know

    void BeginQuest(int questId);  // those of another one are forgotten
    void SaveDeck(int stage, const DeckData&);
    std::optional<ExtractedDeckData> GetDeck(int stage) const;
    const std::optional<int>& QuestId() const { return data_.QuestId; }

    // "1,12,3001,0&5&2024-01-01 00:00:00,3002,1&2&"; what can't be read is a fresh one.
    static std::string Serialize(const SaveData&);
    static SaveData DeserializeSaveData(std::string_view line);

private:
    void Save() const;
    SaveData data_;
};

namespace DeckSelect::FirstDisplayPageIndexGetter {
class QuestFirstDisplayPageIndexGetter : public FirstDisplayPageIndexGetterBase {
public:
    explicit QuestFirstDisplayPageIndexGetter(int stage) : stage_(stage) {}

protected:
    int DerivedGet(const std::vector<PageData>&, Format, bool canUseNonPossessionCard) const override;

private:
    int stage_;
};
}  // namespace DeckSelect::FirstDisplayPageIndexGetter
}  // namespace quivel
