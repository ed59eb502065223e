// The decks that the player drafted in a series, with the result of each game. A tap shows a deck's cards.
#pragma once
#include "net/requests/rooms/draft_tasks.h"

namespace quivel {
class DialogBase;
}
namespace quivel::RoomMatch {
struct RoomResultDeckListDialog {
    static DialogBase* Open(RoomTwoPickMultiDeckInfo, std::int64_t sleeveId);  // returns null if there are no decks
};
}  // namespace quivel::RoomMatch
