/*
 * Gives event menus a detail button, an entry request that ignores repeated taps, and a detail
 * dialog for callers to fill.
 */
#include "screens/arena/entry/event_entry.h"

#include "game/dialog/dialog_base.h"
#include "game/dialog/error_dialog.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "screens/other/web_pages.h"
#include "screens/shared/texts.h"

namespace quivel {
void EventEntry::UpdateMenu() {
    ArenaEntryBase::UpdateMenu();
    _detailButton->onClick.Set([this] {
        UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
        OpenDetail();
    });
}
// isEntering_ stays set from the first tap until AskServer calls back. Both callbacks clear it,
// and enter does so before goOn. The menu may be gone by then, so the flag is reached only through
// the Ref; goOn runs either way.
void EventEntry::EnterFree(const TaskPtr& entry, std::function<void()> goOn) {
    if (std::exchange(isEntering_, true)) return;
    auto const again = [self = engine::Ref(*this)] {
        if (self) self->isEntering_ = false;
    };
    auto const enter = [again, goOn = std::move(goOn)] {
        again();
        goOn();
    };
    AskServer(entry, enter, again);
}
void EventEntry::Fields(engine::Binder& b) {
    ArenaEntryBase::Fields(b);
    b("formatLabel", _formatLabel), b("periodLabel", _periodLabel), b("ownStatusLabel", _ownStatusLabel);
    b("retryNumberLabel", _retryNumberLabel), b("entryCaption", entryCaption_), b("detailButton", _detailButton);
}

// Returns null if no dialog could be made, so callers must check before they fill it.
DialogBase* OpenEventDetail(const std::string& announcement, int errorWithoutOne, std::function<void()> explain) {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    if (!dialog) return nullptr;
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Common_0022"));
    dialog->SetButtonLayout(DialogButtonLayout::GrayBtn_GrayBtn);
    dialog->SetButtonText(Text("Colosseum_0023"), Text("Colosseum_0025"));
    // Both buttons leave this dialog open, so the player can return to it and use the other one.
    dialog->isNotCloseWindowButton1 = dialog->isNotCloseWindowButton2 = true;
    dialog->onPushButton1.Set([announcement, errorWithoutOne] {
        if (announcement.empty())
            ErrorDialog::Dialog::Create(errorWithoutOne);
        else
            WebViewHelper::OpenAnnounceWebView(announcement);
    });
    dialog->onPushButton2.Set(std::move(explain));
    return dialog;
}
}  // namespace quivel
