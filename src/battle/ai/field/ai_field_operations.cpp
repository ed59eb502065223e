/*
 * Carries out basic operations on the simulated field: finding cards, leaving play, drawing,
 * adding to decks, using sigils, and letting other cards react to a move. Much of the work is
 * keeping derived values in step with each change, such as resonance counts, the ban on instant
 * attacks and the positions in BestPlayPtn. An estimate changes the field itself through
 * UpdateVirtualFieldWhenEvaluation, and ResetVirtualFieldAfterEvaluation takes these changes back.
 * Functions that let tags act often walk a copy of a card list, because the tags may change the
 * list itself.
 */
#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "masterdata/cards/card_base_prm.h"

namespace battle::ai {
// ---- finding cards
template <class Fits>
static AIVirtualCard* Search(AIVirtualField& field, bool isAlly, const AIVirtualFieldSearchCardOption& option,
                             Fits&& fits) {
    // The first match wins, so a card found here is preferred to one in the deck or among the
    // destroyed cards, which are searched only on request.
    for (auto const* list : {&field.CardListSet.AllReferableCards, &field.EnemyHandCards})
        for (auto& card : *list)
            if (fits(card)) return &card;
    if (option.IsSearchFromDeck)
        for (auto& card : field.PastOrSelf().DeckCards[isAlly])
            if (fits(card)) return &card;
    if (option.OptionalSearchRange == AISearchRange::DestroyedCardList)
        for (auto& card : isAlly ? field.CardListSet.AllyDestroyedCards() : field.CardListSet.EnemyDestroyedCards())
            if (fits(card)) return &card;
    if (option.IsOutputCannotFindError) LogError("SearchVirtualCard : AIVirtualCard not found");
    return nullptr;
}
AIVirtualCard* AIVirtualField::SearchVirtualCard(const BattleCardBase& baseCard,
                                                 const AIVirtualFieldSearchCardOption& option) {
    return Search(*this, AI->IsAllyCard(baseCard), option, [&](const AIVirtualCard& card) {
        return card.IsPlayer == baseCard.IsPlayer() && card.CardIndex == baseCard.Index;
    });
}
AIVirtualCard* AIVirtualField::SearchVirtualCard(const AIVirtualCard& baseCard,
                                                 const AIVirtualFieldSearchCardOption& option) {
    auto withoutDestroyed = option;
    // This overload leaves out the destroyed cards whatever the caller's option says. The option
    // is copied so that the caller's own stays unchanged.
    withoutDestroyed.OptionalSearchRange = AISearchRange::Default;
    return Search(*this, baseCard.IsAlly, withoutDestroyed,
                  [&](const AIVirtualCard& card) { return card.IsSameCard(baseCard); });
}

// ---- leaving play
void AIVirtualField::IsNoInstantAttackRecheck() {
    // Starts from false and looks for a living enemy card that still upholds the ban. Only cards
    // in play are looked at, not the leader.
    IsNoInstantAttack = false;
    for (auto& card : EnemyInplayCards)
        if (!card.IsDead && battle::ai::IsNoInstantAttack(card, BestPlayPtn)) IsNoInstantAttack = true;
}
void AIVirtualField::WhenCardLeaveFromField(AIVirtualCard& leaveCard, AISituationInfo* situation) {
    TagPreprocessContainer.SimulateWhenLeaveInfo(leaveCard, situation);
    // Only a leaving enemy card can lift the ban, and only if there is one. The card must already
    // be dead or out of EnemyInplayCards, or the recheck would still count it.
    if (!leaveCard.IsAlly && IsNoInstantAttack) {
        IsNoInstantAttackRecheck();
        // The recheck skips the enemy leader, so it is asked separately; otherwise a ban that
        // comes from the leader would be lost here.
        if (battle::ai::IsNoInstantAttack(*EnemyClass, BestPlayPtn)) IsNoInstantAttack = true;
    }
    // The leaving card no longer refers to the cards whose ids its tags name, so each of these
    // loses one reference. The test for more than 0 keeps the count from going negative.
    if (!leaveCard.Tags.IsEmpty())
        if (auto const ids = leaveCard.Tags.ReferringOtherInplayIds(); !ids.empty())
            for (auto& card : CardListSet.BothClassAndInplayCards)
                if (card.ReferringSelfCount > 0 && std::find(ids.begin(), ids.end(), card.BaseId()) != ids.end())
                    --card.ReferringSelfCount;
    SkillActivateCountRecorder.UpdateWhenLeaveCardInSimulation(leaveCard);
}

// ---- decks
bool AIVirtualField::IsResonance(bool isAlly) const {
    // Resonance means an even number of cards, with simulated additions counted in: 19 cards and 1
    // added token make 20, which is even. An empty deck counts as even too.
    return ((isAlly ? AllyDeckCount : OpponentDeckCount) + DummyDeck[isAlly].Count()) % 2 == 0;
}
static void CountResonanceStart(AIVirtualField& field, bool isAlly, bool wasResonant, const PlayPtn& playPtn,
                                AISituationInfo* situation) {
    // Only the step from odd to even is a start. A deck that was even before and is even again
    // afterwards raises no counter and triggers no tags.
    if (wasResonant || !field.IsResonance(isAlly)) return;
    ++(isAlly ? field.AllyGameResonanceStartCount : field.EnemyGameResonanceStartCount);
    ++(isAlly ? field.AllyTurnResonanceStartCount : field.EnemyTurnResonanceStartCount);
    for (auto& holder : field.CardListSet.GetTagHolders(AITagHolder::Resonance))
        RegisterResonanceTags(holder, isAlly, playPtn, situation);
}
void AIVirtualField::DrawCard(bool isAlly, int drawCount, const PlayPtn& playPtn, AISituationInfo* situation) {
    // Must be read before the count changes. Drawing 1 card from 11 starts resonance, while
    // drawing 2 leaves it as it was.
    bool const wasResonant = IsResonance(isAlly);
    VirtualDrawCount += drawCount;  // known behaviour: counts the draws of both sides
    (isAlly ? AllyDeckCount : OpponentDeckCount) -= drawCount;
    CountResonanceStart(*this, isAlly, wasResonant, playPtn, situation);
}
void AIVirtualField::AddDeckCard(int tokenId, int tokenCount, AIVirtualCard& tagOwner, const PlayPtn& playPtn,
                                 AISituationInfo* situation) {
    if (tokenId < 1 || tokenCount < 1) return;
    auto* token = AI->tokenManager->GetTokenFromId(tokenId, tagOwner.IsAlly);
    if (!token) {
        LogError("AddDeckCard: tokenCard is null");
        return;
    }
    bool const wasResonant = IsResonance(tagOwner.IsAlly);
    // At most MaxTokens cards are added, and resonance is then judged by the cards really added,
    // not by the number asked for.
    for (int i = std::min(tokenCount, AITokenIdCollection::MaxTokens); i > 0; --i)
        DummyDeck[tagOwner.IsAlly].Add(MakeCard(*token, AIVirtualCardKind::Deck));
    CountResonanceStart(*this, tagOwner.IsAlly, wasResonant, playPtn, situation);
}
bool AIVirtualField::IsToBeResonance(AIVirtualCard& tagOwner, const PlayPtn& playPtn) {
    if (!tagOwner.IsAlly) return !IsResonance(false);
    if (playPtn.Empty()) return IsResonance(true);
    int count = AllyDeckCount;
    // Only the cards played before the owner count, as its own tags act at that point. With 11
    // cards in the deck and one earlier play that adds 1, the count is 12 and the answer is true.
    for (auto& card : GetPlayptnCards(playPtn)) {  // plays that come before this card
        if (card.CardIndex == tagOwner.CardIndex) break;
        count += AI->ParamQuery.GetWhenPlayAddDeckCount(*this, card, playPtn);
    }
    return count % 2 == 0;
}

// ---- sigils
void AIVirtualField::ExecuteEarthRite(bool isAlly, int count, AISituationInfo* situation, bool isPseudo) {
    int const ritual = int(quivel::TribeType::WHITE_RITUAL);
    // Walks a copy, since using up a sigil may remove the card from play in the middle of the
    // loop.
    for (auto& card : AICardList(InplayCards(isAlly))) {
        if (card.IsDead || !card.IsTribe(ritual) || card.WhiteRitualCount < 1) continue;
        // EarthRite returns how many sigils the card gave, and the next card is asked for the
        // rest. If the first gives 1 of 3, the next is asked for 2. If the cards run out, the
        // remainder is dropped silently.
        count -= card.EarthRite(count, situation, isPseudo);
        if (count < 1) return;
    }
}
void AIVirtualField::ResetEarthRite(bool isAlly, int count) {
    auto const& cards = InplayCards(isAlly);
    // Goes from the last card to the first, opposite to ExecuteEarthRite, so what was taken last
    // is returned first. Dead cards aren't skipped, because a card that lost its last sigil may be
    // one.
    for (int i = cards.Count() - 1; i >= 0 && count > 0; --i)
        if (cards[i].IsTribe(int(quivel::TribeType::WHITE_RITUAL))) count -= cards[i].ResetEarthRite(count);
}

// ---- hands and bans
void AIVirtualField::RemoveAllyHandCard(AIVirtualCard& hand) {
    int const at = AllyHandCards.IndexOf(hand);
    if (at < 0) return;
    AllyHandCards.RemoveAt(at);
    // Tells the card lists that their order is out of date; PrepareCopy checks this counter before
    // it relies on the order.
    ++CardListSet.ChangesSinceOrder;
    // BestPlayPtn holds positions in the hand, so later ones move down by one. Removing position 1
    // turns 2, 1, 0 into 1, 0. Going backwards keeps RemoveAt from making the loop skip an entry.
    for (int i = BestPlayPtn.Count() - 1; i >= 0; --i)
        if (BestPlayPtn[i] == at)
            BestPlayPtn.RemoveAt(i);
        else if (BestPlayPtn[i] > at)
            BestPlayPtn.Set(i, BestPlayPtn[i] - 1);
}
void AIVirtualField::RemoveEnemyHandCard(AIVirtualCard& hand) {
    // BestPlayPtn refers only to the allied hand, so no positions need adjusting here.
    EnemyHandCards.RemoveFirst([&](const AIVirtualCard& card) { return card.IsSameCard(hand); });
}
void AIVirtualField::RemoveCannotPlayInformation(AIVirtualCard& owner, const std::vector<AIScriptToken>& filters) {
    // Both the owner and the whole filter list must match, token by token and in length. Only the
    // first match is removed, so if the same ban was added twice, one of them remains in force.
    auto const isEqual = [&](const AICannotPlayInformation& info) {
        return info.Owner && info.Owner->IsSameCard(owner) &&
               std::equal(info.Filters->begin(), info.Filters->end(), filters.begin(), filters.end(),
                          [](auto const& one, auto const& other) { return one.IsEqual(other); });
    };
    CannotPlayInformationList.RemoveFirst(isEqual);
}
void AIVirtualField::ReverseAllCardIsSelfTurn() {
    for (auto& card : CardListSet.AllReferableCards) card.IsSelfTurn = !card.IsSelfTurn;
}

// ---- tags that react to a move
void AIVirtualField::RegisterOtherCardAttackTags(AISituationInfo& situation) {
    // A cheap test that spares the copy and the loop when no card can hold such tags.
    if (!CardListSet.MayHold(AITagFamily::OtherAttack)) return;
    for (auto& card : AICardList(CardListSet.BothClassAndInplayCards))
        if (!card.IsDead && card.Tags.HasAnyTag(AITagFamily::OtherAttack)) RegisterOtherAttackTags(card, situation);
}
void AIVirtualField::ApplyOtherEvolveTags(AISituationInfo& situation, AIVirtualCard& evolver) {
    if (!CardListSet.MayHold(AITagFamily::OtherEvo) && !CardListSet.MayHold(AITagFamily::SelfAndOtherEvo)) return;
    // A card with tags of both families is registered once, since RegisterOtherEvolveTags gets the
    // card and not a single family.
    for (auto& card : AICardList(CardListSet.BothClassAndInplayCards))
        if (card.Tags.HasAnyTag(AITagFamily::OtherEvo) || card.Tags.HasAnyTag(AITagFamily::SelfAndOtherEvo))
            RegisterOtherEvolveTags(card, evolver, *this, situation);
}
bool AIVirtualField::CheckDestroyByEvoTags(AISituationInfo& situation, AIVirtualCard& destroyTarget) {
    if (situation.ActionType != AIOperationType::EVOLVE) {
        LogError("AIVirtualField.CheckDestroyByEvoTags() eorror!! situation.ActionType is not EVOLVE");
        return false;
    }
    if (WillDestroyByEvoTags(*situation.Actor, situation, destroyTarget)) return true;
    // The evolving card was asked just above, so it is left out here even if it is also a holder.
    for (auto& holder : CardListSet.GetTagHolders(AITagHolder::OtherEvo))
        if (&holder != situation.Actor && WillDestroyByEvoTags(holder, situation, destroyTarget)) return true;
    return false;
}
void AIVirtualField::CallAfterLeaderAttackSimulation(AISituationInfo& situation) {
    for (int i = 0; i < AfterLeaderAttackTags.Count(); ++i) {  // each tag may add more
        auto const& waiting = AfterLeaderAttackTags[i];
        auto& owner = *waiting.Owner;
        waiting.Tag->ArgumentExpressions->Execute(owner, *this, BestPlayPtn, &situation);
    }
    // Without this, the tags of one leader attack would run again after the next.
    AfterLeaderAttackTags.Clear();
}

// ---- hand plays that are valued without a copy of the field
void AIVirtualField::UpdateVirtualFieldWhenEvaluation(AIVirtualCard& playCard, AISituationInfo& situation) {
    // Comes before the card's own tags, so that they are evaluated on the field as the spell
    // leaves it. An accelerated card counts as a spell here.
    if (playCard.IsSpell || IsAccelerated(&playCard, BestPlayPtn, &situation))
        UpdateFieldWhenEvaluateSpellCard(playCard, *this);
    ExecuteWhenPlayTagsForEvaluation(playCard, *this, EmptyPlayPtn, situation);
    SkillActivateCountRecorder.Increment(AIPlayTagType::PlayActivateCount, &playCard, EmptyPlayPtn, &situation);
    IsNoInstantAttackRecheck();
}
void AIVirtualField::ResetVirtualFieldAfterEvaluation() {
    for (auto& card : CardListSet.AllReferableCards) card.ResetParameterAfterPlayPtnEvaluation();
    VirtualCemetery.ResetAllCemetery();
    // The counters are taken from the AI's own records and not from an earlier state of this
    // field, so all counts made during the estimate are dropped.
    SkillActivateCountRecorder.List = AI->Records().SkillActivateRecorder.List;
    // Has to be last: resetting the cards may revive one that lost its sigils, and the recheck
    // looks at which cards are dead.
    IsNoInstantAttackRecheck();
}
}  // namespace battle::ai
