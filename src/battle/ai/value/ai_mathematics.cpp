/*
 * Lists index selections and orderings. Combinations are built anew on each call, while
 * permutations are made once for each count and then shared for the life of the program.
 */
#include <mutex>
#include <numeric>

#include "battle/ai/value/ai_evaluation.h"

namespace battle::ai {
// With count or selectCount 0 the result is one empty selection.
std::vector<std::vector<int>> EnumerateCombinations(int count, int selectCount) {
    std::vector<std::vector<int>> all;
    std::vector<bool> isSelected(std::size_t(std::max(count, 0)));
    std::fill_n(isSelected.begin(), std::clamp(selectCount, 0, count), true);
    for (;;) {
        std::vector<int> chosen;
        for (std::size_t i = 0; i < isSelected.size(); ++i)
            if (isSelected[i]) chosen.push_back(int(i));
        all.push_back(std::move(chosen));
        // For count 3 and selectCount 2 the flags go 110, 101, 011, which gives {0,1}, {0,2},
        // {1,2}. The selected ones before the moved one return to the lowest indices.
        std::size_t at = 0, below = 0;  // the first one that can move on, and how many are before it
        while (at + 1 < isSelected.size() && !(isSelected[at] && !isSelected[at + 1])) below += isSelected[at++];
        if (at + 1 >= isSelected.size()) return all;
        isSelected[at] = false;
        isSelected[at + 1] = true;
        for (std::size_t i = 0; i < at; ++i) isSelected[i] = i < below;
    }
}
// A count above 7 gets the lists for 7. call_once lets several threads ask at the same time.
const std::vector<std::vector<int>>& EnumerateIndexListPermutations(int count) {
    static constexpr int Most = 7;
    static std::array<std::once_flag, Most + 1> isMade;
    static std::array<std::vector<std::vector<int>>, Most + 1> lists;
    count = std::clamp(count, 0, Most);
    std::call_once(isMade[std::size_t(count)], [&] {
        std::vector<int> order(std::size_t(count), 0);
        // next_permutation reaches every order only from the sorted one.
        std::iota(order.begin(), order.end(), 0);
        do lists[std::size_t(count)].push_back(order);
        while (std::next_permutation(order.begin(), order.end()));
    });
    return lists[std::size_t(count)];
}
}  // namespace battle::ai
