// One card of a battle, in any zone. Its kinds are in battle_cards.h. Moves are free functions in the folder moves
// (damage.h, card_actions.h, leaving_play.h, ...). Members change the battle only where kinds of cards differ.
#pragma once
#include "battle/model/side/battle_player_base.h"
#include "battle/skill/run/skill_collection.h"

namespace battle {
struct AttackOpponentResult;
struct DamageOptions;
struct DamageParam;
struct DamageResult;
struct HealParam;
struct HealResult;
struct SummonInfo;

enum class TransformType : std::uint8_t { None, Accelerate, Crystallize, Choice, Metamorphose };
struct TransformInformation {
    Link<BattleCardBase> OriginalCard;
    TransformType Type = TransformType::None;
    void Fields(StateHash& h) const { h(OriginalCard, Type); }
};

// How a card left play.
struct DeathTypeInformation {
    bool WhenDestroy = false, DestroyedByKiller = false, ChantDestroy = false, MysteriesDestroy = false,
         BanishDestroy = false, BurialRite = false, UseFusionIngredient = false, LeaveByGetOn = false;
    void Fields(StateHash& h) const {
        h(WhenDestroy, DestroyedByKiller, ChantDestroy, MysteriesDestroy, BanishDestroy, BurialRite,
          UseFusionIngredient, LeaveByGetOn);
    }
};
enum class DestroyedBySkillAbility : std::uint8_t { None, WhenPlay, Accelerate, Crystallize, WhenDestroy };
struct DestroyedBySkillInfo {
    DestroyedBySkillAbility Ability;
    bool IsMe;  // the skill belonged to the card's own side
    int BaseCardId;
    void Fields(StateHash& h) const { h(Ability, IsMe, BaseCardId); }
};
enum class BanishPlace : std::uint8_t { None, Hand, Field, Deck };
struct BanishInfo {
    int Turn = -1;
    bool IsSelfTurn = false;
    BanishPlace Place = BanishPlace::None;
    void Fields(StateHash& h) const { h(Turn, IsSelfTurn, Place); }
};
struct ItWasDamagedCounter {  // counts how often, not how much
    int SelfTurnDamage = 0, OpponentTurnDamage = 0;
    void AddDamageCount(bool selfTurn) { ++(selfTurn ? SelfTurnDamage : OpponentTurnDamage); }
    int GetDamageCount(bool selfTurn) const { return selfTurn ? SelfTurnDamage : OpponentTurnDamage; }
    void Fields(StateHash& h) const { h(SelfTurnDamage, OpponentTurnDamage); }
};
struct AttackCountInfo {
    Link<SkillBase> Skill;
    int Count;
    bool IsSet;
    void Fields(StateHash& h) const { h(Skill, Count, IsSet); }
};
struct SkillActivationInfo {
    std::int64_t SkillId;
    Link<SkillBase> Skill;
    void Fields(StateHash& h) const { h(SkillId, Skill); }
};
// How a card with a cheaper form (Accelerate, Crystallize) would be played now.
enum class MutationSkillType : std::uint8_t {
    NONE,                                 // not checked yet
    NOT_HAVE_MUTATION_SKILL,              // it has no cheaper form
    SELECT_ACCELERATE_SKILL_NOT_ACTIVE,   // as a spell that lacks a target, so it can't be played
    CRYSTALLIZE_SKILL_ACTIVE,             // as an amulet
    SELECT_CRYSTALLIZE_SKILL_NOT_ACTIVE,  // as an amulet that lacks a target; it can still be played
    NOT_PLAY,                             // as itself, not in the cheaper form
    PLAY                                  // as a spell, which needs no place in play
};

class BattleCardBase {
public:
    BattleCardBase(const CardParameter& parameter, BattlePlayerBase& self, int index);
    virtual void Init();                           // creates its skills; call it after the constructor
    virtual BattleCardBase& Snapshot() const = 0;  // a copy for the histories; only read it

    // ---- kind
    virtual bool IsUnit() const { return false; }
    virtual bool IsSpell() const { return false; }
    virtual bool IsField() const { return false; }
    virtual bool IsChantField() const { return false; }
    virtual bool IsClass() const { return false; }
    virtual bool IsSpecialSkill() const { return false; }
    virtual bool IsNull() const { return false; }

    // ---- rules that differ by kind. Each kind's own ones are in its file (battle_cards.h), the defaults in
    // battle_card_base.cpp, card_queries.cpp (Movable) and moves/damage.cpp (attacks).
    virtual bool IsDead() const { return IsLifeZeroDead() || IsDestroyedByKiller || IsDestroyedBySkill; }
    virtual bool IsLifeZeroDead() const { return Life() < 1; }
    virtual bool IsInplay() const;  // includes leaders
    virtual bool IsInHand() const;
    virtual bool IsInDeck() const;
    virtual bool IsInCemetery() const;
    virtual bool Movable(bool isCheckOnDraw = false, bool isSkipSelecting = false,
                         MutationSkillType = MutationSkillType::NONE, bool isRecording = false) const;
    virtual bool BaseMovable() const { return Movable(true); }  // in any of its forms
    virtual bool Attackable() const;
    virtual bool IsCantAttackClass() const;
    virtual bool IsCantActivateFanfare() const { return false; }
    virtual int BaseMaxLife() const { return IsEvolution ? EvoLife : BaseLife; }

    // ---- steps that differ by kind (defaults: moves/damage.cpp, moves/card_actions.cpp, moves/leaving_play.cpp)
    virtual Vfx SetUpInplay();
    virtual Vfx StartPlayCard();
    virtual Vfx TurnStart(SkillProcessor&);
    virtual Vfx TurnEndPostProcess() { return {}; }
    virtual AttackOpponentResult AttackOpponent(BattleCardBase& target, const DamageParam&, SkillProcessor&,
                                                bool IsChallenge);
    virtual Vfx StartAttack(BattleCardBase& /*target*/) { return {}; }
    virtual DamageResult ApplyDamage(const DamageParam&, const DamageOptions&);
    virtual HealResult ApplyHealing(const HealParam&, SkillProcessor*);
    virtual Vfx Evolution(bool /*isSkill*/, SkillProcessor&, const Happened&) { return {}; }
    virtual Vfx ReturnCard(SkillProcessor&);
    virtual Vfx Banish(SkillProcessor&, bool isReturn);
    virtual Vfx RemoveFromInPlay();
    virtual void InitializeParameterOnWhenReturn();
    virtual void InitSkillApplyInformationOnWhenReturn();
    virtual void FlagCardAsDestroyedBySkill() { IsDestroyedBySkill = true; }
    virtual void Fields(StateHash&) const;

    // ---- values (card_values.cpp)
    int CardId() const;
    int BaseCardId() const;
    int EquitedCardId() const;  // the card whose picture it shows
    int BaseCost() const;
    int Cost() const;
    int BaseAtk() const { return IsEvolution ? EvoAtk : BaseOffense; }
    int Atk(bool ignoreLowerLimit = false) const;
    int Life() const { return life_; }
    int MaxLife() const { return maxLife_; }
    int LastLife() const;  // its last life above 0
    int ChangeMaxLifeCount() const;
    bool HasMoreDamageThan(const BattleCardBase& other) const;  // compares how often they were damaged, not how much
    int ChantCount() const;
    int Ep() const;  // the evolution points it needs
    int TroupeFlareCount() const;
    int AeroLanceCount() const;
    int SuperAeroLanceCount() const;
    int Clan() const;  // class, as numbered in the card master; like the next two in card_skill_queries.cpp
    std::vector<int> Tribe() const;
    bool IsTribe(int tribe) const;
    bool IsLegend() const;
    int MaxAttackableCount() const;
    int SkillActivatedCount() const;
    int CalcFixedUseCost(int currentPp, bool skipCondition = false) const;  // -1: no other price applies
    int FixedUseCost() const;
    bool CheckConditionFixedUseCost(bool isPrePlay) const;
    int GetPaidFixedCost() const;
    bool IsFixedUseEnable(int labelCost) const;  // can one of its other prices be shown as this cost?
    std::vector<int> UseCostList() const;
    int GetCurrentAtkBuff() const;
    int GetCurrentLifeBuff() const;
    ParameterChangeInformation CreateParameterChangeInfo() const {
        return {Atk(), BaseAtk(), Life(), MaxLife(), BaseMaxLife()};
    }

    // ---- questions (card_queries.cpp, card_skill_queries.cpp)
    SkillCollectionBase& Skills() { return IsEvolveSkills ? EvolveSkills : NormalSkills; }  // of its current form
    const SkillCollectionBase& Skills() const { return IsEvolveSkills ? EvolveSkills : NormalSkills; }
    bool IsPlayer() const { return Self().IsPlayer; }
    bool IsSelfTurn() const { return Self().IsSelfTurn; }
    bool IsCantAttack() const { return IsCantAttackClass() && SkillApplyInformation.Has(Ability::SkillCantAtkUnit); }
    bool IsCantAttackClassOnlyEvolDrunkenness() const;  // only because it evolved in its first turn
    bool IsEvolDrunkenness() const {
        return IsFirstTurn && IsSummonDrunkenness && !SkillApplyInformation.Has(Ability::Quick);
    }
    bool CantBeFocusedAttack(const BattleCardBase& attackCard) const;
    bool IsCantPlay(const BattleCardBase& card, MutationSkillType) const;  // for leaders: may it not be played?
    bool IsMutationMovable(MutationSkillType) const;
    bool GetIsMovableOnView() const { return !IsOnDraw && Movable(); }
    bool IsHoverActionCard() const;  // a resting pointer shows its details
    // Bans beyond the rules, for example in lessons. All listeners of the event must agree.
    bool AreCanPlayConditionsFulfilled() const;
    bool AreCanAttackConditionsFulfilled() const;
    bool AreCanBeAttackedConditionsFulfilled() const;
    bool AreCanBeSelectedConditionsFulfilled() const;
    bool AreCanShowDetailConditionsFulfilled() const;
    bool AreCanEvolveConditionsFulfilled() const;
    bool IsMutationPlayPp(int pp) const;  // would it be played in its cheaper form with this many play points?
    MutationSkillType IsCheckActiveMutationSkill() const;
    bool CanEvolution(bool isSkill) const;
    static bool IsChoiceEvolutionId(int cardId) { return unsigned(cardId) - 910000000u < 1000000u; }
    bool IsChoiceEvolutionCard() const { return IsChoiceEvolutionId(CardId()); }
    bool IsChoiceEvolutionCardBeforeUpdateBuildInfo() const { return IsChoiceEvolutionId(UpdateBuildInfoBeforeCardId); }
    std::string_view UpdateBuildInfoBeforeCardName() const;  // empty: it never became another card
    bool IsFusionable() const;
    bool IsAlreadyFusionInThisTurn() const;
    bool HasAnySkill() const;
    bool HasSkillFixedUseCost() const { return FixedUseCost() != -1; }
    bool HasSkillAccelerate() const { return Skills().ReactsTo({Timing::OnWhenAccelerate}); }
    bool HasSkillCrystallize() const { return Skills().ReactsTo({Timing::OnWhenCrystallize}); }
    bool HasWhenAttack() const { return Skills().ReactsTo(Timing::OnBeforeAttackStart); }
    bool HasWhenFight() const { return Skills().ReactsTo(Timing::OnWhenFightStart); }
    bool HasSkillEnhance() const;
    bool HasSkillWhenDestroy() const;
    bool HasSkillWhenPlay(bool isOnlyNoSelect = false) const;
    bool HasSkillWhenEvolve() const { return EvolveSkills.ReactsTo({Timing::OnWhenEvolveStart}); }
    bool HasSkillBurialRite() const;
    bool HasSkillReanimate() const;
    bool HasSkillNecromance() const;
    bool HasSkillDestroyTribe(int tribe) const;
    bool HasSkillStackWhiteRitual() const;
    bool HasInductionSkill() const;  // the icon without a number; the next one has a number
    bool HasInductionNumberSkill() const { return InductionNumberSkill(); }
    SkillBase* InductionNumberSkill() const;
    bool HasStackWhiteRitualAndOtherIconSkill() const;
    bool HasFusionSkill() const;
    bool HasSpellCharge() const;
    bool HasDeckSelfSkill() const;
    bool HasTroupeFlare() const;
    bool HasAeroLance() const;
    bool HasSuperAeroLance() const;
    SkillBase* GetAccelerateOrCrystallizeTransformSkill() const;
    SkillBase* GetAccelerateOrCrystallizeSkill(int currentPp) const;  // of those that can be paid, the last one
    // How it glows in the hand, which depends on the conditions of its skills.
    quivel::HandCardFrameEffectType GetHandCardFrameEffectType(bool isNewReplayRecord = false) const;
    CardList FusionIngredients() const;
    BattleCardBase& FinalCard();  // what it has transformed into by now, or itself
    BattlePlayerBase& Self() const { return SelfBattlePlayer.Element(); }
    BattlePlayerBase& Opponent() const { return Self().Opponent(); }
    Battle& GetBattle() const { return Arena::Root<Battle>(this); }

    // ---- modifiers (card_values.cpp)
    void AddCostModifier(ICardCostModifier&);
    void RemoveCostModifier(ICardCostModifier& m) { CostModifierList.Remove(m); }
    void AddOffenseModifier(ICardOffenseModifier&);
    void RemoveOffenseModifier(ICardOffenseModifier&);
    void AddLifeModifier(ICardLifeModifier&);
    void RemoveLifeModifier(ICardLifeModifier&);
    void Refold();  // recalculates the stored life; needed when a modifier leaves or the form changes

    // ---- state. Plain pointers may only lead to data that never changes and outlives the battle.
    const CardParameter* BaseParameter;  // of the card that it is now; see UpdateBuildInfoAndSkillCollection
    Link<BattlePlayerBase> SelfBattlePlayer;
    int Index;  // number within its side; side and number identify the card everywhere
    int BaseOffense = 0, BaseLife = 0, EvoAtk = 0, EvoLife = 0;  // of BaseParameter, or of its previous card
    int UpdateBuildInfoBeforeCardId = -1;
    int PlayedTurn = -1, DrawTurn = -1, DestroyedTurn = -1, PlayedCost = -1, LastCost = -1, AttackableCount = 0;
    int SpellChargeCount = 0, ExecutedFixedUseCostIndex = -1, NormalIndividualId = -1, EvolutionIndividualId = -1;
    int RawSkillActivatedCount = 1, SkillActivatedCountWrapValue = -1, ThisTurnSkillActivatedCount = 0;
    ItWasDamagedCounter DamagedCounter;
    bool IsEvolution = false, IsFirstTurn = false, IsSummonDrunkenness = true, IsPreviousTurnAttacked = false;
    bool IsOnDraw = true, IsOnMove = false, IsActionCard = false, IsTokenLoad = false, IsSkillLost = false;
    bool IsReanimate = false, IsExecutedEarthRite = false, IsDestroyedByKiller = false, IsDestroyedBySkill = false;
    bool IsDestroySelfTurn = false;
    bool AlreadyInactiveSkillActivateCountBySimultaneousDestroyedCardList = false,
         ActiveSkillActivateCountBySimultaneousDestroyedCardList = false,
         AlreadyInactiveSkillActivateCountBySimultaneousBuffingCards = false,
         ActiveSkillActivateCountBySimultaneousBuffingCards = false;
    DeathTypeInformation DeathTypeInfo;
    BanishInfo BanishedInfo;
    TransformInformation TransformInfo;
    Link<BattleCardBase> MetamorphoseCard, LastDrawOpenCard;
    Link<SkillBase> DiscardedSkill, ReturnedSkill;
    battle::SkillApplyInformation SkillApplyInformation;
    Vec<Link<SkillBuildInfo>> NormalSkillBuildInfos, EvolveSkillBuildInfos;
    SkillCollectionBase NormalSkills, EvolveSkills;
    bool IsEvolveSkills = false;                                         // use Skills() to get the current ones
    bool AttackableOnReplay = false, IsCantAttackClassOnReplay = false;  // set by replays, which don't ask the rules
    Vec<Link<BuffInfo>> BuffInfoList;
    Vec<Link<ICardCostModifier>> CostModifierList;
    Vec<AttackCountInfo> attackCountinfo;
    Vec<SkillActivationInfo> SkillActivationList;
    Vec<DestroyedBySkillInfo> DestroyedBySkillList;
    Cards GetOffCards;

    // Events for the rules themselves. Code outside the rules uses the context's (events.card).
    RuleEvent<SkillBase*, SkillProcessor*, BattleCardBase&> OnLoseSkillOneTime;
    RuleEvent<bool, SkillProcessor*> OnRemoveFromInPlayAfterOneTime;
    RuleEvent<SkillProcessor*> OnDamageAfter, OnGiveDamage, OnReflectionAfter;
    RuleEvent<SkillProcessor&> OnBeforeEvolve, OnReturnCard;
    RuleEvent<> OnAfterAddDamage, OnResetCardParameter, OnTurnStart;

private:
    int life_ = 0, maxLife_ = 0;
};
}  // namespace battle
