// Votes that are on for a while: for a card of each class whose character is to become a leader, or for several neutral
// cards in an order. Both are one set of records.
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "framework/util/time_util.h"
#include "net/requests/home/achieved_info.h"
#include "net/requests/request.h"

namespace quivel::PopularityVote {
struct CardInfo {  // a candidate; who holds it means this one, whatever other one has the same card
    int CardId = 0;
    std::string Name, VoiceId, VoiceSheet;  // of neutral ones; "": it has no voice to listen to
};
using CardPtr = std::shared_ptr<const CardInfo>;

// What can be voted for on one place: a class, or a rank, which all candidates of the neutral vote share.
struct Choice {
    int ClassId = 0;
    CardPtr Card;  // none: nothing is chosen yet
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
    std::vector<CardInfosWithClassId> Candidates;  // by class; of the neutral vote only one group
    int VoteCardNum = 0;                           // places to fill
    bool IsCompleteVote = false;                   // he has voted
    std::vector<Choice> Voted;                     // for these, in the order of the places; those that are known
};

SceneInfo ReadLeaderVote(const engine::Json&);
SceneInfo ReadNeutralVote(const engine::Json&);
inline constexpr Request<SceneInfo()> LeaderInfoTask{ApiType::LeaderPopularityVoteInfo, {}, ReadLeaderVote};
inline constexpr Request<SceneInfo()> NeutralInfoTask{ApiType::NeutralPopularityVoteInfo, {}, ReadNeutralVote};

struct RankedCards {  // the first one is the best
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
