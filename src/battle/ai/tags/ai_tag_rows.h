// What each type of tag does: a row names its effect, how its text is read and whom it may reach. When it acts follows
// from its family (ai_tag_occasions.h). Each group's rows lie in a file of their own, in the folder `rows`.
#pragma once
#include "battle/ai/effects/skills/skill_effects.h"
#include "battle/ai/tags/ai_tag_arguments.h"

namespace battle::ai {
// clang-format off
#define AI_TAG_EFFECTS(X) \
    X(None) X(Damage) X(Heal) X(Buff) X(HandBuff) X(SetStatus) X(SetMaxStatus) X(SetMaxLife) X(Destroy) X(Banish) \
    X(Bounce) X(Metamorphose) X(HandMetamorphose) X(SubtractCountdown) X(GiveSkill) X(RemoveKeywordSkill) \
    X(RemoveSkill) X(BanAttack) X(NotBeAttacked) X(AttackableCount) X(RecoverAttackableCount) X(ModifyConsumeEp) \
    X(Shield) X(DamageCut) X(DamageClip) X(LifeLowerLimit) X(ChangeClass) X(ChangeTribe) X(ChangeCost) X(Spellboost) \
    X(AddStack) X(Stack) X(Evo) X(Discard) X(SummonHandCard) X(Token) X(TokenDraw) X(Reanimate) X(Draw) X(AddDeck) \
    X(AddCemetery) X(RecoverPp) X(RecoverOwnPp) X(Select) X(AttachTag) X(RemoveTag) X(FreeAttack) \
    X(Bonus) X(RemoveByBanish) X(RemoveByDestroy) X(CannotPlay) X(CopyTag) X(AttachStyle)
// clang-format on
#define AI_TAG_EFFECT(name) name,
enum class AITagEffect : std::uint8_t { AI_TAG_EFFECTS(AI_TAG_EFFECT) Count };
#undef AI_TAG_EFFECT
std::string_view ToString(AITagEffect);

// The fixed parameters, which stand at the end of a text, behind the filters.
enum class AITagSlot : std::uint8_t {
    Nothing,
    Select,       // how the targets are chosen
    SelectIfAny,  // all of them, if it isn't said
    Times,        // how many of them, or how often
    TimesIfAny,   // a number or calculation may stand there, or nothing
    Value,        // a number or card id; the first and the second are kept apart
    Word,         // TEMP, COST_ADD, a class, a ban ...
    Turn,         // at whose turn's end or start
    SideIfAny,    // whose tokens
    DamageIfAny,  // which damage a barrier holds off
    StopTiming,   // when it ends
    AttachedTag,  // { type } { argument } { condition }, behind all others
    SelectLogic,  // { logic }, likewise
    RangeIfAny,   // behind a value: up to which damage a clip works
    Timings,      // one or more: of the abilities that are copied
    Style,        // the whole text: a rule for the opponent's play
};
using AITagLayout = std::array<AITagSlot, 5>;

enum class AITagFilters : std::uint8_t {
    Targets,             // whom it reaches
    TriggerThenTargets,  // whose event it answers, then whom it reaches; without the latter: its owner
    Trigger,             // whose event it answers
    TokensAfterTrigger,  // card ids and filters, perhaps after a set for the trigger
};
enum class AITagRange : std::uint8_t {
    None,   // it needs no target
    Owner,  // whatever its filters say
    LeadersAndInplay,
    Inplay,
    AllyInplay,
    AllyHand,
    All,         // the opponent's hand, too
    Everywhere,  // and the other hand
    Actor,       // whose move it is
};
// What is left of the cards that have passed the filters.
enum class AITagReach : std::uint8_t {
    Filtered,
    Unfiltered,  // the filters mean something else
    NoAmulets,
    Buffable,  // nor leaders, if it changes the attack
    Followers,
    SkillHolders,  // followers, if only those can have the keyword
    Unevolved,     // followers
    CountdownAmulets,
    Spellboosted,
    OwnStacks,
    OthersInHand,
    OtherFollowersInHand,
};

namespace selects {  // which ways of choosing a row allows
inline constexpr std::uint8_t Random = 1, All = 2, Single = 4, Multi = 8, Second = 16, First = 64, Oldest = 128,
                              Targets = Single | Second;
}
struct AITagRow {
    AIPlayTagType Type = AIPlayTagType::None;
    AITagEffect Effect = AITagEffect::None;
    AITagLayout Layout = {};
    AITagRange Range = AITagRange::LeadersAndInplay;
    AITagReach Reach = AITagReach::Filtered;
    std::uint8_t Selects = selects::All | selects::Random;
    AITagFilters Filters = AITagFilters::Targets;
    AIScriptTokenArgType Word = AIScriptTokenArgType::NONE;  // what its text does not say: the keyword it gives
    AIPlayTagType Twin = AIPlayTagType::None;                // another type that does the same on another occasion
    bool IsValueBlind = false;                               // its numbers may not ask about the move
    bool IsRuleBased = false;                                // a choice goes by the effect's own rule
    bool MayChooseSelf = false;                              // its owner counts among the targets of a choice
    int Number = 0;                                          // the value, if its text has none
};
using AITagRows = std::span<const AITagRow>;
AITagRows PlayTagRows();
AITagRows AttackTagRows();
AITagRows EvolutionTagRows();
AITagRows SummonTagRows();
AITagRows TurnTagRows();
AITagRows LeavingTagRows();
AITagRows ReactionTagRows();
AITagRows MechanicTagRows();
const AITagRow* FindTagRow(AIPlayTagType);  // none: such tags only answer questions

struct AIPolicyData;
struct AITagCall;
// The argument of every tag that has a row. (ai_effect_argument.cpp)
struct AIEffectArgument final : AITagArgument {
    explicit AIEffectArgument(const AITagRow& row) : Row(row) {}
    void InitExpressions(std::string_view) override;
    void CreateLegalSelectTypes() override;
    const bool* IsAllyTurn() const override { return Turn == AIScriptTokenArgType::NONE ? nullptr : &_isAllyTurn; }
    using AITagArgument::Execute;
    void Execute(AIVirtualCard& tagOwner, AIVirtualField&, const PlayPtn& playPtn,
                 AISituationInfo* situation) const override {
        Run(tagOwner, nullptr, playPtn, situation);
    }
    // Finds the targets and applies the effect. (ai_tag_effects.cpp)
    void Run(AIVirtualCard& tagOwner, AIVirtualCard* trigger, const PlayPtn&, AISituationInfo*) const;
    AITagCall CallOf(AIVirtualCard& tagOwner, AIVirtualCard* trigger, const PlayPtn&, AISituationInfo*) const;
    bool IsSelectLegal() const;  // one that is not does nothing: it was told when the text was read

    bool IsTrigger(AIVirtualCard* trigger, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;
    AICardList GetTargets(AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;
    bool IsMatching(AIVirtualCard&, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;  // as a target
    int GetSelectCount(AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;  // of targets, or of hits
    int GetTargetCount(AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;  // how many are to be chosen
    int GetValue(int which, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;  // truncated

    const AITagRow& Row;
    AITokenList TriggerFilters, Filters;
    AIScriptTokenArgType SelectType = AIScriptTokenArgType::ALL_SELECT, Word = AIScriptTokenArgType::NONE,
                         Side = AIScriptTokenArgType::NONE, Turn = AIScriptTokenArgType::NONE,
                         DamageType = AIScriptTokenArgType::ALL_DAMAGE;
    AIScriptTokenArgType ReferenceSelectedTargetType = AIScriptTokenArgType::NONE;  // whose choice its filters name
    std::vector<AIScriptTokenArgType> StopTimings;  // or those of the abilities that are copied
    const Piece* Values[2] = {};
    const Piece* SelectCount = nullptr;
    const Piece* ClipRange = nullptr;
    const AIPlayTag* AttachedTag = nullptr;
    std::shared_ptr<const AIPolicyData> AttachedStyle;
    std::optional<AISelectLogicArgument> SelectLogic;
    bool IsForbiddenSelectedTarget = false;  // not the card that the move's other choice has taken
    bool IsWordNegated = false;

private:
    bool Take(AITagSlot, const Piece&);  // false: an optional parameter that is not there
    void ReadFilters(std::size_t end);
    bool _isAllyTurn = false;
};
const AIEffectArgument* EffectArgumentOf(const AIPlayTag&);  // none: its type has no row

// ---- running (ai_tag_effects.cpp)
struct AITagCall : AIEffectCall {
    const AIEffectArgument& Argument;
    AIVirtualCard* Trigger;  // whose event it answers
    int Value(int which = 0) const { return Argument.GetValue(which, Owner, Pattern, Situation); }
    int Times() const { return SelectType == AIScriptTokenArgType::RANDOM_MULTI_SELECT ? 1 : SelectCount; }  // of hits
};
struct AITagEffectRow {
    AITagEffect Effect;
    void (*Run)(const AITagCall&);
    AIRemovalType RemovalType = AIRemovalType::None;  // of the targets it chooses
};
AIBarrierGift BarrierOf(const AIEffectArgument&, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*);
const AITagEffectRow* FindTagEffect(AITagEffect);  // none: only for None
// What would be left of a target's life. True: the effect can tell.
bool PredictLife(const AITagCall&, AIVirtualCard& target, LifeRecord&);
}  // namespace battle::ai
