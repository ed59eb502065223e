// Small records of cards and fields. They are in a field's arena and are copied with it.
#pragma once
#include <span>
#include <vector>

#include "battle/ai/ai_types.h"

namespace battle::ai {
// ---- barriers (ai_barriers.cpp)
enum class AIBarrierType : std::uint8_t { None, DamageCut, DamageClipping, DamageClippingLifeLowerLimit, Shield };
enum class AIDamageType : std::uint8_t { All, Attack, Skill, Spell };
enum class AIBarrierStopTiming : std::uint8_t {
    None,
    AllyTurnEnd,
    OpponentTurnEnd,
    WhenLeaveStop,
    AfterDamage,
    AllyTurnStart,
    OpponentTurnStart
};
enum class AIDamageBy : std::uint8_t { Attack, Skill, Spell };  // what damages a card
struct AIBarrierInfo {
    static constexpr int EveryDamage = 9999;  // as ClipRange: clips damage of any size
    AIBarrierType Type = AIBarrierType::None;
    AIDamageType DamageType = AIDamageType::All;
    std::uint8_t StopTimingCount = 0;  // 0: the barrier never ends
    AIBarrierStopTiming StopTimingList[5] = {};
    int BarrierAmount = 0, ClipRange = 0;
    std::uint64_t Hash = 0;
    bool IsMatchingStopTiming(AIBarrierStopTiming) const;
    void UpdateHash();
};
int CalcDamageAmount(std::span<const AIBarrierInfo>, const AIVirtualCard& owner, int damage, AIDamageBy);
struct AIBarrierInfoCollection {
    bool HasBarrier() const { return !List.Empty(); }
    int BarrierCount() const { return List.Count(); }
    bool HasShieldAll() const;
    bool HasShieldAttack() const;
    bool HasShieldSkill() const;
    bool HasShieldSpell() const;
    void AddBarrierInfo(const AIBarrierInfo& barrier) { List.Add(barrier); }
    void DepriveCertainBarrier(std::uint64_t hash, AIBarrierStopTiming);
    int CalcDamageAmount(const AIVirtualCard& owner, int damage, AIDamageBy by) const {
        return battle::ai::CalcDamageAmount(Barriers(), owner, damage, by);
    }
    std::uint64_t GetHash() const;
    std::span<const AIBarrierInfo> Barriers() const { return {List.Elements(), std::size_t(List.Count())}; }
    Vec<AIBarrierInfo> List;
};
// A copy of one card's barriers for trial hits, so that the card keeps its own.
struct AIBarrierPseudoSimulationInfo {
    explicit AIBarrierPseudoSimulationInfo(AIVirtualCard& owner);
    int SimulateDamageAmount(int damage, AIDamageBy) const;
    void DepriveBarrier(AIBarrierStopTiming);
    void DepriveCertainBarrier(AIBarrierStopTiming, std::uint64_t hash);
    void AddBarrierInfo(const AIBarrierInfo& barrier) { List.push_back(barrier); }
    AIVirtualCard* Owner;
    std::vector<AIBarrierInfo> List;
};
struct AIBarrierText {  // a barrier, as a tag describes it
    AIBarrierType Type;
    AIScriptTokenArgType DamageType = AIScriptTokenArgType::ALL_DAMAGE;
    std::vector<AIScriptTokenArgType> StopTimings;
    int Amount = 0, ClipRange = 0;
};
AIBarrierInfo MakeBarrier(const AIBarrierText&, const AIVirtualCard& tagOwner);
void AddBarrier(const AICardList& targets, AIVirtualCard& tagOwner, const AIBarrierText&);  // also notes when it ends

// ---- effects that end (`AITagPreprocessCollectionContainer`, ai_stop_records.cpp)
enum class AITagPreprocessInfoType : std::uint8_t { NONE, STATUS_CHANGE_STOP, BARRIER_STOP, REMOVE_ATTACHED_TAG };
enum class AIStopEvent : std::uint8_t {
    AllyTurnEnd,
    OpponentTurnEnd,
    AllyTurnStart,
    OpponentTurnStart,
    Leave,
    AfterDamage
};
struct AIStopRecord {  // an effect and the event that ends it
    AIStopEvent Event;
    AITagPreprocessInfoType Type;
    Link<AIVirtualCard> TargetCard, Provider;  // Provider: only for Leave, the card whose leaving ends the effect
    std::uint64_t BarrierHash = 0;
    const AIPlayTag* TargetTag = nullptr;
    int TurnEndDecrement = 0;  // how many matching turn ends to skip first
};
struct AITagPreprocessCollectionContainer {
    bool HasInfo(AIStopEvent) const;
    void Append(const AIStopRecord&);  // refuses and logs effects that can't end this way
    void SimulateAllTurnEndInfo(bool isAlly, AISituationInfo&);
    void SimulateAllTurnStartInfo(bool isAlly, AISituationInfo&);
    void SimulateWhenLeaveInfo(AIVirtualCard& leaveCard, AISituationInfo*);
    void SimulateAfterDamageInfo(AIVirtualCard& damagedCard);
    // For predictions: removes the barriers that end when this card leaves from `trials`, and changes nothing else.
    void PseudoLeave(std::span<AIBarrierPseudoSimulationInfo> /*trials*/, const AIVirtualCard& leaveCard) const;
    void TakeOver(const AITagPreprocessCollectionContainer&, AIVirtualField& from, AIVirtualField& to);
    Vec<AIStopRecord> List;
};

// ---- how often skills have run (`AISkillActivateCountRecorder`, ai_activate_counts.cpp)
struct AIActivateCounter {
    AICardName Owner;
    const AIPlayTag* Tag = nullptr;
    std::uint64_t Hash = 0;
    int ActivateCount = 0, TurnMaxActivateCount = -1, SkillOwnerId = -1, SkillIndex = 0;
    AIScriptTokenArgType ResetSideType = AIScriptTokenArgType::NONE;
    void Increment() { ActivateCount += TurnMaxActivateCount < 0 || ActivateCount < TurnMaxActivateCount; }
    bool IsOccurred() const { return TurnMaxActivateCount >= 0 && ActivateCount >= TurnMaxActivateCount; }
};
struct AISkillActivateCountRecorder {
    void UpdateFromVirtualField(AIVirtualField&);
    void RegisterOrUpdateActivateCountCollection(AIVirtualCard&);
    void UpdateWhenSummonCardInSimulation(AIVirtualCard&);
    void UpdateWhenLeaveCardInSimulation(const AIVirtualCard&);
    // Counts one event: a play, attack, evolution, heal and so on. `activateType` tells which.
    void Increment(AIPlayTagType activateType, AIVirtualCard* triggerCard, const PlayPtn&, AISituationInfo*);
    void IncrementTurnEnd(AIVirtualCard& owner, bool isAllyTurn);
    void ResetOnTurnStart(bool isAllyTurn);
    int GetSkillActivateCount(AIVirtualCard& tagOwner, std::span<const AIScriptToken> filters, const PlayPtn&,
                              AISituationInfo*, int skillOwnerId, int skillIndex) const;
    bool IsSkillOccurred(AIVirtualCard& tagOwner, std::span<const AIScriptToken> filters, const PlayPtn&,
                         AISituationInfo*, int skillOwnerId, int skillIndex) const;
    Vec<AIActivateCounter> List;  // ordered by card, then by tag
};

// ---- played cards (ai_played_cards.cpp)
// Real plays are in the past field, simulated ones in their own field.
struct AIPlayedCardContainer {
    AICardList Played(bool isAlly, bool inWholeGame) const;
    int GetPlayedCountInTurn(AIVirtualCard& tagOwner, std::span<const AIScriptToken> filters, const PlayPtn&,
                             AISituationInfo*) const;
    // Includes planned plays before the owner.
    int GetPlayedCountInGame(AIVirtualCard& tagOwner, std::span<const AIScriptToken> filters, const PlayPtn&,
                             AISituationInfo*) const;
    void AddPlayedCard(AIVirtualCard&);
    bool IsPlayedCard(const AIVirtualCard&) const;
    bool IsPlayedAsAccelerate(const AIVirtualCard&) const;
    bool IsPlayedAsCrystalize(const AIVirtualCard&) const;
    AICards Turn[2], Game[2];  // [isAlly]
};

// ---- heals and buffs
struct AIHealRecord {
    AICardName Card;
    int TurnCount;  // of the healed card's side
};
struct AIHealRecorderCollection {
    void AppendHealCount(int turn, const AIVirtualCard& healedCard, bool isAlly);
    int GetTurnHealCount(int turn, const AICardList& checkTargets, bool isAlly) const;
    Vec<AIHealRecord> List;
};
struct AIBuffRecord {
    int Turn = 0, SimulateAtkBuffValue = 0, SimulateLifeBuffValue = 0;
    bool IsSelfTurn = false;
};
struct AIBuffExecutingInfo {  // `AIBuffExecutingInfo_old`
    int AttackValue = 0, LifeValue = 0;
    bool IsMultiplyAttack = false, IsMultiplyLife = false;
    bool IsEmpty() const { return !AttackValue && !LifeValue && !IsMultiplyAttack && !IsMultiplyLife; }
};
struct AISimulationBuffInfo {
    int TempAttackBuff = 0, TempLifeBuff = 0, TotalAttackBuff = 0, TotalLifeBuff = 0;
};
struct AIBuffWithTargetsInformation {
    AICardList TargetList;
    AISimulationBuffInfo BuffInfo;
    std::uint64_t TagHash;
};
using AISimulationBuffInfoCollection = std::vector<AIBuffWithTargetsInformation>;
// What the tags of an attack will do, calculated before the attack.
struct AIAttackPreCheckInformation {
    float AttackBonus = 0;
    AISimulationBuffInfoCollection BuffInfo;
    bool HasPreCheckBuffInfo(const AIPlayTag&) const;
};

struct AICannotPlayInformation {  // matching cards may not be played
    Link<AIVirtualCard> Owner;
    const std::vector<AIScriptToken>* Filters;  // from a tag's argument
};
}  // namespace battle::ai
