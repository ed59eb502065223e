// Applies a message to this client's battle, and finds out which operation it contains.
#pragma once
#include <optional>
#include <vector>

#include "battle/flow/operation.h"
#include "battle/online/receive/receive_data.h"

namespace battle {
class OnlineBattle;

// Reveals hidden cards, with everything that the message says about them.
void ReplaceReceivedCards(OnlineBattle&, const std::vector<CardDataModel>&);

// Reads the opponent's move from a `PlayActions` message. Returns nothing if the acting card doesn't exist here.
std::optional<Operation> ReadPlayActions(const Battle&, const ReceiveData&);

// ---- opening hands, dealt by the server. The numbers are card numbers, from left to right.
Vfx DealFirstHand(BattlePlayerBase&, const std::vector<int>& dealt);
struct ExchangedHand {
    CardList Abandoned, Taken;
};
ExchangedHand ExchangeFirstHand(BattlePlayerBase&, const std::vector<int>& handAfterwards);
}  // namespace battle
