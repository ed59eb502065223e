// The answer of the request that loads the player. Name, currencies, ranks and the like go to PlayerRecords, cards and
// leaders to PlayerHoldings, rules of cards to CardRules; the rest stays here until the next such answer.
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
    UserConfig userConfig;  // the home screen's answer tells it, too
    struct ChallengeConfig {
        bool IsUseTwoPickPremiumCard = false;
        std::int64_t TwoPickSleeveId = 0, SealedSleeveId = 0;
    } challengeConfig;
    std::map<int, DateTime> UserItemExpireTimeDictionary;  // by item id
    std::vector<int> UserItemNotStartList;                 // can't be used yet
    int free_crystal = 0, charge_crystal = 0;              // parts of the player's crystals: given, bought
    int receiveInviteCount = 0;
    std::vector<int> LoadingExclusionCardList;
    int BattleRecoveryStatus = 0;  // 1: a battle can go on, 2: it can only be given up
    int RoomRecoveryStatus = 0;    // 1: a room can be entered again
    void InitRecoveryStatus() { BattleRecoveryStatus = RoomRecoveryStatus = 0; }
    quivel::CardMasterUpdateInfo CardMasterUpdateInfo;
    int ResourceDlViewID = 1;
    DateTime masterResetNextTime{};  // of the monthly ranking; the home screen's answer tells it

    // All of it, for the readers of features that come with it, such as "arena_info" or "daily_login_bonus".
    std::shared_ptr<const engine::Json> responseData;
    bool IsExistLoginBonusData() const;

    // Throws for a broken answer, and nothing has changed. It takes the place of the former one.
    static void ConvertJsonData(std::shared_ptr<const engine::Json> answer);
};

// The server's time at the last sign-in or monthly reset, and the device's running time then.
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

// The tutorial goes on, where the data tells of a step.
void UpdateTutorial(const engine::Json& data);

// The player's decks out of the load answer. Their cards are sorted by the card master, and their sleeves and leaders
// are looked up in the tables, so this comes after both.
void SetDeckListDataWithLodeIndex();
}  // namespace quivel
