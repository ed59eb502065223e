// What the search for an opponent needs of screens and battles.
#pragma once
namespace quivel {
void ConnectMatching();
}  // namespace quivel
