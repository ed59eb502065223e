/*
 * Carries out one card play inside the AI's virtual field. PlayCard settles a chosen form, pays
 * the cost, lets LeaveHand move the card out of the hand and, unless it is a spell, onto the
 * board, then queues the effects and runs them at the end. The situation carries the actor, the
 * original card and the queued effects through these steps, so each step depends on what the
 * earlier ones left in it.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"

namespace battle::ai {
// Reads the full card if the AI only knew it as a hidden card in the enemy's hand.
static AIVirtualCard& ReadWhole(AIVirtualField& field, AIVirtualCard& known) {
    if (known.Kind != AIVirtualCardKind::EnemyHand || !known.BaseCard) return known;
    auto& card = field.MakeCard(*known.BaseCard);
    AIAttachedTagCollection attached;
    // The attached tags are handed over too, or the newly made card would lack them.
    attached.AllList.assign(known.Tags.AttachedTags().begin(), known.Tags.AttachedTags().end());
    card.InitializeTags(field.AI->ParamQuery, &attached, &field.AI->RemovedTagCollection);
    return card;
}

// Returns the card that came into play. For a hidden card, that is its placeholder.
static AIVirtualCard* LeaveHand(AISituationInfo& play, AIVirtualField& field) {
    // Stays bound to the card that was the actor on entry, even when play.Actor is changed below
    // to the fully read card.
    auto& actor = *play.Actor;
    AIVirtualCard* summoned = nullptr;
    if (actor.IsUnit || actor.IsAmulet) {
        summoned = &actor;
        if (actor.IsAlly) {
            actor.NormalPlay();
            field.AllyInplayCards.Add(actor);
            if (field.CardListSet.AllReferableCards.Has(actor))
                field.CardListSet.MoveHandCardToAllyInplay(actor);
            else
                field.CardListSet.AddAllyInplayCard(actor);  // the card was played in another form
        } else {
            auto& card = ReadWhole(field, actor);
            card.NormalPlay();
            field.EnemyInplayCards.Add(card);
            field.CardListSet.AddEnemyInplayCard(card);
            play.Actor = &card;
        }
        field.SkillActivateCountRecorder.RegisterOrUpdateActivateCountCollection(actor);
    } else
        SpellboostWhenPlaySpell(actor, field);
    // The hand holds the original, not the form it was played in, so the original is what leaves
    // it and is recorded as played.
    auto& original = *play.OriginalCard;
    original.IsAlly ? field.RemoveAllyHandCard(original) : field.RemoveEnemyHandCard(original);
    field.SimulatePlayedCardContainer.AddPlayedCard(original);
    return summoned;
}

// Needs a PLAY situation and a filled info. Without either it logs an error and leaves the field
// as it was.
void PlayCard(AISituationInfo& play, AIVirtualField& field, const std::optional<PlaySimulationInfo>& info) {
    if (play.ActionType != AIOperationType::PLAY) {
        LogError("AIVirtualPlaySimulator:PlayCard() error!! situation is not [PLAY] ActionType!!!!!");
        return;
    }
    if (!info) {
        LogError(
            "AIVirtualPlaySimulator:PlayCard() error!! PlayInfo is null!\n"
            "Maybe field does not have enough cost!!!!! PlayCardName:" +
            std::string(play.Actor->CardName()) + " PlayCardId:" + std::to_string(play.Actor->BaseId()));
        return;
    }
    field.AI->CountSimulatedMove();
    // Must come before LeaveHand, which puts the actor on the board.
    if (info->Type == PlaySimulationType::ChoiceTransform) SetChoiceTargetAsActor(play);
    auto& original = *play.OriginalCard;
    original.PlayedCost = info->UseCost;
    // With 5 points and a cost of 3, the ally side is left with 2 and its used count grows by 3.
    // For the enemy only the remaining points are updated.
    if (original.IsAlly)
        field.AllyPp -= info->UseCost, field.UsedPpCount += info->UseCost;
    else
        field.EnemyPp -= info->UseCost;

    // Null for a spell, which then skips the summon steps below.
    auto* const summoned = LeaveHand(play, field);
    SimulatePreprocess(*play.Actor, play, field, AIScriptTokenArgType::WHEN_PLAY, false);
    CreateWhenPlayTagExecutingQueue(play, field);
    play.CombinePreprocessToProcessQueue();
    if (summoned) {
        ExecuteSummonTags(field, *summoned, field.BestPlayPtn, play);
        GetOnAtField(field, *summoned, play);
        ExecuteAppendRallyCount(field, *summoned);
        play.CountActivation(AIPlayTagType::SummonActivateCount, *summoned, field.BestPlayPtn);
    }
    play.CountActivation(AIPlayTagType::PlayActivateCount, original, field.BestPlayPtn);
    // The queued effects run last, when the card is in its place and its summon and play have been
    // counted.
    play.ExecuteAllSkillProcess();
}
}  // namespace battle::ai
