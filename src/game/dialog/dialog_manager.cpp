/*
 * Creates dialogs, keeps them in the order of their creation and closes them singly or together.
 * Make adds each new dialog to the end of dialogObjList, and the other methods work on that list.
 * Its references turn empty when a dialog is destroyed elsewhere, so they are tested before use,
 * and NowOpenDialog drops the empty ones. An entry can also represent a card detail: its own
 * object is then inactive, and closeCardDetail marks it.
 */
#include "dialog_manager.h"

#include <algorithm>
#include <tuple>

#include "dialog_actions.h"
#include "engine/render/camera.h"
#include "engine/ui/widget.h"

namespace quivel {
using engine::Ref;

DialogBase& DialogManager::Make(UiHost::Layer layer) {
    auto& host = UiHost::Get();
    auto& dialog = host.Add(layer, host.Template("dialogOriginalClose")).NeedComponent<DialogBase>();
    dialogObjList.push_back(dialog);
    return dialog;
}

DialogBase* DialogManager::CreateDialogClose(bool isSystem) {
    auto& dialog = Make(isSystem ? UiHost::Layer::System : UiHost::Layer::Front);
    dialog.SetButtonLayout(DialogButtonLayout::NONE);
    dialog.CoverOthers();
    return &dialog;
}

// The layout must come before texts and actions, because it writes those of the button types,
// which the caller's values then replace.
DialogBase* DialogManager::Open(const DialogSpec& spec) {
    Ref<DialogBase> const dialog = CreateDialogClose(spec.isSystem);
    // An empty text becomes an unset one, so the button keeps the text of its type.
    auto const given = [](const std::string& text) { return text.empty() ? std::nullopt : std::optional(text); };
    dialog->SetSize(spec.size);
    if (!spec.title.empty()) dialog->SetTitleLabel(spec.title);
    dialog->SetText(spec.text, spec.isWrapText);
    dialog->SetButtonLayout(spec.layout);
    dialog->SetButtonText(given(spec.button1), given(spec.button2), given(spec.button3));
    dialog->SetButtonDelegate(spec.onPushButton1, spec.onPushButton2, spec.onPushButton3, spec.onClose);
    if (spec.onCloseStart) dialog->OnCloseStart.Add(spec.onCloseStart);
    if (spec.onCloseWithoutSelect) dialog->onCloseWithoutSelect.Add(spec.onCloseWithoutSelect);
    dialog->SetTier(spec.tier);
    if (!spec.canCloseBeside) dialog->SetFadeButtonEnabled(false);
    return dialog.Get();
}

// The close function must not be empty, since the other methods recognize a card detail by it.
DialogBase* DialogManager::CreateDialogBaseOpenCardDetail(engine::GameObject& detailUI, std::function<void()> close) {
    auto& dialog = Make(UiHost::Layer::Front);
    dialog.cardDetailDialog = detailUI;
    dialog.closeCardDetail = std::move(close);
    dialog.SetActive(false);
    return &dialog;
}

// The latest entry may be inactive; the result is null only when no dialog is left.
DialogBase* DialogManager::NowOpenDialog() {
    std::erase_if(dialogObjList, [](auto& dialog) { return !dialog; });
    return dialogObjList.empty() ? nullptr : dialogObjList.back().Get();
}
static bool IsShown(const Ref<DialogBase>& dialog) {
    if (!dialog) return false;
    return dialog->closeCardDetail ? dialog->cardDetailDialog && dialog->cardDetailDialog->ActiveInHierarchy()
                                   : dialog->gameObject().ActiveInHierarchy();
}
bool DialogManager::IsNowOpenActiveDialog() { return std::ranges::any_of(dialogObjList, IsShown); }
// The topmost dialog may not be the latest one.
DialogBase* DialogManager::Uppermost() {
    auto const height = [](const DialogBase& dialog) {
        auto const* const camera = engine::Camera::ForLayer(dialog.gameObject().layer);
        // Compared from left to right: the camera decides first, then the sorting order, then the
        // depth. So (0, 5, 10) is above (0, 4, 900).
        return std::tuple(camera ? camera->depth : 0, dialog.gameObject().NeedComponent<engine::Panel>().sortingOrder,
                          dialog.GetPanelDepth());
    };
    // Null only if the list is empty, and then the loop doesn't run. The latest dialog stays the
    // result unless a visible one is strictly higher.
    auto* top = NowOpenDialog();
    for (auto const& dialog : dialogObjList)
        if (IsShown(dialog) && dialog->IsOpen() && dialog->PanelAlpha() > 0 && height(*dialog) > height(*top))
            top = dialog.Get();
    return top;
}
bool DialogManager::isOpenDialog() {
    return std::ranges::any_of(dialogObjList, [](auto& dialog) { return dialog && dialog->IsOpen(); });
}

bool DialogManager::CloseLatestDialog() {
    Ref<DialogBase> const latest = NowOpenDialog();
    if (!latest) return false;
    // Taken off the list before closing, so code that runs during the closing already sees the
    // dialog before it as the latest.
    dialogObjList.pop_back();
    latest->CloseWithoutSelect();
    return true;
}
// Also removes the card detail that it stands for.
static void Remove(const Ref<DialogBase>& dialog) {
    if (!dialog) return;
    if (auto* const window = dialog->cardDetailDialog.Get()) window->Destroy();
    dialog->gameObject().Destroy();
}
void DialogManager::CloseNotLatestDialogAll() {
    Ref<DialogBase> const latest = NowOpenDialog();
    // The list is emptied first, so the loop runs over its own copy even if the removal of a
    // dialog changes the list.
    for (auto& dialog : std::exchange(dialogObjList, {}))
        if (dialog != latest) Remove(dialog);
    if (latest) dialogObjList.push_back(latest);
}
// A blocking error must stay. It is the latest dialog, because no other can open after it.
void DialogManager::dialogAllClear() {
    if (UiHost::Get().IsNoAvailMemory()) return CloseNotLatestDialogAll();
    for (auto& dialog : std::exchange(dialogObjList, {})) Remove(dialog);
}
void DialogManager::ActiveChangeDialogAll(bool active) {
    // Runs over a copy, because switching a dialog may change the list. Card details are skipped,
    // as their own object must stay inactive.
    for (auto& dialog : std::vector(dialogObjList))
        if (dialog && !dialog->closeCardDetail) dialog->SetActive(active);
}

// Returns true whenever there is a dialog, even one that the key may not close, so the caller can
// tell that the key was taken. A card detail closes through its own function.
bool DialogManager::CloseByBackKey() {
    auto* const seen = Uppermost();
    if (!seen) return false;
    if (seen->closeCardDetail) {
        seen->closeCardDetail();
    } else if (seen->IsPossibleToCloseByAndroidBackKey && seen->IsOpen()) {
        UiHost::Get().PlaySe(seen->CloseSe);
        seen->CloseWithoutSelect();
        if (auto& close = DialogActions::Get().closeWebPage) close();
    }
    return true;
}
}  // namespace quivel
