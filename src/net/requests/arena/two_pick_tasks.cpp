/*
 * Keeps the current two-pick run in Data::TwoPickInfo up to date from the server's answers.
 * ReadTwoPickRun replaces the whole run, while ReadTwoPickClass and ReadTwoPickCards change parts
 * of it, so they need a stored run. GetPrepareState derives the next step from the parts that are
 * present.
 */
#include "net/requests/arena/two_pick_tasks.h"

#include "game/player/player_holdings.h"
#include "net/read.h"

namespace quivel {
using engine::Json;

TwoPickInfo::TwoPickInfo(const Json& data) {
    if (auto const& entry = data["entry_info"]; !entry.IsNull())
        entryInfo = {entry["max_battle_count"].ToInt(), entry["is_retire"].ToInt() == 1};
    if (auto* const leaders = data.Find("class_info")) classInfo = CandidateClass(*leaders);
    if (auto* const deck = data.Find("deck_info")) deckInfo = TwoPickDeck(*deck);
    if (auto* const pairs = data.Find("candidate_card_list")) candidateCardInfo = ReadCandidateCards(*pairs);
    if (auto* const battles = data.Find("battle_results"))
        for (int const result : ReadNumbers((*battles)["result_list"])) battleResult.push_back(result == 1);
}
TwoPickInfo::PREPARE_STATE TwoPickInfo::GetPrepareState() const {
    using enum PREPARE_STATE;
    // The order matters: an offer of leaders without a choice wins over a missing deck. Without
    // such an offer, a missing deck counts as no entry even if entryInfo is set.
    if (!entryInfo) return NO_ENTRY;
    if (!classInfo.Leaders.empty() && !classInfo.IsSelected()) return CLASS_SELECT;
    if (!deckInfo) return NO_ENTRY;
    return deckInfo->isSelectCompleted ? SETTING_COMPLETED : CARD_SELECT;
}

void ReadTwoPickRun(const Json& data, const int& /*mode*/) {
    auto& run = Data::TwoPickInfo.Set(TwoPickInfo(data));
    auto* const leader = data.Find("leader_skin_id");  // for the chosen class
    auto& classes = PlayerHoldings::Current().GetClassPrmDictionary();
    if (auto const own = classes.find(run.classInfo.SelectedClassId); leader && own != classes.end())
        own->second.currentCharaId = leader->ToInt();
}
void ReadTwoPickClass(const Json& data, const int& /*classId*/) {
    CandidateClass leaders(data["class_info"]);
    TwoPickDeck deck(data["deck_info"]);
    auto pairs = ReadCandidateCards(data["candidate_card_list"]);
    // Nothing is stored until all three parts are read, so an exception while reading leaves the
    // old run whole.
    Data::TwoPickInfo->classInfo = std::move(leaders);
    Data::TwoPickInfo->deckInfo = std::move(deck);
    Data::TwoPickInfo->candidateCardInfo = std::move(pairs);
}
void ReadTwoPickCards(const Json& data, const int& /*pairId*/) {
    TwoPickDeck deck(data["deck_info"]);
    // A completed deck comes with no further choice to read, so candidate_card_list is used only
    // while cards are still being chosen.
    if (!deck.isSelectCompleted) Data::TwoPickInfo->candidateCardInfo = ReadCandidateCards(data["candidate_card_list"]);
    Data::TwoPickInfo->deckInfo = std::move(deck);
}
std::vector<ReceivedReward> ReadRunRewards(const Json& data) {
    std::vector<ReceivedReward> rewards;
    for (auto& row : data["rewards"].Items()) rewards.emplace_back(row);
    return rewards;
}
}  // namespace quivel
