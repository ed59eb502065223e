// Ends the program, and opens a dialog for the back key. The game's own screens don't use it: there, InputMgr handles
// the back key.
#pragma once
#include <functional>
#include <memory>
#include <string>

namespace quivel {
// What this code needs from the screens.
class IExitDialogs {
public:
    virtual ~IExitDialogs() = default;
    // True outside battles, title, splash and login bonus, if nothing loads or fades and the pointer is up.
    virtual bool IsBackKeyFree() = 0;
    virtual bool isOpenDialog() = 0;
    // Opens a dialog with two buttons, for the settings and for the end of the program. Returns a function that closes
    // it.
    virtual std::function<void()> OpenExitDialog(const std::string& title, std::function<void()> closed) = 0;
};

class ApplicationFinishManager {
public:
    explicit ApplicationFinishManager(IExitDialogs& dialogs) : dialogs_(dialogs) {}
    static bool CanQuit() { return true; }
    static void ApplicationQuit();
    static bool WantsToQuit() { return false; }
    static bool IsQuitDialog() { return false; }
    void HandleEscapeDialog();  // call it once a frame

private:
    IExitDialogs& dialogs_;
    // closes the dialog
    std::shared_ptr<std::function<void()>> _keyOpenMenuDialog = std::make_shared<std::function<void()>>();
};
}  // namespace quivel
