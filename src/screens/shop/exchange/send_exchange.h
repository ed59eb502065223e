#pragma once
#include "net/ask_server.h"
#include "screens/shop/shared/ways_to_pay.h"

namespace quivel {
// Tells what he has got; then comes `done`. refused: by the server, which knows other offers than he has seen.
void SendExchange(const TaskPtr&, const std::string& got, std::function<void()> done,
                  std::function<void()> refused = {});
std::string TextOf(const Price&);  // "Red Ether: 600"
}  // namespace quivel
