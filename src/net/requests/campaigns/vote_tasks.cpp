/*
 * Turns the answers of the leader vote and the neutral vote into the same SceneInfo, and writes a
 * ranked ballot as JSON. ReadVote fills the shared fields first, then each reader builds the
 * candidates, and only then can ReadVotedCards run, because it looks the player's cards up among
 * them. Votes and candidates share the same CardInfo objects, so their pointers can be compared.
 */
#include "net/requests/campaigns/vote_tasks.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/data/numbers.h"
#include "masterdata/cards/card_master.h"

namespace quivel::PopularityVote {
using engine::Json;

namespace {
constexpr std::string_view classNames[] = {"ALL",   "ELF",     "ROYAL",  "WITCH",  "DRAGON",
                                           "NECRO", "VAMPIRE", "BISHOP", "NEMESIS"};
// A name's index is its class number, with ALL at 0, hence the extra entry.
static_assert(std::size(classNames) == ClassCount + 1);
int ClassOf(std::string_view key) {  // key: name or number of a class
    // A number is taken as it stands, so "3" and "WITCH" both give 3. An unknown name gives 0, the
    // same as ALL.
    if (auto const number = ParseInt(key)) return *number;
    auto const name = std::ranges::find(classNames, key);
    return name == std::end(classNames) ? 0 : int(name - std::begin(classNames));
}

// The cue "vo_12_3" is in the sheet "vo_12".
void AddVoice(CardInfo& card, const std::string& id) {
    auto const end = id.rfind('_');
    // An id without an underscore, the empty one included, leaves both fields empty.
    if (end == id.npos) return;
    card.VoiceId = "vo_" + id;
    card.VoiceSheet = "vo_" + id.substr(0, end);
}
std::vector<CardPtr> ReadCandidates(const Json& list) {
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    std::vector<CardPtr> cards;
    for (auto& row : list.Items()) {
        CardInfo card{.CardId = row["card_id"].ToInt(), .Name = row.Get("name", "")};
        AddVoice(card, row.Get("voice_id", ""));
        // Without a card master each candidate goes to the error log and the result is empty.
        if (master && master->CardExists(card.CardId))
            cards.push_back(std::make_shared<const CardInfo>(std::move(card)));
        else
            engine::LogError("A vote has an unknown card: " + std::to_string(card.CardId));
    }
    return cards;
}

SceneInfo ReadVote(const Json& data) {
    auto const time = [&](const char* key) { return TimeUtil::ParseServerTime(data[key].ToText()); };
    auto const announcement = data["announce_id"].ToInt();
    return {.CampaignId = data["campaign_id"].ToInt(),
            .BeginTime = time("begin_time"),
            .EndTime = time("end_time"),
            .AnnounceId = announcement == -1 ? std::nullopt : std::optional(announcement)};
}
// Needs vote.Candidates to be filled. IsCompleteVote follows the received list, so a player whose
// cards are unknown still counts as having voted.
void ReadVotedCards(const Json& list, SceneInfo& vote) {
    vote.IsCompleteVote = !list.Items().empty();
    for (auto& row : list.Items()) {
        int const id = row["card_id"].ToInt();
        for (auto const& group : vote.Candidates) {
            auto const card = std::ranges::find_if(group.CardInfos, [&](auto& one) { return one->CardId == id; });
            if (card == group.CardInfos.end()) continue;
            vote.Voted.push_back({group.ClassId, *card});
            break;
        }
    }
    if (vote.Voted.size() < list.Items().size()) engine::LogError("The player has voted for an unknown card");
}
}  // namespace

SceneInfo ReadLeaderVote(const Json& data) {
    auto vote = ReadVote(data);
    vote.IsDisplayPremiumCard = data["is_premium_card_vote"].ToInt() == 1;
    vote.IsDisplayPremiumCardTweetImage = data["is_premium_card_tweet"].ToInt() == 1;
    for (auto& [key, list] : data["candidate_leader_skin_list"].Members())
        if (auto cards = ReadCandidates(list); !cards.empty())
            vote.Candidates.push_back({ClassOf(key), std::move(cards)});
    std::ranges::stable_sort(vote.Candidates, {}, &CardInfosWithClassId::ClassId);
    // Classes without a known candidate were left out above, so they don't count as places.
    vote.VoteCardNum = int(vote.Candidates.size());
    ReadVotedCards(data["voted_leader_skin_list"], vote);
    std::ranges::stable_sort(vote.Voted, {}, &Choice::ClassId);
    return vote;
}
SceneInfo ReadNeutralVote(const Json& data) {
    auto vote = ReadVote(data);
    vote.Candidates = {{0, ReadCandidates(data["candidate_card_list"])}};
    // There can't be more places than cards: points for 3 ranks but only 2 known candidates give 2
    // places.
    vote.VoteCardNum = int(std::min(data["vote_pt_list"].Items().size(), vote.Candidates[0].CardInfos.size()));
    ReadVotedCards(data["voted_card_list"], vote);
    return vote;
}

void RankedCards::Write(NetworkTask& task) const {
    auto list = Json::EmptyArray();
    int rank = 0;
    for (int const id : cardIds) {
        auto row = Json::EmptyObject();
        // Ranks start at 1: cardIds {70, 50} give rank 1 to card 70 and rank 2 to card 50.
        row.Set("rank", ++rank);
        row.Set("card_id", id);
        list.Add(std::move(row));
    }
    task.SetJson("card_vote_list", std::move(list));
}
AchievedInfo ReadAchieved(const Json& data) {
    auto* const achieved = data.Find("mission_result");
    return AchievedInfo(achieved ? *achieved : Json());
}
}  // namespace quivel::PopularityVote
