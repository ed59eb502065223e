/*
 * Arranges the children of an object: in cells of one size, in cells that fit their content, as a
 * long list that reuses a few rows, or as pages that come to rest in the middle of a view. Grid
 * and Table collect their children through one shared sorting function and then set local
 * positions. WrapList and CenterOnChild depend on a ScrollView above them and follow its events: a
 * moved view makes WrapList shift children to the other end, and a finished drag makes
 * CenterOnChild start a spring. Callbacks run in the middle of this work, so lists are copied and
 * references are checked again.
 */
#include "lists.h"

#include <algorithm>
#include <cctype>
#include <cmath>

#include "engine/tween/tween.h"

namespace engine {
// ---- rows and columns

// Names that are numbers are compared as numbers, so "2" comes before "10".
static bool ByName(const GameObject& a, const GameObject& b) {
    // At most 9 digits count as a number, so std::stoi can't overflow an int. Longer rows of
    // digits are compared as text.
    const auto isNumber = [](const std::string& s) {
        return !s.empty() && s.size() < 10 && std::ranges::all_of(s, [](unsigned char c) { return std::isdigit(c); });
    };
    if (isNumber(a.name) && isNumber(b.name)) return std::stoi(a.name) < std::stoi(b.name);
    return a.name < b.name;
}

// Sorts a copy, so the order of the children in their parent stays as it is. The sort is stable:
// children that compare as equal keep their child order.
static std::vector<GameObject*> Sorted(const GameObject& parent, bool hideInactive, Grid::Sorting sorting,
                                       const std::function<int(const GameObject&, const GameObject&)>& custom) {
    auto all = parent.Children();
    if (hideInactive) std::erase_if(all, [](auto* o) { return !o->ActiveSelf(); });
    if (sorting == Grid::Sorting::None) return all;
    std::ranges::stable_sort(all, [&](auto* a, auto* b) {
        switch (sorting) {
            case Grid::Sorting::Horizontal:
                return a->LocalPosition().x < b->LocalPosition().x;
            case Grid::Sorting::Vertical:
                // y points up, so the child with the larger y is higher and comes first.
                return a->LocalPosition().y > b->LocalPosition().y;
            case Grid::Sorting::Custom:
                // Custom sorting without a callback falls through to the order by name.
                if (custom) return custom(*a, *b) < 0;
                [[fallthrough]];
            default:
                return ByName(*a, *b);
        }
    });
    return all;
}

std::vector<GameObject*> Grid::GetChildList() const {
    return Sorted(gameObject(), hideInactive, sorting, onCustomSort);
}
void Grid::LateUpdate() {
    if (repositionNow) Reposition();
}

void Grid::Reposition() {
    repositionNow = false;
    const auto children = GetChildList();
    // A line has at least one place, because line is a divisor below and count can be 0.
    const int count = int(children.size()), line = maxPerLine > 0 ? maxPerLine : std::max(count, 1);
    const bool isColumn = arrangement == Arrangement::Vertical;
    // Indexes of the last place in a line and of the last line. 7 children with 3 per line give
    // most = 2 and lines = 6 / 3 = 2.
    const int most = std::max(std::min(count, line) - 1, 0), lines = std::max(count - 1, 0) / line;
    const Vec2 cell(cellWidth, cellHeight), part = PivotPoint(pivot),
                                            last(isColumn ? lines : most, isColumn ? most : lines);
    // Position of the first child, chosen so that the pivot of the whole block is at the parent's
    // origin. With 3 by 3 places, cells of 200 by 200 and a pivot part of (0.5, 0.5), it is (-200,
    // 200). Child 6 is at place (0, 2) and gets (-200, -200).
    const Vec2 start = Vec2(-part.x, 1 - part.y) * last * cell;
    for (int i = 0; i < count; ++i) {
        auto& child = *children[std::size_t(i)];
        Vec3 to = child.LocalPosition();
        const Vec2 place(isColumn ? i / line : i % line, isColumn ? i % line : i / line);
        // CellSnap ignores order and pivot: a child goes to the multiple of the cell size nearest
        // to where it is now. With a width of 200, x = 290 becomes 200.
        const Vec2 at = arrangement == Arrangement::CellSnap ? glm::round(Vec2(to) / cell) * cell
                                                             : start + place * Vec2(cell.x, -cell.y);
        to = Vec3(at, to.z);
        if (animateSmoothly && gameObject().ActiveInHierarchy()) {
            // A move from an earlier call may still run. It has to end first, or both would set
            // the position.
            tween::Stop(child, "grid");
            tween::MoveTo(child, {.vector = to, .time = 0.2f, .ease = Ease::OutQuad, .isLocal = true, .name = "grid"});
        } else {
            child.SetLocalPosition(to);
        }
    }
    // With animateSmoothly the children have just begun to move, so a listener can't rely on their
    // final positions.
    onReposition();
}

void Grid::Fields(Binder& b) {
    b("arrangement", arrangement, {"Horizontal", "Vertical", "CellSnap"});
    b("sorting", sorting, {"None", "Alphabetic", "Horizontal", "Vertical", "Custom"});
    b("pivot", pivot, {"TopLeft", "Top", "TopRight", "Left", "Center", "Right", "BottomLeft", "Bottom", "BottomRight"});
    b("maxPerLine", maxPerLine);
    b("cellWidth", cellWidth);
    b("cellHeight", cellHeight);
    b("hideInactive", hideInactive);
    b("animateSmoothly", animateSmoothly);
}

std::vector<GameObject*> Table::GetChildList() const {
    return Sorted(gameObject(), hideInactive, sorting, onCustomSort);
}
void Table::LateUpdate() {
    if (repositionNow) Reposition();
}

void Table::Reposition() {
    repositionNow = false;
    const auto children = GetChildList();
    // Without children this is 1 and not 0, since it divides below.
    const std::size_t perRow = columns > 0 ? std::size_t(columns) : std::max<std::size_t>(children.size(), 1);
    std::vector<Area> areas;
    const std::size_t used = std::min(perRow, children.size());
    // The number of rows is rounded up: 7 children in 3 columns need (7 + 2) / 3 = 3 rows.
    std::vector<float> widths(used), heights((children.size() + perRow - 1) / perRow);
    for (std::size_t i = 0; i < children.size(); ++i) {
        areas.push_back(AreaOf(*children[i], gameObject(), !hideInactive));
        // A child without size counts as a point at its position, so it still takes a cell and the
        // sizes below stay valid.
        if (areas[i].isEmpty) areas[i].Add(children[i]->LocalPosition());
        widths[i % perRow] = std::max(widths[i % perRow], areas[i].Size().x);
        heights[i / perRow] = std::max(heights[i / perRow], areas[i].Size().y);
    }
    Vec2 total(2 * padding.x * float(perRow - used), 0), at(0);  // empty columns have their padding, too
    for (float w : widths) total.x += w + 2 * padding.x;
    for (float h : heights) total.y += h + 2 * padding.y;
    const Vec2 part = PivotPoint(pivot), cell = PivotPoint(cellAlignment);
    const bool isDown = direction == Direction::Down;
    // The corner where the first cell begins. Down starts at the top edge of the block and goes to
    // smaller y, Up starts at the bottom edge and goes to larger y.
    const Vec2 start(-total.x * part.x, isDown ? total.y * (1 - part.y) : -total.y * part.y);
    for (std::size_t i = 0; i < children.size(); ++i) {
        const std::size_t column = i % perRow, row = i / perRow;
        if (column == 0) at.x = 0;
        // Space that the child leaves in its cell. cellAlignment decides how much of it goes to
        // each side.
        const Vec2 free = Vec2(widths[column], heights[row]) - areas[i].Size();
        Vec3 p = children[i]->LocalPosition();
        const float top = isDown ? start.y - at.y - padding.y : start.y + at.y + padding.y + heights[row];
        // The areas are measured in the parent's space and contain the child's present position,
        // so the child is moved by a difference. That makes it irrelevant where its own pivot is.
        // Without padding and with start.x = 0, a child from -30 to 30 in a centered column of
        // width 100 has 40 free: it moves by 20 + 30 = 50 and then covers 20 to 80.
        p.x += start.x + at.x + padding.x + free.x * cell.x - areas[i].min.x;
        p.y += top - free.y * (1 - cell.y) - areas[i].max.y;
        children[i]->SetLocalPosition(p);
        at.x += widths[column] + 2 * padding.x;
        if (column + 1 == perRow) at.y += heights[row] + 2 * padding.y;
    }
    onReposition();
}

void Table::Fields(Binder& b) {
    b("columns", columns);
    b("direction", direction, {"Down", "Up"});
    b("sorting", sorting, {"None", "Alphabetic", "Horizontal", "Vertical", "Custom"});
    b("pivot", pivot, {"TopLeft", "Top", "TopRight", "Left", "Center", "Right", "BottomLeft", "Bottom", "BottomRight"});
    b("cellAlignment", cellAlignment,
      {"TopLeft", "Top", "TopRight", "Left", "Center", "Right", "BottomLeft", "Bottom", "BottomRight"});
    b("hideInactive", hideInactive);
    b("padding", padding);
}

// ---- long lists

bool WrapList::FindView() {
    auto* view = gameObject().GetComponentInParent<ScrollView>();
    // Follows a view just once, although this is called again and again. Heard copies nothing, so
    // a copy of this list starts without a view here and follows it by itself.
    if (view && view != std::exchange(heard_.view, Ref<ScrollView>(view)).Get())
        heard_.token = view->onMoved.Follow([this] {
            if (IsActiveAndEnabled()) WrapContent();
        });
    view_ = view;
    return view;
}

void WrapList::Start() {
    // While this is set, WrapContent also reports the children that can stay where they are, so
    // every row in use gets its first content.
    isFirstTime_ = true;
    SortBasedOnScrollMovement();
    WrapContent();
    isFirstTime_ = false;
}

void WrapList::SortBasedOnScrollMovement() {
    // Has to come first, because IsHorizontal reads view_. Without a view the list counts as
    // vertical.
    FindView();
    children_.clear();
    for (auto* child : gameObject().Children())
        if (!hideInactive || child->ActiveSelf()) children_.push_back(*child);
    const bool isHorizontal = IsHorizontal();
    std::ranges::stable_sort(children_, [&](auto& a, auto& b) {
        return isHorizontal ? a->LocalPosition().x < b->LocalPosition().x : a->LocalPosition().y > b->LocalPosition().y;
    });
    // The old positions only decided the order. Now the children are placed without gaps, from 0
    // on.
    ResetChildPositions();
}

void WrapList::ResetChildPositions() {
    // UpdateItem runs a callback that may change children_, so the loop needs its own copy.
    const auto children = children_;
    for (std::size_t i = 0; i < children.size(); ++i) {
        if (!children[i]) continue;
        const float at = float(i) * float(itemSize);
        children[i]->SetLocalPosition(IsHorizontal() ? Vec3(at, 0, 0) : Vec3(0, -at, 0));
        // Real rows count down in a vertical list: child 3 with itemSize 100 is at y = -300 and
        // shows row -3.
        if (cullContent) children[i]->SetActive(IsAllowed(IsHorizontal() ? int(i) : -int(i)));
        UpdateItem(*children[i], int(i));
    }
}

void WrapList::UpdateItem(GameObject& item, int index) {
    if (!onInitializeItem) return;
    const float at = IsHorizontal() ? item.LocalPosition().x : item.LocalPosition().y;
    // index is the child's place in children_ and stays the same when it wraps. The real row comes
    // from the position, so the child has to be moved before this call.
    onInitializeItem(item, index, int(std::lrint(at / float(std::max(itemSize, 1)))));
}

bool WrapList::IsAllowed(int real) const {
    // noLimit has an effect only while both limits are equal. If they differ, the range counts in
    // spite of it.
    return (noLimit && minIndex == maxIndex) || (real >= minIndex && real <= maxIndex);
}

void WrapList::LateUpdate() {  // code may have moved the panel without its view
    if (view_ && view_->GetPanel().clipOffset != seen_) WrapContent();
}

bool WrapList::WrapContent() {
    if (!view_ && !FindView()) return true;
    // onInitializeItem may move the view, which calls this function again through onMoved.
    // isWrapping_ ends that inner call at once.
    if (children_.empty() || isWrapping_ || itemSize <= 0) return true;
    isWrapping_ = true;
    // Clears the flag on every way out of the function.
    struct Done {
        bool& flag;
        ~Done() { flag = false; }
    } const done{isWrapping_};
    seen_ = view_->GetPanel().clipOffset;
    const Rect clip = view_->GetPanel().ClipRect();
    // The clip rectangle is in the space of the view's object, the children are in the space of
    // this list.
    const auto inside = [&](Vec2 p) {
        return Vec2(gameObject().InverseTransformPoint(view_->gameObject().TransformPoint(Vec3(p, 0))));
    };
    const int axis = IsHorizontal() ? 0 : 1;
    const float low = inside({clip.x, clip.y})[axis], high = inside({clip.x + clip.width, clip.y + clip.height})[axis];
    const float center = (low + high) / 2, size = float(itemSize), span = size * float(children_.size());
    bool allInPlace = true;
    const auto children = children_;
    for (std::size_t i = 0; i < children.size(); ++i) {
        // A callback earlier in this loop may have destroyed this child or given it another
        // parent.
        if (!children[i] || children[i]->Parent() != &gameObject()) continue;
        auto& item = *children[i];
        Vec3 at = item.LocalPosition();
        // Moves by the length of all children, so that they keep their order even after a fast flick.
        const float rounds = std::ceil((std::abs(at[axis] - center) - span / 2) / span);
        if (rounds > 0) {
            const float to = at[axis] + (at[axis] < center ? rounds : -rounds) * span;
            // Where the range ends, a child stays on its side and doesn't count as moved.
            if (IsAllowed(int(std::lrint(to / size)))) {
                at[axis] = to;
                item.SetLocalPosition(at);
                UpdateItem(item, int(i));
                allInPlace = false;
            }
        } else if (isFirstTime_) {
            UpdateItem(item, int(i));
        }
        // The child under the finger isn't switched on or off. Hiding it would end the drag.
        if (!cullContent || UiEvents::Get().Pressed() == &item) continue;
        // One more row is kept at both ends, so a row is active before its edge comes into view.
        item.SetActive(IsAllowed(int(std::lrint(at[axis] / size))) && at[axis] > low - size && at[axis] < high + size);
    }
    // An endless list has no edge to spring back to. The view is checked again because a callback
    // may have destroyed it.
    if (view_) view_->restrictWithinPanel = !noLimit || minIndex != maxIndex;
    return allInPlace;
}

void WrapList::Fields(Binder& b) {
    b("itemSize", itemSize);
    b("minIndex", minIndex);
    b("maxIndex", maxIndex);
    b("noLimit", noLimit);
    b("cullContent", cullContent);
    b("hideInactive", hideInactive);
}

// ---- pages

void CenterOnChild::Start() { Recenter(); }
void CenterOnChild::OnEnable() {
    if (auto* view = gameObject().GetComponentInParent<ScrollView>())
        heard_.token = view->onDragFinished.Follow([this] { Recenter(); });
}
// OnEnable looks for the view and follows it anew, so a list that was moved to another view while
// it was disabled hears the right one.
void CenterOnChild::OnDisable() { heard_.token.Leave(); }

// The order of children matters: Recenter takes the neighbor in this list as the next or previous
// page, so pages should be in the order in which they are seen.
std::vector<GameObject*> CenterOnChild::Candidates() const {
    auto all = gameObject().Children();
    std::erase_if(all, [](auto* o) { return !o->ActiveSelf(); });
    return all;
}

static Vec2 ViewCenter(const ScrollView& view, const GameObject& space) {
    const Rect r = view.GetPanel().ClipRect();
    return space.InverseTransformPoint(view.gameObject().TransformPoint({r.x + r.width / 2, r.y + r.height / 2, 0}));
}

void CenterOnChild::Recenter() {
    auto* view = gameObject().GetComponentInParent<ScrollView>();
    if (!view) return;
    const auto all = Candidates();
    if (all.empty()) return;
    // After a flick, choose the page near the place where the list would stop.
    const Vec2 glide = view->currentMomentum * 0.25f, center = ViewCenter(*view, view->gameObject()) - glide;
    const auto distance = [&](const GameObject* o) {
        return glm::distance(Vec2(view->gameObject().InverseTransformPoint(o->Position())), center);
    };
    auto nearest = std::ranges::min_element(all, {}, distance);
    // Only if the page in the middle would stay the same. With a threshold of 50, a page pulled 80
    // to the left gives pulled = 80, and the next one is chosen. The first and last page have no
    // neighbor on one side and stay.
    if (nextPageThreshold > 0 && *nearest == centered_.Get()) {
        const Vec2 way = Vec2(view->gameObject().InverseTransformPoint((*nearest)->Position())) - center;
        const bool isHorizontal = view->movement == ScrollView::Movement::Horizontal;
        const float pulled = isHorizontal ? -way.x : way.y;  // above 0: towards the next page
        if (pulled > nextPageThreshold && nearest + 1 != all.end())
            ++nearest;
        else if (pulled < -nextPageThreshold && nearest != all.begin())
            --nearest;
    }
    CenterOn(**nearest);
}

void CenterOnChild::CenterOn(GameObject& child) {
    auto* view = gameObject().GetComponentInParent<ScrollView>();
    if (!view) return;
    centered_ = child;
    auto& space = view->gameObject();
    Vec2 way = ViewCenter(*view, space) - Vec2(space.InverseTransformPoint(child.Position()));
    // A direction in which the view can't move is left out, so the spring can reach its target.
    if (!view->CanMoveHorizontally()) way.x = 0;
    if (!view->CanMoveVertically()) way.y = 0;
    const Vec2 to = Vec2(space.LocalPosition()) + way;
    // onCenter may destroy the view or this object. These references then become null, while plain
    // pointers wouldn't show it.
    const Ref<CenterOnChild> self = this;
    const Ref<ScrollView> moved = view;
    onCenter(child);
    if (!moved || !self) return;
    view->SpringTo(to, springStrength, [self] {
        if (self) self->onFinished();
    });
}

void CenterOnChild::Fields(Binder& b) {
    b("springStrength", springStrength);
    b("nextPageThreshold", nextPageThreshold);
}
}  // namespace engine
