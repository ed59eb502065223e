// Arranges children in rows and columns. Also long lists, of which only a few rows exist.
#pragma once
#include "scroll_view.h"

namespace engine {
class Grid : public Component {
public:
    enum class Arrangement { Horizontal, Vertical, CellSnap };
    enum class Sorting { None, Alphabetic, Horizontal, Vertical, Custom };
    Arrangement arrangement = Arrangement::Horizontal;
    Sorting sorting = Sorting::None;  // Alphabetic: names that are numbers are compared as numbers
    Pivot pivot = Pivot::TopLeft;
    int maxPerLine = 0;  // 0: everything in one line
    float cellWidth = 200, cellHeight = 200;
    bool hideInactive = true, animateSmoothly = false;
    Callback<int(const GameObject&, const GameObject&)> onCustomSort;  // below 0: the first object comes first
    Event<void()> onReposition;
    bool repositionNow = false;  // at the next update

    std::vector<GameObject*> GetChildList() const;
    void Reposition();
    void Start() override { Reposition(); }
    void LateUpdate() override;
    void Fields(Binder&) override;
};

class Table : public Component {  // cells as large as their content
public:
    enum class Direction { Down, Up };
    int columns = 0;  // 0: everything in one line
    Direction direction = Direction::Down;
    Grid::Sorting sorting = Grid::Sorting::None;
    Pivot pivot = Pivot::TopLeft, cellAlignment = Pivot::TopLeft;
    bool hideInactive = true;
    Vec2 padding{0};
    Callback<int(const GameObject&, const GameObject&)> onCustomSort;
    Event<void()> onReposition;
    bool repositionNow = false;

    std::vector<GameObject*> GetChildList() const;
    void Reposition();
    void Start() override { Reposition(); }
    void LateUpdate() override;
    void Fields(Binder&) override;
};

// A long list with only a few children. Those that leave the view appear again at the other end.
class WrapList : public Component {
public:
    int itemSize = 100;
    // Range of the real rows. A vertical list counts down from 0 at the top, so N rows are 1 - N to 0.
    int minIndex = 0, maxIndex = 0;
    bool noLimit = true;  // endless, if minIndex and maxIndex are equal
    bool cullContent = true, hideInactive = false;
    Callback<void(GameObject&, int wrapIndex, int realIndex)> onInitializeItem;

    void SortBasedOnScrollMovement();
    // Call it after the view has moved. Returns true if no child had to move to the other end.
    virtual bool WrapContent();

    void Start() override;
    void LateUpdate() override;
    void Fields(Binder&) override;

protected:
    virtual void ResetChildPositions();
    virtual void UpdateItem(GameObject& item, int index);
    bool IsAllowed(int realIndex) const;
    bool IsHorizontal() const { return view_ && view_->movement == ScrollView::Movement::Horizontal; }
    bool FindView();
    std::vector<Ref<GameObject>> children_;
    Ref<ScrollView> view_;
    bool isFirstTime_ = true;

private:
    struct Heard {
        Heard() = default;
        Heard(const Heard&) {}
        Ref<ScrollView> view;
        Event<void()>::Token token;
    } heard_;
    Vec2 seen_{0};
    bool isWrapping_ = false;
};

// Moves one of its children to the middle of the view when the player lets go.
class CenterOnChild : public Component {
public:
    float springStrength = 8;     // 100: jumps at once
    float nextPageThreshold = 0;  // if the player drags farther than this, in units, the next page is chosen; 0: off
    Event<void()> onFinished;
    Event<void(GameObject&)> onCenter;
    void Recenter();
    void CenterOn(GameObject&);
    void Start() override;
    void OnEnable() override;
    void OnDisable() override;
    void Fields(Binder&) override;

protected:
    virtual std::vector<GameObject*> Candidates() const;

private:
    Ref<GameObject> centered_;
    struct Heard {
        Heard() = default;
        Heard(const Heard&) {}
        Event<void()>::Token token;
    } heard_;
};
}  // namespace engine
