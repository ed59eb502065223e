// What a message does to this device's battle before its operation runs, and which operation that is.
#pragma once
#include <optional>
#include <vector>

#include "battle/flow/operation.h"
#include "battle/online/receive/receive_data.h"

namespace battle {
class OnlineBattle;

// Cards that become known take the places of those that stood for them, with all that the message tells of them.
void ReplaceReceivedCards(OnlineBattle&, const std::vector<CardDataModel>&);

// What the other player has done (`PlayActions`). None: the message names no card that is here.
std::optional<Operation> ReadPlayActions(const Battle&, const ReceiveData&);

// ---- first hands, dealt and exchanged by the server. Numbers are those of cards, from left to right.
Vfx DealFirstHand(BattlePlayerBase&, const std::vector<int>& dealt);
struct ExchangedHand {
    CardList Abandoned, Taken;
};
ExchangedHand ExchangeFirstHand(BattlePlayerBase&, const std::vector<int>& handAfterwards);
}  // namespace battle
