// Who acts for a side without touching this screen: the computer opponent, and in the same form the player of another
// device, a battle that is watched or played again, and one that was broken off.
#pragma once
#include <optional>

#include "battle/flow/operation.h"
#include "battle/model/vfx.h"

namespace battle {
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
}  // namespace battle
