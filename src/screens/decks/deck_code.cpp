/*
 * Asks the server for a deck code and shows the answer in a dialog whose first button copies it to
 * the clipboard.
 */
#include "screens/decks/deck_code.h"

#include "engine/device/device.h"
#include "game/ui/ui_host.h"
#include "net/ask_server.h"
#include "screens/shared/brief_notice.h"
#include "screens/shared/texts.h"

namespace quivel {
void GenerateDeckCode(const DeckCodeParam& deck) {
    auto const task = GenerateDeckCodeTask(deck);
    // The callback reads the answer through a raw pointer, so it relies on AskServer keeping the
    // task alive until the callback has run.
    auto const show = [raw = task.get()] { ShowDeckCode(raw->answer); };
    AskServer(task, show, {});
}
void ShowDeckCode(const std::string& code) {
    UiHost::Get().OpenDialog({.title = Text("Card_0120"),
                              .text = Text("Card_0128", {code}),
                              .layout = DialogButtonLayout::BlueBtn_GrayBtn,
                              .button1 = Text("Card_0133"),
                              .button2 = Text("Common_0008"),
                              .onPushButton1 = [code] {
                                  engine::Device::Get().SetClipboard(code);
                                  CloseSoon(UiHost::Get().OpenDialog({.text = Text("Card_0132", {code})}));
                              }});
}
}  // namespace quivel
