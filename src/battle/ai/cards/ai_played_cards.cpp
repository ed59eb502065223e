/*
 * Keeps the cards each side has played, for the turn and for the whole game, and counts those that
 * match a tag's filters. A field holds just its own simulated plays, and queries put the past
 * field's plays in front of them through Played. AddPlayedCard feeds both lists, so a game list
 * already covers the turn's plays and the two must not be summed.
 */
#include "battle/ai/field/ai_virtual_field.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/value/ai_evaluation.h"
#include "masterdata/cards/card_parameter.h"

namespace battle::ai {
AICardList AIPlayedCardContainer::Played(bool isAlly, bool inWholeGame) const {
    AICardList all;
    auto const& field = AIVirtualField::Of(this);
    // The past field's container runs the same method, so a chain of past fields is followed to
    // its end and the oldest plays come first.
    if (field.Past) all = field.Past->SimulatePlayedCardContainer.Played(isAlly, inWholeGame);
    all.AddAll(inWholeGame ? Game[isAlly] : Turn[isAlly]);
    return all;
}
int AIPlayedCardContainer::GetPlayedCountInTurn(AIVirtualCard& tagOwner, AITokens filters, const PlayPtn& playPtn,
                                                AISituationInfo* situation) const {
    return MultipleFiltering(Played(tagOwner.IsAlly, false), filters, &tagOwner, playPtn, situation, false).Count();
}
int AIPlayedCardContainer::GetPlayedCountInGame(AIVirtualCard& tagOwner, AITokens filters, const PlayPtn& playPtn,
                                                AISituationInfo* situation) const {
    // An owner inside the plan counts the matches before it; otherwise the whole plan counts. With
    // 3 matching past plays and a plan of match, owner, match, the result is 1 + 3 = 4.
    int const planned = IsInPlayPtn(tagOwner, playPtn) ? GetBeforePlayPtnCount(filters, tagOwner, playPtn, situation)
                                                       : GetPlayPtnCardCount(filters, tagOwner, playPtn, situation);
    return planned +
           MultipleFiltering(Played(tagOwner.IsAlly, true), filters, &tagOwner, playPtn, situation, false).Count();
}
void AIPlayedCardContainer::AddPlayedCard(AIVirtualCard& card) {
    if (card.IsSameCardIncluded(Game[card.IsAlly])) return;  // already played in this simulation
    Turn[card.IsAlly].Add(card);
    Game[card.IsAlly].Add(card);
}
bool AIPlayedCardContainer::IsPlayedCard(const AIVirtualCard& card) const {
    return card.IsSameCardIncluded(Played(card.IsAlly, true));
}
// True for a played spell whose resource id leads to a NORMAL card of higher cost: a spell of cost
// 2 passes if that card costs 6, but not if it costs 2. The list of played cards is built last,
// after the cheaper tests.
bool AIPlayedCardContainer::IsPlayedAsAccelerate(const AIVirtualCard& card) const {
    auto const* master = card.BaseParameter.Master;
    if (!card.IsSpell || !master || master->BaseCardId == master->ResourceCardId || !IsPlayedCard(card)) return false;
    auto const* shown = card.AI().Seen->Master->GetCardParameterFromId(master->ResourceCardId);
    return shown && shown->Cost > master->Cost && shown->CharType == quivel::CharaType::NORMAL;
}
bool AIPlayedCardContainer::IsPlayedAsCrystalize(const AIVirtualCard& card) const {
    return card.IsAmulet && card.BaseCard && card.BaseCard->TransformInfo.Type == TransformType::Crystallize &&
           IsPlayedCard(card);
}
}  // namespace battle::ai
