#pragma once
#include "net/ask_server.h"
#include "screens/shop/shared/ways_to_pay.h"

namespace quivel {
// Sends the exchange and shows what the player has received. done: called after that. refused: called if the server
// refuses, because its offers have changed.
void SendExchange(const TaskPtr&, const std::string& got, std::function<void()> done,
                  std::function<void()> refused = {});
std::string TextOf(const Price&);  // "Red Ether: 600"
}  // namespace quivel
