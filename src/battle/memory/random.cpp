#include "battle/memory/random.h"

#include <algorithm>
#include <cmath>

namespace battle {
constexpr std::int32_t Most = 2147483647;

SubtractiveRandom::SubtractiveRandom(int seed) {
    std::int32_t last = 161803398 - (seed == -Most - 1 ? Most : std::abs(seed)), next = 1;
    state_[0] = 0;
    state_[55] = last;
    for (int i = 1; i < 55; ++i) {
        int const at = 21 * i % 55;
        state_[at] = next;
        next = last - next;
        if (next < 0) next += Most;
        last = state_[at];
    }
    for (int round = 0; round < 4; ++round)
        for (int i = 1; i < 56; ++i) {
            state_[i] = std::int32_t(std::uint32_t(state_[i]) - std::uint32_t(state_[1 + (i + 30) % 55]));
            if (state_[i] < 0) state_[i] += Most;
        }
}
int SubtractiveRandom::Step() {
    if (++first_ >= 56) first_ = 1;
    if (++second_ >= 56) second_ = 1;
    auto drawn = std::int32_t(std::uint32_t(state_[first_]) - std::uint32_t(state_[second_]));
    if (drawn == Most) --drawn;
    if (drawn < 0) drawn += Most;
    return state_[first_] = drawn;
}

int XorShift::Next() {
    auto t = std::int32_t(std::uint32_t(x_) ^ (std::uint32_t(x_) << 11));
    t ^= t >> 8;
    x_ = y_;
    y_ = z_;
    z_ = w_;
    return w_ = t ^ w_ ^ (w_ >> 19);
}
int XorShift::GetChangeInt(double count) {
    double const share = std::floor(Next() / 2147483647.0 * 1e10) / 1e10;
    return std::min(int(std::floor(share * count)), std::max(int(count) - 1, 0));
}
}  // namespace battle
