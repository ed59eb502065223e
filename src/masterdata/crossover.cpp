/*
 * Tells whether the current user time, converted to Unix time, lies in a given period or in one of
 * four crossover periods.
 */
#include "masterdata/cards/crossover.h"

#include "masterdata/player_static_data.h"

namespace quivel {
bool Crossover::IsWithinPeriod(const PeriodData& period) {
    return period.Has(TimeUtil::ToUnixTime(PlayerStaticData::UserTime.GetNowTime()));
}
bool Crossover::IsWithinAnyPeriod() const {
    return IsWithinGatheringPeriod() || IsWithinFreeMatchPeriod() || IsWithinRankMatchPeriod() ||
           IsWithinPracticePeriod();
}
}  // namespace quivel
