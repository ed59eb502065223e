/*
 * Turns what happens in a simulated battle, such as damage, healing, discards and removals, into
 * the tag reactions of the cards concerned. Most functions here give RegisterTags a tag family,
 * the card that holds the tags and the cards the event is about, along with the situation of the
 * move being simulated. Where a registering function takes that situation by pointer, null means
 * that nothing is registered. The functions that return a sum or token ids change nothing on the
 * field and leave it to the caller to use the result.
 */
#include "battle/ai/effects/effects.h"
#include "battle/ai/effects/skills/grant_arguments.h"
#include "battle/ai/tags/ai_tag_occasions.h"

namespace battle::ai {
// ---- damage
void ExecuteWhenDamageTags(AIVirtualCard& damaged, int defaultDamage, AIVirtualField& field, const PlayPtn& playPtn,
                           AISituationInfo& situation) {
    // A card with no life left sets off none of the three groups below, not even the tags of other
    // cards that react to its damage.
    if (damaged.Life() < 1) return;
    if (damaged.Tags.HasAnyTag(AITagFamily::Damaged))
        RegisterTags(AITagFamily::Damaged, damaged, {&damaged}, playPtn, situation);
    // Holders on both sides are visited only if the field knows of a DamageEvo tag at all. The
    // target handed to them is the damaged card, not the holder.
    if (field.CardListSet.HeldTypes.Has(AIPlayTagType::DamageEvo))
        for (auto& holder : AICardList(field.CardListSet.BothInplayCards))
            RegisterTags(AITagFamily::DamageEvo, holder, {&damaged}, playPtn, situation);
    // The amount is stored on the process that was just registered, so its actions can read it
    // later. Without a process there is nowhere to put it.
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::OtherDamaged))
        if (auto* process = RegisterTags(AITagFamily::OtherDamaged, holder, {&damaged}, playPtn, situation))
            process->OwnProcessRecord.DefaultDamage = defaultDamage;
}
int GetDamagedLifeBuff(AIVirtualCard& damaged, AISituationInfo* situation) {
    int sum = 0;
    if (!damaged.IsDead)
        damaged.Tags.EachTag(AIPlayTagType::DamagedBuff, [&](const AIPlayTag& tag) {
            auto const* argument = EffectArgumentOf(tag);
            // Values marked as multipliers are factors and can't be added, so they are left out.
            // Tags worth 2 and 1 plus one marked value give 3.
            if (argument && !argument->Values[1]->IsMultiplyMarked)
                sum += argument->GetValue(1, damaged, damaged.SelfField().BestPlayPtn, situation);
        });
    return sum;
}

// ---- heals, buffs
void RegisterHealTags(AIVirtualCard& holder, AIVirtualCard& healed, const PlayPtn& playPtn,
                      AISituationInfo& situation) {
    RegisterTags(AITagFamily::Heal, holder, {&healed}, playPtn, situation);
}
void RegisterBuffTriggerTags(AIVirtualCard& buffed, const PlayPtn& playPtn, AISituationInfo& situation) {
    RegisterTags(AITagFamily::BuffTrigger, buffed, {&buffed}, playPtn, situation);
}

// ---- Resonance and Necromancy
void RegisterResonanceTags(AIVirtualCard& holder, bool isAlly, const PlayPtn& playPtn, AISituationInfo* situation) {
    if (situation)
        RegisterTags(AITagFamily::Resonance, holder, {&holder.SelfField().Leader(isAlly)}, playPtn, *situation);
}
// Runs as an action of the process, not while the tags are registered. The count goes to the
// field's recorder and, if the situation carries one of its own, to that one as well.
static void CountNecromance(const AIExecutingAction& action, AISituationInfo& situation) {
    auto& field = action.Owner->SelfField();
    auto const type = AIPlayTagType::NecromanceActivateCount;
    field.SkillActivateCountRecorder.Increment(type, action.Owner, field.BestPlayPtn, nullptr);
    if (auto* also = situation.OptionalSkillActivateCountRecorder)
        also->Increment(type, action.Owner, field.BestPlayPtn, nullptr);
}
// They wait with the costs until the move itself is queued.
void RegisterWhenNecromanceTags(AIVirtualCard& holder, const PlayPtn& playPtn, AISituationInfo& situation) {
    // Created by the first tag whose condition holds and then shared by the later ones, so a
    // holder without a fitting tag leaves no empty process behind.
    AISkillProcessInformation* process = nullptr;
    holder.Tags.EachTag(AITagFamily::WhenNecromance, [&](const AIPlayTag& tag) {
        if (!tag.CheckCondition(&holder, playPtn, holder.SelfField(), &situation)) return;
        if (!process) process = &situation.RegisterNewPreprocessProcessInfo(nullptr, TriggerType::Undefined);
        process->AddExecutingAction(ActionOf(tag, holder, nullptr, playPtn));
        // Added once per passing tag, after the tag's own action. Two passing tags therefore make
        // four actions, two of which count.
        process->AddExecutingAction({CountNecromance, &holder});
    });
}

// ---- removals
static void RegisterWithPlan(AITagFamily family, AIVirtualCard& holder, AIVirtualCard& removed,
                             AISituationInfo* situation) {
    // The removal functions below get no play pattern from their callers, so the best one known to
    // the holder's field is used.
    if (situation) RegisterTags(family, holder, {&removed}, holder.SelfField().BestPlayPtn, *situation);
}
void RegisterBreakTags(AIVirtualCard& holder, AIVirtualCard& destroyed, AISituationInfo* situation) {
    RegisterWithPlan(AITagFamily::Break, holder, destroyed, situation);
}
void RegisterOtherBanishTags(AIVirtualCard& holder, AIVirtualCard& banished, AISituationInfo* situation) {
    RegisterWithPlan(AITagFamily::OtherBanish, holder, banished, situation);
}
void ExecuteBounceSkills(AIVirtualCard& owner, AIVirtualCard& bounced, AISituationInfo* situation) {
    RegisterWithPlan(AITagFamily::Bounce, owner, bounced, situation);
}

// ---- discards
std::vector<int> GetDiscardedTokenIds(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation) {
    std::vector<int> all;
    if (!card.IsInHand) return all;
    card.Tags.EachTag(AIPlayTagType::DiscardedToken, [&](const AIPlayTag& tag) {
        auto const* argument = EffectArgumentOf(tag);
        if (!argument || !tag.CheckCondition(&card, playPtn, card.SelfField(), situation)) return;
        auto const call = argument->CallOf(card, nullptr, playPtn, situation);
        auto const ids = GetTokenIds(call, argument->Filters, AIScriptTokenArgType::ALLY, call.SelectCount);
        // ALLY is asked for from the card's point of view, but the result is split by real side,
        // so an enemy card's tokens are read from the opponent list.
        auto const& own = card.IsAlly ? ids.AllyTokenIdList : ids.OpponentTokenIdList;
        // Repeated ids are kept: two tags that name the same token yield two entries.
        all.insert(all.end(), own.begin(), own.end());
    });
    return all;
}
void RegisterDiscardedTags(AIVirtualCard& discarded, const PlayPtn& playPtn, AISituationInfo& situation) {
    RegisterTags(AITagFamily::Discarded, discarded, {&discarded}, playPtn, situation);
}
static float SumOfDiscardBonus(AIVirtualCard& holder, const PlayPtn& playPtn, AISituationInfo* situation,
                               bool useIgnoreInBattle) {
    float sum = 0;
    holder.Tags.EachTag(AIPlayTagType::AllyDiscardBonus, [&](const AIPlayTag& tag) {
        // The argument's type is checked at run time, and a tag with another kind of argument adds
        // nothing.
        auto const* argument = dynamic_cast<const AIAllyDiscardBonus*>(tag.ArgumentExpressions.get());
        if (argument && tag.CheckCondition(&holder, playPtn, holder.SelfField(), situation))
            sum += argument->GetBonusValue(&holder, playPtn, situation, useIgnoreInBattle);
    });
    return sum;
}
float GetAllyDiscardBonus(AIVirtualCard& holder, const PlayPtn& playPtn, AISituationInfo* situation) {
    return SumOfDiscardBonus(holder, playPtn, situation, false);
}
void RegisterAfterDiscardTags(AIVirtualCard& holder, const PlayPtn& playPtn, AISituationInfo& situation) {
    if (holder.IsDead) return;
    // The bonus counts once per discarded card: a sum of 1.5 with two discarded cards adds 3.
    // DiscardInfo must be filled in before this call, as an empty target list makes the product 0.
    holder.SelfField().SimulationExtraBonus +=
        SumOfDiscardBonus(holder, playPtn, &situation, true) * float(situation.DiscardInfo.TargetList.Count());
    RegisterTags(AITagFamily::AfterDiscard, holder, {}, playPtn, situation);
}
}  // namespace battle::ai
