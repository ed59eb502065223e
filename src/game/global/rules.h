// Rules of turns that screens and battles share. Those of decks ask IFormatBehavior (game/formats).
#pragma once

namespace quivel::Global {
constexpr bool IsDravCollabSkin(int skinId) { return skinId >= 4300 && skinId <= 4399; }
inline bool IS_LOAD_ALLDONE = false;  // the player's first deck is loaded
}  // namespace quivel::Global
