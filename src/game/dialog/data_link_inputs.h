// Content of dialogs for moving an account: fields for id and password. The code that opens the dialog checks and sends
// them.
#pragma once
#include "game/settings/setting_items.h"
#include "game/ui/small_widgets.h"

namespace quivel::Dialog::DataLink {
class IdPasswordInput : public engine::Component {  // "UI/layoutParts/Dialog/IdPasswordInput"
public:
    engine::Ref<UIInputQuivel> _idInput, _passwordInput;
    // after the server has refused them
    void ResetInputValue() { _idInput->SetValue(""), _passwordInput->SetValue(""); }
    void Fields(engine::Binder& b) override { b("_idInput", _idInput), b("_passwordInput", _passwordInput); }
};

class PasswordSetting : public engine::Component {  // "UI/layoutParts/Dialog/PasswordSetting"
public:
    engine::Ref<UIInputQuivel> _firstInput, _secondInput;  // the password must be typed twice
    engine::Ref<engine::Button> _privacyPolicyButton;
    engine::Ref<Setting::ItemToggle> _acceptToggle;
    void ResetInputValue() { _firstInput->SetValue(""), _secondInput->SetValue(""); }
    void Fields(engine::Binder& b) override {
        b("_firstInput", _firstInput), b("_secondInput", _secondInput);
        b("_privacyPolicyButton", _privacyPolicyButton), b("_acceptToggle", _acceptToggle);
    }
};
}  // namespace quivel::Dialog::DataLink
