/*
 * Collects the alternative ways to play a card from its tags and looks them up again by type and
 * cost. CreateFixedUseCostLists fills the card's FixedCosts and has to run before the lookups,
 * which read that list and take an empty one to mean that there is no such way. Accelerate and
 * Crystalize share one search for the card id, while costs of choices are left to the recorder or
 * to GetPlayCost. A lookup without a result gives -1 or false.
 */
#include "battle/ai/effects/effects.h"

namespace battle::ai {
int GetChoiceTransformCost(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo*) {
    return card.IsInHand && !card.FixedCosts.Empty()
               ? card.AI().PlayPtnRecorder->GetCardPlaySimulationTypeCost(card, card.SelfField(),
                                                                          card.IsAlly ? playPtn : PlayPtn::None(),
                                                                          nullptr, PlaySimulationType::ChoiceTransform)
               : -1;
}
// ---- costs that tags set. They are calculated once, but those of choices each time.
void CreateFixedUseCostLists(AIVirtualCard& owner) {
    using enum AIPlayTagType;
    owner.FixedCosts.Clear();
    owner.Tags.EachTag(AITagFamily::FixedCost, [&](const AIPlayTag& tag) {
        auto const& pieces = tag.ArgumentExpressions->_exprList;
        // Entries keep pointers into the tag, to its condition here and to its pieces below, so
        // the list must be rebuilt when the owner's tags change.
        auto const* const condition = tag.ConditionExpressions.IsEmpty() ? nullptr : &tag.ConditionExpressions;
        auto const cost = [&](std::size_t i) {
            return ToInt(pieces[i].EvalArg(&owner, EmptyPlayPtn, owner.SelfField(), nullptr));
        };
        if (tag.Type == Enhance)
            for (std::size_t i = 0; i < pieces.size(); ++i)
                owner.FixedCosts.Add(AIFixedCost{PlaySimulationType::Enhance, cost(i)});
        else if (tag.Type == ChoiceTransform)
            for (auto const& piece : pieces)
                owner.FixedCosts.Add(AIFixedCost{PlaySimulationType::ChoiceTransform, 0, 0, condition, &piece});
        else {  // pairs of a cost and the card that is played for it
            bool const isAccelerate = tag.Type == Accelerate;
            // A last piece without a partner is ignored: pieces 2, 900, 4 give one entry with cost
            // 2 and card 900.
            for (std::size_t i = 0; i + 1 < pieces.size(); i += 2)
                owner.FixedCosts.Add(
                    AIFixedCost{isAccelerate ? PlaySimulationType::Accelerate : PlaySimulationType::Crystalize, cost(i),
                                pieces[i + 1].EvalID(), isAccelerate ? condition : nullptr});
        }
    });
}
static int CardIdFor(AIVirtualCard& card, PlaySimulationType type, int usedCost, const PlayPtn& playPtn,
                     AISituationInfo* situation) {
    // The first match in tag order wins. Crystalize entries are stored without a condition, which
    // is why GetCrystalizeId can pass no situation.
    for (auto const& way : card.FixedCosts)
        if (way.Type == type && way.Cost == usedCost &&
            (!way.Condition || way.Condition->CheckCondition(&card, playPtn, card.SelfField(), situation)))
            return way.CardId;
    return -1;
}
int GetCrystalizeId(AIVirtualCard& card, int usedCost) {
    return CardIdFor(card, PlaySimulationType::Crystalize, usedCost, EmptyPlayPtn, nullptr);
}
int GetConditionPassedAccelerateId(AIVirtualCard& card, const PlayPtn& playPtn, AISituationInfo& play, int usedCost) {
    return CardIdFor(card, PlaySimulationType::Accelerate, usedCost, playPtn, &play);
}
bool IsChoiceTransform(AIVirtualCard&, AISituationInfo& play) {
    if (play.ActionType != AIOperationType::PLAY || !play.OriginalCard || play.OriginalCard->FixedCosts.Empty())
        return false;
    auto& card = *play.OriginalCard;
    auto const& field = card.SelfField();
    PlaySimulationType type;
    // Only the type that is written through the last argument matters here; the returned cost is
    // dropped.
    card.GetPlayCost(PlaySimulationType::ChoiceTransform, card.IsAlly ? field.AllyPp : field.EnemyPp, EmptyPlayPtn,
                     &play, type);
    return type == PlaySimulationType::ChoiceTransform;
}
}  // namespace battle::ai
