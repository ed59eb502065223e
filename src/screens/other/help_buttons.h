// Buttons that explain the things around them: they show the tips of the first visit again, or open a web page.
#pragma once
#include "screens/other/first_tips.h"
#include "screens/other/web_pages.h"

namespace quivel {
class TipsButton : public engine::Component {
public:
    int TipsType = FirstTips::Max;  // Max: the button does nothing
    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Button> _button;
};

class WebViewButton : public engine::Component {
public:
    WebViewHelper::WebViewType WebViewType = WebViewHelper::WebViewType::NONE;  // NONE: the button does nothing
    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Button> _button;
};
}  // namespace quivel
