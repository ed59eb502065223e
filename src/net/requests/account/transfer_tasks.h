// Moves a player to another device, with id and password or with an account of another service.
#pragma once
#include <string>

#include "net/payment/payment_tasks.h"
#include "net/requests/home/achieved_info.h"

namespace quivel {
template <class Answer>
using AccountTaskPtr = PaymentTaskPtr<Answer>;

// The player who belongs to an id or account, and the current player of this device.
struct ChainedPlayer {
    struct Person {
        std::string name = " - ", rotationRank = " - ", unlimitedRank = " - ";
    };
    std::string ViewerId, Password;  // empty: no player was found
    Person found{"", "", ""}, now;
};
// Passwords are salted digests. The typed text never leaves the device.
AccountTaskPtr<void> PublistTransitionCode(std::string_view passwordDigest);
AccountTaskPtr<ChainedPlayer> GetGameDataByTransitionCode(std::string_view viewerId, std::string_view passwordDigest);
AccountTaskPtr<void> UpdateTransitionCodeTask(const ChainedPlayer&);  // makes this player the device's player

// An account of another service.
struct SocialAccount {
    OndriNetworkDefine::ACCOUNT_TYPE type = OndriNetworkDefine::ACCOUNT_TYPE::NONE;
    std::string id, authenticationToken, firebaseIdToken, snsToken;
};
AccountTaskPtr<ChainedPlayer> GetGameDataBySocialAccountTask(const SocialAccount&);
AccountTaskPtr<AchievedInfo> UpdateSocialAccountTask(OndriNetworkDefine::CONNECT_TYPE, const SocialAccount&);
}  // namespace quivel
