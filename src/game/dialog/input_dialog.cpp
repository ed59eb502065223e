/*
 * Asks the player for a text, with an optional checkbox below it. Create opens the dialog, sets up
 * the input fields of the template and remembers the limit for later. The text is cut when it is
 * submitted, when the field loses the focus and again when TextOf reads it. Submitting also
 * presses the dialog's first button. Of leads from a dialog back to this component by way of
 * InputAreaObjs.
 */
#include "input_dialog.h"

#include <algorithm>

#include "dialog_base.h"
#include "engine/text/unicode.h"
#include "framework/data/numbers.h"
#include "game/ui/ui_host.h"

namespace quivel {
void InputDialog::Fields(engine::Binder& b) {
    b("_topLabel", _topLabel);
    b("_inputAreaLabel", _inputAreaLabel);
    b("_bottomLabel", _bottomLabel);
    b("_input", _input);
    b("_toggle", _toggle);
}
void InputDialog::Awake() {
    _toggle->onChange.Add([this] { OnClickToggle(); });
    // Hidden until EnableToggleDisplay is called.
    _toggle->gameObject().SetActive(false);
}
void InputDialog::Start() {  // so that the player can type at once; a click selects a text that is already there
    if (_input->Value().empty()) _input->SetSelected(true);
}

// ---- the toggle

void InputDialog::SetToggleChecked(bool isChecked) {
    // The flag only silences the sound. A change that Set reports still reaches
    // OnChangeToggleEvent.
    _enableToggleSound = false;
    _toggle->Set(isChecked);
    _enableToggleSound = true;
}
void InputDialog::OnClickToggle() {
    bool const isFirst = std::exchange(_isFirstOnChange, false);  // the first event only reports the initial state
    // isFirst is used up by whichever event comes first, even a silent one from SetToggleChecked.
    if (_enableToggleSound && !isFirst)
        UiHost::Get().PlaySe(_toggle->Value() ? SeType::SYS_TOGGLE_ON : SeType::SYS_TOGGLE_OFF);
    OnChangeToggleEvent();
}

// ---- the text

DialogBase* InputDialog::Create(int charalimitinput, int charalimitfix, int keyboard) {
    auto& host = UiHost::Get();
    auto* dialog = host.CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetButtonLayout(DialogBase::ButtonLayout::DecisionBtn);
    auto& area = engine::Instantiate(host.Template("dialogInputOriginalClose"));
    dialog->SetObj(area, area.LocalPosition());
    dialog->InputAreaObjs = area.GetComponent<engine::WexelObjs>();
    auto& self = *area.GetComponent<InputDialog>();
    // Kept for TextOf, which cuts once more. With Create(24, 12) the fields take 12 characters;
    // with Create(24, 0) they take 24 and nothing is cut afterwards.
    self.limit_ = charalimitfix;
    for (auto* const input : area.GetComponentsInChildren<UIInputQuivel>(true)) {
        input->keyboardType = keyboard;
        if (keyboard == Digits) input->validation = engine::TextInput::Validation::Integer;
        // The player can't type more than will be stored.
        input->characterLimit = charalimitfix > 0 ? std::min(charalimitinput, charalimitfix) : charalimitinput;
        auto const check = [field = engine::Ref(*input), charalimitfix] {
            if (field) TextInputLimitCheck(*field, charalimitfix);
        };
        // Has to be added before the handler that presses the button, so that the button's
        // callback finds the text already cut.
        input->onSubmit.Add(check);
        input->onSubmit.Add([dialog = engine::Ref(*dialog)] {
            if (dialog) dialog->PressButton1();
        });
        input->onDeselect.Add(check);
    }
    return dialog;
}

InputDialog* InputDialog::Of(DialogBase& dialog) {
    return dialog.InputAreaObjs ? dialog.InputAreaObjs->gameObject().GetComponent<InputDialog>() : nullptr;
}
// Cuts the field itself, then trims a copy. Leading blanks therefore count towards the limit: with
// limit 3, two blanks and "abc" are cut to two blanks and "a", and the result is "a".
std::string InputDialog::TextOf(DialogBase& dialog) {
    auto* const self = Of(dialog);
    if (!self) return {};
    TextInputLimitCheck(*self->_input, self->limit_);
    auto const& text = self->_input->Value();
    return engine::IsSeen(text) ? std::string(Trim(text)) : "";
}

void InputDialog::TextInputLimitCheck(engine::TextInput& input, int charalimitfix) {
    // Zero or less means no limit.
    if (charalimitfix <= 0) return;
    // The limit counts UTF-16 units, so a character outside the basic plane, such as many emoji,
    // uses two. SetValue is called only if something was really cut off.
    auto const kept = engine::Utf16Substring(input.Value(), 0, std::size_t(charalimitfix));
    if (kept.size() < input.Value().size()) input.SetValue(std::string(kept));
}
}  // namespace quivel
