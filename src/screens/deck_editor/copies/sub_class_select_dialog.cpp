/*
 * Lets the player pick a second class for a deck and hands its id to onConfirm. Create sets up the
 * dialog and Init fills it: the pictures load first, and the buttons are built in the load
 * callback. SelectCharaMasterData holds the current choice, which SetSelection writes and the
 * confirm button reads. That button stays disabled until a class has been preselected.
 */
#include "screens/deck_editor/copies/sub_class_select_dialog.h"

#include <algorithm>

#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_host.h"
#include "masterdata/class_character.h"
#include "screens/shared/texts.h"

namespace quivel {
using engine::Ref;

void SubClassSelectDialog::Create(int mainClass, std::vector<int> usedClassIds, std::function<void(int)> onConfirm) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Card_0282"));
    dialog->SetButtonLayout(DialogButtonLayout::BlueBtn_CancelBtn);
    dialog->SetButtonText(Text("Card_0284"));
    auto& content = engine::MakeTemplate("UI/DeckList/SubClassSelectDialog");
    content.SetActive(true);
    dialog->SetObj(content);
    content.SetLayer(dialog->gameObject().layer, true);
    auto& self = *content.GetComponent<SubClassSelectDialog>();
    dialog->SetButtonDisable(true);  // until the player has chosen a class
    dialog->onPushButton1.Set([self = Ref(self), onConfirm = std::move(onConfirm)] {
        if (self && self->SelectCharaMasterData) onConfirm(int(self->SelectCharaMasterData->class_id));
    });
    self.Init(*dialog, mainClass, std::move(usedClassIds));
}
void SubClassSelectDialog::Init(DialogBase& dialog, int mainClass, std::vector<int> usedClassIds) {
    _selectMarkSubClass->gameObject().SetActive(false);
    std::vector<const ClassCharacterMasterData*> leaders;
    AssetGroup::Names files;
    for (int classId = 1; classId <= ClassCount; ++classId) {
        // Skips the main class, which can't be its own sub class, and classes for which no leader
        // is found.
        auto const* const chara =
            classId == mainClass ? nullptr : PlayerHoldings::Current().GetCharaPrmByClassId(classId, true);
        if (!chara) continue;
        leaders.push_back(chara);
        files.push_back(ClassSelectionButton::Picture(*chara, false));
    }
    files_.Load(std::move(files), [self = Ref(this), dialog = Ref(dialog), leaders, used = std::move(usedClassIds)] {
        // The dialog may have been closed while the pictures were loading.
        if (!self || !dialog) return;
        ClassSelectionButton* first = nullptr;
        for (auto const* const chara : leaders) {
            auto& object = engine::AddChild(self->_subClassButtonGrid->gameObject(), *self->_classButtonParts);
            object.SetActive(true);
            auto& button = *object.GetComponent<ClassSelectionButton>();
            bool const isUsed = std::ranges::count(used, int(chara->class_id));
            button.Init(
                *chara,
                [self](ClassSelectionButton& clicked) {
                    UiHost::Get().PlaySe(SeType::SYS_TOGGLE_ON);
                    self->SetSelection(clicked);
                },
                isUsed);
            // The first free class is preselected. With classes 1 and 2 used, that is 3, unless 3
            // is the main class.
            if (!first && !isUsed) first = &button;
        }
        self->_subClassButtonGrid->Reposition();
        // If no class is free, nothing is marked and the confirm button stays disabled.
        if (!first) return;
        self->SetSelection(*first);
        dialog->SetButtonDisable(false);
    });
}
void SubClassSelectDialog::SetSelection(ClassSelectionButton& button) {
    SelectCharaMasterData = button.Chara;
    _selectMarkSubClass->gameObject().SetActive(true);
    // Reads the button's current position, so the grid must be laid out first, or the mark would
    // land in the wrong place.
    _selectMarkSubClass->gameObject().SetPosition(button.gameObject().Position());
}
}  // namespace quivel
