// Resumes an online battle after the program was closed. It replays all messages that the server has stored, without
// showing them. The same code runs as before, so it creates the same messages again. Those that the server doesn't have
// yet are sent.
#pragma once
#include <vector>

#include "battle/online/online_battle.h"
#include "engine/data/json.h"

namespace battle {
class RecoveryDataHandler {
public:
    // play_list: the messages as stored for player `viewerId`. Create it before the cards are dealt.
    RecoveryDataHandler(OnlineBattle&, std::vector<engine::Json> play_list, int viewerId);
    // Handles the next message. Returns false after the last one. Throws if a move is illegal.
    bool StockDataPlayer();
    // When the current turn started: server time, in seconds since 1970.
    double TurnStartTime() const { return _firstTime; }
    int EmotesOfTurn() const { return emotes_; }  // emotes that the player used in their last turn
    std::size_t SequenceAlreadyNumber() const { return next_; }
    // How many of the player's last messages only said that they were coming back. Their numbers belong to messages
    // that the server hadn't received before.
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

// Runs an operation and all its effects. Doesn't start the next turn, which the server does.
void RunOnline(Battle&, const Operation&);
// The same for the operation in the last message, if it is legal. Returns false if the message had none.
bool RunNext(OnlineBattle&);
}  // namespace battle
