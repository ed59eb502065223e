/*
 * Converts ROOM_URI values to names and back with one table built from room_messages.inc, so the
 * enumerators must count from 0 in that list's order; an unknown name gives no value.
 */
#include "net/rooms/room_messages.h"

#include <algorithm>
#include <iterator>

namespace quivel::RoomMatch {
static constexpr std::string_view names[] = {
#define MESSAGE(name) #name,
#include "net/rooms/room_messages.inc"
#undef MESSAGE
};
std::string_view NameOf(ROOM_URI uri) { return names[int(uri)]; }
std::optional<ROOM_URI> RoomUriOf(std::string_view name) {
    auto const found = std::ranges::find(names, name);
    return found == std::end(names) ? std::nullopt : std::optional(ROOM_URI(found - std::begin(names)));
}
}  // namespace quivel::RoomMatch
