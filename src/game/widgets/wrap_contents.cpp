#include "game/widgets/wrap_contents.h"

#include <cstdlib>

namespace quivel {
void WrapContentsScrollBarSize::ContentUpdate() {
    using Movement = engine::ScrollView::Movement;
    auto& widget = gameObject().NeedComponent<engine::Widget>();
    int const item = wrapContent->itemSize,
              length = item * (std::abs(wrapContent->minIndex - wrapContent->maxIndex) + 1);
    widget.pivot = _scrollView ? engine::Pivot::TopLeft : engine::Pivot::Top;
    auto const movement = _scrollView ? _scrollView->movement : Movement::Vertical;
    if (movement == Movement::Vertical) {
        widget.height = length;
        gameObject().SetLocalPosition({0, float(item) / 2, 0});
    } else if (movement == Movement::Horizontal) {
        widget.width = length;
        gameObject().SetLocalPosition({float(-item) / 2, 0, 0});
    }
}
void WrapContentsScrollBarSize::Fields(engine::Binder& b) {
    b("wrapContent", wrapContent);
    b.Optional("scrollView", _scrollView);
}
}  // namespace quivel
