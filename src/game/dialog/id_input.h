// A number pad for ids of rooms and competitions. The player types the digits or pastes them.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"

namespace quivel {
class DialogBase;

// Removes blanks from copied text and makes wide digits narrow. Other characters stay, so check the result.
std::string CopiedDigits(std::string_view text);

class IDInput : public engine::Component {  // "UI/Common/roomIdInputObj"
public:
    // Opens it in its own dialog. number: how many digits. Returns null while a blocking error is open.
    static DialogBase* StartInputDialog(std::string_view dialogTitle, int number,
                                        std::function<void(const std::string& id)> onDecide);
    static IDInput& Create(engine::GameObject& parentObj);
    void InitInputID(int maxCount, DialogBase&);  // the dialog's first button stays grey until all digits are there
    const std::string& InputID() const { return InputID_; }

    void InputNum(char digit);
    void ClearNum();  // removes the last digit
    void Paste();
    void Fields(engine::Binder&) override;

private:
    bool IsFull() const { return InputID_.size() == places_.size(); }
    void Show();
    engine::Ref<engine::GameObject> keys, place;  // the name of each key is its digit
    engine::Ref<engine::Grid> places;
    engine::Ref<engine::Button> m_InputClearBtn, _pasteButton;
    engine::Ref<DialogBase> CurrentDialogBase;
    std::vector<engine::Ref<engine::Label>> places_;
    std::string InputID_;
};
}  // namespace quivel
