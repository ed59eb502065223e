// A number pad for the ids of rooms and competitions: digit by digit, or from the clipboard.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel {
class DialogBase;

// Digits as people copy them: with blanks between, or as wide as other Japanese signs.
std::string CopiedDigits(std::string_view text);

class IDInput : public engine::Component {  // "UI/Common/roomIdInputObj"
public:
    // In a dialog of its own; none while a blocking error is up. number: how many digits.
    static DialogBase* StartInputDialog(std::string_view dialogTitle, int number,
                                        std::function<void(const std::string& id)> onDecide);
    static IDInput& Create(engine::GameObject& parentObj);
    void InitInputID(int maxCount, DialogBase&);  // its first button is grey until all digits are there
    const std::string& InputID() const { return InputID_; }

    void InputNum(char digit);
    void ClearNum();  // the last one
    void Paste();
    void Fields(engine::Binder&) override;

private:
    bool IsFull() const { return InputID_.size() == places_.size(); }
    void Show();
    engine::Ref<engine::GameObject> keys, place;  // each key's name is its digit
    engine::Ref<engine::Grid> places;
    engine::Ref<engine::Button> m_InputClearBtn, _pasteButton;
    engine::Ref<DialogBase> CurrentDialogBase;
    std::vector<engine::Ref<engine::Label>> places_;
    std::string InputID_;
};
}  // namespace quivel
