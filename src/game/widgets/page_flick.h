// Detects when a touch has moved far enough sideways to change the page.
#pragma once
#include <cmath>
#include <utility>

namespace quivel {
class PageFlick {
public:
    explicit PageFlick(float way = 70) : way_(way) {}  // in pixels
    void Begin() { moved_ = 0; }
    int Turn(float way) {  // returns -1 for the previous page, 1 for the next page, otherwise 0
        float const before = std::exchange(moved_, moved_ + way);
        return std::abs(before) >= way_ || std::abs(moved_) < way_ ? 0 : moved_ > 0 ? -1 : 1;
    }

private:
    float way_, moved_ = 0;
};
}  // namespace quivel
