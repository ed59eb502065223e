#include "screens/rooms/room_deck_list.h"

#include <array>

#include "net/ask_server.h"
#include "net/requests/decks/deck_tasks.h"
#include "net/requests/gathering/gathering_tasks.h"
#include "net/requests/rooms/room_tasks.h"

namespace quivel::RoomMatch {
using Prefs = PlayerPrefsWrapper;
using Room = std::shared_ptr<RoomConnectController>;

static quivel::DeckGroupListData OneGroup(std::vector<DeckPtr> decks, Format format) {
    return quivel::DeckGroupListData(DeckGroups{{std::move(decks), format, DeckAttributeType::CustomDeck}});
}
static quivel::DeckGroupListData FixedDecks(const std::vector<DeckData>& decks, Format format) {
    std::vector<DeckPtr> list;
    for (auto const& deck : decks) list.emplace_back(std::make_shared<DeckData>(deck))->Format = format;
    return OneGroup(std::move(list), format);
}

// Players without a deck for the gathering are only told when they want to choose one.
static engine::Routine SetupGatheringDeckList(std::shared_ptr<RoomDeckList> list) {
    constexpr int noDeck = 5304;
    auto const isEnded = std::make_shared<bool>(false);
    auto const task = GatheringDeckListTask();
    task->AddSkipOndriCheckResultCode(noDeck);
    task->OnGivenUp.Once([isEnded] { *isEnded = true; });
    auto const took = [list, isEnded, answer = &task->answer](auto) {
        list->DeckGroupListData = answer->Groups;
        list->Format = answer->DeckFormat;  // a new card set may have been released since the room was opened
        list->IsLoaded = *isEnded = true;
    };
    auto const refused = [list, isEnded](int code) {
        if (code == noDeck) list->IsLoaded = *isEnded = true;
    };
    if (auto const engine = NetworkManager::Current())
        engine->StartRoutine(NetworkManager::Connect(task, took, {}, refused));
    else
        *isEnded = true;
    std::function<bool()> const done = [isEnded] { return *isEnded; };
    co_await engine::Until(done);
}
// Each task keeps its answer until the list has been filled.
engine::Routine RoomDeckList::SetupDeckList(std::shared_ptr<RoomDeckList> self, Room room) {
    self->Format = room->BattleParameterInstance.DeckFormat;
    if (room->IsWatch() || (room->IsTwoPick() && !room->IsConvention && !room->IsGathering)) {
        self->IsLoaded = true;
        co_return;
    }
    if (room->IsGathering) {
        co_await SetupGatheringDeckList(self);
        co_return;
    }
    auto const isEnded = std::make_shared<bool>(false);
    auto const ask = [&](auto task, std::function<void()> take) {
        auto const took = [self, isEnded, take = std::move(take)] {
            take();
            self->IsLoaded = *isEnded = true;
        };
        room->OwnCtrl->ConnectAPI(task, took, [isEnded] { *isEnded = true; });
    };
    if (room->IsConvention) {
        auto const task = DeckConventionInfoTask(0, *room->ConventionInfo);
        ask(task, [self, answer = &task->answer] {
            self->ConventionDeckList = *answer;
            std::vector<DeckPtr> decks;
            for (int const number : (*answer)->DeckIdList)
                decks.push_back(std::make_shared<DeckData>((*answer)->DeckList.at(number)));
            self->DeckGroupListData = OneGroup(std::move(decks), self->Format);
        });
    } else if (self->AreFixed()) {
        auto const task = (self->Format == Format::Hof ? OpenRoomGetHoFDeck : OpenRoomGetWindFallDeck)();
        ask(task, [self, answer = &task->answer] { self->DeckGroupListData = FixedDecks(*answer, self->Format); });
    } else {
        auto const task = RoomDeckInfoTask(self->Format);
        ask(task, [self, answer = &task->answer] { self->DeckGroupListData = *answer; });
    }
    std::function<bool()> const done = [isEnded] { return *isEnded; };
    co_await engine::Until(done);
}
bool RoomDeckList::AreFixed() const { return Format == quivel::Format::Hof || Format == quivel::Format::Windfall; }

DeckPtr RoomDeckList::GetDeckByDeckId(int deckId) const {
    auto const find = [deckId](const std::vector<DeckPtr>& decks) {
        auto const at = std::ranges::find(decks, deckId, [](const DeckPtr& deck) { return deck->GetDeckID(); });
        return at == decks.end() ? nullptr : *at;
    };
    if (auto deck = find(DeckGroupListData.GetDeckListByFormat(Format)); deck || AreFixed() || ConventionDeckList)
        return deck;
    for (auto const type : {DeckAttributeType::TrialDeck, DeckAttributeType::DefaultDeck})
        if (auto deck = find(DeckGroupListData.GetDeckListByAttribute(type, quivel::Format::All))) return deck;
    return nullptr;
}

// ---- stored choices

#define SLOTS_OF(prefix) &Prefs::prefix##1, &Prefs::prefix##2, &Prefs::prefix##3, &Prefs::prefix##4
using Ints = std::array<const Prefs::IntEntry*, RoomDeckListSerialize::SLOTS>;
using Texts = std::array<const Prefs::TextEntry*, RoomDeckListSerialize::SLOTS>;
static constexpr Ints PLAYER_DECK_ID_PREFS_KEY{SLOTS_OF(LAST_BATTLE_DECK_ID_MULTI_DECK_ROOM)},
    ENEMY_DECK_ID_PREFS_KEY{SLOTS_OF(LAST_BATTLE_ENEMY_DECK_ID_MULTI_DECK_ROOM)},
    ENEMY_DECK_CLASS_LIST_PREFS_KEY{SLOTS_OF(LAST_BATTLE_ENEMY_CLASS_ID_MULTI_DECK_ROOM)},
    ENEMY_DECK_SUB_CLASS_LIST_PREFS_KEY{SLOTS_OF(LAST_BATTLE_ENEMY_SUB_CLASS_ID_MULTI_DECK_ROOM)},
    ENEMY_DECK_SKIN_LIST_PREFS_KEY{SLOTS_OF(LAST_BATTLE_ENEMY_SKIN_ID_MULTI_DECK_ROOM)},
    ENEMY_DECK_FORMAT{SLOTS_OF(LAST_BATTLE_ENEMY_CARD_ID_FORMAT)};
static constexpr Texts ENEMY_DECK_SLEEVE_LIST_PREFS_KEY{SLOTS_OF(LAST_BATTLE_ENEMY_SLEEVE_ID_MULTI_DECK_ROOM)},
    ENEMY_DECK_MY_ROTATION_ID_LIST_PREFS_KEY{SLOTS_OF(LAST_BATTLE_ENEMY_MY_ROTATION_ID_MULTI_DECK_ROOM)},
    ENEMY_DECK_CARD_ID_KEY{SLOTS_OF(LAST_BATTLE_ENEMY_CARD_ID_ROOM)};

void RoomDeckListSerialize::SavePlayerDeck(const std::vector<DeckData>& decks, const DeckData* banDeck) const {
    for (std::size_t i = 0; i < std::min<std::size_t>(decks.size(), SLOTS); ++i)
        Prefs::SetValue(*PLAYER_DECK_ID_PREFS_KEY[i], decks[i].GetDeckID());
    if (banDeck) Prefs::SetValue(Prefs::LAST_BATTLE_PLAYER_BAN_DECK_ID, banDeck->GetDeckID());
}
std::vector<DeckPtr> RoomDeckListSerialize::LoadPlayerDeck(int count, const RoomDeckList& list) const {
    std::vector<DeckPtr> decks;
    for (int i = 0; i < std::min(count, SLOTS); ++i)
        decks.push_back(list.GetDeckByDeckId(Prefs::GetValue(*PLAYER_DECK_ID_PREFS_KEY[std::size_t(i)])));
    return decks;
}
DeckPtr RoomDeckListSerialize::LoadPlayerBanDeck(const RoomDeckList& list) const {
    return list.GetDeckByDeckId(Prefs::GetValue(Prefs::LAST_BATTLE_PLAYER_BAN_DECK_ID));
}

DeckDataSerialize RoomDeckListSerialize::Slot(std::size_t i, Format format) const {
    return {format,
            *ENEMY_DECK_ID_PREFS_KEY[i],
            *ENEMY_DECK_CLASS_LIST_PREFS_KEY[i],
            *ENEMY_DECK_SUB_CLASS_LIST_PREFS_KEY[i],
            *ENEMY_DECK_SLEEVE_LIST_PREFS_KEY[i],
            *ENEMY_DECK_SKIN_LIST_PREFS_KEY[i],
            *ENEMY_DECK_FORMAT[i],
            *ENEMY_DECK_MY_ROTATION_ID_LIST_PREFS_KEY[i],
            _isEnabeCardIdList ? ENEMY_DECK_CARD_ID_KEY[i] : nullptr};
}
void RoomDeckListSerialize::SaveEnemyDeckList(const std::vector<DeckData>& decks, Format format) const {
    for (std::size_t i = 0; i < std::min<std::size_t>(decks.size(), SLOTS); ++i) Slot(i, format).Save(decks[i]);
}
void RoomDeckListSerialize::SaveEnemyBanDeck(const DeckData& deck) const {
    Prefs::SetValue(Prefs::LAST_BATTLE_ENEMY_BAN_DECK_ID, deck.GetDeckID());
}
auto RoomDeckListSerialize::LoadEnemyDeckList(int count, Format format) const -> EnemyDecks {
    EnemyDecks all;
    int const banned = Prefs::GetValue(Prefs::LAST_BATTLE_ENEMY_BAN_DECK_ID);
    for (int i = 0; i < std::min(count, SLOTS); ++i) {
        auto const& deck = all.decks.emplace_back(Slot(std::size_t(i), format).Load());
        if (deck.GetDeckID() == banned) all.ban = deck;
    }
    return all;
}
}  // namespace quivel::RoomMatch
