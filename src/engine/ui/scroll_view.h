// A panel that shows a part of larger content. To scroll, the panel moves one way and its visible area the other way,
// so that the view stays in place.
#pragma once
#include "area.h"
#include "events.h"
#include "widget.h"

namespace engine {
class ScrollBar;
class ScrollView;

// Pulls a panel to a position, then disables itself.
class SpringPanel : public Component {
public:
    Vec3 target{0};
    float strength = 10;
    Event<void()> onFinished, onUpdate;  // onUpdate: after each step
    // With a strength of 100 or more, it jumps there in one step.
    static SpringPanel& Begin(GameObject& panel, Vec3 position, float strength);
    static void Stop(GameObject& panel);
    void Update() override { AdvanceTowardsPosition(); }
    void Fields(Binder&) override;

protected:
    virtual void AdvanceTowardsPosition();
};

class ScrollView : public Component {
public:
    enum class Movement { Horizontal, Vertical, Unrestricted, Custom };
    enum class DragEffect { None, Momentum, MomentumAndSpring };
    enum class ShowBars { Always, OnlyIfNeeded };
    Movement movement = Movement::Horizontal;
    Vec2 customMovement{1, 0};  // how far each axis follows the finger; 0, 0: it doesn't move
    DragEffect dragEffect = DragEffect::MomentumAndSpring;
    ShowBars showScrollBars = ShowBars::OnlyIfNeeded;
    bool restrictWithinPanel = true, disableDragIfFits = false;
    float scrollWheelFactor = 0.25f;  // 0: the wheel has no effect
    float momentumAmount = 35;        // 35: after a flick, the content glides on as fast as the finger moved
    Vec2 currentMomentum{0};          // in units a second
    Pivot contentPivot = Pivot::TopLeft;
    Ref<ScrollBar> horizontalScrollBar, verticalScrollBar;  // 0: left or top
    Event<void()> onDragStarted, onDragFinished, onMomentumMove, onStoppedMoving;
    Event<void()> onMoved;  // raised for every move, whatever caused it

    Panel& GetPanel() const;
    Area Bounds() const;    // area of the content, in the panel's coordinates
    Rect ViewRect() const;  // visible area in the same coordinates, without the soft edges
    bool CanMoveHorizontally() const { return Along(Vec2(1)).x != 0; }
    bool CanMoveVertically() const { return Along(Vec2(1)).y != 0; }
    bool ShouldMove() const;
    bool IsDragging() const { return isDragged_; }

    void ResetPosition();                  // moves to the start, which depends on contentPivot
    void SetDragAmount(float x, float y);  // 0 to 1, from the top left
    Vec2 DragAmount() const;
    void MoveRelative(Vec2);
    void SpringTo(Vec2 position, float strength, std::function<void()> finished = {});
    void DisableSpring() { SpringPanel::Stop(gameObject()); }
    bool RestrictWithinBounds(bool instant);  // returns true if it was outside
    void UpdateScrollbars();

    void Press(bool);
    void Drag(Vec2 pixels);
    void Scroll(float);

    void Start() override { UpdateScrollbars(); }
    void OnDisable() override;
    void LateUpdate() override;
    void Fields(Binder&) override;

private:
    Vec2 Along(Vec2) const;
    Vec2 Overlap() const;  // distance from the content to its proper place
    bool FollowBars();     // returns true if the bars have changed
    struct Followed {
        Ref<ScrollBar> bar;
        Event<void()>::Token token;
    };
    struct Heard {  // a copy follows its own bars
        Heard() = default;
        Heard(const Heard&) {}
        Followed bars[2];
    } heard_;
    Vec2 moved_{0};  // by the finger, since the last frame
    bool isPressed_ = false, isDragged_ = false, isMoving_ = false, wasSprung_ = false, isShowingBars_ = false;
};

class DragScrollView : public PointerTarget {  // on the object that the player touches to scroll
public:
    Ref<ScrollView> scrollView;  // null: the nearest one above
    bool isDraggable = true;     // false: only the wheel scrolls
    void OnPress(bool) override;
    void OnDrag(Vec2) override;
    void OnScroll(float) override;
    void Fields(Binder&) override;

private:
    ScrollView* View();
};
}  // namespace engine
