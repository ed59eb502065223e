#include "net/requests/arena/arena_tasks.h"

#include "engine/data/json.h"

namespace quivel {
void ReadTwoPickEntry(const engine::Json& data, const eARENA_PAY&) {
    UpdateHaveUserGoodsNum(data["reward_list"]);
    if (auto& terms = Data::ArenaData->TwoPickData) terms->isJoin = true;
}
void ReadSealedEntry(const engine::Json& data, const eARENA_PAY&) {
    UpdateHaveUserGoodsNum(data["reward_list"]);
    if (auto& sealed = Data::ArenaData->SealedMyPageResponseData) sealed->EntryData.isJoin = true;
}
}  // namespace quivel
