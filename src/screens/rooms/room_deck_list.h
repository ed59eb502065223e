// Which decks may be brought into a room, and which ones both sides had chosen when a battle began.
#pragma once
#include "game/decks/convention_decks.h"
#include "game/decks/deck_data_serialize.h"
#include "game/decks/deck_groups.h"
#include "net/rooms/room_connect_controller.h"

namespace quivel::RoomMatch {
class RoomDeckList {
public:
    // From the server. Who watches, and who drafts his deck in the room, needs none.
    static engine::Routine SetupDeckList(std::shared_ptr<RoomDeckList>, std::shared_ptr<RoomConnectController>);
    bool IsLoaded = false;  // also where none are needed
    quivel::DeckGroupListData DeckGroupListData;
    std::shared_ptr<quivel::ConventionDeckList> ConventionDeckList;
    quivel::Format Format = quivel::Format::None;
    bool AreFixed() const;                      // the server hands them out
    DeckPtr GetDeckByDeckId(int deckId) const;  // none: there is no such deck any more
};

// The own decks are kept by their ids, the opponent's whole: the screen is made anew after each battle, and after the
// program was ended.
class RoomDeckListSerialize {
public:
    static constexpr int SLOTS = 4;
    explicit RoomDeckListSerialize(bool enableCardIdList) : _isEnabeCardIdList(enableCardIdList) {}
    void SavePlayerDeck(const std::vector<DeckData>&, const DeckData* banDeck = nullptr) const;
    std::vector<DeckPtr> LoadPlayerDeck(int count, const RoomDeckList&) const;  // none where a deck has gone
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
