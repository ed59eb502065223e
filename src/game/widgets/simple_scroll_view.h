// A list downwards, or to the right where its view moves that way, however long: a few plates stand for all its rows,
// and whoever shows it fills them.
//     list->CreateScrollView(int(people.size()), [this](int row, GameObject& plate) { … people[row] … });
// Rows with pictures name the files they need. The list appears when those of its first rows are there; the others come
// while it is in use, first what is looked at, and then their row is filled once more. So fill a plate with what is
// loaded (GameAssets::Load) and with nothing where it isn't, and no row ever shows a picture of another.
#pragma once
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/widgets/wrap_contents.h"

namespace quivel {
class SimpleScrollViewUI : public engine::Component {
public:
    enum class VerticalMovement { Top, Center, Bottom };
    using GameObject = engine::GameObject;
    using InitializePlate = std::function<void(int index, GameObject& plate)>;  // also for one that was another's
    using FilesOf = std::function<std::vector<std::string>(int index)>;
    using Then = std::function<void()>;

    void CreateScrollView(int contentsNum, InitializePlate, FilesOf = {}, Then onShown = {});
    // Plates that differ: each is made from the original that its entry names, and keeps that look.
    void CreateScrollView(std::vector<int> indexes, InitializePlate);
    void FillAgain();        // the rows that are seen: they tell something else
    void ResetScrollView();  // to the top
    void SetVisiable(bool isVisiable);

    void CenteringPlate();
    bool IsAllPlateWithinPanel() const;
    void MovePlateByIndex(int index, VerticalMovement, bool allowMargin);
    bool HasMarginOnTopAfterMove(int index, VerticalMovement, float viewPanelHeight, float plateSize) const;
    bool HasMarginOnButtonAfterMove(int index, VerticalMovement, float viewPanelHeight, float plateSize) const;
    static float CalcVerticalMovementOffset(VerticalMovement, float viewPanelHeight, float plateSize);

    std::vector<GameObject*> ActivePlateList() const;
    int ScrollObjectNum() const { return SCROLL_OBJECT_NUM; }
    GameObject& Original() const { return *_plateOriginal; }
    engine::ScrollView& ScrollView() const { return *_scrollView; }

    void Update() override { LoadPictures(); }
    void Fields(engine::Binder&) override;

private:
    struct Plate {
        engine::Ref<GameObject> object;
        int row = -1;  // that it shows; -1: none
    };
    void Show(const std::vector<int>& indexes);
    void OnInitializeItem(GameObject& plate, int realIndex);
    void LoadPictures();
    void LoadRow(int row);
    void MoveTo(float way);
    bool IsVertical() const { return _scrollView->movement == engine::ScrollView::Movement::Vertical; }
    float PlateSize() const { return float(_wrapContent->itemSize); }

    int SCROLL_OBJECT_NUM = 6;  // enough for the view and one row more
    engine::Ref<engine::ScrollView> _scrollView;
    engine::Ref<engine::WrapList> _wrapContent;
    engine::Ref<WrapContentsScrollBarSize> _wrapContentScrollBarSize;
    engine::Ref<engine::ScrollBar> _scrollBar;
    engine::Ref<GameObject> _plateOriginal;
    std::vector<engine::Ref<GameObject>> _plateOriginals;
    std::vector<Plate> _plateList;
    int _contentsNum = 0, ahead_ = 0;  // ahead_: the first row whose pictures nobody has asked for
    InitializePlate _initializePlate;
    FilesOf filesOf_;
    AssetGroup firstFiles_;
    std::vector<AssetGroup> files_;  // of each row
};

// A touch area that moves several views together.
class UIDragMultiScrollView : public engine::PointerTarget {
public:
    void AddScrollView(engine::ScrollView&);
    void RemoveScrollView(engine::ScrollView&);
    engine::Event<void(bool isPressed)> OnPressCallback;
    engine::Event<void(float delta)> OnScrollCallback;
    void OnPress(bool isPressed) override;
    void OnDrag(engine::Vec2 pixels) override;
    void OnScroll(float delta) override;
    void Fields(engine::Binder& b) override { b("scrollViewList", _scrollViewList, 0); }

private:
    std::vector<engine::Ref<engine::ScrollView>> _scrollViewList;
};
}  // namespace quivel
