// Official events: which there are, and whole lists of the player's decks for one. (Single decks: deck_tasks.h; rooms:
// room_tasks.h.)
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

struct ConventionNews {             // as home tells them
    bool IsJoinConvention = false,  // he takes part in one
        IsAdminWatcher = false;     // he may watch any room of any of them
    std::string BattleStartTime;    // of the next one, for players; "": none is known
    bool IsEnableOfficialConvention() const { return IsJoinConvention || IsAdminWatcher; }
};
namespace Data {
inline Slot<ConventionNews> Convention;
}
}  // namespace quivel
