// The battle that the player prepares, the deck that he has chosen, and what he owns. Screens fill DataMgr::Next and
// begin it with StartBattle.
#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "battle/model/battle_setup.h"
#include "engine/data/json.h"
#include "game/decks/deck_data.h"
#include "game/decks/my_rotation.h"
#include "game/player/player_holdings.h"
#include "game/player/side_leader.h"
#include "game/ui/view_scene.h"
#include "masterdata/master.h"

namespace battle::ai {
class AIDataLibrary;
}
namespace quivel {
struct BossRushBattleData;
struct QuestBattleData;

class DataMgr {
public:
    using BattleType = battle::BattleType;
    static constexpr int PRACTICE_DIFFICULTY_DEGREE_EASY = 400001;
    DataMgr();

    // ---- the next battle
    battle::BattleSetup Next;
    void Prepare(BattleType);                      // nothing of the last one remains but what the player has chosen
    battle::BattleSetup TakeNext();                // whole, with his plate; only his own choice stays here
    std::optional<battle::BattleSetup> Coming;     // begun by StartBattle; its screen takes it
    bool IsDipslayHighRankFormat() const;          // ranks show the best format instead of the present one
    bool IsFormatEnableBattleType() const;         // the battle has a format to show
    const battle::BattleSetup* Running = nullptr;  // of the battle that is on; it enters and strikes itself out
    const battle::BattleSetup& Now() const { return Running ? *Running : Coming ? *Coming : Next; }

    // ---- both sides. A new character takes back the second class and the rotation.
    void Load();
    void LoadEnemy();
    void SetPlayerCharaId(int charaId) { SetCharaId(Next.Player, charaId); }
    void SetEnemyCharaId(int charaId) { SetCharaId(Next.Enemy, charaId); }
    void SetPlayerCharaIdByClassId(int classId, bool isCurrentChara);
    void SetPlayerCharaIdBySkinId(int skinId);
    void SetPlayerSleeveId(std::int64_t sleeveId) { Next.Player.SleeveId = CheckSleeve(sleeveId); }
    void SetEnemySleeveId(std::int64_t sleeveId) { Next.Enemy.SleeveId = CheckSleeve(sleeveId); }
    int GetPlayerCharaId() const;  // the saved one until one is set
    int GetPlayerClassId() const { return SideLeader(Next.Player).ClassId(); }

    // ---- the deck that was chosen
    void SetSelectDeckId(int id) { selectDeckId_ = id; }  // 0: not chosen yet, -1: the empty deck
    int GetSelectDeckId() const;
    bool IsSelectEmptyDeck() const { return selectDeckId_ == -1; }
    void SetSelectDeckFormat(Format format) { selectDeckFormat_ = format; }
    Format GetSelectDeckFormat() const { return selectDeckFormat_; }
    DeckAttributeType LastSelectDeckAttributeType = DeckAttributeType::Invalid;
    bool IsLastSelectDeckAttributeType(DeckAttributeType type) const { return LastSelectDeckAttributeType == type; }
    bool GetSelectDefDeck() const;
    std::shared_ptr<DeckData> RoomTwoPickDeckData;

    // ---- the computer opponent (enemy_ai_data.cpp)
    using EnemyAISetUp = battle::OpponentSetup;
    void RegisterAllAIData();  // what the tables have loaded so far, anew
    const battle::ai::AIDataLibrary& AIData() const { return *m_AIDataLibrary; }  // with the set-up of the next battle
    void SetCurrentEnemyDeckDataFromAIDeck(const EnemyAISetUp&);
    void SetCurrentEnemyDeckDataFromAIDeck(const std::string& deckName);     // unknown: the deck stays
    void SetEnemyAIDeckFromCustomDeck(std::vector<int> deck, EnemyAISetUp);  // its deckId says nothing
    // An opponent without a setting is logged, and nothing has changed.
    // False: there is no such opponent. The player is told, and led home.
    bool SetStoryAILogicAndDeckData(int classId, int enemyAiId);
    bool SetQuestAILogicAndDeckData(int classId, int enemyAiId);
    bool SetRankMatchAILogicAndDeckData(int enemyAiId);
    // The same, with his tables loaded first.
    static bool PreparePracticeOpponent(int classId, int difficulty, std::function<void()> onReady);
    static bool TellUnknownOpponent(const std::string& id);

    // ---- stories, quests and puzzles
    using SpecialBattleSetting = battle::SpecialBattleSetting;
    // Throws for a text that can't be read, and nothing has changed.
    void SetSpecialBattleSetting(SpecialBattleSetting texts, bool skipResult);
    static std::vector<std::string> SplitSpecialBattleDataText(std::string_view text);  // "" gives one empty piece
    static std::map<int, std::string> SplitSpecialBattleDataPair(std::string_view text);
    static std::optional<std::map<int, int>> ParseIdOverrideText(std::string_view idOverrideText);
    void SetMissionNecessaryInformation(const engine::Json& data);
    void PrepareQuest(const QuestBattleData&);
    void PrepareBossRush(std::shared_ptr<const BossRushBattleData>);
    int PracticePuzzleGroupId = 0;
    bool IsGoQuestSelectionPageFromPuzzleBattle = false;

    // ---- a battle that was broken off and goes on
    std::shared_ptr<const engine::Json> RecoveryData;  // none without one
    void CacheSingleRecovryData();                     // before its file is deleted

    // ---- the title's picture and music, as the server says
    enum class TitleImage { Default, Special1, Special2, Special3 } TitleImageType = TitleImage::Default;
    enum class TitleBgm { Default, Special1, Special2 } TitleBgmType = TitleBgm::Default;

    // ---- what the player owns, and names
    static PlayerHoldings& Holdings() { return PlayerHoldings::Current(); }
    static const ClassCharacterMasterData* GetCharaPrmByCharaId(int charaId);
    static const ClassCharacterMasterData* GetCharaPrmBySkinId(int skinId);
    static std::string_view GetClanNameByKey(int clantype);
    static std::string_view GetTribeNameByKey(int tribeType);

private:
    static std::int64_t CheckSleeve(std::int64_t sleeveId);
    static void SetCharaId(battle::SideSetup&, int charaId);
    void SaveAISetUp(const EnemyAISetUp&, int classID, std::string deckName);

    int selectDeckId_ = 0;
    Format selectDeckFormat_ = Format::Rotation;
    std::shared_ptr<battle::ai::AIDataLibrary> m_AIDataLibrary;
};

// Opens the battle's screen. The setup belongs to that battle; what the player has chosen for himself stays as it is.
void StartBattle(battle::BattleSetup, ChangeViewSceneParam = {});
}  // namespace quivel
