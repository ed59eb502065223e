// A campaign with one treasure box: battles fill its gauge, a full gauge raises its grade, and at the highest grade it
// opens at home. Data::TreasureBoxCp holds its state.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "net/requests/data.h"
#include "net/requests/home/received_reward.h"
#include "net/requests/request.h"

namespace quivel {
enum class SeType;

struct TreasureBoxCp {
    static constexpr const char *TREASURE_BOX_OPEN_EFFECT = "cmn_arena_treasure_{0}",
                                *GRADE_UP_EFFECT = "cmn_treasure_gradeup_gp_{0}";
    static constexpr int Grades = 4;
    static constexpr int GRADE_TO_TREASURE_BOX_ID[] = {-1, 0, 2, 4, 5};
    static constexpr float OPEN_TREASURE_BOX_TIME[] = {1, 1.5f, 1.5f, 4};  // seconds, from grade 1 on
    static SeType GetGradeSE(int grade);                                   // NONE for an unknown grade
    static const char* GetTreasureSpriteName(int grade);                   // "" for an unknown grade

    // By the server's clock, without the first and the last second.
    bool IsWithinPeriod() const;
    bool IsTreasureBoxOpened() const { return CurrentGrade == MaxGrade; }

    bool IsReceivable = false;  // the next visit at home opens it
    std::int64_t StartUnixTime = 0, EndUnixTime = 0;
    int CurrentGrade = 0, NextGrade = 0, MaxGrade = 0;  // NextGrade 0: there is none
    int CurrentMemory = 0, MaxMemory = 0;               // the gauge, and what it needs for the next grade
};
namespace Data {
inline Slot<quivel::TreasureBoxCp> TreasureBoxCp;
}
// Answers for home and for rooms may contain the box. If it is missing or damaged, the old state stays.
void ReadTreasureBoxCp(const engine::Json& data);

// How a battle has changed the box.
struct TreasureBoxCpResultInfo {
    TreasureBoxCpResultInfo() = default;
    explicit TreasureBoxCpResultInfo(const engine::Json&);
    bool IsBoxOpened() const { return !RewardDataList.empty(); }
    bool IsPlayGradeUpAnimation() const { return BeforeGrade < AfterGrade; }
    int BeforeGrade = 0, AfterGrade = 0;
    std::vector<ReceivedReward> RewardDataList;
};

struct OpenedTreasureBox {
    std::vector<ReceivedReward> RewardDataList;
    int Grade = 0;
};
OpenedTreasureBox ReadOpenedTreasureBox(const engine::Json&);
inline constexpr Request<OpenedTreasureBox()> MypageTreasureBoxCpOpenTask{
    ApiType::ReceiveUpgradeTreasureBox, {}, ReadOpenedTreasureBox, spending};
}  // namespace quivel
