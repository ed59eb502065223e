// Tells spectators what the player is about to do: chosen cards, the target of an arrow, and in rooms the card that the
// player holds. Nothing in the battle depends on it.
#pragma once
#include "battle/memory/arena.h"
#include "battle/memory/card_list.h"
#include "engine/core/ref.h"
#include "net/realtime/network_battle_define.h"

namespace quivel {
class RealTimeNetworkAgent;
}

namespace battle {
class ShownBattle;

class EmitHandUtility {
public:
    EmitHandUtility(ShownBattle&, quivel::RealTimeNetworkAgent&);
    void Update(float dt);  // call it once a frame

    static std::string ConvertToThreeDigitCardIndex(int index);

private:
    using Step = quivel::SELECT_SKILL_OPERATION;
    void SendSelectSkill(Step, const CardList& cards = {}, bool isEvolve = false);
    // no attacker: the target is about to evolve
    void SendSlideObject(const BattleCardBase* attacker, const BattleCardBase* target);
    void SendSelectObject();

    ShownBattle& battle_;
    engine::Ref<quivel::RealTimeNetworkAgent> agent_;  // deleted before the battle ends
    CardList materials_;                               // cards that can be fused
    Ptr<BattleCardBase> _selectedSlideCard, _selectedObject;
    float sinceSlide_ = 0;
    bool hasLetGo_ = false;  // the attack has started, so spectators see it anyway
};
}  // namespace battle
