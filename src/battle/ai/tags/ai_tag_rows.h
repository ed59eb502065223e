// What each type of tag does. A row names its effect, how its text is read and which cards it may reach. The tag's
// family decides when it acts (ai_tag_occasions.h). Each group of rows has its own file in the folder `rows`.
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

// The fixed parameters. They are at the end of a text, after the filters.
enum class AITagSlot : std::uint8_t {
    Nothing,
    Select,       // how the targets are chosen
    SelectIfAny,  // the same, but optional; default: all targets
    Times,        // how many targets, or how often
    TimesIfAny,   // the same, but optional
    Value,        // a number or card id; there may be two
    Word,         // TEMP, COST_ADD, a class, a ban ...
    Turn,         // ALLY, OPPONENT or BOTH: in whose turns it acts
    SideIfAny,    // the side that gets the tokens
    DamageIfAny,  // which damage a barrier stops
    StopTiming,   // when it ends
    AttachedTag,  // { type } { argument } { condition }, after all others
    SelectLogic,  // { logic }, after all others
    RangeIfAny,   // after a value: a clip doesn't change damage above this
    Timings,      // one or more: when the copied abilities act
    Style,        // the whole text is a rule for the AI's style
};
using AITagLayout = std::array<AITagSlot, 5>;

enum class AITagFilters : std::uint8_t {
    Targets,             // which cards it reaches
    TriggerThenTargets,  // first for the trigger, then for the targets; without target filters, it reaches its owner
    Trigger,             // which cards trigger it
    TokensAfterTrigger,  // card ids and filters; filters for the trigger may come first
};
enum class AITagRange : std::uint8_t {
    None,   // needs no target
    Owner,  // only the tag's owner; filters are ignored
    LeadersAndInplay,
    Inplay,
    AllyInplay,
    AllyHand,
    All,         // leaders, cards in play and the ally hand
    Everywhere,  // the same, and the enemy hand
    Actor,       // the card that makes the move
};
// Which of the filtered cards it can reach.
enum class AITagReach : std::uint8_t {
    Filtered,
    Unfiltered,  // the effect reads the filters itself, for example as card ids
    NoAmulets,
    Buffable,  // no amulets, and no leaders if it changes attack
    Followers,
    SkillHolders,  // only followers, if the keyword is only for them
    Unevolved,     // only followers
    CountdownAmulets,
    Spellboosted,
    OwnStacks,
    OthersInHand,
    OtherFollowersInHand,
};

// The kinds of selection that a row allows. The bits are in the order of the words from RANDOM_SELECT on.
namespace selects {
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
    AIScriptTokenArgType Word = AIScriptTokenArgType::NONE;  // the keyword it gives, if its text doesn't name one
    AIPlayTagType Twin = AIPlayTagType::None;                // does the same at another time; its tags share this row
    bool IsValueBlind = false;                               // its numbers can't refer to the move
    bool IsRuleBased = false;                                // choices follow the effect's own rule
    bool MayChooseSelf = false;                              // its owner can be chosen, too
    int Number = 0;                                          // the value if its text has none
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
const AITagRow* FindTagRow(AIPlayTagType);  // null: such tags only answer questions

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
    bool IsSelectLegal() const;  // if not, it does nothing; this was logged when the text was read

    bool IsTrigger(AIVirtualCard* trigger, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;
    AICardList GetTargets(AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;
    bool IsMatching(AIVirtualCard&, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;  // as a target
    int GetSelectCount(AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;       // targets or hits
    int GetTargetCount(AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;       // cards to choose
    int GetValue(int which, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*) const;  // truncated

    const AITagRow& Row;
    AITokenList TriggerFilters, Filters;
    AIScriptTokenArgType SelectType = AIScriptTokenArgType::ALL_SELECT, Word = AIScriptTokenArgType::NONE,
                         Side = AIScriptTokenArgType::NONE, Turn = AIScriptTokenArgType::NONE,
                         DamageType = AIScriptTokenArgType::ALL_DAMAGE;
    AIScriptTokenArgType ReferenceSelectedTargetType = AIScriptTokenArgType::NONE;  // the choice its filters refer to
    std::vector<AIScriptTokenArgType> StopTimings;  // when a barrier ends; for CopyTag, which abilities are copied
    const Piece* Values[2] = {};
    const Piece* SelectCount = nullptr;
    const Piece* ClipRange = nullptr;
    const AIPlayTag* AttachedTag = nullptr;
    std::shared_ptr<const AIPolicyData> AttachedStyle;
    std::optional<AISelectLogicArgument> SelectLogic;
    bool IsForbiddenSelectedTarget = false;  // the card of the move's other choice can't be taken
    bool IsWordNegated = false;

private:
    bool Take(AITagSlot, const Piece&);  // false: an optional parameter is missing
    void ReadFilters(std::size_t end);
    bool _isAllyTurn = false;
};
const AIEffectArgument* EffectArgumentOf(const AIPlayTag&);  // null: its type has no row

// ---- running (ai_tag_effects.cpp)
struct AITagCall : AIEffectCall {
    const AIEffectArgument& Argument;
    AIVirtualCard* Trigger;  // the card that triggered it
    int Value(int which = 0) const { return Argument.GetValue(which, Owner, Pattern, Situation); }
    int Times() const { return SelectType == AIScriptTokenArgType::RANDOM_MULTI_SELECT ? 1 : SelectCount; }  // of hits
};
struct AITagEffectRow {
    AITagEffect Effect;
    void (*Run)(const AITagCall&);
    AIRemovalType RemovalType = AIRemovalType::None;  // what happens to the chosen targets
};
AIBarrierText BarrierOf(const AIEffectArgument&, AIVirtualCard& tagOwner, const PlayPtn&, AISituationInfo*);
const AITagEffectRow* FindTagEffect(AITagEffect);  // null only for None
// Predicts a target's remaining life. Returns false if the effect can't tell.
bool PredictLife(const AITagCall&, AIVirtualCard& target, LifeRecord&);
}  // namespace battle::ai
