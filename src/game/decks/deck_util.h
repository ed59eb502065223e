// Default names of new decks, which depend on the class, and a check whether a deck still has such a name.
#pragma once
#include <span>
#include <string>
#include <string_view>

#include "game/decks/my_rotation.h"
#include "game/formats/class_info.h"

namespace quivel {
struct DeckUtil {
    static std::string CreateBaseDeckName(const ClassSet&, bool useSubClass, Format, const MyRotationInfo*);
    // such as "NAME (2)"
    static std::string CreateUniqueDeckName(const std::string& baseName, std::span<const std::string> otherDeckNames);
    static std::string CreateDefaultDeckName(const ClassSet& classes, bool useSubClass,
                                             std::span<const std::string> otherDeckNames, Format format,
                                             const MyRotationInfo* rotation) {
        return CreateUniqueDeckName(CreateBaseDeckName(classes, useSubClass, format, rotation), otherDeckNames);
    }
    static bool IsDefaultDeckName(const ClassSet&, bool useSubClass, std::string_view deckName, Format,
                                  const MyRotationInfo*);
};
}  // namespace quivel
