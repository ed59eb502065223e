// Time limits for players in online battles, in seconds. Clients and battle server use the same values: the referee
// sends them to the server, and clients add some tolerance before they report the opponent.
#pragma once

namespace battle {
inline constexpr int MULLIGAN_TIME_LIMIT = 60, TURN_TIME_LIMIT = 90;
}  // namespace battle
