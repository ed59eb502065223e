#include "picking.h"

#include <algorithm>
#include <tuple>

#include "engine/ui/widget.h"

namespace engine {
static std::vector<BoxCollider*>& Active() {
    static std::vector<BoxCollider*> all;
    return all;
}
const std::vector<BoxCollider*>& BoxCollider::All() { return Active(); }
void BoxCollider::OnEnable() { Active().push_back(this); }
void BoxCollider::OnDisable() { std::erase(Active(), this); }
void BoxCollider::Fields(Binder& b) { b("center", center), b("size", size), b("followsWidget", followsWidget); }
Bounds BoxCollider::LocalBounds() const {
    auto* widget = followsWidget ? gameObject().GetComponent<Widget>() : nullptr;
    if (!widget) return {center, size};
    Rect const r = widget->LocalRect();
    return {{r.x + r.width / 2, r.y + r.height / 2, 0}, {r.width, r.height, size.z}};
}

bool Meets(const Ray& ray, const BoxCollider& box, Hit& hit) {
    auto const& object = box.gameObject();
    Vec3 const scale = object.LossyScale();
    if (scale.x == 0 || scale.y == 0) return false;
    Vec3 const from = object.InverseTransformPoint(ray.origin);
    Vec3 const along = object.InverseTransformPoint(ray.origin + ray.direction) - from;
    Bounds const bounds = box.LocalBounds();
    Vec3 const low = bounds.Min() - Vec3(0, 0, 1e-3f), high = bounds.Max() + Vec3(0, 0, 1e-3f);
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
    auto const hits = RaycastAll(ray, layerMask, length);
    if (!hits.empty()) hit = hits[0];
    return !hits.empty();
}

namespace {
// Where a thing stands among those drawn at the same place: larger is further in front.
struct Order {
    int sorting = 0, panel = 0, widget = 0;
    std::vector<int> tree;
    float nearness = 0;
    auto Key() const { return std::tie(sorting, panel, widget, tree, nearness); }
};
Order OrderOf(const Hit& hit) {
    Order order;
    Panel* panel = nullptr;
    for (auto* o = hit.object; o && !panel; o = o->Parent()) panel = o->GetComponent<Panel>();
    if (panel) order.sorting = panel->sortingOrder, order.panel = panel->depth;
    int depth = -100000;  // a button with parts of its own is as high as the highest of them
    for (auto* widget : hit.object->GetComponentsInChildren<Widget>())
        if (widget->GetPanel() == panel) depth = std::max(depth, widget->depth);
    order.widget = depth;
    for (auto* o = hit.object; o; o = o->Parent()) order.tree.insert(order.tree.begin(), o->SiblingIndex());
    order.nearness = -hit.distance;
    return order;
}
bool IsClipped(const Hit& hit) {
    for (auto* o = hit.object; o; o = o->Parent())
        if (auto* panel = o->GetComponent<Panel>(); panel && panel->clipping == Panel::Clipping::SoftClip) {
            Vec3 const p = o->InverseTransformPoint(hit.point);
            if (!panel->ClipRect().Contains({p.x, p.y})) return true;
        }
    return false;
}
}  // namespace

std::vector<Hit> HitsAt(Vec2 screenPoint) {
    std::vector<Hit> all;
    auto cameras = Camera::All();
    for (auto camera = cameras.rbegin(); camera != cameras.rend(); ++camera) {
        if ((*camera)->targetTexture || !(*camera)->PixelRect().Contains(screenPoint)) continue;
        std::vector<std::pair<Order, Hit>> hits;
        for (auto& hit : RaycastAll((*camera)->ScreenPointToRay(screenPoint), (*camera)->cullingMask))
            if (!IsClipped(hit)) hits.emplace_back(OrderOf(hit), hit);
        std::ranges::stable_sort(hits, [](auto& a, auto& b) { return b.first.Key() < a.first.Key(); });
        for (auto& [order, hit] : hits)
            if (std::ranges::none_of(all, [&](auto& other) { return other.object == hit.object; })) all.push_back(hit);
    }
    return all;
}
}  // namespace engine
