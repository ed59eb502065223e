// Decides the moves of a side without this client's screen: the AI, an online opponent, a watched battle, a replay, or
// a battle that is being resumed.
#pragma once
#include <optional>

#include "battle/flow/operation.h"
#include "battle/model/vfx.h"

namespace battle {
class IOperationSource {
public:
    virtual ~IOperationSource() = default;
    // Called each frame while no effect is playing. Returns nothing while the AI thinks or the message hasn't arrived.
    // Before it returns a move, it puts the data that came with it into the battle, for example revealed cards. It
    // handles emotes and surrender at once, because they belong to no move.
    virtual std::optional<Operation> Next() = 0;
    virtual Vfx Introduce(const Operation&) { return {}; }  // returns what to show before a legal move
    virtual void Refused(const Operation&) {}               // the move is illegal; `Next` then decides what happens
    virtual void Stop() {}                                  // no more moves are needed
};
}  // namespace battle
