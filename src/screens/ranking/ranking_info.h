// The types of monthly rankings, with their texts and requests.
#pragma once
#include <span>

#include "net/requests/ranking/ranking_tasks.h"

namespace quivel {
enum class RANKING_TYPE {
    MASTER_ROTATION,
    MASTER_UNLIMITED,
    MASTER_CROSSOVER,
    RANK_MATCH_CLASS_ROTATION,
    RANK_MATCH_CLASS_UNLIMITED,
    RANK_MATCH_CLASS_CROSSOVER,
    TWOPICK,
    SEALED,
    MAX,
    MIN = MASTER_ROTATION
};

struct RankingInfo {
    using Periods = std::vector<RankingPeriod>;
    quivel::Format Format;
    bool isByClass;  // has a list for each class
    std::string_view MenuTextId, HeaderTextId, UnitTextId;
    std::string_view RunsHeaderTextId, RunsUnitTextId;  // for months that count whole runs; "" uses the normal ones
    RankingTask (*GetRankingDataTask)(int periodId, int classId);
    const Periods& (*PeriodList)(const RankingPeriodList&);
    std::string_view NoticeTextId = "Ranking_0201";

    static std::span<const RankingInfo, std::size_t(RANKING_TYPE::MAX)> All();
    static const RankingInfo& Of(RANKING_TYPE type) { return All()[std::size_t(type)]; }
    bool IsShown(const RankingPeriodList& periods) const;  // false for events that aren't running
    std::string_view GetHeaderTextId(const RankingPeriod&) const;
    std::string_view GetUnitTextId(const RankingPeriod&) const;
};
}  // namespace quivel
