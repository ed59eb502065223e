// The places at home where other screens lead back to.
#pragma once
#include "game/ui/view_scene.h"

namespace quivel {
struct HomePlaces {
    static ChangeViewSceneParam PracticeTypeSelect();  // the kinds of practice: a battle, a puzzle
    static ChangeViewSceneParam DeckMenu();            // the formats of decks
    static ChangeViewSceneParam CardShop();            // the shops of packs and decks
    static ChangeViewSceneParam SupplyShop();          // those of sleeves, leaders and items
    static ChangeViewSceneParam Challenge();           // the arena: drafts and sealed decks
    static ChangeViewSceneParam Colosseum();
    static ChangeViewSceneParam Competition();
    static ChangeViewSceneParam Rooms();
};
}  // namespace quivel
