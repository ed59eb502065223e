#include "area.h"

#include "widget.h"

namespace engine {
void Area::Add(Vec2 p) {
    min = isEmpty ? p : glm::min(min, p);
    max = isEmpty ? p : glm::max(max, p);
    isEmpty = false;
}

Area AreaOf(const GameObject& content, const GameObject& space, bool inactiveToo) {
    Area area;
    const auto widgets = content.GetComponentsInChildren<Widget>(inactiveToo);
    if (widgets.empty()) return area;
    const Mat4& outside = space.LocalToWorld();
    const bool isFlat = glm::determinant(outside) == 0;
    const Mat4 inside = isFlat ? Mat4(1) : glm::inverse(outside);
    for (auto* widget : widgets) {
        if (!widget->Enabled()) continue;
        const Rect r = widget->LocalRect();
        const Mat4& m = widget->gameObject().LocalToWorld();
        for (const Vec2 corner : {Vec2(r.x, r.y), Vec2(r.x + r.width, r.y), Vec2(r.x, r.y + r.height),
                                  Vec2(r.x + r.width, r.y + r.height)}) {
            const Vec3 p = m * Vec4(corner, 0, 1);
            area.Add(isFlat ? Vec2(space.InverseTransformPoint(p)) : Vec2(inside * Vec4(p, 1)));
        }
    }
    return area;
}
}  // namespace engine
