// Paying for a run. The answers tell what he has left; from then on he is in, and the mode's first request tells his run.
#pragma once
#include "net/requests/arena/arena_data.h"
#include "net/requests/request.h"

namespace quivel {
void ReadTwoPickEntry(const engine::Json&, const eARENA_PAY&);
void ReadSealedEntry(const engine::Json&, const eARENA_PAY&);
inline constexpr Request<void(eARENA_PAY)> TwoPickEntryTask{
    ApiType::ArenaTwoPickEntry, {"consume_item_type"}, ReadTwoPickEntry, spending};
inline constexpr Request<void(eARENA_PAY)> SealedEntryTask{
    ApiType::ArenaSealedEntry, {"consume_item_type"}, ReadSealedEntry, spending};
}  // namespace quivel
