// The decks that can be used in a room, and the decks that both players had chosen when the last battle began.
#pragma once
#include "game/decks/convention_decks.h"
#include "game/decks/deck_data_serialize.h"
#include "game/decks/deck_groups.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel::RoomMatch {
class RoomDeckList {
public:
    // Loads the list from the server. Spectators and players who draft in the room need none.
    static engine::Routine SetupDeckList(std::shared_ptr<RoomDeckList>, std::shared_ptr<RoomConnectController>);
    bool IsLoaded = false;  // also true if no decks are needed
    quivel::DeckGroupListData DeckGroupListData;
    std::shared_ptr<quivel::ConventionDeckList> ConventionDeckList;
    quivel::Format Format = quivel::Format::None;
    bool AreFixed() const;                      // the server provides the decks
    DeckPtr GetDeckByDeckId(int deckId) const;  // null if the deck no longer exists
};

// Stores the chosen decks, because the screen is created anew after each battle and after a restart. The player's decks
// are stored by id, the opponent's with all data.
class RoomDeckListSerialize {
public:
    static constexpr int SLOTS = 4;
    explicit RoomDeckListSerialize(bool enableCardIdList) : _isEnabeCardIdList(enableCardIdList) {}
    void SavePlayerDeck(const std::vector<DeckData>&, const DeckData* banDeck = nullptr) const;
    std::vector<DeckPtr> LoadPlayerDeck(int count, const RoomDeckList&) const;  // null for deleted decks
    DeckPtr LoadPlayerBanDeck(const RoomDeckList&) const;
    void SaveEnemyDeckList(const std::vector<DeckData>&, Format) const;
    void SaveEnemyBanDeck(const DeckData&) const;
    struct EnemyDecks {
        std::vector<DeckData> decks;
        std::optional<DeckData> ban;
    };
    EnemyDecks LoadEnemyDeckList(int count, Format) const;

private:
    DeckDataSerialize Slot(std::size_t, Format) const;
    bool _isEnabeCardIdList;
};
}  // namespace quivel::RoomMatch
