// Effects that last while their holder is in play and a condition holds. They start once, and stop when the condition
// ends, the holder leaves or the tag is removed. A card remembers which effects have started, and the AI's next thought
// takes this over.
#include "battle/ai/effects/effects.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
// The three types named here are queued as process steps and so need a situation. Other types act
// at once inside Step, with or without one.
static bool IsImmediate(AIPlayTagType type) {
    using enum AIPlayTagType;
    return type != ChangeInplayAttachTag && type != ChangeInplayCannotPlay && type != ChangePpTotalBuff;
}
static AITagCall CallOn(const AICardList& targets, const AIPlayTag& tag, AIVirtualCard& owner, const PlayPtn& playPtn,
                        AISituationInfo* situation) {
    auto const& argument = *EffectArgumentOf(tag);
    return {{.Owner = owner,
             .Field = owner.SelfField(),
             .Pattern = playPtn,
             .Situation = situation,
             .Candidates = targets,
             .SelectType = argument.SelectType},
            argument,
            nullptr};
}
// Undoes what Change started. An effect without a case here leaves its cards as they are when it
// stops.
static void StopOn(const AITagCall& c) {
    auto const& argument = c.Argument;
    switch (argument.Row.Effect) {
        case AITagEffect::Shield:
        case AITagEffect::DamageCut:
        case AITagEffect::DamageClip:
        case AITagEffect::LifeLowerLimit: {
            // The barrier is built again from the same argument to get its hash and stop timing,
            // which tell the collection which barrier to take away.
            auto const barrier = MakeBarrier(BarrierOf(argument, c.Owner, c.Pattern, c.Situation), c.Owner);
            // The list has no first entry when the count is 0, so None stands in for it.
            auto const end = barrier.StopTimingCount ? barrier.StopTimingList[0] : AIBarrierStopTiming::None;
            for (auto& card : c.Candidates) card.BarrierInfoCollection.DepriveCertainBarrier(barrier.Hash, end);
            break;
        }
        case AITagEffect::RemoveByBanish:
            for (auto& card : c.Candidates) card.DepriveRemoveByBanish();
            break;
        case AITagEffect::RemoveByDestroy:
            for (auto& card : c.Candidates) card.DepriveRemoveByDestroy();
            break;
        case AITagEffect::CannotPlay:
            c.Field.RemoveCannotPlayInformation(c.Owner, argument.Filters);
            break;
        case AITagEffect::Buff: {
            // A sum is undone by adding its opposite: a buff that evaluates to +2/+1 is followed
            // by one of -2/-1.
            auto buff = GetBuffExecutingInfo(c, *argument.Values[0], *argument.Values[1]);
            // Negating a factor would not reverse a multiplication, so multiplying buffs are left
            // alone.
            if (buff.IsMultiplyAttack || buff.IsMultiplyLife) break;
            buff.AttackValue = -buff.AttackValue;
            buff.LifeValue = -buff.LifeValue;
            BuffTargets(c, buff, false);
            break;
        }
        default:
            break;
    }
}
static void Change(const AITagCall& call, bool isStart) {
    if (!isStart) return StopOn(call);
    FindTagEffect(call.Argument.Row.Effect)->Run(call);
}
// Runs when the queued step is executed, for one target per action. The plan is read from the
// owner's field at that time, not from the walk that queued the step.
static void ChangeLater(const AIExecutingAction& action, AISituationInfo& situation) {
    Change(CallOn({action.Trigger}, *action.Tag, *action.Owner, action.Owner->SelfField().BestPlayPtn, &situation),
           action.IsStart);
}
// Returns the cards that the effect changes. A ban on plays changes no card, so it returns a card that triggers the
// ban.
static AICardList TargetsOf(const AIPlayTag& tag, AIVirtualCard& owner, const PlayPtn& playPtn,
                            AISituationInfo* situation) {
    auto const& argument = *EffectArgumentOf(tag);
    if (tag.Type != AIPlayTagType::ChangeInplayCannotPlay) return argument.GetTargets(owner, playPtn, situation);
    AICardList one;  // one is enough, because a ban is stored once
    for (auto& card : owner.SelfField().CardListSet.BothClassAndInplayCards)
        if (one.Empty() && !card.IsDead && argument.IsTrigger(&card, owner, playPtn, situation)) one.Add(card);
    return one;
}

// A card without tags of its own has a null `own`, which ends the loop at once and counts as
// nothing started.
static bool HasStarted(const AIOwnTags* own, int text) {
    for (int i = 0; own && i < own->StartedTexts.Count(); ++i)
        if (own->StartedTexts[i] == text) return true;
    return false;
}
namespace {
struct InplayWalk {
    AIVirtualCard& Owner;
    const PlayPtn& Pattern;
    AISituationInfo* Situation;
    AISkillProcessInformation* Process = nullptr;  // for queued steps; created when needed

    // Tags with equal texts start and stop together.
    void Step(const AIPlayTag& tag, bool isWanted) {
        int const text = TextHash(tag.Arg);
        // This makes repeated checks harmless. If the condition holds on two checks in a row, the
        // second finds the text already marked and returns, and it does the same for a second tag
        // with an equal text.
        if (HasStarted(Owner.Tags.OwnOrNone(), text) == isWanted) return;
        bool const isNow = IsImmediate(tag.Type);
        if (!isNow && !Situation) return;  // wait for the next change
        auto const targets = TargetsOf(tag, Owner, Pattern, Situation);
        if (isNow && !targets.Empty()) Change(CallOn(targets, tag, Owner, Pattern, Situation), isWanted);
        if (!isNow)
            for (auto& target : targets) {
                // All queued steps of this walk share one process. It is registered at the first
                // target, so a walk that changes nothing leaves no empty process behind.
                if (!Process) Process = &Situation->RegisterNewProcessInfo(nullptr, TriggerType::Undefined);
                Process->AddExecutingAction(
                    {.Run = ChangeLater, .Owner = &Owner, .Trigger = &target, .Tag = &tag, .IsStart = isWanted});
            }
        // The mark is set even when there were no targets, so a started effect is not tried again
        // until it has stopped. The early return above skips this, so a waiting change is still
        // seen as open.
        auto& started = Owner.Tags.Own(Owner).StartedTexts;
        if (isWanted)
            started.Add(text);
        else
            started.RemoveFirst([&](int other) { return other == text; });
    }
    // A dead owner counts as a failed condition, so its started effects stop and its other effects
    // don't start.
    void Check(const AIPlayTag& tag) {
        Step(tag, !Owner.IsDead && tag.CheckCondition(&Owner, Pattern, Owner.SelfField(), Situation));
    }
};
}  // namespace
void ExecuteWhenChangeInplayTags(AIVirtualField& field, const PlayPtn& playPtn, AISituationInfo* situation) {
    if (!field.CardListSet.HasTagHolders(AITagHolder::WhenChangeInplay)) return;
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::WhenChangeInplay)) {
        InplayWalk walk{holder, playPtn, situation};
        holder.Tags.EachTag(AITagFamily::ChangeInplay, [&](const AIPlayTag& tag) { walk.Check(tag); });
    }
}
// Handles one tag type only, with the turn start as the situation, so the change that needs
// queueing has a process to go into.
void ChangeInplayTagsAtTurnStart(AIVirtualCard& holder, AISituationInfo& turnStart) {
    InplayWalk walk{holder, holder.SelfField().BestPlayPtn, &turnStart};
    holder.Tags.EachTag(AIPlayTagType::ChangePpTotalBuff, [&](const AIPlayTag& tag) { walk.Check(tag); });
}
// The tag still has to pass its condition. If it fails now, nothing is marked and a later check
// can start it.
void StartChangeInplayTag(AIVirtualCard& owner, const AIPlayTag& tag, AISituationInfo& situation) {
    InplayWalk{owner, owner.SelfField().BestPlayPtn, &situation}.Check(tag);
}
// Calls Step directly, because the effect has to end even while its condition still holds. A tag
// that never started is left alone by Step.
void StopChangeInplayTag(AIVirtualCard& owner, const AIPlayTag& tag, AISituationInfo* situation) {
    AISituationInfo unknown(AIVirtualActionInfo::Of(AIOperationType::UNKNOWN, owner));
    InplayWalk{owner, owner.SelfField().BestPlayPtn, situation ? situation : &unknown}.Step(tag, false);
    // The local situation ends with this function, so its queued steps must run here. In a
    // situation given by the caller they stay queued.
    if (!situation) unknown.ExecuteAllSkillProcess();
}
// Copies marks only for tags that the new card has. Marks of texts that it lacks are not carried
// over.
void TakeOverChangeInplayTags(AIVirtualCard& card, const AIVirtualCard& previous) {
    auto const* before = previous.Tags.OwnOrNone();
    if (!before || before->StartedTexts.Empty()) return;
    card.Tags.EachTag(AITagFamily::ChangeInplay, [&](const AIPlayTag& tag) {
        int const text = TextHash(tag.Arg);
        auto& started = card.Tags.Own(card).StartedTexts;
        // Two tags with equal texts would otherwise add the mark twice. Step removes just one when
        // it stops, so the effect would still look started and could not start again.
        started.RemoveAll([&](int other) { return other == text; });
        if (HasStarted(before, text)) started.Add(text);
    });
}
}  // namespace battle::ai
