// A campaign in which wins bring boxes: some each day, and enough of them open a special one. Home's news tell it.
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
    int BoxGrade = 0;                           // 0: none, as long as boxes are counted
    eBoxStatus BoxStatus = eBoxStatus::NO_GET;  // of the day's rare one
    std::optional<RemainTime> End;              // none: there is no campaign
    std::vector<Reward> RewardList;             // that only it gives
    std::optional<SpecialTreasure> Special;     // not every answer tells it: then it stays
};

std::vector<ReceivedReward> ReadSpecialTreasure(const engine::Json&);
inline constexpr Request<std::vector<ReceivedReward>()> MypageReceiveSpecialTreasureTask{
    ApiType::TreasureOpenSpecialTreasureBox, {}, ReadSpecialTreasure, spending};
}  // namespace quivel
