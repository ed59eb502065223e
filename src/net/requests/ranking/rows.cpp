#include "engine/core/log.h"
#include "game/player/server_format.h"
#include "net/requests/load_rows.h"

namespace quivel {
using engine::Json;

RankInfo ReadRankInfo(const Json& row) {
    RankInfo rank;
    rank.RankId = row["rank_id"].ToInt();
    rank.rank_name = row["rank_name"].ToText();
    rank.necessary_point = row["necessary_point"].ToInt();
    rank.accumulate_point = row["accumulate_point"].ToInt();
    rank.match_count = row["match_count"].ToInt();
    rank.necessary_win = row["necessary_win"].ToInt();
    rank.reset_lose = row["reset_lose"].ToInt();
    return rank;
}

namespace {
void ReadRank(LoadDraft& draft, UserRank& rank, Format format, const Json& row) {
    rank.rank = row["rank"].ToInt();
    rank.battle_point = row["battle_point"].ToInt();
    rank.master_point = row["master_point"].ToInt();
    rank.successive_win_number = row["successive_win_number"].ToInt();
    rank.is_master_rank = row["is_master_rank"].ToInt() != 0;
    rank.is_grand_master_rank = row.Get("is_grand_master_rank", 0) != 0;
    auto& promotion = rank.user_promotion_match = {};
    promotion.is_promotion = row["is_promotion"].ToInt() != 0;
    if (promotion.is_promotion) {
        auto& match = row["user_promotion_match"];
        promotion.match_count = match["match_count"].ToInt();
        promotion.battle_result = match["battle_result"].ToInt();
        promotion.win = match["win"].ToInt();
        promotion.lose = match["lose"].ToInt();
    }
    if (!rank.is_master_rank) return;
    auto& points = rank.grandMasterData;
    if (format == Format::Crossover) {
        points.currentMasterPoint = rank.master_point;
        return;
    }
    points.targetMasterPoint = row.Get("target_grand_master_point", 0);
    points.currentMasterPoint = row.Get("current_grand_master_point", 0);
    bool const isGiven = row.Has("target_grand_master_point") || row.Has("current_grand_master_point");
    draft.whenRead.push_back([isGiven] { UserRank::IsGrandMasterAvailability = isGiven; });
}

void ReadSentRanks(LoadDraft& draft, const Json& list) {
    auto& ranks = draft.player.userRank;
    for (auto& row : list.Items()) {
        auto const format = ParseApiFormat(row["deck_format"].ToInt());
        if (auto const rank = ranks.find(format); rank != ranks.end())
            ReadRank(draft, rank->second, format, row);
        else
            engine::LogError("The answer has a rank for a format without ranks");
    }
}
// Reads new ranks from another answer. The returned function puts them into effect: call it after the whole answer was
// read.
std::function<void()> ReadNewRanks(const Json& answer, const Json& list) {
    LoadDraft draft{.answer = answer, .serverTime = 0};
    draft.player.userRank = PlayerRecords::Current().userRank;  // ranks of other formats stay
    ReadSentRanks(draft, list);
    return [ranks = std::move(draft.player.userRank), whenRead = std::move(draft.whenRead)] {
        for (auto& [format, rank] : ranks) PlayerRecords::Current().userRank[format] = rank;
        for (auto& run : whenRead) run();
    };
}
void ReadRanks(LoadDraft& draft, const Json& list) {
    for (auto format : {Format::Rotation, Format::Unlimited, Format::Crossover, Format::MyRotation})
        draft.player.userRank[format] = {};
    ReadSentRanks(draft, list);
}

void ReadRankTable(LoadDraft& draft, const Json& list) {
    int reached = 0;  // points up to the previous master rank
    for (auto& row : list.Items()) {
        auto& ranks = draft.player.RankInfoList;
        ranks.push_back(ReadRankInfo(row));
        if (std::ssize(ranks) <= UserRank::MASTER_RANK_INDEX) continue;
        int const points = row["accumulate_master_point"].ToInt();
        ranks.back().necessaryMasterPoint = points - std::exchange(reached, points);
    }
}

void ReadClassLevels(LoadDraft& draft, const Json& list) {
    for (auto& row : list.Items())
        draft.player.classCharaExpList.push_back(
            {row["level"].ToInt(), row["necessary_exp"].ToInt(), row["accumulate_exp"].ToInt()});
}

constexpr LoadRow rankingRows[] = {
    {"user_rank", true, ReadRanks},
    {"rank_info", true, ReadRankTable},
    {"class_exp", true, ReadClassLevels},
};

constexpr HomeRow rankingHomeRows[] = {
    {"user_rank", false,  // the player may have played on another device
     [](HomeDraft& d, const Json& v) {
         if (!v.IsNull()) d.whenRead.push_back(ReadNewRanks(d.answer, v));
     }},
    {"master_point_ranking_period", false,
     [](HomeDraft& d, const Json& v) {
         if (auto const end = TimeIn(v, "end_time"))
             d.whenRead.push_back([end] {
                 auto& next = Data::Load->data->masterResetNextTime;
                 if (next == DateTime()) next = *end;
             });
     }},
};
}  // namespace

AnswerRows RankingAnswerRows() { return {rankingRows, rankingHomeRows}; }

void ParseUserRank(const Json& data) {
    if (auto* const list = data.Find("user_rank")) ReadNewRanks(data, *list)();
}
}  // namespace quivel
