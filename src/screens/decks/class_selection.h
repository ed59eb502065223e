// The player chooses the class of a new deck; where decks have two, the second one, too.
#pragma once
#include <vector>

#include "game/formats/class_info.h"

namespace quivel {
struct ClassSelectionPageParam {
    quivel::Format Format = quivel::Format::Rotation;
    std::vector<int> UsedClassIdList;  // an event allows one deck for each class: these have theirs
    static void Open(quivel::Format format, std::vector<int> used = {});
};
// What the deck editor is called with.
struct NewDeckParam {
    quivel::Format Format = quivel::Format::Rotation;
    ClassSet Classes;
};
}  // namespace quivel
