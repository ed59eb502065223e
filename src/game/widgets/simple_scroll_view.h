// A list of any length, vertical or horizontal like its view. It reuses a few plates for all rows, and the caller fills
// them:
//     list->CreateScrollView(int(people.size()), [this](int row, GameObject& plate) { … people[row] … });
// If rows have pictures, the caller also returns their files. The list appears when the files of the first visible rows
// are loaded. The others load later, visible rows first, and then the row is filled again. So fill a plate only with
// pictures that are loaded (GameAssets::Load), and clear the others. Otherwise it may show the picture of another row.
#pragma once
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/widgets/wrap_contents.h"

namespace quivel {
class SimpleScrollViewUI : public engine::Component {
public:
    enum class VerticalMovement { Top, Center, Bottom };
    using GameObject = engine::GameObject;
    using InitializePlate = std::function<void(int index, GameObject& plate)>;  // the plate may come from another row
    using FilesOf = std::function<std::vector<std::string>(int index)>;
    using Then = std::function<void()>;

    void CreateScrollView(int contentsNum, InitializePlate, FilesOf = {}, Then onShown = {});
    // For different types of plates. Each entry is the index of the original for its row.
    void CreateScrollView(std::vector<int> indexes, InitializePlate);
    void FillAgain();        // fills the visible rows again, because their content has changed
    void ResetScrollView();  // scrolls to the top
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
        int row = -1;  // its current row; -1: none
    };
    void Show(const std::vector<int>& indexes);
    void OnInitializeItem(GameObject& plate, int realIndex);
    void LoadPictures();
    void LoadRow(int row);
    void MoveTo(float way);
    bool IsVertical() const { return _scrollView->movement == engine::ScrollView::Movement::Vertical; }
    float PlateSize() const { return float(_wrapContent->itemSize); }

    int SCROLL_OBJECT_NUM = 6;  // must fill the view, plus one row
    engine::Ref<engine::ScrollView> _scrollView;
    engine::Ref<engine::WrapList> _wrapContent;
    engine::Ref<WrapContentsScrollBarSize> _wrapContentScrollBarSize;
    engine::Ref<engine::ScrollBar> _scrollBar;
    engine::Ref<GameObject> _plateOriginal;
    std::vector<engine::Ref<GameObject>> _plateOriginals;
    std::vector<Plate> _plateList;
    int _contentsNum = 0, ahead_ = 0;  // ahead_: the first row whose pictures weren't requested yet
    InitializePlate _initializePlate;
    FilesOf filesOf_;
    AssetGroup firstFiles_;
    std::vector<AssetGroup> files_;  // for each row
};

// A touch area that scrolls several views together.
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
