/*
 * Turns the answers of a room's draft into the shared record Data::RoomTwoPickInfo. ReadDraftBegun
 * starts a new record; ReadDraftClass and ReadDraftCards copy it, replace some parts and set it
 * again, so they build on what came before. ReadDraftedDecks fills a separate slot with the decks
 * of a series.
 */
#include "net/requests/rooms/draft_tasks.h"

#include "net/read.h"

namespace quivel {
using engine::Json;

void ReadDraftBegun(const Json& data) {
    CandidateClass offered;
    auto const *classes = data.Find("candidate_class_ids"), *chaos = data.Find("candidate_chaos_ids"),
               *leaders = data.Find("chaos_info");
    if (classes)
        for (int const id : ReadNumbers(*classes)) offered.Leaders.push_back({.ClassId = id});
    else if (chaos && leaders)
        for (auto& id : chaos->Items()) offered.Leaders.push_back(CandidateClass::ReadLeader((*leaders)[id.ToText()]));
    else
        throw engine::JsonError("not found : candidate_class_ids or (candidate_chaos_ids and chaos_info)");
    // Set with Candidates alone, so cards and deck of an earlier draft go. The JsonError above
    // leaves the old record in place.
    Data::RoomTwoPickInfo.Set({.Candidates = std::move(offered)});
}
void ReadDraftClass(const Json& data, const int& chosen) {
    auto draft = *Data::RoomTwoPickInfo;
    draft.candidateCards = ReadCandidateCards(data["candidate_card_list"]);
    auto* const leaders = data.Find("class_info");
    // Two requests share this reader, so chosen is a class_id or a chaos_id. With chaos_info the
    // answer supplies the selection and chosen is ignored.
    if (leaders && leaders->Has("chaos_info"))
        draft.Candidates = CandidateClass(*leaders);
    else
        draft.Candidates.SelectedClassId = chosen;
    draft.deckData.classId = draft.Candidates.SelectedClassId;
    Data::RoomTwoPickInfo.Set(std::move(draft));
}
void ReadDraftCards(const Json& data, const int&) {
    auto draft = *Data::RoomTwoPickInfo;
    draft.deckData = TwoPickDeck(data["deck_info"]);
    // Without a new list the copy keeps the previous pairs.
    if (auto* const pairs = data.Find("candidate_card_list")) draft.candidateCards = ReadCandidateCards(*pairs);
    Data::RoomTwoPickInfo.Set(std::move(draft));
}
void ReadDraftedDecks(const Json& data, const std::string&) {
    RoomTwoPickMultiDeckInfo decks(data.Size());
    // entry_no counts from 1, so 3 goes to index 2, whatever the order of the members.
    for (auto& [key, told] : data.Members())
        decks[std::size_t(told["entry_no"].ToIntWithin(1, int(decks.size())) - 1)] = {
            .cardIds = ReadNumbers(told["card_id_list"]),
            .classId = told["class_id"].ToInt(),
            .skinId = told["chara_id"].ToInt(),
            .opponentClassId = told["opponent_class_id"].ToInt(),
            .isWin = told["battle_result"].ToInt() == 1};
    Data::RoomTwoPickMultiDeckInfo.Set(std::move(decks));
}
}  // namespace quivel
