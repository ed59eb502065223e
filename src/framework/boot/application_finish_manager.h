// Leaving the program, and the dialog that the back key opens. The game's screens do without it: there, InputMgr hears
// the back key.
#pragma once
#include <functional>
#include <memory>
#include <string>

namespace quivel {
// The screens' side of it.
class IExitDialogs {
public:
    virtual ~IExitDialogs() = default;
    // No battle, title, splash or login bonus; nothing loads or fades; the pointer is up.
    virtual bool IsBackKeyFree() = 0;
    virtual bool isOpenDialog() = 0;
    // Two buttons: the settings and the end of the program. Answers how to close it without a choice.
    virtual std::function<void()> OpenExitDialog(const std::string& title, std::function<void()> closed) = 0;
};

class ApplicationFinishManager {
public:
    explicit ApplicationFinishManager(IExitDialogs& dialogs) : dialogs_(dialogs) {}
    static bool CanQuit() { return true; }
    static void ApplicationQuit();
    static bool WantsToQuit() { return false; }
    static bool IsQuitDialog() { return false; }
    void HandleEscapeDialog();  // once a frame

private:
    IExitDialogs& dialogs_;
    std::shared_ptr<std::function<void()>> _keyOpenMenuDialog = std::make_shared<std::function<void()>>();  // closes it
};
}  // namespace quivel
