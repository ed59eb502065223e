/*
 * Runs the smaller pieces of the title screen: the tap label, the button that shows or hides the
 * player ID, artwork that grows on narrow screens, and the menu. The menu clears and deletes
 * nothing itself: after a confirmation it sends a message to ParentObject, where TitleUI does the
 * work. The callbacks of these dialogs test the object they captured, since it may be gone when
 * the player answers.
 */
#include "title_parts.h"

#include <algorithm>

#include "engine/render/camera.h"
#include "engine/ui/lists.h"
#include "game/dialog/dialog_support.h"
#include "game/ui/ui_manager.h"
#include "screens/other/web_pages.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

void ChangeableTitleUIParts::SetLabelTapToStart() {
    if (_labelTapToStart) _labelTapToStart->text = Text("System_0047");
}

// ---- player ID

void UserIdShowCollider::Fields(engine::Binder& b) {
    b("_hideIdRoot", _hideIdRoot);
    b("_showIdRoot", _showIdRoot);
    b("_label", _label);
    b("_button", _button);
}
void UserIdShowCollider::Start() {
    // Starts hidden, so the ID isn't seen until the player presses the button.
    UpdateIdVisible(false);
    _button->onClick.Add([this] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        UpdateIdVisible(!_visible);
    });
    _label->text = Text(UiHost::Get().GetCurrentScene() == ViewScene::Title ? "Title_0041" : "Title_0042");
}
void UserIdShowCollider::UpdateIdVisible(bool visible) {
    _visible = visible;
    _showIdRoot->SetActive(visible);
    _hideIdRoot->SetActive(!visible);
}

// ---- artwork

void SpecialTitleLyaoutChange330::Fields(engine::Binder& b) {
    b("_title", _title);
    b("_maxRate", _maxRate);
    b("_scaleObject", _scaleObject, 0);
}
void SpecialTitleLyaoutChange330::Start() {
    // These sizes and the positions below stay the base of later scaling. Scaling the current
    // values instead would add up with each change of the screen.
    _baseWidth = float(_title->width), _baseHeight = float(_title->height);
    for (auto& parent : _scaleObject)
        for (auto* child : parent->Children())
            _scaleObjectOriginalPosition[child->InstanceId()] = child->LocalPosition();
}
void SpecialTitleLyaoutChange330::LateUpdate() {
    // Stores the new size before scaling, so the work is done once per change and not in each
    // frame.
    if (auto const now = engine::ScreenSize(); now != screen_) screen_ = now, ScreenSizeChanged();
}
void SpecialTitleLyaoutChange330::ScreenSizeChanged() {
    constexpr float wide = 1.7777778f;
    auto const screen = engine::ScreenSize();
    // Screens of 16:9 and wider keep the rate 1; narrower ones get wide / aspect, up to _maxRate.
    // At 1024 x 768 the aspect is 1.333 and so is wide / aspect; with a _maxRate of 1.2 the rate
    // is 1.2, and a title 1000 wide becomes 1200.
    float const aspect = screen.x / screen.y, rate = aspect >= wide ? 1 : std::min(_maxRate, wide / aspect);
    _title->SetSize(int(_baseWidth * rate), int(_baseHeight * rate));
    // Children added after Start have no stored position and stay where they are.
    for (auto& parent : _scaleObject)
        for (auto* child : parent->Children())
            if (auto const at = _scaleObjectOriginalPosition.find(child->InstanceId());
                at != _scaleObjectOriginalPosition.end())
                child->SetLocalPosition(at->second * rate);
}

// ---- the menu

void TitleMenu::Fields(engine::Binder& b) {
    b("BtnCacheClear", BtnCacheClear);
    b("BtnNewInfo", BtnNewInfo);
    b("BtnCs", BtnCs);
    b("_deleteUserDataButton", _deleteUserDataButton);
    b.Optional("_quitBtn", _quitBtn);
}
void TitleMenu::Start() {
    auto const bind = [this](engine::Button& button, void (TitleMenu::*run)()) {
        button.onClick.Add([this, run] {
            UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
            (this->*run)();
        });
    };
    bind(*BtnCacheClear, &TitleMenu::ShowCacheClearInfo);
    bind(*_deleteUserDataButton, &TitleMenu::OnClickDeleteUserDataButton);
    bind(*BtnCs, &TitleMenu::ShowFAQInfo);
    bind(*BtnNewInfo, &TitleMenu::ShowWebViewInfo);
    if (_quitBtn) _quitBtn->SetActive(false);
}
void TitleMenu::ShowWebViewInfo() { WebViewHelper::OpenWebView(WebViewHelper::WebViewType::INFO); }

void TitleMenu::ShowFAQInfo() { DialogSupport::Create({}); }

// Sets no action for the second button, so canceling leaves the data as it is.
static DialogSpec Confirmation(std::string_view title, std::string_view text, DialogButtonLayout layout,
                               std::string_view button, std::function<void()> confirmed) {
    return {.size = DialogSize::M,
            .title = Text(title),
            .text = Text(text),
            .layout = layout,
            .button1 = Text(button),
            .onPushButton1 = std::move(confirmed),
            .tier = DialogTier::Notice};
}
void TitleMenu::ShowCacheClearInfo() {
    // Captures the title's object and not the menu, as the message needs nothing else. The name
    // must be one that TitleUI::Calls lists.
    auto const clear = [title = ParentObject] {
        if (title) title->SendMessage("ClearCache");
    };
    UiHost::Get().OpenDialog(
        Confirmation("Title_0007", "Title_0008", DialogButtonLayout::BlueBtn_CancelBtn, "Dia_Title_001_Button", clear));
}
void TitleMenu::OnClickDeleteUserDataButton() {
    // The first of two questions: the message to delete is sent after the second one is confirmed
    // as well.
    auto const goOn = [self = Ref(this)] {
        if (self) self->OpenDeleteUserDataConfirmDialog();
    };
    UiHost::Get().OpenDialog(
        Confirmation("Title_0046", "Title_0047", DialogButtonLayout::RedBtn_CancelBtn, "Title_0048", goOn));
}
void TitleMenu::OpenDeleteUserDataConfirmDialog() {
    auto const remove = [title = ParentObject] {
        if (title) title->SendMessage("DeleteUserData");
    };
    UiHost::Get().OpenDialog(
        Confirmation("Title_0051", "Title_0049", DialogButtonLayout::RedBtn_CancelBtn, "Title_0048", remove));
}
}  // namespace quivel
