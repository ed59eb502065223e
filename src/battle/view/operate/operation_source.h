// Who acts for a side without touching this screen: the computer opponent, and in the same form the player of another
// device, a battle that is watched or played again, and one that was broken off. Bodies: operation_source.cpp.
#pragma once
#include <optional>

#include "battle/flow/operation.h"
#include "battle/model/vfx.h"
#include "engine/core/routine.h"

namespace battle {
class ShownBattle;

class IOperationSource {
public:
    virtual ~IOperationSource() = default;
    // Asked each frame while nothing is being shown. None yet: it thinks, or the message is still on its way. What
    // comes along with an operation enters the battle in here, before it is answered: hidden cards that become known,
    // results that a message tells. What belongs to no operation waits for nobody: emotes, and that somebody gives up.
    virtual std::optional<Operation> Next() = 0;
    virtual Vfx Introduce(const Operation&) { return {}; }  // it is legal and comes now: what is shown before it
    virtual void Refused(const Operation&) {}  // the rules don't allow it; `Next` tells what happens in its place
    virtual void Stop() {}                     // nobody asks any more
};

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
