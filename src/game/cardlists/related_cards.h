// The cards that a card summons, gives, becomes or names, and theirs in turn, in the order in which its text tells of
// them.
#pragma once
#include <vector>

#include "masterdata/cards/card_master.h"

namespace quivel {
constexpr bool IsTokenId(int cardId) { return cardId >= 900000000 && cardId <= 999999999; }
std::vector<int> FindRelatedCards(int cardId, CardMaster::CardMasterId);
}  // namespace quivel
