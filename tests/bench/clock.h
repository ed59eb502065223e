// How long something takes, in milliseconds.
#pragma once
#include <ctime>

namespace bench {
// Processor time of this thread doesn't depend on other programs. Real time is for work that waits for files, for other
// threads or for the graphics driver.
inline constexpr clockid_t ThreadTime = CLOCK_THREAD_CPUTIME_ID, ProgramTime = CLOCK_PROCESS_CPUTIME_ID,
                           RealTime = CLOCK_MONOTONIC;
inline double Now(clockid_t clock = ThreadTime) {
    timespec now{};
    clock_gettime(clock, &now);
    return double(now.tv_sec) * 1e3 + double(now.tv_nsec) * 1e-6;
}
double Milliseconds(auto&& run, clockid_t clock = ThreadTime) {
    double const start = Now(clock);
    run();
    return Now(clock) - start;
}
}  // namespace bench
