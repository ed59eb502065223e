// The places at home to which other screens can lead.
#pragma once
#include <memory>

#include "game/ui/view_scene.h"

namespace quivel {
struct ConventionInfo;
struct HomePlaces {
    static ChangeViewSceneParam Backgrounds();         // the choice of home's background
    static ChangeViewSceneParam PracticeTypeSelect();  // the types of practice: battles and puzzles
    static ChangeViewSceneParam DeckMenu();            // the formats of decks
    static ChangeViewSceneParam CardShop();            // the shops for packs and decks
    static ChangeViewSceneParam SupplyShop();          // the shops for sleeves, leaders and items
    static ChangeViewSceneParam Arena();
    static ChangeViewSceneParam Challenge();  // drafts and sealed decks in the arena
    static ChangeViewSceneParam Colosseum();
    static ChangeViewSceneParam Competition();
    static ChangeViewSceneParam Rooms();
    static ChangeViewSceneParam OfficialEvent(std::shared_ptr<const ConventionInfo>);  // its rooms, or all events
};
}  // namespace quivel
