#pragma once
#include <functional>

#include "net/requests/shop/pack_tasks.h"

namespace quivel {
class DialogBase;
// All cards that were in the packs, to be looked at; none while a blocking error is up.
DialogBase* ShowOpenedCards(const PackOpenDetail&);
}  // namespace quivel
