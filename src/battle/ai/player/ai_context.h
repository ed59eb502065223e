// `AIContext`: what all parts of the AI may use: the battle that it sees, its knowledge, its records of this battle,
// and the state of the current thought. Only `EnemyAI` is above it. Each AI has its own, because two may play each
// other. (ai_context.cpp)
#pragma once
#include <atomic>
#include <map>
#include <unordered_map>

#include "battle/ai/cards/ai_card_records.h"
#include "battle/ai/data/ai_queries.h"
#include "battle/ai/tags/ai_card_tags.h"
#include "battle/rule_types.h"

namespace battle::ai {
class AIFieldState;
class AIPlayptnRecorder;
class AITokenManager;
struct PlaySkipInformation;

// Keeps results of slow script functions for one field (`AIFunctionResultContainer`).
class AIFunctionResultContainer {
public:
    void Clear() { results_.clear(); }
    void AddRecord(AIScriptTokenFuncType type, std::uint64_t hash, float result) {
        results_.emplace(Key(type, hash), result);
    }
    const float* Find(AIScriptTokenFuncType type, std::uint64_t hash) const {
        auto const found = results_.find(Key(type, hash));
        return found == results_.end() ? nullptr : &found->second;
    }

private:
    static std::uint64_t Key(AIScriptTokenFuncType type, std::uint64_t hash) {
        return hash * 257 + std::uint64_t(type);
    }
    std::unordered_map<std::uint64_t, float> results_;
};

// Records that last for the whole battle. They are in an arena, so that fields can copy them.
struct AIBattleRecords {
    AISkillActivateCountRecorder SkillActivateRecorder;
};

struct AIContext {
    AIContext();
    ~AIContext();
    AIContext(const AIContext&) = delete;

    bool IsAllyCard(const BattleCardBase& card) const { return &card.Self() == ALLY; }
    int TurnCount() const { return ALLY->Turn; }
    int OpponentTurnCount() const { return OPPONENT->Turn; }
    int TurnCountOf(bool isAlly) const { return isAlly ? TurnCount() : OpponentTurnCount(); }
    bool IsAllyFirst() const { return ALLY->IsGameFirst(); }
    // `IsRunWeakLogic` means that time is up. It has nothing to do with the level WEAK.
    bool IsTimeUp() const { return IsRunWeakLogic.load(std::memory_order_relaxed); }   // take short paths, but answer
    bool IsBattleEnd() const { return IsBattleOver.load(std::memory_order_relaxed); }  // return at once

    // ---- the battle that it sees: a copy, in which it may only create tokens
    void See(BattleState&, bool isPlayerSide);  // must outlive the thought; earlier tokens are deleted
    BattleState* SeenState = nullptr;
    Battle* Seen = nullptr;
    BattlePlayerBase* ALLY = nullptr;
    BattlePlayerBase* OPPONENT = nullptr;

    // ---- its knowledge
    AIParamQuery ParamQuery{*this};
    AIStyleQuery StyleQuery{*this};
    std::unique_ptr<AITokenManager> tokenManager;
    int EnemyAIID = -1, PlayerCharaId = 0, AISubClassType = NoClass, PlayerSubClassType = NoClass;
    std::vector<int> _playerAbilityIdList;

    // ---- its memory of this battle
    AIBattleRecords& Records() { return *static_cast<AIBattleRecords*>(records_.First()); }
    AIAttachedTagCollection AttachedTagCollection;
    AIRemovedTagCollection RemovedTagCollection;
    bool IsOpponentZuridoziveDestroyed = false;
    std::map<int, int> EmotePlayCounts;  // what it has said, by category

    // ---- the current thought
    AIVirtualField* CurrentVirtualField = nullptr;
    std::unique_ptr<AIPlayptnRecorder> PlayPtnRecorder;
    AISinglePlayptnRecord* BestPlayPtnRecord = nullptr;
    std::vector<std::shared_ptr<PlaySkipInformation>> PlaySkipInfo;
    bool HasPlaySkipInfo = false;  // an empty list is not the same as none
    AIVirtualCard* CurrentBattleSimEvoCard = nullptr;
    // Known behaviour: SpareSpace never changes. So FIELD_SPACE is 5 more than the free places.
    int CurrentBattleBeforeSimEvoEvolCount = 0, SpareSpace = 5;
    std::vector<int> LeftInHand;  // indexes of cards that this thought mustn't play
    struct {
        int AllyPpTotal = 0, EnemyPpTotal = 0, AllyHand = 0, EnemyHand = 0;
    } Before;  // the values at the start of the thought, to compare with
    float FieldAdvantage = 0;
    AICardList AllySuicideList;  // allies that would die in an attack, in order
    bool IsFullSimulation = false, IsInVirutalSimulation = false, IsPlagueCityTagged = false;
    bool IsEvoPermissionOnSimu = true;  // searches in this turn may evolve
    // These prevent endless recursion, because a row of the tables may depend on itself.
    int CalculationDepth = 0;
    bool IsAskingForTokens = false;
    std::atomic<bool> IsRunWeakLogic{false}, IsBattleOver{false};
    std::unordered_map<std::uint64_t, float> FieldHashAndValueTable, FieldHashAndThreatenTable;
    AIFunctionResultContainer FuncResultContainer;
    // Counts simulated moves. With a limit, this count ends the thought instead of the clock.
    long SimulatedMoves = 0, SimulatedMovesLimit = 0;
    void CountSimulatedMove() {
        if (++SimulatedMoves == SimulatedMovesLimit) IsRunWeakLogic = true;
    }

    static constexpr float BREAKBONUS_RATE_IN_HAND = 0.75f, BREAKBONUS_RATE_ON_FIELD = 0.1f;

private:
    Arena records_;
};

// While this object exists, the AI sees another battle: one that a trial has changed.
class AISeesOther {
public:
    AISeesOther(AIContext&, BattleState& other);
    ~AISeesOther();
    AISeesOther(const AISeesOther&) = delete;

private:
    AIContext& ai_;
    BattleState* before_;
    std::unique_ptr<AITokenManager> tokens_;
    AIVirtualField* field_;
};

// ---- decisions that other parts need, too (player/ai_decisions.cpp)
int GetAllySpaceNum(const AIContext&);
float CalcHandNextTurnDamage(AIVirtualField&);
bool IsLethal(AIVirtualField&, const PlayPtn&);
}  // namespace battle::ai
