// Tags that react to damage, heals, buffs, discards, Necromancy, and to cards that are destroyed or returned.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
// Builds the constant table for tags that answer an event, grouped by the kind of event. The same
// effect can have different slots from one row to the next: AttachTag is Select, Times, Word,
// AttachedTag for HealAttachTag, drops Times for NecromanceAttachTag, and is only Word,
// AttachedTag for BreakAttachTag. So a Layout must not be copied from another row just because the
// effect matches. DamagedBuff needs no Select slot, as its Range is Owner. ResonanceAttachTag
// shares a row as the Twin of NecromanceAttachTag, but the Resonance damage and heal rows stand
// apart because they set no Reach.
AITagRows ReactionTagRows() {
    using enum AIPlayTagType;
    using enum AITagSlot;
    using Effect = AITagEffect;
    using Range = AITagRange;
    using Reach = AITagReach;
    using Skill = AIScriptTokenArgType;
    using namespace selects;
    // The group a row belongs to does not decide its filters, so check each row. All Heal rows use
    // this constant, but among the Buff rows BuffShield, BuffToken, BuffEvo and BuffDraw keep the
    // default. The Damaged, Discard, Necromance and Resonance rows keep it too, while most
    // OtherDamaged rows do not. OtherDamagedSetMaxLife and BreakAddStack take plain Trigger.
    // Range::None does not settle it either: BuffRecoverPP and OtherBanishAddCemetery have that
    // range and still use TriggerThenTargets, whereas OtherDamagedSetMaxLife has it with Trigger.
    constexpr auto TriggerThenTargets = AITagFilters::TriggerThenTargets;
    // clang-format off
    static constexpr AITagRow rows[] = {
        {.Type = DamagedBonus, .Effect = Effect::Bonus, .Layout = {Value}, .Range = Range::None},
        {.Type = DamagedBuff, .Effect = Effect::Buff, .Layout = {Value, Value}, .Range = Range::Owner},
        {.Type = DamagedDamage, .Effect = Effect::Damage, .Layout = {Select, Value, Times}, .Reach = Reach::NoAmulets},
        {.Type = DamagedToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered},
        {.Type = DamagedHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = DamagedCantUnderAttack, .Effect = Effect::NotBeAttacked, .Range = Range::Owner},
        {.Type = OtherDamagedDamage, .Effect = Effect::Damage, .Layout = {Select, Value, Times}, .Reach = Reach::NoAmulets, .Filters = TriggerThenTargets},
        {.Type = OtherDamagedHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = OtherDamagedSetMaxLife, .Effect = Effect::SetMaxLife, .Layout = {Word, Value}, .Range = Range::None, .Filters = AITagFilters::Trigger},
        {.Type = OtherDamagedSubtractCountdown, .Effect = Effect::SubtractCountdown, .Layout = {Select, Value}, .Reach = Reach::CountdownAmulets, .Selects = All, .Filters = TriggerThenTargets},

        {.Type = HealDamage, .Effect = Effect::Damage, .Layout = {SelectIfAny, Value}, .Reach = Reach::NoAmulets, .Filters = TriggerThenTargets},
        {.Type = HealBuff, .Effect = Effect::Buff, .Layout = {SelectIfAny, Value, Value}, .Range = Range::All, .Reach = Reach::Buffable, .Filters = TriggerThenTargets},
        {.Type = HealToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered, .Filters = TriggerThenTargets},
        {.Type = HealHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = HealEvo, .Effect = Effect::Evo, .Range = Range::Owner, .Filters = TriggerThenTargets},
        {.Type = HealAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Times, Word, AttachedTag}, .Range = Range::All, .Filters = TriggerThenTargets},

        {.Type = BuffDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Filters = TriggerThenTargets},
        {.Type = BuffDestroy, .Effect = Effect::Destroy, .Layout = {Select}, .Range = Range::Inplay, .Filters = TriggerThenTargets},
        {.Type = BuffShield, .Effect = Effect::Shield, .Layout = {Select, DamageIfAny, StopTiming}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = BuffToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered},
        {.Type = BuffRecoverPP, .Effect = Effect::RecoverPp, .Layout = {Value}, .Range = Range::None, .Filters = TriggerThenTargets},
        {.Type = BuffRush, .Effect = Effect::GiveSkill, .Layout = {Select}, .Range = Range::All, .Reach = Reach::SkillHolders, .Selects = All, .Filters = TriggerThenTargets, .Word = Skill::RUSH},
        {.Type = BuffHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Filters = TriggerThenTargets},
        {.Type = BuffBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value, Word}, .Range = Range::All, .Reach = Reach::Buffable, .Filters = TriggerThenTargets},
        {.Type = BuffEvo, .Effect = Effect::Evo, .Range = Range::Owner},
        {.Type = BuffDraw, .Effect = Effect::Draw, .Layout = {Value}, .Range = Range::None},

        {.Type = BreakDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Filters = TriggerThenTargets},
        {.Type = BreakBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value}, .Range = Range::All, .Reach = Reach::Buffable, .Filters = TriggerThenTargets},
        {.Type = BreakDestroy, .Effect = Effect::Destroy, .Layout = {Select}, .Range = Range::Inplay, .Filters = TriggerThenTargets},
        {.Type = BreakHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = BreakAttachTag, .Effect = Effect::AttachTag, .Layout = {Word, AttachedTag}, .Range = Range::All, .Filters = TriggerThenTargets},
        {.Type = BreakAddStack, .Effect = Effect::AddStack, .Layout = {Value}, .Range = Range::Inplay, .Reach = Reach::OwnStacks, .Filters = AITagFilters::Trigger},
        {.Type = BounceDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Filters = TriggerThenTargets},
        {.Type = OtherBanishToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered, .Filters = TriggerThenTargets},
        {.Type = OtherBanishAddCemetery, .Effect = Effect::AddCemetery, .Layout = {Value}, .Range = Range::None, .Filters = TriggerThenTargets},

        {.Type = DiscardedToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered},
        {.Type = DiscardDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets},
        {.Type = DiscardHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All},

        {.Type = NecromanceDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets},
        {.Type = NecromanceHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = NecromanceAddCemetery, .Effect = Effect::AddCemetery, .Layout = {Value}, .Range = Range::None},
        {.Type = NecromanceAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Word, AttachedTag}, .Range = Range::All, .Twin = ResonanceAttachTag},
        {.Type = ResonanceDamage, .Effect = Effect::Damage, .Layout = {Select, Value}},
        {.Type = ResonanceHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Selects = All},
    };
    // clang-format on
    return rows;
}
}  // namespace battle::ai
