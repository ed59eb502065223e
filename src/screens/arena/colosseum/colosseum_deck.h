// Who has entered the colosseum goes on: to his run, to its draft, or first to the deck that he plays it with.
#pragma once

namespace quivel {
void GoOnInColosseum();
}  // namespace quivel
