// The state of the arena modes: prices, and whether a run is active. Answers to load and home requests replace
// everything, and each mode's requests update their part. So don't keep references to parts during a request.
//   if (Data::ArenaData->ColosseumData.IsColosseumPeriod) …
// Two-pick and sealed runs have their own records, which the first request of the mode fills.
#pragma once
#include "net/requests/arena/arena_colosseum.h"
#include "net/requests/arena/arena_competition.h"
#include "net/requests/data.h"

namespace quivel {
struct SealedMyPageResponseData {
    ArenaEntryDataBase EntryData;
    int ScheduleId = 0, DeckCardNumMin = 0;
    std::vector<int> CardPackIdList;  // one for each pack of a run
};

struct ArenaData {
    std::optional<ArenaEntryDataBase> TwoPickData;  // none: the mode isn't available
    std::optional<quivel::SealedMyPageResponseData> SealedMyPageResponseData;
    ArenaColosseum ColosseumData;
    ArenaCompetition CompetitionData;
    bool IsChallangeMissionEnable = false;  // wins in drafts and sealed battles bring rewards
};
namespace Data {
inline Slot<quivel::ArenaData> ArenaData;
}  // namespace Data
}  // namespace quivel
