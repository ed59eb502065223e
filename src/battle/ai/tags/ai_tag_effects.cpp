/*
 * Carries out the effects of tags on the simulated field. AIEffectArgument::Run looks up the
 * handler for its row's effect, checks the select type and the trigger, gathers targets and count
 * into an AITagCall, and passes that to the handler. The handlers are thin: they evaluate the
 * argument's values, settle the cases that depend on the tag type or side, and mostly leave the
 * work to shared effect functions. PredictLife is a separate path that works out a target's life
 * for a few effects without running their handlers.
 */
#include "battle/ai/data/ai_policies.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_tag_rows.h"

namespace battle::ai {
using Word = AIScriptTokenArgType;

static void RunDamage(const AITagCall& c) {
    int damage = c.Value();
    // Known behaviour: for this type, the modifiers count here and once more in DamageTargets.
    if (c.Argument.Row.Type == AIPlayTagType::OtherDamagedDamage) damage = ModifiedDamage(c, damage);
    // This select type keeps its SelectCount and does not use Times. The other types go on below,
    // where the repetition comes from Times and SelectCount is set to 1.
    if (c.SelectType == Word::RANDOM_MULTI_SELECT) return DamageTargets(c, damage);
    // The call is const, so the changed count goes into a copy.
    AIEffectCall once = c;
    once.SelectCount = 1;
    DamageTargets(once, damage, c.Times());
}
static void RunDestroy(const AITagCall& c) {
    bool const isCounted = c.Argument.Row.Type == AIPlayTagType::TurnEndDestroy;  // its count may be 0
    // For TurnEndDestroy a count of 0 means that nothing is destroyed, unless the select type is
    // RANDOM_MULTI_SELECT. Other tag types go ahead whatever their count is.
    if (!isCounted || c.SelectType == Word::RANDOM_MULTI_SELECT || c.SelectCount > 0) DestroyTargets(c);
}
static void RunSubtractCountdown(const AITagCall& c) {
    AIEffectCall reached = c;
    // At the end of a turn the select type in the text is overridden, so that the countdown of all
    // candidates is reduced.
    if (c.Argument.Row.Type == AIPlayTagType::TurnEndSubtractCountdown) reached.SelectType = Word::ALL_SELECT;
    SubtractCountdownOfTargets(reached, c.Value());
}
// Hands over the two expressions themselves, not their results. Values[0] and Values[1] must both
// be set, as they are dereferenced without a check.
static AIBuffExecutingInfo BuffOf(const AITagCall& c) {
    return GetBuffExecutingInfo(c, *c.Argument.Values[0], *c.Argument.Values[1]);
}
// NONE must be tested before evaluating, because 0 is a real value that sets the stat to 0.
static int StatusOf(const AITagCall& c, int which) {  // below 0: no change
    return c.Argument.Values[which]->IsCertainArgumentTypeExpress(Word::NONE) ? -1 : c.Value(which);
}
static void RunBanAttack(const AITagCall& c) {
    // GUARD counts only in its negated form. A word that matches none of the cases gives Null.
    auto const word = c.Argument.Word;
    BanAttackOfTargets(c, word == Word::ALL                                 ? AIBanAttackType::All
                          : word == Word::CLASS                             ? AIBanAttackType::Class
                          : word == Word::FOLLOWER                          ? AIBanAttackType::Unit
                          : word == Word::GUARD && c.Argument.IsWordNegated ? AIBanAttackType::NotHasGuard
                                                                            : AIBanAttackType::Null);
}
// Effects other than Shield, DamageCut and DamageClip come out as the life lower limit, so call
// this only for the four barrier effects.
AIBarrierText BarrierOf(const AIEffectArgument& argument, AIVirtualCard& tagOwner, const PlayPtn& playPtn,
                        AISituationInfo* situation) {
    auto const effect = argument.Row.Effect;
    auto const type = effect == AITagEffect::Shield       ? AIBarrierType::Shield
                      : effect == AITagEffect::DamageCut  ? AIBarrierType::DamageCut
                      : effect == AITagEffect::DamageClip ? AIBarrierType::DamageClipping
                                                          : AIBarrierType::DamageClippingLifeLowerLimit;
    // The last field matters only for clipping: it is the evaluated ClipRange, or EveryDamage if
    // the text has none. The other barrier types get 0.
    return {type, argument.DamageType, argument.StopTimings, argument.GetValue(0, tagOwner, playPtn, situation),
            type != AIBarrierType::DamageClipping ? 0
            : argument.ClipRange
                ? ToInt(argument.ClipRange->EvalArg(&tagOwner, playPtn, tagOwner.SelfField(), situation))
                : AIBarrierInfo::EveryDamage};
}
static void RunBarrier(const AITagCall& c) {
    GiveBarrierToTargets(c, BarrierOf(c.Argument, c.Owner, c.Pattern, c.Situation));
}
static void RunSetStatus(const AITagCall& c) {
    int const attack = StatusOf(c, 0), life = StatusOf(c, 1);
    // When only one stat is given, the loop below sets it directly on each candidate, and
    // SelectType and SelectCount play no part. For example, NONE and 3 give attack -1 and life 3,
    // so only SetLife runs.
    if (attack >= 0 && life >= 0) return SetStatusOfTargets(c, attack, life);
    for (auto& card : c.Candidates) {
        if (attack >= 0) card.SetAttack(attack);
        if (life >= 0) card.SetLife(life, c.Situation);
    }
}
static AIScriptTokenArgType TokenSideOf(const AITagCall& c) {
    return c.Argument.Side == Word::NONE ? Word::ALLY : c.Argument.Side;
}
static void RunReanimate(const AITagCall& c) {
    // Turns a side relative to the owner into an absolute one. For an enemy owner with OPPONENT,
    // both sides of the comparison are false, so the result is true: the ally side. NONE counts as
    // the owner's side.
    ReanimateFollower(c, c.Value(), (c.Argument.Side != Word::OPPONENT) == c.Owner.IsAlly);
}
static void RunRecoverOwnPp(const AITagCall& c) {
    // The points come back only while a card is being played. A negative value is raised to 0, so
    // this can't take points away.
    if (!c.Situation || c.Situation->ActionType != AIOperationType::PLAY) return;
    (c.Owner.IsAlly ? c.Field.AllyPp : c.Field.EnemyPp) += std::max(0, c.Value());
}
static void RunBonus(const AITagCall& c) {
    float const bonus = c.Argument.Values[0]->EvalArg(&c.Owner, c.Pattern, c.Field, c.Situation);
    // The bonus total is seen from the ally side, so an enemy's gain lowers it: 2.5 for an enemy
    // owner adds -2.5.
    c.Field.SimulationExtraBonus += c.Owner.IsAlly ? bonus : -bonus;
}
static void RunDraw(const AITagCall& c) {
    int const count = c.Value();
    if (count < 1) return;
    auto const side = c.Argument.Word;  // NONE: the owner's side
    // The inner comparison gives the absolute side that draws. An enemy owner with OPPONENT gives
    // false == false, so the ally side draws. With BOTH, the ally side draws first.
    for (bool const isAlly : {true, false})
        if (side == Word::BOTH || isAlly == (c.Owner.IsAlly == (side != Word::OPPONENT)))
            c.Field.DrawCard(isAlly, count, c.Pattern, c.Situation);
}
static void RunAttachTag(const AITagCall& c) {
    bool const isDrawnLater =  // don't predict it at the start of a turn
        c.Argument.Row.Type == AIPlayTagType::TurnStartAttachTag && c.SelectType == Word::RANDOM_SELECT;
    // The random result can't be known in advance, so the tag is attached only once the situation
    // holds the real target for this owner.
    if (isDrawnLater && !(c.Situation && c.Situation->GetRealTargetInfo(c.Owner))) return;
    AttachTagToTargets(c, *c.Argument.AttachedTag, c.Argument.Word,
                       c.Argument.SelectLogic ? &*c.Argument.SelectLogic : nullptr);
}
// Removes the named tag and this tag at the end of the turn.
static void RunRemoveTag(const AITagCall& c) {
    // Without an actor it is unknown whose turn is running, and so which turn end to wait for. The
    // actor's side decides this, not the owner's.
    if (!c.Situation || !c.Situation->Actor) return;
    auto const event = c.Situation->Actor->IsAlly ? AIStopEvent::AllyTurnEnd : AIStopEvent::OpponentTurnEnd;
    auto const remove = [&](const AIPlayTag& tag) {
        c.Field.TagPreprocessContainer.Append({.Event = event,
                                               .Type = AITagPreprocessInfoType::REMOVE_ATTACHED_TAG,
                                               .TargetCard = c.Owner,
                                               .TargetTag = &tag});
    };
    remove(*c.Argument.AttachedTag);
    // An argument doesn't know its tag, so the tag is found by comparing addresses. If the owner
    // no longer holds it, only the named tag is queued.
    for (auto const* tag : c.Owner.Tags.Tags())
        if (tag->ArgumentExpressions.get() == &c.Argument) return remove(*tag);
}
static void RunAttachStyle(const AITagCall& c) {  // only for real moves, not in trials
    if (c.Field.IsLatestActionField) c.Field.AI->StyleQuery.ExecuteAttachStyle(c.Argument.AttachedStyle);
}
static void RunSelect(const AITagCall& c) {
    // A target already chosen for this select type is kept, so a second run doesn't replace it.
    if (!c.Situation || c.Situation->IsTargetExists(c.SelectType) || !c.Argument.SelectLogic) return;
    c.Argument.SelectLogic->SetSelectTarget(c.Candidates, c.SelectCount, c.Owner, c.Field, c.SelectType, c.Pattern,
                                            *c.Situation);
}

// clang-format off
const AITagEffectRow* FindTagEffect(AITagEffect effect) {
    using enum AITagEffect;
    // Each row pairs an effect with its handler and, where cards leave or change form, the kind of
    // removal. The order is free, as the lookup goes by the effect itself. Destroy, Banish and
    // Bounce must keep their rows and removal types, because PredictLife reads them without a null
    // check.
    static const AITagEffectRow rows[] = {
        {Damage, RunDamage, AIRemovalType::Damage},
        {Heal, [](const AITagCall& c) { HealTargets(c, c.Value()); }},
        {Buff, [](const AITagCall& c) { BuffTargets(c, BuffOf(c), c.Argument.Word == Word::TEMP); }},
        {HandBuff, [](const AITagCall& c) { BuffHandTargets(c, BuffOf(c)); }},
        {SetStatus, RunSetStatus},
        {SetMaxStatus, [](const AITagCall& c) { SetMaxStatusOfTargets(c, StatusOf(c, 0), StatusOf(c, 1)); }},
        {SetMaxLife, [](const AITagCall& c) { SetMaxLifeOfLeader(c, c.Argument.Word, c.Value()); }},
        {Destroy, RunDestroy, AIRemovalType::Destroy},
        {Banish, [](const AITagCall& c) { BanishTargets(c); }, AIRemovalType::Banish},
        {Bounce, [](const AITagCall& c) { BounceTargets(c); }, AIRemovalType::Bounce},
        {Metamorphose, [](const AITagCall& c) { MetamorphoseTargets(c, c.Value()); }, AIRemovalType::Metamorphose},
        {HandMetamorphose, [](const AITagCall& c) { MetamorphoseHandTargets(c, c.Value()); }, AIRemovalType::Metamorphose},
        {SubtractCountdown, RunSubtractCountdown},
        {GiveSkill, [](const AITagCall& c) { GiveSkillToTargets(c, c.Argument.Word); }},
        {RemoveKeywordSkill, [](const AITagCall& c) { RemoveKeywordSkillOfTargets(c, c.Argument.Word); }},
        {RemoveSkill, [](const AITagCall& c) { RemoveSkillsOfTargets(c); }},
        {BanAttack, RunBanAttack},
        {NotBeAttacked, [](const AITagCall& c) { GiveNotBeAttackedToTargets(c); }},
        {AttackableCount, [](const AITagCall& c) { ChangeAttackableCountOfTargets(c, c.Value()); }},
        {RecoverAttackableCount, [](const AITagCall& c) { RecoverAttackableCountOfTargets(c); }},
        {ModifyConsumeEp, [](const AITagCall& c) { SpareEpOfTargets(c); }},
        {Shield, RunBarrier},
        {DamageCut, RunBarrier},
        {DamageClip, RunBarrier},
        {LifeLowerLimit, RunBarrier},
        {ChangeClass, [](const AITagCall& c) { ChangeClassOfTargets(c, ConvertTokenArgTypeToClanType(c.Argument.Word)); }},
        {ChangeTribe, [](const AITagCall& c) { ChangeTribeOfTargets(c, ConvertTokenArgTypeToTribeType(c.Argument.Word)); }},
        {ChangeCost, [](const AITagCall& c) { ChangeCostOfTargets(c, c.Argument.Word, c.Value()); }},
        {Spellboost, [](const AITagCall& c) { SpellboostTargets(c, c.Value()); }},
        {AddStack, [](const AITagCall& c) { AddWhiteRitualToTarget(c, c.Value()); }},
        {Stack, [](const AITagCall& c) { SimulateStack(c.Owner, c.Field, c.Situation, c.Value()); }},
        {Evo, [](const AITagCall& c) { EvolveTargets(c); }},
        {Discard, [](const AITagCall& c) { DiscardTargets(c); }},
        {SummonHandCard, [](const AITagCall& c) { SummonTargets(c); }},
        {Token, [](const AITagCall& c) { SummonTokens(c, c.Argument.Filters, TokenSideOf(c), c.SelectCount); }},
        {TokenDraw, [](const AITagCall& c) { DrawTokens(c, c.Argument.Filters, TokenSideOf(c), c.SelectCount); }},
        {Reanimate, RunReanimate},
        {Draw, RunDraw},
        {AddDeck, [](const AITagCall& c) { c.Field.AddDeckCard(c.Value(0), c.Value(1), c.Owner, c.Pattern, c.Situation); }},
        {AddCemetery, [](const AITagCall& c) { c.Field.VirtualCemetery.AddCemetery(c.Value(), c.Owner.IsAlly); }},
        {RecoverPp, [](const AITagCall& c) { c.Field.RecoverPp(c.Value()); }},
        {RecoverOwnPp, RunRecoverOwnPp},
        {Select, RunSelect},
        {Bonus, RunBonus},
        {AttachTag, RunAttachTag},
        {RemoveTag, RunRemoveTag},
        {RemoveByBanish, [](const AITagCall& c) { for (auto& card : c.Candidates) card.GiveRemoveByBanish(); }},
        {RemoveByDestroy, [](const AITagCall& c) { for (auto& card : c.Candidates) card.GiveRemoveByDestroy(); }},
        {CannotPlay, [](const AITagCall& c) { c.Field.CannotPlayInformationList.Add(c.Owner, &c.Argument.Filters); }},
        {CopyTag, [](const AITagCall& c) { CopyTagsOfTargets(c, c.Argument.StopTimings); }},
        {AttachStyle, RunAttachStyle},
        {FreeAttack, [](const AITagCall& c) { c.Owner.GiveAttackable(); }},
    };
    // Built once, on the first call. The pointers stay valid because rows is static too. An effect
    // without a row stays null, and if an effect had two rows, the later one would win.
    static auto const byEffect = [] {
        std::array<const AITagEffectRow*, std::size_t(Count)> found{};
        for (auto const& row : rows) found[std::size_t(row.Effect)] = &row;
        return found;
    }();
    // The effect is used directly as an index, so it must be below Count.
    return byEffect[std::size_t(effect)];
}
// clang-format on

AITagCall AIEffectArgument::CallOf(AIVirtualCard& tagOwner, AIVirtualCard* trigger, const PlayPtn& playPtn,
                                   AISituationInfo* situation) const {
    // Targets and count are worked out now, before the handler changes the field. The call must
    // refer to this argument and not to a copy, since RunRemoveTag compares its address.
    return {{tagOwner, tagOwner.SelfField(), playPtn, situation, GetTargets(tagOwner, playPtn, situation), SelectType,
             GetSelectCount(tagOwner, playPtn, situation)},
            *this,
            trigger};
}
void AIEffectArgument::Run(AIVirtualCard& tagOwner, AIVirtualCard* trigger, const PlayPtn& playPtn,
                           AISituationInfo* situation) const {
    auto const* effect = FindTagEffect(Row.Effect);
    // These checks come before CallOf, so no targets are gathered for a tag that won't run. The
    // trigger may be null here; IsTrigger decides what that means.
    if (!effect || !IsSelectLegal() || !IsTrigger(trigger, tagOwner, playPtn, situation)) return;
    auto const call = CallOf(tagOwner, trigger, playPtn, situation);
    // An empty candidate list stops the effect only if its row picks targets through filters. Rows
    // with Range None or Reach Unfiltered still run, and their handlers must cope with having no
    // candidates.
    bool const needsTargets = Row.Range != AITagRange::None && Row.Reach != AITagReach::Unfiltered;
    if (call.Candidates.Empty() && needsTargets) return;
    // Applies when the effect removes everything its filters match and those filters point to an
    // earlier choice. That choice is then marked with this kind of removal before the handler
    // runs.
    if (situation && SelectType == Word::ALL_SELECT && effect->RemovalType != AIRemovalType::None &&
        ReferenceSelectedTargetType != Word::NONE)  // the effect decides what happens to the earlier choice
        situation->SelectedTargets.UpdateRemovalType(ReferenceSelectedTargetType, effect->RemovalType);
    effect->Run(call);
}

// True means that this kind of effect can be predicted, not that the life has changed. On false,
// life is left untouched.
bool PredictLife(const AITagCall& c, AIVirtualCard& target, LifeRecord& life) {
    auto const& filters = c.Argument.Filters;
    switch (c.Argument.Row.Effect) {
        case AITagEffect::Damage:
            PredictDamage(c, filters, c.Value(), c.Times(), target, life);
            return true;
        case AITagEffect::Buff:
            // Only the second value, the life part, is needed; the attack part has no bearing on
            // the prediction.
            PredictBuff(c, filters, c.Value(1), target, life);
            return true;
        case AITagEffect::Destroy:
        case AITagEffect::Banish:
        case AITagEffect::Bounce:
            // The three removals differ only in the type taken from their table row. Metamorphose
            // also has a removal type but is not predicted here, so it returns false.
            PredictRemoval(c, filters, FindTagEffect(c.Argument.Row.Effect)->RemovalType, target, life);
            return true;
        default:
            return false;
    }
}
}  // namespace battle::ai
