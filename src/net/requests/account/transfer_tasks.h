// A player moves to another device: by his id and a password, or by an account of another service.
#pragma once
#include <string>

#include "net/payment/payment_tasks.h"
#include "net/requests/home/achieved_info.h"

namespace quivel {
template <class Answer>
using AccountTaskPtr = PaymentTaskPtr<Answer>;

// Whom an id or an account belongs to, and who the device's player is now.
struct ChainedPlayer {
    struct Person {
        std::string name = " - ", rotationRank = " - ", unlimitedRank = " - ";
    };
    std::string ViewerId, Password;  // "": there is nobody
    Person found{"", "", ""}, now;
};
// Passwords are salted digests: what was typed never leaves the device.
AccountTaskPtr<void> PublistTransitionCode(std::string_view passwordDigest);
AccountTaskPtr<ChainedPlayer> GetGameDataByTransitionCode(std::string_view viewerId, std::string_view passwordDigest);
AccountTaskPtr<void> UpdateTransitionCodeTask(const ChainedPlayer&);  // from now on the device is his

// As a service knows the player.
struct SocialAccount {
    OndriNetworkDefine::ACCOUNT_TYPE type = OndriNetworkDefine::ACCOUNT_TYPE::NONE;
    std::string id, authenticationToken, firebaseIdToken, snsToken;
};
AccountTaskPtr<ChainedPlayer> GetGameDataBySocialAccountTask(const SocialAccount&);
AccountTaskPtr<AchievedInfo> UpdateSocialAccountTask(OndriNetworkDefine::CONNECT_TYPE, const SocialAccount&);
}  // namespace quivel
