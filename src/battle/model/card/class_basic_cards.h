// The basic cards of each class. Some skills draw one of them at random.
#pragma once
#include <span>

namespace battle {
std::span<const int> GetRandomBasicCardId(int clan);  // other classes get the neutral cards
}  // namespace battle
