// `AIVirtualField`: the AI's private copy of a running battle, in which it tries its moves. It is the first object in
// its own arena (AIFieldState) and is copied as bytes.
#pragma once
#include "battle/ai/field/card_lists_for_reference.h"
#include "battle/ai/player/ai_context.h"

namespace battle::ai {
struct AIVirtualCemetery {
    int OriginalCemetery[2] = {}, CurrentCemetery[2] = {};  // [isAlly]
    void ResetAllCemetery();
    void ResetNecromance(bool isAlly, int count) { CurrentCemetery[isAlly] += count; }
    int GetCemeteryCount(bool isAlly) const { return CurrentCemetery[isAlly]; }
    void ExecuteNecromance(int count, bool isAlly, bool isPseudo);
    void AddCemetery(int count, bool isAlly) { CurrentCemetery[isAlly] += count; }
};
struct AIDamagedCard {
    Link<AIVirtualCard> Card;
    int Damage;
};
struct AIReplacedCard {  // an enemy card and its replacement
    Link<AIVirtualCard> Card, Replacement;
};
struct AIDeferredTag {
    Link<AIVirtualCard> Owner;
    const AIPlayTag* Tag;
};
enum class AISearchRange : std::uint8_t { Default, DestroyedCardList };
struct AIVirtualFieldSearchCardOption {
    bool IsSearchFromDeck = true, IsOutputCannotFindError = true, IsSearchFromBeforeLatestActionDeck = false;
    AISearchRange OptionalSearchRange = AISearchRange::Default;
};

struct AIVirtualField {
    static AIVirtualField& Of(const void* inside) { return Arena::Root<AIVirtualField>(inside); }
    // Creates a card that isn't in any list yet. (field/ai_virtual_field.cpp)
    AIVirtualCard& MakeCard(BattleCardBase&, AIVirtualCardKind = AIVirtualCardKind::Full);
    AIVirtualCard& CopyCard(const AIVirtualCard&);  // may come from any field
    AICards& InplayCards(bool isAlly) { return isAlly ? AllyInplayCards : EnemyInplayCards; }
    AIVirtualCard& Leader(bool isAlly) { return isAlly ? *AllyClass : *EnemyClass; }
    AICards& HandCards(bool isAlly) { return isAlly ? AllyHandCards : EnemyHandCards; }
    AICards& GetEnemyHandCardList() { return EnemyHandCards; }
    BattlePlayerBase& BattlePlayer(bool isAlly) const { return isAlly ? *AI->ALLY : *AI->OPPONENT; }
    void BuildFromBattle(const PlayPtn& bestPlayPtn, AIVirtualField* previous);
    void BuildPast();
    void InitializeBothDefValue();  // the values of cards, and which cards refer to them
    int GetReferenceId(int originalId) const;

    // ---- hash (field/ai_field_copies.cpp)
    std::uint64_t GetHash();
    std::uint64_t CalculatePlayptnHash(const PlayPtn&);

    // ---- finding and changing (field/ai_field_operations.cpp)
    AIVirtualCard* SearchVirtualCard(const BattleCardBase&, const AIVirtualFieldSearchCardOption& = {});
    AIVirtualCard* SearchVirtualCard(const AIVirtualCard&, const AIVirtualFieldSearchCardOption& = {});
    void WhenCardLeaveFromField(AIVirtualCard& leaveCard, AISituationInfo*);
    void IsNoInstantAttackRecheck();
    bool IsResonance(bool isAlly) const;
    bool IsToBeResonance(AIVirtualCard& tagOwner, const PlayPtn&);
    void DrawCard(bool isAlly, int drawCount, const PlayPtn&, AISituationInfo*);
    void AddDeckCard(int tokenId, int tokenCount, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*);
    void ExecuteEarthRite(bool isAlly, int count, AISituationInfo*, bool isPseudo);
    void ResetEarthRite(bool isAlly, int count);
    void RemoveAllyHandCard(AIVirtualCard&);
    void RemoveEnemyHandCard(AIVirtualCard&);
    void AddCannotPlayInformation(const AICannotPlayInformation& info) { CannotPlayInformationList.Add(info); }
    void RemoveCannotPlayInformation(AIVirtualCard& owner, const std::vector<AIScriptToken>& filters);
    void RecoverPp(int amount) { AllyPp = std::min(AllyPp + amount, AllyPpTotal); }
    void AddRallyCount(int addCount, bool isAlly) { (isAlly ? AllyRallyCount : EnemyRallyCount) += addCount; }
    void ReverseAllCardIsSelfTurn();
    void RegisterOtherCardAttackTags(AISituationInfo&);
    void ApplyOtherEvolveTags(AISituationInfo&, AIVirtualCard& evolver);
    bool CheckDestroyByEvoTags(AISituationInfo&, AIVirtualCard& destroyTarget);
    void UpdateVirtualFieldWhenEvaluation(AIVirtualCard& playCard, AISituationInfo&);
    void ResetVirtualFieldAfterEvaluation();
    void CallAfterLeaderAttackSimulation(AISituationInfo&);  // when a sequence has no actions left

    // ---- value (value/ai_field_value.cpp)
    float EvaluateField();
    float EvaluateThreaten();

    // ---- questions of scripts and plans (value/ai_field_queries.cpp)
    int GetInplayAttackSumToLeader(bool isAlly);
    float GetInplayFollowerTotalValue(const PlayPtn&, bool isAlly);
    float GetInplayTotalValue();
    int GetAllyMaxAttackableLife(bool isAlly);
    int GetMemberMaxAttack(AIVirtualCard* tagOwner, AITokens filters, const PlayPtn&, AISituationInfo*);
    int GetMemberMaxLife(const PlayPtn&, bool isAlly);
    int GetEnemyInPlayMinAttack();
    int GetEnemyInPlayMaxAttack();
    int GetAllyInplayMaxAttack();
    int GetMaxAllyAttackableUnitAttack(const PlayPtn&, bool isAlly);
    int GetMaxAllyNonAttackableUnitAttack(const PlayPtn&);
    int GetAttackTargetMaxAtk(AIVirtualCard& tagOwner);
    int GetMemberAtkSum(const PlayPtn&, bool isAlly);
    int GetMemberLifeSum(const PlayPtn&, bool isAlly);
    int GetTotalDamage(AITokens filters, AIVirtualCard* tagOwner, AISituationInfo*);
    int GetSummonDrunkenAtkMax(AIVirtualCard& tagOwner);
    float CalcMinEvaluateValue(const PlayPtn&, bool isAlly);
    float CalcMaxEvaluateValue(const PlayPtn&, bool isAlly);
    int GetHandMinCost(AIVirtualCard* tagOwner);
    int GetHandMaxCost(AIVirtualCard& tagOwner);
    int GetEvolutionCountInGame(AIVirtualCard& tagOwner, AIScriptTokenArgType);
    int GetEvolutionCountInPreviosTurn(AIVirtualCard& tagOwner, AIScriptTokenArgType);
    int GetPlaySpaceRequired(AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo&, bool needsTokenCount);
    int CalculateHandPtnRequiredSpace(AISinglePlayptnRecord&);
    bool IsPlayableHandList(AISinglePlayptnRecord&, const AICardList& allySuicideList);
    AICardList GetPlayptnCards(const PlayPtn&);  // the hand cards at these positions
    AICardList GetMemberCardList(const PlayPtn&);
    AICardList GetFieldCountCardList(const PlayPtn&);
    float EvalRandomBounce(AITokens, AIVirtualCard& tagOwner, const PlayPtn&, int count);
    float EvalTargetingBounce(AITokens, AIVirtualCard& tagOwner, const PlayPtn&);
    float EvalAllBounce(AITokens, AIVirtualCard& tagOwner, const PlayPtn&);
    float EvalForcedExchangeVirtual(int attackLimit, const PlayPtn&);
    bool IsPlagueCity();
    bool IsNoSkipAttackInPlayPtn();
    bool IsEnableIgnoreFanfareBonus(const PlayPtn&);
    bool IsEnemyHasGuard();
    bool IsSuccess() const { return !AllyClass->IsDead && EnemyClass->IsDead; }

    // ---- state
    AIContext* AI = nullptr;
    AIVirtualField* Past = nullptr;  // in another arena: cards that left before this field was built
    PlayPtn BestPlayPtn;
    Link<AIVirtualCard> AllyClass, EnemyClass, EvoUsedCard;
    AICards AllyInplayCards, EnemyInplayCards, AllyHandCards, EnemyHandCards;
    CardListsForReference CardListSet;
    AICards DummyDeck[2];  // [isAlly]: cards that simulated moves put into a deck
    AIVirtualCemetery VirtualCemetery;
    int AllyDeckCount = 0, OpponentDeckCount = 0, AllyEvolutionCount = 0, EnemyEvolutionCount = 0, AllyPp = 0,
        AllyPpTotal = 0, EnemyPp = 0, EnemyPpTotal = 0, UsedEpCount = 0, UsedPpCount = 0, AllyRallyCount = 0,
        EnemyRallyCount = 0, JustBeforeTurnLeaderDamage = 0, AllyAddDamageFromAll = 0, EnemyAddDamageFromAll = 0,
        EvoHandPlus = 0, NextTurnLeaderDamage = 0, ActionLength = 0, TokenIndex = 0, TurnDrawCount = 0,
        GameDrawCount = 0, VirtualDrawCount = 0, TurnBounceCount = 0, GameBounceCount = 0,
        AllyGameResonanceStartCount = 0, AllyTurnResonanceStartCount = 0, EnemyGameResonanceStartCount = 0,
        EnemyTurnResonanceStartCount = 0, AllyGameUsedStackCount = 0, EnemyGameUsedStackCount = 0,
        CurrentTurnCount = -1, AllyCardTotalNum = 0, EnemyCardTotalNum = 0, CurrentIterationEvolvedCount = 0;
    float EvoBonus = 0, EpValue = 0, SimulationExtraBonus = 0;
    // IsLatestActionField: it repeats a real move.
    bool IsLeftTurnEvol = false, IsExceededWaitEvolveTurn = false, IsBreakBeforePlayKilled = false,
         IsNoInstantAttack = false, IsLatestActionField = false;
    AIHealRecorderCollection HealRecorderCollection;
    AISkillActivateCountRecorder SkillActivateCountRecorder;
    AITagPreprocessCollectionContainer TagPreprocessContainer;
    AIPlayedCardContainer SimulatePlayedCardContainer;
    Vec<AICannotPlayInformation> CannotPlayInformationList;
    Vec<AIDamagedCard> DamagedCardsByLastAction;  // since the field was built
    AICards AllyGameFusedCards;
    Vec<AIReplacedCard> EnemyTokenQueue;       // from the current action
    Vec<AIDeferredTag> AfterLeaderAttackTags;  // last words that wait until the leader was attacked

    // ---- only in the past field, shared by all copies
    AICards HandAddedCards[2][2];                                   // [isAlly][whole game, not only this turn]
    AICards SummonedCards[2][2];                                    // the same
    AICards GameEnhancePlayCards[2], DeckCards[2], DiscardedCards;  // [isAlly]; DiscardedCards only has the AI's
    const AIVirtualField& PastOrSelf() const { return Past ? *Past : *this; }
};

// Owns one field. A search keeps one for each depth and reuses it.
class AIFieldState {
public:
    // Built from the battle that `ai` sees. Takes over what only a previous field knows (barriers, records, bans).
    AIFieldState(AIContext& ai, const PlayPtn& bestPlayPtn, AIVirtualField* previous = nullptr);
    AIFieldState(const AIFieldState& other) : arena_(other.arena_), past_(other.past_) { PrepareCopy(false); }
    void Assign(const AIFieldState& other, bool isLatestAction = false) {
        arena_ = other.arena_;
        past_ = other.past_;
        PrepareCopy(isLatestAction);
    }
    AIFieldState& operator=(const AIFieldState& other) {
        if (this != &other) Assign(other);
        return *this;
    }
    AIVirtualField& operator*() const { return *static_cast<AIVirtualField*>(arena_.First()); }
    AIVirtualField* operator->() const { return &**this; }
    // Returns the same card in this copy.
    AIVirtualCard& Twin(const AIVirtualCard& original) const {
        if (Arena::Offset(&original) >= arena_.Used()) ThrowForeign();
        return *reinterpret_cast<AIVirtualCard*>(Arena::Start(arena_.First()) + Arena::Offset(&original));
    }
    const Arena& Memory() const { return arena_; }

private:
    explicit AIFieldState(AIContext&);
    void PrepareCopy(bool isLatestAction);  // resets what a copy doesn't keep
    Arena arena_;
    std::shared_ptr<AIFieldState> past_;
};

// Restores cards' costs and counters after hand plays were valued without a copy of the field.
// (`AIVirtualFieldRollBackProcessor`)
class AIVirtualFieldRollBackProcessor {
public:
    explicit AIVirtualFieldRollBackProcessor(AIVirtualField& field) : _field(&field) {}
    bool HasRecord() const { return !_recordStack.empty(); }
    void RegisterRecord();
    void RollBackFieldWithIteration(int iteration);
    void ForceResetVirtualField();

private:
    struct CardParamRecord {
        int Cost;
        std::int16_t SpellBoost, WhiteRitualCount;
        bool IsDead;
    };
    struct Record {
        std::vector<CardParamRecord> CardRecordList;
        int Cemetery[2];
        std::vector<AIActivateCounter> ActivateCounters;
        bool IsNoInstantAttack;
    };
    AIVirtualField* _field;
    std::vector<Record> _recordStack;
};
}  // namespace battle::ai
