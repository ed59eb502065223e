// Stores which deck the player last used against each opponent of the current quests. The next choice of a deck opens
// there.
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
        bool IsValid() const;  // the deck still exists and has cards; decks without a date are always valid
    };
    struct SaveData {
        std::optional<int> QuestId;  // the quest period to which the decks belong
        std::map<int, ExtractedDeckData> StageDeckTable;
    };
    QuestLastUsedDeckSaveDataManager();  // reads the settings

    void BeginQuest(int questId);  // forgets the decks of an earlier period
    void SaveDeck(int stage, const DeckData&);
    std::optional<ExtractedDeckData> GetDeck(int stage) const;
    const std::optional<int>& QuestId() const { return data_.QuestId; }

    // "1,12,3001,0&5&2024-01-01 00:00:00,3002,1&2&". An invalid line gives empty data.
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
