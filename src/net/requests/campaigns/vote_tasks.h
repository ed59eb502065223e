// Votes: players choose one card of each class whose character becomes a leader, or several neutral cards in order.
// Both use the same data.
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "framework/util/time_util.h"
#include "net/requests/home/achieved_info.h"
#include "net/requests/request.h"

namespace quivel::PopularityVote {
struct CardInfo {  // a candidate; compare pointers, because several candidates may have the same card
    int CardId = 0;
    std::string Name, VoiceId, VoiceSheet;  // only for neutral cards; empty: no voice
};
using CardPtr = std::shared_ptr<const CardInfo>;

// One place to fill: a class, or a rank in the neutral vote.
struct Choice {
    int ClassId = 0;
    CardPtr Card;  // none: nothing chosen yet
};
struct CardInfosWithClassId {
    int ClassId = 0;
    std::vector<CardPtr> CardInfos;
};
struct SceneInfo {
    int CampaignId = 0;
    DateTime BeginTime{}, EndTime{};
    std::optional<int> AnnounceId;
    bool IsDisplayPremiumCard = false, IsDisplayPremiumCardTweetImage = false;
    std::vector<CardInfosWithClassId> Candidates;  // by class; the neutral vote has only one group
    int VoteCardNum = 0;                           // number of places to fill
    bool IsCompleteVote = false;                   // the player has voted
    std::vector<Choice> Voted;  // the player's votes in the order of the places, without unknown cards
};

SceneInfo ReadLeaderVote(const engine::Json&);
SceneInfo ReadNeutralVote(const engine::Json&);
inline constexpr Request<SceneInfo()> LeaderInfoTask{ApiType::LeaderPopularityVoteInfo, {}, ReadLeaderVote};
inline constexpr Request<SceneInfo()> NeutralInfoTask{ApiType::NeutralPopularityVoteInfo, {}, ReadNeutralVote};

struct RankedCards {  // best card first
    std::vector<int> cardIds;
    void Write(NetworkTask&) const;
};
AchievedInfo ReadAchieved(const engine::Json&);
template <class Parameter>
AchievedInfo ReadVoted(const engine::Json& data, const Parameter&) {
    return ReadAchieved(data);
}
inline constexpr Request<AchievedInfo(std::vector<int>)> LeaderVoteTask{
    ApiType::LeaderPopularityVoteExecute, {"leader_skin_vote_list"}, ReadVoted<std::vector<int>>};
inline constexpr Request<AchievedInfo(RankedCards)> NeutralVoteTask{
    ApiType::NeutralPopularityVoteExecute, {}, ReadVoted<RankedCards>};
}  // namespace quivel::PopularityVote
