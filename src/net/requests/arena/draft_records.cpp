/*
 * Turns the server's data about a draft into plain records: the offered leaders, the offered pairs
 * of cards and the deck so far. The readers keep no state, and most optional numbers become 0 when
 * their key is absent.
 */
#include "net/requests/arena/draft_records.h"

#include "net/read.h"

namespace quivel {
using engine::Json;

// A chaos leader is added only if its id also has a row in chaos_info: chaos_id_2 = 7 looks up the
// key "7". Numbers without data are skipped, so Leaders can have fewer than three items.
CandidateClass::CandidateClass(const Json& info)
    : SelectedClassId(info.Get("selected_class_id", 0)),
      SelectedChaosId(info.Get("selected_chaos_id", 0)),
      SelectedCharaId(info.Get("selected_leader_skin_id", 0)) {
    auto* const chaos = info.Find("chaos_info");
    for (auto const* const number : {"1", "2", "3"}) {
        if (auto* const id = info.Find("class_id_" + std::string(number))) Leaders.push_back({.ClassId = id->ToInt()});
        auto* const id = info.Find("chaos_id_" + std::string(number));
        auto* const leader = id && chaos ? chaos->Find(id->ToText()) : nullptr;
        if (leader) Leaders.push_back(ReadLeader(*leader));
    }
}
CandidateClass::Leader CandidateClass::ReadLeader(const Json& leader) {
    return {leader["main_class_id"].ToInt(), leader["chaos_id"].ToInt(), leader["leader_skin_id"].ToInt(),
            ReadNumbers(leader["usable_class_ids"])};
}

// The id and both cards are read as required fields, the others have defaults.
CandidateCardInfo ReadCandidateCards(const Json& list) {
    CandidateCardInfo pairs;
    for (auto& row : list.Items())
        pairs.push_back({row["id"].ToInt(), row.Get("turn", 0), row.Get("set_num", 0), row["card_id_1"].ToInt(),
                         row["card_id_2"].ToInt(), row.Get("is_selected", 0) == 1});
    return pairs;
}

TwoPickDeck::TwoPickDeck(const Json& deck) {
    if (deck.IsNull()) return;
    entryId = deck.Get("two_pick_entry_id", 0);
    classId = deck.Get("class_id", 0);
    selectTurn = deck.Get("select_turn", 0);
    isSelectCompleted = deck["is_select_completed"].ToInt() == 1;
    cardIds = ReadNumbers(deck["selected_card_ids"]);
}
}  // namespace quivel
