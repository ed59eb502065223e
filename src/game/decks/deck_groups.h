// Decks as deck lists show them: grouped by format and kind. The player's own ones are kept for the whole run.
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

    // The groups in a "deck/info" answer and its like, for a screen; the player's own ones are kept, too. A deck that
    // can't be read is left out and logged.
    static DeckGroups ParseDeckInfoResponceData(const engine::Json& data, Format requestFormat);
    static DeckGroup CreateDeckGroup(const engine::Json& deckList, Format, DeckAttributeType);
    static void DeckListUpdate(DeckGroup receiveDeckGroup);
    static void RemoveDeckListGroup(DeckGroups&, Format, DeckAttributeType);
    static void DeckUpdate(const engine::Json& deck, Format,
                           DeckAttributeType);  // in place: whoever holds it sees the change
    static void SetLeaderSkinSetting(const engine::Json& settings);
    // For battles that bring their leaders: copies of the decks, each with the skin that its class has there.
    static DeckGroups ConvertSkinOverrideDeckGroupList(const DeckGroups&, const std::map<int, int>& skinOfClass);
    static DeckGroups StoryDeckSelectClass(const DeckGroups&, int classId);  // of lent decks only those of the class
    static DeckGroupListData& CurrentDeckListParamData();  // those of the last answer, for the deck screens
};

// What a deck list screen asks for.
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
    DeckPtr GetDeckByAttribute(DeckAttributeType, int deckId, Format) const;  // none without it
    bool IsExistDeckListByFormat(Format) const;                               // one with cards
    void RemoveUseSubClassDeckList();
    void RemoveFormat(Format);

private:
    bool IsSelected(const DeckGroup&, Format) const;
};
}  // namespace quivel
