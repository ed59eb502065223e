// Tags that act when a card comes into play: its own and those of other cards.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
// Builds the constant table for tags tied to a card coming into play. Rows for the card's own
// arrival come first, with Stack at their end, and keep the default filters. The OtherSummon rows
// follow, and each of them sets trigger filters, either directly or through the keyword helper.
// Several effects appear in both halves with small differences: SummonEvo ranges over the owner,
// OtherSummonEvo over followers among the allies in play. The static array outlives the call.
AITagRows SummonTagRows() {
    using enum AIPlayTagType;
    using enum AITagSlot;
    using Effect = AITagEffect;
    using Range = AITagRange;
    using Reach = AITagReach;
    using Skill = AIScriptTokenArgType;
    using namespace selects;
    // The helper below reads this without capturing it, and the table uses it in a constant
    // initializer; both work because it is constexpr.
    constexpr auto TriggerThenTargets = AITagFilters::TriggerThenTargets;
    // Serves the OtherSummon keyword rows only. Gives(Skill::KILLER, OtherSummonKiller) yields a
    // GiveSkill row with Type OtherSummonKiller and Word KILLER. SummonRush matches these rows in
    // everything but its Type and the missing Filters, and is written out for that reason: made
    // with this helper, it would gain trigger filters.
    constexpr auto Gives = [](Skill keyword, AIPlayTagType type) {
        // The slot is SelectIfAny, not the plain Select that OtherSummonBuff and OtherSummonHeal
        // use, so keep the two apart when a row moves between the helper and the table. The fields
        // must stay in the order in which AITagRow declares them.
        return AITagRow{.Type = type,
                        .Effect = Effect::GiveSkill,
                        .Layout = {SelectIfAny},
                        .Range = Range::All,
                        .Reach = Reach::SkillHolders,
                        .Selects = All,
                        .Filters = TriggerThenTargets,
                        .Word = keyword};
    };
    // clang-format off
    static constexpr AITagRow rows[] = {
        {.Type = SummonDamage, .Effect = Effect::Damage, .Layout = {SelectIfAny, Value}},
        {.Type = SummonHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All, .IsValueBlind = true},
        {.Type = SummonDestroy, .Effect = Effect::Destroy, .Layout = {Select, Times}, .Selects = Random | Multi},
        {.Type = SummonBanish, .Effect = Effect::Banish, .Layout = {Select}, .Range = Range::Inplay},
        {.Type = SummonBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value, Word}, .Range = Range::All, .Reach = Reach::Buffable, .Selects = All | First},
        {.Type = SummonRush, .Effect = Effect::GiveSkill, .Layout = {SelectIfAny}, .Range = Range::All, .Reach = Reach::SkillHolders, .Selects = All, .Word = Skill::RUSH},
        {.Type = SummonEvo, .Effect = Effect::Evo, .Range = Range::Owner},
        {.Type = SummonRecoverPp, .Effect = Effect::RecoverPp, .Layout = {Value}, .Range = Range::None},
        {.Type = SummonAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Word, AttachedTag}, .Range = Range::All, .Selects = All | First},
        {.Type = Stack, .Effect = Effect::Stack, .Layout = {Value}, .Range = Range::None},

        {.Type = OtherSummonDamage, .Effect = Effect::Damage, .Layout = {SelectIfAny, Value}, .Reach = Reach::NoAmulets, .Filters = TriggerThenTargets},
        Gives(Skill::RUSH, OtherSummonRush),
        Gives(Skill::GUARD, OtherSummonGuard),
        Gives(Skill::QUICK, OtherSummonQuick),
        Gives(Skill::KILLER, OtherSummonKiller),
        {.Type = OtherSummonBanish, .Effect = Effect::Banish, .Layout = {Select}, .Range = Range::Inplay, .Filters = TriggerThenTargets},
        {.Type = OtherSummonHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All, .Filters = TriggerThenTargets, .IsValueBlind = true},
        {.Type = OtherSummonBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value, Word}, .Range = Range::All, .Reach = Reach::Buffable, .Selects = All | First, .Filters = TriggerThenTargets},
        {.Type = OtherSummonEvo, .Effect = Effect::Evo, .Range = Range::AllyInplay, .Reach = Reach::Followers, .Filters = TriggerThenTargets},
        {.Type = OtherSummonDamageCut, .Effect = Effect::DamageCut, .Layout = {Select, DamageIfAny, StopTiming, Value}, .Reach = Reach::NoAmulets, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = OtherSummonDamageClip, .Effect = Effect::DamageClip, .Layout = {Select, DamageIfAny, StopTiming, Value}, .Reach = Reach::NoAmulets, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = OtherSummonSubtractCountdown, .Effect = Effect::SubtractCountdown, .Layout = {Select, Value}, .Range = Range::Inplay, .Reach = Reach::CountdownAmulets, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = OtherSummonAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Word, AttachedTag}, .Range = Range::All, .Selects = All | First, .Filters = TriggerThenTargets},
    };
    // clang-format on
    return rows;
}
}  // namespace battle::ai
