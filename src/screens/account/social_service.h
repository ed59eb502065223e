// An account service of the platform, which knows who the player is. Without one, its buttons are hidden.
#pragma once
#include <functional>
#include <memory>
#include <optional>

#include "net/requests/account/transfer_tasks.h"

namespace quivel {
class SocialService {
public:
    using Type = OndriNetworkDefine::ACCOUNT_TYPE;
    using Done = std::function<void(std::optional<SocialAccount>)>;  // nullopt if the player didn't sign in
    virtual ~SocialService() = default;
    virtual void SignIn(Type, Done) = 0;
    virtual void SignOut(Type) = 0;
    static inline std::shared_ptr<SocialService> Now;  // null if the device has no such service
};

// Allows one sign-in at a time and ignores further ones. If the service doesn't respond, sign-in times out.
struct SocialServiceUtility {
    static constexpr double ID_TOKEN_TIMEOUT = 1800;  // seconds for which a sign-in stays valid
    static constexpr double SignInTimeout = 30;       // seconds to wait for the service
    static void SignIn(SocialService::Type, SocialService::Done);
    static void SignOut(SocialService::Type);
};
}  // namespace quivel
