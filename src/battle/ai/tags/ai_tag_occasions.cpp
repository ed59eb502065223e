/*
 * Queues the effects of tags when something happens and runs them later. RegisterTags checks the
 * conditions at once and adds one action per acting tag to a process of the situation. When such
 * an action runs, RunRegisteredTag looks up the same occasion row again, because owner, trigger or
 * leaders may have died while it waited, and then hands over to the tag's argument. GetSelectInfo
 * stands apart from this path: it queues nothing and only reports which choice a family offers.
 */
#include "battle/ai/tags/ai_tag_occasions.h"

#include "battle/ai/field/ai_virtual_field.h"
#include "battle/ai/tags/ai_evaluate_tags.h"

namespace battle::ai {
// Families without a row, such as TurnEnd, get the default row, so `Family` in the result can be
// None instead of the family asked for. The rows are static, so the reference stays valid.
const AITagOccasion& OccasionOf(AITagFamily family) {
    using enum AITagFamily;
    // The default row must stay first, because the fallback below returns rows[0]. Designated
    // initializers must keep the member order of AITagOccasion, and omitted members keep their
    // defaults.
    static const AITagOccasion rows[] = {
        {.Family = None},  // the default
        {.Family = Fanfare, .IsDeadOwnerActing = true},
        {.Family = Play, .IsDeadOwnerActing = true},
        {.Family = OtherPlay, .Trigger = TriggerType::WhenPlay, .IsDeadOwnerActing = true},
        {.Family = Summon, .Trigger = TriggerType::Summon},
        {.Family = OtherSummon, .Trigger = TriggerType::Summon, .IsConditionBlind = true},
        {.Family = Lastword, .IsDeadOwnerActing = true, .NeedsTag = true},
        {.Family = Leave, .Trigger = TriggerType::Leave, .IsDeadOwnerActing = true},
        {.Family = OtherLeave, .Trigger = TriggerType::Leave},
        {.Family = WhenNecromance, .IsDeadOwnerActing = true},
        {.Family = Evo, .Trigger = TriggerType::Evolver, .NeedsTag = true},
        {.Family = OtherEvo, .Trigger = TriggerType::Evolver},
        {.Family = SelfAndOtherEvo, .Trigger = TriggerType::Evolver},
        {.Family = Attack, .EndsWithLeader = true},
        {.Family = OtherAttack, .EndsWithLeader = true},
        {.Family = AfterAttack, .EndsWithLeader = true, .EndsWithTrigger = true},
        {.Family = AfterClash, .EndsWithLeader = true},
        {.Family = Damaged, .Trigger = TriggerType::Damage, .Counter = AIPlayTagType::DamagedActivateCount},
        {.Family = OtherDamaged,
         .Trigger = TriggerType::Damage,
         .IsHolderTrigger = true,
         .Counter = AIPlayTagType::DamagedActivateCount},
        {.Family = Heal, .Counter = AIPlayTagType::HealActivateCount},
        {.Family = BuffTrigger, .IsDeadOwnerActing = true, .Counter = AIPlayTagType::BuffActivateCounnt},
        {.Family = Discarded, .IsDeadOwnerActing = true},
        {.Family = Break, .IsDeadOwnerActing = true},
        {.Family = Bounce, .Trigger = TriggerType::Bounce, .IsDeadOwnerActing = true, .IsHolderTrigger = true},
        {.Family = GetOnTrigger, .IsDeadOwnerActing = true},
        {.Family = WhenGetOff, .IsDeadOwnerActing = true},
        {.Family = OtherBanish, .Trigger = TriggerType::Banish},
    };
    // The first match wins, so a second row for the same family would have no effect.
    for (auto const& row : rows)
        if (row.Family == family) return row;
    return rows[0];
}

// Compares addresses, not contents: an equal tag elsewhere in the list doesn't count as this one.
static bool IsHeld(const AIPlayTag& tag, const AIVirtualCard& holder) {
    auto const tags = holder.Tags.Tags();
    return std::find(tags.begin(), tags.end(), &tag) != tags.end();
}
// For effects on returned cards, any card that the move has returned so far can be the trigger.
static AIVirtualCard* TriggerOf(const AIExecutingAction& action, const AIEffectArgument& argument,
                                const PlayPtn& playPtn, AISituationInfo& situation) {
    // This is looked up when the action runs, so cards added to the list after queueing count too.
    // The first match in list order wins. If none matches, the trigger from queueing is used,
    // which may be null.
    if (FamilyOf(action.Tag->Type) == AITagFamily::Bounce)
        for (auto& card : situation.BounceCardList)
            if (argument.IsTrigger(&card, *action.Owner, playPtn, &situation)) return &card;
    return action.Trigger;
}
static void RunRegisteredTag(const AIExecutingAction& action, AISituationInfo& situation) {
    auto const& occasion = OccasionOf(FamilyOf(action.Tag->Type));
    // RegisterTags made the same check, but the owner may have died since. A Summon action is then
    // dropped, while a Break action still runs.
    if (action.Owner->IsDead && !occasion.IsDeadOwnerActing) return;
    // If a Lastword or Evo tag was removed while its action waited, nothing happens. Other
    // families don't check this and still run the tag that the action points to.
    if (occasion.NeedsTag && !IsHeld(*action.Tag, *action.Owner)) return;
    // Without a trigger, the action goes on.
    if (occasion.EndsWithTrigger && action.Trigger && action.Trigger->IsDead) return;
    auto& field = action.Owner->SelfField();
    if (occasion.EndsWithLeader && (field.AllyClass->Life() < 1 || field.EnemyClass->Life() < 1)) return;
    // An action queued without a pattern runs with the empty one, even if the field has a best
    // pattern by now.
    auto const& playPtn = action.HasPattern ? field.BestPlayPtn : EmptyPlayPtn;
    bool const isLast = action.Tag->Type == AIPlayTagType::LastwordDamage && !action.Owner->IsAlly;
    if (isLast && IsBreakLast(*action.Owner, playPtn)) {  // it will be destroyed after the attacks on the leader
        // The damage is not dealt now. Only owner and tag are noted here, not the trigger or the
        // pattern.
        auto& waiting = field.AfterLeaderAttackTags.Add();
        waiting.Owner = *action.Owner, waiting.Tag = action.Tag;
        return;
    }
    // A tag whose type has no row has no such argument, so its action does nothing.
    if (auto const* argument = EffectArgumentOf(*action.Tag))
        argument->Run(*action.Owner, TriggerOf(action, *argument, playPtn, situation), playPtn, &situation);
}
// A queued action can't hold the pattern. So `HasPattern` only says whether there was one, and the field's best pattern is
// used when the action runs.
AIExecutingAction ActionOf(const AIPlayTag& tag, AIVirtualCard& holder, AIVirtualCard* trigger,
                           const PlayPtn& playPtn) {
    // The action holds pointers to holder, trigger and tag, so these must still exist when it
    // runs.
    return {.Run = RunRegisteredTag, .Owner = &holder, .Trigger = trigger, .Tag = &tag, .HasPattern = !playPtn.Empty()};
}
// With ALLY, tags for ALLY and BOTH match, but not those for OPPONENT. Tags without an effect
// argument never match.
static bool IsOfTurn(const AIPlayTag& tag, AIScriptTokenArgType turn) {
    auto const* argument = EffectArgumentOf(tag);
    return argument && (argument->Turn == turn || argument->Turn == AIScriptTokenArgType::BOTH);
}
AISkillProcessInformation* RegisterTags(AITagFamily family, AIVirtualCard& holder, const AITagTrigger& trigger,
                                        const PlayPtn& playPtn, AISituationInfo& situation) {
    auto const& occasion = OccasionOf(family);
    // The result is null here even if the caller passed a process.
    if (holder.IsDead && !occasion.IsDeadOwnerActing) return nullptr;
    auto* process = trigger.Process;
    // This is only the card that the new process is registered with. The actions themselves still
    // get `trigger.Card`, also for Bounce and OtherDamaged.
    auto* const event = occasion.IsHolderTrigger ? &holder : trigger.Card;
    auto& field = holder.SelfField();
    holder.Tags.EachTag(family, [&](const AIPlayTag& tag) {
        if (trigger.Only && !trigger.Only->Has(tag.Type)) return;
        if (trigger.Turn != AIScriptTokenArgType::NONE && !IsOfTurn(tag, trigger.Turn)) return;
        // The condition is checked with the pattern passed in, while the effect later uses the
        // field's best pattern.
        if (!tag.CheckCondition(&holder, playPtn, field, occasion.IsConditionBlind ? nullptr : &situation)) return;
        // The process is created at the first tag that passes all checks, so no empty one is
        // registered. If three tags act, there is one process with three actions, and the event is
        // counted once. With a process from the caller, nothing is counted here.
        if (!process) {
            if (occasion.Counter != AIPlayTagType::None && event)
                situation.CountActivation(occasion.Counter, *event, playPtn);
            process = &situation.RegisterNewProcessInfo(event, occasion.Trigger);
        }
        process->AddExecutingAction(ActionOf(tag, holder, trigger.Card, playPtn));
    });
    // A process passed in is returned even if no tag acted. Otherwise null means that nothing was
    // queued.
    return process;
}

std::optional<AIVirtualTargetSelectInfo> GetSelectInfo(AITagFamily family, AIVirtualCard& owner, const PlayPtn& playPtn,
                                                       AISituationInfo& situation, AIScriptTokenArgType which) {
    std::optional<AIVirtualTargetSelectInfo> info;
    // Condition, count and filtering tags are evaluated without a pattern. Only the search for
    // candidates uses the real one.
    auto const noPattern = PlayPtn::None();
    owner.Tags.EachTag(family, [&](const AIPlayTag& tag) {
        auto const* argument = EffectArgumentOf(tag);
        if (!argument || argument->SelectType != which || !argument->IsSelectLegal() ||
            !tag.CheckCondition(&owner, noPattern, owner.SelfField(), &situation))
            return false;
        auto const candidates = argument->GetTargets(owner, playPtn, &situation);
        int const count = argument->GetTargetCount(owner, noPattern, &situation);
        auto const* effect = FindTagEffect(argument->Row.Effect);
        // A tag that has nothing to choose from doesn't end the search, so a later tag of the
        // family can still offer the choice.
        if (candidates.Empty() || count < 1 || !effect) return false;
        info = {count,
                ExecuteTargetFilteringTags(owner, candidates, noPattern, &situation),
                argument->Row.IsRuleBased ? TargetSelectType::NormalRuleBase : TargetSelectType::Default,
                argument->IsForbiddenSelectedTarget,
                effect->RemovalType,
                &tag};
        return true;
    });
    return info;
}
}  // namespace battle::ai
