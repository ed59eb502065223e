// Tags that act before or after an attack. They belong to the attacker, the target or other cards.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
// The rows are static because the returned span and the table in FindTagRow point to them. A twin
// needs no row of its own: ClashDamage is found through the row of AttackDamage. `Layout` gives
// the order of the parameters at the end of a tag's text, so changing it changes how existing
// texts are read. AttackBuff, for example, expects a selection, two values and a word after its
// filters. Unused slots are Nothing. AttackBreakAttackTwice has no layout at all, so its value
// comes from `Number`, which is 2.
AITagRows AttackTagRows() {
    using enum AIPlayTagType;
    using enum AITagSlot;
    using Effect = AITagEffect;
    using Range = AITagRange;
    using Reach = AITagReach;
    using Skill = AIScriptTokenArgType;
    using namespace selects;
    // It is constexpr because the constexpr table below uses it. Rows with it read filters for the
    // trigger first; rows without `Filters` read them all as target filters. Omitted members have
    // a meaning as well: without `Selects`, a row allows all targets or random ones, so
    // AttackDestroy can hit at random, while AttackHeal with `All` can't. Without `Range`, leaders
    // and cards in play can be reached, so rows that must spare leaders name Inplay or AllyInplay.
    // Token rows are Unfiltered because their filters are read as card ids. AttackQuick and
    // AttackKiller name their keyword in `Word`, as their layout has no slot for it.
    constexpr auto TriggerThenTargets = AITagFilters::TriggerThenTargets;
    // clang-format off
    static constexpr AITagRow rows[] = {
        {.Type = AttackDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Twin = ClashDamage},
        {.Type = AttackDestroy, .Effect = Effect::Destroy, .Layout = {Select}, .Range = Range::Inplay},
        {.Type = ClashDestroy, .Effect = Effect::Destroy, .Range = Range::Inplay},
        {.Type = AttackBanish, .Effect = Effect::Banish, .Layout = {Select}, .Range = Range::Inplay, .Twin = ClashBanish},
        {.Type = AttackShield, .Effect = Effect::Shield, .Layout = {Select, DamageIfAny, StopTiming}, .Reach = Reach::NoAmulets, .Selects = All, .Twin = ClashShield},
        {.Type = AttackDamageClip, .Effect = Effect::DamageClip, .Layout = {Select, DamageIfAny, StopTiming, Value}, .Reach = Reach::NoAmulets, .Selects = All, .Twin = ClashDamageClip},

        {.Type = AttackBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value, Word}, .Reach = Reach::Buffable, .Selects = All},
        {.Type = ClashBuff, .Effect = Effect::Buff, .Layout = {Value, Value, Word}, .Reach = Reach::Buffable},
        {.Type = AttackSetStatus, .Effect = Effect::SetStatus, .Layout = {Select, Value, Value}, .Range = Range::Inplay, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = AttackAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Word, AttachedTag}, .Range = Range::All, .Selects = All},
        {.Type = AttackDiscard, .Effect = Effect::Discard, .Layout = {Select, Times}, .Range = Range::AllyHand},
        {.Type = AttackSubtractCountdown, .Effect = Effect::SubtractCountdown, .Layout = {Select, Value}, .Range = Range::AllyInplay, .Reach = Reach::CountdownAmulets, .Selects = All},
        {.Type = AttackAttackableCount, .Effect = Effect::AttackableCount, .Layout = {Select, Value}, .Range = Range::Inplay, .Reach = Reach::Followers, .Selects = All},
        {.Type = AttackEvo, .Effect = Effect::Evo, .Layout = {Select}, .Range = Range::AllyInplay, .Reach = Reach::Followers, .Selects = All},
        {.Type = AttackToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered, .Twin = ClashToken},
        {.Type = AttackHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All, .Twin = ClashHeal},
        {.Type = AttackQuick, .Effect = Effect::GiveSkill, .Layout = {Select}, .Range = Range::All, .Reach = Reach::Followers, .Selects = All, .Word = Skill::QUICK},
        {.Type = AttackKiller, .Effect = Effect::GiveSkill, .Layout = {Select}, .Range = Range::All, .Reach = Reach::Followers, .Selects = All, .Word = Skill::KILLER, .Twin = ClashKiller},
        {.Type = AttackRemoveSkill, .Effect = Effect::RemoveSkill, .Layout = {Select}, .Selects = All, .Twin = ClashRemoveSkill},

        {.Type = OtherAttackBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value, Word}, .Reach = Reach::Buffable, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = OtherAttackDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Filters = TriggerThenTargets},
        {.Type = OtherAttackHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = OtherAttackToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered, .Filters = TriggerThenTargets},
        {.Type = OtherAttackAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Word, AttachedTag}, .Range = Range::Everywhere, .Selects = All, .Filters = TriggerThenTargets},

        {.Type = AfterAttackEvo, .Effect = Effect::Evo, .Layout = {Select}, .Range = Range::AllyInplay, .Reach = Reach::Followers, .Filters = TriggerThenTargets},
        {.Type = AfterAttackHeal, .Effect = Effect::Heal, .Layout = {Value}, .Reach = Reach::NoAmulets, .Filters = TriggerThenTargets},
        {.Type = AfterAttackDraw, .Effect = Effect::Draw, .Layout = {Value}, .Range = Range::None, .Filters = AITagFilters::Trigger},
        {.Type = AttackBreakDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets},
        {.Type = AttackBreakEvo, .Effect = Effect::Evo, .Range = Range::Actor},
        {.Type = AttackBreakRecoverPp, .Effect = Effect::RecoverPp, .Layout = {Value}, .Range = Range::None},
        {.Type = AttackBreakAttackTwice, .Effect = Effect::AttackableCount, .Range = Range::Owner, .Number = 2},
        {.Type = AfterClashHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = AfterClashDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets},
    };
    // clang-format on
    return rows;
}
}  // namespace battle::ai
