// How many copies of a card a deck can have, unless the format or the card has its own limit. Players can't use more, so
// they can't make more either, and further copies are surplus.
#pragma once

namespace quivel {
inline constexpr int UsualCopyLimit = 3;
}  // namespace quivel
