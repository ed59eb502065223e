// A dialog with a wheel of texts. The one in the middle is selected:
//     DrumrollDialog::Create(names, 0, {}, {}, [](int index) { … }, title);
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "game/widgets/drumroll_scroll.h"

namespace quivel {
class DialogBase;

// For entries that show more than a text.
class UtilityDrumrollItemCustomize : public engine::Component {
public:
    virtual void OnUpdate(float angle, engine::Color color) = 0;  // once a frame; angle: in degrees
    virtual void OnInitialize(int index) = 0;
};

class UtilityDrumrollItem : public engine::Component {
public:
    static constexpr float COLOR_DIFF_Y = 20;
    void Init(engine::Panel& view, int index, std::string_view text);
    int Index() const { return _index; }
    UtilityDrumrollItemCustomize* CustomizeItem() const { return _customizeItem.Get(); }
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    int _index = 0;
    engine::Ref<engine::Label> _childLabel;
    engine::Ref<UtilityDrumrollItemCustomize> _customizeItem;
    engine::Ref<engine::Panel> _scrollView;
};

// Shows texts in a wheel. If the layout of the entries has a UtilityDrumrollItemCustomize, they can show more.
using UtilityDrumrollScroll = DrumrollScrollManager;
void ShowTexts(UtilityDrumrollScroll&, std::vector<std::string> textList, int defaultIndex,
               UtilityDrumrollScroll::Select selectCallback, std::function<void()> callBack = {});

class DrumrollDialog : public engine::Component {
public:
    using Select = UtilityDrumrollScroll::Select;
    // selectCallback: when another entry comes to the middle. decideCallBack: for the selected entry, after OK.
    // createCallback: when the wheel is ready. An empty title keeps the default. Returns null while a blocking error is
    // open.
    static DialogBase* Create(std::vector<std::string> textList, int defaultIndex, Select selectCallback,
                              std::function<void()> createCallback, Select decideCallBack,
                              std::string_view dialogTitle = {});
    // The same with the caller's own wheel, whose entries show more than a text.
    static DialogBase* Create(DrumrollDialog& drumroll, std::vector<std::string> textList, int defaultIndex,
                              Select selectCallback, std::function<void()> createCallback, Select decideCallBack,
                              std::string_view dialogTitle = {});
    int CurrentIndex() const { return _drumroll->CurrentIndex(); }
    void Fields(engine::Binder&) override;

private:
    engine::Ref<UtilityDrumrollScroll> _drumroll;
};
}  // namespace quivel
