// What a battle is set up from, both sides of it, and what the player owns. Screens write it, the battle reads it.
#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/json.h"
#include "game/decks/deck_data.h"
#include "game/decks/my_rotation.h"
#include "game/player/player_holdings.h"
#include "masterdata/master.h"
#include "masterdata/single_player.h"

namespace battle {
struct BattleMode;
}
namespace battle::ai {
class AIDataLibrary;
}
namespace quivel {

enum class TwoPickFormat { None, Normal, Backdraft, Cube, Chaos };

class DataMgr {
public:
    enum class BattleType {
        FreeBattle,
        RankBattle,
        TwoPick,
        RoomBattle,
        Story,
        Practice,
        RoomTwoPick,
        TwoPickBackdraft,
        ColosseumNormal,
        ColosseumTwoPick,
        ColosseumHof = 31,
        Sealed,
        ColosseumWindFall,
        Gathering,
        Quest = 36,
        BossRushQuest,
        OfflineEvent = 40,
        Competition = 42,
        None = 100
    };
    static constexpr int PRACTICE_DIFFICULTY_DEGREE_EASY = 400001;
    explicit DataMgr(const battle::BattleMode&);

    // ---- the kind of battle
    BattleType m_BattleType = BattleType::None;
    quivel::TwoPickFormat TwoPickFormat = quivel::TwoPickFormat::None;
    std::string BattleId;
    int TutorialNumber = 0;  // the next battle is this lesson; 0: it is none
    static bool IsNetworkBattleType(BattleType);
    static bool IsTwoPickBattleType(BattleType);
    static bool IsEnableFormatIconBattleType(BattleType);
    static bool IsQuestBattleType(BattleType);
    static bool IsSingleBattleType(BattleType);
    bool IsColosseumBattleType() const;
    bool IsTwoPickBattleType() const { return IsTwoPickBattleType(m_BattleType); }
    bool IsQuestBattleType() const { return IsQuestBattleType(m_BattleType); }
    bool IsRoomBattleType() const;
    bool IsDipslayHighRankFormat() const;   // ranks show the best format instead of the present one
    bool IsFormatEnableBattleType() const;  // the battle has a format to show

    // ---- both sides. A new character takes back the second class and the rotation.
    void Load();
    void LoadEnemy();
    void ResetEnemyData() { enemy_.deck.reset(); }
    void SetPlayerCharaId(int charaId) { SetCharaId(player_, charaId); }
    void SetEnemyCharaId(int charaId) { SetCharaId(enemy_, charaId); }
    void SetPlayerCharaIdByClassId(int classId, bool isCurrentChara);
    void SetPlayerCharaIdBySkinId(int skinId);
    void SetPlayerSubClassID(int subClassId) { player_.subClassId = subClassId; }
    void SetEnemySubClassID(int classId) { enemy_.subClassId = classId; }
    void SetPlayerSleeveId(std::int64_t sleeveId) { player_.sleeveId = CheckSleeve(sleeveId); }
    void SetEnemySleeveId(std::int64_t sleeveId) { enemy_.sleeveId = CheckSleeve(sleeveId); }
    void SetPlayerMyRotationInfo(std::string_view id) { player_.myRotation = MyRotationAllInfo::Current().Get(id); }
    void SetEnemyMyRotationInfo(std::string_view id) { enemy_.myRotation = MyRotationAllInfo::Current().Get(id); }
    void SetPlayerEmotionId(std::string id) { player_.emotionId = std::move(id); }
    void SetEnemyEmotionId(std::string id) { enemy_.emotionId = std::move(id); }

    int GetPlayerCharaId() const;  // the saved one until one is set
    int GetEnemyCharaId() const { return enemy_.charaId ? enemy_.charaId : 1; }
    int GetPlayerSubClassId() const { return player_.subClassId; }
    int GetEnemySubClassId() const { return enemy_.subClassId; }
    bool TryGetPlayerSubClassId(int& id) const { return IsValidSubClass(id = player_.subClassId); }
    bool TryGetEnemySubClassId(int& id) const { return IsValidSubClass(id = enemy_.subClassId); }
    static bool IsValidSubClass(int id) { return id > 0 && id != int(ClanType::NONE); }
    using MyRotation = std::shared_ptr<const MyRotationInfo>;
    const MyRotation& GetPlayerMyRotationInfo() const { return player_.myRotation; }  // none without one
    const MyRotation& GetEnemyMyRotationInfo() const { return enemy_.myRotation; }

    // An unknown character is logged, and the first one stands in; none only while there are no tables.
    const ClassCharacterMasterData* GetPlayerCharaData() const { return CharaOf(GetPlayerCharaId()); }
    const ClassCharacterMasterData* GetEnemyCharaData() const { return CharaOf(GetEnemyCharaId()); }
    const ClassCharacterMasterData* GetPlayerSubCharaData() const { return GetCharaPrmByCharaId(player_.subClassId); }
    const ClassCharacterMasterData* GetEnemySubCharaData() const { return GetCharaPrmByCharaId(enemy_.subClassId); }
    int GetPlayerClassId() const;
    int GetEnemyClassId() const;
    int GetPlayerSkinId() const { return SkinOf(GetPlayerCharaData()); }
    int GetEnemySkinId() const { return SkinOf(GetEnemyCharaData()); }
    std::int64_t GetPlayerSleeveId() const { return GetAbleSleeveId(player_.sleeveId); }
    std::int64_t GetEnemySleeveId() const { return GetAbleSleeveId(enemy_.sleeveId); }
    int GetPlayerBattleSkillReverse() const;
    int GetEnemyBattleSkillReverse() const;
    std::string GetPlayerEmotionId() const { return EmotionOf(player_, GetPlayerSkinId()); }
    std::string GetEnemyEmotionId() const { return EmotionOf(enemy_, GetEnemySkinId()); }
    const Master::Emotes& GetPlayerEmotionData() const { return GetEmotionData(GetPlayerEmotionId()); }
    const Master::Emotes& GetEnemyEmotionData() const { return GetEmotionData(GetEnemyEmotionId()); }
    bool IsHighRankSkinPlayer() const;
    bool IsHighRankSkinEnemy() const;
    bool Is3DSkin(bool isPlayer) const;
    bool IsEvolveSkin(bool isPlayer) const;
    int GetEvolutionDelayFrame(bool isPlayer) const;

    // ---- decks. None: no deck.
    using CardIds = std::shared_ptr<std::vector<int>>;
    void SetCurrentDeckData(CardIds deck) { player_.deck = std::move(deck); }
    void SetCurrentEnemyDeckData(CardIds deck) { enemy_.deck = std::move(deck); }
    const CardIds& GetCurrentDeckData() const { return player_.deck; }
    const CardIds& GetCurrentEnemyDeckData() const { return enemy_.deck; }
    void SetDeckMaxCount(int count, bool isSelf);  // 0 and -1 change nothing
    int GetDeckMaxCount(bool isSelf) const { return (isSelf ? player_ : enemy_).deckMaxCardCount; }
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
    int m_EnemyAIDifficulty = 0, m_EnemyAILogicLevel = 0, m_EnemyAIDeckId = 0, m_EnemyAIStyleId = 0,
        m_EnemyAIEmoteId = 0, m_EnemyAIMaxLife = 0;
    bool m_EnemyAIUseInnerEmote = true;
    struct EnemyAISetUp {
        int classID = 0, difficulty = -1, logicLevel = 2, maxLife = 20, deckId = -1, styleId = -1, emoteId = -1;
        bool useInnerEmote = false;
        int enemyAiID = -1;
        std::optional<std::vector<int>> specialAbilityIdList;
    };
    void RegisterAllAIData();  // what the tables have loaded so far, anew
    const battle::ai::AIDataLibrary& AIData() const { return *m_AIDataLibrary; }  // with the set-up of the next battle
    void SetCurrentEnemyDeckDataFromAIDeck(const EnemyAISetUp&);
    void SetCurrentEnemyDeckDataFromAIDeck(const std::string& deckName);  // unknown: the deck stays
    void SetEnemyAIDeckFromCustomDeck(CardIds deck, EnemyAISetUp);        // its deckId says nothing
    // An opponent without a setting is logged, and nothing has changed.
    // False: there is no such opponent. The player is told, and led home.
    bool SetStoryAILogicAndDeckData(int classId, int enemyAiId);
    bool SetQuestAILogicAndDeckData(int classId, int enemyAiId);
    bool SetRankMatchAILogicAndDeckData(int enemyAiId);
    static bool TellUnknownOpponent(const std::string& id);
    int PracticeDifficultyDegreeId = PRACTICE_DIFFICULTY_DEGREE_EASY, Practice3DfieldId = 0;

    // ---- stories, quests and puzzles
    struct SpecialBattleSetting {
        std::optional<bool> IsPlayerFirstTurn;  // none: by chance
        std::string PlayerAttachSkillText, EnemyAttachSkillText;
        int PlayerStartPp = 0, EnemyStartPp = 0, PlayerStartLife = 0, PlayerStartMaxLife = 0, EnemyStartMaxLife = 0;
        std::string IdOverrideInBattleLogText, BanishEffectOverRideText, TokenDrawEffectOverrideText,
            SpecialTokenDrawEffectOverrideText;
        // Made from the texts.
        std::vector<std::string> PlayerAttachSkills, EnemyAttachSkills, BanishEffectOverRideIds;
        std::optional<std::map<int, int>> IdOverridePairDict;
        std::map<int, std::string> TokenDrawOverrideEffectPair, SpecialTokenDrawOverrideEffectPair;
    };
    // Throws for a text that can't be read, and nothing has changed.
    void SetSpecialBattleSetting(SpecialBattleSetting texts, bool skipResult);
    void ClearSpecialBattleSettingInfo() { SpecialBattleSettingInfo.reset(); }
    void ResetStorySpecialBattleResultSkipFlag() { SkipStorySpecialBatlleResult = false; }
    static std::vector<std::string> SplitSpecialBattleDataText(std::string_view text);  // "" gives one empty piece
    static std::map<int, std::string> SplitSpecialBattleDataPair(std::string_view text);
    static std::optional<std::map<int, int>> ParseIdOverrideText(std::string_view idOverrideText);
    std::optional<SpecialBattleSetting> SpecialBattleSettingInfo;
    bool SkipStorySpecialBatlleResult = false;
    std::map<std::string, std::string> MissionNecessaryInformation;  // what the battle must count
    void SetMissionNecessaryInformation(const engine::Json& data);
    std::optional<quivel::QuestBattleData> QuestBattleData;
    std::optional<quivel::BossRushBattleData> BossRushBattleData;
    int PracticePuzzleGroupId = 0, PuzzleQuestId = 0, PuzzleDifficulty = 0, PuzzleEnemyClass = 0, StoryEnemyClassId = 0;
    bool IsGoQuestSelectionPageFromPuzzleBattle = false;
    std::shared_ptr<const engine::Json> RecoveryData;  // of a battle that goes on; none without one
    void CacheSingleRecovryData();                     // before its file is deleted
    void SetSoroPlay3DFieldID(int fieldID) { soroPlay3DFieldId_ = fieldID; }
    int GetSoroPlay3DFieldID() const { return soroPlay3DFieldId_; }
    void SetStoryBgmID(std::string bgmID) { storyBgmId_ = std::move(bgmID); }
    const std::string& GetStoryBgmID() const { return storyBgmId_; }
    enum class TitleImage { Default, Special1, Special2, Special3 } TitleImageType = TitleImage::Default;
    enum class TitleBgm { Default, Special1, Special2 } TitleBgmType = TitleBgm::Default;

    // ---- what the player owns, and names
    static PlayerHoldings& Holdings() { return PlayerHoldings::Current(); }
    static const ClassCharacterMasterData* GetCharaPrmByCharaId(int charaId);
    static const ClassCharacterMasterData* GetCharaPrmBySkinId(int skinId);
    static std::int64_t GetAbleSleeveId(std::int64_t sleeveId);
    const Master::Emotes& GetEmotionDataBySkinId(std::string_view skinId) const { return GetEmotionData(skinId); }
    static std::string_view GetClanNameByKey(int clantype);
    static std::string_view GetTribeNameByKey(int tribeType);

private:
    struct Side {
        CardIds deck;
        int deckMaxCardCount = 0, charaId = 0, subClassId = 0;
        std::int64_t sleeveId = 0;
        std::string emotionId;  // "": the skin's own
        MyRotation myRotation;
    };
    static std::int64_t CheckSleeve(std::int64_t sleeveId);
    static const ClassCharacterMasterData* CharaOf(int charaId);
    static int SkinOf(const ClassCharacterMasterData* chara) { return chara ? chara->skin_id : 0; }
    static std::string EmotionOf(const Side&, int skinId);
    static const Master::Emotes& GetEmotionData(std::string_view id);  // unknown: logged, and empty
    void SetCharaId(Side&, int charaId);
    void SaveAISetUp(const EnemyAISetUp&, int classID, std::string deckName);

    const battle::BattleMode& mode_;
    Side player_, enemy_;
    int selectDeckId_ = 0;
    Format selectDeckFormat_ = Format::Rotation;
    int soroPlay3DFieldId_ = 1;
    std::string storyBgmId_{"NONE"};
    std::shared_ptr<battle::ai::AIDataLibrary> m_AIDataLibrary;
};
}  // namespace quivel
