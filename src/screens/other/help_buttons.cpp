/*
 * Connects two kinds of help buttons to what they open. Awake sets the handler, which reads the
 * type at the time of the tap, so the type can still change after Awake.
 */
#include "screens/other/help_buttons.h"

namespace quivel {
void TipsButton::Awake() {
    if (!_button) _button = gameObject().NeedComponent<engine::Button>();
    _button->onClick.Set([this] {
        auto& ui = *UIManager::GetInstance();
        if (TipsType == FirstTips::Max || ui.IsActiveFirstTips()) return;  // ignores a double tap
        UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
        // Must come before StartFirstTips, because ReadPages leaves out known pages only for types
        // that are still unseen.
        FirstTips::SaveFinishFirstTips(TipsType);  // shows all pages, also known ones
        ui.StartFirstTips({TipsType});
    });
}
void TipsButton::Fields(engine::Binder& b) { b.Optional("button", _button), b("TipsType", TipsType); }

void WebViewButton::Awake() {
    if (!_button) _button = gameObject().NeedComponent<engine::Button>();
    _button->onClick.Set([this] {
        if (WebViewType == WebViewHelper::WebViewType::NONE) return;
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        WebViewHelper::OpenWebView(WebViewType);
    });
}
void WebViewButton::Fields(engine::Binder& b) {
    // Read as an int first, so that a number outside the enum's range leaves WebViewType as it
    // was.
    int type = int(WebViewType);
    b.Optional("button", _button), b("WebViewType", type);
    if (type >= 0 && type <= int(WebViewHelper::WebViewType::LIMITED_INFO))
        WebViewType = WebViewHelper::WebViewType(type);
}
}  // namespace quivel
