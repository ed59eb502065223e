// Who has a deck drafted: the two-pick arena, the colosseum, a room. He knows the run, and tells the server what was
// chosen; the screens of the draft ask him for all they show, and know nothing else of where they stand.
// A request changes what he tells next: the draft sends it (AskServer), and then asks again.
#pragma once
#include <string>

#include "net/engine/network_task.h"
#include "net/requests/arena/draft_records.h"

namespace quivel {
class DraftOwner {
public:
    virtual ~DraftOwner() = default;

    // ---- one of three leaders
    virtual const CandidateClass& Leaders() const = 0;
    virtual TaskPtr ChooseLeader(const CandidateClass::Leader&) = 0;

    // ---- fifteen times one of two pairs
    virtual const TwoPickDeck& Deck() const = 0;
    virtual const CandidateCardInfo& OfferedCards() const = 0;
    virtual TaskPtr ChooseCards(int pairId) = 0;
    virtual void OnDeckComplete() = 0;

    virtual std::string DeckTypeName() const { return {}; }  // in place of the class; "": it has none
    virtual bool IsWatched() const { return false; }         // somebody else chooses: there is nothing to press
};
}  // namespace quivel
