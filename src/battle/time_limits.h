// How long players may take in battles against others, in seconds. Everybody counts by these: the devices, which give each
// other some more before they complain, and the battle server, to which the referee tells them.
#pragma once

namespace battle {
inline constexpr int MULLIGAN_TIME_LIMIT = 60, TURN_TIME_LIMIT = 90;
}  // namespace battle
