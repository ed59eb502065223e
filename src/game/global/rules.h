// Rules of turns that screens and battles share. Those of decks ask IFormatBehavior (game/formats).
#pragma once

namespace quivel::Global {
inline constexpr float MULLIGAN_TIME_LIMIT = 60, TURN_TIME_LIMIT = 90, TURN_TIME_EXTEND_ONPLAY = 3,
                       TURN_TIME_EXTEND_MAX = 15;  // seconds; for battles against others

constexpr bool IsDravCollabSkin(int skinId) { return skinId >= 4300 && skinId <= 4399; }
inline bool IS_LOAD_ALLDONE = false;  // the player's first deck is loaded
}  // namespace quivel::Global
