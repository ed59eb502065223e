// One declared skill on one card. Every keyword is a class of its own (skills_*.h).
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

// What the skills of one entry hand to each other.
struct SkillResultInfo {
    CardList drawCards, drewOverHandLimitCards, UpdatedDeckCards;
    CardList AddLastTargetCards;  // more cards that count as targets: tokens made, cards moved
    // What an invoking or looping skill hands over: run right after it.
    std::vector<SkillBase*> InsertSkillList, NotInsertSkillList, LoopSkillList;
};
struct CallParameter {  // what a skill gets to work with; lives as long as the run
    CardList targetCards;
    SkillProcessor& skillProcessor;
    SkillResultInfo& calledSkillResultInfo;
};

// A line of the card's detail panel: which skill gave the card something.
struct BuffInfo {
    int BaseCardIDFrom = 0, CardIDFrom = 0;
    Link<SkillBase> SkillFrom;
    Link<BattleCardBase> OwnerCard, PreviousOwner, TargetCard;
    bool IsPlayer = false, IsCopied = false, IsCopiedEvolutionSkill = false, IsEvolutionSkill = false,
         IsSaveBurialRiteSkill = false, IsGetonSkill = false, IsHiddenClassLogSkill = false,
         IsReserveTokenDrawSkill = false;
    Text DivergenceId;
    const BossRushSpecialSkill* SpecialSkillInfo = nullptr;  // the quest's, which gave its leader the skill
    void Fields(StateHash& h) const {
        h(BaseCardIDFrom, CardIDFrom, SkillFrom, OwnerCard, PreviousOwner, TargetCard, IsPlayer, IsCopied,
          IsCopiedEvolutionSkill, IsEvolutionSkill, IsSaveBurialRiteSkill, IsGetonSkill, IsHiddenClassLogSkill,
          IsReserveTokenDrawSkill, DivergenceId);
    }
    bool IsBuffGaveSkill(const SkillBase&) const;
};

// One thing that its skill has given and may take back. What Stop must know of Start stands here.
struct BuffInfoContainer {
    Link<BattleCardBase> TargetCard;
    Link<BuffInfo> Buff;
    Link<GrantInfo> Grant;
    Link<ICardOffenseModifier> OffenseModifier;
    Link<ICardLifeModifier> LifeModifier;
    Link<ICardCostModifier> CostModifier;
    Link<CountModifier> Counter;  // countdown and the like
    Link<SkillBase> AttachSkill;
    std::int64_t DuplicateBanNum = 0;
    int IntValue = -1;
    Text StringValue;
    void Fields(StateHash& h) const {
        h(TargetCard, Buff, Grant, OffenseModifier, LifeModifier, CostModifier, Counter, AttachSkill, DuplicateBanNum,
          IntValue, StringValue);
    }
};

// Limits, costs and stops of a skill ("preprocess" of its text): an object with its own counters.
struct SkillPreprocessBase {
    virtual bool IsRight(SkillBase&, const SkillConditionCheckerOption&, bool PreexecutionCheck,
                         bool isRegidentStop = false) = 0;
    virtual bool IsRightPrePlay(SkillBase& skill, const SkillConditionCheckerOption& option) {
        return IsRight(skill, option, false);
    }
    virtual Vfx Start(SkillBase&, SkillProcessor&, SkillConditionCheckerOption&) { return {}; }
    virtual void Clone(SkillPreprocessBase& /*source*/, SkillBase&) {}  // counters, for the same skill on another card
    virtual void Fields(StateHash&) const {}
    virtual void ResetInvokeCount() {}  // of those that count uses: the skill is called once more
    virtual std::optional<int> RemainActionCount() const { return {}; }  // of those that end a skill after some actions
    ContentKeyword Word = ContentKeyword::none;                          // which one it is, as the texts name it
    Text BanId;                     // preprocesses of one card with the same one share a budget
    bool IsSameBaseCardId = false;  // "per_turn" of all copies in a deck together
};

// What is the same for all skills of a keyword: it stands in the keyword's row.
struct SkillTraits {
    bool isTargetIndicate = true;       // needs a target to run
    bool isAllowDestroyTarget = false;  // a dead one will do
    bool isBattleLog = true;
    bool isChoiceType = false;
    bool isForAll = false;                      // also for cards that no skill reaches
    bool isToldLater = false;                   // online: which hidden cards it has reached
    SkillKeyword isAlso = SkillKeyword::Count;  // whoever asks for that keyword means this one, too
    // of those that give an ability (SkillGrant)
    SkillGainType gain = {};       // as the battle log names it; Null: no line there
    bool isOneByOne = false;       // shown one after the other, before the skill's own effect
    bool isTold = false;           // the target's skills answer that they got it
    bool hasIcon = false;          // among those on its card
    bool isAlwaysListed = false;   // in the detail panel, whoever gave it to whom
    bool hasOwnEffect = true;      // the skill's declared effect is played
    bool isShownOnTargets = true;  // what recorders are told of
    bool changesLook = true;
    bool changesAttack = false;      // whom it may attack: the look of that comes first
    bool isCantAttackSkill = false;  // and by forbidding it
};

class SkillBase {
public:
    // ---- what a keyword overrides
    virtual VfxWithLoading Start(CallParameter&) = 0;
    virtual VfxWithLoading Stop(SkillProcessor*);
    void StopEnd(SkillProcessor*);  // for those whose stop must also be told as finished
    virtual VfxWithLoading RemoveAfter() { return {}; }
    virtual Vfx StopSpecificCard(BattleCardBase&) { return {}; }  // of a skill that gives others: takes them from one
    virtual void Created() {}                                     // options that are read once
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
    // Slots that a skill of random arrays has drawn for a card; its group's too.
    virtual const Vec<int>* SelectedIndex(const BattleCardBase&) const { return nullptr; }
    virtual std::vector<int> GetAllSkillSelectedIndex(const BattleCardBase&) const { return {}; }
    virtual bool HasCopied(const SkillBase&) const { return false; }  // of those that take over skills
    virtual void SetOnLoseEvent(BattleCardBase& /*target*/, BuffInfoContainer&) {}
    // Of a skill that will make tokens: a line for the first of them, on the card that got the skill. Its giver takes
    // the line away again.
    virtual BuffInfo* AddIndividualIdSkillBuffLog(BattleCardBase& /*target*/) { return nullptr; }
    virtual void Fields(StateHash&) const;  // a keyword with fields of its own adds them

    // ---- reading (skill_base.cpp)
    const SkillDeclaration& Declaration() const { return *BuildInfo->Declaration; }
    const SkillTraits& Traits() const { return *TraitsOfWord; }
    bool IsChoiceType() const { return Traits().isChoiceType; }
    bool Answers(Timing t) const { return Declaration().Timings.Has(t); }  // OnWhenPlayStart != 0 of the texts
    bool Answers(const TimingMask& t) const { return Declaration().Timings.Meets(t); }
    bool IsWhenPlaySkill() const { return Answers(Timing::OnWhenPlayStart); }
    bool IsWhenDestroySkill() const { return Answers(Timing::OnWhenDestroyStart); }
    bool IsWhenEvolveSkill() const { return Answers(Timing::OnWhenEvolveStart); }
    bool IsBeforAttackSkill() const { return Answers(Timing::OnBeforeAttackStart); }
    bool IsWhenFightSkill() const { return Answers(Timing::OnWhenFightStart); }
    bool IsResidentTiming() const { return Answers(ResidentTimings); }
    bool IsHandResident() const { return Answers(HandResidentTimings); }
    bool IsAllResidentTiming() const { return IsResidentTiming() || IsHandResident(); }
    bool IsOnceCallTiming() const { return Answers(OnceCallTimings); }
    bool HasIndividualId() const { return IndividualId != -1; }
    SkillFilterVariable Call() const;      // with the event of the run that goes on
    SkillOptionValue OptionValue() const;  // read with it
    std::string_view GetOption(ContentKeyword, std::string_view none = "") const;
    // Worked out with the event of the run that goes on. A number that a peer has sent comes first, for one whole run.
    int GetInt(ContentKeyword, int none = 0) const;
    int CallCount() const;
    // Constants of their keywords: the play points of "pp_fixeduse", the card that "transform" makes (-1: none).
    int FixedUsePP() const { return ParseInt32(Declaration().Options.GetOption(ContentKeyword::fixeduse)).value_or(0); }
    int TransformId() const {
        return ParseInt32(Declaration().Options.GetOption(ContentKeyword::card_id)).value_or(-1);
    }
    BattlePlayerBase& Self() const;
    BattlePlayerBase& Opponent() const;
    Battle& GetBattle() const { return Arena::Root<Battle>(this); }
    SkillBase* GetAttachSkill() const;  // who gave this skill to its card
    bool IsSameSkill(const SkillBase&) const;
    // Where it tells what it did; none where nobody reads it, so that nothing is gathered in vain:
    //     if (auto* log = Log()) log->AddLogSkillDeath(dead, *this);
    IBattleLog* Log() const;
    void TellOfFault(const std::exception&) const;  // a skill that fails costs itself, not the battle

    // ---- conditions and targets (skill_conditions.cpp)
    bool CheckCondition(const SkillConditionCheckerOption&, bool isPrePlay);
    bool CheckConditionWithoutBurialRite(const SkillConditionCheckerOption&, bool isPrePlay);  // false without one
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
    bool IsTargetInHand() const;  // or had been, when they were chosen
    bool IsTargetInOpponentHand() const;
    bool IsTargetChoiceSelectSkill() const;
    bool IsCheckLastTarget() const;
    bool IsLastTargetDiscardOrBanishSkill(const SkillConditionCheckerOption&, bool isOnlyCheckBanish) const;
    CardList GetDrewCardInHand() const;     // of those that its latest run was about
    bool IsReferencePreviousSkill() const;  // works on what the skill before it has done

    // ---- running (skill_run.cpp)
    Vfx CallStart(SkillProcessor&, SkillConditionCheckerOption&, SkillResultInfo&, ProcessCallType,
                  bool isLoop = false);
    bool IsStopTiming() const { return IsAllResidentTiming() && IsResidentSkillStart; }
    void AddLastTarget(CallParameter&, const CardList&) const;
    bool IsInSideLog(const SkillConditionCheckerOption&, const CardList& targets, bool isAvailable,
                     ProcessCallType) const;

    // ---- what it has given (skill_buffs.cpp)
    BuffInfo& CreateBuffInfo(int fromBaseCardId, int fromCardId);
    BuffInfo* AddBuffInfoIfNeeded(BattleCardBase& target, BattleCardBase* previousOwner = nullptr);
    bool IsAddLogIfResident(const BattleCardBase& target, bool isBuffInfo) const;
    BuffInfoContainer& AddBuffInfo(BattleCardBase& target);   // a new container, with a line where one is due
    BuffInfoContainer& AddContainer(BattleCardBase& target);  // without a line
    BuffInfoContainer* GetBuffInfo(const BattleCardBase& target) const;  // the first for this card, or none
    void Forget(BuffInfoContainer&);  // the line leaves its card, the container its skill
    void UpdateClassBuff(const BattleCardBase& leader) const;

    // ---- what it shows (skill_effects.cpp)
    Vfx CreateSkillEffect(const CardList& targets, const SkillEffectOptions& = {}) const;
    Vfx CreateSkillInductionEffect();
    std::string InductionSkillVoice() const;  // the line of a skill that answers an event; none: empty
    bool IsMakeFoil() const;                  // the cards that it makes are premium ones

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
    const SkillTraits* TraitsOfWord = &UsualTraits;  // in the row of its keyword
    Vec<Link<SkillPreprocessBase>> PreprocessList;
    Vec<Link<SkillPreprocessBase>> ConditionCheckerList;  // those that its condition asks; "<-" adds the ones before it
    Vec<Link<BuffInfoContainer>> BuffInfoContainers;
    Cards TargetCards;       // of the latest run
    Cards SkillDrewCards;    // drawn in the latest run of the card's skills, before this one
    Cards KeyDestroyedCard;  // whose greater cost the latest choice was made by
    Cards OldTargets;        // that the oldest was taken from
    Vec<ReplaceDataOptionValue> ReplaceIntData;
    int SelectCount = 0;  // how many the latest open-ended random choice took
    int IndividualId = -1, PublishedActiveSkillCount = -1;
    int AttachedTurn = 0;  // of "attach_skill": when it last gave a skill
    enum class Belongs : std::uint8_t { Deck, Hand, Field, Destroy, FusionIngredient, Spell, Count };
    EnumSet<Belongs> ExecutionBelongInfo;  // where the card lay when its condition held
    bool IsAttachedSkill = false, IsAttachedInplaySkill = false, IsResidentSkillStart = false, Used = false,
         UsedRandom = false, IsScanConditionOk = false, SelectCompleteFlag = false, IsInvoked = false,
         IsEvolutionEndStop = false, MakesFoil = false, IsNotAssignPublishedActiveSkillCount = false,
         HasTargetCards = false;

    RuleEvent<SkillProcessor&> OnSkillEnd;  // watchers follow the context's
    RuleEvent<SkillProcessor*> OnSkillStopStart;
};

// While it lives, the texts of the skill are read with this event.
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

// What a skill aims at: texts of the new style keep it in groups, and the main filter then reads "self".
template <class P>
bool AnyTargetFilter(const SkillDeclaration& skill, P&& fits) {
    auto const& apply = skill.ApplyFilterCollection;
    if (apply.ApplyAndFilter.empty()) return fits(apply.TargetFilter);
    return std::ranges::any_of(apply.ApplyAndFilter, [&](auto& piece) { return fits(piece.TargetFilter); });
}

// "Is it a Skill_guard?" counts subclasses, such as the online form.
template <class T>
T* As(SkillBase* skill) {
    return dynamic_cast<T*>(skill);
}
template <class T>
bool Is(const SkillBase& skill) {
    return dynamic_cast<const T*>(&skill) != nullptr;
}

// ---- making (skill_creator.cpp)
// A keyword that nobody knows was told when its text was read, and makes a skill that does nothing.
// "<-" finds the limits of the skills before it in the collection that it will join.
SkillBase& CreateSkill(BattleCardBase& owner, SkillBuildInfo&, const SkillCollectionBase& joins, bool isAttach = false,
                       SkillBase* attachedBy = nullptr);
SkillPreprocessBase* CreatePreprocess(SkillBase&, const PreprocessDeclaration&);
}  // namespace battle
