// Children in rows and columns, and long lists of which only a few rows exist.
#pragma once
#include "scroll_view.h"

namespace engine {
class Grid : public Component {
public:
    enum class Arrangement { Horizontal, Vertical, CellSnap };
    enum class Sorting { None, Alphabetic, Horizontal, Vertical, Custom };
    Arrangement arrangement = Arrangement::Horizontal;
    Sorting sorting = Sorting::None;  // alphabetic: names that are numbers count as numbers
    Pivot pivot = Pivot::TopLeft;
    int maxPerLine = 0;  // 0: all in one
    float cellWidth = 200, cellHeight = 200;
    bool hideInactive = true, animateSmoothly = false;
    Callback<int(const GameObject&, const GameObject&)> onCustomSort;  // below 0: the first comes first
    Event<void()> onReposition;
    bool repositionNow = false;  // with the next update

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
    Callback<int(const GameObject&, const GameObject&)> onCustomSort;
    Event<void()> onReposition;
    bool repositionNow = false;

    std::vector<GameObject*> GetChildList() const;
    void Reposition();
    void Start() override { Reposition(); }
    void LateUpdate() override;
    void Fields(Binder&) override;
};

// A few children stand for a long list: those that leave the view come back at its other end.
class WrapList : public Component {
public:
    int itemSize = 100;
    // Of the real rows. A list downwards has 0 at the top and counts below 0: N rows are 1 - N to 0.
    int minIndex = 0, maxIndex = 0;
    bool noLimit = true;  // with both the same: endless
    bool cullContent = true, hideInactive = false;
    Callback<void(GameObject&, int wrapIndex, int realIndex)> onInitializeItem;

    void SortBasedOnScrollMovement();
    // After its view has moved. Whether every child was within reach, so that nothing is left to do.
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

// Brings one of its children to the middle of the view whenever the finger lets go.
class CenterOnChild : public Component {
public:
    float springStrength = 8;     // 100: at once
    float nextPageThreshold = 0;  // a shorter pull, in units, is enough for the next one; 0: none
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
