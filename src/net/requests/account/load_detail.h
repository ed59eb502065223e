// The answer of the request that loads the player. Name, currencies, ranks etc. are stored in PlayerRecords, cards and
// leaders in PlayerHoldings, card rules in CardRules. The rest is kept here until the next answer.
#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "framework/util/time_util.h"
#include "masterdata/card_master_files.h"
#include "net/requests/account/user_tutorial.h"
#include "net/requests/data.h"

namespace quivel {
struct UserConfig {
    bool ReceivedInvite = false, ReceivedInviteInBattle = false, ReceivedInviteInOffline = false,
         ReceivedFriendApply = false, ArrowAdjustSend = false, IsFoilPreferred = false, IsPrizePreferred = false;
    void Parse(const engine::Json& config);
};

struct LoadDetail {
    UserTutorial userTutorial;
    UserConfig userConfig;  // the home screen's answer updates it, too
    struct ChallengeConfig {
        bool IsUseTwoPickPremiumCard = false;
        std::int64_t TwoPickSleeveId = 0, SealedSleeveId = 0;
    } challengeConfig;
    std::map<int, DateTime> UserItemExpireTimeDictionary;  // by item id
    std::vector<int> UserItemNotStartList;                 // items that can't be used yet
    int free_crystal = 0, charge_crystal = 0;              // free and bought crystals
    int receiveInviteCount = 0;
    std::vector<int> LoadingExclusionCardList;
    int BattleRecoveryStatus = 0;  // 1: a battle can be resumed, 2: it can only be given up
    int RoomRecoveryStatus = 0;    // 1: the player can return to a room
    void InitRecoveryStatus() { BattleRecoveryStatus = RoomRecoveryStatus = 0; }
    quivel::CardMasterUpdateInfo CardMasterUpdateInfo;
    int ResourceDlViewID = 1;
    DateTime masterResetNextTime{};  // of the monthly ranking; the home screen's answer updates it

    // The whole answer, for features that read their own parts, such as "arena_info" or "daily_login_bonus".
    std::shared_ptr<const engine::Json> responseData;
    bool IsExistLoginBonusData() const;

    // Replaces the stored data. If the answer is invalid, it throws and changes nothing.
    static void ConvertJsonData(std::shared_ptr<const engine::Json> answer);
};

// The server's time at the last sign-in or monthly reset, and the device's uptime at that moment.
struct User {
    DateTime ConnectTimeForMasterReset{};
    double ConnectSinceStartUp = 0;
};

struct Load {
    std::shared_ptr<LoadDetail> data = std::make_shared<LoadDetail>();
};
namespace Data {
inline Slot<quivel::Load> Load;
inline Slot<quivel::User> User;
}  // namespace Data

// Updates the tutorial's progress if the data contains a step.
void UpdateTutorial(const engine::Json& data);

// Reads the player's decks from the answer. Call it after the cards and tables were loaded, because it sorts cards and
// looks up sleeves and leaders.
void SetDeckListDataWithLodeIndex();
}  // namespace quivel
