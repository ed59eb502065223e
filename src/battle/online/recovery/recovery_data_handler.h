// An online battle that was broken off is played again, unseen, from what the server has kept of it: the own player's
// operations and all that came from the other one, in their order. The same code runs as when it was played, so the same
// messages come up again, and those that the server doesn't have yet are sent. Bodies: recovery_data_handler.cpp.
#pragma once
#include <vector>

#include "battle/online/online_battle.h"
#include "engine/data/json.h"

namespace battle {
class RecoveryDataHandler {
public:
    // play_list: as the server tells it to player `viewerId`. The battle has opened, and no card is dealt yet.
    RecoveryDataHandler(OnlineBattle&, std::vector<engine::Json> play_list, int viewerId);
    // The next message. False: that was the last one. Throws where the rules forbid what was done.
    bool StockDataPlayer();
    // When the turn that goes on has begun, by the server's clock, in seconds since 1970.
    double TurnStartTime() const { return _firstTime; }
    int EmotesOfTurn() const { return emotes_; }  // that the own player has shown in his last one
    std::size_t SequenceAlreadyNumber() const { return next_; }
    // So many of his last messages only told that he was coming back. Their numbers are those of what the server had
    // not heard before.
    int BreaksAtEnd() const { return breaks_; }

private:
    bool IsOwn(const engine::Json& message) const { return message.Get("vid", 0) == viewerId_; }
    void Remember(quivel::NetworkBattleURI, const engine::Json& own);
    void FollowExchange();
    void Exchange(BattlePlayerBase&, const OnlineBattle::Hand&);
    void Do(const Operation&);
    OnlineBattle& online_;
    std::vector<engine::Json> stock_;
    int viewerId_;
    std::size_t next_ = 0;
    int emotes_ = 0, breaks_ = 0;
    double _firstTime = 0;
    engine::Event<void(const OnlineBattle::Hand&, const OnlineBattle::Hand&)>::Token deal_;
    engine::Event<void(const OnlineBattle::Hand&)>::Token own_, others_;
    engine::Event<void()>::Token end_;
};

// An operation to its end, where nobody looks. Whose turn is next is for the server to say.
void RunOnline(Battle&, const Operation&);
}  // namespace battle
