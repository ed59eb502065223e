// The home screen's information about the player's gathering.
#pragma once
#include <string>

#include "net/requests/data.h"

namespace quivel {
struct GatheringMyPageInfo {
    GatheringMyPageInfo() = default;
    explicit GatheringMyPageInfo(const engine::Json&);
    bool IsEntry = false, IsDeckEntry = false,      // decks can still be registered
        IsOpening = false, IsBattleFinish = false;  // IsOpening: the end isn't known yet; IsBattleFinish: it has ended
    std::string FinishTime, DeckEntryFinishTime;    // texts for players
};
namespace Data {
inline Slot<quivel::GatheringMyPageInfo> GatheringMyPageInfo;
}
}  // namespace quivel
