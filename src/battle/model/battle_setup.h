// What a battle is made from: its kind, both sides, the stage, and what is special about it. Screens, messages and
// files each fill one; the battle keeps it (ShownBattle::SetUp), and nothing of it outlives the battle.
#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "battle/model/battle_mode.h"
#include "masterdata/cards/format.h"

namespace quivel {
struct BossRushBattleData;
struct WayBack;
}  // namespace quivel

namespace battle {
struct StoredReplay;
class WatchDataHandler;

// ---- kinds
enum class BattleType {
#define KIND(name, number, traits, kind) name = number,
#include "battle/model/battle_kinds.inc"
};
struct BattleTraits {
    enum : unsigned {
        Network = 1,    // against the battle server
        Single = 2,     // against the computer on this device
        Draft = 4,      // decks are picked card by card
        Colosseum = 8,  // rounds with days of their own
        Room = 16,      // friends
        Quests = 32,    // boss rush, too
        Ranked = 64,    // points are at stake
        FormatIcon = 128,
        NoFormat = 256,  // any deck, or one that no format knows
    };
    static constexpr unsigned Of(BattleType type) {
        switch (type) {
#define KIND(name, number, traits, kind) \
    case BattleType::name:               \
        return traits;
#include "battle/model/battle_kinds.inc"
        }
        return 0;
    }
};

// ---- sides
struct SideSetup {
    int Clan = 0;            // the class; 0: the leader's own
    std::vector<int> Deck;   // card ids; a card's place here is its number
    int DeckCount = 0;       // cards of a deck that is unknown here; 0: as many as it names
    int CharaId = 0;         // the leader
    int SubClassId = 0;      // of a deck with two classes
    int ChaosId = -1;        // of a draft whose leaders bring decks with names of their own; -1: none
    std::string RotationId;  // the player's own rotation
    std::int64_t SleeveId = 0;
    std::string EmotionId;  // "": the words of his skin
    int MaxLife = 0;        // 0: as usual

    // ---- his plate. What is empty isn't shown.
    std::string Name, CountryCode;
    std::int64_t EmblemId = 0;
    int DegreeId = 0, Rank = 0;
    std::optional<int> Points;  // of his rank
    bool IsOfficialUser = false;
};

struct OpponentSetup {  // the computer
    int classID = 0, difficulty = -1, logicLevel = 2, maxLife = 20, deckId = -1, styleId = -1, emoteId = -1;
    bool useInnerEmote = false;
    int enemyAiID = -1;
    std::optional<std::vector<int>> specialAbilityIdList;
};

// Stories and quests may fix how it begins, and what some cards show.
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

// ---- all of it
struct BattleSetup {
    BattleType Kind = BattleType::None;
    BattleMode Mode;  // as it begins; later ask the battle itself
    SideSetup Player, Enemy;
    const SideSetup& Side(bool isPlayer) const { return isPlayer ? Player : Enemy; }
    SideSetup& Side(bool isPlayer) { return isPlayer ? Player : Enemy; }

    std::optional<int> Seed;  // none: by chance, as the next two
    int StageId = 0;          // 0: by chance
    std::optional<bool> IsPlayerFirst;
    std::string BgmId = "NONE";  // the stage's own music

    OpponentSetup Opponent;
    std::optional<SpecialBattleSetting> Special;
    bool SkipsResult = false;                     // the story goes on where others see their result
    std::map<std::string, std::string> Missions;  // what must be counted, and how
    int Lesson = 0;                               // 0: it is none
    int PuzzleId = 0, PuzzleDifficulty = 0;       // with IsPuzzleQuest
    int QuestStageId = 0, ExtraDeckScheduleId = 0;
    bool IsExtraQuest = false, IsMockBattle = false;  // IsMockBattle: tried with any deck
    std::shared_ptr<const quivel::BossRushBattleData> BossRush;
    std::shared_ptr<const StoredReplay> Replay;   // with IsNewReplayBattle: what is played back
    std::shared_ptr<WatchDataHandler> Watched;    // with IsWatchBattle otherwise: the messages that it is made of
    std::shared_ptr<const quivel::WayBack> Back;  // from a battle that is only watched; none: home

    unsigned Traits() const { return BattleTraits::Of(Kind); }
    bool Is(unsigned trait) const { return Traits() & trait; }
};
}  // namespace battle
