// The dialogs that move a player to another device, or link him with a service.
#pragma once
#include "net/requests/account/transfer_tasks.h"
#include "screens/shared/account_transfer_helper.h"

namespace quivel {
// An account service of the platform. Without one its buttons are hidden.
class SocialService {
public:
    using Done = std::function<void(std::optional<SocialAccount>)>;
    virtual ~SocialService() = default;
    virtual void SignIn(OndriNetworkDefine::ACCOUNT_TYPE, Done) = 0;
    virtual void SignOut(OndriNetworkDefine::ACCOUNT_TYPE) = 0;
    static inline std::shared_ptr<SocialService> Now;  // none: this device has no such service
};

// 8 to 16 digits and letters, at least one of each: digits, small and capital letters; typed twice alike.
bool CheckDataLinkPassword(std::string_view first, std::string_view second);
void JoinAccountDialogs();
}  // namespace quivel
