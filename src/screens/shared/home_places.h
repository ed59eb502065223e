// The places at home where other screens lead back to.
#pragma once
#include <memory>

#include "game/ui/view_scene.h"

namespace quivel {
struct ConventionInfo;
struct HomePlaces {
    static ChangeViewSceneParam PracticeTypeSelect();  // the kinds of practice: a battle, a puzzle
    static ChangeViewSceneParam DeckMenu();            // the formats of decks
    static ChangeViewSceneParam CardShop();            // the shops of packs and decks
    static ChangeViewSceneParam SupplyShop();          // those of sleeves, leaders and items
    static ChangeViewSceneParam Arena();
    static ChangeViewSceneParam Challenge();  // the arena: drafts and sealed decks
    static ChangeViewSceneParam Colosseum();
    static ChangeViewSceneParam Competition();
    static ChangeViewSceneParam Rooms();
    static ChangeViewSceneParam OfficialEvent(std::shared_ptr<const ConventionInfo>);  // its rooms, or the list of all
};
}  // namespace quivel
