// Tags that act when a card is played: its own and those of other cards.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
// Builds the constant table for tags tied to playing a card. Each Play row also names a Fanfare
// type as its Twin, so one row describes the pair and an edit to it concerns both. A Fanfare type
// gets a row of its own only where no Play type is paired with it, as with FanfareRemoveGuard.
// Keyword rows come from a helper that takes both types. The OtherPlay rows close the table; they
// have no Twin and add trigger filters. Fields left out fall back to the defaults in AITagRow, and
// the static array outlives the call.
AITagRows PlayTagRows() {
    using enum AIPlayTagType;
    using enum AITagSlot;
    using Effect = AITagEffect;
    using Range = AITagRange;
    using Reach = AITagReach;
    using Skill = AIScriptTokenArgType;
    using namespace selects;
    // Chosen leaves out Random, so PlayHeal and PlaySpellboost do not list random selection, while
    // PlayDestroy and PlayChangeCost do through AnyTarget. PlayDamage adds one more flag with
    // AnyTarget | Oldest. Rows that need Single, such as PlayHandBuff and PlayDiscard, write their
    // flags out, since neither mask holds it. Changing a mask changes every row that names it, and
    // AnyTarget also reaches the keyword rows through the helper below. The cast turns the result
    // of | back into eight bits; a flag above bit 7 would be lost without a warning.
    constexpr auto AnyTarget = std::uint8_t(All | Random | Targets), Chosen = std::uint8_t(All | Targets);
    // For the OtherPlay rows that act on cards. OtherPlayRecoverPp takes plain Trigger instead:
    // its Layout is just a Value and its Range is None, so there are no targets to filter.
    // PlayToken uses a third value, TokensAfterTrigger. The other Play and Fanfare rows leave
    // Filters at the default.
    constexpr auto TriggerThenTargets = AITagFilters::TriggerThenTargets;
    // Makes one keyword row for a Play type and its Fanfare twin. Gives(Skill::RUSH, PlayRush,
    // FanfareRush) yields Type PlayRush, Word RUSH and Twin FanfareRush. The last two parameters
    // have the same type, so the compiler does not notice if they are swapped.
    // FanfareForceTargeting has no Play partner: it goes in as the main type, with None as the
    // twin. The lambda has to work in constant expressions, because the table it fills is
    // constexpr.
    constexpr auto Gives = [](Skill keyword, AIPlayTagType type, AIPlayTagType twin) {
        // What is set here holds for all the keyword rows at once, so a keyword that needs another
        // range or reach must get a full row. OtherPlayQuick is such a case: it gives QUICK too,
        // but needs Filters, which this helper does not set, and has neither a TimesIfAny slot nor
        // a Twin. FanfareRemoveGuard also fixes Word to GUARD, yet its effect is
        // RemoveKeywordSkill. Do not confuse the Word field with the Word slot: PlayBanAttack
        // lists the slot in its Layout and leaves the field alone.
        return AITagRow{.Type = type,
                        .Effect = Effect::GiveSkill,
                        .Layout = {Select, TimesIfAny},
                        .Range = Range::All,
                        .Reach = Reach::SkillHolders,
                        .Selects = AnyTarget,
                        .Word = keyword,
                        .Twin = twin};
    };
    // clang-format off
    static constexpr AITagRow rows[] = {
        {.Type = PlayDamage, .Effect = Effect::Damage, .Layout = {Select, Value, Times}, .Reach = Reach::NoAmulets, .Selects = AnyTarget | Oldest, .Twin = FanfareDamage},
        {.Type = PlayDestroy, .Effect = Effect::Destroy, .Layout = {Select, TimesIfAny}, .Range = Range::Inplay, .Selects = AnyTarget, .Twin = FanfareDestroy},
        {.Type = PlayBanish, .Effect = Effect::Banish, .Layout = {Select, TimesIfAny}, .Range = Range::Inplay, .Selects = AnyTarget, .Twin = FanfareBanish},
        {.Type = PlayBounce, .Effect = Effect::Bounce, .Layout = {Select, TimesIfAny}, .Range = Range::Inplay, .Selects = AnyTarget, .Twin = FanfareBounce},
        {.Type = PlayMetamorphose, .Effect = Effect::Metamorphose, .Layout = {Select, Value}, .Range = Range::Inplay, .Selects = AnyTarget, .Twin = FanfareMetamorphose},
        {.Type = PlayHandMetamorphose, .Effect = Effect::HandMetamorphose, .Layout = {Select, Value}, .Range = Range::AllyHand, .Reach = Reach::OthersInHand, .Selects = AnyTarget, .Twin = FanfareHandMetamorphose},

        {.Type = PlayBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value, Word}, .Range = Range::Inplay, .Reach = Reach::Buffable, .Selects = AnyTarget, .Twin = FanfareBuff},
        {.Type = PlayHandBuff, .Effect = Effect::HandBuff, .Layout = {Select, Value, Value}, .Range = Range::AllyHand, .Reach = Reach::OtherFollowersInHand, .Selects = All | Random | Single, .Twin = FanfareHandBuff, .IsRuleBased = true},
        {.Type = PlaySetMaxStatus, .Effect = Effect::SetMaxStatus, .Layout = {Select, Value, Value}, .Range = Range::All, .Reach = Reach::Buffable, .Selects = Chosen, .Twin = FanfareSetMaxStatus},
        {.Type = PlayHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = Chosen, .Twin = FanfareHeal},
        {.Type = PlaySpellboost, .Effect = Effect::Spellboost, .Layout = {Select, Value}, .Range = Range::AllyHand, .Reach = Reach::Spellboosted, .Selects = Chosen, .Twin = FanfareSpellboost, .IsRuleBased = true},
        {.Type = PlayChangeCost, .Effect = Effect::ChangeCost, .Layout = {Select, Word, Value}, .Range = Range::AllyHand, .Selects = AnyTarget, .Twin = FanfareChangeCost, .IsRuleBased = true},
        {.Type = PlaySubtractCountdown, .Effect = Effect::SubtractCountdown, .Layout = {Select, Value}, .Range = Range::Inplay, .Reach = Reach::CountdownAmulets, .Selects = Chosen, .Twin = FanfareSubtractCountdown},
        {.Type = PlayRecoverPP, .Effect = Effect::RecoverOwnPp, .Layout = {Value}, .Range = Range::None, .Twin = FanfareRecoverPp},

        Gives(Skill::SNEAK, PlaySneak, FanfareSneak),
        Gives(Skill::QUICK, PlayQuick, FanfareQuick),
        Gives(Skill::RUSH, PlayRush, FanfareRush),
        Gives(Skill::GUARD, PlayGuard, FanfareGuard),
        Gives(Skill::DRAIN, PlayDrain, FanfareDrain),
        Gives(Skill::KILLER, PlayKiller, FanfareKiller),
        Gives(Skill::UNTOUCHABLE, PlayUntouchable, FanfareUntouchable),
        Gives(Skill::IGNORE_GUARD, PlayIgnoreGuard, FanfareIgnoreGuard),
        Gives(Skill::FORCE_TARGETING, FanfareForceTargeting, None),
        {.Type = FanfareRemoveGuard, .Effect = Effect::RemoveKeywordSkill, .Layout = {Select}, .Range = Range::All, .Reach = Reach::Followers, .Selects = All, .Word = Skill::GUARD},
        {.Type = PlayRemoveSkill, .Effect = Effect::RemoveSkill, .Layout = {Select}, .Range = Range::Inplay, .Selects = AnyTarget, .Twin = FanfareRemoveSkill},
        {.Type = PlayBanAttack, .Effect = Effect::BanAttack, .Layout = {Select, Word}, .Range = Range::Inplay, .Selects = AnyTarget, .Twin = FanfareBanAttack},
        {.Type = PlayNotBeAttacked, .Effect = Effect::NotBeAttacked, .Layout = {Select, TimesIfAny}, .Range = Range::Inplay, .Selects = All | Single, .Twin = FanfareNotBeAttacked},
        {.Type = PlayAttackableCount, .Effect = Effect::AttackableCount, .Layout = {Select, Value}, .Range = Range::Inplay, .Reach = Reach::Followers, .Selects = All | Single, .Twin = FanfareAttackableCount},
        {.Type = FanfareRecoverAttackableCount, .Effect = Effect::RecoverAttackableCount, .Layout = {Select, TimesIfAny}, .Selects = Single},
        {.Type = PlayModifyConsumeEp, .Effect = Effect::ModifyConsumeEp, .Layout = {Select, TimesIfAny}, .Range = Range::AllyInplay, .Reach = Reach::Followers, .Selects = Chosen, .Twin = FanfareModifyConsumeEp},
        {.Type = PlayChangeClass, .Effect = Effect::ChangeClass, .Layout = {Select, Word}, .Selects = All | Single, .Twin = FanfareChangeClass},
        {.Type = PlayChangeTribe, .Effect = Effect::ChangeTribe, .Layout = {Select, Word}, .Selects = All | Single, .Twin = FanfareChangeTribe},
        {.Type = PlayShield, .Effect = Effect::Shield, .Layout = {Select, DamageIfAny, StopTiming}, .Reach = Reach::NoAmulets, .Selects = All, .Twin = FanfareShield},
        {.Type = PlayDamageCut, .Effect = Effect::DamageCut, .Layout = {Select, DamageIfAny, StopTiming, Value}, .Reach = Reach::NoAmulets, .Selects = All, .Twin = FanfareDamageCut},
        {.Type = PlayDamageClip, .Effect = Effect::DamageClip, .Layout = {Select, DamageIfAny, StopTiming, Value}, .Reach = Reach::NoAmulets, .Selects = All, .Twin = FanfareDamageClip},

        {.Type = PlayToken, .Effect = Effect::Token, .Layout = {Times, SideIfAny}, .Range = Range::All, .Reach = Reach::Unfiltered, .Filters = AITagFilters::TokensAfterTrigger, .Twin = FanfareToken},
        {.Type = PlayTokenDraw, .Effect = Effect::TokenDraw, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered, .Twin = FanfareTokenDraw},
        {.Type = PlaySummonHandCard, .Effect = Effect::SummonHandCard, .Layout = {Select}, .Range = Range::AllyHand, .Selects = Single, .Twin = FanfareSummonHandCard},
        {.Type = PlayReanimate, .Effect = Effect::Reanimate, .Layout = {Value, SideIfAny}, .Range = Range::None, .Twin = FanfareReanimate},
        {.Type = PlayDiscard, .Effect = Effect::Discard, .Layout = {Select, TimesIfAny}, .Range = Range::AllyHand, .Selects = All | Random | Single, .Twin = FanfareDiscard},
        {.Type = PlayAddCemetery, .Effect = Effect::AddCemetery, .Layout = {Value}, .Range = Range::None, .Twin = FanfareAddCemetery},
        {.Type = PlaySelect, .Effect = Effect::Select, .Layout = {Select, TimesIfAny, SelectLogic}, .Selects = Targets, .Twin = FanfareSelect},
        {.Type = PlayHandSelect, .Effect = Effect::Select, .Layout = {Select, TimesIfAny, SelectLogic}, .Range = Range::AllyHand, .Selects = Targets, .Twin = FanfareHandSelect},
        {.Type = PlayEvo, .Effect = Effect::Evo, .Layout = {Select, TimesIfAny}, .Range = Range::Inplay, .Reach = Reach::Followers, .Selects = AnyTarget, .Twin = FanfareEvo},

        {.Type = OtherPlayBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value, Word}, .Reach = Reach::Buffable, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = OtherPlayDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Filters = TriggerThenTargets, .IsValueBlind = true},
        {.Type = OtherPlayDestroy, .Effect = Effect::Destroy, .Layout = {Select}, .Range = Range::Inplay, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = OtherPlayQuick, .Effect = Effect::GiveSkill, .Layout = {Select}, .Reach = Reach::SkillHolders, .Selects = All, .Filters = TriggerThenTargets, .Word = Skill::QUICK},
        {.Type = OtherPlayAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Word, AttachedTag}, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = OtherPlayEvo, .Effect = Effect::Evo, .Layout = {Select}, .Range = Range::AllyInplay, .Reach = Reach::Followers, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = OtherPlayRecoverPp, .Effect = Effect::RecoverOwnPp, .Layout = {Value}, .Range = Range::None, .Filters = AITagFilters::Trigger},
    };
    // clang-format on
    return rows;
}
}  // namespace battle::ai
