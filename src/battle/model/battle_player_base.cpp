// A side's cards, wherever they lie.
#include "battle/model/battle_player_base.h"

#include "battle/model/battle.h"
#include "battle/model/battle_card_base.h"

namespace battle {
// True for the side that begins: if IsFirst is false, that is the opponent's side, where IsPlayer
// is false too.
bool BattlePlayerBase::IsGameFirst() const { return GetBattle().IsFirst == IsPlayer; }
bool BattlePlayerBase::IsShortageDeckWin() const { return Class().SkillApplyInformation.Has(Ability::ShortageDeckWin); }
// The win ability takes precedence: while the leader has it, a skill that answers
// OnWhenShortageDeck doesn't count.
bool BattlePlayerBase::IsChangeShortageDeck() const {
    return !IsShortageDeckWin() && Class().Skills().Answers({Timing::OnWhenShortageDeck});
}
bool BattlePlayerBase::IsExceptionEvolve() const {
    if (!NowTurnEvol || EvolveWaitTurnCount > 0) return false;
    // One unevolved card that passes CheckNotConsumeEpCard is enough.
    for (auto& card : InPlayCards())
        if (!card.IsEvolution && CheckNotConsumeEpCard(card)) return true;
    return false;
}

// Numbers are unique only within a side, so ask the side that owns the card. The zones are
// searched in this order and the first match wins; null if none has it.
BattleCardBase* BattlePlayerBase::Find(int index) const {
    for (auto* zone : {&ClassAndInPlayCardList, &HandCardList, &DeckCardList, &CemeteryList, &NecromanceZoneList,
                       &BanishList, &FusionIngredientList, &GetOnList, &UniteList, &ReservedCardList, &BlackHole})
        if (auto* card = zone->Find(index)) return card;
    return nullptr;
}
CardList BattlePlayerBase::InPlayCards() const {
    // Filters a copy, so the leader stays in the zone's own list.
    CardList all = ClassAndInPlayCardList;
    all.Keep([](const BattleCardBase& card) { return !card.IsClass(); });
    return all;
}
CardList BattlePlayerBase::AllCards() const {
    CardList all = HandCardList;
    all.AddAll(ClassAndInPlayCardList);
    all.AddAll(DeckCardList);
    return all;
}
CardList BattlePlayerBase::AllCardsWithCemeteryAndBanish() const {
    auto all = AllCards();
    for (auto* zone : {&CemeteryList, &NecromanceZoneList, &BanishList}) all.AddAll(*zone);
    return all;
}
CardList BattlePlayerBase::AllCardsWithSkillIngredient() const {
    auto all = AllCardsWithCemeteryAndBanish();
    for (auto* zone : {&FusionIngredientList, &GetOnList, &UniteList, &ReservedCardList, &BlackHole}) all.AddAll(*zone);
    return all;
}
CardList BattlePlayerBase::GetLastTargetCardsList(int index) const {
    // The casts also catch negative positions: -1 becomes 4294967295, which isn't below the count,
    // so the result is an empty list.
    return unsigned(index) < unsigned(LastTargetCardsList.Count()) ? CardList(LastTargetCardsList.At(index))
                                                                   : CardList();
}
}  // namespace battle
