// Where another firm takes the service over, players hand it their e-mail address: what they agree to, the address, and
// the notice for those whose account has gone already.
#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace quivel {
class VqDataTranslateManager {
public:
    static void Open();  // asks the server whether he has given one
    static void ShowRejectLogin(std::function<void()> callback = {});
    static bool IsEmailAddress(std::string_view);
    static const std::string& CurBindEmail();
};
}  // namespace quivel
