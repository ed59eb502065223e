// A dialog that asks for a text.
//     auto* dialog = InputDialog::Create(24, 12);
//     dialog->onPushButton1.Set([dialog] { Send(InputDialog::TextOf(*dialog)); });
#pragma once
#include <string>

#include "engine/ui/wexel_objs.h"
#include "game/ui/small_widgets.h"

namespace quivel {
class DialogBase;

class InputDialog : public engine::Component {
public:
    static constexpr int Digits = 2;  // a keyboard that has nothing else
    // None while a blocking error is up. The dialog's InputAreaObjs: label 0 is the field's own, 1 to 3 stand around
    // it.
    static DialogBase* Create(int charalimitinput, int charalimitfix, int keyboard = 0);
    static InputDialog* Of(DialogBase&);     // none: it asks for no text
    static std::string TextOf(DialogBase&);  // as long as it may be, without blanks around it; "" if it can't be seen
    static void TextInputLimitCheck(engine::TextInput&, int charalimitfix);

    void SetInputText(std::string_view text) { _input->SetValue(text); }  // to begin with
    void SetTopLabelText(std::string_view text) { _topLabel->text = text; }
    void SetBottomLabelText(std::string_view text) { _bottomLabel->text = text; }
    const std::string& InputAreaLabel() const { return _inputAreaLabel->text; }
    void SetInputAreaLabel(std::string_view text) { _inputAreaLabel->text = text; }

    // A box to tick below the text; hidden until it is asked for.
    void EnableToggleDisplay() { _toggle->gameObject().SetActive(true); }
    bool ToggleChecked() const { return _toggle->Value(); }
    void SetToggleChecked(bool isChecked);  // without its sound
    engine::Event<void()> OnChangeToggleEvent;

    void Awake() override;
    void Fields(engine::Binder&) override;

private:
    void OnClickToggle();
    engine::Ref<engine::Label> _topLabel, _inputAreaLabel, _bottomLabel;
    engine::Ref<UIInputQuivel> _input;
    engine::Ref<engine::Toggle> _toggle;
    bool _enableToggleSound = true, _isFirstOnChange = true;
    int limit_ = 0;
};
}  // namespace quivel
