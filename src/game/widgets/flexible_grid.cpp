/*
 * Places an object's children one after another and begins a new line when the next child would
 * pass the limit. Reposition moves the cursor `at` along the line and keeps the line's greatest
 * thickness for the step to the next. Start does this once unless Reposition was called before;
 * later changes to the children need another call.
 */
#include "game/widgets/flexible_grid.h"

#include <algorithm>

#include "engine/ui/area.h"

namespace quivel {
void FlexibleGrid::Fields(engine::Binder& b) {
    b("_limitSize", _limitSize), b("_padding", _padding), b("_hideInactive", _hideInactive), b("_reversel", _reversel);
    b("_order", _order, {"Horizontal", "Vertical"}), b("_horizonPivotOption", _horizonPivotOption, {"NONE", "CENTER"});
}
std::vector<engine::GameObject*> FlexibleGrid::GetChildList() const {
    std::vector<engine::GameObject*> children;
    for (auto* const child : gameObject().Children())
        if (!child->IsDoomed() && (child->ActiveSelf() || !_hideInactive)) children.push_back(child);
    return children;
}
void FlexibleGrid::Reposition() {
    _repositionCalled = true;
    engine::Vec2 at(0);
    float line = 0;  // height of the current line, or its width if the order is vertical
    float const direction = _reversel ? -1 : 1;
    bool isFirst = true;
    for (auto* const child : GetChildList()) {
        auto const area = engine::AreaOf(*child, *child, !_hideInactive);
        engine::Vec2 const scale(child->LocalScale()), size = area.Size() * scale, center = area.Center() * scale;
        // A child without any size takes up neither space nor padding.
        if (size == engine::Vec2(0)) continue;
        float const z = child->LocalPosition().z;
        if (_order == Order::Vertical) {
            // The test of at.y keeps a child that is taller than the limit at the top of its
            // column, instead of leaving an empty column. A height limit of 0 means no limit.
            if (-at.y + size.y > _limitSize.y && at.y != 0 && _limitSize.y > 0)
                at = {at.x + line + _padding.x, 0}, line = 0;
            line = std::max(line, size.x);
            child->SetLocalPosition({at.x, at.y - size.y / 2 - center.y, z});
            at.y -= size.y + _padding.y;
            continue;
        }
        // With a limit of 100, a padding of 10 and children 40 wide, the cursor goes 0, 50, 100;
        // the third child would reach 140 and starts a new line.
        if (std::abs(at.x) + size.x > _limitSize.x && at.x != 0) at = {0, at.y - line - _padding.y}, line = 0;
        line = std::max(line, size.y);
        bool const isCentered = _horizonPivotOption == PivotOption::CENTER;
        float const half = isCentered && isFirst ? 0 : size.x / 2;
        child->SetLocalPosition({at.x + direction * (isCentered ? half : half - center.x), at.y, z});
        // A centred first child has only half its width beyond the cursor. With width 40 and
        // padding 10 the cursor moves to 30, and an equal neighbour is centred at 50.
        at.x += direction * (_padding.x + (isCentered && isFirst ? size.x / 2 : size.x));
        isFirst = false;
    }
}
}  // namespace quivel
