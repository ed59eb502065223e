// `AIVirtualCard`: one card in the AI's private copy of the battle. It is in its field's arena and is copied as bytes.
// So it may only hold plain values, links within the arena, and pointers to data that never changes. A new list or link
// must also be added to `AIVirtualField::CopyCard`.
#pragma once
#include "battle/ai/cards/ai_card_records.h"
#include "battle/ai/tags/ai_card_tags.h"
#include "battle/model/card/battle_card_base.h"
#include "masterdata/cards/card_base_prm.h"

namespace battle::ai {
// The values of the card, or of the card that it evolved into. DefaultAttack and DefaultLife are the printed values,
// DefLife is the life when the field was built.
struct AIVirtualCardParameter {
    int BaseId = 0, Attack = 0, Life = 0, DefaultAttack = 0, DefaultLife = 0, MaxLife = 0, DefLife = 0, LastLife = 0,
        EvoAttackPlus = 0, EvoLifePlus = 0;
    std::int16_t MaxAttackableCount = 0, DefaultMaxAttackableCount = 0;
    const CardParameter* Master = nullptr;  // null: a dummy
    std::string_view CardName() const;
};
struct AIVirtualBanishInfo {
    std::int16_t Turn = -1;
    bool IsCardOwnerTurn = false;
    BanishPlace Place = BanishPlace::None;
};
// Another way to play a card, at another cost. Prepared when the card's tags are read.
struct AIFixedCost {
    PlaySimulationType Type;  // Enhance, Accelerate, Crystalize, ChoiceTransform
    int Cost = 0, CardId = 0;
    const AIConditionExpressions* Condition = nullptr;            // null: always
    const AIPolishConvertedExpression* CostExpression = nullptr;  // for a choice, used instead of Cost
};
struct AIFusionIngredient {
    Link<AIVirtualCard> Card;
    int Turn;
};
// What the card was created for. This decides how much is read from the real card.
enum class AIVirtualCardKind : std::uint8_t { Full, EnemyHand, Choice, BeforeTransform, Deck, Summoned, Discarded };
// Kinds of tags that a field can search for (`TagHolderReferenceType`).
enum class AITagHolder : std::uint8_t {
    WhenHeal,
    AttackByLife,
    AttackableClass,
    Break,
    OtherAttackBuff,
    OtherAttackDamage,
    OtherAttackToken,
    AllyPlayoutDamageBonus,
    OtherBreakBonus,
    OtherBanishBonus,
    OtherLeaveBonus,
    EnemyTurnEnd,
    AfterDiscard,
    WhenLeaveOther,
    Banish,
    GetOn,
    WhenGetOff,
    OtherSummon,
    RemoveTag,
    Bounce,
    RallyCountPlus,
    ForceAttackUnit,
    WhenNecromance,
    Resonance,
    TurnStart,
    SelfTurnEnd,
    ForceBerserk,
    RemoveByDestroy,
    WhenChangeInplay,
    OtherDamaged,
    OtherEvo,
    OtherPlay,
    MoveFirstBonus,
    None,
    Count
};
using AITagHolders = EnumSet<AITagHolder>;

class AIVirtualCard {
public:
    AIVirtualField& SelfField() const;
    AIContext& AI() const;
    AICardName Name() const { return {CardIndex, BaseParameter.BaseId, IsAlly}; }

    // ---- values
    AIVirtualCardParameter& CardParameter() { return OtherEvolveParameter ? *OtherEvolveParameter : BaseParameter; }
    const AIVirtualCardParameter& CardParameter() const {
        return OtherEvolveParameter ? *OtherEvolveParameter : BaseParameter;
    }
    int BaseId() const { return CardParameter().BaseId; }
    int Attack() const { return CardParameter().Attack; }
    int Life() const { return CardParameter().Life; }
    int MaxLife() const { return CardParameter().MaxLife; }
    int DefLife() const { return CardParameter().DefLife; }
    int LastLife() const { return CardParameter().LastLife; }
    int MaxAttackableCount() const { return CardParameter().MaxAttackableCount; }
    int EvolutionAttack() const { return Attack() + CardParameter().EvoAttackPlus; }
    int EvolutionLife() const { return Life() + CardParameter().EvoLifePlus; }
    std::string_view CardName() const { return CardParameter().CardName(); }
    bool IsAttacked() const { return AttackableCount < MaxAttackableCount(); }
    bool IsAllShield() const { return BarrierInfoCollection.HasShieldAll(); }
    bool IsFusionCard() const { return Tags.HasTag(AIPlayTagType::Fusion); }
    bool CantBeFocusedSkill() const { return IsSneak || IsUntouchable; }
    // "X by Y": if X would happen to the card, Y happens instead.
    bool IsDestroyByBanish() const { return _destroyByBanishCount > 0; }
    bool IsBounceByBanish() const { return _bounceByBanishCount > 0; }
    bool IsBanishByDestroy() const { return _banishByDestroyCount > 0; }
    bool IsAttackByLife() const { return AttackByLifeCount > 0; }
    bool IsGetOn() const { return !_getOnCardList.Empty(); }

    // ---- creating a card (field/ai_virtual_card.cpp)
    void InitializeFromBattleCardBaseBasic(BattleCardBase&);
    void InitializeFromBattleCardBase(BattleCardBase&);  // depends on its Kind
    void InitializeAIParameter();
    void InitializeTags(const AIParamQuery&, const AIAttachedTagCollection* = nullptr,
                        const AIRemovedTagCollection* = nullptr);
    void InitializeEnemyHandParameter() { IsAlly = IsOnField = false, IsInHand = true; }
    bool CreateOtherEvolveParameterFromBattleCardBase(BattleCardBase* origin, BattleCardBase* baseParamCard,
                                                      AISituationInfo*);
    void SetOtherEvolveParameterFrom(const AIVirtualCard& source);

    // ---- costs, identity and hash (field/ai_card_costs.cpp)
    int GetUseCost(int restPp, const PlayPtn&, AISituationInfo*, PlaySimulationType&);  // -1: not playable
    int GetPlayCost(PlaySimulationType wanted, int restPp, const PlayPtn&, AISituationInfo*, PlaySimulationType&);
    bool IsPlayingSimulationType(int restPp, const PlayPtn&, AISituationInfo*, PlaySimulationType checkPlayType);
    int GetPlaySimulationTypeCost(int restPp, const PlayPtn&, AISituationInfo*, PlaySimulationType checkPlayType);
    void SetCurrentCost(int newCost);
    void AddCurrentCost(int change) { Cost = std::max(0, Cost + change); }
    void Spellboost(int count) { SpellboostCount += IsInHand && HasSpellboost ? count : 0; }
    bool IsAbleToPlay(const PlayPtn&, AISituationInfo*);
    void ResetParameterAfterPlayPtnEvaluation();
    bool IsSameCard(const AIVirtualCard& card) const {
        return CardIndex == card.CardIndex && IsAlly == card.IsAlly &&
               BaseParameter.BaseId == card.BaseParameter.BaseId;
    }
    bool IsSameCardIncluded(const AICardList&) const;
    bool IsEqual(const BattleCardBase&) const;
    bool IsHoldingBattleSkill(std::string_view hash) const;
    int GetBaseSkillCount() const;
    std::uint64_t GetHash();

    // ---- questions (cards/ai_card_queries.cpp)
    bool IsFollower(const PlayPtn&);
    bool BasePlayable() const { return Kind != AIVirtualCardKind::EnemyHand && IsAlly && IsInHand; }
    bool IsHoldKeywordSkill(AIScriptTokenArgType) const;
    bool IsTribe(int tribeType) const { return unsigned(tribeType) < 32 && (_tribes >> tribeType & 1); }
    bool IsTribe(AIScriptTokenArgType) const;
    void AppendTribe(int tribeType) { _tribes |= unsigned(tribeType) < 32 ? 1u << tribeType : 0; }
    void ChangeTribe(int tribeType) { _tribes = 0, AppendTribe(tribeType); }
    void ChangeClass(int clanType) {
        Clan = clanType >= 0 && clanType <= quivel::ClassCount ? std::int8_t(clanType) : Clan;
    }
    bool IsAbleEvolution() const;
    bool IsAttackable(const PlayPtn&);
    bool IsCantAttack(const PlayPtn&, AISituationInfo*);
    bool IsEvolDrunkenness() const { return IsFirstTurn && IsSummonDrunkenness && !IsQuick; }
    bool IsCantAttackClass() const;
    bool IsCantUnderAttack(AIVirtualCard& attacker, const PlayPtn&);
    bool IsCantUnderAnyAttack() const { return _isCantUnderAttack; }

    // ---- value, damage, changes (cards/ai_card_combat.cpp; the value and attack counts: cards/ai_card_queries.cpp)
    float UpdateValue(const PlayPtn&, bool doesUseLostLife);
    float EvalKillerAttackValue(const PlayPtn&, AISituationInfo*);
    float EvaluateClashBonus();
    int SimulateDamageAmount(int damage, AIDamageBy) const;  // never below 0
    int SimulateDamageShield(int damage, AIDamageBy) const;
    int AddDamage(AISituationInfo&, int baseDamage, bool isSkillDamage);
    void AfterClash(AIVirtualCard& clashTarget, int finalDamage, bool isAttacker, const PlayPtn&, AISituationInfo&);
    void DealDamageDrain(int damage, const PlayPtn&, AISituationInfo&);
    void Heal(int healLife);
    void ModifyAttack(int buff, bool isMultiply, bool isTemp);
    void ModifyLife(AISituationInfo*, int buff, bool isMultiply, bool isTemp);
    void SetMaxLife(AISituationInfo*, int newLife);
    void GiveBuff(AISituationInfo*, const AIBuffExecutingInfo&, bool isTemp);
    void RemoveTempBuff();
    void SetAttack(int newAttack) { CardParameter().Attack = newAttack; }
    void SetLife(int newLife, AISituationInfo*);
    void SetNewStatus(AISituationInfo*, int newAttack, int newLife);
    void EvolveStatusUp();
    void RecoverAttackableCount();
    void GiveAttackable() { IsCantAttackAll = IsSkillCantAttackClass = IsSkillCantAttackUnit = false; }
    void GiveAttackableCount(int count);
    void RegisterGiveSneakTag(const AIPlayTag& tag) { _giveSneakTagList.Add(&tag); }
    void DepriveSneakWithGiveSneakTag();
    void RemoveAllSkills(AISituationInfo*);
    void GiveRemoveByBanish() { ++_destroyByBanishCount, ++_bounceByBanishCount; }
    void DepriveRemoveByBanish();
    void GiveRemoveByDestroy() { ++_banishByDestroyCount; }
    void DepriveRemoveByDestroy() { _banishByDestroyCount -= _banishByDestroyCount > 0; }

    // ---- entering and leaving (cards/ai_card_entry_exit.cpp)
    void NormalPlay();
    void ResetPosition(AIOperationType);
    void AddToHand();
    void InitAtSummonToken(AIVirtualCard& parent, AISituationInfo&, bool isSkillSummon, bool isUpdateTokenIndex);
    void InitAtDrawToken(AIVirtualCard& parent, AISituationInfo&);
    void InitAtMetamorphose(AIVirtualCard& originCard, AIVirtualCard& parent);
    void InitAtHandMetamorphose(AIVirtualCard& originCard, AIVirtualCard& parent);
    void Reanimate(AISituationInfo&);
    void GetOn(AIVirtualCard& rideCard, AISituationInfo&);
    void RemoveCard(AISituationInfo*, AIRemovalType, bool isFromSkill);
    void TryDestroyCard(AISituationInfo*, bool isFromSkill);
    void TryBanishCard(AISituationInfo*);
    void TryBounceCard(AISituationInfo*);
    void Destroy(AISituationInfo*, bool isFromSkill);
    void Banish(AISituationInfo*);
    void Bounce(AISituationInfo*);
    void MetamorphoseLeave(AISituationInfo*);
    void BurialRite();
    bool IsBanishedTargetTurn(int turn) const;
    void ChantCountDown(AISituationInfo*, int value);
    int EarthRite(int count, AISituationInfo*, bool isPseudo);  // returns how many it could pay
    void SetWhiteRitual(int count);
    bool AddWhiteRitual(int count);
    int ResetEarthRite(int count);
    void ResetAllEvaluationUpdatedParameter();
    void CallOnAfterBattleSimulation(AISituationInfo& turnEndSituation);

    // ---- state
    AIVirtualCardParameter BaseParameter;
    Link<AIVirtualCardParameter> OtherEvolveParameter;  // set while it has another card's values
    int CardIndex = 0;
    BattleCardBase* BaseCard = nullptr;  // in the battle that the AI sees
    const AICardData* AIData = nullptr;
    AITagCollectionContainer Tags;  // `TagCollectionContainer`
    AITagHolders HolderOf;          // maintained by CardListsForReference
    float Value = 0, DefaultValue = 0;
    int BaseCost = 0, Cost = 0, RealCost = 0, PlayedCost = -1, LastHealAmount = 0;
    std::int16_t AttackableCount = 0, DestroyedTurn = -1, BuffCount = 0, SelfTurnDamagedCount = 0,
                 OpponentTurnDamagedCount = 0, HealCount = 0, AttackByLifeCount = 0, SpellboostCount = 0,
                 RealSpellboostCount = 0, WhiteRitualCount = 0, _originalWhiteRitualCount = 0, ChantCount = 0,
                 TroupeFlareCount = 0, AeroLanceCount = 0, SuperAeroLanceCount = 0, ReferringSelfCount = 0,
                 _destroyByBanishCount = 0, _bounceByBanishCount = 0, _banishByDestroyCount = 0;
    int TempAtkBuff = 0, TempLifeBuff = 0;
    std::uint32_t _tribes = 0;  // one bit for each
    std::int8_t Clan = 0;
    AIVirtualCardKind Kind = AIVirtualCardKind::Full;
    AIVirtualBanishInfo BanishedInfo;
    AIBarrierInfoCollection BarrierInfoCollection;
    Vec<AIFixedCost> FixedCosts;
    Vec<AIBuffRecord> BuffRecorderCollection;
    Vec<const AIPlayTag*> _giveSneakTagList;
    Vec<int> _getOnCardList, ChildrenIndexList;
    Vec<AIFusionIngredient> FusionIngredients;
    // BeforeTransformCard: what it was before it transformed in the real battle. BeforeTransformedCardForSimulation: the
    // hand card that a simulated play turned into this one.
    Link<AIVirtualCard> BeforeTransformCard, BeforeTransformedCardForSimulation;

    bool IsAlly = false, IsPlayer = false, IsLeader = false, IsUnit = false, IsSpell = false, IsAmulet = false,
         IsCountdownAmulet = false;
    // DeadTurn: destroyed this turn. Only known for the AI's cards.
    bool IsOnField = false, IsInHand = false, IsDead = false, DeadTurn = false, _isCompletedRemove = false;
    bool IsEvolution = false, IsUseEvo = false, IsNotConsumeEp = false, IsDebuffCantEvolve = false;
    bool IsSelfTurn = false, IsFirstTurn = false, IsPreviousTurnAttacked = false, IsNotAttackYet = false,
         IsSummonDrunkenness = false, IsRecoveredAttackableCount = false, IsSkillSummoned = false,
         IsMetamorphosed = false;
    bool IsCantAttackAll = false, IsSkillCantAttackClass = false, IsSkillCantAttackUnit = false,
         IsSkillCantAtkUnitNotHasGuard = false, _isCantUnderAttack = false, IsSkillCantUnderAnyAttack = false;
    // IsDestroyWhenAttack: destroys the follower that it attacks, before they fight.
    bool IsGuard = false, IsIgnoreGuard = false, IsSneak = false, IsKiller = false, IsDrain = false, IsRush = false,
         IsQuick = false, IsUntouchable = false, IsForceTargeting = false, IsUnbanishable = false,
         IsIndestructible = false, IsIndependent = false, IsDestroyWhenAttack = false;
    bool IsSkillLost = false, IsRobbedLastword = false, IsLastword = false, HasAnySkill = false,
         HasSkillNecromance = false, HasSpellboost = false, IsStackWhiteRitual = false, HasAfterAttackHeal = false,
         HasTroupeFlare = false, HasAeroLance = false, HasSuperAeroLance = false, IsFusionable = false;
    bool IsDummy = false;  // stands for an attacker that is only being valued
};
}  // namespace battle::ai
