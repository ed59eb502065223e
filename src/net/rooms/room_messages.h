// Types of messages between the players in a room. Messages contain the name, not the number.
#pragma once
#include <optional>
#include <string_view>

namespace quivel::RoomMatch {
enum class ROOM_URI {
#define MESSAGE(name) name,
#include "net/rooms/room_messages.inc"
#undef MESSAGE
};
std::string_view NameOf(ROOM_URI);
std::optional<ROOM_URI> RoomUriOf(std::string_view name);  // none for an unknown name

// Status codes of the battle server that are about rooms. ReceiveNodeResultCode has the same numbers under the
// protocol's names. PlayerIsLate, OpponentIsLate: one of them wasn't ready in time for a tournament match, so the other
// one has won.
struct RoomResultCode {
    static constexpr int Success = 1, GatheringClosed = 32101, RemovedUser = 32102, WatcherNotJoined = 32103,
                         GatheringOver = 32104, WatchedRoomGone = 32105, PlayerIsLate = 32106, OpponentIsLate = 32107,
                         TournamentOver = 32108;
};
}  // namespace quivel::RoomMatch
