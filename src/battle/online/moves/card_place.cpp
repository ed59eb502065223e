/*
 * Finds which zone of one side holds a card number, by asking the zones in a fixed order, and
 * gives None if they all lack it.
 */
#include "battle/online/moves/card_place.h"

#include "battle/rule_types.h"

namespace battle {
NetworkCardPlaceState GetCardPlaceState(const BattlePlayerBase& side, int index) {
    using enum NetworkCardPlaceState;
    if (side.UniteList.Find(index)) return Unite;  // first, because other zones may contain it, too
    struct Zone {
        const CardZone& cards;
        NetworkCardPlaceState place;
    };
    // The first zone that has the number wins.
    for (auto const& [cards, place] :
         {Zone{side.HandCardList, Hand}, Zone{side.DeckCardList, Deck}, Zone{side.ClassAndInPlayCardList, Field},
          Zone{side.CemeteryList, Cemetery}, Zone{side.BanishList, Banish},
          Zone{side.FusionIngredientList, FusionIngredient}})
        if (cards.Find(index)) return place;
    return None;
}
}  // namespace battle
