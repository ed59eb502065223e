// The cards that a card summons, adds, becomes or mentions, and in turn their related cards, in the order of the text.
#pragma once
#include <vector>

#include "masterdata/cards/card_master.h"

namespace quivel {
constexpr bool IsTokenId(int cardId) { return cardId >= 900000000 && cardId <= 999999999; }
std::vector<int> FindRelatedCards(int cardId, CardMaster::CardMasterId);
}  // namespace quivel
