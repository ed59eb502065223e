#include "random.h"

#include <cstdint>

namespace engine {
namespace {
std::uint64_t state = 0x9E3779B97F4A7C15u;

// SplitMix64, because its numbers are good from the first one on, with any seed.
std::uint64_t Next() {
    std::uint64_t z = state += 0x9E3779B97F4A7C15u;
    z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9u;
    z = (z ^ (z >> 27)) * 0x94D049BB133111EBu;
    return z ^ (z >> 31);
}
}  // namespace

void SeedRandom(unsigned seed) { state = seed; }
float RandomUnit() { return float(Next() >> 40) / float((1 << 24) - 1); }
int RandomRange(int from, int below) {
    if (below <= from) return from;
    auto const span = std::uint64_t(std::int64_t(below) - from);
    return int(from + std::int64_t((Next() >> 32) * span >> 32));
}
float RandomRange(float from, float to) { return from + (to - from) * RandomUnit(); }
}  // namespace engine
