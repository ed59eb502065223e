#include "battle/view/watch/others_hand.h"

#include "battle/online/receive/receive_data.h"
#include "battle/rule_types.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/watch/watch_data_handler.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
static bool IsSecret(const BattleCardBase& card) {
    return !card.IsPlayer() && card.CardId() == DUMMY_CARD_ID && ShownBattle::SetUpNow().Watched;
}
const quivel::CardParameter* ToldFace(const BattleCardBase& card) {
    if (!IsSecret(card)) return nullptr;
    auto const& told = ShownBattle::SetUpNow().Watched->OthersDeck;
    auto const known = told.find(card.Index);
    return known == told.end() ? nullptr : card.GetBattle().Master->GetCardParameterFromId(known->second);
}
const quivel::CardParameter* FaceOf(const BattleCardBase& card) {
    return IsSecret(card) ? ToldFace(card) : card.BaseParameter;
}
}  // namespace battle
