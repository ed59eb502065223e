// Tags that act at the start or end of a turn.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
// Sets out as constant data how the turn-end and turn-start tags are read: which effect a tag has,
// in what order its arguments come, and which cards it may reach. There is no logic here; the
// function returns static rows, so they stay valid after the call. The order inside a layout
// matters: damage at turn end reads a selection, a value, a count and then the turn, while the
// token row has its optional side after the turn. A field that a row leaves out keeps the default
// of AITagRow, so start and end rows of one effect can differ, as the two damage rows do.
AITagRows TurnTagRows() {
    using enum AIPlayTagType;
    using enum AITagSlot;
    using Effect = AITagEffect;
    using Range = AITagRange;
    using Reach = AITagReach;
    using namespace selects;
    // clang-format off
    static constexpr AITagRow rows[] = {
        {.Type = TurnEndDamage, .Effect = Effect::Damage, .Layout = {Select, Value, Times, Turn}, .Reach = Reach::NoAmulets, .Selects = All | Random | Multi},
        {.Type = TurnEndSetMaxLife, .Effect = Effect::SetMaxLife, .Layout = {Word, Value, Turn}, .Range = Range::None},
        {.Type = TurnEndDestroy, .Effect = Effect::Destroy, .Layout = {Select, Times, Turn}, .Range = Range::Inplay, .Selects = All | Random | Multi},
        {.Type = TurnEndBanish, .Effect = Effect::Banish, .Layout = {Select, Turn}, .Range = Range::Inplay},
        {.Type = TurnEndBounce, .Effect = Effect::Bounce, .Layout = {Select, Turn}, .Range = Range::Inplay},
        {.Type = TurnEndMetamorphose, .Effect = Effect::Metamorphose, .Layout = {Select, Value, Turn}, .Range = Range::Inplay},
        {.Type = TurnEndBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value, Turn}, .Range = Range::All, .Reach = Reach::Buffable},
        {.Type = TurnEndHeal, .Effect = Effect::Heal, .Layout = {Select, Value, Turn}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = TurnEndDiscard, .Effect = Effect::Discard, .Layout = {Select, Times, Turn}, .Range = Range::AllyHand},
        {.Type = TurnEndEvo, .Effect = Effect::Evo, .Layout = {Select, Turn}, .Range = Range::Inplay},
        {.Type = TurnEndSubtractCountdown, .Effect = Effect::SubtractCountdown, .Layout = {Select, Value, Turn}, .Range = Range::AllyInplay, .Reach = Reach::CountdownAmulets, .IsValueBlind = true},
        {.Type = TurnEndShield, .Effect = Effect::Shield, .Layout = {Select, DamageIfAny, StopTiming, Turn}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = TurnEndDamageClip, .Effect = Effect::DamageClip, .Layout = {Select, DamageIfAny, StopTiming, Value, Turn}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = TurnEndToken, .Effect = Effect::Token, .Layout = {Times, Turn, SideIfAny}, .Range = Range::Inplay, .Reach = Reach::Unfiltered},
        {.Type = TurnEndDraw, .Effect = Effect::Draw, .Layout = {Word, Value, Turn}, .Range = Range::None},
        {.Type = TurnEndAddDeck, .Effect = Effect::AddDeck, .Layout = {Value, Value, Turn}, .Range = Range::None},
        {.Type = TurnEndAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Times, Word, Turn, AttachedTag}, .Range = Range::All},
        {.Type = TurnEndRemoveTag, .Effect = Effect::RemoveTag, .Layout = {Turn, AttachedTag}, .Range = Range::Owner},

        {.Type = TurnStartDamage, .Effect = Effect::Damage, .Layout = {Select, Value, Times, Turn}},
        {.Type = TurnStartSubtractCountdown, .Effect = Effect::SubtractCountdown, .Layout = {Select, Value, Turn}, .Selects = All, .IsValueBlind = true},
        {.Type = TurnStartShield, .Effect = Effect::Shield, .Layout = {Select, DamageIfAny, StopTiming, Turn}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = TurnStartDamageCut, .Effect = Effect::DamageCut, .Layout = {Select, DamageIfAny, StopTiming, Value, Turn}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = TurnStartAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Times, Word, Turn, AttachedTag}, .Range = Range::All},
    };
    // clang-format on
    return rows;
}
}  // namespace battle::ai
