/*
 * Reads the answers about the list of quests, the rewards for points and the missions into plain
 * values. The readers share no state and return what they built. ReadQuestInfo passes the whole
 * answer on to the constructors for puzzles, story and boss rush; the last two look for their own
 * object in it and keep their defaults if it is missing.
 */
#include "net/requests/quest/quest_info.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/data/json.h"

namespace quivel {
using engine::Json;

// Times come as text in the server's format; the quest list and the points both read their period
// through this.
static DateTime TimeOf(const Json& data, std::string_view key) { return TimeUtil::ParseServerTime(data[key].ToText()); }

// Without an "event_story" object EventStoryExist stays false, and the other fields then say
// nothing about a story.
EventStoryQuestInfo::EventStoryQuestInfo(const Json& questInfo) {
    auto const* const story = questInfo.Find("event_story");
    if (!story || !story->IsObject()) return;
    EventStoryExist = true;
    SectionId = (*story)["section_id"].ToInt();
    ChapterTotalNum = (*story)["chapter_total_num"].ToInt();
    UnlockChapterNum = (*story)["unlock_chapter_num"].ToInt();
    IsAllFinish = (*story)["is_all_finish"].ToBool();
    NextChapterUnlockPoint = (*story)["next_chapter_unlock_point"].ToInt();
}
// Searches from the front, so of two opponents with the same stage id the first is found. An
// unknown id gives null.
const QuestOpponentData* QuestInfo::Find(int questStageId) const {
    auto const at = std::ranges::find(QuestDataList, questStageId,
                                      [](const QuestOpponentData& one) { return one.BattleData.QuestStageId; });
    return at == QuestDataList.end() ? nullptr : &*at;
}
QuestInfo ReadQuestInfo(const Json& data) {
    QuestInfo info;
    for (auto const& row : data["opponent_list"].Items()) try {
            // The parser gets the row as text, hence Dump(). The opponent is added after parsing
            // has succeeded, so a row that throws leaves no half-filled entry.
            info.QuestDataList.push_back(ParseQuestOpponentData(row.Dump(), ParseApiFormat));
        } catch (const std::exception& fault) {  // one broken opponent doesn't hide the others
            engine::LogError(std::string("an opponent of the quests can't be read: ") + fault.what());
        }
    info.StartTime = TimeOf(data, "start_time");
    info.EndTime = TimeOf(data, "end_time");
    info.IsLastDay = data["is_last_day"].ToBool();
    info.IsOpenExtra = data["is_open_extra"].ToBool();
    info.UnreceivedRewardCount = data["unreceived_reward_count"].ToInt();
    info.IsDisplayBadge = data["is_display_badge"].ToBool();
    info.AnnounceId = data.Get("announce_id", "");
    info.QuestId = data.Get("quest_id", 0);
    info.PuzzleQuestInfo = PuzzleQuestInfo(data);
    info.EventStoryQuestInfo = EventStoryQuestInfo(data);
    info.BossRushInfo = BossRushInfo(data);
    return info;
}

// Counts rewards that are reached but not yet taken; those not reached are left out. The states
// NotAcheived, NotReceived, NotReceived, Received give 2.
int QuestPointInfo::UnreceiveRewardCount() const {
    return int(std::ranges::count(RewardInfoList, QuestRewardInfo::QuestRewardStatusList::NotReceived,
                                  &QuestRewardInfo::Status));
}
QuestPointInfo ReadQuestPoints(const Json& data) {
    QuestPointInfo info;
    info.StartTime = TimeOf(data, "start_time");
    info.EndTime = TimeOf(data, "end_time");
    info.TotalPoint = data["total_point"].ToInt();
    info.MaxPoint = data["max_point"].ToInt();
    for (auto const& row : data["reward_list"].Items()) {
        // a new total of something that the player owns (see received_reward.h), not a reward for points
        if (!row.Has("id")) continue;
        // Type and status are cast straight from the server's numbers, so the enums have to keep
        // the server's numbering.
        info.RewardInfoList.push_back({.Id = row["id"].ToInt(),
                                       .Point = row["point"].ToInt(),
                                       .RewardType = UserGoods::Type(row["reward_type"].ToInt()),
                                       .RewardDetailId = row["reward_detail_id"].ToLong(),
                                       .RewardCount = row["reward_count"].ToInt(),
                                       .Status = QuestRewardInfo::QuestRewardStatusList(row["status"].ToInt())});
    }
    return info;
}

// Points of the cleared missions alone. With missions of 10, 20 and 30 points, the first and last
// cleared, this gives 40 and GetMaxPoint() 60.
int QuestMissionData::GetTotalPoint() const {
    int total = 0;
    for (auto const& mission : MissionDetailList) total += mission.IsClear ? mission.Point : 0;
    return total;
}
// Counts cleared and open missions alike, so it is the upper end for GetTotalPoint() as long as no
// mission has negative points.
int QuestMissionData::GetMaxPoint() const {
    int total = 0;
    for (auto const& mission : MissionDetailList) total += mission.Point;
    return total;
}
std::vector<QuestMissionData> ReadQuestMissions(const Json& data) {
    std::vector<QuestMissionData> all;
    // Here the answer itself is the list of opponents, not an object with the list under a key.
    for (auto const& row : data.Items()) {
        // The reference stays valid through the inner loop, because that loop adds to the
        // opponent's own missions and not to this vector.
        auto& opponent = all.emplace_back();
        opponent.MissionTitle = row["title"]["name"].ToText();
        opponent.MissionClassId = row["title"]["class_id"].ToInt();
        for (auto const& one : row["mission"].Items()) {
            auto& mission = opponent.MissionDetailList.emplace_back();
            mission.Text = one["name"].ToText();
            mission.Point = one["point"].ToInt();
            mission.IsClear = one["is_clear"].ToBool();
            auto const* const progress = one.Find("progress");
            mission.ShowGauge = progress && progress->IsObject();
            // A mission without a progress object keeps the default gauge of 0 out of 1. The
            // continue must stay ahead of the reads below, which use the pointer.
            if (!mission.ShowGauge) continue;
            mission.CurrentGaugeValue = (*progress)["gauge_current_number"].ToInt();
            mission.MaxGaugeValue = (*progress)["gauge_total_number"].ToInt();
        }
    }
    return all;
}
}  // namespace quivel
