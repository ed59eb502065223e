/*
 * Decides by the id before a web view is opened: a usable id returns early with its page, and for
 * the others a dialog with an OK button takes its place.
 */
#include "screens/other/event_notice.h"

#include "game/ui/ui_host.h"
#include "screens/other/web_pages.h"
#include "screens/shared/texts.h"

namespace quivel {
void OpenEventNotice(std::string_view announceId) {
    if (!announceId.empty() && announceId != "0") return WebViewHelper::OpenAnnounceWebView(announceId);
    UiHost::Get().OpenDialog({.size = DialogSize::M,
                              .title = Text("Quest_0033"),
                              .text = Text("Quest_0034"),
                              .isWrapText = true,
                              .layout = DialogButtonLayout::OkBtn});
}
}  // namespace quivel
