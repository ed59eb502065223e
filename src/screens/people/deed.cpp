/*
 * Runs a request about a player or guild from the question to the result. `AskAndDo` builds the
 * confirmation, whose first button calls `Do`; that connects the task with one handler for success
 * and one for refusal. Both normally call `done` and pass their dialog through `tell`, which may
 * hold it back. The handlers capture their data by value, because the answer can arrive after both
 * functions have returned.
 */
#include "screens/people/deed.h"

#include "engine/ui/widget.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_host.h"
#include "net/engine/network_manager.h"
#include "screens/people/user_list_view.h"
#include "screens/shared/texts.h"

namespace quivel {
DialogBase* Notify(std::string_view textId, std::function<void()> closed, std::string_view titleId) {
    auto* const dialog = UiHost::Get().OpenDialog({.title = Text(titleId), .text = Text(textId), .onClose = closed});
    if (!dialog && closed) closed();
    return dialog;
}

DialogBase* AskAndDo(const Deed& deed, DeedParameters about) {
    auto const text = Text(deed.text, {engine::Label::Plain(about.name)});
    DialogBase* dialog = nullptr;
    if (about.person) {
        auto* const question = UserDataDialog::Create(*about.person, Text(deed.title));
        if (!question) return nullptr;
        question->SetDiscriptionLabel(text);
        dialog = question->Dialog.Get();
    } else {
        dialog = UiHost::Get().OpenDialog({.title = Text(deed.title), .text = text});
        if (!dialog) return nullptr;
    }
    // The button's callback outlives this call while the person belongs to the caller, so the
    // pointer is dropped before `about` is copied into the callback.
    about.person = nullptr;
    dialog->SetButtonLayout(deed.isGrave ? DialogButtonLayout::RedBtn_CancelBtn
                                         : DialogButtonLayout::BlueBtn_CancelBtn);
    dialog->SetButtonText(Text(deed.button));
    dialog->onPushButton1.Set([deed, about] { Do(deed, about); });
    return dialog;
}
void Do(const Deed& deed, DeedParameters about) {
    auto const task = std::exchange(about.task, nullptr);  // the task's callbacks must not keep it alive
    task->SkipAllOndriResultCodeCheckErrorPopup();
    auto const readAnew = [done = about.done] {
        if (done) done();
    };
    auto const tell = [tell = about.tell](const std::function<DialogBase*()>& open) {
        if (tell)
            tell(open);
        else
            open();
    };
    auto const succeeded = [deed, about, readAnew, tell](auto) {
        readAnew();
        // This opener refers to `deed` and `about` by reference, so `tell` has to use it before
        // returning, not keep it.
        tell([&] { return Notify(about.notice ? about.notice() : deed.notice, about.noticed, deed.noticeTitle); });
    };
    auto const refused = [deed, about, readAnew, tell, succeeded](int code) {
        // Example: withdrawing a friend request that is already gone yields 1559, which equals
        // `settled`. Without a handler in `about`, the player then sees the normal success notice.
        if (code == deed.settled && about.settled) return about.settled(code);
        if (code == deed.settled) return succeeded(NetworkTask::ResultCode::Success);
        tell([code] { return ErrorDialog::Dialog::Create(code); });
        readAnew();
    };
    UiHost::Get().Run(NetworkManager::Connect(task, succeeded, {}, refused));
}
}  // namespace quivel
