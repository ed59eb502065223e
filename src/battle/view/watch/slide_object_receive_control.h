// Shows spectators whom a player aims at: an arrow from the attacker, or from the evolution points, to the target.
#pragma once
#include "battle/memory/arena.h"
#include "net/realtime/network_battle_define.h"

namespace engine {
class Json;
}
namespace battle {
class BattleCardBase;
class ShownBattle;

class SlideObjectReceiveControl {
public:
    explicit SlideObjectReceiveControl(ShownBattle& battle) : battle_(battle) {}
    ~SlideObjectReceiveControl() { CancelSlide(); }
    // Message: {"value": ["1" and the attacker's number, the target's number]}. isSelf: sent by the player at the
    // bottom.
    void SlideObjectReceiveAction(const engine::Json& message, bool isSelf);
    void CancelSlide();  // does nothing if no arrow is shown

private:
    using Type = quivel::SLIDE_OBJECT_TYPE;
    void StartSlide(BattleCardBase* attacker, bool isSelf);
    ShownBattle& battle_;
    Type _slideObjectType = Type::Cancel;  // Cancel: no arrow is shown
    Ptr<BattleCardBase> attacker_;
};
}  // namespace battle
