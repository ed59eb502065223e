// One card of a battle, wherever it lies. Its kinds are in battle_cards.h; moves are functions of their own (damage.h,
// card_actions.h, leaving_play.h, ...): a member changes the battle only where a kind does it in its own way.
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
    bool IsMe;  // a skill of the card's own side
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
struct ItWasDamagedCounter {  // how often, not how much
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
// How a card with a cheaper form would be played now.
enum class MutationSkillType : std::uint8_t {
    NONE,
    NOT_HAVE_MUTATION_SKILL,
    SELECT_ACCELERATE_SKILL_NOT_ACTIVE,
    CRYSTALLIZE_SKILL_ACTIVE,
    SELECT_CRYSTALLIZE_SKILL_NOT_ACTIVE,
    NOT_PLAY,
    PLAY
};

class BattleCardBase {
public:
    BattleCardBase(const CardParameter& parameter, BattlePlayerBase& self, int index);
    virtual void Init();  // its skills; the maker calls it
    virtual BattleCardBase& Snapshot()
        const = 0;  // the card as it is now, for the histories: read it, never trigger it

    // ---- kind
    virtual bool IsUnit() const { return false; }
    virtual bool IsSpell() const { return false; }
    virtual bool IsField() const { return false; }
    virtual bool IsChantField() const { return false; }
    virtual bool IsClass() const { return false; }
    virtual bool IsSpecialSkill() const { return false; }
    virtual bool IsNull() const { return false; }

    // ---- rules that a kind reads in its own way (battle_card_base.cpp)
    virtual bool IsDead() const { return IsLifeZeroDead() || IsDestroyedByKiller || IsDestroyedBySkill; }
    virtual bool IsLifeZeroDead() const { return Life() < 1; }
    virtual bool IsInplay() const;  // leaders too
    virtual bool IsInHand() const;
    virtual bool IsInDeck() const;
    virtual bool IsInCemetery() const;
    virtual bool Movable(bool isCheckOnDraw = false, bool isSkipSelecting = false,
                         MutationSkillType = MutationSkillType::NONE, bool isRecording = false) const;
    virtual bool BaseMovable() const { return Movable(true); }  // whatever it would be played as
    virtual bool Attackable() const;
    virtual bool IsCantAttackClass() const;
    virtual bool IsCantActivateFanfare() const { return false; }
    virtual int BaseMaxLife() const { return IsEvolution ? EvoLife : BaseLife; }

    // ---- steps that a kind does in its own way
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
    int EquitedCardId() const;  // whose picture it shows
    int BaseCost() const;
    int Cost() const;
    int BaseAtk() const { return IsEvolution ? EvoAtk : BaseOffense; }
    int Atk(bool ignoreLowerLimit = false) const;
    int Life() const { return life_; }
    int MaxLife() const { return maxLife_; }
    int LastLife() const;  // the last one it had while alive
    int ChangeMaxLifeCount() const;
    bool HasMoreDamageThan(const BattleCardBase& other) const;  // more often, not more of it
    int ChantCount() const;
    int Ep() const;  // what evolving it costs
    int TroupeFlareCount() const;
    int AeroLanceCount() const;
    int SuperAeroLanceCount() const;
    int Clan() const;  // the numbers of the card master
    std::vector<int> Tribe() const;
    bool IsTribe(int tribe) const;
    bool IsLegend() const;
    int MaxAttackableCount() const;
    int SkillActivatedCount() const;
    int CalcFixedUseCost(int currentPp, bool skipCondition = false) const;  // -1: none applies
    int FixedUseCost() const;
    bool CheckConditionFixedUseCost(bool isPrePlay) const;
    int GetPaidFixedCost() const;
    bool IsFixedUseEnable(int labelCost) const;  // may one of its prices be shown as this one?
    std::vector<int> UseCostList() const;
    int GetCurrentAtkBuff() const;
    int GetCurrentLifeBuff() const;
    ParameterChangeInformation CreateParameterChangeInfo() const {
        return {Atk(), BaseAtk(), Life(), MaxLife(), BaseMaxLife()};
    }

    // ---- questions about it (card_queries.cpp)
    SkillCollectionBase& Skills() { return IsEvolveSkills ? EvolveSkills : NormalSkills; }  // the form in force
    const SkillCollectionBase& Skills() const { return IsEvolveSkills ? EvolveSkills : NormalSkills; }
    bool IsPlayer() const { return Self().IsPlayer; }
    bool IsSelfTurn() const { return Self().IsSelfTurn; }
    bool IsCantAttack() const { return IsCantAttackClass() && SkillApplyInformation.Has(Ability::SkillCantAtkUnit); }
    bool IsCantAttackClassOnlyEvolDrunkenness() const;  // only since it has evolved on its first turn
    bool IsEvolDrunkenness() const {
        return IsFirstTurn && IsSummonDrunkenness && !SkillApplyInformation.Has(Ability::Quick);
    }
    bool CantBeFocusedAttack(const BattleCardBase& attackCard) const;
    bool IsCantPlay(const BattleCardBase& card, MutationSkillType) const;  // of a leader: may it not be played?
    bool IsMutationMovable(MutationSkillType) const;
    bool GetIsMovableOnView() const { return !IsOnDraw && Movable(); }
    bool IsHoverActionCard() const;  // shows its details under a resting pointer
    // What lessons and the like forbid beside the rules: whoever follows must agree.
    bool AreCanPlayConditionsFulfilled() const;
    bool AreCanAttackConditionsFulfilled() const;
    bool AreCanBeAttackedConditionsFulfilled() const;
    bool AreCanBeSelectedConditionsFulfilled() const;
    bool AreCanShowDetailConditionsFulfilled() const;
    bool AreCanEvolveConditionsFulfilled() const;
    bool IsMutationPlayPp(int pp) const;  // with so many play points it is played in its cheaper form
    MutationSkillType IsCheckActiveMutationSkill() const;
    bool CanEvolution(bool isSkill) const;
    static bool IsChoiceEvolutionId(int cardId) { return unsigned(cardId) - 910000000u < 1000000u; }
    bool IsChoiceEvolutionCard() const { return IsChoiceEvolutionId(CardId()); }
    bool IsChoiceEvolutionCardBeforeUpdateBuildInfo() const { return IsChoiceEvolutionId(UpdateBuildInfoBeforeCardId); }
    std::string_view UpdateBuildInfoBeforeCardName() const;  // empty: it has always been this card
    bool IsFusionable() const;
    bool IsAlreadyFusionInThisTurn() const;
    bool HasAnySkill() const;
    bool HasSkillFixedUseCost() const { return FixedUseCost() != -1; }
    bool HasSkillAccelerate() const { return Skills().Answers({Timing::OnWhenAccelerate}); }
    bool HasSkillCrystallize() const { return Skills().Answers({Timing::OnWhenCrystallize}); }
    bool HasWhenAttack() const { return Skills().Answers(Timing::OnBeforeAttackStart); }
    bool HasWhenFight() const { return Skills().Answers(Timing::OnWhenFightStart); }
    bool HasSkillEnhance() const;
    bool HasSkillWhenDestroy() const;
    bool HasSkillWhenPlay(bool isOnlyNoSelect = false) const;
    bool HasSkillWhenEvolve() const { return EvolveSkills.Answers({Timing::OnWhenEvolveStart}); }
    bool HasSkillBurialRite() const;
    bool HasSkillReanimate() const;
    bool HasSkillNecromance() const;
    bool HasSkillDestroyTribe(int tribe) const;
    bool HasSkillStackWhiteRitual() const;
    bool HasInductionSkill() const;  // its icon counts nothing; the next one's does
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
    SkillBase* GetAccelerateOrCrystallizeSkill(int currentPp) const;  // whose price could be paid, as the last of them
    // How it glows in the hand: what its skills ask for while their conditions hold.
    quivel::HandCardFrameEffectType GetHandCardFrameEffectType(bool isNewReplayRecord = false) const;
    CardList FusionIngredients() const;
    BattleCardBase& FinalCard();  // what it has metamorphosed into by now, or itself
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
    void Refold();  // life is read all the time, so it is kept ready: anew when a modifier leaves or the form changes

    // ---- state. Plain pointers lead only to what never changes and outlives the battle.
    const CardParameter* BaseParameter;  // of the card it is now; see UpdateBuildInfoAndSkillCollection
    Link<BattlePlayerBase> SelfBattlePlayer;
    int Index;                                                   // of its side: together they name the card everywhere
    int BaseOffense = 0, BaseLife = 0, EvoAtk = 0, EvoLife = 0;  // of BaseParameter, or kept from the card it was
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
    bool IsEvolveSkills = false;                                         // which of them is in force: see Skills()
    bool AttackableOnReplay = false, IsCantAttackClassOnReplay = false;  // recorded: a replay asks no rule
    Vec<Link<BuffInfo>> BuffInfoList;
    Vec<Link<ICardCostModifier>> CostModifierList;
    Vec<AttackCountInfo> attackCountinfo;
    Vec<SkillActivationInfo> SkillActivationList;
    Vec<DestroyedBySkillInfo> DestroyedBySkillList;
    Cards GetOffCards;

    // Events that the rules themselves listen to. Watchers from outside follow the context's (events.card).
    RuleEvent<SkillBase*, SkillProcessor*, BattleCardBase&> OnLoseSkillOneTime;
    RuleEvent<bool, SkillProcessor*> OnRemoveFromInPlayAfterOneTime;
    RuleEvent<SkillProcessor*> OnDamageAfter, OnGiveDamage, OnReflectionAfter;
    RuleEvent<SkillProcessor&> OnBeforeEvolve, OnReturnCard;
    RuleEvent<> OnAfterAddDamage, OnResetCardParameter, OnTurnStart;

private:
    int life_ = 0, maxLife_ = 0;
};
}  // namespace battle
