// Code of components that the loop runs: what it throws ends there, is logged, and the rest goes on.
#pragma once
#include <string>
#include <string_view>

#include "component.h"

namespace engine {
std::string Describe(const Component&);  // "A/B (Label)"
void LogNowAndThen(std::string text);    // what fails in every frame must not fill the log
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
