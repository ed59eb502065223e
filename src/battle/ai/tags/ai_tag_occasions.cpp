#include "battle/ai/tags/ai_tag_occasions.h"

#include "battle/ai/field/ai_virtual_field.h"

namespace battle::ai {
const AITagOccasion& OccasionOf(AITagFamily family) {
    using enum AITagFamily;
    static const AITagOccasion rows[] = {
        {.Family = None},  // as most do
        {.Family = Fanfare, .IsDeadOwnerActing = true},
        {.Family = Play, .IsDeadOwnerActing = true},
        {.Family = OtherPlay, .Trigger = TriggerType::WhenPlay, .IsDeadOwnerActing = true},
        {.Family = Summon, .Trigger = TriggerType::Summon},
        {.Family = OtherSummon, .Trigger = TriggerType::Summon, .IsConditionBlind = true},
        {.Family = Lastword, .IsDeadOwnerActing = true, .IsTagKept = true},
        {.Family = Leave, .Trigger = TriggerType::Leave, .IsDeadOwnerActing = true},
        {.Family = OtherLeave, .Trigger = TriggerType::Leave},
    };
    for (auto const& row : rows)
        if (row.Family == family) return row;
    return rows[0];
}

static bool IsHeld(const AIPlayTag& tag, const AIVirtualCard& holder) {
    auto const tags = holder.Tags.Tags();
    return std::find(tags.begin(), tags.end(), &tag) != tags.end();
}
static void RunRegisteredTag(const AIExecutingAction& action, AISituationInfo& situation) {
    auto const& occasion = OccasionOf(FamilyOf(action.Tag->Type));
    if (action.Owner->IsDead && !occasion.IsDeadOwnerActing) return;
    if (occasion.IsTagKept && !IsHeld(*action.Tag, *action.Owner)) return;
    bool const isPlanned = action.Amount != 0;
    if (auto const* argument = EffectArgumentOf(*action.Tag))
        argument->Run(*action.Owner, action.Trigger,
                      isPlanned ? action.Owner->SelfField().BestPlayPtn : EmptyPlayPtn, &situation);
}
void RegisterTags(AITagFamily family, AIVirtualCard& holder, const AITagTrigger& trigger, const PlayPtn& playPtn,
                  AISituationInfo& situation) {
    auto const& occasion = OccasionOf(family);
    if (holder.IsDead && !occasion.IsDeadOwnerActing) return;
    auto* process = trigger.Process;
    auto& field = holder.SelfField();
    holder.Tags.EachTag(family, [&](const AIPlayTag& tag) {
        if (trigger.Only && !trigger.Only->Has(tag.Type)) return;
        if (!tag.CheckCondition(&holder, playPtn, field, occasion.IsConditionBlind ? nullptr : &situation)) return;
        if (!process) process = &situation.RegisterNewProcessInfo(trigger.Card, occasion.Trigger);
        process->AddExecutingAction({RunRegisteredTag, &holder, trigger.Card, &tag, !playPtn.Empty()});
    });
}
}  // namespace battle::ai
