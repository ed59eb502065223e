// Continues after entry: to the run, to its draft, or first to the choice of a deck.
#pragma once

namespace quivel {
void GoOnInColosseum();
}  // namespace quivel
