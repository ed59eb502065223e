// A dialog that asks for a text:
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
    static constexpr int Digits = 2;  // a keyboard with digits only
    // Returns null while a blocking error is open. In the dialog's InputAreaObjs, label 0 is that of the field, and
    // labels 1 to 3 are around it.
    static DialogBase* Create(int charalimitinput, int charalimitfix, int keyboard = 0);
    static InputDialog* Of(DialogBase&);  // null if it doesn't ask for a text
    // without white space at the ends, and cut to the limit; "" if nothing of it is visible
    static std::string TextOf(DialogBase&);
    static void TextInputLimitCheck(engine::TextInput&, int charalimitfix);

    void SetInputText(std::string_view text) { _input->SetValue(text); }  // sets the initial text
    void SetTopLabelText(std::string_view text) { _topLabel->text = text; }
    void SetBottomLabelText(std::string_view text) { _bottomLabel->text = text; }
    const std::string& InputAreaLabel() const { return _inputAreaLabel->text; }
    void SetInputAreaLabel(std::string_view text) { _inputAreaLabel->text = text; }

    // A checkbox below the text, hidden by default.
    void EnableToggleDisplay() { _toggle->gameObject().SetActive(true); }
    bool ToggleChecked() const { return _toggle->Value(); }
    void SetToggleChecked(bool isChecked);  // without a sound
    engine::Event<void()> OnChangeToggleEvent;

    void Awake() override;
    void Start() override;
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
