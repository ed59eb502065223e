// Who has a deck drafted: the two-pick arena, the colosseum, a room. He knows the run, and tells the server what was
// chosen; the screens of the draft ask him for all they show, and know nothing else of where they stand.
// What the server answers changes what he tells next: the draft waits for done, and then asks again. After failed the
// same choice is open again.
#pragma once
#include <functional>
#include <string>

#include "net/requests/arena/draft_records.h"

namespace quivel {
class DraftOwner {
public:
    using Then = std::function<void()>;
    virtual ~DraftOwner() = default;

    // ---- one of three leaders
    virtual const CandidateClass& Leaders() const = 0;
    virtual void ChooseLeader(const CandidateClass::Leader&, Then done, Then failed) = 0;

    // ---- fifteen times one of two pairs
    virtual const TwoPickDeck& Deck() const = 0;
    virtual const CandidateCardInfo& OfferedCards() const = 0;
    virtual void ChooseCards(int pairId, Then done, Then failed) = 0;
    virtual void OnDeckComplete() = 0;

    virtual std::string DeckTypeName() const { return {}; }  // in place of the class; "": it has none
    virtual std::string DeckDesc(int chaosId) const;         // what the leader's cards do
    virtual bool IsWatched() const { return false; }         // somebody else chooses: there is nothing to press
    virtual bool IsForOther() const { return false; }        // the other player will play the deck
};
}  // namespace quivel
