#include "game/pickers/picker_dialogs.h"

#include "framework/util/system_text.h"
#include "game/dialog/dialog_base.h"
#include "game/pickers/filtering_image_selection.h"
#include "game/pickers/image_selection.h"
#include "game/ui/ui_host.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;

// Where it goes back to.
static DialogBase* Lend(GameObject& picker, std::string_view titleTextId, DialogSize size, std::function<void()> onClose) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(size);
    dialog->SetTitleLabel(SystemText::Current().Get(titleTextId));
    dialog->SetButtonLayout(DialogButtonLayout::DecisionBtn);
    struct Place {
        Ref<GameObject> parent;
        engine::Vec3 position, scale;
        int layer;
    };
    Place const home{picker.Parent(), picker.LocalPosition(), picker.LocalScale(), picker.layer};
    dialog->OnClose.Set([picker = Ref(picker), home, onClose = std::move(onClose)] {
        if (!picker) return;
        if (onClose) onClose();
        picker->SetParent(home.parent.Get());
        picker->SetLocalPosition(home.position);
        picker->SetLocalScale(home.scale);
        picker->SetLayer(home.layer, true);
        picker->SetActive(false);
    });
    dialog->SetObj(picker, picker.LocalPosition());
    picker.SetActive(true);
    picker.SetLayer(dialog->gameObject().layer, true);
    return dialog;
}
DialogBase* CreateImageSelectionDialog(ImageSelection& selection, std::string_view titleTextId, DialogSize size) {
    auto* const dialog = Lend(selection.gameObject(), titleTextId, size, [picker = Ref(selection)] { picker->Close(); });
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
