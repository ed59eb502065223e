// The steps of entering a competition, for its menu at home and its lobby.
#pragma once
#include "screens/arena/entry/arena_entry.h"

namespace engine {
class GameObject;
}

namespace quivel {
ArenaCompetition& CompetitionNow();
const ArenaEntry& CompetitionFee();  // paying allows more than the free battles, and brings gifts at once
void GoOnInCompetition();            // to the current run, or to a new one and the choice of its deck
void ShowCompetitionRewards(engine::GameObject& place, std::string_view text);  // the gifts that come with the fee
void OpenCompetitionDetail();
}  // namespace quivel
