// Children in rows, and panels larger than what they show.
#pragma once
#include "events.h"
#include "widget.h"

namespace engine {
// What the widgets below an object cover, in the space of another one. Empty without any.
struct Area {
    Vec2 min{0}, max{0};
    bool isEmpty = true;
    void Add(Vec2 p);
    Vec2 Size() const { return max - min; }
};
Area AreaOf(const GameObject& content, const GameObject& space, bool inactiveToo = false);

class Grid : public Component {
public:
    enum class Arrangement { Horizontal, Vertical, CellSnap };
    enum class Sorting { None, Alphabetic, Horizontal, Vertical, Custom };
    Arrangement arrangement = Arrangement::Horizontal;
    Sorting sorting = Sorting::None;
    Pivot pivot = Pivot::TopLeft;
    int maxPerLine = 0;  // 0: all in one
    float cellWidth = 200, cellHeight = 200;
    bool hideInactive = true, animateSmoothly = false;
    std::function<int(const GameObject&, const GameObject&)> onCustomSort;
    Event<void()> onReposition;
    bool repositionNow = false;  // at the next update

    std::vector<GameObject*> GetChildList() const;
    void Reposition();
    void Start() override { Reposition(); }
    void LateUpdate() override;
    void Fields(Binder&) override;
};

class Table : public Component {  // cells as large as what they hold
public:
    enum class Direction { Down, Up };
    int columns = 0;  // 0: all in one line
    Direction direction = Direction::Down;
    Grid::Sorting sorting = Grid::Sorting::None;
    Pivot pivot = Pivot::TopLeft, cellAlignment = Pivot::TopLeft;
    bool hideInactive = true;
    Vec2 padding{0};
    std::function<int(const GameObject&, const GameObject&)> onCustomSort;
    Event<void()> onReposition;
    bool repositionNow = false;

    std::vector<GameObject*> GetChildList() const;
    void Reposition();
    void Start() override { Reposition(); }
    void LateUpdate() override;
    void Fields(Binder&) override;
};

class ScrollBar;
// Beside a panel that clips: the panel moves one way, its clip the other.
class ScrollView : public Component {
public:
    enum class Movement { Horizontal, Vertical, Unrestricted };
    enum class DragEffect { None, Momentum, MomentumAndSpring };
    Movement movement = Movement::Horizontal;
    DragEffect dragEffect = DragEffect::MomentumAndSpring;
    bool restrictWithinPanel = true, disableDragIfFits = false;
    float scrollWheelFactor = 0.25f, momentumAmount = 35;
    Pivot contentPivot = Pivot::TopLeft;
    Ref<ScrollBar> horizontalScrollBar, verticalScrollBar;
    Event<void()> onDragStarted, onDragFinished, onMomentumMove, onStoppedMoving;

    Panel& GetPanel() const;
    Area Bounds() const;  // of the content, in the panel's space
    bool ShouldMove() const;
    bool IsDragging() const { return dragging_; }
    void ResetPosition();
    void SetDragAmount(float x, float y);  // 0 to 1 from the top left
    Vec2 DragAmount() const;
    void MoveRelative(Vec2);
    void SpringTo(Vec2 position, float strength, std::function<void()> finished = {});  // 100 and more: at once
    void DisableSpring();
    bool RestrictWithinBounds(bool instant);
    void UpdateScrollbars();

    void Press(bool);
    void Drag(Vec2 pixels);
    void Scroll(float);

    void Start() override;
    void LateUpdate() override;
    void Fields(Binder&) override;

private:
    Vec2 Overlap() const;  // how far the content has left its place
    Vec2 Along(Vec2) const;
    Vec2 momentum_{0}, target_{0};
    float strength_ = 0;
    std::function<void()> finished_;
    bool dragging_ = false, moving_ = false, isScrollbar_ = false;
};

class DragScrollView : public PointerTarget {  // on whatever the finger takes hold of
public:
    Ref<ScrollView> scrollView;  // none: the nearest above
    void Start() override;
    void OnPress(bool) override;
    void OnDrag(Vec2) override;
    void OnScroll(float) override;
    void Fields(Binder&) override;
};

// A few children stand for a long list: those that leave come back at the other end.
class WrapContent : public Component {
public:
    int itemSize = 100;
    int minIndex = 0, maxIndex = 0;  // of the real rows; both 0: endless. A list downwards has them from 1 - N to 0.
    bool cullContent = true, hideInactive = false;
    std::function<void(GameObject&, int wrapIndex, int realIndex)> onInitializeItem;

    void SortBasedOnScrollMovement();
    void SortAlphabetically();
    void WrapAll();  // after its view has moved
    void Start() override;
    void LateUpdate() override;
    void Fields(Binder&) override;

private:
    void ResetChildPositions();
    void UpdateItem(GameObject&, int index);
    bool IsHorizontal() const;
    std::vector<Ref<GameObject>> children_;
    Ref<ScrollView> view_;
    Vec2 seen_{1e9f};
    bool first_ = true;
};

class CenterOnChild : public Component {
public:
    float springStrength = 8, nextPageThreshold = 0;
    Event<void()> onFinished;
    Event<void(GameObject&)> onCenter;
    GameObject* CenteredObject() const { return centered_.Get(); }
    void Recenter();
    void CenterOn(GameObject&);
    void Start() override;
    void Fields(Binder&) override;

private:
    Ref<GameObject> centered_;
    Event<void()>::Token released_;
};
}  // namespace engine
