// The format whose decks have a main and a sub class: when it is played, which cards it knows, and its own ranks.
// CardRules::Current().crossover is what the server has told of it.
#pragma once
#include <algorithm>
#include <cstdint>
#include <string>
#include <vector>

#include "masterdata/cards/card_sets.h"

namespace quivel {
struct RankInfo {
    int RankId = 0;
    std::string rank_name;
    int necessary_point = 0, accumulate_point = 0, match_count = 0, necessary_win = 0, reset_lose = 0;
    int necessaryMasterPoint = 0;
};

struct Crossover {
    struct PeriodData {  // Unix times, both within it; one that isn't told never is
        std::int64_t BeginTime = 1, EndTime = 0;
        bool Has(std::int64_t now) const { return BeginTime <= now && now <= EndTime; }
    };
    PeriodData RankMatchPeriod, FreeMatchPeriod, GatheringPeriod, PracticePeriod;
    // By the server's clock; they stand in masterdata/crossover.cpp, since cards know no clock.
    bool IsWithinRankMatchPeriod() const { return IsWithinPeriod(RankMatchPeriod); }
    bool IsWithinFreeMatchPeriod() const { return IsWithinPeriod(FreeMatchPeriod); }
    bool IsWithinGatheringPeriod() const { return IsWithinPeriod(GatheringPeriod); }
    bool IsWithinPracticePeriod() const { return IsWithinPeriod(PracticePeriod); }
    bool IsWithinAnyPeriod() const;
    static bool IsWithinPeriod(const PeriodData&);

    std::vector<int> CardSetIdList, ReprintedBaseCardIds;
    CrossoverRestrictedCard RestrictedCard;
    bool HasCard(int cardSetId, int baseCardId) const {  // its limit of copies may still be none
        auto const has = [](auto& ids, int id) { return std::ranges::find(ids, id) != ids.end(); };
        return has(CardSetIdList, cardSetId) || has(ReprintedBaseCardIds, baseCardId);
    }

    std::vector<RankInfo> Ranks;  // as the server lists them: the lowest first
};
}  // namespace quivel
