// The list of open dialogs, latest last.
#pragma once
#include "dialog_base.h"
#include "game/ui/ui_host.h"

namespace quivel {
class DialogManager : public IDialogManager {
public:
    DialogBase* CreateDialogClose(bool isSystem) override;
    DialogBase* Open(const DialogSpec&) override;
    // Adds a card detail to the list, so that the back key closes it at the right time.
    DialogBase* CreateDialogBaseOpenCardDetail(engine::GameObject& detailUI, std::function<void()> close);
    engine::GameObject* ObjectOf(DialogBase& dialog) override { return &dialog.gameObject(); }
    DialogBase* NowOpenDialog() override;
    bool IsNowOpenActiveDialog() override;
    bool isOpenDialog() override;
    bool CloseLatestDialog() override;
    void CloseNotLatestDialogAll() override;
    void dialogAllClear() override;
    void ActiveChangeDialogAll(bool active) override;
    bool CloseByBackKey() override;

private:
    DialogBase& Make(UiHost::Layer);
    DialogBase* Uppermost();  // null if there is none
    std::vector<engine::Ref<DialogBase>> dialogObjList;
};
}  // namespace quivel
