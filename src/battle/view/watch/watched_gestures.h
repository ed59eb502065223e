// Shows spectators which card of a hand a player holds, and that a turn is nearly over.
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
    void Update();  // call it once a frame
    // message: {"value": ["11" and the card's number]}, or "0" for none
    void SelectObject(const engine::Json& message, bool isSelf);
    void TurnEndReady(const engine::Json& message);  // message: {"time": when the last seconds began}
    void PutBack(bool isSelf);                       // lowers the lifted card
    void EndTurn();

private:
    ShownBattle& battle_;
    Ptr<BattleCardBase> lifted_[2];
    TurnEndAlert alert_;
    double endsAt_ = 0;
    bool isEnding_ = false;
};
}  // namespace battle
