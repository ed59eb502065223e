/*
 * Turns the server's begin and end times into flags and local texts for the home screen, judged by
 * the current time of PlayerStaticData.
 */
#include "net/requests/gathering/home_news.h"

#include "engine/data/json.h"
#include "game/widgets/convert_time.h"
#include "masterdata/player_static_data.h"
#include "net/requests/load_rows.h"

namespace quivel {
GatheringMyPageInfo::GatheringMyPageInfo(const engine::Json& told) : IsEntry(told.Get("is_entry", 0) == 1) {
    auto const begin = TimeIn(told, "battle_begin_time"), end = TimeIn(told, "battle_end_time");
    auto const now = PlayerStaticData::UserTime.GetNowTime();
    auto const text = [](DateTime time) { return ConvertTime::ToLocal(time, ConvertTime::FORMAT::TIME_DATE_LONG); };
    if (end) FinishTime = text(*end);
    // Without a begin the flags other than IsEntry stay false, even if an end is told.
    if (!begin) return;
    DeckEntryFinishTime = text(*begin);
    IsDeckEntry = now < *begin;
    IsOpening = !end;
    IsBattleFinish = end && *end < now;
}
}  // namespace quivel
