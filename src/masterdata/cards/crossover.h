// The crossover format, whose decks have a main class and a sub class: its periods, cards and ranks. The server's data
// is in CardRules::Current().crossover.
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
    struct PeriodData {  // Unix times, both included. The default never matches.
        std::int64_t BeginTime = 1, EndTime = 0;
        bool Has(std::int64_t now) const { return BeginTime <= now && now <= EndTime; }
    };
    PeriodData RankMatchPeriod, FreeMatchPeriod, GatheringPeriod, PracticePeriod;
    // By the server's clock. Implemented in masterdata/crossover.cpp, because the cards library has no clock.
    bool IsWithinRankMatchPeriod() const { return IsWithinPeriod(RankMatchPeriod); }
    bool IsWithinFreeMatchPeriod() const { return IsWithinPeriod(FreeMatchPeriod); }
    bool IsWithinGatheringPeriod() const { return IsWithinPeriod(GatheringPeriod); }
    bool IsWithinPracticePeriod() const { return IsWithinPeriod(PracticePeriod); }
    bool IsWithinAnyPeriod() const;
    static bool IsWithinPeriod(const PeriodData&);

    std::vector<int> CardSetIdList, ReprintedBaseCardIds;
    CrossoverRestrictedCard RestrictedCard;
    bool HasCard(int cardSetId, int baseCardId) const {  // true also for banned cards
        auto const has = [](auto& ids, int id) { return std::ranges::find(ids, id) != ids.end(); };
        return has(CardSetIdList, cardSetId) || has(ReprintedBaseCardIds, baseCardId);
    }

    std::vector<RankInfo> Ranks;  // as the server sends them, lowest rank first
};
}  // namespace quivel
