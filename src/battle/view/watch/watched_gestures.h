// What those who look on see of the players besides their moves: which card of a hand is lifted, and that a turn is
// nearly over. Bodies: watched_gestures.cpp.
#pragma once
#include "battle/memory/arena.h"
#include "battle/view/online/turn_end_alert.h"

namespace engine {
class Json;
}
namespace battle {
class BattleCardBase;

class WatchedGestures {
public:
    explicit WatchedGestures(ShownBattle& battle) : battle_(battle) {}
    void Update();                                                // once a frame
    void SelectObject(const engine::Json& message, bool isSelf);  // {"value": ["11" and the card's number]}; "0": none
    void TurnEndReady(const engine::Json& message);               // {"time": when his last seconds began}
    void PutBack(bool isSelf);                                    // what he has lifted
    void EndTurn();

private:
    ShownBattle& battle_;
    Ptr<BattleCardBase> lifted_[2];
    TurnEndAlert alert_;
    double endsAt_ = 0;
    bool isEnding_ = false;
};
}  // namespace battle
