// Rules that screens and battles share. For rules of decks, see IFormatBehavior (game/formats).
#pragma once

namespace quivel::Global {
constexpr bool IsDravCollabSkin(int skinId) { return skinId >= 4300 && skinId <= 4399; }
inline bool IS_LOAD_ALLDONE = false;  // true when the player's first deck is loaded
}  // namespace quivel::Global
