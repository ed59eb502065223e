// A column of entries. The one in the middle is selected, by a drag, a tap, the mouse wheel or two buttons:
//     drum->Show(3, [](int index, GameObject& item) { … }, 0, [](int index) { … });
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel {
class DrumrollScrollManager : public engine::Component {
public:
    using Fill = std::function<void(int index, engine::GameObject& item)>;
    using Select = std::function<void(int index)>;
    // Calls `select` when another entry comes to the middle, but not for the first one. A second call starts again.
    void Show(int count, const Fill&, int index, Select select, std::function<void()> onShown = {});
    int CurrentIndex() const { return _CurrentIndex; }
    void SetEnableScroll(bool isEnabled);  // by drags and buttons; also applies to the next Show
    engine::GameObject& Item(int index) const { return *_itemList[std::size_t(index)]; }
    engine::Panel& View() const { return _scrollView->GetPanel(); }
    void OnPushBtnPrev() { Turn(-1); }
    void OnPushBtnNext() { Turn(1); }
    void Fields(engine::Binder&) override;

private:
    static engine::Routine Begin(engine::Ref<DrumrollScrollManager>, std::function<void()> onShown);
    void OnChangeScroll(int index, bool isCentred);
    void Turn(int by);
    void SetDrumrollButton();
    engine::Ref<engine::ScrollView> _scrollView;
    engine::Ref<engine::Grid> _itemListParent;
    engine::Ref<engine::CenterOnChild> _gridCenter;
    engine::Ref<engine::GameObject> _itemOriginal;
    engine::Ref<engine::Button> _ButtonScrollPrev, _ButtonScrollNext;  // hidden at the ends
    engine::Ref<engine::Panel> _panel;
    std::vector<engine::Ref<engine::GameObject>> _itemList;
    engine::RunningRoutine beginning_;
    Select _SelectCallBack;
    int _CurrentIndex = 0;
    bool isScrollable_ = true;
};
}  // namespace quivel
