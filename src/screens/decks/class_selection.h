// The player chooses the class of a new deck, of which DeckEdit knows all else; where decks have two, the second one, too.
#pragma once
#include <vector>

#include "game/formats/class_info.h"

namespace quivel {
struct ClassSelectionPageParam {
    quivel::Format Format = quivel::Format::Rotation;
    std::vector<int> UsedClassIdList;  // an event allows one deck for each class: these have theirs
    static void Open(quivel::Format format, std::vector<int> used = {});
};
}  // namespace quivel
