// Moves an account from another device to this one, and links it with outside accounts. The dialogs are in
// screens/account.
#pragma once
#include <functional>

namespace quivel {
class DialogBase;

struct AccountTransferHelper {
    enum class DisplayType { NONE, TITLE, OTHER, ACCOUNT_LINK, ID_PASSWORD_INPUT, PASSWORD_SETTING };
    enum class TransitionOriginalScreen { TITLE, OTHER };
    static inline std::function<DialogBase*(DisplayType, TransitionOriginalScreen, std::function<void()> onClose)>
        CreateAccountTransferDialog;
};
}  // namespace quivel
