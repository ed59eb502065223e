#include "net/requests/ranking/ranking_tasks.h"

#include "engine/core/log.h"
#include "engine/data/json.h"
#include "framework/data/numbers.h"
#include "masterdata/player_records.h"

namespace quivel {
using engine::Json;

namespace {
RankingPeriod ReadPeriod(const Json& row) {
    return {row["id"].ToInt(),
            row["period_num"].ToInt(),
            true,
            TimeUtil::ParseServerTime(row["begin_time"].ToText()),
            row["end_time"].ToText(),
            row.Get("type", 0)};
}
std::vector<RankingPeriod> ReadPeriods(const Json& list) {
    std::vector<RankingPeriod> periods;
    for (auto& row : list.Items()) periods.push_back(ReadPeriod(row));
    return periods;
}
ApiType::Type BoardOf(Format format, ApiType::Type rotation, ApiType::Type unlimited, ApiType::Type crossover) {
    if (format == Format::Rotation) return rotation;
    if (format == Format::Unlimited) return unlimited;
    if (format == Format::Crossover) return crossover;
    engine::LogError("UnknownFormat:" + std::to_string(int(format)));
    return ApiType::SignUp;  // has no path, so the request fails
}
}  // namespace

RankingPeriodList ReadRankingPeriods(const Json& data) {
    RankingPeriodList list{ReadPeriods(data["master_point"]),
                           ReadPeriods(data["rank_match"]),
                           ReadPeriods(data["two_pick"]),
                           ReadPeriods(data["sealed"]),
                           {},
                           {}};
    if (auto* const periods = data.Find("crossover_master_point")) list.CrossoverMasterPoint = ReadPeriods(*periods);
    if (auto* const periods = data.Find("crossover_rank_match")) list.CrossoverClassWin = ReadPeriods(*periods);
    return list;
}

MonthlyRanking ReadMonthlyRanking(const Json& data, const int&) {
    MonthlyRanking ranking;
    if (data.Size() == 0) return ranking;
    if (auto* const period = data.Find("period"); period && !period->IsNull()) ranking.period = ReadPeriod(*period);
    for (auto& row : data["ranking"].Items()) {
        auto const played = row["last_play_time"].ToText();
        ranking.rankingUserList.push_back({row["viewer_id"].ToInt(), row["ranking_rank"].ToInt(), row["score"].ToInt(),
                                           row["name"].ToText(), row["country_code"].ToText(), row["rank"].ToInt(),
                                           row["emblem_id"].ToLong(), row["degree_id"].ToInt(),
                                           played.empty() ? DateTime() : TimeUtil::ParseServerTime(played)});
    }
    return ranking;
}
MonthlyRanking ReadClassRanking(const Json& data, const int& periodId, const int&) {
    return ReadMonthlyRanking(data, periodId);
}

RankingTask RankingMasterInfoTask(Format format, int periodId) {
    constexpr Request<MonthlyRanking(int)> row{ApiType::RankingMasterInfoRotation, {"period_id"}, ReadMonthlyRanking};
    return row.At(BoardOf(format, row.type, ApiType::RankingMasterInfoUnlimited, ApiType::RankingMasterInfoCrossover),
                  periodId);
}
RankingTask RankingRankMatchClassInfoTask(Format format, int periodId, int classId) {
    constexpr Request<MonthlyRanking(int, int)> row{
        ApiType::RankingRankMatchClassInfoRotation, {"period_id", "class_id"}, ReadClassRanking};
    return row.At(BoardOf(format, row.type, ApiType::RankingRankMatchClassInfoUnlimited,
                          ApiType::RankingRankMatchClassInfoCrossover),
                  periodId, classId);
}

MasterHistories ReadMasterHistories(const Json& data) {
    MasterHistories histories;
    auto* const periods = data.Find("periods");
    if (!periods || !periods->IsObject()) return histories;
    auto const read = [&](const char* kind, Format format) {
        auto* const list = periods->Find(kind);
        if (!list) return;
        auto& [running, rankings] = histories[format];
        auto* const own = data["histories"].Find(std::to_string(FormatConvertApi(format)));
        for (auto& period : list->Items()) {
            auto* const row = own ? own->Find(period["id"].ToText()) : nullptr;
            bool const isRunning = &period == &list->Items()[0];
            if (!row && !isRunning) continue;
            MyMasterRanking season{period["id"].ToInt(), period["period_num"].ToInt(),
                                   TimeUtil::ParseServerTime(period["begin_time"].ToText()),
                                   period["end_time"].ToText(), period["is_calculated"].ToBool()};
            if (row) {
                season.rank = (*row)["rank"].ToInt(), season.score = (*row)["score"].ToInt();
                season.masterRankId = row->Get("rank_id", 0);
                rankings.push_back(season);
            }
            if (isRunning) running = std::move(season);
        }
    };
    read("normal", Format::Rotation);
    read("normal", Format::Unlimited);
    read("crossover", Format::Crossover);
    return histories;
}

void ReadGrandMaster(const Json& data) {
    UserRank::IsGrandMasterAvailability = data.Size() > 0;
    if (data.Size() == 0) return;
    for (auto& [key, list] : data["user_period_master_point"].Members()) {
        auto const number = ParseInt(key);
        auto& ranks = PlayerRecords::Current().userRank;
        auto const rank = number ? ranks.find(ParseApiFormat(*number)) : ranks.end();
        if (rank == ranks.end()) {
            engine::LogError("invalid key : " + key);
            continue;
        }
        auto& master = rank->second.grandMasterData;
        for (std::size_t i = 0; i < std::min(list.Size(), master.id.size()); ++i) {
            master.id[i] = list[i]["ranking_period_id"].ToInt();
            master.periodNum[i] = list[i]["ranking_period_num"].ToInt();
            master.masterPoint[i] = list[i]["master_point"].ToInt();
            master.rankId[i] = list[i].Get("rank", 0);
        }
    }
}
}  // namespace quivel
