// Describes the memory in use. The game doesn't call this: it is a tool to search for leaks.
#pragma once
#include <cstdint>
#include <string>

namespace quivel {
class MemoryCalculation {
public:
    void Measure();
    std::string memInfo;  // the last report

private:
    std::int64_t allocMem = 0, peakAlloc = 0, lastAllocMemory = 0, allocRate = 0;
    double lastAllocSet = -9999;
};
}  // namespace quivel
