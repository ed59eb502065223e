// A dialog with a drum of texts, one of which stands in its middle.
//     DrumrollDialog::Create(names, 0, {}, {}, [](int index) { … }, title);
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "game/widgets/drumroll_scroll.h"

namespace quivel {
class DialogBase;

// On an entry that shows more than its text.
class UtilityDrumrollItemCustomize : public engine::Component {
public:
    virtual void OnUpdate(float angle, engine::Color color) = 0;  // once a frame: how it is turned, in degrees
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

// Texts in such a drum. An entry whose layout has a UtilityDrumrollItemCustomize shows more.
using UtilityDrumrollScroll = DrumrollScrollManager;
void ShowTexts(UtilityDrumrollScroll&, std::vector<std::string> textList, int defaultIndex,
               UtilityDrumrollScroll::Select selectCallback, std::function<void()> callBack = {});

class DrumrollDialog : public engine::Component {
public:
    using Select = UtilityDrumrollScroll::Select;
    // selectCallback hears of each entry that comes to the middle, decideCallBack of the one there when OK is pressed,
    // createCallback when the drum can be used. An empty title leaves the usual one. None while a blocking error is up.
    static DialogBase* Create(std::vector<std::string> textList, int defaultIndex, Select selectCallback,
                              std::function<void()> createCallback, Select decideCallBack,
                              std::string_view dialogTitle = {});
    // With a drum of the caller's own, whose entries show more.
    static DialogBase* Create(DrumrollDialog& drumroll, std::vector<std::string> textList, int defaultIndex,
                              Select selectCallback, std::function<void()> createCallback, Select decideCallBack,
                              std::string_view dialogTitle = {});
    int CurrentIndex() const { return _drumroll->CurrentIndex(); }
    void Fields(engine::Binder&) override;

private:
    engine::Ref<UtilityDrumrollScroll> _drumroll;
};
}  // namespace quivel
