#include "layout.h"

#include <cmath>

#include "controls.h"
#include "engine/core/templates.h"
#include "engine/tween/tweener.h"
#include "lists.h"

namespace engine {
static Camera* CameraOf(const GameObject& object) { return Camera::ForLayer(object.layer); }

Vec2 UiRoot::Size() const {
    auto* c = camera ? camera.Get() : CameraOf(gameObject());
    float const aspect = c ? c->Aspect() : ScreenSize().x / std::max(ScreenSize().y, 1.0f);
    return {std::round(float(manualHeight) * aspect), float(manualHeight)};
}
void UiRoot::Fit() {
    auto* c = camera ? camera.Get() : CameraOf(gameObject());
    if (!c || manualHeight < 2) return;
    Vec3 const scale(c->orthographicSize * 2 / float(manualHeight));
    if (gameObject().LocalScale() != scale) gameObject().SetLocalScale(scale);
}
void UiRoot::Fields(Binder& b) { b("manualHeight", manualHeight), b.Optional("camera", camera); }

// What an object covers in the space of another one: a widget, what a panel shows, or the whole screen.
static Rect Covered(const GameObject* target, const GameObject& space) {
    auto const inside = [&](Vec3 low, Vec3 high) {
        low = space.InverseTransformPoint(low), high = space.InverseTransformPoint(high);
        return Rect{low.x, low.y, high.x - low.x, high.y - low.y};
    };
    if (target) {
        Rect r{0, 0, 0, 0};
        if (auto* widget = target->GetComponent<Widget>()) r = widget->LocalRect();
        else if (auto* panel = target->GetComponent<Panel>(); panel && panel->clipping != Panel::Clipping::None) r = panel->ClipRect();
        else if (target->GetComponent<UiRoot>() || panel) return Covered(nullptr, space);
        return inside(target->TransformPoint({r.x, r.y, 0}), target->TransformPoint({r.x + r.width, r.y + r.height, 0}));
    }
    auto* camera = CameraOf(space);
    if (!camera) return {-569, -320, 1138, 640};
    float const depth = camera->WorldToViewportPoint(space.Position()).z;
    return inside(camera->ViewportToWorldPoint({0, 0, depth}), camera->ViewportToWorldPoint({1, 1, depth}));
}

void Anchor::SetAnchor(GameObject* target, int leftBy, int bottomBy, int rightBy, int topBy) {
    left = {target, 0, leftBy, true}, bottom = {target, 0, bottomBy, true};
    right = {target, 1, rightBy, true}, top = {target, 1, topBy, true};
    UpdateAnchors();
}
void Anchor::UpdateAnchors() {
    auto* widget = gameObject().GetComponent<Widget>();
    auto* parent = gameObject().Parent();
    if (!widget || !parent) return;
    Vec3 at = gameObject().LocalPosition();
    Rect const own = widget->LocalRect();
    float edges[] = {at.x + own.x, at.x + own.x + own.width, at.y + own.y, at.y + own.y + own.height};
    Edge const* const all[] = {&left, &right, &bottom, &top};
    for (int i = 0; i < 4; ++i) {
        if (!all[i]->isSet) continue;
        Rect const r = Covered(all[i]->target.Get(), *parent);
        edges[i] = (i < 2 ? r.x + r.width * all[i]->relative : r.y + r.height * all[i]->relative) + float(all[i]->absolute);
    }
    if (left.isSet != right.isSet) edges[left.isSet ? 1 : 0] = edges[left.isSet ? 0 : 1] + (left.isSet ? own.width : -own.width);
    if (bottom.isSet != top.isSet) edges[bottom.isSet ? 3 : 2] = edges[bottom.isSet ? 2 : 3] + (bottom.isSet ? own.height : -own.height);
    widget->SetSize(int(std::lround(edges[1] - edges[0])), int(std::lround(edges[3] - edges[2])));
    Vec2 const pivot = PivotPoint(widget->pivot);
    at.x = edges[0] + (edges[1] - edges[0]) * pivot.x;
    at.y = edges[2] + (edges[3] - edges[2]) * pivot.y;
    gameObject().SetLocalPosition(at);
}
void Anchor::OnEnable() {
    if (updateAnchors != When::OnStart) UpdateAnchors();
}
void Anchor::LateUpdate() {
    if (updateAnchors == When::OnUpdate) UpdateAnchors();
}
void Anchor::Fields(Binder& b) {
    struct Row { const char *target, *relative, *absolute; Edge& edge; };
    for (Row row : {Row{"leftTarget", "left", "leftBy", left}, Row{"rightTarget", "right", "rightBy", right},
                    Row{"bottomTarget", "bottom", "bottomBy", bottom}, Row{"topTarget", "top", "topBy", top}}) {
        b.Optional(row.target, row.edge.target);
        Edge const before = row.edge;
        float relative = before.isSet ? before.relative : NAN;
        b(row.relative, relative), b(row.absolute, row.edge.absolute);
        if (std::isnan(relative)) relative = &row.edge == &right || &row.edge == &top ? 1.0f : 0.0f;
        else row.edge.isSet = true;
        row.edge.relative = relative;
        if (row.edge.target || row.edge.absolute != before.absolute) row.edge.isSet = true;
    }
    b("when", updateAnchors, {"OnEnable", "OnUpdate", "OnStart"});
}

void ScreenAnchor::Place() {
    auto* parent = gameObject().Parent();
    if (!parent) return;
    Rect const r = Covered(container ? &container->gameObject() : nullptr, *parent);
    Vec2 const at = PivotPoint(side);
    gameObject().SetLocalPosition({std::round(r.x + r.width * (at.x + relativeOffset.x) + pixelOffset.x),
                                   std::round(r.y + r.height * (at.y + relativeOffset.y) + pixelOffset.y),
                                   gameObject().LocalPosition().z});
}
void ScreenAnchor::Fields(Binder& b) {
    b("side", side, {"TopLeft", "Top", "TopRight", "Left", "Center", "Right", "BottomLeft", "Bottom", "BottomRight"});
    b("relativeOffset", relativeOffset), b("pixelOffset", pixelOffset), b.Optional("container", container);
}

void Stretch::Place() {
    auto* widget = gameObject().GetComponent<Widget>();
    auto* parent = gameObject().Parent();
    if (!widget || !parent) return;
    Rect const r = Covered(container ? &container->gameObject() : nullptr, *parent);
    Vec2 size(r.width * relativeSize.x + borderPadding.x, r.height * relativeSize.y + borderPadding.y);
    if (style == Style::BasedOnHeight) size.x = size.y = r.height * relativeSize.y;
    if (style >= Style::FillKeepingRatio) {
        float const wide = r.width / std::max(initialSize.x, 1.0f), high = r.height / std::max(initialSize.y, 1.0f);
        size = initialSize * (style == Style::FillKeepingRatio ? std::max(wide, high) : std::min(wide, high));
    }
    widget->SetSize(style == Style::Vertical ? widget->width : int(std::lround(size.x)),
                    style == Style::Horizontal ? widget->height : int(std::lround(size.y)));
}
void Stretch::Fields(Binder& b) {
    b("style", style,
      {"Horizontal", "Vertical", "Both", "BasedOnHeight", "FillKeepingRatio", "FitInternalKeepingRatio"});
    b("relativeSize", relativeSize), b("initialSize", initialSize), b("borderPadding", borderPadding);
    b.Optional("container", container);
}

// ---- stand-ins
static void Dress(GameObject& object, const ComponentType*, std::string_view name) {
    int below = 0;
    if (auto* parent = object.Parent()) below = parent->ChildCount() - 1;
    object.SetLocalPosition({0, -30 * float(below), 0});
    if (auto* label = object.GetComponent<Label>()) {
        label->text = name;
        label->width = 240, label->height = 26, label->fontSize = 18;
    } else if (auto* widget = object.GetComponent<Widget>()) {
        widget->width = 240, widget->height = 26;
        widget->color = Color{0.35f, 0.4f, 0.5f, 0.6f};
    }
    if (!object.GetComponent<PointerTarget>()) return;
    object.NeedComponent<BoxCollider>().size = {240, 28, 0};
    if (object.GetComponent<Widget>()) return;
    auto& caption = GameObject::Create("caption", &object).AddComponent<Label>();
    caption.text = "[" + std::string(name) + "]";
    caption.supportEncoding = false;
    caption.width = 240, caption.height = 26, caption.fontSize = 18;
}

void AddUiComponents() {
    static const ComponentRow rows[] = {
        {"Sprite", &TypeOf<Sprite>()},
        {"Picture", &TypeOf<Picture>()},
        {"Label", &TypeOf<Label>()},
        {"Panel", &TypeOf<Panel>()},
        {"BoxCollider", &TypeOf<BoxCollider>()},
        {"EventListener", &TypeOf<EventListener>()},
        {"Button", &TypeOf<Button>()},
        {"Toggle", &TypeOf<Toggle>()},
        {"Slider", &TypeOf<Slider>()},
        {"ScrollBar", &TypeOf<ScrollBar>()},
        {"TextInput", &TypeOf<TextInput>()},
        {"DragDropItem", &TypeOf<DragDropItem>()},
        {"Grid", &TypeOf<Grid>()},
        {"Table", &TypeOf<Table>()},
        {"ScrollView", &TypeOf<ScrollView>()},
        {"DragScrollView", &TypeOf<DragScrollView>()},
        {"WrapContent", &TypeOf<WrapContent>()},
        {"CenterOnChild", &TypeOf<CenterOnChild>()},
        {"UiRoot", &TypeOf<UiRoot>()},
        {"Anchor", &TypeOf<Anchor>()},
        {"ScreenAnchor", &TypeOf<ScreenAnchor>()},
        {"Stretch", &TypeOf<Stretch>()},
        {"AlphaTween", &TypeOf<AlphaTween>()},
        {"ColorTween", &TypeOf<ColorTween>()},
        {"PositionTween", &TypeOf<PositionTween>()},
        {"RotationTween", &TypeOf<RotationTween>()},
        {"ScaleTween", &TypeOf<ScaleTween>()},
    };
    AddComponentRows(rows);
    SetStandInDresser(Dress);
}
}  // namespace engine
