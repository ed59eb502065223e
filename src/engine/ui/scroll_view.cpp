/*
 * Moves the content of a clipped panel by finger, wheel, scroll bar or spring. The view moves its
 * own object and shifts the clip offset the other way, so the visible window stays in place while
 * the children pass through it. DragScrollView passes input on to Press, Drag and Scroll. These
 * collect a momentum, and LateUpdate turns it into gliding until it fades or a spring takes over.
 * Positions are measured in the space of the view's object, where x grows to the right and y grows
 * upwards.
 */
#include "scroll_view.h"

#include <algorithm>
#include <cmath>

#include "controls.h"
#include "engine/core/world.h"

namespace engine {
namespace {
// The whole way of a glide is about speed / Slowdown: 700 units per second end after about 200
// units.
constexpr float Slowdown = 3.5f;  // how fast gliding slows down: by the factor e in 1 / Slowdown seconds
}

// ---- springs

SpringPanel& SpringPanel::Begin(GameObject& panel, Vec3 position, float strength) {
    auto& spring = panel.NeedComponent<SpringPanel>();
    spring.target = position;
    spring.strength = strength;
    // A panel has one spring, and a new target replaces the old one. The listeners of the
    // interrupted move are dropped without hearing that it finished.
    spring.onFinished.Clear(), spring.onUpdate.Clear();
    spring.SetEnabled(true);
    return spring;
}
void SpringPanel::Stop(GameObject& panel) {
    // Target and listeners stay, so enabling the spring again continues the same move.
    if (auto* spring = panel.GetComponent<SpringPanel>()) spring->SetEnabled(false);
}

void SpringPanel::AdvanceTowardsPosition() {
    auto& o = gameObject();
    Vec3 way = target - o.LocalPosition();
    // On the last step the whole remaining way is taken, so the object ends exactly at the target.
    const bool isThere = strength >= 100 || glm::length(way) < 0.5f;
    // The share of the way depends on the time passed, so the speed is the same at any frame rate.
    // Strength 8 covers 1 - exp(-0.8), about 55%, in 0.1 seconds. Unscaled time keeps it moving
    // when the game's time stands still.
    if (!isThere) way *= 1 - std::exp(-strength * World::Get().clock().unscaledDeltaTime);
    if (auto* view = o.GetComponent<ScrollView>()) {
        view->MoveRelative(way);
    } else {
        o.SetLocalPosition(o.LocalPosition() + way);
        if (auto* panel = o.GetComponent<Panel>()) panel->clipOffset -= Vec2(way);
    }
    // Switched off before the events, so a listener can begin the next spring without it being
    // disabled here.
    if (isThere) SetEnabled(false);
    // onUpdate may destroy this object.
    const Ref<SpringPanel> self = this;
    onUpdate();
    if (isThere && self) onFinished();
}

void SpringPanel::Fields(Binder& b) {
    b("target", target);
    b("strength", strength);
}

// ---- position of the content

Panel& ScrollView::GetPanel() const { return gameObject().NeedComponent<Panel>(); }

// Goes through the children on each call, as nothing is stored. Callers that need the value twice
// should keep it.
Area ScrollView::Bounds() const {
    Area all;
    for (auto* child : gameObject().Children())
        if (const Area area = AreaOf(*child, gameObject()); !area.isEmpty) all.Add(area.min), all.Add(area.max);
    return all;
}

Rect ScrollView::ViewRect() const {
    const auto& panel = GetPanel();
    const Rect r = panel.ClipRect();
    // Content in the faded border isn't fully visible, so it doesn't count. A width of 400 with a
    // softness of 10 leaves 380.
    const Vec2 soft = panel.clipping == Panel::Clipping::SoftClip ? panel.clipSoftness : Vec2(0);
    return {r.x + soft.x, r.y + soft.y, std::max(r.width - 2 * soft.x, 0.0f), std::max(r.height - 2 * soft.y, 0.0f)};
}

Vec2 ScrollView::Along(Vec2 v) const {
    switch (movement) {
        case Movement::Horizontal:
            return {v.x, 0};
        case Movement::Vertical:
            return {0, v.y};
        case Movement::Custom:
            return v * customMovement;
        default:
            return v;
    }
}

bool ScrollView::ShouldMove() const {
    if (!IsActiveAndEnabled()) return false;
    if (!disableDragIfFits) return true;
    const Vec2 size = Along(Bounds().Size());
    const Rect view = ViewRect();
    // Along sets a direction without movement to 0, so only directions in which the view can move
    // make it scroll.
    return size.x > view.width + 0.5f || size.y > view.height + 0.5f;
}

// Content that is smaller than the view is placed by its pivot. Larger content must cover the view.
Vec2 ScrollView::Overlap() const {
    // Returns the move that brings the content back to an allowed place, or 0 if it is there. In a
    // view from 0 to 400, content of 1000 that starts at 50 leaves a gap and gives -50. Content of
    // 100 that starts at 0 gives 200 - 50 = 150 with a centered pivot.
    const Area content = Bounds();
    if (content.isEmpty) return Vec2(0);
    const Rect view = ViewRect();
    const Vec2 low(view.x, view.y), room(view.width, view.height), high = low + room;
    const Vec2 part = PivotPoint(contentPivot);
    Vec2 way(0);
    for (int i = 0; i < 2; ++i) {
        if (content.Size()[i] <= room[i])
            way[i] = (low[i] + room[i] * part[i]) - (content.min[i] + content.Size()[i] * part[i]);
        else if (content.min[i] > low[i])
            way[i] = low[i] - content.min[i];
        else if (content.max[i] < high[i])
            way[i] = high[i] - content.max[i];
    }
    return {CanMoveHorizontally() ? way.x : 0, CanMoveVertically() ? way.y : 0};
}

Vec2 ScrollView::DragAmount() const {
    const Area content = Bounds();
    const Rect view = ViewRect();
    // 0 is the left or upper end, 1 the right or lower end. If 600 units don't fit and 150 have
    // passed the left edge, the result is 0.25. Content pulled beyond its end still gives 0 or 1.
    const auto part = [](float free, float passed) { return free > 0.5f ? std::clamp(passed / free, 0.0f, 1.0f) : 0; };
    return {part(content.Size().x - view.width, view.x - content.min.x),
            part(content.Size().y - view.height, content.max.y - (view.y + view.height))};
}

// ---- moves

void ScrollView::MoveRelative(Vec2 way) {
    // Moves of the view end up here, so that position, clip offset, listeners and scroll bars stay
    // in step. A move of 0 sends no event.
    if (way == Vec2(0)) return;
    auto& o = gameObject();
    o.SetLocalPosition(o.LocalPosition() + Vec3(way, 0));
    GetPanel().clipOffset -= way;
    onMoved();
    UpdateScrollbars();
}

void ScrollView::SpringTo(Vec2 position, float strength, std::function<void()> finished) {
    // Otherwise the glide would go on against the spring.
    currentMomentum = Vec2(0);
    auto& spring = SpringPanel::Begin(gameObject(), {position, gameObject().LocalPosition().z}, strength);
    // Has to follow Begin, which clears the listeners.
    if (finished) spring.onFinished.Add(std::move(finished));
    if (strength >= 100) spring.Update();
}

bool ScrollView::RestrictWithinBounds(bool instant) {
    const Vec2 way = Overlap();
    if (glm::length(way) < 0.5f) return false;
    if (instant) {
        DisableSpring();
        MoveRelative(way);
    } else {
        // Strength 13 covers half of the way in about 0.05 seconds.
        SpringTo(Vec2(gameObject().LocalPosition()) + way, 13);
    }
    return true;
}

void ScrollView::SetDragAmount(float x, float y) {
    DisableSpring();
    const Area content = Bounds();
    if (content.isEmpty) return;
    const Rect view = ViewRect();
    const Vec2 free = glm::max(content.Size() - Vec2(view.width, view.height), Vec2(0));
    // The reverse of DragAmount: with 600 units that don't fit, x = 0.25 puts the left edge of the
    // content 150 units to the left of the view.
    const Vec2 want(view.x - free.x * x, view.y + view.height + free.y * y);
    const Vec2 way(want.x - content.min.x, want.y - content.max.y);
    MoveRelative({CanMoveHorizontally() ? way.x : 0, CanMoveVertically() ? way.y : 0});
}

void ScrollView::ResetPosition() {
    if (!IsActiveAndEnabled()) return;
    currentMomentum = Vec2(0);
    const Vec2 at = PivotPoint(contentPivot);
    // The pivot counts y from the bottom, the drag amount from the top.
    SetDragAmount(at.x, 1 - at.y);
    // SetDragAmount puts content that fits at the upper left. This moves it to its pivot.
    RestrictWithinBounds(true);
    // Needed although MoveRelative does it too, because a move of 0 returns early there.
    UpdateScrollbars();
}

// ---- scroll bars

bool ScrollView::FollowBars() {
    bool isNew = false;
    ScrollBar* const bars[] = {horizontalScrollBar.Get(), verticalScrollBar.Get()};
    for (int i = 0; i < 2; ++i) {
        auto& [bar, token] = heard_.bars[i];
        // The bars are fields that can change at any time, so they are compared with those
        // followed last.
        if (bar.Get() == bars[i]) continue;
        bar = bars[i];
        isNew = true;
        token = bar ? bar->onChange.Follow([this, i] {
            const Vec2 now = DragAmount();
            const float value = heard_.bars[i].bar->Value();
            // Ignores changes that come from UpdateScrollbars itself and differences too small to
            // see. Otherwise bar and content would keep moving each other.
            if (isShowingBars_ || std::abs(value - now[i]) < 1e-3f) return;
            if (i == 0)
                SetDragAmount(value, now.y);
            else
                SetDragAmount(now.x, value);
        })
                    : Event<void()>::Token();
    }
    return isNew;
}

void ScrollView::UpdateScrollbars() {
    if (isShowingBars_ || (!horizontalScrollBar && !verticalScrollBar)) return;
    FollowBars();
    // The size is at least 1, as it divides below. A view of 400 on content of 1000 gives seen =
    // 0.4.
    const Vec2 amount = DragAmount(), size = glm::max(Bounds().Size(), Vec2(1));
    const Rect view = ViewRect();
    const Vec2 seen = Vec2(view.width, view.height) / size;
    // Setting a bar can fire its onChange, which would move the content.
    isShowingBars_ = true;
    ScrollBar* const bars[] = {horizontalScrollBar.Get(), verticalScrollBar.Get()};
    for (int i = 0; i < 2; ++i) {
        if (!bars[i]) continue;
        bars[i]->SetBarSize(seen[i]);
        bars[i]->SetValue(amount[i]);
        bars[i]->SetAlpha(showScrollBars == ShowBars::Always || seen[i] < 0.999f ? 1 : 0);
    }
    isShowingBars_ = false;
}

// ---- the finger

void ScrollView::Press(bool isPressed) {
    // A lifted finger counts if its press was accepted, even if the content fits by now. Otherwise
    // the view would stay pressed.
    if (isPressed ? !ShouldMove() : !isPressed_) return;
    isPressed_ = isPressed;
    auto* spring = gameObject().GetComponent<SpringPanel>();
    if (isPressed) {  // it stops where it is
        wasSprung_ = spring && spring->Enabled();
        DisableSpring();
        isDragged_ = false;
        moved_ = Vec2(0);
        // Touching gliding content stops it. isMoving_ stays set, so after a tap LateUpdate still
        // ends the movement and calls onStoppedMoving.
        if (glm::length(currentMomentum) > 1)
            isMoving_ = true;
        else
            currentMomentum = Vec2(0);
        return;
    }
    const bool wasDragged = std::exchange(isDragged_, false);
    if (!wasDragged) {
        currentMomentum = Vec2(0);
        if (wasSprung_ && spring)
            spring->SetEnabled(true);  // the player didn't drag it, so the spring continues
        else if (restrictWithinPanel && isMoving_)
            RestrictWithinBounds(false);
        return;
    }
    isMoving_ = true;
    // The other effects have kept the content within its bounds during the drag.
    if (restrictWithinPanel && dragEffect == DragEffect::MomentumAndSpring) RestrictWithinBounds(false);
    // Comes after the spring, so a listener such as CenterOnChild can replace it with its own
    // target.
    onDragFinished();
}

void ScrollView::Drag(Vec2 pixels) {
    if (!isPressed_ || !ShouldMove()) return;
    auto& o = gameObject();
    const Vec2 now = Input::Get().position;
    // Converting two points on the screen gives the distance in units at any screen size. The
    // scale then turns it into the parent's space, in which the object moves.
    const Vec2 pulled = ScreenToLocal(o, now) - ScreenToLocal(o, now - pixels);
    Vec2 way = Along(pulled * Vec2(o.LocalScale()));
    if (way == Vec2(0)) return;
    if (!std::exchange(isDragged_, true)) {
        currentMomentum = Vec2(0);
        onDragStarted();
    }
    // Lifting the finger after a drag shouldn't click the object under it.
    UiEvents::Get().CancelClick();
    const Vec2 beyond = restrictWithinPanel ? Overlap() : Vec2(0);
    // If beyond is -50, the content is 50 too far to the right. A pull of 20 further right has the
    // opposite sign and becomes 10, while a pull back to the left counts in full.
    for (int i = 0; i < 2; ++i)
        if (beyond[i] * way[i] < 0) way[i] *= 0.5f;  // beyond its end, the content only follows half the way
    moved_ += way;
    MoveRelative(way);
    if (restrictWithinPanel && dragEffect != DragEffect::MomentumAndSpring) RestrictWithinBounds(true);
}

void ScrollView::Scroll(float wheel) {
    if (scrollWheelFactor == 0 || !ShouldMove()) return;
    DisableSpring();
    const Vec2 way(movement == Movement::Unrestricted ? 0 : wheel, -wheel);
    // Slowdown cancels out over the whole glide, so a wheel step of 1 with a factor of 0.25 moves
    // about 0.25 * 400 = 100 units. Quick steps add up.
    currentMomentum += Along(way) * (scrollWheelFactor * 400 * Slowdown);
    isMoving_ = true;
}

void ScrollView::OnDisable() { isPressed_ = isDragged_ = isMoving_ = false; }

void ScrollView::LateUpdate() {
    if (FollowBars()) UpdateScrollbars();
    // The touched object may have been destroyed or hidden. Then no event says that the finger was lifted.
    if (isPressed_ && !UiEvents::Get().Pressed()) Press(false);
    const float seconds = World::Get().clock().unscaledDeltaTime;
    // Without time passed there is no speed, and the division below would fail.
    if (seconds <= 0) return;
    if (isPressed_) {  // the speed for a flick, averaged over the last moments
        if (!isDragged_) return;
        // With a momentumAmount of 35, the content glides on at the speed of the finger.
        const Vec2 speed = moved_ / seconds * (momentumAmount / 35);
        // The older speed fades by the factor e in 0.05 seconds. A finger that rests for 0.15
        // seconds before it is lifted leaves about 5%, so nothing flies off.
        currentMomentum = glm::mix(currentMomentum, speed, 1 - std::exp(-seconds / 0.05f));
        moved_ = Vec2(0);
        return;
    }
    if (!isMoving_) return;
    auto* spring = gameObject().GetComponent<SpringPanel>();
    // The spring has control. isMoving_ stays set, so onStoppedMoving is called after the spring
    // has ended.
    if (spring && spring->Enabled()) {
        currentMomentum = Vec2(0);
        return;
    }
    if (glm::length(currentMomentum) > 5 && dragEffect != DragEffect::None) {
        MoveRelative(currentMomentum * seconds);
        currentMomentum *= std::exp(-Slowdown * seconds);
        onMomentumMove();
        // At an edge, Momentum stops at once and MomentumAndSpring springs back. Either way the
        // glide is over.
        if (restrictWithinPanel && RestrictWithinBounds(dragEffect == DragEffect::Momentum)) currentMomentum = Vec2(0);
        return;
    }
    currentMomentum = Vec2(0);
    isMoving_ = false;
    onStoppedMoving();
}

void ScrollView::Fields(Binder& b) {
    b("movement", movement, {"Horizontal", "Vertical", "Unrestricted", "Custom"});
    b("customMovement", customMovement);
    b("dragEffect", dragEffect, {"None", "Momentum", "MomentumAndSpring"});
    b("showScrollBars", showScrollBars, {"Always", "OnlyIfNeeded"});
    b("restrictWithinPanel", restrictWithinPanel);
    b("disableDragIfFits", disableDragIfFits);
    b("scrollWheelFactor", scrollWheelFactor);
    b("momentumAmount", momentumAmount);
    b("contentPivot", contentPivot,
      {"TopLeft", "Top", "TopRight", "Left", "Center", "Right", "BottomLeft", "Bottom", "BottomRight"});
    b.Optional("horizontalScrollBar", horizontalScrollBar);
    b.Optional("verticalScrollBar", verticalScrollBar);
}

ScrollView* DragScrollView::View() {
    // Searched on first use and again if the view was destroyed. A view set in the layout has
    // priority.
    if (!scrollView) scrollView = gameObject().GetComponentInParent<ScrollView>();
    return scrollView.Get();
}
void DragScrollView::OnPress(bool isPressed) {
    // If isDraggable is switched off during a press, the lifted finger isn't reported here. The
    // view's LateUpdate then ends the press.
    if (auto* view = isDraggable ? View() : nullptr) view->Press(isPressed);
}
void DragScrollView::OnDrag(Vec2 pixels) {
    if (auto* view = isDraggable ? View() : nullptr) view->Drag(pixels);
}
void DragScrollView::OnScroll(float wheel) {
    // The wheel works even if isDraggable is false.
    if (auto* view = View()) view->Scroll(wheel);
}
void DragScrollView::Fields(Binder& b) {
    b.Optional("scrollView", scrollView);
    b("isDraggable", isDraggable);
}
}  // namespace engine
