// The list of quests: opponents, puzzles, a story, a boss rush; also rewards for points, and missions.
#pragma once
#include <string>
#include <vector>

#include "framework/util/time_util.h"
#include "masterdata/single_player.h"
#include "masterdata/user_goods.h"
#include "net/requests/practice/puzzle_tasks.h"
#include "net/requests/quest/boss_rush.h"

namespace quivel {
// The other fields count only while EventStoryExist is true; a default object means that there is
// no story.
struct EventStoryQuestInfo {
    EventStoryQuestInfo() = default;
    explicit EventStoryQuestInfo(const engine::Json& questInfo);
    bool EventStoryExist = false;
    int SectionId = 0, ChapterTotalNum = 0, UnlockChapterNum = 0;
    bool IsAllFinish = false;
    int NextChapterUnlockPoint = 0;  // 0: there is no next chapter
    // IsAllFinish is also false when there is no story, so it can't answer this alone.
    bool IsEventStoryInProgress() const { return EventStoryExist && !IsAllFinish; }
};
struct QuestInfo {
    // May be shorter than the server's list, since opponents that can't be read are left out.
    std::vector<QuestOpponentData> QuestDataList;
    DateTime StartTime{}, EndTime{};
    bool IsLastDay = false, IsOpenExtra = false;
    int UnreceivedRewardCount = 0;
    bool IsDisplayBadge = false;
    std::string AnnounceId;  // "": no further information
    int QuestId = 0;         // the id of the current period
    // The member has the name of its type, so the type is written with its namespace; otherwise
    // the name would change its meaning inside the struct.
    quivel::PuzzleQuestInfo PuzzleQuestInfo;
    quivel::EventStoryQuestInfo EventStoryQuestInfo;
    quivel::BossRushInfo BossRushInfo;
    // The result points into QuestDataList: it is valid while this object lives and the list
    // doesn't change.
    const QuestOpponentData* Find(int questStageId) const;
};
QuestInfo ReadQuestInfo(const engine::Json&);
inline constexpr Request<QuestInfo()> QuestInfoTask{ApiType::QuestInfo, {}, ReadQuestInfo};

struct QuestRewardInfo {
    // The values are the server's numbers 0, 1 and 2, cast without a check. Reordering them or
    // inserting one would change the meaning of answers.
    enum class QuestRewardStatusList { NotAcheived, NotReceived, Received };
    int Id = 0, Point = 0;
    UserGoods::Type RewardType{};
    std::int64_t RewardDetailId = 0;
    int RewardCount = 0;
    QuestRewardStatusList Status = QuestRewardStatusList::NotAcheived;
};
struct QuestPointInfo {
    DateTime StartTime{}, EndTime{};
    int TotalPoint = 0, MaxPoint = 0;
    std::vector<QuestRewardInfo> RewardInfoList;
    // Counted from RewardInfoList, independently of UnreceivedRewardCount in QuestInfo, which the
    // server sends.
    int UnreceiveRewardCount() const;
};
QuestPointInfo ReadQuestPoints(const engine::Json&);
inline constexpr Request<QuestPointInfo()> QuestPointInfoTask{ApiType::QuestPoint, {}, ReadQuestPoints};

struct QuestMissionDetail {
    std::string Text;
    int Point = 0;
    bool IsClear = false, ShowGauge = false;
    // Used when ShowGauge is true; without a gauge they stay at 0 of 1.
    int CurrentGaugeValue = 0, MaxGaugeValue = 1;
};
struct QuestMissionData {  // missions of one opponent
    std::string MissionTitle;
    int MissionClassId = 0;
    std::vector<QuestMissionDetail> MissionDetailList;
    int GetTotalPoint() const;
    int GetMaxPoint() const;
};
std::vector<QuestMissionData> ReadQuestMissions(const engine::Json&);
inline constexpr Request<std::vector<QuestMissionData>()> QuestMissionInfoTask{
    ApiType::QuestMission, {}, ReadQuestMissions};
}  // namespace quivel
