/*
 * Decides in the simulated field whether a card can be played, in which form and at what cost, and
 * carries out the rest of a plan after the attacks. For a planned card the cost and play type are
 * found first, then the form it takes becomes the situation's Actor, then room and targets are
 * tested, and last PlayCard makes the move. OriginalCard stays the card held in hand, so cost and
 * hand tests read it while effects read the Actor.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"

namespace battle::ai {
// Dead cards can still be in the list during a simulation; they take up no room.
static int LivingInplayCount(AIVirtualField& field) {
    int count = 0;
    for (auto const& card : field.AllyInplayCards) count += !card.IsDead;
    return count;
}

// Returns nothing when the card is not playable, its cost comes back negative, its play type is
// undefined or the board is full. The tests for playability and room apply to the ally side only.
std::optional<PlaySimulationInfo> CreatePlaySimulationInfo(AIVirtualCard& actor, AISituationInfo* situation,
                                                           AIVirtualField& field) {
    // A card played in another form is still paid for by the card in hand, so the original is
    // asked for the cost, not the form that became the actor.
    auto& paying = situation && situation->OriginalCard ? *situation->OriginalCard : actor;
    if (actor.IsAlly && !paying.BasePlayable()) return {};
    PlaySimulationType type;
    int const cost = paying.GetUseCost(paying.IsAlly ? field.AllyPp : field.EnemyPp, PlayPtn::None(), situation, type);
    if (cost < 0 || type == PlaySimulationType::Undefined) return {};
    // Spells and accelerated cards take no place on the board. With MaxInplayCards living cards
    // any other ally card is refused; with one fewer it still fits.
    if (actor.IsAlly && !actor.IsSpell && type != PlaySimulationType::Accelerate &&
        LivingInplayCount(field) >= MaxInplayCards)
        return {};
    return PlaySimulationInfo{&actor, cost, type};
}

// Only a spell or an accelerated card with Play tags can fail here: it needs enough cards for both
// its first and its second target selection. Everything else passes, even without targets.
bool CheckTargetSelectPlayCondition(AISituationInfo& play, AIVirtualField& field, PlaySimulationType type) {
    auto& actor = *play.Actor;
    if (type != PlaySimulationType::Accelerate && !actor.IsSpell) return true;
    if (!actor.Tags.HasAnyTag(AITagFamily::Play)) return true;
    return HasEnoughTargets(actor, play, field, AIScriptTokenArgType::TARGET_SELECT) &&
           HasEnoughTargets(actor, play, field, AIScriptTokenArgType::SECOND_TARGET_SELECT);
}
bool IsAbleToPlayCard(AISituationInfo& play, AIVirtualField& field, const PlayPtn& playPtn) {
    if (play.ActionType != AIOperationType::PLAY || !play.Actor->IsAlly || !play.Actor->IsSelfTurn ||
        !field.AllyHandCards.Has(*play.OriginalCard) || IsCannotPlayByTag(field, play, playPtn))
        return false;
    PlaySimulationType type;
    // The first call writes the play type that the second one reads, so their order matters. A
    // negative cost means that the card can't be played.
    return field.AI->PlayPtnRecorder->GetFixedCostWithCheckingPlayType(*play.OriginalCard, field, playPtn, type) >= 0 &&
           CheckTargetSelectPlayCondition(play, field, type);
}

// ---- cards that are played in another form
int GetTransformCardId(AIVirtualCard& played, AIVirtualField&, const PlayPtn& playPtn, AISituationInfo& play,
                       int usedCost, PlaySimulationType type) {
    if (type == PlaySimulationType::Crystalize) return GetCrystalizeId(played, usedCost);
    if (type == PlaySimulationType::Accelerate) return GetConditionPassedAccelerateId(played, playPtn, play, usedCost);
    // Other play types have no form to look up. The caller takes any id below 1 as none.
    return -1;
}
// Builds a card for this field from the model and makes it the actor. OriginalCard is left alone,
// because payment and removal from the hand still concern that one.
static AIVirtualCard& BecomeActor(AISituationInfo& play, AIVirtualField& field, BattleCardBase& model) {
    auto& card = field.AI->ParamQuery.processToken(model, field);
    play.Actor = &card;
    return card;
}
// False means that no other form was found, and play.Actor is then unchanged. The cost takes part
// in finding the form, so it must be known before this call.
bool SetRealActorToPlaySituation(AISituationInfo& play, AIVirtualField& field, int usedCost, PlaySimulationType type) {
    auto& original = *play.OriginalCard;
    int const id = GetTransformCardId(original, field, field.BestPlayPtn, play, usedCost, type);
    if (id < 1) return false;
    auto* const model = field.AI->tokenManager->GetTokenFromId(id, original.IsAlly);
    if (!model) return false;
    BecomeActor(play, field, *model).BeforeTransformedCardForSimulation = original;
    return true;
}
// Uses the choice already stored in the situation, or makes one now with the field's best pattern.
// Of several chosen options, the first becomes the actor. If there is still no choice, this logs
// an error and keeps the actor.
void SetChoiceTargetAsActor(AISituationInfo& play) {
    auto& owner = *play.OriginalCard;
    auto& field = owner.SelfField();
    if (!play.SelectedTargets.GetChoiceInfo())  // no choice was made yet
        if (auto const offer = GetChoiceSelectInfo(owner, field, play))
            play.SetChoicedMultipleTargetInInfo(GetChoiceTargets(owner, *offer, field, field.BestPlayPtn));
    auto const* choice = play.SelectedTargets.GetChoiceInfo();
    if (!choice || !choice->HasTarget()) {
        LogError("SetChoiceTargetAsActor error!! cannot find choiceTargetInfo!!!!!");
        return;
    }
    BecomeActor(play, field, *choice->FirstTarget()->BaseCard);
}

// The card's own Fanfare or Play tags are queued before the reactions of other cards. PlayCard
// runs the queue after this returns.
void CreateWhenPlayTagExecutingQueue(AISituationInfo& play, AIVirtualField& field) {
    auto& actor = *play.Actor;
    EnqueueGiveSkill(actor, play, field);
    ExecuteWhenChangeInplayTags(field, EmptyPlayPtn, &play);
    if (actor.Tags.HasAnyTag(AITagFamily::Fanfare) || actor.Tags.HasAnyTag(AITagFamily::Play))
        EnqueueWhenPlayTags(actor, play, field);
    // The played card may itself be a holder of such tags, and must not react to its own play.
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::OtherPlay))
        if (!holder.IsSameCard(actor)) EnqueueOtherPlayTags(holder, play, field, EmptyPlayPtn);
}
// Gives the effects that any spell has on the field without simulating the whole play: the
// spellboost, and one more card in the cemetery of the side that played it.
void UpdateFieldWhenEvaluateSpellCard(AIVirtualCard& played, AIVirtualField& field) {
    SpellboostWhenPlaySpellAtEvaluation(played, field);
    field.VirtualCemetery.AddCemetery(1, played.IsAlly);
}

// Makes one planned play after the attacks. Returns false if it can't be paid or there's no room.
static bool PlayPlanned(AIVirtualField& field, AIVirtualCard& hand) {
    AISituationInfo play(AIVirtualActionInfo::Of(AIOperationType::PLAY, hand));
    if (IsCannotPlayByTag(field, play, field.BestPlayPtn)) return false;
    PlaySimulationType type;
    int const cost = hand.GetUseCost(field.AllyPp, field.BestPlayPtn, &play, type);
    if (cost < 0) return false;
    // The choice is stored in the situation as well, so that PlayCard finds it there and doesn't
    // choose again. Without an offer or a chosen card the actor stays as it is.
    if (type == PlaySimulationType::ChoiceTransform) {
        auto const choice = GetChoiceSelectInfo(hand, field, play);
        auto const chosen = choice ? GetChoiceTargets(hand, *choice, field, field.BestPlayPtn) : AICardList();
        if (!chosen.Empty()) {
            auto& actor = field.AI->ParamQuery.processToken(*chosen[0].BaseCard, field);
            actor.BeforeTransformedCardForSimulation = hand;
            play.Actor = &actor;
            play.SetChoicedMultipleTargetInInfo(chosen);
        }
    } else
        SetRealActorToPlaySituation(play, field, cost, type);
    // Must come after the form is settled, because the form may be a spell when the card is not. A
    // spell adds 0 and any other actor 1, so with MaxInplayCards - 1 cards on the board one more
    // still fits.
    if (field.AllyInplayCards.Count() + !play.Actor->IsSpell > MaxInplayCards) return false;
    if (!CheckTargetSelectPlayCondition(play, field, type)) return false;
    auto const info = CreatePlaySimulationInfo(*play.Actor, &play, field);
    if (!info) return false;
    PlayCard(play, field, info);
    return true;
}
// Ends at the first planned card that has left the hand or can't be played; the cards after it are
// not tried.
void ExecuteRestPlayPtnAfterAttack(AIVirtualField& field) {
    // A list of cards, not positions, because each play changes the hand and the pattern.
    for (auto& hand : field.GetPlayptnCards(field.BestPlayPtn))
        if (!field.AllyHandCards.Has(hand) || !PlayPlanned(field, hand)) return;
}
}  // namespace battle::ai
