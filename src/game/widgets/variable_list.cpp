#include "game/widgets/variable_list.h"

#include <algorithm>
#include <limits>

#include "engine/core/world.h"

namespace quivel {
using engine::GameObject;
static constexpr float EasingSeconds = 0.3f, Bottom = std::numeric_limits<float>::lowest();

void UIWrapVariableContentVertical::Init(std::function<GameObject&()> makeObject,
                                         std::function<void(GameObject&, int)> onInitializeItem) {
    makeObject_ = std::move(makeObject);
    onInitializeItem_ = std::move(onInitializeItem);
}
void UIWrapVariableContentVertical::OnEnable() {
    scrollView_ = gameObject().GetComponentInParent<engine::ScrollView>();
    heard_.token = scrollView_->onMoved.Follow([this] { WrapContent(); });
}

// ---- items
void UIWrapVariableContentVertical::AddItemList(const std::vector<int>& sizes, bool isBottom) {
    if (sizes.empty()) return;
    std::vector<ItemParam> added;
    float top = items_.empty() ? 0 : isBottom ? items_.back().Position - float(items_.back().Size) : items_[0].Position;
    if (!isBottom && !items_.empty())
        for (int const size : sizes) top += float(size);
    for (int const size : sizes) {
        added.push_back({top, size});
        top -= float(size);
    }
    items_.insert(isBottom ? items_.end() : items_.begin(), added.begin(), added.end());
    if (!isBottom)
        for (auto& child : children_)
            if (child.item >= 0) child.item += int(added.size());
    UpdateLength();
    WrapContent();
}
void UIWrapVariableContentVertical::UpdateItemSize(int index, int size) {
    if (index < 0 || index >= int(items_.size()) || items_[std::size_t(index)].Size == size) return;
    float const growth = float(size - items_[std::size_t(index)].Size);
    items_[std::size_t(index)].Size = size;
    for (int i = 0; i <= index; ++i) items_[std::size_t(i)].Position += growth;  // the items above move up
    for (auto& child : children_)
        if (child.item >= 0) child.object->SetLocalPosition({0, items_[std::size_t(child.item)].Position, 0});
    UpdateLength();
    WrapContent();
}
void UIWrapVariableContentVertical::UpdateLength() {
    auto const& last = items_.back();
    length_->height = int(items_[0].Position - last.Position) + last.Size;
    length_->gameObject().SetLocalPosition({0, items_[0].Position, 0});
    scrollView_->UpdateScrollbars();
}

// ---- visible items
void UIWrapVariableContentVertical::Show(Child& child, int item) {
    child.item = item;
    auto const object = child.object;  // a copy, because the callback may add items
    object->SetActive(item >= 0);
    if (item < 0) return;
    object->SetLocalPosition({0, items_[std::size_t(item)].Position, 0});
    onInitializeItem_(*object, item);
}
void UIWrapVariableContentVertical::ShowAgain(int index) {
    for (std::size_t i = 0; i < children_.size(); ++i)
        if (children_[i].item == index) Show(children_[i], index);
}
void UIWrapVariableContentVertical::WrapContent() {
    if (items_.empty() || !onInitializeItem_ || std::exchange(isWrapping_, true)) return;
    struct Done {
        bool& flag;
        ~Done() { flag = false; }
    } const done{isWrapping_};
    auto const view = scrollView_->GetPanel().ClipRect();
    float const high = view.y + view.height, low = view.y;
    auto const isAbove = [high](const ItemParam& item) { return item.Position - float(item.Size) >= high; };
    int const first = int(std::ranges::partition_point(items_, isAbove) - items_.begin());
    int end = first;
    while (end < int(items_.size()) && items_[std::size_t(end)].Position > low) ++end;
    for (auto& child : children_)
        if (child.item >= 0 && (child.item < first || child.item >= end)) Show(child, -1);
    for (int item = first; item < end; ++item) {
        if (std::ranges::count(children_, item, &Child::item)) continue;
        auto free = std::ranges::find(children_, -1, &Child::item);
        if (free == children_.end()) free = children_.insert(free, Child{makeObject_(), -1});
        Show(*free, item);
    }
}

// ---- moves
bool UIWrapVariableContentVertical::IsScrollEnableSize() const {
    return !items_.empty() && float(length_->height) > scrollView_->ViewRect().height;
}
bool UIWrapVariableContentVertical::IsBottom() const {
    return !IsScrollEnableSize() || items_.back().Position > scrollView_->ViewRect().y;
}
bool UIWrapVariableContentVertical::IsShown(int index) const {
    return std::ranges::count(children_, index, &Child::item) > 0;
}
float UIWrapVariableContentVertical::WayTo(float y) const {
    auto const view = scrollView_->ViewRect();
    float const end = items_.back().Position - float(items_.back().Size);
    return std::max(view.y - std::max(y, end), view.y + view.height - items_[0].Position);
}
void UIWrapVariableContentVertical::MoveTo(float y) {
    easing_ = 0;
    scrollView_->DisableSpring();
    scrollView_->currentMomentum = {0, 0};
    scrollView_->MoveRelative({0, WayTo(y)});
    WrapContent();
}
void UIWrapVariableContentVertical::ResetScrollPositionByIndex(int index) {
    if (items_.empty()) return;
    auto const& item = items_[std::size_t(std::clamp(index, 0, int(items_.size()) - 1))];
    MoveTo(item.Position - scrollView_->ViewRect().height / 2);
}
void UIWrapVariableContentVertical::ResetScrollPositionBottom() {
    if (!items_.empty()) MoveTo(Bottom);
}
void UIWrapVariableContentVertical::ResetScrollPositionBottomEasing() {
    scrollView_->DisableSpring();
    scrollView_->currentMomentum = {0, 0};
    easing_ = EasingSeconds;
}
// Scrolls to the bottom, quickly at first. Items that are added in the meantime make the way longer.
void UIWrapVariableContentVertical::Update() {
    if (easing_ <= 0 || items_.empty()) return;
    if (scrollView_->IsDragging()) {
        easing_ = 0;
        return;
    }
    float const before = easing_;
    easing_ = std::max(before - engine::World::Get().clock().deltaTime, 0.f);
    float const left = easing_ / before;  // part of a movement that slows down evenly
    scrollView_->MoveRelative({0, WayTo(Bottom) * (1 - left * left)});
}

void UIWrapVariableContentVertical::Fields(engine::Binder& b) { b("length", length_); }
}  // namespace quivel
