// Everything that a battle is started with: kind, sides, stage, special rules. Screens, messages and files fill it in.
// The battle keeps it (ShownBattle::SetUp), and it ends with the battle.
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
        Network = 1,    // over the battle server
        Single = 2,     // against the AI on this device
        Draft = 4,      // decks are drafted card by card
        Colosseum = 8,  // a Grand Prix: rounds on different days
        Room = 16,      // friends' rooms
        Quests = 32,    // includes boss rush
        Ranked = 64,    // rank points are at stake
        FormatIcon = 128,
        NoFormat = 256,  // any deck may play, or decks outside all formats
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
    int Clan = 0;            // 0: the class of the leader
    std::vector<int> Deck;   // card ids; a card's position is its number
    int DeckCount = 0;       // for unknown decks; 0: the size of Deck
    int CharaId = 0;         // the leader
    int SubClassId = 0;      // second class of the deck
    int ChaosId = -1;        // class mix in a Chaos draft
    std::string RotationId;  // id of the player's own rotation
    std::int64_t SleeveId = 0;
    std::string EmotionId;  // empty: the phrases of the leader's skin
    int MaxLife = 0;        // 0: the usual life

    // ---- name plate. Empty fields aren't shown.
    std::string Name, CountryCode;
    std::int64_t EmblemId = 0;
    int DegreeId = 0, Rank = 0;
    std::optional<int> Points;  // points in that rank
    bool IsOfficialUser = false;
};

struct OpponentSetup {  // the AI
    int classID = 0, difficulty = -1, logicLevel = 2, maxLife = 20, deckId = -1, styleId = -1, emoteId = -1;
    bool useInnerEmote = false;
    int enemyAiID = -1;
    std::optional<std::vector<int>> specialAbilityIdList;
};

// Stories and quests can fix how a battle starts, and change how some cards look.
struct SpecialBattleSetting {
    std::optional<bool> IsPlayerFirstTurn;  // empty: random
    std::string PlayerAttachSkillText, EnemyAttachSkillText;
    int PlayerStartPp = 0, EnemyStartPp = 0, PlayerStartLife = 0, PlayerStartMaxLife = 0, EnemyStartMaxLife = 0;
    std::string IdOverrideInBattleLogText, BanishEffectOverRideText, TokenDrawEffectOverrideText,
        SpecialTokenDrawEffectOverrideText;
    // Parsed from the texts above.
    std::vector<std::string> PlayerAttachSkills, EnemyAttachSkills, BanishEffectOverRideIds;
    std::optional<std::map<int, int>> IdOverridePairDict;
    std::map<int, std::string> TokenDrawOverrideEffectPair, SpecialTokenDrawOverrideEffectPair;
};

// ---- all of it
struct BattleSetup {
    BattleType Kind = BattleType::None;
    BattleMode Mode;  // as the battle starts; later, ask the battle itself
    SideSetup Player, Enemy;
    const SideSetup& Side(bool isPlayer) const { return isPlayer ? Player : Enemy; }
    SideSetup& Side(bool isPlayer) { return isPlayer ? Player : Enemy; }

    std::optional<int> Seed;  // empty: random
    int StageId = 0;          // 0: random
    std::optional<bool> IsPlayerFirst;
    std::string BgmId = "NONE";  // NONE: the stage's own music

    OpponentSetup Opponent;
    std::optional<SpecialBattleSetting> Special;
    bool SkipsResult = false;                     // the story continues directly, without a result screen
    std::map<std::string, std::string> Missions;  // what must be counted for missions, and how
    int Lesson = 0;                               // 0: not a lesson
    int PuzzleId = 0, PuzzleDifficulty = 0;       // with IsPuzzleQuest
    int QuestStageId = 0, ExtraDeckScheduleId = 0;
    bool IsExtraQuest = false, IsMockBattle = false;  // IsMockBattle: a trial battle with any deck
    std::shared_ptr<const quivel::BossRushBattleData> BossRush;
    std::shared_ptr<const StoredReplay> Replay;   // the recording, if IsNewReplayBattle
    std::shared_ptr<WatchDataHandler> Watched;    // the messages of the watched battle, or of an old replay
    std::shared_ptr<const quivel::WayBack> Back;  // the screen to return to after watching; null: home

    unsigned Traits() const { return BattleTraits::Of(Kind); }
    bool Is(unsigned trait) const { return Traits() & trait; }
};
}  // namespace battle
