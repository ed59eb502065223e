// A column of things, one of which stands in its middle and is chosen: by a pull, a tap, a wheel or two buttons.
//     drum->Show(3, [](int index, GameObject& item) { … }, 0, [](int index) { … });
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel {
class DrumrollScrollManager : public engine::Component {
public:
    using Fill = std::function<void(int index, engine::GameObject& item)>;
    using Select = std::function<void(int index)>;
    // select hears of each other one that comes to the middle, not of the first. Shown again, it begins anew.
    void Show(int count, const Fill&, int index, Select select, std::function<void()> onShown = {});
    int CurrentIndex() const { return _CurrentIndex; }
    void SetEnableScroll(bool isEnabled);  // by a pull or a button, also when it is shown again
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
    engine::Ref<engine::Button> _ButtonScrollPrev, _ButtonScrollNext;  // each hidden where there is nothing more
    engine::Ref<engine::Panel> _panel;
    std::vector<engine::Ref<engine::GameObject>> _itemList;
    engine::RunningRoutine beginning_;
    Select _SelectCallBack;
    int _CurrentIndex = 0;
    bool isScrollable_ = true;
};
}  // namespace quivel
