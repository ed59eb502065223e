/*
 * Runs a column of entries cloned from a template and tracks which one is selected. Show creates
 * the entries and starts Begin, which centres the first selection while the panel is invisible and
 * only then connects onCenter. From then on taps, the wheel, the buttons and drags all end in
 * OnChangeScroll. It stores the new index before it centres an entry, so the onCenter call that
 * follows finds nothing changed and `select` isn't called twice.
 */
#include "game/widgets/drumroll_scroll.h"

#include <algorithm>

#include "game/ui/ui_host.h"

namespace quivel {
using engine::GameObject;

void DrumrollScrollManager::Show(int count, const Fill& fill, int index, Select select, std::function<void()> onShown) {
    for (auto& item : std::exchange(_itemList, {}))
        if (item) item->Destroy();
    _itemOriginal->SetActive(false);
    // For an empty list the index becomes 0. The inner max is needed because clamp requires an
    // upper bound that isn't below the lower one.
    _CurrentIndex = std::clamp(index, 0, std::max(0, count - 1));
    _SelectCallBack = std::move(select);
    for (int i = 0; i < count; ++i) {
        auto& item = engine::Instantiate(*_itemOriginal, &_itemListParent->gameObject());
        item.name = std::to_string(i);
        item.SetLocalScale(_itemOriginal->LocalScale());
        item.SetActive(true);
        fill(i, item);
        auto& touch = engine::EventListener::Get(item);
        touch.onClick.Add([this, i](GameObject&) { OnChangeScroll(i, false); });
        touch.onScroll.Add([this](GameObject&, float wheel) {
            int const last = int(_itemList.size()) - 1;
            // A positive wheel value moves towards the first entry, and fractions below 1 do
            // nothing. The clamp lets a strong turn stop at the end, where OnChangeScroll would
            // reject the index: from entry 3 of 0 to 4, a value of -4 gives 4 instead of 7.
            if (isScrollable_) OnChangeScroll(std::clamp(_CurrentIndex - int(wheel), 0, last), false);
        });
        _itemList.push_back(item);
    }
    _itemListParent->Reposition();
    _scrollView->scrollWheelFactor = 0;  // the wheel moves by whole entries
    _scrollView->ResetPosition();
    // Ends the routine of an earlier Show, which could otherwise still centre an entry and call
    // its own onShown.
    beginning_.Stop();
    beginning_ = StartRoutine(Begin(engine::Ref(*this), std::move(onShown)));
}
// Moves to the selected entry before the wheel becomes visible, without calling `select`.
engine::Routine DrumrollScrollManager::Begin(engine::Ref<DrumrollScrollManager> self, std::function<void()> onShown) {
    auto& center = *self->_gridCenter;
    self->_panel->alpha = 0;
    // Removes the handler of an earlier Show, so the first centring doesn't reach OnChangeScroll.
    center.onCenter.Clear();
    co_await engine::NextFrame();
    if (!self->_itemList.empty()) {
        // Raised only for this call and then put back, so later moves use the strength set in the
        // layout.
        float const strength = std::exchange(center.springStrength, 100);
        center.CenterOn(self->Item(self->_CurrentIndex));
        center.springStrength = strength;
    }
    center.onCenter.Set([self](GameObject& item) {
        // If the object isn't in the list, the search returns the end. The index then equals the
        // list's size, and OnChangeScroll ignores it.
        auto const at = std::ranges::find(self->_itemList, &item, [](auto& one) { return one.Get(); });
        self->OnChangeScroll(int(at - self->_itemList.begin()), true);
    });
    self->SetEnableScroll(self->isScrollable_);
    if (onShown) onShown();
    co_await engine::NextFrame();
    self->_panel->alpha = 1;
}
void DrumrollScrollManager::SetEnableScroll(bool isEnabled) {
    isScrollable_ = isEnabled;
    // With fewer than two entries there is nothing to scroll to, but isScrollable_ keeps the
    // caller's wish for the next Show.
    _scrollView->SetEnabled(isEnabled && _itemList.size() > 1);
    SetDrumrollButton();
}

void DrumrollScrollManager::OnChangeScroll(int index, bool isCentred) {
    if (index == _CurrentIndex || index < 0 || index >= std::ssize(_itemList)) return;
    _CurrentIndex = index;
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    if (!isCentred) _gridCenter->CenterOn(Item(index));
    SetDrumrollButton();
    // Comes last, so the callback already sees the new CurrentIndex and buttons that match it.
    if (_SelectCallBack) _SelectCallBack(index);
}
void DrumrollScrollManager::Turn(int by) { OnChangeScroll(_CurrentIndex + by, false); }
void DrumrollScrollManager::SetDrumrollButton() {
    _ButtonScrollPrev->gameObject().SetActive(isScrollable_ && _CurrentIndex > 0);
    _ButtonScrollNext->gameObject().SetActive(isScrollable_ && _CurrentIndex + 1 < std::ssize(_itemList));
    _ButtonScrollPrev->onClick.Set([this] { OnPushBtnPrev(); });
    _ButtonScrollNext->onClick.Set([this] { OnPushBtnNext(); });
}

void DrumrollScrollManager::Fields(engine::Binder& b) {
    b("scroll", _scrollView), b("items", _itemListParent), b("itemCenter", _gridCenter);
    b.Template("itemOriginal", _itemOriginal);
    b("upButton", _ButtonScrollPrev), b("downButton", _ButtonScrollNext), b("drumPanel", _panel);
}
}  // namespace quivel
