// Calls the code of components. Exceptions end here with a line in the log, and the program continues.
#pragma once
#include <string>
#include <string_view>

#include "component.h"

namespace engine {
std::string Describe(const Component&);  // "A/B (Label)"
void LogNowAndThen(std::string text);    // logs an error once, then only every 1000th time
void LogFailure(const Component&, std::string_view where, std::string_view what);

template <class Run>
void Guarded(const Component& c, std::string_view where, Run&& run) {
    try {
        run();
    } catch (const std::exception& e) { LogFailure(c, where, e.what()); } catch (...) {
        LogFailure(c, where, "something unknown was thrown");
    }
}
}  // namespace engine
