// Plays what a source of operations decides (flow/operation_source.h) on the screen. Bodies: operation_source.cpp.
#pragma once
#include "battle/flow/operation_source.h"
#include "engine/core/routine.h"

namespace battle {
class ShownBattle;

struct OperationPace {  // seconds
    float AroundOperation = 0, BeforeTurnEnd = 0;
};
// Carries out the turns of a source, one operation after the other, each when the last one has been shown: some effects
// change the battle as they are played.
class OperationPlayer {
public:
    OperationPlayer(ShownBattle& battle, IOperationSource& source, bool isPlayer)
        : battle_(battle), source_(source), isPlayer_(isPlayer) {}
    void PlayTurn(OperationPace = {});  // until it has ended, by whomever
    bool PlayNext();                    // only the next operation; false: there is none yet
    void Stop();                        // whoever owns it stops it before he goes
    bool IsPlaying() const { return !turn_.IsDone(); }
    bool IsOnTurn() const;

private:
    static engine::Routine Play(OperationPlayer*, OperationPace);
    void Show(const Operation&);

    ShownBattle& battle_;
    IOperationSource& source_;
    bool isPlayer_;
    engine::RunningRoutine turn_;
};
}  // namespace battle
