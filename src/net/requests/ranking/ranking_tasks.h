// Monthly rankings, and the player's own places in them.
#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "framework/util/time_util.h"
#include "net/requests/data.h"
#include "net/requests/request.h"

namespace quivel {
struct RankingPeriod {
    int id = 0, periodNum = 0;
    bool hasHistory = false;
    DateTime beginTime{};
    std::string endTime;
    int detailType = 0;
};
struct RankingPeriodList {
    std::vector<RankingPeriod> Master, RankMatchClass, TwoPick, Sealed;
    std::optional<std::vector<RankingPeriod>> CrossoverMasterPoint, CrossoverClassWin;
};
struct RankingUser {
    int viewerId = 0, rankingRank = 0, score = 0;  // rankingRank: the place
    std::string name, countryCode;
    int rank = 0;
    std::int64_t emblemId = 0;
    int degreeId = 0;
    DateTime lastPlayTime{};
};
struct MonthlyRanking {
    std::vector<RankingUser> rankingUserList;
    RankingPeriod period;
};
struct MyMasterRanking {
    int periodId = 0, periodNum = 0;
    DateTime beginTime{};
    std::string endTime;
    bool isCalculated = false;
    int rank = 0, score = 0, masterRankId = 0;
};
struct MyMasterPointHistories {
    MyMasterRanking running;                        // the current season, even if the player has no points yet
    std::vector<MyMasterRanking> rankingHistories;  // seasons in which the player has points, latest first
};

RankingPeriodList ReadRankingPeriods(const engine::Json&);
inline constexpr Request<RankingPeriodList()> RankingPeriodListTask{ApiType::RankingPeriodList, {}, ReadRankingPeriods};

// Only Rotation, Unlimited and Crossover have rankings of their own.
MonthlyRanking ReadMonthlyRanking(const engine::Json&, const int& periodId);
MonthlyRanking ReadClassRanking(const engine::Json&, const int& periodId, const int& classId);
inline constexpr Request<MonthlyRanking(int)> RankingTwoPickInfoTask{
    ApiType::RankingTwoPickInfo, {"period_id"}, ReadMonthlyRanking};
inline constexpr Request<MonthlyRanking(int)> RankingSealedInfoTask{
    ApiType::RankingSealedInfo, {"period_id"}, ReadMonthlyRanking};
using RankingTask = std::shared_ptr<AnsweredTask<MonthlyRanking>>;
RankingTask RankingMasterInfoTask(Format, int periodId);
RankingTask RankingRankMatchClassInfoTask(Format, int periodId, int classId);

// By format; only the formats in the answer.
using MasterHistories = std::map<Format, MyMasterPointHistories>;
MasterHistories ReadMasterHistories(const engine::Json&);
inline constexpr Request<MasterHistories()> RankingMasterMyHistoriesTask{
    ApiType::RankingMasterMyHistories, {}, ReadMasterHistories};
inline constexpr Request<MasterHistories()> CrossoverRankingMasterMyHistoriesTask{
    ApiType::CrossoverRankingMasterMyHistories, {}, ReadMasterHistories};

void ReadGrandMaster(const engine::Json&);
inline constexpr Request<void()> GetGrandMasterTask{ApiType::GrandMaster, {}, ReadGrandMaster};
inline constexpr Request<void()> CrossoverGetGrandMasterTask{ApiType::CrossoverGrandMaster, {}, ReadGrandMaster};
}  // namespace quivel
