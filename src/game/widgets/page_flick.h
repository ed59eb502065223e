// A finger that turns pages: once it has gone far enough sideways in one touch.
#pragma once
#include <cmath>
#include <utility>

namespace quivel {
class PageFlick {
public:
    explicit PageFlick(float way = 70) : way_(way) {}  // pixels
    void Begin() { moved_ = 0; }
    int Turn(float way) {  // -1: now to the page before; 1: now to the next one; 0: neither
        float const before = std::exchange(moved_, moved_ + way);
        return std::abs(before) >= way_ || std::abs(moved_) < way_ ? 0 : moved_ > 0 ? -1 : 1;
    }

private:
    float way_, moved_ = 0;
};
}  // namespace quivel
