// The owner of a draft: the two-pick arena, the colosseum or a room. It knows the run and sends each choice to the
// server. The screens of the draft ask it for everything that they show.
// The server's answer changes what the owner returns. So the draft waits for `done`, and then asks again. After
// `failed`, the same choice is offered again.
#pragma once
#include <functional>
#include <string>

#include "net/requests/arena/draft_records.h"

namespace quivel {
class DraftOwner {
public:
    using Then = std::function<void()>;
    virtual ~DraftOwner() = default;

    // ---- choosing one of three leaders
    virtual const CandidateClass& Leaders() const = 0;
    virtual void ChooseLeader(const CandidateClass::Leader&, Then done, Then failed) = 0;

    // ---- choosing one of two pairs of cards, fifteen times
    virtual const TwoPickDeck& Deck() const = 0;
    virtual const CandidateCardInfo& OfferedCards() const = 0;
    virtual void ChooseCards(int pairId, Then done, Then failed) = 0;
    virtual void OnDeckComplete() = 0;

    virtual std::string DeckTypeName() const { return {}; }  // replaces the class's name; "" if there is none
    virtual std::string DeckDesc(int chaosId) const;         // what the leader's cards do
    virtual bool IsWatched() const { return false; }         // for spectators, who can't press anything
    virtual bool IsForOther() const { return false; }        // the opponent will play the deck
};
}  // namespace quivel
