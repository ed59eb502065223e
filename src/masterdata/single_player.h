// Battles against the computer outside the story: puzzles, quests, practice and boss rushes.
#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "masterdata/cards/card_parameter.h"
#include "masterdata/cards/puzzle_board.h"

namespace quivel {
class CsvColumns;

struct PuzzleQuestData {
    explicit PuzzleQuestData(CsvColumns&);
    void InitializeBattleMasterData(const std::vector<PuzzleBattleMasterData>&);  // keeps a pointer into the list
    std::int64_t PlayerEmblemId() const;  // the player's own if the puzzle has none
    int PlayerDegreeId() const;

    int Id = 0, StageId = 0;
    std::string QuestNameTextId, ClearVoiceId;
    int PlayerSkin = 0, EnemySkin = 0, EnemyEmblemId = 0, EnemyDegreeId = 0;
    const PuzzleBattleMasterData* BattleData = nullptr;

private:
    int playerEmblemId_ = -1, playerDegreeId_ = -1, puzzleBattelMasterId_ = 0;
};

struct QuestBattleData {
    int QuestStageId = 0, ExtraDeckScheduleId = 0, Battle3dFieldID = 0;
    bool IsExtra = false, IsMockBattle = false;
    std::string BgmId = "NONE";
    int CharaId = 0, EnemyClass = 0, EnemyAiId = 0;
    std::int64_t EmblemId = 0;
    int DegreeId = 0;
    int PlayerEmotionOverride = 0, EnemyEmotionOverride = 0;
};

struct QuestOpponentData {
    enum class WinBonusStatus { NotAchieved, NowAchieved, AlreadyAchieved };
    bool IsEnableWinBonusPoint() const {
        return WinBonusPointStatus == WinBonusStatus::NowAchieved ||
               WinBonusPointStatus == WinBonusStatus::AlreadyAchieved;
    }
    std::string Name, Difficulty;
    int ClearNum = 0, QuestNum = 0;
    std::vector<Format> BonusFormatList;
    std::vector<int> BonusClassList;
    int WinCount = 0, WinCountForWinBonusPoint = 0;
    WinBonusStatus WinBonusPointStatus = WinBonusStatus::NotAchieved;
    bool IsPlayable = true;
    std::string PlayFactor;  // what the player must do first
    std::optional<std::string> NoticeText;
    QuestBattleData BattleData;
};
// Reads an element of "opponent_list" in the answer about quests. toFormat: converts the server's number of a format.
// Throws if a key is missing.
QuestOpponentData ParseQuestOpponentData(std::string_view json, Format (*toFormat)(int));

struct PracticeData {
    int ID = 0;
    std::string Text;
    int ClassId = 0, CharaId = 0, DegreeId = 0, AIDeckLevel = 0, AILogicLevel = 0, AIMaxLife = 0;
    bool IsCampaign = false;
    int Battle3dFieldId = 1;
    bool IsMaintenance = false;
};

class PracticeDataMgr {
public:
    PracticeDataMgr() = default;
    // json: "data" of the answer about practice; throws if a key is missing
    explicit PracticeDataMgr(std::string_view json);
    std::vector<const PracticeData*> GetClassDataList(int classId) const;
    std::vector<int> CampaignClassIdList;

private:
    std::vector<PracticeData> dataList_;
};

struct BossRushSpecialSkill {
    bool IsEnemySkill() const { return OriginalCardId == -1; }
    int OriginalCardId = -1;  // the card whose picture it shows; -1: a skill of the boss
    std::string Name, SkillText, SkillDescText;
    bool IsFoil = false;
};

struct BossRushBattleData {
    int QuestStageId = 0, Battle3dFieldID = 0;
    std::string BgmId;
    int CharaId = 0, EnemyAiId = 0;
    std::int64_t EmblemId = 0;
    int DegreeId = 0, PlayerEmotionOverride = 0, EnemyEmotionOverride = 0;
    bool IsMockBattle = false;
    int RecoveryPointWhenFinish = 0;
    std::vector<BossRushSpecialSkill> PlayerSkillList;
    std::optional<BossRushSpecialSkill> EnemySkill;
    int MaxBattleCount = 0, CurrentWinCount = 0;
};
}  // namespace quivel
