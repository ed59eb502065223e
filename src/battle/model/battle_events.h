// Events for everything outside the rules: recorders, network, panels, the AI. They are grouped by sender, because some
// names occur twice. The first argument is what the event is about.
#pragma once
#include "battle/memory/card_list.h"
#include "battle/memory/event.h"

namespace battle {
struct DamageResult;
struct SideLogLine;
struct SkillBuildInfo;
struct SummonedCardsList;
struct SummonVoice;
enum class CEMETERY_TYPE : std::uint8_t;
enum class NetworkCardPlaceState : std::int16_t;
enum class WhenPlayEffectType : std::uint8_t;

enum class LifeChange : std::uint8_t { Damage, Heal, Set };

struct CardEvents {
    using Card = BattleCardBase;
    Event<Vfx(Card&, SkillProcessor&)> OnDestroy, OnBanish, OnReturnCard, OnMetamorphose, OnGetOn, OnRetire;
    Event<Vfx(Card&, SkillProcessor*)> OnDamageAfter;
    Event<Vfx(Card&)> OnPlay, OnFinishWhenPlaySkill;
    Event<void(Card&, bool isBySkill)> OnEvolveEvent;
    Event<void(Card&, SkillBase&)> OnAttachSkill;
    Event<void(Card&)> OnCopySkillComplete, OnDamageDestroy;
    Event<void(Card&, const CardList& ingredients)> OnFusionEvent;
    Event<void(Card&, int count)> OnForceBerserkChange, OnForceAvariceChange, OnForceWrathChange;
    Event<Vfx(Card&, bool isForced)> OnBerserkCheck, OnAvariceCheck, OnWrathCheck;
    Event<void(Card&, LifeChange, int beforeLife, int beforeMaxLife)> OnLifeChange;  // leaders only
    Event<void(Card&, int addPp)> OnPpChange;
    Event<bool(Card&)> OnCheckCanPlay, OnCheckCanAttack, OnCheckCanBeAttacked, OnCheckCanBeSelected,
        OnCheckCanShowDetail, OnCheckCanEvolve;  // allowed only if all agree
};

struct PowerChange {  // how a skill changed attack and life; -1: not multiplied, or not set
    int Offense = 0, Life = 0, MaxLife = 0, MultiplyOffense = -1, MultiplyLife = -1;
    bool IsSet = false;  // Offense, Life and MaxLife are new values, not differences
};

struct CostChange {  // how a skill changed the cost of each target
    std::vector<int> Add, Set;
    std::vector<bool> IsCostUp;  // the card now costs more
    bool IsHalf = false, IsSpellCharge = false, IsOpenCard = false;
};

struct PlayerEvents {
    using Side = BattlePlayerBase;
    using Card = BattleCardBase;
    // turns
    Event<void(Side&)> OnTurnStartStart, OnTurnEndStart, OnTurnStartComplete, OnPreTurnEndComplete,
        OnPostTurnEndComplete;
    Event<Vfx(Side&, SkillProcessor&)> OnTurnStartBeforeDraw, OnTurnEnd;
    Event<Vfx(Side&)> OnTurnStartAfterDraw, OnTurnStartFinish, OnTurnEndFinish;
    // set-up, deck and draws
    Event<void(Side&)> OnSetupClassEvent, OnClearDeck;
    Event<void(Side&, Card&)> OnSetupCardEvent;
    Event<void(Side&, const CardList&)> OnMulliganStart;
    Event<void(Side&, const CardList& abandoned, const std::vector<int>& complete)> OnMulliganEnd;
    Event<void(Side&, const std::vector<int>& hand)> OnMulliganEndForReplay;  // card numbers of the new hand
    Event<Vfx(Side&)> OnShortageDeck;
    Event<void(Side&, Card&, SkillBase*)> OnAddDeckEvent;
    Event<void(Side&, Card& owner, const CardList&, bool isChange, bool isOpen)> OnUpdateDeck;
    Event<void(Side&, int previousCount, SkillProcessor&, const CardList& summoned)> OnChangeDeckAfterEvent;
    Event<void(Side&, int oldIndex, int newIndex)> OnIndexChange;
    Event<void(Side&, int before, int after, const CardList&, bool isOpen)> OnDrawCards;
    Event<void(Side&, Card& owner, const CardList& drawn, const CardList& targets, bool isOpen, bool isReserved)>
        OnTokenDrawCards;
    Event<void(Side&, Card& owner, const CardList&)> OnCreateReservedCards;
    // points
    Event<void(Side&, int change)> OnChangePP;
    Event<void(Side&, int change, Card* owner, bool bySkill)> OnAddPpTotal;
    Event<void(Side&, int add, Card&)> OnAddPp;
    Event<void(Side&, Card&, int epCount, bool isAdd)> OnEpModifier;
    // cards that move
    Event<void(Side&)> OnStartLeaveCard, OnAfterPickCard, OnAddHandCardAfterEvent, OnAddPlayCardAfterEvent;
    Event<void(Side&, Card&)> OnDestroy, OnBanish, OnReturn, OnAfterReturnCardEvent, OnLeaveAfterEvent,
        OnSummonAfterEvent, OnPickCard, OnAddBanishAfterEvent, OnAddUniteAfterEvent, OnSpellPlayEvent, OnFusion;
    Event<void(Side&, Card&, NetworkCardPlaceState from, bool isOpen, SkillBase*)> OnAddHandCardEvent;
    Event<void(Side&, Card&, CEMETERY_TYPE, bool isOpen, SkillBase*)> OnAddCemeteryEvent;
    Event<Vfx(Side&)> OnAddCemeteryAfterEvent;
    Event<void(Side&, Card&, bool isGetoff, SkillBase*)> OnAddPlayCardEvent;
    Event<void(Side&, Card&, SkillBase*, bool isOpen)> OnAddBanishEvent;
    Event<void(Side&, Card&, SkillBase*)> OnAddUniteEvent, OnGeton;
    Event<void(Side&, const CardList& gotOff, const CardList& overflow, SkillBase*)> OnGetoff;
    Event<void(Side&, const CardList&, SkillBase*)> OnAddBlackHole;
    Event<void(Side&, Card& replaced, Card& now)> OnMetamorphoseAfterEvent;
    Event<void(Side&, Card&, SkillProcessor&, int count)> OnNecromance;
    // reported by skills, for recorders
    Event<void(Side&)> OnPowerDownStart, OnSkillReturn, OnPlayComplete;
    Event<void(Side&, Card&)> OnSkillDamageStart, OnPlayVoiceOnDeath, OnEvolveMeWhenAttack, OnOpenCard;
    Event<void(Side&, const CardList&)> OnDiscard, OnAfterSkillEvolve;
    Event<void(Side&, Card& owner, const CardList& targets)> OnBeforeSkillEvolve;
    Event<void(Side&, Card& owner, const CardList& summoned, const CardList& overflow, bool isSelf, bool isOwnerEffect,
               const SummonVoice&)>
        OnSummonTokenCards;
    Event<void(Side&, Card& owner, const CardList&, bool isSelf, bool isDeckSelf, bool isIgnoreVoice,
               bool isBurialRite)>
        OnSummonCards;
    Event<void(Side&, SkillBase&, const CardList& targets, const CostChange&)> OnCostChange;
    Event<void(Side&, SkillBase&, const CardList& targets, bool isSpellCharge, bool isAdd)> OnRemoveCostChange;
    Event<void(Side&, SkillBase&, const CardList&targets)> OnDeprivePowerUp, OnDeprivePowerDown;
    Event<void(Side&, SkillBase&, const CardList&targets, const PowerChange&)> OnPowerUp, OnPowerDown;
    Event<void(Side&, Card&owner, const CardList&targets, const std::vector<int>&values)> OnSpellCharge, OnHeal,
        OnMetamorphose;
    Event<void(Side&, Card&owner, const CardList&targets, int change)> OnChantCountChange, OnChangeMaxAttackableCount;
    Event<void(Side&, int heal)> OnDrain;
    Event<void(Side&, const CardList&, const std::vector<DamageResult>&, bool isOldest)> OnDamage;
    Event<void(Side&, Card&, bool isBurialRite, bool isOpen)> OnSkillDestroyOrBanish;
    Event<void(Side&, Card& original, Card& played)> OnPlayCard;
    Event<void(Side&, WhenPlayEffectType, Card& owner, Card& target, bool isInvoked)> OnWhenPlayEffect;
    Event<void(Side&, Card&, int change)> OnChangeWhiteRitualStack;
    Event<void(Side&, Card& owner, const CardList& targets, Card& united)> OnUnite;
    Event<void(Side&, int emotionType)> OnEmotion;
};

struct SkillEvents {
    Event<void(SkillBase&)> OnBeforeProcess;
    Event<void(SkillBase&, const CardList& targets, Happened&)> OnSkillStart;
    Event<Vfx(SkillBase&, const CardList& targets, Happened&, SkillProcessor&)> OnSkillEnd;
    Event<void(SkillBase&, const CardList& unapproved)> OnCalcApplyTargets;
    Event<void(SkillBase&, const CardList&targets, SkillProcessor*)> OnSkillStopStart, OnSkillStopEnd;
    Event<void(SkillBase&, BattleCardBase& target)> OnAffiliationLost;  // as the target has lost its skills
};

struct ActionEvents {  // the steps of plays, attacks, evolutions and fusions
    using Card = BattleCardBase;
    Event<void(Card& hand, Card& played, const CardList& selected)> OnBeforePlayCard;
    Event<void(Card& hand, Card& played, const std::vector<int>& chosenIds)> OnBeforeChosenPlayCard;
    Event<void(Card&, const CardList& selected, bool isEvolution)> OnBeforeBurialRitePlayCard;
    Event<Vfx(Card&)> OnAfterPlayCard, OnAfterEvolution, OnAfterFusion;
    Event<Vfx(Card&attacker, Card&target)> OnBeforeAttack, OnBeforeAttackSkillComplete;
    Event<Vfx(Card& attacker, Card& target, bool tookPlace)> OnAfterAttack;
    Event<void(Card&, Card& evolving, const CardList& selected)> OnBeforeEvolution;
    Event<void(Card&, Card& evolving, const std::vector<int>& chosenIds)> OnBeforeChosenEvolution;
    Event<void(Card&)> OnJustBeforeEvolution, OnRightAfterEvolution, OnAttackProcessComplete;
    Event<void(Card&, const CardList& selected)> OnBeforeFusion;
    Event<void(Card&, int intoCardId, bool isChoice)> OnTransform;
    Event<void(SkillBase&)> OnSpecialAccelerate;
    Event<void(Card& attacker, Card& chosen)> OnAttackChosen;  // the attack may still fail or hit another card
    Event<void(Card& attacker, Card& target)> OnAttackStart;
    Event<void(Card& attacker, Card& target, int toTarget, int toAttacker)> OnAttackDamageComplete;
    Event<void(BattlePlayerBase&)> OnPlayComplete, OnEvolutionComplete, OnAttackComplete;
};

struct SkillEffectOptions {       // how a skill's declared effect is played
    bool isFollowInHand = false;  // the effect moves with each target card
    bool addToLastOperation = false;
    bool isTargetPosition = false;
    bool skipCallOnEffect = false;  // no event, because this effect belongs to one that was already reported
};
struct SkillEffectUpdate {  // what must be shown again
    bool updateAttackEffect = false, useRecordAttackEffect = false, isCantAttackSkill = false;
};

struct OperateEvents {  // what the replay recorder needs to know about skills
    using Card = BattleCardBase;
    Event<void(SkillBase&, const SkillEffectOptions&)> OnCreateEffect;    // the effect in the skill's declaration
    Event<void(Card& owner, const CardList& targets)> OnShowSkillEffect;  // the effect of a given ability
    Event<void(Card& owner, const CardList& changed, const SkillEffectUpdate&)> OnUpdateSkillEffect;
    Event<void(Battle&)> OnSkillProcessStart, OnSkillProcessEnd;
    Event<void(BattlePlayerBase&)> OnClearSideLog;
    Event<void(BattlePlayerBase&, const CardList& own, const CardList& opponents)> OnUpdateAttackableEffect;
    Event<void(SkillBase&, bool ignoreVoice)> OnSkillInductionEffect;
    Event<void(SkillBase&, const SideLogLine&)> OnCreateSideLog;
    Event<void(SkillBase&, const CardList& immune)> OnShowIndependentEffect;
    // reported by single keywords
    Event<void(Card& owner, const CardList& targets, const SkillBuildInfo& attached)> OnAttachSkill;
    Event<void(Card& owner, const CardList& targets, int clan, const std::vector<int>& tribes)> OnChangeAffiliation;
    Event<void(Card&owner, const CardList&targets)> OnChangeTroupeFlareAndAeroLance, OnGiveCantActivateFanfare,
        OnDepriveCantActivateFanfare, OnLoseSkill;
    Event<void(Card&)> OnAttachShortageDeckWin, OnSpecialWin, OnSpecialLose;
    Event<void(BattlePlayerBase&)> OnShowRepeatSkillEffect;
};

struct BattleEvents {
    CardEvents card;
    PlayerEvents player;
    SkillEvents skill;
    ActionEvents action;
    OperateEvents operate;
};
}  // namespace battle
