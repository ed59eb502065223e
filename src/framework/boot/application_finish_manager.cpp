/*
 * Lets the back key open the exit dialog and, when pressed again, close it through the function
 * that was kept from opening.
 */
#include "framework/boot/application_finish_manager.h"

#include "engine/device/device.h"
#include "engine/input/input.h"
#include "framework/game_link.h"
#include "framework/util/system_text.h"

namespace quivel {
void ApplicationFinishManager::ApplicationQuit() { engine::Device::Get().Quit(); }

void ApplicationFinishManager::HandleEscapeDialog() {
    if (!engine::Input::Get().GetKeyDown(engine::Key::Escape) || !GameLink::Get().isTutorialEnd() ||
        !dialogs_.IsBackKeyFree())
        return;
    if (dialogs_.isOpenDialog()) {
        // Emptied before the call, because closing may run the callback below, which would
        // otherwise destroy the function while it runs.
        if (auto const close = std::exchange(*_keyOpenMenuDialog, nullptr)) close();
        return;
    }
    *_keyOpenMenuDialog = dialogs_.OpenExitDialog(std::string(SystemText::Current().Get("System_0037")),
                                                  [open = std::weak_ptr(_keyOpenMenuDialog)] {
                                                      // The dialog may outlive this manager, so it holds
                                                      // the slot only weakly.
                                                      if (auto const dialog = open.lock()) *dialog = nullptr;
                                                  });
}
}  // namespace quivel
