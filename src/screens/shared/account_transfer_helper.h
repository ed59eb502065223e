// Takes a player over from another device, and links him with accounts elsewhere. The dialogs for that stand in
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
