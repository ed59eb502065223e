/*
 * Greys out the search button while the text isn't a valid ID, and on a click passes the parsed
 * number to the callback.
 */
#include "screens/people/id_field.h"

#include "framework/data/numbers.h"
#include "game/ui/ui_manager.h"
#include "game/ui/ui_util.h"

namespace quivel {
void IdField::Begin(std::function<void(int id)> search) {
    auto const check = [this] {
        UIManager::SetObjectToGrey(button_->gameObject(), !UIUtil::IsValidViewerId(input_->Value()));
    };
    input_->SetValue("", false);
    input_->onChange.Set(check);
    // Run once by hand, so the button matches the emptied input before anything is typed.
    check();
    button_->onClick.Set([this, search = std::move(search)] {
        auto const id = ParseNumber<int>(input_->Value());
        if (!id) return;
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        search(*id);
    });
}
}  // namespace quivel
