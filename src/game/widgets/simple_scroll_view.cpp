/*
 * Fills a scroll view with a short list of plates that change rows during scrolling. Both
 * CreateScrollView overloads store the callbacks and lead to Show, which clones the plates and
 * connects OnInitializeItem to the wrap list. The wrap list reports the index of a plate, and
 * OnInitializeItem turns it into a row and calls the fill callback. LoadPictures runs on Update,
 * requests files by row and has a row filled again when they arrive. Scrolling to a position goes
 * through MoveTo. UIDragMultiScrollView works apart from this and passes the input of one touch
 * area on to its views.
 */
#include "game/widgets/simple_scroll_view.h"

#include <algorithm>

#include "engine/ui/controls.h"

namespace quivel {
using engine::GameObject;

// ---- rows
void SimpleScrollViewUI::CreateScrollView(int contentsNum, InitializePlate fill, FilesOf filesOf, Then onShown) {
    _contentsNum = contentsNum;
    _initializePlate = std::move(fill);
    filesOf_ = std::move(filesOf);
    auto const former = std::exchange(files_, {});  // released last, so that assets in both lists stay loaded
    ahead_ = 0;
    auto const show = [this, onShown = std::move(onShown)] {
        Show({});
        if (onShown) onShown();
    };
    if (!filesOf_) {
        firstFiles_.Release();
        return show();
    }
    files_.resize(std::size_t(contentsNum));
    std::vector<std::string> first;
    // With 6 plates and 100 rows this collects the files of rows 0 to 5, with 3 rows those of rows
    // 0 to 2.
    for (int row = 0; row < std::min(contentsNum, SCROLL_OBJECT_NUM); ++row)
        for (auto& file : filesOf_(row)) first.push_back(std::move(file));
    firstFiles_.Load(std::move(first), show);
}
void SimpleScrollViewUI::CreateScrollView(std::vector<int> indexes, InitializePlate fill) {
    _contentsNum = int(indexes.size());
    _initializePlate = std::move(fill);
    // An empty filesOf_ makes LoadPictures return at once, so this kind of list requests no files.
    filesOf_ = {};
    firstFiles_.Release();  // cancels a list that is still loading
    files_.clear();
    Show(indexes);
}
// Replaces all plates. Pointers from ActivePlateList refer to destroyed plates afterwards.
void SimpleScrollViewUI::Show(const std::vector<int>& indexes) {
    for (auto& plate : _plateList) {
        if (!plate.object) continue;
        plate.object->SetActive(false);
        plate.object->Destroy();
    }
    _plateList.clear();
    SetVisiable(true);
    if (_plateOriginal) _plateOriginal->SetActive(false);
    for (auto& original : _plateOriginals) original->SetActive(false);

    auto& parent = _wrapContent->gameObject();
    // The parent stays inactive until the plates, the index limits and the callback are all set.
    parent.SetActive(false);
    _wrapContent->cullContent = _wrapContent->noLimit = false;
    for (int i = 0; i < std::min(_contentsNum, SCROLL_OBJECT_NUM); ++i) {
        // Entry i picks the original of plate i, and at() throws if there is no such original.
        // With empty indexes, _plateOriginal is cloned and must be set.
        auto const& original = _plateOriginals.empty() || indexes.empty()
                                   ? _plateOriginal
                                   : _plateOriginals.at(std::size_t(indexes[std::size_t(i)]));
        auto& plate = engine::AddChild(parent, *original);
        plate.SetLayer(parent.layer, true);
        plate.SetActive(false);
        _plateList.push_back({plate});
    }
    // A vertical list counts its indexes downwards: 10 rows give -9 to 0, while a horizontal list
    // gets 0 to 9. An empty list gets 0 to 0, and OnInitializeItem then hides a plate reported for
    // index 0.
    int const last = std::max(_contentsNum - 1, 0);
    _wrapContent->minIndex = IsVertical() ? -last : 0;
    _wrapContent->maxIndex = IsVertical() ? 0 : last;
    _wrapContent->onInitializeItem = [this](GameObject& plate, int, int realIndex) {
        OnInitializeItem(plate, realIndex);
    };
    parent.SetActive(true);
    ResetScrollView();
}
void SimpleScrollViewUI::FillAgain() {
    // Goes by index and copies the plate, because the callback may change _plateList while this
    // loop runs.
    for (std::size_t i = 0; i < _plateList.size(); ++i)
        if (auto const plate = _plateList[i]; plate.row >= 0 && plate.object)
            _initializePlate(plate.row, *plate.object);
}
void SimpleScrollViewUI::ResetScrollView() {
    _wrapContentScrollBarSize->ContentUpdate();
    _wrapContent->SortBasedOnScrollMovement();
    MoveTo(0);
}
// Takes index -3 of a vertical list as row 3. An index outside the list hides the plate and sets
// its row to -1, so FillAgain and LoadPictures skip it. The callback comes last, because it may
// change _plateList and make the found position invalid.
void SimpleScrollViewUI::OnInitializeItem(GameObject& object, int realIndex) {
    auto const plate = std::ranges::find_if(_plateList, [&](auto& p) { return p.object.Get() == &object; });
    if (plate == _plateList.end()) return;
    int const row = IsVertical() ? -realIndex : realIndex;
    bool const isRow = row >= 0 && row < _contentsNum;
    plate->row = isRow ? row : -1;
    object.SetActive(isRow);
    if (isRow) _initializePlate(row, object);
}
void SimpleScrollViewUI::SetVisiable(bool isVisiable) {
    _scrollView->gameObject().SetActive(isVisiable);
    if (_scrollBar) _scrollBar->gameObject().SetActive(isVisiable);
}
std::vector<GameObject*> SimpleScrollViewUI::ActivePlateList() const {
    std::vector<GameObject*> active;
    for (auto& plate : _plateList)
        if (plate.object && plate.object->ActiveInHierarchy()) active.push_back(plate.object.Get());
    return active;
}

// ---- pictures of rows
void SimpleScrollViewUI::LoadPictures() {
    // While the first files are loading, _plateList may still hold the plates of the former list,
    // so no rows are requested for them.
    if (!filesOf_ || !firstFiles_.IsLoaded()) return;
    bool isWaiting = false;
    for (std::size_t i = 0; i < _plateList.size(); ++i) {  // by index, because filling a row may change the list
        int const row = _plateList[i].row;
        if (row < 0) continue;
        LoadRow(row);
        isWaiting |= std::size_t(row) < files_.size() && files_[std::size_t(row)].IsLoading();
    }
    // Only one row a frame, because several at once would delay the frame.
    while (ahead_ < int(files_.size()) && files_[std::size_t(ahead_)].IsLoaded()) ++ahead_;
    // Rows outside the view are requested when no visible row is waiting. A row that is still
    // loading holds ahead_ in place. With rows 0 to 5 visible and loaded, row 6 is requested, and
    // row 7 follows once row 6 is loaded.
    if (!isWaiting && ahead_ < int(files_.size())) LoadRow(ahead_);
}
void SimpleScrollViewUI::LoadRow(int row) {
    // A negative row becomes a huge number in this cast and is rejected too.
    if (std::size_t(row) >= files_.size()) return;
    auto& files = files_[std::size_t(row)];
    if (files.IsLoading() || files.IsLoaded()) return;
    files.Load(filesOf_(row), [this, row] {
        // Looks up the plates when the files arrive, not when they are requested, because a plate
        // may have changed rows meanwhile. If no plate shows the row any more, nothing is filled.
        for (std::size_t i = 0; i < _plateList.size(); ++i)
            if (auto const plate = _plateList[i]; plate.row == row && plate.object)
                _initializePlate(row, *plate.object);
    });
}

// ---- moves
void SimpleScrollViewUI::MoveTo(float way) {
    // Starts from the reset position, so way is a distance from the start of the list and calls
    // don't add up. The plates are wrapped after the move, to match the new position.
    _scrollView->ResetPosition();
    _scrollView->MoveRelative({0, way});
    _wrapContent->WrapContent();
    _scrollView->UpdateScrollbars();
}
void SimpleScrollViewUI::CenteringPlate() {
    // Three plates of 100 in a view of 500 give (300 - 500) / 2 = -100, which leaves 100 free
    // above and below them.
    if (IsVertical()) MoveTo((PlateSize() * float(_contentsNum) - _scrollView->ViewRect().height) / 2);
}
bool SimpleScrollViewUI::IsAllPlateWithinPanel() const {
    return IsVertical() && _scrollView->ViewRect().height > PlateSize() * float(_contentsNum);
}
// Ignores horizontal lists and rows outside the list. With 10 plates of 100 in a view of 400,
// centering row 5 moves by 500 - 150 = 350. Without margins, centering row 1 stops at 0, because
// 100 is less than the offset 150, and row 9 at the top stops at the end, 600.
void SimpleScrollViewUI::MovePlateByIndex(int index, VerticalMovement move, bool allowMargin) {
    if (!IsVertical() || index < 0 || index >= _contentsNum) return;
    float const size = PlateSize(), height = _scrollView->ViewRect().height;
    float const end = std::max(size * float(_contentsNum) - height, 0.0f);  // a short list stays at the top
    if (!allowMargin && HasMarginOnTopAfterMove(index, move, height, size)) return MoveTo(0);
    if (!allowMargin && HasMarginOnButtonAfterMove(index, move, height, size)) return MoveTo(end);
    MoveTo(size * float(index) - CalcVerticalMovementOffset(move, height, size));
}
bool SimpleScrollViewUI::HasMarginOnTopAfterMove(int index, VerticalMovement move, float height, float size) const {
    return float(index) * size < CalcVerticalMovementOffset(move, height, size);
}
// Compares the length from the top of the row to the end of the list with the part of the view
// below the row's target position.
bool SimpleScrollViewUI::HasMarginOnButtonAfterMove(int index, VerticalMovement move, float height, float size) const {
    return float(_contentsNum - index) * size < height - CalcVerticalMovementOffset(move, height, size);
}
// Returns the distance from the top of the view to the top of the row. A view of 400 and a plate
// of 100 give 0, 150 or 300.
float SimpleScrollViewUI::CalcVerticalMovementOffset(VerticalMovement move, float height, float size) {
    return move == VerticalMovement::Top ? 0 : move == VerticalMovement::Center ? (height - size) / 2 : height - size;
}

void SimpleScrollViewUI::Fields(engine::Binder& b) {
    b("SCROLL_OBJECT_NUM", SCROLL_OBJECT_NUM);
    b("scrollView", _scrollView), b("wrapContent", _wrapContent);
    b("wrapContentScrollBarSize", _wrapContentScrollBarSize);
    b.Optional("scrollBar", _scrollBar), b.Optional("plateOriginal", _plateOriginal);
    b("plateOriginals", _plateOriginals, 0);
}

// ---- several views together
void UIDragMultiScrollView::AddScrollView(engine::ScrollView& view) {
    // A view listed twice would receive each drag twice.
    if (!std::ranges::count(_scrollViewList, &view, &engine::Ref<engine::ScrollView>::Get))
        _scrollViewList.emplace_back(view);
}
void UIDragMultiScrollView::RemoveScrollView(engine::ScrollView& view) {
    std::erase_if(_scrollViewList, [&](auto& listed) { return listed.Get() == &view; });
}
void UIDragMultiScrollView::OnPress(bool isPressed) {
    // Without views the press isn't reported to OnPressCallback either. An entry whose view is
    // null is skipped below but still counts as a view here.
    if (!IsActiveAndEnabled() || _scrollViewList.empty()) return;
    for (auto const& view : _scrollViewList)
        if (view) view->Press(isPressed);
    OnPressCallback(isPressed);
}
void UIDragMultiScrollView::OnDrag(engine::Vec2 pixels) {
    if (!IsActiveAndEnabled()) return;
    for (auto const& view : _scrollViewList)
        if (view) view->Drag(pixels);
}
void UIDragMultiScrollView::OnScroll(float delta) {
    if (!IsActiveAndEnabled() || _scrollViewList.empty()) return;
    for (auto const& view : _scrollViewList)
        if (view) view->Scroll(delta);
    OnScrollCallback(delta);
}
}  // namespace quivel
