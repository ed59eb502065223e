/*
 * Lists the lobby's template by name with its component type, ArenaCommonLobby.
 */
#include "screens/rows.h"

#include "screens/arena/lobby/arena_common_lobby.h"

namespace quivel {
ScreenRows ArenaLobbyRows() {
    return {.templates = {{"UI/layoutParts/Arena/Lobby", &engine::TypeOf<ArenaCommonLobby>()}}};
}
}  // namespace quivel
