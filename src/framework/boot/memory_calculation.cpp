/*
 * Samples the program's memory use and writes the present use, the peak and the latest growth into
 * memInfo as text.
 */
#include "framework/boot/memory_calculation.h"

#include <algorithm>
#include <cstdio>

#include "engine/device/device.h"
#include "framework/util/time_util.h"

namespace quivel {
void MemoryCalculation::Measure() {
    allocMem = engine::Device::Get().ProgramMemory().used;
    peakAlloc = std::max(peakAlloc, allocMem);
    // The start value of -9999 lets the first call pass, so its rate is the whole use, counted
    // from 0. A drop keeps the old rate.
    if (double const now = TimeUtil::Uptime(); now - lastAllocSet > 0.3) {
        auto const growth = allocMem - lastAllocMemory;
        lastAllocMemory = allocMem;
        lastAllocSet = now;
        if (growth >= 0) allocRate = growth;
    }
    char text[200];
    std::snprintf(text, sizeof text, "Currently allocated %.0fmb\nPeak allocated %.0fmb\nAllocation rate %.1fmb\n",
                  double(allocMem) / 1e6, double(peakAlloc) / 1e6, double(allocRate) / 1e6);
    memInfo = text;
}
}  // namespace quivel
