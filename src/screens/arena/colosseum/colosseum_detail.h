// All rounds of the colosseum in one table: when, how many battles, what leads on. Asks for them first.
#pragma once

namespace quivel {
void OpenColosseumDetail();
}  // namespace quivel
