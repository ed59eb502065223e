// The records of a replay. replay_format.cpp lists the members of each record with their numbers in the files, and both
// recorder and player use that list. Members with their default value aren't written.
#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "battle/log/buff_list.h"

namespace engine {
// A forward declaration is enough for the references and return types below. Code that calls these
// functions needs engine/data/json.h.
class Json;
}

namespace battle {
// These numbers are stored in files, so add new ones at the end.
enum class ReplayOperationType : std::uint8_t {
// Each entry of the .inc file becomes one enumerator, so the order there sets the stored numbers.
// An entry inserted in the middle would make recorded operations read as different ones.
#define OPERATION(name) name,
#include "battle/record/replay_operations.inc"
#undef OPERATION
};
// RecordFields writes the number as text, so Operation is "0" and IsSelf is "1". Some belong to
// other records: CardId, IsInDeck and IsPrivate are used by SideLogSkillInfo, TribeType and
// TribeChangeType by TribeInfo, AttachedCardList and EnemyTurnNum by TurnStartInfo. As with the
// operations, the order is part of the file format.
enum class ReplayReceiveDataType : std::uint8_t {  // members of ReplayReceiveData
    Operation,
    IsSelf,
    SelfCards,
    OppoCards,
    AddPpTotalCount,
    Pp,
    EpCount,
    CardIndexList,
    Index,
    TargetIndexList,
    CardInfo,
    CardInfoList,
    AddCostList,
    SetCostList,
    AddSpellChargeList,
    Cost,
    Attack,
    Life,
    MultiplyAttack,
    MultiplyLife,
    MaxLife,
    RemoveCostChangeList,
    DepriveOffenseBuffList,
    DepriveLifeBuffList,
    CardId,
    CardIdList,
    IsOpen,
    IsOpenDrawSkill,
    IsReserved,
    DealDamageList,
    ReceiveDamage,
    IsReflectionDamage,
    IsOldestOption,
    HealList,
    IsAttackerDead,
    IsTargetDead,
    SelectCard,
    OwnerCardName,
    CardNameList,
    DestroyCardNameList,
    BanishCardNameList,
    IndestructibleCardNameList,
    SkillSideLogList,
    PlayVoiceOnDeathCard,
    IsEvolve,
    IsActive,
    IsNotConsumeEp,
    EvolveMeWhenAttackIndex,
    TransformCardId,
    TransformType,
    IsDeckSelf,
    IsInDeck,
    IsPrivate,
    IsBurialRite,
    ChangeCount,
    IsChange,
    IsCostUpList,
    IsSpellCharge,
    IsOpenCard,
    IsHalf,
    IsAdd,
    IsTransformSelect,
    EffectInfo,
    DestroyTypeList,
    WhenPlayEffectType,
    AttachedCardList,
    PlayerStatusPanelInfo,
    EnemyStatusPanelInfo,
    PlayerBattleInfo,
    EnemyBattleInfo,
    PlayerClassInfo,
    EnemyClassInfo,
    MyRotationBonusList,
    BattleLogIndex,
    IsWin,
    FinishType,
    ResultCode,
    SkillHashCode,
    IsOnSummonSkill,
    IsInvoked,
    SkillVoice,
    IsLastDrawOpenCard,
    IsOwnerEffect,
    IsIgnoreVoice,
    IsRandomVoice,
    IsEvoVoice,
    IsImmediate,
    BySkill,
    OnlyEffect,
    UpdateAttackEffect,
    UseRecordAttackEffect,
    Clan,
    Tribe,
    TribeType,
    TribeChangeType,
    EmoteType,
    EnemyTurnNum
};
// Names shared with the enum above have their own numbers here: IsSelf is 2 instead of 1, and Pp
// is 40 instead of 5. A key from the wrong enum still compiles, because RecordFields takes its key
// as a template parameter and converts it to int.
enum class ReplayItemType : std::uint8_t {  // members of the records within it
    Id,
    Index,
    IsSelf,
    Turn,
    Cost,
    Atk,
    Life,
    MaxLife,
    IsEvolution,
    ExecutedFixedUseCostIndex,
    OffenseModifierTypeList,
    OffenseModifierValueList,
    LifeModifierTypeList,
    LifeModifierValueList,
    CostModifierTypeList,
    CostModifierValueList,
    TroupeFlareModifierValueList,
    AeroLanceModifierValueList,
    SuperAeroLanceModifierValueList,
    FusionIngredientIdxList,
    HandEffect,
    IsHandEffectActive,
    InplaySkillEffect,
    InductionNumber,
    Attackable,
    IsCantAttackClass,
    AttackableCount,
    ForceHideAttackEffect,
    SkillDescriptionValueList,
    EvoSkillDescriptionValueList,
    BuffInfoList,
    EffectPath,
    EngineType,
    SePath,
    EffectMoveType,
    EffectTargetType,
    EffectTime,
    IsFollowInHand,
    IsTargetPosition,
    MaxPp,
    Pp,
    Ep,
    EpTotal,
    CemetaryCount,
    DeckCount,
    HandCard,
    InplayCard,
    HandCount,
    PlayCount,
    Player,
    Enemy,
    IsDrew,
    DeckCard,
    CemetaryCard,
    NecromanceZoneCard,
    BanishCard,
    FusionIngredientCard,
    GetonCard,
    UniteCard,
    ReservedCard,
    BlackHole,
    CardTotalNum,
    Name,
    LogType,
    RightValue,
    CardWithCount,
    RandomArray,
    LogItemType,
    IsMinus,
    IsNecromance,
    IsDead,
    IsDrain,
    IsForceBerserk,
    IsEnterForceBerserk,
    IsChangeResonance,
    BuffInfo,
    CardName,
    BuffType,
    NoConsumeEpCardName,
    BuffTextLabel,
    BuffTextType,
    BuffTextValue,
    PreviousOwner,
    DivergenceId,
    CopiedSkillDescriptionValueList,
    CopiedEvoSkillDescriptionValueList,
    IsSameBuff,
    IsOverFlow,
    SpellChargeCount,
    Tribe,
    ChantCount,
    WhiteRitualCount,
    IsShortageDeckWin,
    IsEpEvolveThisTurn,
    CantActivateFanfareCount,
    CumulativeEvolutionCount,
    IsEvolutionSkill,
    TextureOption,
    PlayedCardList,
    DestroyedCardList,
    IsPlayerSideTurn,
    MulliganChangedCount,
    CardIdFrom,
    AbilityId,
    RemainingIncreaseAddPptotalTurn,
    IsRemainIncreaseAddPptotalTurn,
    RemainingSkillCount,
    IsRemainSkill
};
// This is the highest value of std::uint8_t, so the list has room for 255 operations, 0 to 254,
// before it reaches this one.
inline constexpr ReplayOperationType NoOperation{255};  // for records without an operation, which are skipped
// The result points to a string literal and stays valid for the whole run.
std::string_view NameOf(ReplayOperationType);           // "?" if unknown

// Names of cards: "p12" belongs to the recording player, "e3" to the opponent; 0 is the leader.
using Numbers = std::vector<int>;
using Names = std::vector<std::string>;

// Marks of cards on the board, in addition to InplaySkillEffect.
enum class InplaySkillIcon : std::uint8_t {
    // Only the first number is set; the others count on from it, up to 18 for AttackByLife.
    // Inserting one in the middle would shift those after it.
    Destroy = 11,
    WhiteRitual,
    StackWhiteRitual,
    Induction,
    InductionNumber,
    Geton,
    GetonAfter,
    AttackByLife
};
enum class ReplayCardModifierType : std::uint8_t {
    OffenseAddModifier,
    OffenseMultiplyModifier,
    OffenseSetModifier,
    LifeAddModifier,
    LifeMultiplyModifier,
    LifeSetModifier,
    MaxLifeAddModifier,
    MaxLifeSetModifier,
    DamageCardParameterModifier,
    HealCardParameterModifier
};
enum class ReplayCostModifierType : std::uint8_t {
    CostHalfRoundUpModifier,
    CostAddModifier,
    CostSetModifier,
    CostHalfRoundDownModifier
};
// These are plain numbers and not flags: WhenDestroyAndKiller is 6, while WhenDestroy and Killer
// combined as bits, 4 | 5, would give 5, which is Killer alone.
enum class DestroyType : std::uint8_t {
    None,
    BurialRite,
    WhiteRitual,
    ChantCount,
    WhenDestroy,
    Killer,
    WhenDestroyAndKiller
};
// None is 0 and so isn't written; a missing BuffType reads as None.
enum class ReplayBuffType : std::uint8_t {
    None,
    Copied,
    SaveBurialRite,
    Geton,
    IsReserveTokenDrawSkill,
    IsHiddenClassLogSkill
};
struct ReplayBuffInfo {  // one change of a card, for its detail panel
    std::string CardName, PreviousOwner, DivergenceId;
    int CardId = 0, CardIdFrom = 0;
    ReplayBuffType Type{};
    bool IsEvolutionSkill = false, IsPlayer = false;
    Numbers CopiedSkillDescriptionValueList, CopiedEvoSkillDescriptionValueList;
    // RecordFields compares a member with its default to decide whether to write it, and comparing
    // a list or an optional of records uses the record's own ==. As it's defaulted, it covers new
    // members by itself.
    bool operator==(const ReplayBuffInfo&) const = default;
};
struct ReplayBuffDetail {
    bool IsSameBuff = false;  // the same as last time for this card, so the rest is empty
    // If IsSameBuff is set, Fields() skips this and the two lists below in both directions, so
    // anything left in them isn't recorded.
    std::vector<ReplayBuffInfo> Buffs;
    Names NoConsumeEpCardName;
    std::vector<ReplayBuffInfoLabel> Labels;
    bool operator==(const ReplayBuffDetail&) const = default;
};

struct CardInfo {  // a card as it was recorded
    int Id = 0, Index = 0;
    bool IsSelf = false;
    int Cost = 0;
    bool IsEvolution = false;
    // These initial values must match the defaults in Fields(), because a key left out of the file
    // leaves the initial value in place. If WhiteRitualCount started at 0 here, a recorded -1
    // would come back as 0.
    int ExecutedFixedUseCostIndex = -1, SpellChargeCount = -1, ChantCount = 0, WhiteRitualCount = -1;
    // A type list and its value list have separate keys, and reading doesn't compare their
    // lengths.
    Numbers OffenseModifierTypeList, OffenseModifierValueList, LifeModifierTypeList, LifeModifierValueList,
        CostModifierTypeList, CostModifierValueList;
    Numbers TroupeFlareModifierValueList, AeroLanceModifierValueList, SuperAeroLanceModifierValueList;
    Numbers FusionIngredientIdxList, Tribe;
    int HandCardFrameEffectType = 0;
    bool IsHandEffectActive = false, IsOverflow = false;
    Numbers InplaySkillEffectList;
    int InductionNumber = -1;  // -1: none
    bool Attackable = false, IsCantAttackClass = false, ForceHideAttackEffect = false;
    int AttackableCount = 0;
    // Empty: unchanged since the last record.
    std::optional<Numbers> SkillDescriptionValueList, EvoSkillDescriptionValueList;
    // An empty optional writes nothing, while a detail with IsSameBuff writes just that flag.
    // Reading keeps the two cases apart.
    std::optional<ReplayBuffDetail> BuffDetail;
    bool operator==(const CardInfo&) const = default;
};

struct EffectInfo {  // an effect that a skill showed
    std::string EffectPath;
    // Built on each call and not stored: "hit" gives "se_hit", and an empty EffectPath gives
    // "se_".
    std::string SePath() const { return "se_" + EffectPath; }
    int EngineType = 0, EffectMoveType = 0, EffectTargetType = 0;
    // Left out only if it's exactly 0. Otherwise it's written as the shortest text that gives the
    // same float again, so 0.1f becomes "0.1".
    float EffectTime = 0;
    bool IsFollowInHand = false, IsTargetPosition = false;
    bool operator==(const EffectInfo&) const = default;
};

struct SideLogSkillInfo {  // a skill that ran, for the side log
    bool IsSelf = false;
    int Index = 0, CardId = 0, SkillHashCode = 0;
    // `battle::` is needed because the member has the same name as its type. Plain CardInfo would
    // change its meaning within the struct, which C++ doesn't allow.
    std::optional<battle::CardInfo> CardInfo;
    bool IsEvolve = false, IsInDeck = false, IsPrivate = false, IsOnSummonSkill = false, IsInvoked = false;
    bool operator==(const SideLogSkillInfo&) const = default;
};

struct StatusPanelInfo {
    int HandCount = 0, CemetaryCount = 0, DeckCount = 0;
    bool IsDrew = false;
    bool operator==(const StatusPanelInfo&) const = default;
};
struct ClassInfoUiInfo {
    int TurnPlayCount = 0, CemetaryCount = 0, Life = 0;
    bool IsForceBerserk = false, IsEnterForceBerserk = false, IsChangeResonance = false;
    bool operator==(const ClassInfoUiInfo&) const = default;
};
struct MyRotationBonusInfo {
    std::string AbilityId;
    // The flags are stored apart from the counts below. A count of 0 isn't written, so after
    // reading it can't be told from a missing one.
    bool IsSelf = false, IsRemainIncreaseAddPptotalTurn = false, IsRemainSkill = false;
    int RemainingIncreaseAddPptotalTurn = 0, RemainingSkillCount = 0;
    bool operator==(const MyRotationBonusInfo&) const = default;
};
using BattleInfoValues = std::map<int, int>;  // by priority of their rows

// One struct serves all operations, and members left at their initial values take no space in the
// file. A new member needs an initial value here, a key at the end of ReplayReceiveDataType and an
// entry in its Fields(); without the entry it's silently neither written nor read. If its initial
// value isn't T(), the entry must pass that value as `none`.
struct ReplayReceiveData {  // one event
    // This value stays if a record has no operation, so {} isn't taken for operation 0.
    ReplayOperationType Operation = NoOperation;
    bool isSelf = false, isWin = false;
    std::vector<battle::CardInfo> SelfCards;  // the opening hand
    // Numbers only, unlike the full CardInfo records of the own hand. They are stored under
    // OppoCards.
    Numbers oppoIdxList;
    int AddPpTotalCount = 0, Pp = 0, Ep = 0, CardIndex = 0;
    Numbers CardIndexList, TargetIndexList, CardIdList;
    std::string SelectCard, OwnerCardName, PlayVoiceOnDeathCard, SkillVoice;
    Names CardNameList, DestroyCardNameList, BanishCardNameList, IndestructibleCardNameList;
    std::optional<battle::CardInfo> CardInfo;
    std::vector<battle::CardInfo> CardInfoList;
    std::optional<battle::EffectInfo> EffectInfo;
    int Attack = 0, Life = 0, MultiplyAttack = 0, MultiplyLife = 0, MaxLife = 0, Cost = 0;
    Numbers RemoveCostChangeList, DepriveOffenseBuffList, DepriveLifeBuffList, AddCostList, SetCostList,
        AddSpellChargeList, DealDamageList, HealList, DestroyTypeList;
    // Written as lists of 1 and 0. When reading, a number other than 1 counts as false.
    std::vector<bool> IsReflectionDamage, IsCostUpList;
    int TransformCardId = 0, TransformType = 0, ReceiveDamage = 0, EvolveMeWhenAttackIndex = 0, ChangeCount = 0;
    bool IsOpen = false, IsOpenDrawSkill = false, IsReserved = false, IsOldestOption = false, IsAttackerDead = false,
         IsTargetDead = false, IsEvolve = false, IsActive = false, IsNotConsumeEp = false, IsDeckSelf = false,
         IsBurialRite = false, IsChange = false, IsSpellCharge = false, IsOpenCard = false, IsHalf = false,
         IsAdd = false, IsTransformSelect = false, IsOnSummonSkill = false, IsInvoked = false,
         IsLastDrawOpenCard = false, IsOwnerEffect = false, IsIgnoreVoice = false, IsRandomVoice = false,
         IsEvoVoice = false, IsImmediate = false, BySkill = false, OnlyEffect = false, UpdateAttackEffect = false,
         UseRecordAttackEffect = false;
    int SkillHashCode = 0, Clan = 0, EmoteType = 0, WhenPlayEffectType = 0, BattleLogIndex = 0, FinishType = 0,
        ResultCode = 0;
    struct TribeInfo {
        Numbers Types;
        int ChangeType = 0;
        bool operator==(const TribeInfo&) const = default;
    };
    // An empty optional writes no key. A TribeInfo without types and with ChangeType 0 is still
    // written, as {}, and comes back as a present TribeInfo.
    std::optional<TribeInfo> Tribe;
    std::vector<SideLogSkillInfo> SideLogSkillInfoList;
    std::optional<StatusPanelInfo> PlayerStatusPanelInfo, EnemyStatusPanelInfo;
    std::optional<ClassInfoUiInfo> PlayerClassInfo, EnemyClassInfo;
    std::optional<BattleInfoValues> PlayerBattleInfo, EnemyBattleInfo;
    std::vector<MyRotationBonusInfo> MyRotationBonusInfoList;
    bool operator==(const ReplayReceiveData&) const = default;
};
using OperationGroup = std::vector<ReplayReceiveData>;  // all events of one move, which are played in one frame

struct ReplaySideInfo {  // a side at the start of a turn
    // The counts are stored on their own and aren't worked out from the card lists below, so code
    // that fills this struct has to set both.
    int MaxPp = 0, Pp = 0, Ep = 0, EpTotal = 0, CantActivateFanfareCount = 0, CumulativeEvolutionCount = 0,
        CemetaryCount = 0, DeckCount = 0, HandCount = 0, CardTotalNum = 0;
    bool IsEpEvolveThisTurn = false, IsShortageDeckWin = false;
    // Lists keep their order in the file, and the leader's first place depends on that.
    std::vector<CardInfo> HandCard, InplayCard /*the leader first*/, DeckCard, CemetaryCard, NecromanceZoneCard,
        BanishCard, FusionIngredientCard, GetonCard, UniteCard, ReservedCard, BlackHole;
    Numbers PlayedCardList, DestroyedCardList;  // for the log's window
    bool operator==(const ReplaySideInfo&) const = default;
};
// The members are plain and not optional, so a missing key means empty or zero here, not
// unchanged. A side that equals a new ReplaySideInfo is left out as a whole.
struct TurnStartInfo {  // the battle at the start of the recording player's turn, to jump there
    ReplaySideInfo Player, Enemy;
    std::vector<CardInfo> AttachedCardList;
    BattleInfoValues PlayerBattleInfo, EnemyBattleInfo;
    ClassInfoUiInfo PlayerClassInfo, EnemyClassInfo;
    std::vector<MyRotationBonusInfo> MyRotationBonusList;
    int EnemyTurnNum = 0, BattleLogIndex = 0;
    bool operator==(const TurnStartInfo&) const = default;
};

// Turn is 0 and the initial value of ItemType, so it isn't written and a line without that key
// reads as Turn. The numbers are stored, so new values go at the end.
enum class BattleLogItemType : std::uint8_t { Turn, Inner, SkillTiming, Damage, Heal, SkillTarget };
struct BattleLogInfo {  // one line of the log
    std::string IndexName;
    int CardId = 0;
    bool IsSelf = false, IsPlayerSideTurn = false;
    int Turn = 0, Type = 0;
    std::string RightValueText;
    // -1 means none, so a count of 0 is written and survives. MulliganChangedCount below works the
    // same way.
    int CardWithCount = -1;
    std::optional<Numbers> RandomArray;
    BattleLogItemType ItemType{};
    bool IsMinus = false, IsNecromance = false, IsDead = false, IsDrain = false;
    int TextureOption = 0, MulliganChangedCount = -1;
    bool operator==(const BattleLogInfo&) const = default;
};

struct ReplayFiles {  // all files of a replay, except "replay_info.json"
    // `auto` makes these const char*, which lets strings of different lengths share one
    // declaration.
    static constexpr auto Folder = "NewReplay", Info = "replay_info.json", Network = "replay_network.json",
                          TurnStart = "replay_turn_start.json", BattleLog = "replay_battle_log.json";
    std::vector<OperationGroup> Groups;
    std::vector<TurnStartInfo> TurnStarts;
    std::vector<BattleLogInfo> Log;
};

// The type of the list chooses the overload. This one writes a list of lists, the next two a flat
// list of records.
engine::Json ToJson(const std::vector<OperationGroup>&);
engine::Json ToJson(const std::vector<TurnStartInfo>&);
engine::Json ToJson(const std::vector<BattleLogInfo>&);
// Reads data from outside. An unreadable record is logged and keeps what was already read. Throws JsonError if the data
// isn't a list.
void Read(const engine::Json&, std::vector<OperationGroup>&);
void Read(const engine::Json&, std::vector<TurnStartInfo>&);
void Read(const engine::Json&, std::vector<BattleLogInfo>&);
}  // namespace battle
