/*
 * Fills a plate in one pass: the shared player data first, then the line of text, the note and the
 * two buttons.
 */
#include "screens/people/user_action_plate.h"

#include "game/ui/ui_host.h"

namespace quivel {
void UserActionPlate::Show(const UserInfoBase& user, std::string_view line, const Action& right, const Action& left) {
    InitializeBase(user);
    line_->text = line;
    // Without a line below it, the name moves down from 9.2 to -2.
    _labelMemberName->gameObject().SetLocalPosition(line.empty() ? NAME_LABEL_POSITION_WITHOUT_TIME_LABEL
                                                                 : NAME_LABEL_POSITION_WITH_TIME_LABEL);
    // Clears the note of a player shown earlier, so `SetNote` has to be called after `Show`.
    SetNote("");
    for (auto const& [button, action] : {std::pair(right_, &right), std::pair(left_, &left)}) {
        // An action without `run` hides its button, which keeps the handler below from calling an
        // empty function.
        button->gameObject().SetActive(bool(action->run));
        button->onClick.Set([run = action->run] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            run();
        });
        button->gameObject().GetComponentInChildren<engine::Label>(true)->text = action->text;
    }
}
void UserActionPlate::SetNote(std::string_view text) {
    if (note_) note_->text = text;
}
void UserActionPlate::Fields(engine::Binder& b) {
    UserPlateBase::Fields(b);
    b("line", line_), b("rightButton", right_), b("leftButton", left_), b.Optional("note", note_);
}
}  // namespace quivel
