// Official events: the list of them, and requests for all of the player's decks for one. For single decks see
// deck_tasks.h, for rooms room_tasks.h.
#pragma once
#include "game/decks/convention_decks.h"
#include "net/requests/data.h"
#include "net/requests/request.h"

namespace quivel {
using ConventionList = std::vector<ConventionInfo>;
ConventionList ReadConventions(const engine::Json&);
inline constexpr Request<ConventionList()> ConventionInfoTask{ApiType::ConventionInfo, {}, ReadConventions};

inline constexpr Request<void(std::string, std::vector<int>, Format)> ConventionDeckDeleteTask{
    ApiType::ConventionDeckDelete, {"tournament_id", "deck_no_list", "deck_format"}},
    ConventionDeckOrderTask{ApiType::ConventionDeckOrder, {"tournament_id", "deck_order", "deck_format"}};

struct ConventionNews {             // part of the news at home
    bool IsJoinConvention = false,  // the player takes part in one
        IsAdminWatcher = false;     // may watch any room of any event
    std::string BattleStartTime;    // for players: when the next one begins; "": unknown
    bool IsEnableOfficialConvention() const { return IsJoinConvention || IsAdminWatcher; }
};
namespace Data {
inline Slot<ConventionNews> Convention;
}
}  // namespace quivel
