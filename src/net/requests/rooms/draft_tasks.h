// Drafting a deck in a room: one of three leaders, then pairs of cards. Each format has its own paths: call a request
// with At(TwoPickApi(format, rule, step), …).
#pragma once
#include "net/requests/arena/draft_records.h"
#include "net/requests/data.h"
#include "net/requests/request.h"

namespace quivel {
struct RoomTwoPickInfo {  // the current draft, or the last one
    CandidateClass Candidates;
    CandidateCardInfo candidateCards;
    TwoPickDeck deckData;
};
// A drafted deck of a series, and the result of its game.
struct DeckResultInfo {
    std::vector<int> cardIds;
    int classId = 0, skinId = 0, opponentClassId = 0;
    bool isWin = false;
};
using RoomTwoPickMultiDeckInfo = std::vector<DeckResultInfo>;  // in the order in which the decks were registered
namespace Data {
inline Slot<quivel::RoomTwoPickInfo> RoomTwoPickInfo;
inline Slot<quivel::RoomTwoPickMultiDeckInfo> RoomTwoPickMultiDeckInfo;
}  // namespace Data

void ReadDraftBegun(const engine::Json&);
void ReadDraftClass(const engine::Json&, const int&);
void ReadDraftCards(const engine::Json&, const int&);
void ReadDraftedDecks(const engine::Json&, const std::string&);
inline constexpr Request<void()> OpenRoom2PickBattleDeckResetTask{ApiType::OpenRoom2PickBattleDeckReset},
    OpenRoom2PickBattleBeginDeckCreateTask{ApiType::OpenRoom2PickBattleBeginCreateDeck, {}, ReadDraftBegun};
inline constexpr Request<void(int)> OpenRoom2PickBattleSelectClassTask{
    ApiType::OpenRoom2PickBattleSelectClass, {"class_id"}, ReadDraftClass},
    OpenRoom2PickChaosBattleSelectClassTask{ApiType::OpenRoom2PickChaosBattleSelectClass, {"chaos_id"}, ReadDraftClass},
    OpenRoom2PickBattleSelectCardTask{ApiType::OpenRoom2PickBattleSelectCard, {"card_set_id"}, ReadDraftCards};
inline constexpr Request<void(std::string)> OpenRoom2PickMultiBattleDeckListTask{
    ApiType::OpenRoom2PickMultiBattleDeckList, {"room_id"}, ReadDraftedDecks};
}  // namespace quivel
