// Buttons of a layout that explain what is around them: the tips of the first visit once more, or a page of the web.
#pragma once
#include "screens/other/first_tips.h"
#include "screens/other/web_pages.h"

namespace quivel {
class TipsButton : public engine::Component {
public:
    int TipsType = FirstTips::Max;  // this one: it does nothing
    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Button> _button;
};

class WebViewButton : public engine::Component {
public:
    WebViewHelper::WebViewType WebViewType = WebViewHelper::WebViewType::NONE;  // likewise
    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Button> _button;
};
}  // namespace quivel
