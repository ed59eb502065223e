/*
 * Keeps a copy of the owner's draft in Data::RoomTwoPickInfo, which is changed message by message
 * through Follow. A message is read into a separate draft or list first and stored only when it is
 * complete, so an exception while reading leaves the old draft as it was. Besides the shared data
 * there are Step, by which a change can be noticed, and areLeft_, which remembers the side of each
 * pick.
 */
#include "net/rooms/watch/two_pick_watch_data.h"

#include <algorithm>

#include "net/read.h"
#include "net/requests/rooms/draft_tasks.h"

namespace quivel::RoomMatch {
using engine::Json;

static CandidateClass::Leader ReadLeader(const Json& offered, const std::string& number) {
    // The three leaders are in one flat object and differ by the ending of their keys, such as
    // class_id_1 and class_id_2. Missing optional numbers become 0.
    auto const find = [&](const char* key) { return offered.Get(key + number, 0); };
    CandidateClass::Leader leader{
        .ClassId = offered["class_id" + number].ToInt(), .ChaosId = find("chaos_id"), .CharaId = find("chara_id")};
    if (auto* const classes = offered.Find("usable_class_ids" + number)) leader.SourceClassIds = ReadNumbers(*classes);
    return leader;
}
static CandidateCardInfo ReadPairs(const Json& list) {
    CandidateCardInfo pairs;
    for (auto& pair : list.Items())
        pairs.push_back({.id = pair.Get("id", 0),
                         .turn = pair.Get("turn", 0),
                         .cardId1 = pair["cardId1"].ToInt(),
                         .cardId2 = pair["cardId2"].ToInt()});
    return pairs;
}

// A pick adds two cards, so 8 cards mean 4 picks.
int TwoPickWatchData::Picks() { return int(Data::RoomTwoPickInfo->deckData.cardIds.size() / 2); }
void TwoPickWatchData::Reset(Player& owner) {
    Data::RoomTwoPickInfo.Set({});
    owner.SetSelectedDeck({});
    owner.DeckCreateNumber = 0;
    areLeft_.clear();
    // Counted up and not set to 0, so that a comparison with a remembered Step shows the reset.
    ++Step;
}
static CandidateClass ReadOfferedLeaders(const Json& list) {
    CandidateClass offered;
    for (auto const* const number : {"_1", "_2", "_3"}) offered.Leaders.push_back(ReadLeader(list, number));
    return offered;
}
// These return the draft so far with the news of a message.
static auto WithChosenLeader(const Json& m) {
    auto draft = *Data::RoomTwoPickInfo;
    auto const& chosen = m["class_info"];
    draft.Candidates.SelectedClassId = draft.deckData.classId = chosen["selected_class_id"].ToInt();
    draft.Candidates.SelectedCharaId = chosen.Get("selected_chara_id", 0);
    draft.Candidates.SelectedChaosId = chosen.Get("selected_chaos_id", 0);
    draft.candidateCards = ReadPairs(m["candidate_card_list"]);
    return draft;
}
static auto WithFinishedDeck(const Json& decks) {
    auto draft = *Data::RoomTwoPickInfo;
    draft.Candidates.SelectedClassId = draft.deckData.classId = decks["classId"][0].ToInt();
    draft.Candidates.SelectedChaosId = decks.Get("chaosId", 0);
    draft.Candidates.SelectedCharaId = decks["skinId"][0].ToInt();
    draft.deckData.cardIds = ReadNumbers(decks["cardIds"][0]);
    draft.deckData.isSelectCompleted = true;
    return draft;
}

void TwoPickWatchData::Follow(ROOM_URI uri, const Json& m, Player& owner) {
    switch (uri) {
        case ROOM_URI::BeginCreateDeck: {
            // Read before Reset, which would otherwise have thrown away the old draft for a
            // message that can't be read.
            auto offered = ReadOfferedLeaders(m["candidate_class_ids"]);
            Reset(owner);
            Data::RoomTwoPickInfo->Candidates = std::move(offered);
            return;
        }
        case ROOM_URI::SelectClass:
            Data::RoomTwoPickInfo.Set(WithChosenLeader(m));
            ++Step;
            return;
        case ROOM_URI::SelectCardSet:
            return TakeCards(m);
        case ROOM_URI::RoomNotify:
            if (m["notify"].Has("retry_deck_create")) Reset(owner);
            return;
        case ROOM_URI::DeckNotify: {
            // Has to come before Reset, because it copies the present draft, including the offered
            // leaders, which Reset empties.
            auto draft = WithFinishedDeck(m["deck_info"]);
            Reset(owner);
            Data::RoomTwoPickInfo.Set(std::move(draft));
            return;
        }
        default:
            return;
    }
}
void TwoPickWatchData::TakeCards(const Json& m) {
    auto draft = *Data::RoomTwoPickInfo;
    auto const& deck = m["deck_info"];
    auto cards = ReadNumbers(deck["cardIds"]);
    // Fetches the pairs this pick was made from while storing those of the next one.
    auto const offered = std::exchange(draft.candidateCards, ReadPairs(m["candidate_card_list"]));
    auto chosen = cards;
    // Removes one copy for each card held before, which leaves the new ones. With 5, 5 before and
    // 5, 5, 5, 9 now, 5 and 9 remain; removing all equal cards would lose the third 5.
    for (int const id : draft.deckData.cardIds)
        if (auto const at = std::ranges::find(chosen, id); at != chosen.end()) chosen.erase(at);
    auto const isChosen = [&](int id) { return std::ranges::count(chosen, id) > 0; };
    // Picks still counts the old draft here, since the new one is stored at the end. With 8 old
    // cards there are 4 entries, and this pick gets index 4.
    areLeft_.resize(std::size_t(Picks()), true);  // the spectator may have missed earlier picks
    // Both cards must match, as one of them may occur in the other pair too. If no offer is known,
    // the pick counts as not left.
    areLeft_.push_back(!offered.empty() && isChosen(offered[0].cardId1) && isChosen(offered[0].cardId2));
    draft.deckData.classId = deck["classId"].ToInt();
    draft.deckData.selectTurn = deck.Get("selectTurn", 0);
    draft.deckData.cardIds = std::move(cards);
    draft.deckData.isSelectCompleted = deck["isSelectCompleted"].ToBool();
    Data::RoomTwoPickInfo.Set(std::move(draft));
}
}  // namespace quivel::RoomMatch
