/*
 * Answers questions about a single card from its tags, its fixed costs and its master data, and
 * gathers the target choices that a move needs. Questions on how a card is played share HasCost
 * and IsPlayedAs, which ask the play recorder. CreateAIVirtualSelectInfo simulates the preprocess
 * of a play or evolution, collects the choices in a fixed order and resets the preprocess at the
 * end; on the way it may replace the actor in the situation.
 */
#include "battle/ai/tags/ai_evaluate_tags.h"

#include "battle/ai/effects/effects.h"
#include "battle/ai/script/ai_calculator.h"
#include "masterdata/cards/card_parameter.h"

namespace battle::ai {
// ---- marks; true if the condition of a tag holds
static bool IsMarked(AIVirtualCard& card, AIPlayTagType type, const PlayPtn& playPtn) {
    return card.Tags.CheckHasTagAndPassedCondition(type, card, playPtn, nullptr);
}
bool IsBreakBeforePlay(AIVirtualCard& card, const PlayPtn& playPtn) {
    return IsMarked(card, AIPlayTagType::BreakBeforePlay, playPtn);
}
bool IsBreakFirst(AIVirtualCard& card, const PlayPtn& playPtn) {
    // In a full simulation the answer is false whatever the tags say; the same holds for
    // IsBreakLast.
    return !card.AI().IsFullSimulation && IsMarked(card, AIPlayTagType::BreakFirst, playPtn);
}
bool IsBreakLast(AIVirtualCard& card, const PlayPtn& playPtn) {
    return !card.AI().IsFullSimulation && IsMarked(card, AIPlayTagType::BreakLast, playPtn);
}
bool IsPlagueCity(AIVirtualCard& card, const PlayPtn& playPtn) {
    return IsMarked(card, AIPlayTagType::PlagueCity, playPtn);
}

// ---- how it is played
static bool HasCost(const AIVirtualCard& card, PlaySimulationType type, const int* cost = nullptr) {
    // A null `cost` accepts any cost of this type.
    for (auto const& way : card.FixedCosts)
        if (way.Type == type && (!cost || way.Cost == *cost)) return true;
    return false;
}
static bool IsPlayedAs(AIVirtualCard& card, PlaySimulationType type, const PlayPtn& playPtn,
                       AISituationInfo* situation) {
    // The recorder is asked only for cards in hand that have such a cost at all. The given playPtn
    // describes the ally's plays, so for an enemy card None is passed instead.
    return card.IsInHand && HasCost(card, type) &&
           card.AI().PlayPtnRecorder->IsCardPlayingSimulationType(
               card, card.SelfField(), card.IsAlly ? playPtn : PlayPtn::None(), situation, type);
}
bool IsEnhanced(AIVirtualCard* card, const PlayPtn& playPtn, AISituationInfo* situation) {
    if (!card) return false;
    // A negative PlayedCost means that no cost is recorded yet, so the recorder decides. Otherwise
    // the cost must equal an Enhance cost: if the only one is 6, a PlayedCost of 6 is enhanced and
    // 4 is not.
    return card->PlayedCost < 0 ? IsPlayedAs(*card, PlaySimulationType::Enhance, playPtn, situation)
                                : HasCost(*card, PlaySimulationType::Enhance, &card->PlayedCost);
}
bool IsAccelerated(AIVirtualCard* card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return card && IsPlayedAs(*card, PlaySimulationType::Accelerate, playPtn, situation);
}
bool IsCrystalize(AIVirtualCard* card, const PlayPtn& playPtn, AISituationInfo* situation) {
    return card && IsPlayedAs(*card, PlaySimulationType::Crystalize, playPtn, situation);
}

// ---- which tags it has
bool HasBreakBonus(AIVirtualCard& card) {
    // True also for a card without a Break tag, if the field has holders of OtherBreakBonus.
    // Conditions are not checked, so true does not promise a bonus above 0.
    return card.Tags.HasTag(AIPlayTagType::Break) ||
           card.SelfField().CardListSet.HasTagHolders(AITagHolder::OtherBreakBonus);
}
bool HasDestroyPlayPtnTag(AIVirtualCard& actor, AIOperationType type) {
    static constexpr AIPlayTagTypes SummonFromHand{AIPlayTagType::PlaySummonHandCard,
                                                   AIPlayTagType::FanfareSummonHandCard};
    return type == AIOperationType::PLAY && actor.Tags.HasAnyTag(SummonFromHand);
}
bool HasWhenPlayRemovalTag(AIVirtualCard& card) {
    using enum AIPlayTagType;
    static constexpr AIPlayTagTypes Removals{PlayDamage,     PlayBuff,      PlayDestroy,   PlayBounce,
                                             PlayBanish,     PlayHeal,      FanfareDamage, FanfareBuff,
                                             FanfareDestroy, FanfareBanish, FanfareBounce, FanfareHeal};
    return card.Tags.HasAnyTag(Removals);
}
bool CheckAITribe(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo* situation, std::string_view tribe) {
    if (tribe.empty()) return false;
    auto const* master = card.BaseParameter.Master;  // its own id, even if it counts as another card
    int const id = master ? master->BaseCardId : card.BaseParameter.BaseId;
    // Either source is enough: the table of the style, which needs no condition, or a SetAITribe
    // tag whose condition holds.
    for (auto const& [name, ids] : card.AI().StyleQuery.ReferenceTribeTable)
        if (name == tribe && std::find(ids.begin(), ids.end(), id) != ids.end()) return true;
    return card.Tags.EachTag(AIPlayTagType::SetAITribe, [&](const AIPlayTag& tag) {
        return tag.ArgumentExpressions->EvalText(0) == tribe &&
               tag.CheckCondition(&card, playPtn, card.SelfField(), situation);
    });
}
AIVirtualCard& FindRealActor(AIVirtualCard& card, AISinglePlayptnRecord* record) {
    return record ? record->FindRealActor(card) : card;
}

// ---- the choices that a move needs
// If the choice transforms the card, the chosen card is played instead. Returns the card that makes the next choices.
static AIVirtualCard& ChooseForm(const AIVirtualTargetSelectInfo& choice, AIVirtualCard& owner, AIVirtualField& field,
                                 AISituationInfo& situation) {
    // An actor other than the owner is taken as the form already chosen: it is recorded as the
    // choice and no new one is made.
    if (situation.Actor != &owner) {
        situation.SetChoicedMultipleTargetInInfo({situation.Actor});
        return *situation.Actor;
    }
    auto const targets = GetChoiceTargets(owner, choice, field, field.BestPlayPtn);
    if (targets.Empty()) return owner;
    // The first target becomes the actor. The card returned may be a different object, built from
    // the target's BaseCard, and makes the next choices.
    situation.Actor = &targets[0];
    situation.SetChoicedMultipleTargetInInfo(targets);
    return targets[0].BaseCard ? field.AI->ParamQuery.processToken(*targets[0].BaseCard, field) : targets[0];
}
AITargetSelects CreateAIVirtualSelectInfo(AIVirtualCard& owner, AIVirtualField& field, AISituationInfo& situation) {
    AITargetSelects selects;
    bool const isPlay = situation.ActionType == AIOperationType::PLAY,
               isEvolution = situation.ActionType == AIOperationType::EVOLVE;
    // This has to come first, because it fills the burial count that is read below.
    if ((isPlay || isEvolution) && situation.Actor)
        SimulatePreprocess(*situation.Actor, situation, field,
                           isPlay ? AIScriptTokenArgType::WHEN_PLAY : AIScriptTokenArgType::WHEN_EVO, true);
    if (situation.PreprocessRecorder.TotalBurialCount > 0)
        if (auto burial = GetBurialSelectInfo(owner, field, situation, isEvolution))
            selects.push_back(std::move(*burial));
    // The remaining choices come from the tags of this card: the owner, unless a choice transforms
    // it. When there is no choice, the actor is set back to the owner.
    auto* asking = &owner;
    if (auto choice = GetChoiceSelectInfo(owner, field, situation)) {
        selects.push_back(*choice);
        if (IsChoiceTransform(owner, situation)) asking = &ChooseForm(*choice, owner, field, situation);
    } else
        situation.Actor = &owner;
    if (isPlay) AddWhenPlaySelectInfo(*asking, field, situation, selects);
    if (isEvolution) AddEvoSelectInfo(*asking, field, situation, selects);
    // Takes back the preprocess simulated above. A new early return before this line would leave
    // its traces in the situation and the field.
    ResetPreprocess(situation, field);
    return selects;
}
}  // namespace battle::ai
