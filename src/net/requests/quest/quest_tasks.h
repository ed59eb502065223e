// Quests and boss rushes: starting and ending a battle, decks that bring more points, rewards for points.
#pragma once
#include <string>
#include <vector>

#include "masterdata/single_player.h"
#include "net/requests/practice/practice_tasks.h"
#include "net/requests/practice/puzzle_tasks.h"

namespace quivel {
// ---- the start. It removes the special rules of the last battle.
void ReadSpecialBattleSetting(
    const engine::Json&);  // the next battle's special rules, also for stories; none if the answer has none
TaskPtr QuestStartTask(int quest_stage_id, int extra_deck_schedule_id);
TaskPtr QuestPuzzleStartTask(int puzzle_id);

// ---- the end
// The last quest: the list of quests opens at it.
struct LastQuest {
    int QuestStageId = 0;
};
namespace Data {
inline Slot<quivel::LastQuest> LastQuest;
}
struct QuestFinishTaskParam {
    int quest_stage_id = 0, deck_no = 0;
    bool is_win = false;
    Format deck_format = Format::Rotation;
    bool is_prebuild_deck = false, is_trial_deck = false;
    int total_turn = 0;
    bool isFirst = true;  // the player had the first turn
    BattleAccount account;
    void Write(NetworkTask&) const;
};
struct BossRushFinishTaskParam {
    int current_life = 0, max_life = 0;  // of the player's leader; the next battle starts with them
    QuestFinishTaskParam battle;
    void Write(NetworkTask&) const;
};
struct QuestFinishDetail : BattleFinishDetail {
    using WinBonusStatus = QuestOpponentData::WinBonusStatus;
    struct MissionClearInfo {
        std::string MissionText;
        int MissionPoint = 0;
    };
    QuestFinishDetail() = default;
    explicit QuestFinishDetail(const engine::Json& data);
    int GetTotalBonusPoint() const { return ClassBonusPoint + FormatBonusPoint; }
    int GetTotalCommonMissionClearPoint() const { return Total(CommonMissionClearInfoList); }
    int GetTotalCharacterMissionClearPoint() const { return Total(CharacterMissionClearInfoList); }
    static int Total(const std::vector<MissionClearInfo>&);

    int CurrentPoint = 0;  // after the battle
    int AddPoint = 0;      // from the battle alone; for a boss rush, everything that it brought
    int ClassBonusPoint = 0, FormatBonusPoint = 0;
    std::vector<int> NecessaryPointList;  // points from one reward to the next; -1 marks the end
    std::vector<MissionClearInfo> CommonMissionClearInfoList, CharacterMissionClearInfoList;
    int WinBonusPoint = 0, WinCount = 0, WinCountForWinBonusPoint = 0;
    WinBonusStatus WinBonusPointStatus = WinBonusStatus::NotAchieved;
    bool IsSpecialResult = false, IsSpecialEffect = false;
    int CurrentLife = 0, MaxLife = 0;         // for a boss rush
    quivel::PuzzleQuestInfo PuzzleQuestInfo;  // for a puzzle: the puzzles that are left
};
namespace Data {
inline Slot<QuestFinishDetail> QuestFinish;  // also for boss rushes
}
void ReadQuestFinish(const engine::Json&, const QuestFinishTaskParam&);
inline constexpr Request<void(QuestFinishTaskParam)> QuestFinishTask{ApiType::QuestFinish, {}, ReadQuestFinish};
void ReadQuestPuzzleFinish(const engine::Json&, const int& puzzle, const bool& isWin, const int& retries);
inline constexpr Request<void(int, bool, int)> QuestPuzzleFinishTask{
    ApiType::QuestPuzzleFinish, {"puzzle_id", "is_win", "retry_count"}, ReadQuestPuzzleFinish};
void ReadBossRushFinish(const engine::Json&, const BossRushFinishTaskParam&);
inline constexpr Request<void(BossRushFinishTaskParam)> BossRushFinishTask{
    ApiType::BossRushFinish, {}, ReadBossRushFinish};

// ---- rewards for points
using ReceivedRewards = std::vector<ReceivedReward>;
ReceivedRewards ReadQuestReward(const engine::Json&, const int&);
ReceivedRewards ReadQuestRewards(const engine::Json&);
inline constexpr Request<ReceivedRewards(int)> QuestRewardReceiveTask{
    ApiType::QuestRewardReceive, {"reward_id"}, ReadQuestReward};
inline constexpr Request<ReceivedRewards()> QuestRewardReceiveAllTask{
    ApiType::QuestRewardReceiveAll, {}, ReadQuestRewards};

// ---- decks, and what brings more points
struct QuestDecks {
    quivel::DeckGroupListData DeckGroupListData;  // without decks for two classes
    std::vector<Format> BonusFormatList;
    std::vector<int> BonusClassList;
};
QuestDecks ReadQuestDecks(const engine::Json&, const int&);
inline constexpr Request<QuestDecks(int)> QuestDeckListTask{
    ApiType::QuestGetDeckList, {"quest_stage_id"}, ReadQuestDecks};

// The list of puzzles, for the quest screen and for results.
PuzzleQuestInfo ReadQuestPuzzles(const engine::Json&);
inline constexpr Request<PuzzleQuestInfo()> QuestOpenPuzzleDialogTask{
    ApiType::QuestOpenPuzzleDialog, {}, ReadQuestPuzzles};
}  // namespace quivel
