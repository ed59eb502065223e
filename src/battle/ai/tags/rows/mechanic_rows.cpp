// Tags of rare mechanics: riders, tags and rules that a play gives, and effects that last while their holder is in
// play.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
// Builds the constant table for tag types that fit none of the usual triggers. Its rows vary more
// than they repeat, so each is written in full, without a helper. Three Play rows name a Fanfare
// type as Twin, which has no row of its own here, while FanfareAttachStyle stands alone. The two
// immediate removal rows give no Layout, and PlayAttachTag has the widest range, Everywhere. Slot
// order belongs to the single row: the DamageClip row ends with RangeIfAny after Value, which the
// DamageCut row lacks. The static array outlives the call.
AITagRows MechanicTagRows() {
    using enum AIPlayTagType;
    using enum AITagSlot;
    using Effect = AITagEffect;
    using Range = AITagRange;
    using Reach = AITagReach;
    using namespace selects;
    // Shared by GetOnBanish, GetOnDamage and DamageEvo. GetOffMetamorphose keeps the default
    // filters although its name looks like theirs, so do not add the constant there for symmetry
    // alone. ChangeInplayCannotPlay needs a different value, TokensAfterTrigger, and spells it out
    // because no other row in this table uses it.
    constexpr auto TriggerThenTargets = AITagFilters::TriggerThenTargets;
    // clang-format off
    static constexpr AITagRow rows[] = {
        {.Type = GetOnBanish, .Effect = Effect::Banish, .Layout = {Select}, .Range = Range::Inplay, .Filters = TriggerThenTargets},
        {.Type = GetOnDamage, .Effect = Effect::Damage, .Layout = {Select, Value}, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = GetOffMetamorphose, .Effect = Effect::Metamorphose, .Layout = {Select, Value}, .Range = Range::Inplay, .Selects = All},

        {.Type = DamageEvo, .Effect = Effect::Evo, .Layout = {Select}, .Range = Range::AllyInplay, .Reach = Reach::Followers, .Selects = All | Random | Targets, .Filters = TriggerThenTargets},

        {.Type = PlayAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Times, Word, AttachedTag, SelectLogic}, .Range = Range::Everywhere, .Selects = All | Random | Multi | Targets, .Twin = FanfareAttachTag},
        {.Type = PlayCopyTag, .Effect = Effect::CopyTag, .Layout = {Select, Timings}, .Selects = All | Single, .Twin = FanfareCopyTag},
        {.Type = FanfareAttachStyle, .Effect = Effect::AttachStyle, .Layout = {Style}, .Range = Range::None},
        {.Type = PlayBonusInSimulation, .Effect = Effect::Bonus, .Layout = {Value}, .Range = Range::None, .Twin = FanfareBonusInSimulation},

        {.Type = ChangeInplayAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Word, AttachedTag}, .Range = Range::All, .Selects = All},
        {.Type = ChangeInplayImmediateRemoveByBanish, .Effect = Effect::RemoveByBanish, .Range = Range::Inplay},
        {.Type = ChangeInplayImmediateRemoveByDestroy, .Effect = Effect::RemoveByDestroy, .Range = Range::Inplay},
        {.Type = ChangeInplayCannotPlay, .Effect = Effect::CannotPlay, .Layout = {Word}, .Filters = AITagFilters::TokensAfterTrigger},
        {.Type = ChangeInplayImmediateShield, .Effect = Effect::Shield, .Layout = {Select, DamageIfAny, StopTiming}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = ChangeInplayImmediateDamageCut, .Effect = Effect::DamageCut, .Layout = {Select, DamageIfAny, StopTiming, Value}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = ChangeInplayImmediateDamageClip, .Effect = Effect::DamageClip, .Layout = {Select, DamageIfAny, StopTiming, Value, RangeIfAny}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = ChangeInplayImmediateLifeLowerLimit, .Effect = Effect::LifeLowerLimit, .Layout = {Select, DamageIfAny, StopTiming}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = ChangePpTotalBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value}, .Reach = Reach::Buffable, .Selects = All},
    };
    // clang-format on
    return rows;
}
}  // namespace battle::ai
