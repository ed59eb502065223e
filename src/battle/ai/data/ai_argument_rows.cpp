/*
 * Turns the text of a tag into the argument object that fits the tag's type. MakeArgument asks
 * NewArgument for an empty object of the right class and then lets it read the text. The class
 * comes from the effect rows first, then from the table here, and otherwise is the plain base
 * class.
 */
#include "battle/ai/data/ai_policy_arguments.h"
#include "battle/ai/effects/skills/grant_arguments.h"
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
// Gives each class a factory with the same signature, so that the table can hold them as plain
// function pointers.
template <class Argument>
static std::shared_ptr<AIScriptArgumentExpressions> New() {
    return std::make_shared<Argument>();
}
// Creates the argument object for a tag type. Types with effects have rows of their own (tags/rows); most others only
// have values.
static std::shared_ptr<AIScriptArgumentExpressions> NewArgument(AIPlayTagType type) {
    // An effect row takes precedence: a type that has one never reaches the table below.
    if (auto const* row = FindTagRow(type)) return std::make_shared<AIEffectArgument>(*row);
    using enum AIPlayTagType;
    static constexpr struct {
        std::shared_ptr<AIScriptArgumentExpressions> (*Make)();
        AIPlayTagTypes Types;
    } rows[] = {
        {New<AIFiltersArgument>,
         {Target, IgnoreTarget, PlayoutTarget, AttackByLife, FirstEvo, EvolveToOther, RemoveByDestroy, ForceAttackUnit,
          RallyCountPlus, GetOn, PlaySkipWithEvo, PlaySkipIfEvo, CannotPlay}},
        {New<AIOtherPlayBonus>, {AllyPlayBonus, EnemyPlayBonus}},
        {New<AIBonusForOthers>,
         {MemberBattleBonusRate, EnemyBattleBonusRate, OtherBreakBonus, OtherBanishBonus, OtherLeaveBonus,
          AllyPlayoutDamageBonus, MoveFirstBonus, PlayptnBaseStatsRate}},
        {New<AIBonusArgumentWithIgnoreInBattle>, {HandBonus, LeaveBonus, DiscardedBonus}},
        {New<AIFilteringActivateCountArgument>,
         {PlayActivateCount, AttackActivateCount, BreakActivateCount, BanishActivateCount, DamagedActivateCount,
          BuffActivateCounnt, HealActivateCount, NecromanceActivateCount, EvoActivateCount, SummonActivateCount}},
        {New<AIActivateCountTagArgument>, {TurnEndActivateCount}},
        {New<AIAllyDiscardBonus>, {AllyDiscardBonus}},
        {New<AIEmoteOnTurnTransition>, {EmoteOnTurnEnd}},
        {New<AIRemoveTag>, {RemoveTag}},
        {New<AIFusion>, {Fusion}},
        {New<AIGenerateTag>, {GenerateTag}},
        {New<AIModifyValue>, {ModifyDamage, ModifyHeal}},
    };
    // The first row with the type wins, so a type should stand in one row only.
    for (auto const& row : rows)
        if (row.Types.Has(type)) return row.Make();
    // A type without a row gets no error, just an object of the base class. A new type that needs
    // filters or other special arguments must be added above.
    return New<AIScriptArgumentExpressions>();
}
AIArgument MakeArgument(AIPlayTagType type, std::string_view text) {
    auto argument = NewArgument(type);
    argument->Init(text);
    return argument;
}
}  // namespace battle::ai
