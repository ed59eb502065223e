// What home tells of the gathering that the player takes part in.
#pragma once
#include <string>

#include "net/requests/data.h"

namespace quivel {
struct GatheringMyPageInfo {
    GatheringMyPageInfo() = default;
    explicit GatheringMyPageInfo(const engine::Json&);
    bool IsEntry = false, IsDeckEntry = false,      // decks are still taken
        IsOpening = false, IsBattleFinish = false;  // nobody knows when it ends; it has
    std::string FinishTime, DeckEntryFinishTime;    // for players
};
namespace Data {
inline Slot<quivel::GatheringMyPageInfo> GatheringMyPageInfo;
}
}  // namespace quivel
