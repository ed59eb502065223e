// Decks in lists, grouped by format and type. The player's own decks stay in memory.
#pragma once
#include <map>
#include <memory>
#include <vector>

#include "game/decks/deck_data.h"

namespace quivel {
class DeckGroupListData;

struct DeckGroup {
    DeckGroup(std::vector<DeckPtr> decks, Format format, DeckAttributeType attribute)
        : DeckFormat(format), AttributeType(attribute), DeckDataList(std::move(decks)) {}
    void MaintenanceCardCheack() {
        for (auto& deck : DeckDataList) deck->MaintenanceCardCheack();
    }
    Format DeckFormat;
    DeckAttributeType AttributeType;
    std::vector<DeckPtr> DeckDataList;
};
using DeckGroups = std::vector<DeckGroup>;

struct DeckListUtility {
    static DeckGroups& DeckGroupDataBase();  // the player's own decks

    // Reads the groups from answers such as "deck/info", for a screen, and also stores the player's own ones.
    // Unreadable decks are logged and left out.
    static DeckGroups ParseDeckInfoResponceData(const engine::Json& data, Format requestFormat);
    static DeckGroup CreateDeckGroup(const engine::Json& deckList, Format, DeckAttributeType);
    static void DeckListUpdate(DeckGroup receiveDeckGroup);
    static void RemoveDeckListGroup(DeckGroups&, Format, DeckAttributeType);
    // Changes the deck in place, so that everything that shares it is up to date.
    static void DeckUpdate(const engine::Json& deck, Format, DeckAttributeType);
    static void SetLeaderSkinSetting(const engine::Json& settings);
    // For battles with fixed leaders: returns copies of the decks, each with the skin of its class.
    static DeckGroups ConvertSkinOverrideDeckGroupList(const DeckGroups&, const std::map<int, int>& skinOfClass);
    // keeps only those borrowed decks that belong to the class
    static DeckGroups StoryDeckSelectClass(const DeckGroups&, int classId);
    static DeckGroupListData& CurrentDeckListParamData();  // from the last answer, for deck screens
};

// The decks of a deck list screen.
class DeckGroupListData {
public:
    DeckGroupListData() = default;
    explicit DeckGroupListData(DeckGroups groups);
    DeckGroupListData(const engine::Json& data, Format format)
        : DeckGroupListData(DeckListUtility::ParseDeckInfoResponceData(data, format)) {}

    DeckGroups DeckGroupList;
    bool VisiblePreRotation = false;
    void ForceVisiblePreRotation(bool isVisible) { VisiblePreRotation = isVisible; }

    std::vector<const DeckGroup*> SelectDeckGroupList(Format) const;
    std::vector<DeckPtr> GetDeckListByFormat(Format) const;
    std::vector<DeckPtr> GetDeckListByAttribute(DeckAttributeType, Format) const;
    bool IsDeckListByAttributeEmpty(DeckAttributeType type, Format format) const {
        return GetDeckListByAttribute(type, format).empty();
    }
    DeckPtr GetDeckByAttribute(DeckAttributeType, int deckId, Format) const;  // null if it doesn't exist
    bool IsExistDeckListByFormat(Format) const;  // returns true if there is a deck with cards
    void RemoveUseSubClassDeckList();
    void RemoveFormat(Format);

private:
    bool IsSelected(const DeckGroup&, Format) const;
};
}  // namespace quivel
