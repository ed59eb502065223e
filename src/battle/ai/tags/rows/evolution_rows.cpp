// Tags that act when a follower evolves: its own and those of other cards.
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
// Builds a constant table whose rows pair a tag type with an effect, the order of its argument
// slots, and the cards it may reach and select. The evolving follower's own tags come first, then
// the ones that watch other evolutions and carry trigger filters, then the Evolved rows, whose
// range is just the owner. Three keyword rows come from a small helper and the others are spelled
// out. A field that a row leaves out takes its default from AITagRow, so a new default there
// changes rows here. The array is static, so it outlives the call that hands it out.
AITagRows EvolutionTagRows() {
    using enum AIPlayTagType;
    using enum AITagSlot;
    using Effect = AITagEffect;
    using Range = AITagRange;
    using Reach = AITagReach;
    using Skill = AIScriptTokenArgType;
    using namespace selects;
    // AnyTarget is Chosen plus Random: EvoDestroy lists random selection, while EvoHeal does not.
    // A row can widen a mask, as EvoDamage does with AnyTarget | Multi. Plain All is the flag from
    // selects, not Range::All. It comes in through a using directive, so an enumerator named All
    // in either enum opened above would hide it. The cast brings the result of | back to eight
    // bits and would silently drop a flag above bit 7.
    constexpr auto AnyTarget = std::uint8_t(All | Random | Targets), Chosen = std::uint8_t(All | Targets);
    // The OtherEvo rows and SelfAndOtherEvoAttachTag use this, even OtherEvoToken, which has no
    // Select slot. The Evo and Evolved rows keep the default filters. SelfAndOtherEvoDamage has no
    // row of its own: it stands as the Twin of OtherEvoDamage, so an edit to that row concerns
    // both types.
    constexpr auto TriggerThenTargets = AITagFilters::TriggerThenTargets;
    // Makes the rows that differ only in keyword and tag type. Gives(Skill::GUARD, EvoGuard)
    // yields a GiveSkill row with Type EvoGuard and Word GUARD. It must stay usable at compile
    // time, because its results initialize a constexpr array. It can read Chosen with an empty
    // capture list only because Chosen is a constant.
    constexpr auto Gives = [](Skill keyword, AIPlayTagType type) {
        // The keyword is fixed in the Word field, so the Layout needs no Word slot. EvolvedSkill
        // does the opposite: same effect, a Word slot and no fixed keyword. Designated
        // initializers must follow the order in which AITagRow declares its fields, here and in
        // the table, or the code does not compile.
        return AITagRow{.Type = type,
                        .Effect = Effect::GiveSkill,
                        .Layout = {Select},
                        .Range = Range::All,
                        .Reach = Reach::Followers,
                        .Selects = Chosen,
                        .Word = keyword};
    };
    // clang-format off
    static constexpr AITagRow rows[] = {
        {.Type = EvoDamage, .Effect = Effect::Damage, .Layout = {Select, Value, Times}, .Reach = Reach::NoAmulets, .Selects = AnyTarget | Multi},
        {.Type = EvoDestroy, .Effect = Effect::Destroy, .Layout = {Select}, .Range = Range::Inplay, .Selects = AnyTarget},
        {.Type = EvoBanish, .Effect = Effect::Banish, .Layout = {Select}, .Range = Range::Inplay, .Selects = AnyTarget},
        {.Type = EvoBounce, .Effect = Effect::Bounce, .Layout = {Select}, .Range = Range::Inplay, .Selects = AnyTarget},
        {.Type = EvoMetamorphose, .Effect = Effect::Metamorphose, .Layout = {Select, Value, Times}, .Range = Range::Inplay, .Selects = AnyTarget},
        {.Type = EvoBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value, Word}, .Range = Range::All, .Reach = Reach::Buffable, .Selects = Chosen, .MayChooseSelf = true},
        {.Type = EvoHeal, .Effect = Effect::Heal, .Layout = {Select, Value}, .Reach = Reach::NoAmulets, .Selects = Chosen, .IsValueBlind = true},
        {.Type = EvoSetStatus, .Effect = Effect::SetStatus, .Layout = {Select, Value, Value}, .Range = Range::All, .Reach = Reach::Buffable, .Selects = Chosen, .IsValueBlind = true},
        {.Type = EvoSetMaxLife, .Effect = Effect::SetMaxLife, .Layout = {Word, Value}, .Range = Range::None},
        {.Type = EvoEvo, .Effect = Effect::Evo, .Layout = {Select}, .Range = Range::Inplay, .Reach = Reach::Unevolved, .Selects = AnyTarget},
        Gives(Skill::RUSH, EvoRush),
        Gives(Skill::QUICK, EvoQuick),
        Gives(Skill::GUARD, EvoGuard),
        {.Type = EvoAttackableCount, .Effect = Effect::AttackableCount, .Layout = {Select, Value}, .Range = Range::Inplay, .Selects = All | Single},
        {.Type = EvoAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Word, AttachedTag}, .Range = Range::All, .Selects = Chosen},
        {.Type = EvoShield, .Effect = Effect::Shield, .Layout = {Select, DamageIfAny, StopTiming}, .Reach = Reach::NoAmulets, .Selects = All | Single},
        {.Type = EvoDamageCut, .Effect = Effect::DamageCut, .Layout = {Select, DamageIfAny, StopTiming, Value}, .Reach = Reach::NoAmulets, .Selects = All},
        {.Type = EvoSubtractCountdown, .Effect = Effect::SubtractCountdown, .Layout = {Select, Value}, .Range = Range::AllyInplay, .Reach = Reach::CountdownAmulets, .Selects = Chosen, .IsValueBlind = true},
        {.Type = EvoAddStack, .Effect = Effect::AddStack, .Layout = {Value}, .Range = Range::Inplay, .Reach = Reach::OwnStacks},

        {.Type = EvoChangeCost, .Effect = Effect::ChangeCost, .Layout = {Select, Word, Value}, .Range = Range::AllyHand, .Selects = All | Random | Single, .IsRuleBased = true},
        {.Type = EvoDiscard, .Effect = Effect::Discard, .Layout = {Select, Times}, .Range = Range::AllyHand, .Selects = AnyTarget, .IsRuleBased = true},
        {.Type = EvoHandBuff, .Effect = Effect::HandBuff, .Layout = {Select, Value, Value}, .Range = Range::AllyHand, .Reach = Reach::OtherFollowersInHand, .Selects = All | Random | Single, .IsRuleBased = true},
        {.Type = EvoHandMetamorphose, .Effect = Effect::HandMetamorphose, .Layout = {Select, Value}, .Range = Range::AllyHand, .Selects = AnyTarget},
        {.Type = EvoHandSelect, .Effect = Effect::Select, .Layout = {Select}, .Range = Range::AllyHand, .Selects = Targets},  // for the other tags
        {.Type = EvoReanimate, .Effect = Effect::Reanimate, .Layout = {Value}, .Range = Range::None},
        {.Type = EvoToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered},
        {.Type = EvoTokenDraw, .Effect = Effect::TokenDraw, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered},
        {.Type = EvoRecoverPp, .Effect = Effect::RecoverPp, .Layout = {Value}, .Range = Range::None},

        {.Type = OtherEvoDamage, .Effect = Effect::Damage, .Layout = {Select, Value, Times}, .Filters = TriggerThenTargets, .Twin = SelfAndOtherEvoDamage},
        {.Type = OtherEvoBuff, .Effect = Effect::Buff, .Layout = {Select, Value, Value, Word}, .Filters = TriggerThenTargets},
        {.Type = OtherEvoBanish, .Effect = Effect::Banish, .Layout = {Select}, .Range = Range::Inplay, .Filters = TriggerThenTargets},
        {.Type = OtherEvoSubtractCountdown, .Effect = Effect::SubtractCountdown, .Layout = {Select, Value}, .Range = Range::AllyInplay, .Reach = Reach::CountdownAmulets, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = OtherEvoEvo, .Effect = Effect::Evo, .Layout = {Select}, .Range = Range::AllyInplay, .Reach = Reach::Unevolved, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = OtherEvoShield, .Effect = Effect::Shield, .Layout = {Select, DamageIfAny, StopTiming}, .Reach = Reach::NoAmulets, .Selects = All, .Filters = TriggerThenTargets},
        {.Type = OtherEvoToken, .Effect = Effect::Token, .Layout = {Times}, .Range = Range::Inplay, .Reach = Reach::Unfiltered, .Filters = TriggerThenTargets},
        {.Type = SelfAndOtherEvoAttachTag, .Effect = Effect::AttachTag, .Layout = {Select, Word, AttachedTag}, .Selects = All, .Filters = TriggerThenTargets},

        {.Type = EvolvedAttackable, .Effect = Effect::FreeAttack, .Range = Range::Owner},
        {.Type = EvolvedAttackableCount, .Effect = Effect::AttackableCount, .Layout = {Value}, .Range = Range::Owner},
        {.Type = EvolvedSkill, .Effect = Effect::GiveSkill, .Layout = {Word}, .Range = Range::Owner},
    };
    // clang-format on
    return rows;
}
}  // namespace battle::ai
