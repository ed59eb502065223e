// Plays the operations of an IOperationSource (flow/operation_source.h) on the screen.
#pragma once
#include "battle/flow/operation_source.h"
#include "engine/core/routine.h"

namespace battle {
class ShownBattle;

struct OperationPace {  // seconds
    float AroundOperation = 0, BeforeTurnEnd = 0;
};
// Plays the turns of a source. Each operation starts when the last one has been shown, because some effects change the
// battle only when they are played.
class OperationPlayer {
public:
    OperationPlayer(ShownBattle& battle, IOperationSource& source, bool isPlayer)
        : battle_(battle), source_(source), isPlayer_(isPlayer) {}
    void PlayTurn(OperationPace = {});  // until the turn has ended, for whatever reason
    bool PlayNext();                    // only the next operation; false if there is none yet
    void Stop();                        // the owner must call it in its destructor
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
