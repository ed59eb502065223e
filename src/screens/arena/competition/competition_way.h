// The ways into a competition, for its menu at home and its lobby.
#pragma once
#include "screens/arena/entry/arena_entry.h"

namespace engine {
class GameObject;
}

namespace quivel {
ArenaCompetition& CompetitionNow();
const ArenaEntry& CompetitionFee();  // who pays plays on after the free battles, and is welcomed with presents
void GoOnInCompetition();            // to his run, or first to a new one and its deck
void ShowCompetitionRewards(engine::GameObject& place, std::string_view text);  // what everybody gets who pays
void OpenCompetitionDetail();
}  // namespace quivel
