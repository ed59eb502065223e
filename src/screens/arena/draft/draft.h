// Drafts a deck on the owner's screen: first a leader, then the cards. It starts from the current state of the owner's
// deck.
//     Draft& draft = Draft::Make(screen, owner);
// When the deck is complete, the draft calls DraftOwner::OnDeckComplete and removes itself.
#pragma once
#include <memory>

#include "engine/core/game_object.h"
#include "game/decks/deck_data.h"
#include "screens/arena/draft/draft_owner.h"

namespace quivel {
class TwoPickCardSelectBase;
class TwoPickClassSelectBase;

class Draft : public engine::Component {
public:
    static Draft& Make(engine::GameObject& screen, DraftOwner&);
    bool TakeBack();      // closes the close-up of a leader; returns false if none was open
    bool FollowChoice();  // for spectators: shows the owner's choice; false: make a new draft
    TwoPickCardSelectBase* Cards() const { return cards_.Get(); }  // null before a leader is chosen

private:
    void ShowLeaders(DraftOwner&);
    void ShowCards(DraftOwner&);
    engine::Ref<TwoPickClassSelectBase> leaders_;
    engine::Ref<TwoPickCardSelectBase> cards_;
};

// Keeps an opening screen covered while the returned handle exists.
std::shared_ptr<void> KeepCovered();

// Converts the deck for battles and for dialogs that show decks. It uses the player's current leader of that class.
DeckPtr ToDeckData(const TwoPickDeck&, std::int64_t sleeveId = DeckData::DEFAULT_SLEEVE_ID);
}  // namespace quivel
