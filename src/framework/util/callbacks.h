// Calling what may not be set, and shuffling. Events with several subscribers are engine::Event.
#pragma once
#include <functional>
#include <utility>

#include "engine/core/event.h"
#include "engine/core/random.h"

namespace quivel {
// Nothing happens, or the result is the type's empty value, when there is nobody to call.
template <class R, class... Params, class... Args>
R Call(const std::function<R(Params...)>& callback, Args&&... args) {
    if (callback) return callback(std::forward<Args>(args)...);
    if constexpr (!std::is_void_v<R>) return R{};
}
// Of several subscribers the last one's result counts.
template <class R, class... Params, class... Args>
R Call(const engine::Event<R(Params...)>& event, Args&&... args) {
    if constexpr (std::is_void_v<R>) {
        event(std::forward<Args>(args)...);
    } else {
        auto results = event(std::forward<Args>(args)...);
        return results.empty() ? R{} : std::move(results.back());
    }
}
// One result of each subscriber, in the order they came.
template <class R, class... Params, class... Args>
std::vector<R> GetAllFuncCallResults(const engine::Event<R(Params...)>& event, Args&&... args) {
    return event(std::forward<Args>(args)...);
}

template <class Range>
bool IsNotNullOrEmpty(const Range* range) {
    return range && range->begin() != range->end();
}

// With the program's general random source, never a battle's.
template <class List>
void FisherYatesShuffle(List& list) {
    for (int n = static_cast<int>(list.size()); n > 1;) {
        int const k = engine::RandomRange(0, n);
        --n;
        std::swap(list[k], list[n]);
    }
}
}  // namespace quivel
