// Those who watch see whom a player aims at before he lets go: an arrow from the attacker, or from the evolution points,
// to the card under his finger. Bodies: slide_object_receive_control.cpp.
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
    // {"value": ["1" and the attacker's number, the target's number]}. isSelf: the player below has sent it.
    void SlideObjectReceiveAction(const engine::Json& message, bool isSelf);
    void CancelSlide();  // does nothing while nobody aims

private:
    using Type = quivel::SLIDE_OBJECT_TYPE;
    void StartSlide(BattleCardBase* attacker, bool isSelf);
    ShownBattle& battle_;
    Type _slideObjectType = Type::Cancel;  // Cancel: nobody aims
    Ptr<BattleCardBase> attacker_;
};
}  // namespace battle
