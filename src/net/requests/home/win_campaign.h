// A campaign in which wins bring boxes: a few per day, and a special one for collecting enough of them. Part of the
// news at home.
#pragma once
#include <optional>
#include <vector>

#include "game/widgets/convert_time.h"
#include "net/requests/home/received_reward.h"
#include "net/requests/request.h"

namespace quivel {
struct CampaignBattleWin {
    enum class eBoxStatus { NO_GET, ACTIVE, ALREADY_GET };
    struct Reward {
        ReceivedReward reward;
        bool isReceived = false;
    };
    struct SpecialTreasure {
        int NecessaryNumbers = 0, ReceivedBoxNumbers = 0;
        bool IsGot = false;
        bool IsReadyToOpen() const { return !IsGot && ReceivedBoxNumbers >= NecessaryNumbers; }
    };
    void Read(const engine::Json& treasureInfo);
    bool IsInSession() const { return End && End->Second() > 0; }
    bool IsSpecialReady() const { return IsInSession() && Special && Special->IsReadyToOpen(); }

    int GetBoxNum = 0, MaxBoxNum = 0;           // today's
    int BoxGrade = 0;                           // 0: the campaign counts boxes and has no grades
    eBoxStatus BoxStatus = eBoxStatus::NO_GET;  // the day's rare box
    std::optional<RemainTime> End;              // none: no campaign
    std::vector<Reward> RewardList;             // rewards that exist only here
    std::optional<SpecialTreasure> Special;     // stays unchanged when an answer lacks it
};

std::vector<ReceivedReward> ReadSpecialTreasure(const engine::Json&);
inline constexpr Request<std::vector<ReceivedReward>()> MypageReceiveSpecialTreasureTask{
    ApiType::TreasureOpenSpecialTreasureBox, {}, ReadSpecialTreasure, spending};
}  // namespace quivel
