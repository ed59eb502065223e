// The decks that the player has drafted and played in a series, each with how its game went. A tap shows its cards.
#pragma once
#include "net/requests/rooms/draft_tasks.h"

namespace quivel {
class DialogBase;
}
namespace quivel::RoomMatch {
struct RoomResultDeckListDialog {
    static DialogBase* Open(RoomTwoPickMultiDeckInfo, std::int64_t sleeveId);  // none: there are none
};
}  // namespace quivel::RoomMatch
