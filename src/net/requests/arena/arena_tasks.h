// Requests that pay for a run. The answers contain the player's remaining goods. Then the mode's first request loads
// the run.
#pragma once
#include "net/requests/arena/arena_data.h"
#include "net/requests/request.h"

namespace quivel {
void ReadTwoPickEntry(const engine::Json&, const eARENA_PAY&);
void ReadSealedEntry(const engine::Json&, const eARENA_PAY&);
inline constexpr Request<void(eARENA_PAY)> TwoPickEntryTask{
    ApiType::ArenaTwoPickEntry, {"consume_item_type"}, ReadTwoPickEntry};
inline constexpr Request<void(eARENA_PAY)> SealedEntryTask{
    ApiType::ArenaSealedEntry, {"consume_item_type"}, ReadSealedEntry};
}  // namespace quivel
