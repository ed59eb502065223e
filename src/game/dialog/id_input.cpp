/*
 * Lets the player enter an id of fixed length with keys or from the clipboard. StartInputDialog
 * opens a dialog, adds the pad to it and passes the id on when the first button is pushed.
 * InputNum, ClearNum and Paste change InputID_ and then call Show, which redraws the places and
 * enables the button only for a complete id. InitInputID must run first, because it creates the
 * places, and their number is the required length.
 */
#include "id_input.h"

#include <algorithm>

#include "dialog_base.h"
#include "engine/device/device.h"
#include "framework/util/system_text.h"
#include "game/ui/ui_host.h"

namespace quivel {
DialogBase* IDInput::StartInputDialog(std::string_view dialogTitle, int number,
                                      std::function<void(const std::string&)> onDecide) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::XL);
    dialog->SetTitleLabel(dialogTitle);
    dialog->SetButtonLayout(DialogButtonLayout::DecisionBtn);
    auto& pad = Create(dialog->gameObject());
    pad.InitInputID(number, *dialog);
    // The button is disabled until the id is complete, so onDecide gets as many digits as were
    // asked for.
    dialog->onPushButton1.Add([pad = engine::Ref(pad), onDecide = std::move(onDecide)] { onDecide(pad->InputID()); });
    return dialog;
}
IDInput& IDInput::Create(engine::GameObject& parentObj) {
    auto& object = engine::AddChild(parentObj, UiHost::Get().Template("roomIdInputObj"));
    object.SetLayer(parentObj.layer, true);
    return object.NeedComponent<IDInput>();
}
void IDInput::InitInputID(int maxCount, DialogBase& dialog) {
    CurrentDialogBase = dialog;
    // Only the first character of a key's name counts, and it is copied now. An empty name makes
    // at throw.
    for (auto* const key : keys->GetComponentsInChildren<engine::Button>(true))
        key->onClick.Set([this, digit = key->gameObject().name.at(0)] { InputNum(digit); });
    m_InputClearBtn->onClick.Set([this] { ClearNum(); });
    _pasteButton->onClick.Set([this] { Paste(); });
    for (auto const& [button, text] :
         {std::pair(m_InputClearBtn, "Common_DeleteDigit"), std::pair(_pasteButton, "Common_PasteId")})
        button->gameObject().GetComponentInChildren<engine::Label>(true)->text = SystemText::Current().Get(text);
    InputID_.clear();
    // Places from an earlier call are destroyed at once, not later, so that Reposition arranges
    // only the new ones.
    for (auto* const former : places->gameObject().Children()) former->DestroyNow();
    places_.clear();
    // The size of places_ is what IsFull and Paste compare with, so there has to be exactly one
    // label per digit.
    for (int i = 0; i < maxCount; ++i) {
        auto& one = engine::AddChild(places->gameObject(), *place);
        one.SetActive(true);
        places_.emplace_back(one.GetComponentInChildren<engine::Label>(true));
    }
    places->Reposition();
    Show();
}

void IDInput::InputNum(char digit) {
    // Further digits are dropped without a sound; the player has to delete one first.
    if (IsFull()) return;
    InputID_ += digit;
    UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
    Show();
}
void IDInput::ClearNum() {
    if (InputID_.empty()) return;
    InputID_.pop_back();
    UiHost::Get().PlaySe(SeType::SYS_TOGGLE_OFF);
    Show();
}

std::string CopiedDigits(std::string_view text) {
    static constexpr std::string_view wideDigit = "\uFF10", wideBlank = "\u3000";
    std::string digits;
    // Works on UTF-8 bytes. A wide digit has three, and only the last one differs: wide 3 is EF BC
    // 93, and 93 minus 90 gives '3'. A wide blank is skipped as a whole, while other characters
    // are copied byte by byte. "1", wide 2, a blank and "3" become "123".
    while (!text.empty()) {
        std::size_t length = 1;
        if (text.starts_with(wideBlank))
            length = wideBlank.size();
        else if (text.starts_with(wideDigit.substr(0, 2)) && text.size() > 2 && text[2] >= wideDigit[2] &&
                 text[2] <= wideDigit[2] + 9)
            digits += char('0' + text[2] - wideDigit[2]), length = wideDigit.size();
        else if (text[0] != ' ' && (text[0] < '\t' || text[0] > '\r'))
            digits += text[0];
        text.remove_prefix(length);
    }
    return digits;
}
void IDInput::Paste() {
    UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
    auto pasted = CopiedDigits(engine::Device::Get().Clipboard());
    // The length alone isn't enough: with six places, "12-345" has the right size but fails
    // because of the dash. A rejected text leaves the digits typed so far unchanged, and an
    // accepted one replaces them all.
    if (pasted.size() != places_.size() || !std::ranges::all_of(pasted, [](char c) { return c >= '0' && c <= '9'; }))
        return;
    InputID_ = std::move(pasted);
    Show();
}
void IDInput::Show() {
    // Places without a digit show "_": with four places, "12" appears as 1, 2, _, _.
    for (std::size_t i = 0; i < places_.size(); ++i)
        places_[i]->text = i < InputID_.size() ? std::string(1, InputID_[i]) : "_";
    if (CurrentDialogBase) CurrentDialogBase->SetButtonDisable(!IsFull());
}
void IDInput::Fields(engine::Binder& b) {
    b("keys", keys), b("places", places), b.Template("place", place);
    b("m_InputClearBtn", m_InputClearBtn), b("_pasteButton", _pasteButton);
}
}  // namespace quivel
