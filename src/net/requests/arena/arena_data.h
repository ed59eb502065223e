// What the server has told of the arena: for each of its modes the price, and whether a run is under way. The answers of
// load and of home replace all of it; each mode's own requests bring their part up to date. So nobody keeps a reference
// to a part over a request: ask again.
//     if (Data::ArenaData->ColosseumData.IsColosseumPeriod) …
// A run itself stands in a record of its mode: a two-pick or sealed one is told by the mode's first request.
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
    std::optional<ArenaEntryDataBase> TwoPickData;  // none: it isn't offered
    std::optional<quivel::SealedMyPageResponseData> SealedMyPageResponseData;
    ArenaColosseum ColosseumData;
    ArenaCompetition CompetitionData;
    bool IsChallangeMissionEnable = false;  // wins of drafts and sealed decks bring rewards
};
namespace Data {
inline Slot<quivel::ArenaData> ArenaData;
}  // namespace Data
}  // namespace quivel
