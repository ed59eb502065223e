#pragma once

namespace quivel {
// How many times as fast as real time the program runs (--speed). Whatever waits for another machine or a disk waits
// that much longer by the program's own clock.
inline double programSpeed = 1;
}  // namespace quivel
