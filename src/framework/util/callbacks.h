// Calls callbacks that may be unset, and shuffles lists. For several subscribers, use engine::Event.
#pragma once
#include <functional>
#include <utility>

#include "engine/core/event.h"
#include "engine/core/random.h"

namespace quivel {
// If the callback is unset, does nothing and returns an empty value.
template <class R, class... Params, class... Args>
R Call(const std::function<R(Params...)>& callback, Args&&... args) {
    if (callback) return callback(std::forward<Args>(args)...);
    if constexpr (!std::is_void_v<R>) return R{};
}
// With several subscribers, returns the last result.
template <class R, class... Params, class... Args>
R Call(const engine::Event<R(Params...)>& event, Args&&... args) {
    if constexpr (std::is_void_v<R>) {
        event(std::forward<Args>(args)...);
    } else {
        auto results = event(std::forward<Args>(args)...);
        return results.empty() ? R{} : std::move(results.back());
    }
}
// Returns the results of all subscribers, in the order in which they subscribed.
template <class R, class... Params, class... Args>
std::vector<R> GetAllFuncCallResults(const engine::Event<R(Params...)>& event, Args&&... args) {
    return event(std::forward<Args>(args)...);
}

template <class Range>
bool IsNotNullOrEmpty(const Range* range) {
    return range && range->begin() != range->end();
}

// Uses the program's general random numbers, never those of a battle.
template <class List>
void FisherYatesShuffle(List& list) {
    for (int n = static_cast<int>(list.size()); n > 1;) {
        int const k = engine::RandomRange(0, n);
        --n;
        std::swap(list[k], list[n]);
    }
}
}  // namespace quivel
