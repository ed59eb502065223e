#include "lists.h"

#include <algorithm>
#include <cmath>

#include "controls.h"
#include "engine/core/world.h"
#include "engine/tween/tween.h"

namespace engine {
void Area::Add(Vec2 p) {
    min = isEmpty ? p : glm::min(min, p);
    max = isEmpty ? p : glm::max(max, p);
    isEmpty = false;
}
Area AreaOf(const GameObject& content, const GameObject& space, bool inactiveToo) {
    Area area;
    for (auto* widget : content.GetComponentsInChildren<Widget>(inactiveToo)) {
        if (!widget->Enabled()) continue;
        Rect const r = widget->LocalRect();
        for (Vec2 const corner : {Vec2(r.x, r.y), Vec2(r.x + r.width, r.y + r.height)}) {
            Vec3 const p = space.InverseTransformPoint(widget->gameObject().TransformPoint(Vec3(corner, 0)));
            area.Add({p.x, p.y});
        }
    }
    return area;
}

// ---- rows and columns
// Numbers in names count as numbers: "2" before "10".
static bool ByName(const GameObject& a, const GameObject& b) {
    auto const isNumber = [](const std::string& s) {
        return !s.empty() && s.size() < 10 && std::ranges::all_of(s, [](unsigned char c) { return std::isdigit(c); });
    };
    if (isNumber(a.name) && isNumber(b.name)) return std::stoi(a.name) < std::stoi(b.name);
    return a.name < b.name;
}
static std::vector<GameObject*> Sorted(const GameObject& parent, bool hideInactive, Grid::Sorting sorting,
                                       const std::function<int(const GameObject&, const GameObject&)>& custom) {
    auto all = parent.Children();
    if (hideInactive) std::erase_if(all, [](auto* o) { return !o->ActiveSelf(); });
    using Sorting = Grid::Sorting;
    std::ranges::stable_sort(all, [&](auto* a, auto* b) {
        switch (sorting) {
            case Sorting::Alphabetic: return ByName(*a, *b);
            case Sorting::Horizontal: return a->LocalPosition().x < b->LocalPosition().x;
            case Sorting::Vertical: return a->LocalPosition().y > b->LocalPosition().y;
            case Sorting::Custom: return custom ? custom(*a, *b) < 0 : ByName(*a, *b);
            default: return false;
        }
    });
    return all;
}
std::vector<GameObject*> Grid::GetChildList() const { return Sorted(gameObject(), hideInactive, sorting, onCustomSort); }
void Grid::LateUpdate() {
    if (std::exchange(repositionNow, false)) Reposition();
}
void Grid::Reposition() {
    repositionNow = false;
    auto const children = GetChildList();
    int x = 0, y = 0, widest = 0, highest = 0;
    std::vector<Vec2> places;
    for (std::size_t i = 0; i < children.size(); ++i) {
        bool const isRow = arrangement != Arrangement::Vertical;
        places.push_back(isRow ? Vec2(cellWidth * float(x), -cellHeight * float(y))
                               : Vec2(cellWidth * float(y), -cellHeight * float(x)));
        widest = std::max(widest, x), highest = std::max(highest, y);
        if (++x >= maxPerLine && maxPerLine > 0) x = 0, ++y;
    }
    Vec2 const cells = arrangement == Arrangement::Vertical ? Vec2(highest, widest) : Vec2(widest, highest);
    Vec2 const at = PivotPoint(pivot);
    Vec2 const shift(cells.x * cellWidth * at.x, -cells.y * cellHeight * (1 - at.y));
    for (std::size_t i = 0; i < children.size(); ++i) {
        auto& child = *children[i];
        Vec3 to(places[i] - shift, child.LocalPosition().z);
        if (arrangement == Arrangement::CellSnap) {
            to = child.LocalPosition();
            to.x = std::round(to.x / cellWidth) * cellWidth, to.y = std::round(to.y / cellHeight) * cellHeight;
        }
        if (animateSmoothly && gameObject().ActiveInHierarchy())
            tween::MoveTo(child, {.vector = to, .time = 0.2f, .ease = Ease::OutQuad, .isLocal = true});
        else child.SetLocalPosition(to);
    }
    onReposition();
}
void Grid::Fields(Binder& b) {
    b("arrangement", arrangement, {"Horizontal", "Vertical", "CellSnap"});
    b("sorting", sorting, {"None", "Alphabetic", "Horizontal", "Vertical", "Custom"});
    b("pivot", pivot, {"TopLeft", "Top", "TopRight", "Left", "Center", "Right", "BottomLeft", "Bottom", "BottomRight"});
    b("maxPerLine", maxPerLine), b("cellWidth", cellWidth), b("cellHeight", cellHeight), b("hideInactive", hideInactive);
}

std::vector<GameObject*> Table::GetChildList() const { return Sorted(gameObject(), hideInactive, sorting, onCustomSort); }
void Table::LateUpdate() {
    if (std::exchange(repositionNow, false)) Reposition();
}
void Table::Reposition() {
    repositionNow = false;
    auto const children = GetChildList();
    std::size_t const perRow = columns > 0 ? std::size_t(columns) : std::max<std::size_t>(children.size(), 1);
    std::vector<Area> areas;
    std::vector<float> widths(perRow), heights((children.size() + perRow - 1) / perRow);
    for (std::size_t i = 0; i < children.size(); ++i) {
        areas.push_back(AreaOf(*children[i], gameObject(), !hideInactive));
        widths[i % perRow] = std::max(widths[i % perRow], areas[i].Size().x);
        heights[i / perRow] = std::max(heights[i / perRow], areas[i].Size().y);
    }
    Vec2 total(0), at(0);
    for (float w : widths) total.x += w + 2 * padding.x;
    for (float h : heights) total.y += h + 2 * padding.y;
    Vec2 const part = PivotPoint(pivot), cell = PivotPoint(cellAlignment);
    Vec2 const start(-total.x * part.x, direction == Direction::Down ? total.y * (1 - part.y) : -total.y * part.y);
    for (std::size_t i = 0; i < children.size(); ++i) {
        std::size_t const column = i % perRow, row = i / perRow;
        if (column == 0) at.x = 0;
        Vec2 const free = Vec2(widths[column], heights[row]) - areas[i].Size();
        Vec3 p = children[i]->LocalPosition();
        float const top = direction == Direction::Down ? start.y - at.y - padding.y
                                                       : start.y + at.y + padding.y + heights[row];
        p.x += start.x + at.x + padding.x + free.x * cell.x - areas[i].min.x;
        p.y += top - free.y * (1 - cell.y) - areas[i].max.y;
        children[i]->SetLocalPosition(p);
        at.x += widths[column] + 2 * padding.x;
        if (column + 1 == perRow) at.y += heights[row] + 2 * padding.y;
    }
    onReposition();
}
void Table::Fields(Binder& b) {
    b("columns", columns), b("direction", direction, {"Down", "Up"});
    b("sorting", sorting, {"None", "Alphabetic", "Horizontal", "Vertical", "Custom"});
    b("pivot", pivot, {"TopLeft", "Top", "TopRight", "Left", "Center", "Right", "BottomLeft", "Bottom", "BottomRight"});
    b("cellAlignment", cellAlignment,
      {"TopLeft", "Top", "TopRight", "Left", "Center", "Right", "BottomLeft", "Bottom", "BottomRight"});
    b("hideInactive", hideInactive), b("padding", padding);
}

// ---- scrolling
Panel& ScrollView::GetPanel() const { return gameObject().NeedComponent<Panel>(); }
Area ScrollView::Bounds() const {
    Area all;
    for (auto* child : gameObject().Children())
        if (child->ActiveSelf())
            if (Area const area = AreaOf(*child, gameObject()); !area.isEmpty) all.Add(area.min), all.Add(area.max);
    return all;
}
Vec2 ScrollView::Along(Vec2 v) const {
    if (movement == Movement::Horizontal) v.y = 0;
    if (movement == Movement::Vertical) v.x = 0;
    return v;
}
bool ScrollView::ShouldMove() const {
    if (!disableDragIfFits) return true;
    Vec2 const size = Along(Bounds().Size()), view = GetPanel().clipSize;
    return size.x > view.x + 0.5f || size.y > view.y + 0.5f;
}
// What is smaller than the view belongs to the content's pivot, what is larger must cover the view.
Vec2 ScrollView::Overlap() const {
    Area const content = Bounds();
    if (content.isEmpty) return Vec2(0);
    auto const& panel = GetPanel();
    Rect const view = panel.ClipRect();
    Vec2 const soft = panel.clipping == Panel::Clipping::SoftClip ? panel.clipSoftness : Vec2(0);
    Vec2 const low = Vec2(view.x, view.y) + soft, high = Vec2(view.x + view.width, view.y + view.height) - soft;
    Vec2 const part = PivotPoint(contentPivot);
    Vec2 way(0);
    for (int i = 0; i < 2; ++i) {
        if (content.Size()[i] <= high[i] - low[i])
            way[i] = (low[i] + (high[i] - low[i]) * part[i]) - (content.min[i] + content.Size()[i] * part[i]);
        else if (content.min[i] > low[i]) way[i] = low[i] - content.min[i];
        else if (content.max[i] < high[i]) way[i] = high[i] - content.max[i];
    }
    return Along(way);
}
void ScrollView::MoveRelative(Vec2 way) {
    auto& o = gameObject();
    o.SetLocalPosition(o.LocalPosition() + Vec3(way, 0));
    GetPanel().clipOffset -= way;
}
void ScrollView::DisableSpring() {
    strength_ = 0;
    finished_ = nullptr;
}
void ScrollView::SpringTo(Vec2 position, float strength, std::function<void()> finished) {
    target_ = position;
    strength_ = strength;
    finished_ = std::move(finished);
    momentum_ = Vec2(0);
    if (strength < 100) return;
    Vec3 const now = gameObject().LocalPosition();
    MoveRelative(position - Vec2(now.x, now.y));
    strength_ = 0;
    UpdateScrollbars();
    if (auto const done = std::exchange(finished_, nullptr)) done();
}
bool ScrollView::RestrictWithinBounds(bool instant) {
    Vec2 const way = Overlap();
    if (glm::length(way) < 0.5f) return false;
    Vec3 const now = gameObject().LocalPosition();
    SpringTo(Vec2(now.x, now.y) + way, instant ? 100 : 13);
    return true;
}
Vec2 ScrollView::DragAmount() const {
    Area const content = Bounds();
    Rect const view = GetPanel().ClipRect();
    auto const part = [](float free, float passed) { return free > 0.5f ? std::clamp(passed / free, 0.0f, 1.0f) : 0; };
    return {part(content.Size().x - view.width, view.x - content.min.x),
            part(content.Size().y - view.height, content.max.y - (view.y + view.height))};
}
void ScrollView::SetDragAmount(float x, float y) {
    DisableSpring();
    Area const content = Bounds();
    if (content.isEmpty) return;
    Rect const view = GetPanel().ClipRect();
    Vec2 const free = glm::max(content.Size() - Vec2(view.width, view.height), Vec2(0));
    Vec2 const want(view.x - free.x * x, view.y + view.height + free.y * y);
    MoveRelative(Along({want.x - content.min.x, want.y - content.max.y}));
    if (!isScrollbar_) UpdateScrollbars();
}
void ScrollView::ResetPosition() {
    if (!gameObject().ActiveInHierarchy()) return;
    Vec2 const at = PivotPoint(contentPivot);
    SetDragAmount(at.x, 1 - at.y);
    RestrictWithinBounds(true);
    UpdateScrollbars();
}
void ScrollView::UpdateScrollbars() {
    if (!horizontalScrollBar && !verticalScrollBar) return;
    Vec2 const amount = DragAmount(), size = glm::max(Bounds().Size(), Vec2(1)), view = GetPanel().clipSize;
    isScrollbar_ = true;
    if (horizontalScrollBar) horizontalScrollBar->SetValue(amount.x), horizontalScrollBar->SetBarSize(view.x / size.x);
    if (verticalScrollBar) verticalScrollBar->SetValue(amount.y), verticalScrollBar->SetBarSize(view.y / size.y);
    isScrollbar_ = false;
}
void ScrollView::Start() {
    auto const follow = [this] {
        if (isScrollbar_) return;
        isScrollbar_ = true;
        SetDragAmount(horizontalScrollBar ? horizontalScrollBar->Value() : DragAmount().x,
                      verticalScrollBar ? verticalScrollBar->Value() : DragAmount().y);
        isScrollbar_ = false;
    };
    if (horizontalScrollBar) horizontalScrollBar->onChange.Add(follow);
    if (verticalScrollBar) verticalScrollBar->onChange.Add(follow);
    UpdateScrollbars();
}
void ScrollView::Press(bool isPressed) {
    if (!ShouldMove()) return;
    if (isPressed) {
        dragging_ = true;
        momentum_ = Vec2(0);
        DisableSpring();
        onDragStarted();
        return;
    }
    dragging_ = false;
    moving_ = true;
    if (restrictWithinPanel && dragEffect == DragEffect::MomentumAndSpring) RestrictWithinBounds(false);
    onDragFinished();
}
void ScrollView::Drag(Vec2 pixels) {
    if (!dragging_ || !ShouldMove()) return;
    auto* camera = Camera::ForLayer(gameObject().layer);
    if (!camera) return;
    Vec3 const scale = gameObject().LossyScale();
    float const unit = camera->orthographicSize * 2 / std::max(camera->PixelRect().height, 1.0f);
    Vec2 way = Along(pixels * unit / Vec2(std::max(scale.x, 1e-6f), std::max(scale.y, 1e-6f)));
    Vec2 const beyond = Overlap();
    if (restrictWithinPanel && (beyond.x * way.x < 0 || beyond.y * way.y < 0)) way *= 0.5f;  // it gives less and less
    momentum_ = glm::mix(momentum_, momentum_ + way * (0.01f * momentumAmount), 0.67f);
    MoveRelative(way * gameObject().LocalScale().x);
    if (restrictWithinPanel && dragEffect != DragEffect::MomentumAndSpring) RestrictWithinBounds(true);
    UpdateScrollbars();
}
void ScrollView::Scroll(float wheel) {
    if (!ShouldMove()) return;
    DisableSpring();
    momentum_ += Along(Vec2(-wheel, -wheel) * scrollWheelFactor * 40.0f);
    moving_ = true;
}
void ScrollView::LateUpdate() {
    float const seconds = World::Get().clock().unscaledDeltaTime;
    if (strength_ > 0) {
        Vec3 const now = gameObject().LocalPosition();
        Vec2 const left = target_ - Vec2(now.x, now.y);
        if (glm::length(left) < 0.5f) {
            MoveRelative(left);
            strength_ = 0;
            if (auto const done = std::exchange(finished_, nullptr)) done();
            onStoppedMoving();
        } else {
            MoveRelative(left * (1 - std::exp(-strength_ * seconds)));
        }
        UpdateScrollbars();
        return;
    }
    if (dragging_ || !moving_) return;
    if (glm::length(momentum_) > 0.1f && dragEffect != DragEffect::None) {
        MoveRelative(momentum_ * seconds * 60.0f * 0.5f);
        momentum_ *= std::exp(-9 * seconds);
        onMomentumMove();
        if (restrictWithinPanel && RestrictWithinBounds(dragEffect == DragEffect::Momentum)) momentum_ = Vec2(0);
        UpdateScrollbars();
        return;
    }
    momentum_ = Vec2(0);
    moving_ = false;
    onStoppedMoving();
}
void ScrollView::Fields(Binder& b) {
    b("movement", movement, {"Horizontal", "Vertical", "Unrestricted"});
    b("dragEffect", dragEffect, {"None", "Momentum", "MomentumAndSpring"});
    b("restrictWithinPanel", restrictWithinPanel), b("disableDragIfFits", disableDragIfFits);
    b("scrollWheelFactor", scrollWheelFactor), b("momentumAmount", momentumAmount);
    b("contentPivot", contentPivot,
      {"TopLeft", "Top", "TopRight", "Left", "Center", "Right", "BottomLeft", "Bottom", "BottomRight"});
    b.Optional("horizontalScrollBar", horizontalScrollBar), b.Optional("verticalScrollBar", verticalScrollBar);
}

void DragScrollView::Start() {
    if (!scrollView) scrollView = gameObject().GetComponentInParent<ScrollView>();
}
void DragScrollView::OnPress(bool isPressed) {
    if (!scrollView) Start();
    if (scrollView) scrollView->Press(isPressed);
}
void DragScrollView::OnDrag(Vec2 pixels) {
    if (scrollView) scrollView->Drag(pixels);
}
void DragScrollView::OnScroll(float wheel) {
    if (!scrollView) Start();
    if (scrollView) scrollView->Scroll(wheel);
}
void DragScrollView::Fields(Binder& b) { b.Optional("scrollView", scrollView); }

// ---- long lists
bool WrapContent::IsHorizontal() const { return view_ && view_->movement == ScrollView::Movement::Horizontal; }
void WrapContent::Start() {
    SortBasedOnScrollMovement();
    WrapAll();
    first_ = false;
}
void WrapContent::SortBasedOnScrollMovement() {
    view_ = gameObject().GetComponentInParent<ScrollView>();
    children_.clear();
    for (auto* child : gameObject().Children())
        if (!hideInactive || child->ActiveSelf()) children_.push_back(*child);
    bool const horizontal = IsHorizontal();
    std::ranges::stable_sort(children_, [&](auto& a, auto& b) {
        return horizontal ? a->LocalPosition().x < b->LocalPosition().x : a->LocalPosition().y > b->LocalPosition().y;
    });
    ResetChildPositions();
}
void WrapContent::SortAlphabetically() {
    SortBasedOnScrollMovement();
    std::ranges::stable_sort(children_, [](auto& a, auto& b) { return ByName(*a, *b); });
    ResetChildPositions();
}
void WrapContent::ResetChildPositions() {
    for (std::size_t i = 0; i < children_.size(); ++i) {
        float const at = float(i) * float(itemSize);
        children_[i]->SetLocalPosition(IsHorizontal() ? Vec3(at, 0, 0) : Vec3(0, -at, 0));
        UpdateItem(*children_[i], int(i));
    }
}
void WrapContent::UpdateItem(GameObject& item, int index) {
    if (!onInitializeItem) return;
    float const at = IsHorizontal() ? item.LocalPosition().x : item.LocalPosition().y;
    onInitializeItem(item, index, int(std::lround(at / float(itemSize))));
}
void WrapContent::LateUpdate() {
    if (!view_) return;
    Vec2 const now = view_->GetPanel().clipOffset;
    if (now != std::exchange(seen_, now)) WrapAll();
}
void WrapContent::WrapAll() {
    if (!view_ || children_.empty()) return;
    Rect const clip = view_->GetPanel().ClipRect();
    Vec3 const middle = gameObject().InverseTransformPoint(
        view_->gameObject().TransformPoint({clip.x + clip.width / 2, clip.y + clip.height / 2, 0}));
    bool const horizontal = IsHorizontal();
    float const extent = float(itemSize) * float(children_.size()) * 0.5f;
    float const seen = (horizontal ? clip.width : clip.height) / 2 + float(itemSize);
    for (std::size_t i = 0; i < children_.size(); ++i) {
        if (!children_[i]) continue;
        auto& item = *children_[i];
        Vec3 at = item.LocalPosition();
        float& along = horizontal ? at.x : at.y;
        float const center = horizontal ? middle.x : middle.y;
        bool isMoved = false;
        for (float const step : {extent * 2, -extent * 2})
            while ((step > 0 ? along - center < -extent : along - center > extent)) {
                int const real = int(std::lround((along + step) / float(itemSize)));
                if (minIndex != maxIndex && (real < minIndex || real > maxIndex)) break;
                along += step;
                isMoved = true;
            }
        if (isMoved) {
            item.SetLocalPosition(at);
            UpdateItem(item, int(i));
        } else if (first_) {
            UpdateItem(item, int(i));
        }
        if (cullContent && !hideInactive) {
            int const real = int(std::lround(along / float(itemSize)));
            bool const isReal = minIndex == maxIndex || (real >= minIndex && real <= maxIndex);
            item.SetActive(isReal && std::abs(along - center) < seen);
        }
    }
}
void WrapContent::Fields(Binder& b) {
    b("itemSize", itemSize), b("minIndex", minIndex), b("maxIndex", maxIndex), b("cullContent", cullContent);
    b("hideInactive", hideInactive);
}

// ---- pages
void CenterOnChild::Start() {
    Recenter();
    if (auto* view = gameObject().GetComponentInParent<ScrollView>())
        released_ = view->onDragFinished.Follow([this] { Recenter(); });
}
static Vec2 ViewCenter(const ScrollView& view, const GameObject& space) {
    Rect const clip = view.GetPanel().ClipRect();
    Vec3 const p = space.InverseTransformPoint(
        view.gameObject().TransformPoint({clip.x + clip.width / 2, clip.y + clip.height / 2, 0}));
    return {p.x, p.y};
}
void CenterOnChild::Recenter() {
    auto* view = gameObject().GetComponentInParent<ScrollView>();
    if (!view) return;
    Vec2 const center = ViewCenter(*view, gameObject());
    GameObject* nearest = nullptr;
    float least = 1e30f;
    auto const distance = [&](const GameObject& o) { return glm::length(Vec2(o.LocalPosition()) - center); };
    for (auto* child : gameObject().Children())
        if (child->ActiveSelf() && distance(*child) < least) least = distance(*child), nearest = child;
    if (nearest) CenterOn(*nearest);
}
void CenterOnChild::CenterOn(GameObject& child) {
    auto* view = gameObject().GetComponentInParent<ScrollView>();
    if (!view) return;
    centered_ = child;
    auto& space = view->gameObject();
    Vec3 const at = space.InverseTransformPoint(child.Position());
    Vec2 way = ViewCenter(*view, space) - Vec2(at.x, at.y);
    if (view->movement == ScrollView::Movement::Horizontal) way.y = 0;
    if (view->movement == ScrollView::Movement::Vertical) way.x = 0;
    Vec3 const now = space.LocalPosition();
    Ref<CenterOnChild> const self = this;
    onCenter(child);
    view->SpringTo(Vec2(now.x, now.y) + way, springStrength, [self] {
        if (self) self->onFinished();
    });
}
void CenterOnChild::Fields(Binder& b) { b("springStrength", springStrength), b("nextPageThreshold", nextPageThreshold); }
}  // namespace engine
