// Random generators that all clients of a battle seed and use alike. They are part of the battle's state.
#pragma once
#include <cstdint>

#include "battle/memory/state_hash.h"

namespace battle {
class SubtractiveRandom {  // uses the last 55 numbers
public:
    explicit SubtractiveRandom(int seed);
    int Step();  // 0 to 2147483646
    double Sample() { return Step() * (1.0 / 2147483647); }
    void Fields(StateHash& h) const {
        for (int word : state_) h.Mix(std::uint64_t(word));
        h(first_, second_);
    }

private:
    std::int32_t state_[56];
    std::int32_t first_ = 0, second_ = 21;
};

// Chooses the card with which a new card in a deck swaps its number.
class XorShift {
public:
    explicit XorShift(int seed) : IsActive(seed != -1), w_(seed) {}
    int Next();
    int GetChangeInt(double count);  // 0 to count - 1
    void Fields(StateHash& h) const { h(IsActive, w_, x_, y_, z_); }

    bool IsActive;

private:
    std::int32_t w_, x_ = 123456789, y_ = 987654321, z_ = 555555555;
};
}  // namespace battle
