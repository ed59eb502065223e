// If another company takes over the service, players hand over their e-mail address. These dialogs show the agreements,
// ask for the address, and notify players whose account has already been moved.
#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace quivel {
class VqDataTranslateManager {
public:
    static void Open();  // first asks the server whether the player has already given an address
    static void ShowRejectLogin(std::function<void()> callback = {});
    static bool IsEmailAddress(std::string_view);
    static const std::string& CurBindEmail();
};
}  // namespace quivel
