/*
 * Fills the image picker of a dialog, marks the earlier choice and hands over the selected keys
 * when the dialog's button 1 is pushed. The text of the "allButton" depends on whether anything is
 * selected, so it is renewed after each tap and once before opening.
 */
#include "screens/shared/choose_several.h"

#include "game/ui/ui_host.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

void ChooseSeveral(DialogBase& dialog, engine::GameObject& content, std::vector<ImageSelection::PageItem> items,
                   const std::vector<std::string>& chosen, std::function<void(std::vector<std::string>)> decide) {
    auto& selection = *content.GetComponent<ImageSelection>();
    selection.Create(&dialog);
    auto* const all = content.At("allButton").GetComponent<engine::Button>();
    auto const update = [selection = Ref(selection),
                         label = Ref(all->gameObject().GetComponentInChildren<engine::Label>(true))] {
        if (selection && label) label->text = Text(selection->GetSelectedList().empty() ? "Card_0260" : "Card_0259");
    };
    for (auto& item : items) {
        // Replaces any OnClick that the caller has put into the item.
        item.OnClick = update;
        selection.AddItem(std::move(item));
    }
    selection.SelectMultiItem(chosen);
    all->onClick.Add([selection = Ref(selection), update] {
        if (!selection) return;
        UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
        // With 2 of 5 selected, the first tap clears them and the next one selects all 5.
        selection->SetSelectAll(selection->GetSelectedList().empty());
        update();
    });
    update();
    selection.Open();
    dialog.onPushButton1.Set([selection = Ref(selection), decide = std::move(decide)] {
        // If nothing is selected or the picker is gone, decide isn't called.
        if (auto keys = selection ? selection->GetSelectedList() : std::vector<std::string>(); !keys.empty())
            decide(std::move(keys));
    });
}
}  // namespace quivel
