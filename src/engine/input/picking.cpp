#include "picking.h"

#include <algorithm>
#include <limits>
#include <tuple>

#include "engine/core/game_object.h"
#include "engine/ui/area.h"
#include "engine/ui/widget.h"

namespace engine {
static std::vector<BoxCollider*>& ActiveColliders() {
    static std::vector<BoxCollider*> all;
    return all;
}
const std::vector<BoxCollider*>& BoxCollider::All() { return ActiveColliders(); }
void BoxCollider::OnEnable() { ActiveColliders().push_back(this); }
void BoxCollider::OnDisable() { std::erase(ActiveColliders(), this); }

void BoxCollider::Fields(Binder& b) {
    b("center", center);
    b("size", size);
}

Bounds BoxCollider::LocalBounds() const {
    if (size != Vec3(0)) return {center, size};
    const Widget* widget = gameObject().GetComponent<Widget>();
    if (!widget) {
        const Area area = AreaOf(gameObject(), gameObject());
        return {center + Vec3(area.Center(), 0), {area.Size(), 0}};
    }
    const Rect r = widget->LocalRect();
    return {center + Vec3(r.x + r.width / 2, r.y + r.height / 2, 0), {r.width, r.height, 0}};
}

bool Meets(const Ray& ray, const BoxCollider& box, Hit& hit) {
    const auto& object = box.gameObject();
    auto& space = box.space_;
    if (!space.isKnown || space.moves != object.MoveCount()) {
        Mat4 m = object.LocalToWorld();
        const Vec3 x(m[0]), y(m[1]), normal = glm::cross(x, y);
        space.isFlat = glm::dot(normal, normal) == 0;
        if (!space.isFlat) {
            if (Vec3(m[2]) == Vec3(0)) m[2] = Vec4(glm::normalize(normal), 0);  // flat objects can be touched, too
            space.inside = glm::inverse(m);
        }
        space.moves = object.MoveCount();
        space.isKnown = true;
    }
    if (space.isFlat) return false;
    const Vec3 from = space.inside * Vec4(ray.origin, 1), along = space.inside * Vec4(ray.direction, 0);
    const Bounds bounds = box.LocalBounds();
    const Vec3 low = bounds.Min() - Vec3(0, 0, 1e-3f), high = bounds.Max() + Vec3(0, 0, 1e-3f);
    float enter = 0, leave = 1e30f;
    for (int i = 0; i < 3; ++i) {
        if (std::abs(along[i]) < 1e-12f) {
            if (from[i] < low[i] || from[i] > high[i]) return false;
            continue;
        }
        float a = (low[i] - from[i]) / along[i], b = (high[i] - from[i]) / along[i];
        if (a > b) std::swap(a, b);
        enter = std::max(enter, a), leave = std::min(leave, b);
    }
    if (enter > leave) return false;
    hit = {&box.gameObject(), const_cast<BoxCollider*>(&box), enter, ray.origin + ray.direction * enter};
    return true;
}

std::vector<Hit> RaycastAll(const Ray& ray, int layerMask, float length) {
    std::vector<Hit> hits;
    Hit hit;
    for (auto* box : BoxCollider::All())
        if (((unsigned(layerMask) >> (box->gameObject().layer & 31)) & 1) && Meets(ray, *box, hit) &&
            hit.distance <= length)
            hits.push_back(hit);
    std::ranges::stable_sort(hits, {}, &Hit::distance);
    return hits;
}
bool Raycast(const Ray& ray, Hit& hit, int layerMask, float length) {
    const auto hits = RaycastAll(ray, layerMask, length);
    if (!hits.empty()) hit = hits[0];
    return !hits.empty();
}

namespace {
// The drawing order of objects at the same place. A larger value is further in front.
struct Order {
    int sorting = 0, panel = 0, widget = 0;
    float nearness = 0;  // for 3D scenes, because widgets lie in one plane
    std::vector<int> tree;
    auto Key() const { return std::tie(sorting, panel, widget, nearness, tree); }
};

// The depth is that of the object's own widget, or the lowest one of its parts.
bool FindDepth(const GameObject& object, const Panel* panel, int& depth) {
    if (auto* widget = object.GetComponent<Widget>()) {
        depth = widget->depth;
        return true;
    }
    bool isFound = false;
    for (auto* widget : object.GetComponentsInChildren<Widget>())
        if (widget->GetPanel() == panel && (!isFound || widget->depth < depth)) depth = widget->depth, isFound = true;
    return isFound;
}
Order OrderOf(const Hit& hit) {
    Order order;
    auto* panel = hit.object->GetComponentInParent<Panel>();
    if (panel) order.sorting = panel->sortingOrder, order.panel = panel->depth;
    if (!FindDepth(*hit.object, panel, order.widget)) {
        if (panel)
            order.widget = std::numeric_limits<int>::min();  // an area without a widget is at the bottom
        else
            order.nearness = -hit.distance;
    }
    for (auto* o = hit.object; o; o = o->Parent()) order.tree.push_back(o->SiblingIndex());
    std::ranges::reverse(order.tree);
    return order;
}

bool IsHidden(const Hit& hit) {
    float alpha = 1;
    for (auto* o = hit.object; o; o = o->Parent()) {
        if (auto* widget = o->GetComponent<Widget>()) alpha *= widget->alpha;
        auto* panel = o->GetComponent<Panel>();
        if (!panel) continue;
        alpha *= panel->alpha;
        if (panel->clipping != Panel::Clipping::SoftClip) continue;
        const Vec3 p = o->InverseTransformPoint(hit.point);
        if (!panel->ClipRect().Contains({p.x, p.y})) return true;
    }
    return alpha < 0.001f;
}
}  // namespace

std::vector<Hit> HitsAt(Vec2 screenPoint) {
    std::vector<Hit> all;
    const auto cameras = Camera::All();
    for (auto camera = cameras.rbegin(); camera != cameras.rend(); ++camera) {
        if ((*camera)->targetTexture || !(*camera)->PixelRect().Contains(screenPoint)) continue;
        std::vector<std::pair<Order, Hit>> hits;
        for (auto& hit : RaycastAll((*camera)->ScreenPointToRay(screenPoint), (*camera)->cullingMask))
            if (!IsHidden(hit)) hits.emplace_back(OrderOf(hit), hit);
        std::ranges::stable_sort(hits, [](auto& a, auto& b) { return b.first.Key() < a.first.Key(); });
        for (auto& found : hits) {
            auto& hit = found.second;
            if (std::ranges::none_of(all, [&](auto& other) { return other.object == hit.object; })) all.push_back(hit);
        }
    }
    return all;
}

Vec2 ScreenToLocal(const GameObject& object, Vec2 screenPoint) {
    auto* camera = Camera::ForLayer(object.layer);
    if (!camera) return Vec2(0);
    const float depth = camera->WorldToViewportPoint(object.Position()).z;
    return object.InverseTransformPoint(camera->ScreenToWorldPoint({screenPoint, depth}));
}
}  // namespace engine
