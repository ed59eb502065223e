/*
 * Covers what tags do when a card evolves: swapping in another card's evolution, registering or
 * running the effects, and answering the AI's questions about them beforehand. Tags are split by
 * who evolves, with one family for the evolver, one for other cards and one for both, and
 * registration and the removal check use the same split. The questions about removal, choices and
 * tokens read conditions and values against the best or a given play pattern and register nothing.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effect_values.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_occasions.h"

namespace battle::ai {
using Word = AIScriptTokenArgType;

// ---- evolving
static int EvolveCandidateId(const AIPlayTag& tag, AIVirtualCard& evolver, AISituationInfo& situation) {
    auto& field = evolver.SelfField();
    // The cast is unchecked, so the tag must be of a type whose argument is an AIFiltersArgument;
    // the caller walks EvolveToOther tags.
    auto const& filters = static_cast<const AIFiltersArgument&>(*tag.ArgumentExpressions).Filters;
    AIEffectCall const call{evolver, field, field.BestPlayPtn, &situation, {}};
    auto const ids = GetTokenIds(call, filters, Word::ALLY, 1);
    // The ids come back in one list per side, so the evolver's side selects the list. An empty one
    // gives -1, which the caller treats as no card.
    auto const& own = evolver.IsAlly ? ids.AllyTokenIdList : ids.OpponentTokenIdList;
    return own.empty() ? -1 : own[0];
}
// Evolving may give the card the values and tags of another card.
void PreparateOtherToEvolve(AIVirtualCard& evolver, AIVirtualField& field, AISituationInfo& situation) {
    // The first tag whose condition holds decides, even if its card can't be found; later
    // EvolveToOther tags are then not tried.
    evolver.Tags.EachTag(AIPlayTagType::EvolveToOther, [&](const AIPlayTag& tag) {
        if (!tag.CheckCondition(&evolver, field.BestPlayPtn, field, &situation)) return false;
        int const id = EvolveCandidateId(tag, evolver, situation);
        auto* const model = id < 0 ? nullptr : field.AI->tokenManager->GetTokenFromId(id, evolver.IsAlly);
        // After a successful change the card is classified again, because the field's lists of tag
        // holders depend on the tags a card has.
        if (!model)
            LogError("AIEvolveToOtherTagArgument error!! evolve target card not found!");
        else if (evolver.CreateOtherEvolveParameterFromBattleCardBase(model, evolver.BaseCard, &situation))
            field.CardListSet.TagClassification(evolver);
        return true;
    });
}
void ExecuteEvoTags(AIVirtualCard& owner, AIVirtualCard& evolver, AIVirtualField& field, AISituationInfo& situation) {
    if (!evolver.IsDead) RegisterTags(AITagFamily::Evo, owner, {&evolver}, field.BestPlayPtn, situation);
}
void RegisterOtherEvolveTags(AIVirtualCard& owner, AIVirtualCard& evolver, AIVirtualField& field,
                             AISituationInfo& situation) {
    // The evolver itself skips the OtherEvo family but still gets SelfAndOtherEvo, so registering
    // the whole field, evolver included, doesn't treat it as another card.
    if (!owner.IsSameCard(evolver))
        RegisterTags(AITagFamily::OtherEvo, owner, {&evolver}, field.BestPlayPtn, situation);
    RegisterTags(AITagFamily::SelfAndOtherEvo, owner, {&evolver}, field.BestPlayPtn, situation);
}
void ExecuteEvolvedResidentTags(AIVirtualCard& card, AIVirtualField& field, AISituationInfo& situation) {
    if (!card.IsEvolution) return;
    // Conditions are all tested before the first effect runs. Otherwise the effect of one tag
    // could change whether the next one passes.
    std::vector<const AIPlayTag*> passed;
    card.Tags.EachTag(AITagFamily::EvolvedResident, [&](const AIPlayTag& tag) {
        if (tag.CheckCondition(&card, field.BestPlayPtn, field, &situation)) passed.push_back(&tag);
    });
    for (auto const* tag : passed)
        if (auto const* argument = EffectArgumentOf(*tag)) argument->Run(card, &card, field.BestPlayPtn, &situation);
}

// ---- will the evolution surely remove a card?
static bool IsSureTarget(const AIEffectArgument& argument, AIVirtualCard& owner, AIVirtualCard& card,
                         AISituationInfo& situation) {
    auto const& playPtn = owner.SelfField().BestPlayPtn;
    auto const targets = argument.GetTargets(owner, playPtn, &situation);
    // Being a possible target is needed in every case; the switch then decides whether the
    // selection can miss the card.
    if (!card.IsSameCardIncluded(targets)) return false;
    switch (argument.SelectType) {
        case Word::ALL_SELECT:
            return true;
        case Word::RANDOM_SELECT:
            // A random pick is certain only if the card is the sole candidate.
            return targets.Count() < 2;
        case Word::RANDOM_MULTI_SELECT:
            // Certain when there are at least as many picks as candidates: 3 picks among 2 cards
            // reach both, 2 among 3 may leave this one out.
            return argument.GetSelectCount(owner, playPtn, &situation) >= targets.Count();
        case Word::TARGET_SELECT:
            // For chosen targets the answer depends on the choice already stored in the situation.
            return situation.IsFirstTarget(card);
        case Word::SECOND_TARGET_SELECT:
            return situation.IsSecondTarget(card);
        default:
            return false;
    }
}
static bool WillRemove(const AIEffectArgument& argument, AIVirtualCard& owner, AIVirtualCard& card,
                       AISituationInfo& situation) {
    auto const& playPtn = owner.SelfField().BestPlayPtn;
    auto const value = [&](int which) { return argument.GetValue(which, owner, playPtn, &situation); };
    // An effect whose trigger fails removes nothing, so no targets or values are evaluated for it.
    if (!argument.IsTrigger(situation.Actor, owner, playPtn, &situation)) return false;
    switch (argument.Row.Effect) {
        case AITagEffect::Damage:
            // Damage is reduced for one hit and then multiplied by the select count: 3 per hit and
            // 2 hits make 6, enough for life 5.
            return !card.IsIndependent && IsSureTarget(argument, owner, card, situation) &&
                   card.SimulateDamageAmount(value(0), DamageOf(owner)) *
                           argument.GetSelectCount(owner, playPtn, &situation) >=
                       card.Life();
        case AITagEffect::Destroy:
            return !card.IsIndependent && !card.IsIndestructible && IsSureTarget(argument, owner, card, situation);
        case AITagEffect::Banish:
            return !card.IsIndependent && !card.IsUnbanishable && IsSureTarget(argument, owner, card, situation);
        case AITagEffect::Bounce:
            // Returning a card counts as removing it, and protection from destruction or banishing
            // doesn't matter here.
            return !card.IsIndependent && IsSureTarget(argument, owner, card, situation);
        case AITagEffect::Buff:
            // Value 1 is the life part. Life 2 with a buff of -2 gives 0, which is below 1, so the
            // card is gone. IsIndependent isn't asked for buffs or for setting status.
            return IsSureTarget(argument, owner, card, situation) && card.Life() + value(1) < 1;
        case AITagEffect::SetStatus:
            return IsSureTarget(argument, owner, card, situation) && value(1) < 1;
        default:
            return false;
    }
}
// Each tag is judged alone and must remove the target by itself. The result is false if the
// evolver or the target is already dead.
bool WillDestroyByEvoTags(AIVirtualCard& owner, AISituationInfo& evolution, AIVirtualCard& target) {
    if (!evolution.Actor || evolution.Actor->IsDead || target.IsDead) return false;
    auto& field = owner.SelfField();
    auto const anyOf = [&](AITagFamily family) {
        return owner.Tags.EachTag(family, [&](const AIPlayTag& tag) {
            auto const* argument = EffectArgumentOf(tag);
            return argument && tag.CheckCondition(&owner, field.BestPlayPtn, field, &evolution) &&
                   WillRemove(*argument, owner, target, evolution);
        });
    };
    bool const isOwn = owner.IsSameCard(*evolution.Actor);
    return anyOf(isOwn ? AITagFamily::Evo : AITagFamily::OtherEvo) || anyOf(AITagFamily::SelfAndOtherEvo);
}

// ---- choices and predictions
void AddEvoSelectInfo(AIVirtualCard& owner, AIVirtualField& field, AISituationInfo& situation,
                      AITargetSelects& selects) {
    // The order matters: the first choice is added to `selects` before the second.
    for (auto const which : {Word::TARGET_SELECT, Word::SECOND_TARGET_SELECT}) {
        auto info = GetSelectInfo(AITagFamily::Evo, owner, field.BestPlayPtn, situation, which);
        if (!info) return;  // without a first choice, there's no second
        selects.push_back(std::move(*info));
    }
}
// Adds up the tokens from tags whose condition holds. The tag type depends on whether the owner is
// the evolver, and for the evolver a negative count adds 0, so 2 and -1 give 2.
int GetEvoTokenSummonCount(AIVirtualCard& owner, AIVirtualCard& evolver, const PlayPtn& playPtn,
                           AISituationInfo& situation) {
    bool const isOwn = owner.IsSameCard(evolver);
    int sum = 0;
    owner.Tags.EachTag(isOwn ? AIPlayTagType::EvoToken : AIPlayTagType::OtherEvoToken, [&](const AIPlayTag& tag) {
        if (!tag.CheckCondition(&owner, playPtn, owner.SelfField(), &situation)) return;
        int const count = EffectArgumentOf(tag)->GetSelectCount(owner, playPtn, &situation);
        sum += isOwn ? std::max(0, count) : count;
    });
    return sum;
}
bool IsFirstEvo(AIVirtualCard& holder, AIVirtualCard& evolver, const PlayPtn& playPtn) {
    if (holder.IsDead || evolver.IsDead) return false;
    return holder.Tags.EachTag(AIPlayTagType::FirstEvo, [&](const AIPlayTag& tag) {
        auto const& filters = static_cast<const AIFiltersArgument&>(*tag.ArgumentExpressions).Filters;
        // The condition is tested for the holder, the filters for the evolver. Both get a null
        // situation, as none is passed in here.
        return tag.CheckCondition(&holder, playPtn, holder.SelfField(), nullptr) &&
               CheckMatchTargetFiltering(evolver, nullptr, filters, playPtn, &holder, nullptr);
    });
}
// Having the tag isn't enough: its condition must hold for this play pattern, so the answer can
// differ between patterns.
bool IsNoNormalEvo(AIVirtualCard& card, const PlayPtn& playPtn) {
    return card.Tags.CheckHasTagAndPassedCondition(AIPlayTagType::NoNormalEvo, card, playPtn, nullptr);
}
bool IsReanimateEvo(AIVirtualCard& card, const PlayPtn& playPtn) {
    return card.Tags.CheckHasTagAndPassedCondition(AIPlayTagType::ReanimateEvo, card, playPtn, nullptr);
}
}  // namespace battle::ai
