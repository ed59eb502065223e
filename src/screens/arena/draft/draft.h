// A deck is drafted, on whatever screen its owner has: a leader, then its cards. It begins where the owner's deck stands.
//     Draft& draft = Draft::Make(screen, owner);
// It ends with DraftOwner::OnDeckComplete, and is gone then.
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
    bool TakeBack();      // the leader who was looked at more closely; false: none was
    bool FollowChoice();  // for those who watch: the owner has chosen a leader; false: begin anew
    TwoPickCardSelectBase* Cards() const { return cards_.Get(); }  // none before there is a leader

private:
    void ShowLeaders(DraftOwner&);
    void ShowCards(DraftOwner&);
    engine::Ref<TwoPickClassSelectBase> leaders_;
    engine::Ref<TwoPickCardSelectBase> cards_;
};

// Keeps a screen that is opening covered, as long as it is held.
std::shared_ptr<void> KeepCovered();

// The deck as all others know it, to be looked at and to be played with. It has the player's leader of its class.
DeckPtr ToDeckData(const TwoPickDeck&, std::int64_t sleeveId = DeckData::DEFAULT_SLEEVE_ID);
}  // namespace quivel
