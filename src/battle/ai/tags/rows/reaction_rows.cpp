// Tags that react to damage, heals, buffs, discards, Necromancy, and to cards that are destroyed or returned.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
AITagRows ReactionTagRows() {
    using enum AIPlayTagType;
    using enum AITagSlot;
    using Effect = AITagEffect;
    using Range = AITagRange;
    using Reach = AITagReach;
    using Skill = AIScriptTokenArgType;
    using namespace selects;
    constexpr auto Answer = AITagFilters::TriggerThenTargets;
    // clang-format off
    static constexpr AITagRow rows[] = {
        {.Type = DamagedBonus, .Effect = Effect::Bonus, .Layout = {Value}, .Range = Range::None},
        {.Type = DamagedBuff, .Effect = Effect::Buff, .Layout = {Value, Value}, .Range = Range::Owner},
        {.Type = DamagedDamage, .Effect = Effect::Damage, .Layout = {Select, Value, Times}, .Reach = Reach::NoAmulets},
        {.Type = DamagedToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered},
        {.Type = DamagedHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = DamagedCantUnderAttack, .Effect = Effect::NotBeAttacked, .Range = Range::Owner},
        {.Type = OtherDamagedDamage, .Effect = Effect::Damage, .Layout = {Select, Value, Times}, .Reach = Reach::NoAmulets, .Filters = Answer},
        {.Type = OtherDamagedHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All, .Filters = Answer},
        {.Type = OtherDamagedSetMaxLife, .Effect = Effect::SetMaxLife, .Layout = {Word, Value}, .Range = Range::None, .Filters = AITagFilters::Trigger},
        {.Type = OtherDamagedSubtractCountdown, .Effect = Effect::SubtractCountdown, .Layout = {Select, Value}, .Reach = Reach::CountdownAmulets, .Selects = All, .Filters = Answer},

        {.Type = HealDamage, .Effect = Effect::Damage, .Layout = {SelectIfAny, Value}, .Reach = Reach::NoAmulets, .Filters = Answer},
        {.Type = HealBuff, .Effect = Effect::Buff, .Layout = {SelectIfAny, Value, Value}, .Range = Range::All, .Reach = Reach::Buffable, .Filters = Answer},
        {.Type = HealToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered, .Filters = Answer},
        {.Type = HealHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Selects = All, .Filters = Answer},
        {.Type = HealEvo, .Effect = Effect::Evo, .Range = Range::Owner, .Filters = Answer},
        {.Type = HealAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Times, Word, AttachedTag}, .Range = Range::All, .Filters = Answer},

        {.Type = BuffDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Filters = Answer},
        {.Type = BuffDestroy, .Effect = Effect::Destroy, .Layout = {Select}, .Range = Range::Inplay, .Filters = Answer},
        {.Type = BuffShield, .Effect = Effect::Shield, .Layout = {Select, DamageIfAny, StopTiming}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = BuffToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered},
        {.Type = BuffRecoverPP, .Effect = Effect::RecoverPp, .Layout = {Value}, .Range = Range::None, .Filters = Answer},
        {.Type = BuffRush, .Effect = Effect::GiveSkill, .Layout = {Select}, .Range = Range::All, .Reach = Reach::SkillHolders, .Selects = All, .Filters = Answer, .Word = Skill::RUSH},
        {.Type = BuffHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Filters = Answer},
        {.Type = BuffBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value, Word}, .Range = Range::All, .Reach = Reach::Buffable, .Filters = Answer},
        {.Type = BuffEvo, .Effect = Effect::Evo, .Range = Range::Owner},
        {.Type = BuffDraw, .Effect = Effect::Draw, .Layout = {Value}, .Range = Range::None},

        {.Type = BreakDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Filters = Answer},
        {.Type = BreakBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value}, .Range = Range::All, .Reach = Reach::Buffable, .Filters = Answer},
        {.Type = BreakDestroy, .Effect = Effect::Destroy, .Layout = {Select}, .Range = Range::Inplay, .Filters = Answer},
        {.Type = BreakHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All, .Filters = Answer},
        {.Type = BreakAttachTag, .Effect = Effect::AttachTag, .Layout = {Word, AttachedTag}, .Range = Range::All, .Filters = Answer},
        {.Type = BreakAddStack, .Effect = Effect::AddStack, .Layout = {Value}, .Range = Range::Inplay, .Reach = Reach::OwnStacks, .Filters = AITagFilters::Trigger},
        {.Type = BounceDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Filters = Answer},
        {.Type = OtherBanishToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered, .Filters = Answer},
        {.Type = OtherBanishAddCemetery, .Effect = Effect::AddCemetery, .Layout = {Value}, .Range = Range::None, .Filters = Answer},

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
