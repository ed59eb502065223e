// An account service of the platform: who the player is there. Without one its buttons are hidden.
#pragma once
#include <functional>
#include <memory>
#include <optional>

#include "net/requests/account/transfer_tasks.h"

namespace quivel {
class SocialService {
public:
    using Type = OndriNetworkDefine::ACCOUNT_TYPE;
    using Done = std::function<void(std::optional<SocialAccount>)>;  // none: he has not signed in
    virtual ~SocialService() = default;
    virtual void SignIn(Type, Done) = 0;
    virtual void SignOut(Type) = 0;
    static inline std::shared_ptr<SocialService> Now;  // none: this device has no such service
};

// One sign-in at a time: another one meanwhile is ignored. A service that says nothing is not waited for for ever.
struct SocialServiceUtility {
    static constexpr double ID_TOKEN_TIMEOUT = 1800;  // seconds for which an account is good without asking again
    static constexpr double Patience = 30;
    static void SignIn(SocialService::Type, SocialService::Done);
    static void SignOut(SocialService::Type);
};
}  // namespace quivel
