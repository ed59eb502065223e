// Tags that act when a card is destroyed or leaves play.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
// Builds the constant table for Lastword and Leave tags, one row for each type. The two groups are
// not copies of each other: LastwordToken has a SideIfAny slot after Times where LeaveToken has
// Times alone, and LastwordHeal is value blind while LeaveHeal is not. Rows such as LastwordDamage
// have a Select slot but name no Selects, so they depend on the default in AITagRow; others narrow
// it to All. Just the last row, OtherLeaveDamage, sets Filters. Effects without cards to pick,
// such as draws and cemetery counts, use Range::None. The array is static and outlives the call.
AITagRows LeavingTagRows() {
    using enum AIPlayTagType;
    using enum AITagSlot;
    using Effect = AITagEffect;
    using Range = AITagRange;
    using Reach = AITagReach;
    using namespace selects;
    // clang-format off
    static constexpr AITagRow rows[] = {
        {.Type = LastwordToken, .Effect = Effect::Token, .Layout = {Times, SideIfAny}, .Range = Range::Inplay, .Reach = Reach::Unfiltered},
        {.Type = LastwordDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets},
        {.Type = LastwordHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All, .IsValueBlind = true},
        {.Type = LastwordBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value}, .Range = Range::All, .Reach = Reach::Buffable},
        {.Type = LastwordSetStatus, .Effect = Effect::SetStatus, .Layout = {Select, Value, Value}, .Range = Range::All, .Selects = All, .IsValueBlind = true},
        {.Type = LastwordDestroy, .Effect = Effect::Destroy, .Layout = {Select}, .Range = Range::Inplay},
        {.Type = LastwordBanish, .Effect = Effect::Banish, .Layout = {Select}, .Range = Range::Inplay},
        {.Type = LastwordMetamorphose, .Effect = Effect::Metamorphose, .Layout = {Select, Value}, .Range = Range::Inplay},
        {.Type = LastwordEvo, .Effect = Effect::Evo, .Layout = {Select}, .Range = Range::All, .Reach = Reach::Followers, .Selects = All},
        {.Type = LastwordRemoveSkill, .Effect = Effect::RemoveSkill, .Layout = {Select}, .Range = Range::All, .Selects = All},
        {.Type = LastwordShield, .Effect = Effect::Shield, .Layout = {Select, DamageIfAny, StopTiming}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = LastwordDamageClip, .Effect = Effect::DamageClip, .Layout = {Select, DamageIfAny, StopTiming, Value}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = LastwordAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Word, AttachedTag}},
        {.Type = LastwordReanimate, .Effect = Effect::Reanimate, .Layout = {Value, SideIfAny}, .Range = Range::None},
        {.Type = LastwordDraw, .Effect = Effect::Draw, .Layout = {Value}, .Range = Range::None},
        {.Type = LastwordAddDeck, .Effect = Effect::AddDeck, .Layout = {Value, Value}, .Range = Range::None},
        {.Type = LastwordAddCemetery, .Effect = Effect::AddCemetery, .Layout = {Value}, .Range = Range::None},

        {.Type = LeaveDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Reach = Reach::NoAmulets},
        {.Type = LeaveHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = LeaveToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered},
        {.Type = OtherLeaveDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Filters = AITagFilters::TriggerThenTargets},
    };
    // clang-format on
    return rows;
}
}  // namespace battle::ai
