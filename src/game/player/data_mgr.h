// The battle that the player prepares, the selected deck, and the player's possessions. Screens fill DataMgr::Next and
// start the battle with StartBattle.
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
    void Prepare(BattleType);  // resets everything except the player's choices
    // returns the complete setup, with the player's name, emblem and rank; only the player's choices stay here
    battle::BattleSetup TakeNext();
    std::optional<battle::BattleSetup> Coming;     // set by StartBattle, taken by the battle screen
    bool IsDipslayHighRankFormat() const;          // ranks show the best format, not the current one
    bool IsFormatEnableBattleType() const;         // the battle has a format that can be shown
    const battle::BattleSetup* Running = nullptr;  // the setup of the running battle, which sets and clears this itself
    const battle::BattleSetup& Now() const { return Running ? *Running : Coming ? *Coming : Next; }

    // ---- both sides. A new character resets the sub class and the rotation.
    void Load();
    void LoadEnemy();
    void SetPlayerCharaId(int charaId) { SetCharaId(Next.Player, charaId); }
    void SetEnemyCharaId(int charaId) { SetCharaId(Next.Enemy, charaId); }
    void SetPlayerCharaIdByClassId(int classId, bool isCurrentChara);
    void SetPlayerCharaIdBySkinId(int skinId);
    void SetPlayerSleeveId(std::int64_t sleeveId) { Next.Player.SleeveId = CheckSleeve(sleeveId); }
    void SetEnemySleeveId(std::int64_t sleeveId) { Next.Enemy.SleeveId = CheckSleeve(sleeveId); }
    int GetPlayerCharaId() const;  // the stored one, until one is set
    int GetPlayerClassId() const { return SideLeader(Next.Player).ClassId(); }

    // ---- the selected deck
    void SetSelectDeckId(int id) { selectDeckId_ = id; }  // 0: none selected yet, -1: the empty deck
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
    void RegisterAllAIData();  // registers all tables that are loaded now
    // includes the setup of the next battle
    const battle::ai::AIDataLibrary& AIData() const { return *m_AIDataLibrary; }
    void SetCurrentEnemyDeckDataFromAIDeck(const EnemyAISetUp&);
    void SetCurrentEnemyDeckDataFromAIDeck(const std::string& deckName);     // for an unknown name, the deck stays
    void SetEnemyAIDeckFromCustomDeck(std::vector<int> deck, EnemyAISetUp);  // ignores deckId
    // If the opponent has no settings, these log it, show a dialog that leads to the home screen, change nothing and
    // return false.
    bool SetStoryAILogicAndDeckData(int classId, int enemyAiId);
    bool SetQuestAILogicAndDeckData(int classId, int enemyAiId);
    bool SetRankMatchAILogicAndDeckData(int enemyAiId);
    // The same, but loads the opponent's tables first.
    static bool PreparePracticeOpponent(int classId, int difficulty, std::function<void()> onReady);
    static bool TellUnknownOpponent(const std::string& id);

    // ---- stories, quests and puzzles
    using SpecialBattleSetting = battle::SpecialBattleSetting;
    // Throws if a text can't be read, and then changes nothing.
    void SetSpecialBattleSetting(SpecialBattleSetting texts, bool skipResult);
    static std::vector<std::string> SplitSpecialBattleDataText(std::string_view text);  // "" gives one empty piece
    static std::map<int, std::string> SplitSpecialBattleDataPair(std::string_view text);
    static std::optional<std::map<int, int>> ParseIdOverrideText(std::string_view idOverrideText);
    void SetMissionNecessaryInformation(const engine::Json& data);
    void PrepareQuest(const QuestBattleData&);
    void PrepareBossRush(std::shared_ptr<const BossRushBattleData>);
    int PracticePuzzleGroupId = 0;
    bool IsGoQuestSelectionPageFromPuzzleBattle = false;

    // ---- an interrupted battle that is resumed
    std::shared_ptr<const engine::Json> RecoveryData;  // null if there is none
    void CacheSingleRecovryData();                     // call it before the battle's file is deleted

    // ---- picture and music of the title screen, set by the server
    enum class TitleImage { Default, Special1, Special2, Special3 } TitleImageType = TitleImage::Default;
    enum class TitleBgm { Default, Special1, Special2 } TitleBgmType = TitleBgm::Default;

    // ---- possessions and names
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

// Opens the battle screen with this setup. The player's own choices stay as they are.
void StartBattle(battle::BattleSetup, ChangeViewSceneParam = {});
}  // namespace quivel
