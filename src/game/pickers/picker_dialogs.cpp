/*
 * Lends an existing picker to a new dialog and puts it back when that dialog closes. Lend does the
 * shared work, and the two public functions add what differs in opening and closing. The picker
 * itself moves, not a copy, so its selection can still be read after it returns.
 */
#include "game/pickers/picker_dialogs.h"

#include "framework/util/system_text.h"
#include "game/dialog/dialog_base.h"
#include "game/pickers/filtering_image_selection.h"
#include "game/pickers/image_selection.h"
#include "game/ui/ui_host.h"
#include "game/widgets/transform_backup.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;

// Moves the picker into a new dialog, and back to its parent when that closes.
static DialogBase* Lend(GameObject& picker, std::string_view titleTextId, DialogSize size,
                        std::function<void()> onClose) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    // Leaves before the picker is touched, so on null it keeps its place and state.
    if (!dialog) return nullptr;
    dialog->SetSize(size);
    dialog->SetTitleLabel(SystemText::Current().Get(titleTextId));
    dialog->SetButtonLayout(DialogButtonLayout::DecisionBtn);
    TransformBackup home;
    // Must run before SetObj and SetLayer below, or the backup would hold the dialog's place and
    // layer instead of the picker's own.
    home.Save(picker);
    dialog->OnClose.Set([picker = Ref(picker), home, onClose = std::move(onClose)] {
        if (!picker) return;
        // Runs while the picker is still active and in the dialog.
        if (onClose) onClose();
        home.Restore(*picker);
        picker->SetLayer(home.backup_layer, true);
        picker->SetActive(false);
    });
    dialog->SetObj(picker, picker.LocalPosition());
    picker.SetActive(true);
    picker.SetLayer(dialog->gameObject().layer, true);
    return dialog;
}
DialogBase* CreateImageSelectionDialog(ImageSelection& selection, std::string_view titleTextId, DialogSize size) {
    auto* const dialog =
        Lend(selection.gameObject(), titleTextId, size, [picker = Ref(selection)] { picker->Close(); });
    if (dialog) selection.Open();
    return dialog;
}
DialogBase* CreateFilteringImageSelectionDialog(FilteringImageSelection& selection, std::string_view titleTextId,
                                                bool isOpenSelection) {
    auto* const dialog = Lend(selection.gameObject(), titleTextId, DialogSize::XL, {});
    if (dialog && isOpenSelection) selection.Open();
    return dialog;
}
}  // namespace quivel
