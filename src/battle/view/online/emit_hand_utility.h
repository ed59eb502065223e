// Tells those who watch the player what he is about to do: whom he chooses, whom he aims at, and in rooms which card of
// his hand he has lifted. Nothing in the battle depends on it. Bodies: emit_hand_utility.cpp.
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
    void Update(float dt);  // once a frame

    static std::string ConvertToThreeDigitCardIndex(int index);

private:
    using Step = quivel::SELECT_SKILL_OPERATION;
    void SendSelectSkill(Step, const CardList& cards = {}, bool isEvolve = false);
    void SendSlideObject(const BattleCardBase* attacker, const BattleCardBase* target);  // no attacker: it will evolve
    void SendSelectObject();

    ShownBattle& battle_;
    engine::Ref<quivel::RealTimeNetworkAgent> agent_;  // it ends before the battle is left
    CardList materials_;                               // offered for a fusion
    Ptr<BattleCardBase> _selectedSlideCard, _selectedObject;
    float sinceSlide_ = 0;
    bool hasLetGo_ = false;  // the attack is under way, and nobody needs to be told any more
};
}  // namespace battle
