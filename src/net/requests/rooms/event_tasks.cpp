/*
 * Reads the list of official events and, for the news at home, the player's part in them.
 */
#include "net/requests/rooms/event_tasks.h"

#include "engine/data/json.h"
#include "game/widgets/convert_time.h"
#include "net/requests/load_rows.h"

namespace quivel {
using engine::Json;

ConventionList ReadConventions(const Json& data) {
    ConventionList list;
    for (auto const& told : data["tournament_list"].Items()) list.emplace_back(told);
    return list;
}
// The news is only queued here: Data::Convention changes when the whenRead callbacks run. Null
// still queues default news, which replaces an earlier state.
void ReadConventionNews(HomeDraft& draft, const Json& told) {
    ConventionNews news;
    if (!told.IsNull()) {
        news.IsJoinConvention = told["is_join_tournament"].ToBool();
        news.IsAdminWatcher = told["is_admin_watch_user"].ToBool();
        if (auto const start = told.Get("recent_start_date", ""); !start.empty())
            news.BattleStartTime = ConvertTime::ToLocal(start, ConvertTime::FORMAT::TIME_DATE_LONG);
    }
    // Captured by value, since the local is gone by then.
    draft.whenRead.push_back([news] { Data::Convention.Set(news); });
}
}  // namespace quivel
