// The challenge of drafts and sealed battles: rewards for the wins of a month, results of past months, and the player's
// settings.
#pragma once
#include "net/requests/request.h"

namespace quivel {
struct ChallangeHistoryInfo {
    std::string ChallangeName, BeginTime, EndTime;  // times as displayed texts
    int TwoPickWinCount = 0, SealedWinCount = 0;
    int MaxWinCount = 0;          // wins for the last reward
    std::vector<int> RewardStep;  // numbers of wins that bring a reward
};
ChallangeHistoryInfo ReadChallangeHistory(const engine::Json&);
inline constexpr Request<ChallangeHistoryInfo()> ChallangeHistoryInfoTask{
    ApiType::ChallangeHistory, {}, ReadChallangeHistory};

struct ChallangeMasterRankingInfo {  // a past season
    std::string SeasonName, BeginTime, EndTime;
    int CompleteCount = 0, Order = 0;  // score and place
};
struct ChallangeRankings {
    std::vector<ChallangeMasterRankingInfo> RankingList2Pick, RankingListSealed;
};
ChallangeRankings ReadChallangeRankings(const engine::Json&);
inline constexpr Request<ChallangeRankings()> ChallangeRankingTask{
    ApiType::ChallangeRankingHistory, {}, ReadChallangeRankings};

inline constexpr Request<void(int, std::int64_t, std::int64_t)> ArenaConfigUpdateTask{
    ApiType::ArenaConfigUpdate,
    {"use_challenge_two_pick_premium_card", "challenge_two_pick_sleeve_id", "challenge_sealed_sleeve_id"}};
}  // namespace quivel
