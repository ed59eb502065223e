// Connects matchmaking with screens and battles.
#pragma once
namespace quivel {
void ConnectMatching();
}  // namespace quivel
