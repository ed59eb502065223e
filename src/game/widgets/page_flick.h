// A finger that turns pages: once it has gone far enough sideways in one touch.
#pragma once
#include <cmath>
#include <utility>

namespace quivel {
class PageFlick {
public:
    static constexpr float Way = 70;  // pixels
    void Begin() { moved_ = 0; }
    int Turn(float way) {  // -1: now to the page before; 1: now to the next one; 0: neither
        float const before = std::exchange(moved_, moved_ + way);
        return std::abs(before) >= Way || std::abs(moved_) < Way ? 0 : moved_ > 0 ? -1 : 1;
    }

private:
    float moved_ = 0;
};
}  // namespace quivel
