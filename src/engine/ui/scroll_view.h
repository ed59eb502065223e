// A panel larger than what it shows. The panel moves one way, its clip the other, so that the view stays in its place.
#pragma once
#include "area.h"
#include "events.h"
#include "widget.h"

namespace engine {
class ScrollBar;
class ScrollView;

// Draws a panel to a place. It switches itself off when it is there.
class SpringPanel : public Component {
public:
    Vec3 target{0};
    float strength = 10;
    Event<void()> onFinished, onUpdate;  // onUpdate: with every step
    // From a strength of 100 on the first step is the last one.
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
    Vec2 customMovement{1, 0};  // how far each axis follows the finger; 0, 0 holds it
    DragEffect dragEffect = DragEffect::MomentumAndSpring;
    ShowBars showScrollBars = ShowBars::OnlyIfNeeded;
    bool restrictWithinPanel = true, disableDragIfFits = false;
    float scrollWheelFactor = 0.25f;  // 0: a wheel doesn't move it
    float momentumAmount = 35;
    Vec2 currentMomentum{0};  // units a second
    Pivot contentPivot = Pivot::TopLeft;
    Ref<ScrollBar> horizontalScrollBar, verticalScrollBar;  // 0 is the left and the top
    Event<void()> onDragStarted, onDragFinished, onMomentumMove, onStoppedMoving;
    Event<void()> onMoved;  // whatever moved it

    Panel& GetPanel() const;
    Area Bounds() const;    // of the content, in the panel's space
    Rect ViewRect() const;  // what is seen of that space, without the soft edges
    bool CanMoveHorizontally() const { return Along(Vec2(1)).x != 0; }
    bool CanMoveVertically() const { return Along(Vec2(1)).y != 0; }
    bool ShouldMove() const;
    bool IsDragging() const { return isDragged_; }

    void ResetPosition();                  // to its start, as the content's pivot says
    void SetDragAmount(float x, float y);  // 0 to 1 from the top left
    Vec2 DragAmount() const;
    void MoveRelative(Vec2);
    void SpringTo(Vec2 position, float strength, std::function<void()> finished = {});
    void DisableSpring() { SpringPanel::Stop(gameObject()); }
    bool RestrictWithinBounds(bool instant);  // whether it had left them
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
    Vec2 Overlap() const;  // how far the content is from where it belongs
    bool FollowBars();     // whether it has others than before
    struct Followed {
        Ref<ScrollBar> bar;
        Event<void()>::Token token;
    };
    struct Heard {  // a copy listens to its own bars
        Heard() = default;
        Heard(const Heard&) {}
        Followed bars[2];
    } heard_;
    Vec2 moved_{0};  // since the last frame, by the finger
    bool isPressed_ = false, isDragged_ = false, isMoving_ = false, wasSprung_ = false, isShowingBars_ = false;
};

class DragScrollView : public PointerTarget {  // on whatever the finger takes hold of
public:
    Ref<ScrollView> scrollView;  // none: the nearest above
    bool isDraggable = true;     // off: only the wheel moves it
    void OnPress(bool) override;
    void OnDrag(Vec2) override;
    void OnScroll(float) override;
    void Fields(Binder&) override;

private:
    ScrollView* View();
};
}  // namespace engine
