// The basic cards of each class: some skills draw one of them by chance.
#pragma once
#include <span>

namespace battle {
std::span<const int> GetRandomBasicCardId(
    int clan);  // the whole table; the caller draws. Other classes: the neutral one
}  // namespace battle
