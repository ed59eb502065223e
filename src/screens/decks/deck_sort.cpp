// Sorts decks by dragging, across all pages.
#include <algorithm>

#include "engine/tween/tween.h"
#include "engine/ui/lists.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "screens/decks/deck_list_menu.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;
using engine::Vec2;

static constexpr float ReflowTime = 0.2f;

// ---- the order
int DeckListMenuUI::PlaceOf(const DeckUI& frame) const {
    auto const at = std::ranges::find(sorted_, &frame, [](auto& f) { return f.Get(); });
    return at == sorted_.end() ? -1 : int(at - sorted_.begin());
}
DeckListMenuUI::Ids DeckListMenuUI::Order() const {
    Ids ids;
    for (auto const& frame : sorted_) ids.push_back(frame->Deck()->GetDeckID());
    return ids;
}
// target is the gap before the plate at that place, counted while the dragged plate is still in
// the list. The gaps on either side of the dragged plate, place and place + 1, change nothing and
// are refused.
bool DeckListMenuUI::DeckSort(int target, DeckUI& dragged) {
    int const place = PlaceOf(dragged), page = place / MAXNUM_DECK_PER_TABLE;
    if (place < 0 || target < 0 || target >= int(sorted_.size()) || target == place || target == place + 1)
        return false;
    if (_pageList.front().withCards < 2) return false;
    // A deck dragged from an earlier page can't be placed before the first deck of a later page.
    if (target % MAXNUM_DECK_PER_TABLE == 0 && page < target / MAXNUM_DECK_PER_TABLE && page != _currentPage)
        return false;
    auto order = sorted_;
    order.erase(order.begin() + place);
    // Taking the plate out moves the later places down by one. From place 2 to gap 5 it goes in at
    // 4, right before the plate that was at 5; from place 4 to gap 1 nothing shifts. With nine
    // plates a page, place 3 and gap 9 give 8, the end of page 0, which is why the check above
    // allows that gap only while page 0 is the current one.
    order.insert(order.begin() + (target > place ? target - 1 : target), Ref(dragged));
    Arrange(std::move(order), &dragged, true);
    return true;
}
bool DeckListMenuUI::DeckSortAddLast(DeckUI& dragged) {
    int const place = PlaceOf(dragged);
    if (place < 0 || place + 1 == int(sorted_.size())) return false;
    auto order = sorted_;
    order.erase(order.begin() + place);
    order.emplace_back(dragged);
    Arrange(std::move(order), &dragged, true);
    return true;
}
// Each page keeps its number of decks. The other decks slide to their new places.
void DeckListMenuUI::Arrange(Frames order, const DeckUI* moved, bool isAnimated) {
    // The withCards of all pages must add up to the length of order: next runs through sorted_
    // without a check, and before is later read at the same indices.
    sorted_ = std::move(order);
    std::vector<engine::Vec3> before;
    std::size_t next = 0;
    for (auto& page : _pageList)
        for (int i = 0; i < page.withCards; ++i, ++next) {
            auto& object = sorted_[next]->gameObject();
            object.name = std::to_string(next);
            object.SetParent(page.grid.Get());
            // A slide still running would pull the plate away from the place that Reposition gives
            // it. The position read next may be one in mid-slide, so a new slide starts from there
            // without a jump.
            engine::tween::Stop(object, engine::TweenKind::Move);
            before.push_back(object.LocalPosition());
        }
    for (auto& page : _pageList) page.grid->GetComponent<engine::Grid>()->Reposition();
    for (std::size_t i = 0; isAnimated && i < sorted_.size(); ++i) {
        auto& object = sorted_[i]->gameObject();
        auto const to = object.LocalPosition();
        // Left out are the plate in the player's hand, which Lift takes over, plates on hidden
        // pages and those that move less than one unit.
        if (sorted_[i].Get() == moved || !object.ActiveInHierarchy() || glm::distance(before[i], to) < 1) continue;
        object.SetLocalPosition(before[i]);
        engine::tween::MoveTo(object,
                              {.vector = to, .time = ReflowTime, .ease = engine::Ease::OutQuad, .isLocal = true});
        reflowFor_ = ReflowTime;
    }
}
// saved_ takes the new order once the request has succeeded, so after a failure Cancel still
// returns to the last saved one. The menu may be gone when the answer comes, hence the self
// checks; onSuccess then isn't called.
void DeckListMenuUI::SaveDeckOrder(std::function<void()> onSuccess) {
    isAsking_ = true;
    AskServer(
        owner_.CreateSaveDeckOrderTask(Order()),
        [self = Ref(this), onSuccess = std::move(onSuccess)] {
            if (!self) return;
            self->isAsking_ = false;
            self->saved_ = self->sorted_;
            onSuccess();
        },
        [self = Ref(this)] {
            if (self) self->isAsking_ = false;
        });
}
void DeckListMenuUI::OnClickDeckSortSave() {
    // Capturing plain this is enough, as SaveDeckOrder calls the function only while the menu
    // exists.
    SaveDeckOrder([this] { SetMode(EditMode::Default); });
}
void DeckListMenuUI::OnClickDeckSortCancel() {
    SetMode(EditMode::Default);
    Arrange(saved_, nullptr, false);
}

// ---- dragging
void DeckSortDragDrop::OnDragStart() {
    if (DeckListMenuClass && DeckListMenuClass->IsSortMode() && !DeckListMenuClass->IsBusy())
        DragDropItem::OnDragStart();
}
void DeckSortDragDrop::OnDragDropStart() {
    DeckListMenuClass->dragged_ = Deck();
    gameObject().NeedComponent<engine::Widget>().alpha = DRAG_OBJECT_ALPHA;
    isFast_ = hasMoved_ = false;
    // Starts full, so the first page turns as soon as the pointer reaches a drag area. Later turns
    // wait for the whole interval again.
    _pageChangeIntervalTime = PAGE_CHANGE_INTERVAL_TIME;
    Lift();
    UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
}
// Picks the plate up and remembers its place, to which it returns when dropped.
void DeckSortDragDrop::Lift() {
    auto& object = gameObject();
    parent_ = object.Parent();
    position_ = object.LocalPosition();
    auto& layer = *DeckListMenuClass->dragLayer;
    object.SetParent(&layer);
    object.SetLocalPosition(engine::Vec3(engine::ScreenToLocal(layer, engine::Input::Get().position), 0));
}
void DeckSortDragDrop::OnDragDropMove(Vec2 pixels) {
    if (!DeckListMenuClass) return;
    gameObject().SetLocalPosition(
        engine::Vec3(engine::ScreenToLocal(*DeckListMenuClass->dragLayer, engine::Input::Get().position), 0));
    isFast_ = glm::length(pixels) >= SORT_DELTA_UNDER;
    if (!isFast_) SortUnderPointer();
}
void DeckSortDragDrop::Update() {
    if (!IsDragging() || !DeckListMenuClass) return;
    auto const pointer = engine::Input::Get().position;
    // Sorts once, in the first frame where the pointer rests after a fast move. While the pointer
    // moves, the left side is false and isFast_ isn't touched.
    if (std::exchange(pointer_, pointer) == pointer && std::exchange(isFast_, false)) SortUnderPointer();
    auto& menu = *DeckListMenuClass;
    if (menu.IsPlayingSortAnimation()) return;
    _pageChangeIntervalTime += engine::World::Get().clock().deltaTime;
    for (auto const& hit : engine::HitsAt(pointer)) {
        bool const isLeft = hit.object->name == "LeftDragArea";
        if (!isLeft && hit.object->name != "RightDragArea") continue;
        if (_pageChangeIntervalTime <= PAGE_CHANGE_INTERVAL_TIME) return;
        _pageChangeIntervalTime = 0;
        return isLeft ? menu.PrevPage() : menu.NextPage();
    }
}
void DeckSortDragDrop::SortUnderPointer(bool isLetGo) {
    auto& menu = *DeckListMenuClass;
    if (!menu.IsSortMode() || (menu.IsPlayingSortAnimation() && !isLetGo)) return;
    auto const pointer = engine::Input::Get().position;
    for (auto const& hit : engine::HitsAt(pointer)) {
        if (hit.object->name.ends_with("DragArea")) return;
        auto* const other = hit.object->GetComponent<DeckUI>();
        int const place = other ? menu.PlaceOf(*other) : -1;
        if (place < 0 || other == &Deck()) continue;
        int const target = place + (engine::ScreenToLocal(*hit.object, pointer).x >= 0);  // right half: after it
        // Among 10 plates, the right half of the last one, place 9, gives 10. DeckSort refuses
        // that gap, so it goes to DeckSortAddLast.
        bool const isSorted =
            target >= int(menu.sorted_.size()) ? menu.DeckSortAddLast(Deck()) : menu.DeckSort(target, Deck());
        if (isSorted) {
            hasMoved_ = true;
            // Arrange has just put the dragged plate into a grid like the others. Lift notes that
            // new place and takes the plate back to the drag layer.
            Lift();
        }
        return;
    }
}
void DeckSortDragDrop::OnDragDropRelease(GameObject*) {
    if (!DeckListMenuClass || !parent_) return;
    SortUnderPointer(true);  // even if other decks are still sliding
    auto& object = gameObject();
    // parent_ and position_ come from the last Lift, so the sort above must run first: it may have
    // given the plate a new place.
    object.SetParent(parent_.Get());
    object.SetLocalPosition(position_);
    object.NeedComponent<engine::Widget>().alpha = 1;
    DeckListMenuClass->dragged_ = nullptr;
    if (hasMoved_) UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
}
}  // namespace quivel
