// Many tests use random battles, players or files. Each seed gives another one.
//     QUIVEL_SEEDS="100 50" build/test/bin/test_app --gtest_filter='RandomPlayer.*'
// runs the test with 50 seeds, from 100 on. QUIVEL_SEEDS=100 runs it only with 100.
#pragma once
#include <cstdio>
#include <cstdlib>
#include <numeric>
#include <vector>

inline bool AreSeedsGiven() { return std::getenv("QUIVEL_SEEDS"); }
inline std::vector<int> SeedsFrom(int first, int count) {
    std::vector<int> seeds(static_cast<std::size_t>(count));
    std::iota(seeds.begin(), seeds.end(), first);
    return seeds;
}
// Returns the seeds in QUIVEL_SEEDS, or the test's usual ones.
inline std::vector<int> SeedsOr(std::vector<int> usual) {
    int first = 0, count = 1;
    if (!AreSeedsGiven() || std::sscanf(std::getenv("QUIVEL_SEEDS"), "%d %d", &first, &count) < 1) return usual;
    return SeedsFrom(first, count);
}
inline std::vector<int> SeedsOr(int first, int count) { return SeedsOr(SeedsFrom(first, count)); }
