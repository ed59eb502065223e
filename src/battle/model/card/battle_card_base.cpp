// Creates a card, and tells in which zone it is.
#include "battle/model/battle.h"
#include "battle/model/card/battle_cards.h"
#include "battle/model/card/card_creator.h"
#include "battle/model/side/battle_player_base.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
// Skills and life aren't ready yet: Life() stays 0 until Init() has run.
BattleCardBase::BattleCardBase(const CardParameter& parameter, BattlePlayerBase& self, int index)
    : BaseParameter(&parameter),
      SelfBattlePlayer(self),
      Index(index),
      BaseOffense(parameter.Atk),
      BaseLife(parameter.Life),
      EvoAtk(parameter.EvoAtk),
      EvoLife(parameter.EvoLife) {}
void BattleCardBase::Init() {
    InitSkillCollection(*this);
    SkillApplyInformation.WhiteRitualCount = GetInitialWhiteRitualStack(*this);
    // Without this, life would still be 0 and IsLifeZeroDead() true.
    Refold();
}

// These four search the lists of the card's current side, so moving it between lists is what
// changes the answers.
bool BattleCardBase::IsInplay() const { return Self().ClassAndInPlayCardList.Has(*this); }
bool BattleCardBase::IsInHand() const { return Self().HandCardList.Has(*this); }
bool BattleCardBase::IsInDeck() const { return Self().DeckCardList.Has(*this); }
bool BattleCardBase::IsInCemetery() const { return Self().CemeteryList.Has(*this); }
// Follows the whole chain: if A became B and B became C, A gives C. The links must not form a
// ring, or the loop wouldn't end.
BattleCardBase& BattleCardBase::FinalCard() {
    auto* card = this;
    while (card->MetamorphoseCard) card = card->MetamorphoseCard;
    return *card;
}
}  // namespace battle
