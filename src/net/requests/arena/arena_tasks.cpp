#include "net/requests/arena/arena_tasks.h"

namespace quivel {
void ReadTwoPickEntry(const engine::Json&, const eARENA_PAY&) {
    if (auto& terms = Data::ArenaData->TwoPickData) terms->isJoin = true;
}
void ReadSealedEntry(const engine::Json&, const eARENA_PAY&) {
    if (auto& sealed = Data::ArenaData->SealedMyPageResponseData) sealed->EntryData.isJoin = true;
}
}  // namespace quivel
