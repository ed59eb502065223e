// One skill on one card. Each keyword has its own class (keywords/skills_*.cpp) or shares SkillGrant.
#pragma once
#include <algorithm>
#include <exception>
#include <optional>
#include <vector>

#include "battle/memory/rule_event.h"
#include "battle/model/abilities/ability_store.h"
#include "battle/model/battle_events.h"
#include "battle/skill/run/checker_option.h"
#include "battle/skill/text/skill_build_info.h"
#include "battle/skill/text/skill_option_value.h"

namespace battle {
enum class ProcessCallType : std::uint8_t { Start, ResidentStop };
enum class WhenPlayEffectType : std::uint8_t { Berserk, Awake, WhenPlay, WhenDestroy, None };

// What the skills of one queue entry pass on to the next ones.
struct SkillResultInfo {
    CardList drawCards, drewOverHandLimitCards, UpdatedDeckCards;
    CardList AddLastTargetCards;  // extra cards that count as last targets, for example new tokens
    // Skills to run directly after this one, except NotInsertSkillList: those can't run, because their conditions are
    // false.
    std::vector<SkillBase*> InsertSkillList, NotInsertSkillList, LoopSkillList;
};
struct CallParameter {  // the input of a skill, valid while it runs
    CardList targetCards;
    SkillProcessor& skillProcessor;
    SkillResultInfo& calledSkillResultInfo;
};

// A line in the card's detail panel: a skill that gave the card something.
struct BuffInfo {
    int BaseCardIDFrom = 0, CardIDFrom = 0;
    Link<SkillBase> SkillFrom;
    Link<BattleCardBase> OwnerCard, PreviousOwner, TargetCard;
    bool IsPlayer = false, IsCopied = false, IsCopiedEvolutionSkill = false, IsEvolutionSkill = false,
         IsSaveBurialRiteSkill = false, IsGetonSkill = false, IsHiddenClassLogSkill = false,
         IsReserveTokenDrawSkill = false;
    Text DivergenceId;
    const BossRushSpecialSkill* SpecialSkillInfo = nullptr;  // the quest's special skill, if it gave this
    void Fields(StateHash& h) const {
        h(BaseCardIDFrom, CardIDFrom, SkillFrom, OwnerCard, PreviousOwner, TargetCard, IsPlayer, IsCopied,
          IsCopiedEvolutionSkill, IsEvolutionSkill, IsSaveBurialRiteSkill, IsGetonSkill, IsHiddenClassLogSkill,
          IsReserveTokenDrawSkill, DivergenceId);
    }
    bool IsBuffGaveSkill(const SkillBase&) const;
};

// One thing that a skill gave to a card, and what is needed to take it back.
struct BuffInfoContainer {
    Link<BattleCardBase> TargetCard;
    Link<BuffInfo> Buff;
    Link<GrantInfo> Grant;
    Link<ICardOffenseModifier> OffenseModifier;
    Link<ICardLifeModifier> LifeModifier;
    Link<ICardCostModifier> CostModifier;
    Link<CountModifier> Counter;  // for countdown and similar counters
    Link<SkillBase> AttachSkill;
    std::int64_t DuplicateBanNum = 0;
    int IntValue = -1;
    Text StringValue;
    void Fields(StateHash& h) const {
        h(TargetCard, Buff, Grant, OffenseModifier, LifeModifier, CostModifier, Counter, AttachSkill, DuplicateBanNum,
          IntValue, StringValue);
    }
};

// When a preprocess is asked. Without options, the skill's event has just happened, and the skill may still wait in the
// queue.
struct PreprocessCheck {
    bool PreexecutionCheck = false;  // the skill is about to run
    bool isRegidentStop = false;     // a lasting skill asks whether it must stop
};
// A limit, cost or end of a skill ("preprocess" in its text). Each is an object with its own counters.
struct SkillPreprocessBase {
    virtual bool IsRight(SkillBase&, const SkillConditionCheckerOption&, PreprocessCheck = {}) = 0;  // may it run?
    virtual bool IsRightPrePlay(SkillBase& skill, const SkillConditionCheckerOption& event) {
        return IsRight(skill, event);
    }
    virtual Vfx Start(SkillBase&, SkillProcessor&, SkillConditionCheckerOption&) { return {}; }
    virtual void Clone(SkillPreprocessBase& /*source*/, SkillBase&) {}  // copies counters to another card's skill
    virtual void Fields(StateHash&) const {}
    virtual void ResetInvokeCount() {}  // for limits that count runs: another skill calls this skill again
    virtual std::optional<int> RemainActionCount() const { return {}; }  // for skills that end after some runs
    ContentKeyword Word = ContentKeyword::none;                          // the word in the card text
    Text BanId;                     // preprocesses of one card with the same id share their count
    bool IsSameBaseCardId = false;  // "per_turn" counts all copies in the deck together
};

// What all skills of a keyword have in common. It is part of the keyword's row.
struct SkillTraits {
    bool isTargetIndicate = true;       // runs only with a target, unless the next one is true
    bool isAllowDestroyTarget = false;  // dead cards can be targets; also runs without any target
    bool isBattleLog = true;
    bool isChoiceType = false;
    bool isForAll = false;                      // also hits cards that are immune to skills
    bool isReportedLater = false;               // online, its hidden targets are reported later
    SkillKeyword isAlso = SkillKeyword::Count;  // checks for that keyword include this one
    // ---- for keywords that give an ability (SkillGrant)
    SkillGainType gain = {};       // the name in the battle log; Null: not logged
    bool isOneByOne = false;       // shown card by card, before the skill's own effect
    bool triggersTargets = false;  // skills of the targets react
    bool hasIcon = false;          // the ability has an icon on the card
    bool isAlwaysListed = false;   // always listed in the detail panel
    bool hasOwnEffect = true;      // plays the effect in the skill's declaration
    bool isShownOnTargets = true;  // recorders are told
    bool changesLook = true;
    bool changesAttack = false;      // changes which targets the card can attack, so these are updated first
    bool isCantAttackSkill = false;  // changes it by a ban
};

class SkillBase {
public:
    // ---- overridden by keywords
    virtual VfxWithLoading Start(CallParameter&) = 0;
    virtual VfxWithLoading Stop(SkillProcessor*);
    void StopEnd(SkillProcessor*);  // for skills whose end must be reported, too
    virtual VfxWithLoading RemoveAfter() { return {}; }
    virtual Vfx StopSpecificCard(BattleCardBase&) { return {}; }  // takes back what it gave to one card
    virtual void Created() {}                                     // read constant options here
    virtual bool IsTargetIndicate() const { return Traits().isTargetIndicate; }
    virtual bool IsAllowDestroyTarget() const { return Traits().isAllowDestroyTarget; }
    virtual bool IsBattleLog() const { return Traits().isBattleLog; }
    virtual bool IsInductionSkill() const;
    virtual bool IsVisibleTarget() const { return false; }
    virtual bool IsSkipInduction(ProcessCallType) const;
    virtual bool ShowSideLog() const;
    virtual bool CheckShowSideLogCondition(const CardList&, bool /*isTargetsAvailable*/, ProcessCallType) const {
        return true;
    }
    // The slots that a random-array skill has drawn for a card, and those of its group.
    virtual const Vec<int>* SelectedIndex(const BattleCardBase&) const { return nullptr; }
    virtual std::vector<int> GetAllSkillSelectedIndex(const BattleCardBase&) const { return {}; }
    virtual bool HasCopied(const SkillBase&) const { return false; }  // for skills that copy others
    virtual void SetOnLoseEvent(BattleCardBase& /*target*/, BuffInfoContainer&) {}
    // For skills that create tokens: adds a line for the first token to the card that got this skill. The giver removes
    // the line again.
    virtual BuffInfo* AddIndividualIdSkillBuffLog(BattleCardBase& /*target*/) { return nullptr; }
    virtual void Fields(StateHash&) const;  // override it if the class has fields

    // ---- reading (skill_base.cpp)
    const SkillDeclaration& Declaration() const { return *BuildInfo->Declaration; }
    const SkillTraits& Traits() const { return *TraitsOfWord; }
    bool IsChoiceType() const { return Traits().isChoiceType; }
    bool ReactsTo(Timing t) const { return Declaration().Timings.Has(t); }  // does the skill react to this event?
    bool ReactsTo(const TimingMask& t) const { return Declaration().Timings.Meets(t); }
    bool IsWhenPlaySkill() const { return ReactsTo(Timing::OnWhenPlayStart); }
    bool IsWhenDestroySkill() const { return ReactsTo(Timing::OnWhenDestroyStart); }
    bool IsWhenEvolveSkill() const { return ReactsTo(Timing::OnWhenEvolveStart); }
    bool IsBeforAttackSkill() const { return ReactsTo(Timing::OnBeforeAttackStart); }
    bool IsWhenFightSkill() const { return ReactsTo(Timing::OnWhenFightStart); }
    bool IsResidentTiming() const { return ReactsTo(ResidentTimings); }
    bool IsHandResident() const { return ReactsTo(HandResidentTimings); }
    bool IsAllResidentTiming() const { return IsResidentTiming() || IsHandResident(); }
    bool IsOnceCallTiming() const { return ReactsTo(OnceCallTimings); }
    bool HasIndividualId() const { return IndividualId != -1; }

    // ---- options (skill/text/skill_option_value.cpp)
    SkillFilterVariable Call() const;      // with the event of the current run
    SkillOptionValue OptionValue() const;  // reads the options with that event
    std::string_view GetOption(ContentKeyword, std::string_view none = "") const;
    // Evaluated with the event of the current run. A number from the opponent's client has priority for one whole run.
    int GetInt(ContentKeyword, int none = 0) const;
    int CallCount() const;
    // Constants: the cost of "pp_fixeduse", and the card into which "transform" changes (-1: none).
    int FixedUsePP() const { return ParseInt32(Declaration().Options.GetOption(ContentKeyword::fixeduse)).value_or(0); }
    int TransformId() const {
        return ParseInt32(Declaration().Options.GetOption(ContentKeyword::card_id)).value_or(-1);
    }

    // ---- its side, its battle, reports (skill_base.cpp)
    BattlePlayerBase& Self() const;
    BattlePlayerBase& Opponent() const;
    Battle& GetBattle() const { return Arena::Root<Battle>(this); }
    SkillBase* GetAttachSkill() const;  // the skill that gave this one
    bool IsSameSkill(const SkillBase&) const;
    // The battle log, or null if nobody reads it, so that nothing is collected in vain:
    //     if (auto* log = Log()) log->AddLogSkillDeath(dead, *this);
    IBattleLog* Log() const;
    void LogFault(const std::exception&) const;  // logs the error; a skill that throws doesn't end the battle

    // ---- conditions and targets (skill_conditions.cpp)
    bool CheckCondition(const SkillConditionCheckerOption&, bool isPrePlay);
    bool CheckConditionWithoutBurialRite(const SkillConditionCheckerOption&, bool isPrePlay);  // false if it has none
    bool CheckConditionWithoutChosenCard(const SkillConditionCheckerOption&, bool isPrePlay);
    bool VisualCheckCondition(const SkillConditionCheckerOption&, bool isPrePlay);
    void SetScanCondition(const SkillConditionCheckerOption&, bool isPrePlay);
    CardList GetSelectableCards(const SkillConditionCheckerOption&, bool isSkipForceSelect = false,
                                const CardList& selectedCards = {});
    CardList CalcApplyTargets(const SkillConditionCheckerOption&, bool isCheckInHand = false);
    CardList FilteringByTargetFilter(const SkillConditionCheckerOption&);
    int GetSkillSelectCount();
    bool IsUserSelectType() const;
    bool IsEmptyHandedUserSelectType() const;
    bool IsBurialRite() const;
    bool IsDeckSelfSkill() const;
    bool IsEnhance() const;
    bool IsReanimate() const;
    bool IsHaveLastTarget() const;
    bool IsContainSelfFilter() const;
    bool IsTargetInHand() const;  // or was there when it was chosen
    bool IsTargetInOpponentHand() const;
    bool IsTargetChoiceSelectSkill() const;
    bool IsCheckLastTarget() const;
    bool IsLastTargetDiscardOrBanishSkill(const SkillConditionCheckerOption&, bool isOnlyCheckBanish) const;
    CardList GetDrewCardInHand() const;     // cards that its latest run drew
    bool IsReferencePreviousSkill() const;  // does it refer to what the previous skill did?

    // ---- running (skill_run.cpp)
    Vfx CallStart(SkillProcessor&, SkillConditionCheckerOption&, SkillResultInfo&, ProcessCallType,
                  bool isLoop = false);
    bool IsStopTiming() const { return IsAllResidentTiming() && IsResidentSkillStart; }
    void AddLastTarget(CallParameter&, const CardList&) const;
    bool IsInSideLog(const SkillConditionCheckerOption&, const CardList& targets, bool isAvailable,
                     ProcessCallType) const;

    // ---- what the skill has given (skill_buffs.cpp)
    BuffInfo& CreateBuffInfo(int fromBaseCardId, int fromCardId);
    BuffInfo* AddBuffInfoIfNeeded(BattleCardBase& target, BattleCardBase* previousOwner = nullptr);
    bool IsAddLogIfResident(const BattleCardBase& target, bool isBuffInfo) const;
    BuffInfoContainer& AddBuffInfo(BattleCardBase& target);              // adds a container, and a line if needed
    BuffInfoContainer& AddContainer(BattleCardBase& target);             // adds a container without a line
    BuffInfoContainer* GetBuffInfo(const BattleCardBase& target) const;  // the first for this card, or null
    void Forget(BuffInfoContainer&);                                     // removes the container and its line
    void UpdateClassBuff(const BattleCardBase& leader) const;

    // ---- effects (skill_effects.cpp)
    Vfx CreateSkillEffect(const CardList& targets, const SkillEffectOptions& = {}) const;
    Vfx CreateSkillInductionEffect();
    std::string InductionSkillVoice() const;  // the voice line for a skill that reacts to an event; may be empty
    bool IsMakeFoil() const;                  // does it create premium cards?

    static constexpr TimingMask ResidentTimings{Timing::OnWhenChangeInPlayImmediate, Timing::OnWhenChangeInPlay,
                                                Timing::OnWhenChangeClassLifeInplay, Timing::OnWhenChangePPTotal,
                                                Timing::OnWhenDrawPriority,          Timing::OnWhenAddToHand,
                                                Timing::OnSelfTurnStartPriority};
    static constexpr TimingMask HandResidentTimings{Timing::OnWhenChangeInplaySelfhand,
                                                    Timing::OnWhenChangeClassLifeSelfhand};
    static constexpr TimingMask OnceCallTimings{Timing::OnWhenDraw,
                                                Timing::OnWhenFusion,
                                                Timing::OnAfterFightStart,
                                                Timing::OnWhenGetOnStart,
                                                Timing::OnWhenGetOff,
                                                Timing::OnWhenShortageDeck,
                                                Timing::OnWhenPlayStart,
                                                Timing::OnWhenHandToNotPlayStart,
                                                Timing::OnWhenDestroyStart,
                                                Timing::OnWhenReturnStart,
                                                Timing::OnBeforeAttackStart,
                                                Timing::OnAfterAttackStart,
                                                Timing::OnSelfTurnStartStart,
                                                Timing::OnSelfTurnEndStart,
                                                Timing::OnOpponentTurnStartStart,
                                                Timing::OnOpponentTurnEndStart,
                                                Timing::OnDisCardStart,
                                                Timing::OnWhenEvolveStart,
                                                Timing::OnWhenEvolveBeforeStart,
                                                Timing::OnWhenPlayOtherStart,
                                                Timing::OnWhenSummonStart,
                                                Timing::OnInHandStart,
                                                Timing::OnInHandStopStart,
                                                Timing::OnWhenFightStart,
                                                Timing::OnWhenChoicePlayStart,
                                                Timing::OnWhenChoiceEvolveStart,
                                                Timing::OnWhenBanish,
                                                Timing::OnWhenAccelerate,
                                                Timing::OnWhenCrystallize,
                                                Timing::OnWhenLeave,
                                                Timing::OnWhenBattleStart};

    Link<BattleCardBase> OwnerCard;
    Link<SkillBuildInfo> BuildInfo;
    static const SkillTraits UsualTraits;
    const SkillTraits* TraitsOfWord = &UsualTraits;  // in the keyword's row
    Vec<Link<SkillPreprocessBase>> PreprocessList;
    Vec<Link<SkillPreprocessBase>> ConditionCheckerList;  // part of its condition; "<-" adds earlier ones
    Vec<Link<BuffInfoContainer>> BuffInfoContainers;
    Cards TargetCards;       // of the latest run
    Cards SkillDrewCards;    // cards that the previous skills of this run drew
    Cards KeyDestroyedCard;  // cards of the latest run for which a more expensive card was found
    Cards OldTargets;        // the cards from which the oldest was chosen
    Vec<ReplaceDataOptionValue> ReplaceIntData;
    int SelectCount = 0;  // number of cards in the latest random choice without a fixed count
    int IndividualId = -1, PublishedActiveSkillCount = -1;
    int AttachedTurn = 0;  // for "attach_skill": the turn in which it last gave a skill
    enum class Belongs : std::uint8_t { Deck, Hand, Field, Destroy, FusionIngredient, Spell, Count };
    EnumSet<Belongs> ExecutionBelongInfo;  // the card's zone when the condition was true
    bool IsAttachedSkill = false, IsAttachedInplaySkill = false, IsResidentSkillStart = false, Used = false,
         UsedRandom = false, IsScanConditionOk = false, SelectCompleteFlag = false, IsInvoked = false,
         IsEvolutionEndStop = false, MakesFoil = false, IsNotAssignPublishedActiveSkillCount = false,
         HasTargetCards = false;

    RuleEvent<SkillProcessor&> OnSkillEnd;  // for the rules; other code uses the context's events
    RuleEvent<SkillProcessor*> OnSkillStopStart;
};

// While it exists, the skill's texts are read with this event.
class RunningSkill {
public:
    RunningSkill(SkillBase&, const SkillConditionCheckerOption&, bool isPrePlay = false);
    RunningSkill(const RunningSkill&) = delete;
    ~RunningSkill();
    SkillFilterVariable const call;

private:
    Battle& battle_;
    const SkillFilterVariable* before_;
};

inline bool IsKind(const SkillBase& skill, SkillKeyword keyword) {
    return skill.Declaration().Keyword == keyword || skill.Traits().isAlso == keyword;
}

// Targets in the new style are split into groups. TargetFilter then only contains "self".
template <class P>
bool AnyTargetFilter(const SkillDeclaration& skill, P&& fits) {
    auto const& apply = skill.ApplyFilterCollection;
    if (apply.ApplyAndFilter.empty()) return fits(apply.TargetFilter);
    return std::ranges::any_of(apply.ApplyAndFilter, [&](auto& piece) { return fits(piece.TargetFilter); });
}

// Also true for subclasses.
template <class T>
T* As(SkillBase* skill) {
    return dynamic_cast<T*>(skill);
}
template <class T>
bool Is(const SkillBase& skill) {
    return dynamic_cast<const T*>(&skill) != nullptr;
}

// ---- creating skills (skill_creator.cpp)
// An unknown keyword creates a skill that does nothing; it was logged when its text was read. `joins` is the collection
// that the skill will join. "<-" looks there for limits of earlier skills.
SkillBase& CreateSkill(BattleCardBase& owner, SkillBuildInfo&, const SkillCollectionBase& joins, bool isAttach = false,
                       SkillBase* attachedBy = nullptr);
SkillPreprocessBase* CreatePreprocess(SkillBase&, const PreprocessDeclaration&);
}  // namespace battle
