// Boss rush, a run of battles against bosses: its progress for the list of quests, and everything for its lobby.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "game/decks/deck_data.h"
#include "net/requests/home/received_reward.h"
#include "net/requests/request.h"
#include "net/requests/shop/sale_info.h"

namespace quivel {
struct BossRushInfo {
    BossRushInfo() = default;
    explicit BossRushInfo(const engine::Json& questInfo);
    bool BossRushInfoExist = false, IsBossRushUnlocked = false;
    int BossRushProgress = 0;
    bool IsReceivedBossrushReward = false, IsFirstChallenge = false, IsAllChallengeFinished = false,
         IsDeckRegistered = false;
    bool IsBossRushInProgress() const { return IsBossRushUnlocked && !IsAllChallengeFinished; }
    bool IsTopButton() const { return BossRushInfoExist && !(IsBossRushUnlocked && IsAllChallengeFinished); }
};

struct BossRushLobbyBossData {
    enum class BattleStatus { NO_BATTLE, WIN, CURRENT_BATTLE, LOSE };
    BattleStatus Status = BattleStatus::NO_BATTLE;
    std::string Name;
    int Class = 0, CharacterId = 0, Life = 0;
    std::int64_t EmblemId = 0, DegreeId = 0;
    int AI = 0, QuestStageId = 0, Battle3dFieldId = 0;
    std::string Skill, SkillDescText, BgmId;
    int RecoveryPoint = 0;  // life that the player gets for defeating this boss
};
struct BossRushLobbyAbilityData {  // an ability that the player has
    int DisplayCardId = 0;         // the card whose picture it shows
    bool IsFoil = false;
    std::string Name, Skill, SkillDescText;
};
struct BossRushLobbyAbilityCandidateData {  // an ability that the player can choose
    int AbilityId = 0, BaseCardId = 0;
    std::string AbilityDetail;
    bool IsFoil = false;
    std::string CardName;
};
struct BossRushLobbyData {
    enum class BossRushStatus { BATTLE, FINISH_WIN, FINISH_LOSE };
    BossRushLobbyData() = default;
    explicit BossRushLobbyData(const engine::Json& data);  // throws if the lobby couldn't show it
    const BossRushLobbyBossData& CurrentBattleBossData() const { return BossDataList[std::size_t(Progress)]; }

    std::vector<BossRushLobbyBossData> BossDataList;
    std::vector<BossRushLobbyAbilityData> AbilityList;
    std::vector<BossRushLobbyAbilityCandidateData> AbilityCandidateData;
    std::vector<ShopCommonRewardInfo> RewardList;  // contents of the treasure box
    int Progress = 0, CurrentLife = 0, MaxLife = 0, WinCount = 0, NextBattleCount = 1;
    DeckPtr Deck;
    int TreasureBoxGrade = 0;
    bool IsAlreadyGetReward = false, NeedAbilityDecideFinish = false;
    BossRushStatus Status = BossRushStatus::BATTLE;
    std::string AnnounceId;
};

BossRushLobbyData ReadBossRushLobby(const engine::Json&);
inline constexpr Request<BossRushLobbyData()> BossRushLobbyInfoTask{ApiType::BossRushLobbyInfo, {}, ReadBossRushLobby};
inline constexpr Request<void()> BossRushLoseFinishTask{ApiType::BossRushLoseFinish, {}, nullptr},
    BossRushRetireTask{ApiType::BossRushRetire, {}, nullptr};
TaskPtr BossRushStartTask(const BossRushLobbyData&);  // starts the next battle with the run's abilities and life
std::vector<ReceivedReward> ReadBossRushRewards(const engine::Json&);
inline constexpr Request<std::vector<ReceivedReward>()> BossRushReceiveRewardTask{
    ApiType::BossRushReceiveReward, {}, ReadBossRushRewards};

inline constexpr Request<void(std::string, Format)> BossRushRegisterDeck{ApiType::BossRushRegisterDeck,
                                                                         {"deck_no_list", "deck_format"}};
inline TaskPtr QuestBossRushRegisterDeckTask(int deckId, Format format) {
    return BossRushRegisterDeck("[" + std::to_string(deckId) + "]", format);
}
inline constexpr Request<void(int, bool, int, int)> BossRushSetAbility{
    ApiType::BossRushSetAbility, {"ability_id", "is_foil", "max_life_change", "life_change"}};
TaskPtr QuestBossRushSetAbilityTask(int abilityId, bool isFoil);
}  // namespace quivel
